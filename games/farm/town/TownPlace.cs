using static Lumipa.Farm.FarmItem;
namespace Lumipa.Farm;

/// <summary>Where a child can go from the town: all places are measured on the map.</summary>
/// <param name="Name">Its pictures are called so, as its sign.</param>
/// <param name="House">The foot of its house, and how large that is drawn.</param>
/// <param name="Friend">Who lives there; the pond has its fish.</param>
sealed record TownPlace(string Name, string Scene, Vector2 House, float Size, Vector2 Sign, string Friend, Vector2 Door, float Tall)
{
    public const int Shop = 0, Field = 1, Hens = 2, Restaurant = 3, Cows = 4, Parcels = 5, Pond = 6, Bees = 7, Orchard = 8, Sheep = 9;

    /// <summary>By these numbers, which the record has for them, too.</summary>
    public static readonly TownPlace[] All =
    [
        new("shop", ShopScene.Shop, new(3.6f, -1.3f), 1.05f, new(0.95f, -1.6f), "nuva", new(3.6f, -2.3f), 1.8f) { Skin = "farmer", Opens = 1 },
        new("field", FieldScene.Field, new(8.2f, -5.9f), 1.08f, new(5, -7.1f), "zibo", new(11.9f, -6.5f), 1.7f) { Aside = -1.4f, Gives = [Potato, Wheat, Lettuce, Tomato] },
        new("chicken", ChickenScene.Yard, new(-0.9f, -5.9f), 1, new(-3.35f, -6.5f), "bimo", new(1.75f, -6.9f), 1.65f) { Cloud = 0.8f, Gives = [Egg] },
        new("restaurant", RestaurantScene.Kitchen, new(-4.3f, -1.3f), 1.05f, new(-0.85f, -1.35f), "nokk", new(-3.6f, -2.05f), 1.7f) { Opens = 3, Sound = "resturant" },
        new("cow", CowScene.Yard, new(9, 3.3f), 1.08f, new(6, 2.6f), "diro", new(7.35f, 2.1f), 1.75f) { Gives = [Milk] },
        new("parcels", DeliveryScene.Drive, new(-11.35f, -1), 0.93f, new(-9, -1.3f), "piru", new(-12.5f, -1.9f), 1.35f) { Opens = 6, Sound = "deliver" },
        new("pond", FishingScene.Pond, new(-9.1f, -5.4f), 1.08f, new(-12.1f, -6), "fish", new(-9.3f, -5.9f), 1.4f) { Sound = "fish", Click = "fishing", Gives = [Fish, Shrimp, Crab, Salmon, Octopus, Lobster] },
        new("bee", BeeScene.Yard, new(12.2f, -0.9f), 1.05f, new(9.4f, -1.55f), "tovu", new(10.75f, -1.75f), 1.6f) { Gives = [Honey] },
        new("orchard", OrchardScene.Orchard, new(0, 3.7f), 1.08f, new(2.35f, 2.75f), "wumwum", new(1, 2.35f), 1.7f) { Gives = [Apple, Orange, Banana, Blueberries] },
        new("sheep", SheepScene.Yard, new(-6.2f, 3.7f), 1.05f, new(-3.45f, 2.75f), "ivko", new(-7.4f, 2.25f), 1.55f) { Gives = [Wool] },
    ];

    public string? Skin { get; init; }

    /// <summary>What can be won there, and ordered as soon as it is open.</summary>
    public IReadOnlyList<int> Gives { get; init; } = [];

    /// <summary>It opens for nothing as soon as so many places are open; the others cost coins.</summary>
    public int? Opens { get; init; }

    /// <summary>How high the cloud lies while it is closed.</summary>
    public float Cloud { get; init; } = 0.4f;

    /// <summary>How it is called when somebody enters, and in the statistics.</summary>
    public string Sound { get; init; } = Name;
    public string Click { get; init; } = Name;

    public Vector2 Middle => House + new Vector2(0, 1.5f);

    /// <summary>The middle of the view that shows it best: whoever stands above it is seen from head to foot, and not behind the coins.</summary>
    public Vector2 View => House + new Vector2(Aside, 2.4f);

    /// <summary>How far beside its house that lies.</summary>
    public float Aside { get; init; }
}

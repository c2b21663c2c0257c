namespace Lumipa.Farm;

/// <summary>One of the products of the farm, by its number in the record.</summary>
/// <param name="Sale">The name its sales have in the statistics.</param>
/// <param name="Other">Its second look, for what comes in two colours.</param>
public sealed record FarmItem(string Name, string Look, string Sale, string? Other = null)
{
    public const int Potato = 0, Wheat = 1, Lettuce = 2, Tomato = 3, Apple = 4, Orange = 5, Banana = 6, Blueberries = 7, Egg = 8, Milk = 9, Honey = 10, Wool = 11,
        Fish = 12, Shrimp = 13, Crab = 14, Salmon = 15, Octopus = 16, Lobster = 17;

    const string Crops = "farm/common/crops#glad_", Goods = "farm/common/goods#glad_", Pond = "farm/fields/fishing/";

    public static IReadOnlyList<FarmItem> All { get; } =
    [
        .. Of("field_shop", Crops, "potato", "wheat", "lettuce", "tomato"),
        .. Of("orchard_shop", Crops, "apple", "orange", "banana", "blueberries"),
        new("egg", "farm/animals/chicken/eggs/egg", "chicken_shop", "farm/animals/chicken/eggs/egg:brown"),
        new("milk", Goods + "milk", "cow_shop"),
        new("honey", Goods + "honey", "bee_shop", Goods + "honey:other"),
        new("crewel", Goods + "crewel", "sheep_shop", Goods + "crewel:other"),
        .. Of("fishing_shop", Pond, "fish", "shrimp", "crab", "salmon", "octopus", "lobster"),
    ];

    static IEnumerable<FarmItem> Of(string sale, string place, params string[] names) => names.Select(name => new FarmItem(name, place + name, sale));

    /// <summary>The skin of its parcel: what swims travels on ice.</summary>
    public static string ParcelOf(int item) => item >= Fish ? ":ice" : ":basic";

    /// <summary>What the shop takes for it.</summary>
    public static int PriceOf(int item) => Balance.Table.incomes[item];

    /// <summary>What a friend pays for it at the door.</summary>
    public static int ParcelPriceOf(int item) => Balance.Table.incomes[Balance.ParcelIncomes + item];

    /// <summary>The next one to be taken when there are so many: one colour follows the other.</summary>
    public Picture LookOf(int count) => Other is not null && (Name == "egg" ? count is 2 or 3 : count % 2 == 0) ? Other : Look;

    /// <summary>Its picture, as large as all others.</summary>
    public Node Show(float size, int count = 1) => Fit(size, LookOf(count));

    /// <summary>Only its outline: there is none.</summary>
    public Node ShowMissing(float size)
    {
        var picture = new Picture(Look);
        return Fit(size, picture.Outline(0.05f * picture.Size.Y, Paint.White), picture.Silhouette(Paint.Sand));
    }

    Node Fit(float size, params IReadOnlyList<Picture> looks)
    {
        var sprites = looks.Select(look => new Sprite(look)).ToArray();
        var (node, area) = (new Node(Name), sprites[0].Area);
        foreach (var sprite in sprites) node.Add(sprite);
        node.Scale = new(size / Math.Max(area.Width, area.Height));
        node.Position = -area.Center * node.Scale;
        return new Node("look") { node };
    }
}

namespace Lumipa.Farm;

/// <summary>The hens' yard.</summary>
[Scene(Yard)]
public sealed class ChickenScene : AnimalScene
{
    internal const string Yard = "Haymoor_game03_chicken";
    internal const string Art = "farm/animals/chicken/";
    internal static readonly string[] Skins = ["white", "yellow", "red"];

    internal static AnimalKind Hens { get; } = new()
    {
        Name = "chicken",
        Area = TownPlace.Hens,
        Record = farm => (farm.chickenState, farm.chickenWork),
        Prices = Balance.HenPrices,
        Times = Balance.HenTimes,
        Tools = [Art + "bowl", Art + "feed", Art + "sand", Art + "broom"],
        Pins = [3],
        Walk = (1, 4.3f, 0.5f, 0.5f),
        Ceiling = 1.3f,
        GladHouse = (Art + "house_glad", new(-2.2f, 2.11f)),
        Sounds = new() { Cared = "chicken_1_heart", Content = "chicken_1_care_menu", AllContent = ["chicken_1_particle_02", "chicken_1_chicken_joy_02"], Happy = "joy_01" },
        Pastimes = ["01_care/idle", "01_care/idle", "eat", "shake"],
        Rest = 2.5f,
        Greeting = "narr_farm_10",
        Farewell = "narr_farm_11",
        Harvest = "Haymoor_game03_egg",
        HarvestNumber = 31,
    };

    protected override AnimalKind Kind => Hens;
    protected override string Music => "bgm_chicken_01";
    protected override Vector2 Door => new(-2.2f, 1.25f);
    protected override Picture Place => Art + "yard";
    protected override FarmAnimal Make() => new Hen();
    protected override Picture Icon(int variant) => "cast/farm/chicken:" + Skins[variant];

    public Chick Chick { get; } = new();

    protected override void Build()
    {
        base.Build();
        Add(new Node("chick", 2.1f, 0.86f) { Chick });
        Add(new Node("door", Door.X, Door.Y) { new ShyOne(new Node("hen", -0.3f, -0.78f) { new Sprite(Icon(0)) }.Sized(0.2f), new(0.7f, 0.66f), 0.06f) });
    }

    /// <summary>The chick hops, and the house laughs with them.</summary>
    internal override void Cheer()
    {
        base.Cheer();
        Chick.Cheer();
    }
}

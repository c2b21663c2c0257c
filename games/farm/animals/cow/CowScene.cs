namespace Lumipa.Farm;

/// <summary>The cows' meadow.</summary>
[Scene(Yard)]
public sealed class CowScene : AnimalScene
{
    internal const string Yard = "Haymoor_game04_cow";
    internal const string Art = "farm/animals/cow/";
    internal static readonly string[] Skins = ["white", "yellow", "black"];

    internal static AnimalKind Cows { get; } = new()
    {
        Name = "cow",
        Area = TownPlace.Cows,
        Record = farm => (farm.cowState, farm.cowWork),
        Prices = Balance.CowPrices,
        Times = Balance.CowTimes,
        Tools = [Art + "brush", Art + "swatter", Art + "hay", Art + "trough"],
        Pins = [Cow.Fly],
        Walk = (1.8f, 3.7f, 0.7f, 0.5f),
        Ceiling = 1,
        Size = 1.12f,
        Apart = 2,
        Sounds = new() { Cared = "cow_1_particle_01", Content = "cow_1_heart", AllContent = ["cow_1_particle_02", "cow_1_cow_joy_02"], Locked = "cow_1_button_unlock", Happy = "joy_01" },
        HasAmbiance = false,
        GladHouse = (Art + "house_glad", new(-0.8f, 2.56f)),
        Pastimes = ["01_care/idle_01", "01_care/idle_01", "eat", "chew"],
        Rest = 2,
        Greeting = "narr_farm_14",
        Harvest = "Haymoor_game04_milk",
        HarvestNumber = 41,
    };

    protected override AnimalKind Kind => Cows;
    protected override string Music => "bgm_cow_01";
    protected override Vector2 Door => new(-0.8f, 1.85f);
    protected override Picture Place => Art + "meadow";
    protected override FarmAnimal Make() => new Cow();
    protected override Picture Icon(int variant) => "cast/farm/cow:" + Skins[variant];

    protected override void Build()
    {
        base.Build();
        Add(new Node("door", Door.X, Door.Y) { new ShyOne(new Node("calf", -0.35f, -0.62f) { new Sprite("cast/farm/cow#head:yellow") }.Sized(0.17f), new(0.76f, 0.36f), 0.04f) }.Sized(HouseSize));
    }

    /// <summary>A fly buzzes for the whole meadow.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        Sounds.Loop("cow_1_cow_fly", Animals.Any(cow => cow.Bubble.Need == Cow.Fly));
    }
}

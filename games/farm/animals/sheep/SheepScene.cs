namespace Lumipa.Farm;

/// <summary>The sheep's pasture.</summary>
[Scene(Yard)]
public sealed class SheepScene : AnimalScene
{
    internal const string Art = "farm/animals/sheep/", Yard = "Haymoor_game061_sheep";
    /// <summary>By it the pasture knows who comes back from the barber or the spinning wheel.</summary>
    internal const int Number = 61;
    internal static readonly string[] Skins = ["baby", "teenager", "adult"];
    const float Hidden = -0.6f;
    readonly Node shy = new("shy lamb", 0, Hidden);

    /// <summary>The slots in which there is a sheep.</summary>
    internal static IEnumerable<int> Owned => Enumerable.Range(0, AnimalKind.Most).Where(slot => Farm.saveData.sheepState[slot] >= 0);

    /// <summary>How many balls of wool, and of yarn, a sheep gives.</summary>
    internal static int YieldOf(int slot) => AnimalKind.Variant(slot) + 1;

    protected override AnimalKind Kind { get; } = new()
    {
        Name = "sheep",
        Record = farm => (farm.sheepState, farm.sheepWork),
        Prices = 26,
        Times = 22,
        Tools = [Art + "grass", Art + "bed", Art + "pill", Art + "bowl"],
        Pins = [SheepObject.Pill],
        Walk = (1.7f, 3.5f, 0.6f, 0.7f),
        Ceiling = 1.4f,
        Size = 1.2f,
        Apart = 2,
        HasAmbiance = false,
        HasVoices = true,
        GladHouse = (Art + "house_glad", new(-0.8f, 1.9f)),
        Pastimes = ["01_care/idle", "01_care/idle", "eat", "chew"],
        Rest = 2,
        Greeting = "narr_farm_20",
        Harvest = "Haymoor_game062_haircut",
        HarvestNumber = Number,
    };

    protected override string Music => "bgm_sheep_01";
    protected override int Area => 9;
    protected override Picture Place => Art + "pasture";
    protected override ref bool IsFirstCome => ref Farm.IS_FIRST_SHEEP_COME;
    protected override AnimalObject Make() => new SheepObject();
    protected override Picture Icon(int variant) => "cast/farm/sheep:" + Skins[variant];

    protected override void Build()
    {
        base.Build();
        Add(new Node("door", -0.8f, 1.76f) { new ShyOne(SheepParts.Of(0, "head", SheepParts.Head).Sized(0.28f), new(0.52f, 0.57f), 0.22f) });
    }

    protected override void Prepare() => Farm.saveData.money = 30;
}

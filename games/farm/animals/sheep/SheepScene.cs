namespace Lumipa.Farm;

/// <summary>The sheep's pasture.</summary>
[Scene("Haymoor_game061_sheep")]
public sealed class SheepScene : AnimalScene
{
    internal const string Art = "farm/animals/sheep/";
    internal static readonly string[] Skins = ["baby", "teenager", "adult"];

    protected override AnimalKind Kind { get; } = new()
    {
        Name = "sheep",
        Record = farm => (farm.sheepState, farm.sheepWork),
        Prices = 26,
        Times = 22,
        Tools = [Art + "grass", Art + "bed", Art + "pill", Art + "bowl"],
        Pins = [SheepObject.Pill],
        Walk = (1.3f, 3.5f, 0.6f, 0.7f),
        Ceiling = 1.4f,
        Size = 1.12f,
        Apart = 2,
        HasAmbiance = false,
        HasVoices = true,
        GladHouse = (Art + "house_glad", new(-0.8f, 1.9f)),
        Pastimes = ["01_care/idle", "01_care/idle", "eat", "chew"],
        Rest = 2,
        Greeting = "narr_farm_20",
        Harvest = "Haymoor_game062_haircut",
        HarvestNumber = 61,
    };

    protected override string Music => "bgm_sheep_01";
    protected override int Area => 9;
    protected override Picture Place => Art + "pasture";
    protected override ref bool IsFirstCome => ref Farm.IS_FIRST_SHEEP_COME;
    protected override AnimalObject Make() => new SheepObject();
    protected override Picture Icon(int variant) => "cast/farm/sheep:" + Skins[variant];
    protected override void Prepare() => Farm.saveData.money = 30;
}

/*
 * Tells the general animal scene what is special about sheep. Nearly all of it is data in Flock,
 * which is static because the wool scenes and the cold sheep read it too, so a change there
 * reaches further than this pasture. Build adds only the head at the door.
 */
namespace Lumipa.Farm;

/// <summary>The sheep's pasture.</summary>
[Scene(Yard)]
public sealed class SheepScene : AnimalScene
{
    internal const string Yard = "Haymoor_game061_sheep";
    internal const string Art = "farm/animals/sheep/";
    /// <summary>
    /// Indexed by variant, as are the sizes and wool patches in SheepParts, so all three must keep
    /// the same order.
    /// </summary>
    internal static readonly string[] Skins = ["baby", "teenager", "adult"];

    /// <summary>
    /// The order of Tools gives the work numbers that Sheep.Care receives: 0 grass, 1 bed, 2 pill,
    /// 3 bowl.
    /// </summary>
    internal static AnimalKind Flock { get; } = new()
    {
        Name = "sheep",
        Area = TownPlace.Sheep,
        Record = farm => (farm.sheepState, farm.sheepWork),
        Prices = Balance.SheepPrices,
        Times = Balance.SheepTimes,
        Tools = [Art + "grass", Art + "bed", Art + "pill", Art + "bowl"],
        Pins = [Sheep.Pill],
        Walk = (1.7f, 3.5f, 0.6f, 0.7f),
        Ceiling = 1,
        Size = 1.2f,
        Apart = 2,
        Sounds = new() { Cared = "sheep_1_particle", Content = "sheep_1_heart", AllContent = ["sheep_1_particle_01"], Joy = "joy", Happy = "happy", Rejoices = "end" },
        HasAmbiance = false,
        HasVoices = true,
        GladHouse = (Art + "house_glad", new(-0.8f, 1.65f)),
        Pastimes = ["01_care/idle", "01_care/idle", "eat", "chew"],
        Rest = 2,
        Greeting = "narr_farm_20",
        Harvest = "Haymoor_game062_haircut",
        HarvestNumber = 61,
    };

    protected override AnimalKind Kind => Flock;
    protected override string Music => "bgm_sheep_01";
    protected override Vector2 Door => new(-0.8f, 1.46f);
    protected override Picture Place => Art + "pasture";
    protected override FarmAnimal Make() => new Sheep();
    protected override Picture Icon(int variant) => "cast/farm/sheep:" + Skins[variant];

    protected override void Build()
    {
        base.Build();
        // Variant 0 gives the head the baby's skin, whichever sheep are owned.
        Add(new Node("door", Door.X, Door.Y) { new ShyOne(SheepParts.Of(0, "head", SheepParts.Head).Sized(0.28f), new(0.52f, 0.57f), 0.22f) }.Sized(HouseSize));
    }
}

/*
 * Sets up the bees' garden on top of AnimalScene: the hive with its guard, six flower beds, and
 * the table of data that tells the base scene how bees behave. Build plants one flower for each
 * bed, and a bee finds hers by her slot. When the base scene calls Rejoice, the flowers of the
 * bees that live here bloom, then the bees drink, then they fly into the hive, each step waiting
 * for the one before. Draw also makes the puppets of the hive's guard and of the honey scene's
 * bees.
 */
namespace Lumipa.Farm;

/// <summary>The bees' garden. When all of them are content its flowers open, and the honey goes into the hive.</summary>
[Scene(Yard)]
public sealed class BeeScene : AnimalScene
{
    internal const string Yard = "Haymoor_game050_bee";
    internal const string Art = "farm/animals/bee/";
    static readonly string[] skins = ["baby", "adult", "queen"];

    /// <summary>The way into the hive.</summary>
    internal static readonly Vector2 Hole = new(-2.993f, 1.947f);

    /// <summary>
    /// A bed's place in this list is the slot of its bee. BeeFlower has a colour for each of the
    /// six, and HoneyScene has as many pulls and waiting places, so the lists must grow together.
    /// </summary>
    static readonly Vector2[] beds = [new(-0.9f, -0.7f), new(1.7f, -0.6f), new(-2.4f, -2.4f), new(0.5f, -2.5f), new(3.1f, -2.3f), new(-3.6f, -0.6f)];
    readonly List<BeeFlower> flowers = [];

    public HiveGuard Guard { get; } = new();

    /// <summary>
    /// The order of Tools is the work number that Bee.Care gets, and Pins names the two works that
    /// keep a bee where she is.
    /// </summary>
    internal static AnimalKind Bees { get; } = new()
    {
        Name = "bee",
        Area = TownPlace.Bees,
        Record = farm => (farm.beeState, farm.beeWork),
        Prices = Balance.BeePrices,
        Times = Balance.BeeTimes,
        Tools = [Art + "lollipop", Art + "cup", Art + "smoker", Art + "tongs"],
        Pins = [Bee.Germs, Bee.Mite],
        Walk = (1.8f, 3.5f, 0.6f, 0.2f),
        Ceiling = 1.3f,
        Apart = 1.8f,
        Sounds = new()
        {
            Asks = "bee_1_care_menu", Cared = "bee_1_bee_appear", Content = "bee_1_bee_heart", AllContent = ["bee_1_particle"],
            Locked = "field_seed_lock", Joy = "joy", Happy = "joy", Rejoices = "joy",
        },
        HasVoices = true,
        GladHouse = (Art + "hive_glad", new(-2.99f, 2.53f)),
        Pastimes = ["01_care/idle", "01_care/idle", "dance", "yum"],
        Rest = 2,
        Greeting = "narr_farm_17",
        Harvest = "Haymoor_game051_honey",
        HarvestNumber = 71,
    };

    protected override AnimalKind Kind => Bees;
    protected override string Music => "bgm_bee_01";
    protected override Vector2 Door => Hole;
    protected override Puppet Little() => Draw(0, 1.3f);
    protected override Picture Place => Art + "garden";
    protected override FarmAnimal Make() => new Bee();
    protected override Picture Icon(int variant) => "cast/farm/bee:" + skins[variant];

    /// <summary>A bee of one of the three kinds, whose wings never rest.</summary>
    internal static Puppet Draw(int variant, float height)
    {
        const int Wings = 2;
        var bee = new Puppet("cast/farm/bee") { Skin = skins[variant], Height = height };
        // Flapping has a layer of its own, so other moves can be played without stopping the
        // wings.
        bee.Play("flap", loop: true, layer: Wings);
        return bee;
    }

    protected override void Build()
    {
        base.Build();
        Add(new Node("door", Hole.X, Hole.Y) { Guard });
        foreach (var (i, place) in beds.Index())
        {
            var flower = new BeeFlower { Index = i };
            flowers.Add(flower);
            Add(new Node($"flower {i}", place.X, place.Y) { flower });
        }
    }

    /// <summary>The hive laughs, its guard looks out, and the buds stir in their sleep.</summary>
    internal override void Cheer()
    {
        base.Cheer();
        Guard.Peep();
        // Open flowers ignore this, so when bees go into the hive only the buds without a bee
        // still stir.
        foreach (var flower in flowers) flower.Stir();
    }

    protected override async Flow Rejoice()
    {
        // Guard and flowers can't be tapped from here on, while the story runs by itself.
        Guard.IsTouchable = false;
        foreach (var flower in flowers) flower.IsTouchable = false;
        await base.Rejoice();
        var bees = Animals.Cast<Bee>().ToArray();
        // Only flowers with a bee open; with four bees in slots 0 to 3, beds 4 and 5 stay buds.
        await All(bees.Select(bee => flowers[bee.Slot].StartBloom()));
        // Up to 3 bees get the first sound, 4 or 5 the second, 6 the last.
        Sounds.Play(bees.Length switch { < 4 => "bee_1_bee_honey_01", < 6 => "bee_1_bee_honey_02", _ => "bee_1_bee_honey" });
        await All(bees.Select(bee => bee.TakeHoney(flowers[bee.Slot])));
        await All(bees.Select(bee => bee.GoIn()));
        await Seconds(0.5f);
    }
}

namespace Lumipa.Farm;

/// <summary>The orchard, with a sheep who waits for fallen fruit and is glad of everything that grows.</summary>
[Scene(Orchard)]
public sealed class OrchardScene : PlotScene
{
    internal const string Orchard = "Haymoor_game02_orchard", Here = "farm/fields/orchard/";
    const float Windfalls = 0.5f;
    static readonly Vector2 snout = new(2.35f, -0.75f);
    readonly Puppet sheep = new("cast/farm/sheep") { Height = 1.7f };

    protected internal override PlotKind Kind { get; } = new()
    {
        Name = "orchard",
        Record = farm => new(farm.orchardSeed, farm.orchardState, farm.orchardWork, farm.orchardDone),
        Order = (farm, plot) => farm.MakeOrchard(plot),
        After = (4, PlotKind.Empty),
        GroundTool = "shovel",
        Crops =
        [
            new(Here + "apple", FarmItem.Apple, new Vector2(0.5f, 1.45f)),
            new(Here + "orange", FarmItem.Orange, new Vector2(0.5f, 1.45f)),
            new(Here + "banana", FarmItem.Banana, new Vector2(0.55f, 1.5f)),
            new(Here + "blueberries", FarmItem.Blueberries, new Vector2(0.55f, 0.95f)),
        ],
        Prices = Balance.FruitPrices,
        Times = Balance.FruitTimes,
        Tools = [Art + "can", Here + "fertilizer", Art + "sun", Here + "speaker", Here + "shovel"],
    };

    protected override string Music => "bgm_chicken_02";
    protected override int Area => TownPlace.Orchard;
    protected override Picture Ground => Here + "orchard";
    protected override string Greeting => "narr_farm_05_orchard";
    protected override Plot Make() => new OrchardTree();
    protected override bool IsTimed => false;

    protected override void Build()
    {
        base.Build();
        var friend = new Node("sheep", 3.1f, -0.9f)
        {
            new SortGroup { Order = Plot.OnGround }, sheep, new Box(1.6f, 1.6f) { Offset = new(0, 0.8f) },
            new Ticklish(sheep, "orchard_sheep", "01_care/joy"),
        };
        friend.Scale = new(-1, 1);                  // looks at the trees
        friend.Depth = -friend.Position.Y;
        Add(friend);
    }

    internal override void Cheer() => sheep.Play("01_care/joy");

    internal override async Flow Harvest(Crop what, Vector2 from)
    {
        if (Dice.Chance(Windfalls)) Run(Feed(what, from));
        await base.Harvest(what, from);
    }

    /// <summary>A small one falls down and rolls to the sheep. What is eaten has no face.</summary>
    async Flow Feed(Crop what, Vector2 from)
    {
        var windfall = new Node("windfall", from.X, from.Y) { new Sprite(what.Fruit.Name.Replace("glad_", "")) { Order = Plot.OnGround + 1 } }.Sized(0.42f);
        Add(windfall);
        await windfall.JumpTo(from + new Vector2(0.7f, -1), 0.5f, 0.6f);
        Sounds.Play("orchard_windfall");
        float seconds = Vector2.Distance(windfall.Position, snout) / 2;
        windfall.TurnBy(-360 * seconds, seconds);
        await windfall.MoveTo(snout, seconds);
        Sounds.Play("orchard_munch");
        sheep.Play("01_care/eat");
        await windfall.PopOut(0.8f);
        windfall.Destroy();
    }

    protected override void Prepare()
    {
        var farm = Farm.saveData;
        if (farm.orchardSeed.Exists(seed => seed >= 0)) return;
        farm.money = 10;
        foreach (var (plot, seed, state) in new[] { (0, 0, 4), (2, 1, 3), (3, 3, 2) })
        {
            farm.MakeOrchard(plot);
            (farm.orchardSeed[plot], farm.orchardState[plot], farm.orchardDone[plot]) = (seed, state, state == PlotKind.Ripe);
        }
    }
}

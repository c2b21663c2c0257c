namespace Lumipa.Farm;

/// <summary>The field, with a scarecrow who is glad of everything that grows. Birds are not afraid of him.</summary>
[Scene(Field)]
public sealed class FieldScene : PlotScene
{
    internal const string Field = "Haymoor_game01_field", Here = "farm/fields/field/";
    const int Lesson = 1, Learned = 4;
    static readonly Vector2 hat = new(0.05f, 2);
    readonly Puppet scarecrow = new(Here + "scarecrow") { Height = 2.1f };
    readonly OrchardBird bird = new();
    readonly Tutorial tutorial = new();
    bool isTouched;

    protected internal override PlotKind Kind { get; } = new()
    {
        Name = "field",
        Record = farm => new(farm.farmSeed, farm.farmState, farm.farmWork, farm.farmDone),
        Order = (farm, plot) => farm.MakeFarm(plot),
        After = (5, 6),
        GroundTool = "hoe",
        Crops =
        [
            new(Here + "potato", FarmItem.Potato, new(-0.05f, 1.85f), new(0.1f, 1.2f)),
            new(Here + "wheat", FarmItem.Wheat, new(-0.05f, 1.85f), new(0.1f, 1.2f)),
            new(Here + "lettuce", FarmItem.Lettuce, new(-0.05f, 1.25f), new(0.2f, 0.6f)),
            new(Here + "tomato", FarmItem.Tomato, new(-0.05f, 1.65f), new(0.2f, 0.8f)),
        ],
        Prices = Balance.CropPrices,
        Times = Balance.CropTimes,
        Tools = [Art + "can", Art + "soil", Art + "sun", Here + "net", Here + "hoe"],
    };

    protected override string Music => "bgm_field";
    protected override int Area => TownPlace.Field;
    protected override Picture Ground => Here + "field";
    protected override string Greeting => "narr_farm_05";
    protected override Plot Make() => new FieldBed();

    protected override void Build()
    {
        base.Build();
        Add(new Node("scarecrow", 3.15f, -0.55f) { new SortGroup(), scarecrow, new Box(1.2f, 2) { Offset = new(0, 1) }, new Ticklish(scarecrow, "field_scarecrow", "glad") });
        scarecrow.Bone("root").Add(new Node("bird") { bird }.Sized(0.75f).Hidden());
        bird.Touched += () => isTouched = true;
        Add(new Node("tutorial") { tutorial });
    }

    internal override void Cheer() => scarecrow.Play("glad");

    /// <summary>A bird sits down on his hat, rides along when he dances, and flies up when somebody touches it.</summary>
    async Flow BeVisited()
    {
        while (true)
        {
            await Seconds(Dice.Between(10f, 30f));
            await bird.Come(hat, "idle");
            isTouched = false;
            await Until(() => isTouched);
            await bird.FlyAway();
        }
    }

    /// <summary>Whoever has never been in the shop is shown where the crops went.</summary>
    internal override async Flow Harvest(Crop what, Vector2 from)
    {
        await base.Harvest(what, from);
        if (!Farm.saveData.shopFirstEnter) return;
        Sign.Find("hand")?.Destroy();
        Sign.Add(new Node("hand") { new HandsGuideTouch { startDelay = 0, loop = false } });
    }

    // ---- the first plant

    static bool IsLearning => Farm.saveData.tutorialField <= Lesson;

    internal override float Wait(int state) => IsLearning ? 1 : base.Wait(state);

    protected override async Flow Play()
    {
        Run(BeVisited());
        if (IsLearning) Run(Teach(Plots[1]));
        HasGreeted &= Farm.saveData.tutorialField >= Lesson;
        await base.Play();
    }

    /// <summary>Opens a bag, takes the free seed and brings the water; whatever is there already is not taught.</summary>
    async Flow Teach(Plot plot)
    {
        await Seconds(2.5f);
        while (Farm.saveData.tutorialField < Lesson && plot.IsEmpty)
        {
            await tutorial.Tap(plot.Seeds.IsOpen ? plot.Seeds.Seed(0) : plot.Node);
            await Seconds(0.5f);
        }
        Farm.saveData.tutorialField = Lesson;
        using (tutorial.Run(tutorial.Light(plot.Node))) await Any(Until(() => plot.Bubble.Need is not null), Seconds(5));
        if (plot.Bubble.Need == PlotKind.Water) await tutorial.Drag(Shelf.ToolAt(PlotKind.Water), plot.Bubble.Node);
        Farm.saveData.tutorialField = Learned;
    }

    protected override void Prepare()
    {
        var farm = Farm.saveData;
        if (IsLearning || farm.farmSeed.Exists(seed => seed >= 0)) return;
        farm.money = 10;
        foreach (var (plot, seed, state) in new[] { (0, 3, 4), (2, 1, 3), (3, 2, 1) })
        {
            farm.MakeFarm(plot);
            (farm.farmSeed[plot], farm.farmState[plot], farm.farmDone[plot]) = (seed, state, state == PlotKind.Ripe);
        }
    }
}

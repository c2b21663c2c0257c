namespace Lumipa.Farm;

/// <summary>A bed of earth. From a seed to clean ground it asks for one thing after another, and each care is answered at once by the plant.</summary>
public abstract class Plot : Component
{
    internal const int OnGround = 1;
    const int BagOpen = Shelf.Menu - 1;
    const float Ground = -0.45f, Low = 1.8f, High = 2.55f;
    /// <summary>From this stage on a plant can be touched higher up.</summary>
    const int Tall = 2;
    static readonly Vector2 overPlant = new(1, 1.45f), overBed = new(0.5f, 1.1f);
    readonly SortGroup group = new() { Order = OnGround };
    readonly Box area = new(2.1f, Low);
    readonly UserInput input = new() { useClick = true };
    readonly Node bag = new Node("bag", 0, -0.18f).Hidden();
    readonly Sprite cloth = new(PlotScene.Art + "bag");
    IdleHint hint = null!;
    Vector2? brought;
    bool isTapped;
    float pause;

    public PlotScene Place { get; set; } = null!;
    public int Index { get; set; }
    public NeedBubble Bubble { get; } = new();
    public SeedBar Seeds { get; } = new();

    /// <summary>On which side of the plant the bubble floats: 1 right, -1 left.</summary>
    protected int BubbleSide { get; set; } = 1;

    /// <summary>What the tools do here.</summary>
    protected PlotCare Care { get; private set; } = null!;

    /// <summary>What grows here.</summary>
    protected Plant? Plant { get; private set; }

    protected PlotKind Kind => Place.Kind;
    protected Crop Crop => Kind.Crops[Seed];

    PlotRecord Record => Kind.Record(FarmData.Instance.saveData);
    int Seed { get => Record.Seed[Index]; set => Record.Seed[Index] = value; }
    int State { get => Record.State[Index]; set => Record.State[Index] = value; }
    int Work => Record.Work[PlotKind.Works * Index + Math.Min(State, PlotKind.Ripe)];

    public bool IsEmpty => Seed == PlotKind.Empty;
    public bool IsRipe { get => Record.Done[Index]; private set => Record.Done[Index] = value; }

    /// <summary>A tap begins something here: the bag can be opened, or the plant is ripe.</summary>
    public bool WaitsForTap { get; private set; }

    /// <summary>A hand shows that.</summary>
    public bool Invites { set => hint.Enabled = value; }

    protected override void OnCreate()
    {
        Care = new() { Tools = Kind.Tools };
        Node.Add(group, area, input, new Sprite(PlotScene.Art + "bed"));
        Node.Depth = -Position.Y;
        Node.Add(Care);
        bag.Add(cloth);
        Node.Add(bag);
        Node.Add(new Node("need") { Bubble });
        var room = PlotScene.RoomForSeeds;
        Node.Add(new Node("seeds", Math.Clamp(Position.X, room.Left, room.Right) - Position.X, 1.36f) { Seeds });
        Seeds.Kind = Kind;
        // Its hand lies before the plants of the beds in front, too.
        Node.Parent!.Add(new Node("hint", Position.X, Position.Y + 0.4f) { (hint = new() { Show = () => (IsEmpty ? bag : Plant!.Node).PulseTwice(1.12f), TapsAt = Vector2.Zero, Sound = "bee_2_bees_guide", Enabled = false }) });
        Bubble.Got += tool => brought = tool.Node.WorldPosition;
        Bubble.Refused += _ => Plant?.Refuse();
        Bubble.Tapped += Place.Shelf.Call;
        input.onRelease += _ => { if (input.IsEnter) Tap(); };
    }

    protected override void OnStart() => Run(Live());

    protected override void OnUpdate()
    {
        // Each sways in its own time.
        float sway = 0.03f * MathF.Sin((Clock.Time / 2.6f + Index / 6f) * MathF.Tau);
        bag.Position.Y = -0.18f + sway;
        Bubble.Node.Position = (Plant?.Stage == Plant.Bare ? overBed : overPlant) * new Vector2(BubbleSide, 1) + new Vector2(0, sway);
        Bubble.PointsLeft = BubbleSide > 0;
        area.Height = Plant is { Stage: >= Tall and < Plant.Bare } ? High : Low;
        area.Offset = new(0, Ground + area.Height / 2);
        group.Order = Seeds.IsOpen ? BagOpen : OnGround;
        cloth.Picture = PlotScene.Art + (Seeds.IsOpen ? "bag_open" : "bag");
    }

    void Tap()
    {
        if (WaitsForTap && IsEmpty) { if (!Seeds.IsOpen) Open(); }
        else if (WaitsForTap) isTapped = true;
        else if (Bubble.Need is { } need) Place.Shelf.Call(need);
        else Plant?.Giggle();
    }

    void Open()
    {
        Sounds.Play(Kind.Sound("seed_select"));
        Sounds.Play(Kind.Sound("seed_open"));
        bag.Squash(0.2f);
        Seeds.Open();
    }

    /// <summary>Goes on from wherever it was left.</summary>
    async Flow Live()
    {
        if (!IsEmpty) Grow().Stage = State < PlotKind.Ripe || IsRipe ? State : Plant.Bare;
        if (Plant?.Stage == Plant.Bare) Care.Scatter();
        while (true)
        {
            if (IsEmpty) await BeSown();
            while (State < PlotKind.Ripe) await BeCaredFor();
            if (IsRipe) await BeHarvested();
            await BeCleaned();
        }
    }

    Plant Grow()
    {
        Plant = new() { Drawing = Crop.Plant };
        Node.Add(new Node("plant", 0.02f, -0.12f) { Plant });
        Plant.Node.Index = bag.Index;
        return Plant;
    }

    /// <summary>Waits for a tap, which something else may show how to do.</summary>
    async Flow UntilTapped(Func<bool> isDone)
    {
        WaitsForTap = true;
        try { await Until(isDone); }
        finally { (WaitsForTap, isTapped) = (false, false); }
    }

    // ---- one after the other

    async Flow BeSown()
    {
        bag.PopIn(0.8f, 0.3f);
        await UntilTapped(() => Seeds.Chosen is not null);
        var (crop, from) = Seeds.Take();
        Sounds.Play(Kind.Sound("seed"));
        Run(FarmScene.ShowPaid(Kind.Price(crop), Node.WorldPosition));
        (Seed, State, IsRipe) = (crop, 0, false);
        Kind.Order(FarmData.Instance.saveData, Index);
        bag.PopAway(0.25f);
        var seed = new Node("seed") { new Sprite(Crop.Fruit) }.Sized(0.6f);
        Node.Add(seed);
        seed.WorldPosition = from;
        seed.ScaleTo(0.25f, 0.5f);
        await seed.ArcTo(new(0, -0.1f), 0.9f, 0.5f);
        seed.Destroy();
        Effects.Play(Effects.Crumbs() with { Burst = 10, Rate = 0 }, Node.WorldPosition);
        await Grow().Sprout();
        pause = Place.Wait(0);
    }

    async Flow BeCaredFor()
    {
        await Seconds(pause);
        int work = Work;
        var from = await Ask(work);
        State++;
        IsRipe = State == PlotKind.Ripe;
        await Answer(work, from);
        Sounds.Play(Kind.Sound($"seed_grow_0{State}"));
        Sounds.Play(Kind.Sound("farm_particle"));
        Place.Cheer();
        Effects.Play(Effects.FlyUp(Paint.Yellow), Node.WorldPosition + new Vector2(0, 0.3f));
        await Plant!.Grow(State);
        pause = Place.Wait(State);
    }

    async Flow BeHarvested()
    {
        using (Run(Shine())) await UntilTapped(() => isTapped);
        var fruit = Crop;
        (IsRipe, State) = (false, Kind.After.Harvested);
        FarmData.Instance.AddItem(fruit.Item);
        Sounds.Play(Kind.Sound("get_crop"));
        Effects.Play(Effects.Burst(Paint.Yellow), Node.WorldPosition + new Vector2(0, 0.8f));
        Plant!.Stage = Plant.Bare;
        Care.Scatter();
        Place.Cheer();
        await Place.Harvest(fruit, Node.WorldPosition + new Vector2(0, 0.6f));
    }

    async Flow Shine()
    {
        while (true)
        {
            Effects.Play(Effects.Sparkle(Paint.Yellow, 0.9f), Node.WorldPosition + new Vector2(0, 1));
            await Seconds(1.6f);
        }
    }

    async Flow BeCleaned()
    {
        var from = await Ask(PlotKind.Ground);
        State = Kind.After.Cleaned;
        if (State == PlotKind.Empty) Seed = PlotKind.Empty;
        await Care.Clean(from, Kind.Sound("farm_" + Kind.GroundTool), Plant!);
        Plant?.Node.Destroy();
        Plant = null;
        (Seed, State) = (PlotKind.Empty, PlotKind.Empty);
        Effects.Play(Effects.Sparkle(size: 1.2f), Node.WorldPosition);
        await Seconds(1);
        Sounds.Play(Kind.Sound("seed_appear"));
    }

    async Flow<Vector2> Ask(int work)
    {
        if (work == PlotKind.Pests) await PestsCome(areBack: pause == 0);
        Sounds.Play(Kind.Sound("farm_menu"));
        Bubble.Ask(work, Kind.Tools[work], progress: State);
        brought = null;
        await Until(() => brought is not null);
        Bubble.Hide();
        Sounds.Play("field_sticker_stick");
        return brought!.Value;
    }

    // ---- the works

    Flow Answer(int work, Vector2 from) => work switch
    {
        PlotKind.Water => Care.Water(from, Plant!),
        PlotKind.Soil => Care.Feed(from, Plant!),
        PlotKind.Sun => Care.Warm(from, Plant!),
        _ => PestsGo(from),
    };

    /// <param name="areBack">They were here already when the place was left.</param>
    protected abstract Flow PestsCome(bool areBack);
    protected abstract Flow PestsGo(Vector2 from);

    /// <summary>Whoever taps on a pest is shown what chases it away, as on the plant.</summary>
    protected void Call(Node pest, string sound)
    {
        Sounds.Play(sound);
        pest.Squash(0.2f);
        if (Bubble.Need is { } need) Place.Shelf.Call(need);
    }
}

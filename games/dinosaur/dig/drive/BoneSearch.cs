namespace Lumipa.Dinosaur;

/// <summary>The drive: the car comes down into the earth, all is seen for a moment, then the child drives from hill to hill until the bones are found.</summary>
public sealed class BoneSearch : Step
{
    internal const string Learnt = "search_tutorial";
    /// <summary>How far the crew sees, how far from the car a hand shows the way, and how long all cheer.</summary>
    const float Sees = 6.5f, Shows = 2.7f, Cheers = 3;
    readonly UserInput finger = new() { useClick = true };
    readonly Node hand = new("hand") { new HandsGuideHold() }, spot = new Node("spot") { new Box(6.4f, 3.6f) }, frame = new("frame");
    readonly Tutorial lesson = new();
    readonly BoneArrow arrow = new();
    readonly List<Buried> buried = [];
    EarthHill[] hills = [];
    HillFinds finds = null!;
    DrillRide car = null!;
    DigCamera view = null!;
    IdleHint hint = null!;
    EarthHill? found;
    Vector2 start;

    public required Site Site { get; init; }
    public required GemCounter Gems { get; init; }

    protected override void OnCreate()
    {
        var field = new Field(Dice.Roll(Field.Count), Dice.Chance(0.5f));
        var ground = new Ground { Site = Site };
        var window = new CarWindow { Site = Site };
        start = field.Start;
        car = new() { Ground = ground, Site = Site };
        Add(new Node("ground") { ground });
        foreach (var at in field.All('P')) Bury(new SinkingPool { Car = car, Site = Site, Window = window }, at);
        Bury(new TunnelRunner(field.Way("abc")) { Car = car, Site = Site }, default);
        Bury(new TunnelRunner(field.Way("1234")) { Car = car, Site = Site, RunsFor = 5.5f, Rests = 2 }, default);         // this one is in no hurry
        foreach (var at in field.All('E')) Bury(new Burrower { Car = car, Site = Site, Window = window }, at);
        BuryHills([.. field.All('H')]);
        foreach (var at in field.All('o')) Bury(new SleepingStone { Car = car, Site = Site, IsBig = false }, at + Dice.Inside(0.5f));
        foreach (var at in field.All('O')) Bury(new SleepingStone { Car = car, Site = Site, IsBig = true }, at);
        Add(new Node("worm") { new Worm { Car = car } });
        Add(new Node("car", start.X, start.Y) { car });
        Add(new Node("view") { (view = new() { Car = car }) });
        Add(new Node("window") { window });
        LayHelp();
    }

    void BuryHills(Vector2[] places)
    {
        finds = new(places.Length);
        hills = [.. places.Select((_, i) => new EarthHill { Car = car, Site = Site, Finds = finds, Number = i })];
        foreach (var (i, hill) in hills.Index())
        {
            hill.Found += Find;
            Bury(hill, places[i]);
        }
    }

    void Bury(Buried thing, Vector2 at)
    {
        buried.Add(thing);
        Add(new Node(thing.GetType().Name, at.X, at.Y) { thing });
    }

    void LayHelp()
    {
        Add(new Node("finger") { new Anchor(Edge.Center), new Box(34, 24), finger });
        Add(new Node("hint") { hand, (hint = new() { Show = ShowWay, Guide = hand, Enabled = false }) });
        Add(new Node("arrow") { arrow });
        Add(new Node("lesson") { lesson });
        Add(spot);
        frame.Add(new Drawing(80, 60, DrawFrame) { Group = Layers.Interface, Order = -1 });
        Add(frame);
        finger.onPress += _ =>
        {
            if (car.IsSteered) car.Press();
            else Tickle(Pointer.Position);
        };
        finger.onDrag += _ => car.Steer();
        finger.Ended += _ => car.Release();
    }

    public override async Flow Play()
    {
        FirebaseManager.Instance.SessionStart(Journey.Instance.Dinosaur + "_Search");
        await Arrive();
        var back = Run(LookAtCar());
        if (!Saved.Has(Learnt)) await back;             // who knows how drives off meanwhile
        car.IsSteered = true;
        if (Saved.Once(Learnt)) await Learn();
        hint.Enabled = true;
        await Until(() => found is not null);
        await Finish(found!.Node.Position);
    }

    // ---- the first look

    async Flow Arrive()
    {
        float way = MathF.Sign(-start.X);
        Vector2 meadow = new(start.X - way * 2.6f, Field.Surface + 1.1f);
        Sounds.Play("volcano_2_car_dig");
        var dive = Run(car.Along(Curve.Through(meadow, start + new Vector2(-way * 2.2f, 3.2f), start + new Vector2(-way * 1.6f, 0.7f), start), 2));
        await Seconds(1);
        Sounds.Play("volcano_2_camera_out");
        await All(dive, view.ShowAll());
        Sounds.Play("volcano_2_particle_01");
        foreach (var hill in hills) hill.Wave(after: Dice.Between(0f, 0.8f));
        await All(Sounds.Play("narr_dino_10_volcano"), Seconds(2.2f));
    }

    /// <summary>As long as the car finds its way alone, the nearest hill answers a touch.</summary>
    void Tickle(Vector2 place)
    {
        Sounds.Play("volcano_2_particle_01");
        hills.MinBy(hill => Vector2.Distance(hill.Node.Position, place))!.Wave();
    }

    async Flow LookAtCar()
    {
        Sounds.Play("volcano_2_camera_zoom");
        frame.FadeTo(0, 0.8f);
        await view.Return();
        frame.Active = false;
    }

    /// <summary>Around the first look, as around a picture, in the colour of the place. It reaches far out of sight.</summary>
    void DrawFrame(Painter painter)
    {
        const float Rim = 0.24f, Wide = 3, Rounding = 0.7f;
        float size = Camera.Node.Scale.X;
        painter.Frame(Camera.Area.Grow((Wide / 2 - Rim) * size), Wide * size, Site.Frame, (Wide / 2 + Rounding) * size);
    }

    /// <summary>The very first time all is dark but the car and the way before it, until it has moved.</summary>
    async Flow Learn()
    {
        var from = car.Node.Position;
        Sounds.Play("volcano_2_car_guide");
        spot.Position = from + new Vector2(MathF.Sign(Nearest.X - from.X) * 1.6f, 0.1f);
        await lesson.Hold(spot, until: () => Vector2.Distance(from, car.Node.Position) > 1);
    }

    // ---- on the way

    /// <summary>Where it pays to drive: to the bones once they are known, else to the nearest hill that is closed.</summary>
    Vector2 Nearest => arrow.Target?.WorldPosition ?? hills.Where(h => h.IsClosed).Select(h => h.Node.Position).MinBy(at => Vector2.DistanceSquared(at, car.Node.Position));

    Tween ShowWay()
    {
        hand.Position = Camera.Area.Grow(-1.2f).Clamp(car.Node.Position + Vector2.Normalize(Nearest - car.Node.Position) * Shows);
        return car.Honk().Wait(1.4f);
    }

    /// <summary>Those in the car look at what comes: the livelier and the nearer, the sooner.</summary>
    protected override void OnUpdate()
    {
        float Draws(Buried thing) => thing.Interest / (2 + Vector2.Distance(thing.Face, car.Node.Position));
        var seen = buried.Where(b => b.IsOn && b.Interest > 0 && Vector2.Distance(b.Face, car.Node.Position) < Sees).MaxBy(Draws);
        car.Watches = found?.Node.Position ?? seen?.Face;
    }

    void Find(int what, EarthHill where)
    {
        if (what == HillFinds.Bones) found = where;
        else if (what == HillFinds.Treasure) Run(Reward(where));
        if (finds.IsHintOn && finds.Final is { } bones) arrow.Target ??= hills[bones].Node;
    }

    async Flow Reward(EarthHill treasure)
    {
        if (Site.OpensSlowly)
        {
            await Seconds(1.2f);
            Sounds.Play(Site.Name + "_2_jewel");
        }
        await Gems.Drop(5, treasure.Node.Position);
    }

    // ---- there they are

    async Flow Finish(Vector2 bones)
    {
        (finger.Interactable, hint.Enabled, arrow.Node.Active) = (false, false, false);
        await car.Arrive(() => view.ZoomIn(bones, car.Node.Position));
        await Seconds(1);
        Sounds.Play("volcano_2_particle_02");
        Add(new Node("confetti", Camera.Position.X, Camera.Area.Top + 0.5f) { new Particles(Effects.Confetti()) { Order = Effects.Order } });
        await Seconds(Cheers - 1);
    }
}

namespace Lumipa.Hospital;

/// <summary>Dim and soft is the ear inside. Only through the round glass the germs are seen, and only there they can be tapped.</summary>
public sealed class EarBacteriaCare : EarStep
{
    const int Enough = 10;
    static readonly Vector2[] places = [new(-3.4f, 0.4f), new(-3.2f, -2), new(-1.4f, 1.9f), new(-0.6f, -2.3f), new(1.6f, 1.6f), new(2, -1.7f), new(4.2f, 1), new(4.3f, -1.3f)];
    readonly EarBacteriaFinder bacteriaFinder = new();
    readonly Gauge bacteriaGauge = new() { gaugeMax = Enough, Marker = "hospital/common/germ:green" };
    readonly List<DabSpot> hidden = [];
    readonly Node lens = new("lens", 0, 0.3f);
    readonly PopUps spawner;

    public EarBacteriaCare() => spawner = new() { Places = places, Make = SpawnBacteria, InAll = int.MaxValue };

    protected override void OnCreate()
    {
        var canal = new Picture($"{Art}ear_canal:{Visit.Skin}");
        Node.Add(new Node("soft") { new Sprite(canal.Soft(0.2f)) });
        Node.Add(new Node("dim") { new Veil() }.Faded(0.2f));
        Node.Add(new Node("sharp") { new Sprite(canal).ShowIn(bacteriaFinder.Glass) });
        lens.Add(bacteriaFinder, new Circle(1.7f), new Dab { Tip = new Circle(0.9f), Spots = hidden });
        lens.Add(bacteriaFinder.Glass);
        lens.Add(new Sprite(Art + "lens"));
        Node.Add(lens);
        Node.Add(new Node("germs") { new SortGroup { Order = Shelf.Held + 1 }, spawner });
        Node.Add(new Node("gauge", -5.5f, -0.4f) { bacteriaGauge }.Sized(0.8f).Hidden());
    }

    Node SpawnBacteria(int number)
    {
        var germ = new EarBacteria { Home = spawner, Finder = bacteriaFinder };
        germ.Caught += () => { if (!bacteriaGauge.IsFull) bacteriaGauge.FillGauge(1); };
        return new Node($"germ {number}") { germ };
    }

    /// <summary>The glass is wanted elsewhere only as long as it shows nobody.</summary>
    protected override void OnUpdate()
    {
        hidden.Clear();
        var germs = spawner.There.Select(node => node.Need<EarBacteria>());
        if (!germs.Any(g => g.IsSeen)) hidden.AddRange(germs.Select(g => g.Place));
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_25_ear");
        spawner.Begin();
        Run(bacteriaGauge.Come());
        if (GameData.Instance.CanTutoEarBacteria()) await Teach();
        bacteriaFinder.IsReady = bacteriaFinder.ShowsWay = true;
        using (Run(Murmur("ear_6_virus_idle"))) await Until(() => bacteriaGauge.IsFull);
        Aids.Praise("ear_6_particle", Vector2.Zero, 2);
        await All(spawner.End(), bacteriaGauge.Leave());
        await Seconds(0.8f);
    }

    /// <summary>The first time ever the glass travels to a germ by itself, and a hand taps at that.</summary>
    async Flow Teach()
    {
        var first = spawner.There.MinBy(germ => germ.Position.LengthSquared())!;
        await lens.MoveTo(first.Position + Germ.Middle, 1.5f).Ease(InOutQuad);
        await Until(() => bacteriaGauge.gaugeCount > 0);
    }
}

/// <summary>A round glass that follows the finger.</summary>
public sealed class EarBacteriaFinder : GrabObjectBase
{
    public const float Radius = 1.8f;

    public EarBacteriaFinder() : base(stays: true) => (isFloating, HeldSize) = (false, 1);

    public Mask Glass { get; } = Mask.Circle(Radius);

    public bool Sees(Vector2 place) => Vector2.Distance(Node.WorldPosition, place) < Radius;
}

/// <summary>Giggles in the dark. Seen through the glass, it can be tapped.</summary>
public sealed class EarBacteria : Component
{
    const float Size = 1.1f;
    readonly Germ germ = new();
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly Node finger = new Node("tap here", Germ.Middle.X, Germ.Middle.Y) { new HandsGuideTouch { startDelay = 0 } }.Hidden();
    IdleHint hint = null!;
    bool isCaught;

    public required PopUps Home { get; init; }
    public required EarBacteriaFinder Finder { get; init; }

    /// <summary>Where the glass has to get to.</summary>
    public DabSpot Place { get; } = new() { Times = int.MaxValue };

    /// <summary>The glass is over it.</summary>
    public bool IsSeen { get; private set; }

    public event Action? Caught;

    protected override void OnCreate()
    {
        Node.Scale = Vector2.Zero;
        Node.Add(germ);
        germ.Body.ShowIn(Finder.Glass);
        Node.Add(new Node("target", Germ.Middle.X, Germ.Middle.Y) { Place, new Circle(0.6f) });
        Node.Add(new Circle(0.7f) { Offset = Germ.Middle });
        Node.Add(input);
        Node.Add(finger);
        Node.Add(hint = new IdleHint { Every = 2, Show = () => finger.Animate().Wait(1), Guide = finger, Enabled = false });
        input.onPress += _ => Run(Die());
    }

    protected override void OnStart() => Node.PopIn(Size, 0.4f);

    protected override void OnUpdate()
    {
        bool sees = Finder.Sees(Node.ToWorld(Germ.Middle));
        if (sees == IsSeen || isCaught) return;
        IsSeen = sees;
        input.Interactable = hint.Enabled = sees;
        if (sees) germ.Body.Play("laugh", loop: true);
    }

    async Flow Die()
    {
        isCaught = true;
        input.Interactable = hint.Enabled = false;
        Caught?.Invoke();
        Home.Leave(Node);
        await germ.Pop("ear_6_virus_die");
        Node.Destroy();
    }
}

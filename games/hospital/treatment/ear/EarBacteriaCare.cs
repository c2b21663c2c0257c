namespace Lumipa.Hospital;

/// <summary>Soft is the ear inside, and its drum sleeps until all is clean. Only through the round glass the germs are seen, and only there they can be tapped.</summary>
public sealed class EarBacteriaCare : EarStep
{
    static readonly Vector2[] places = [new(-3.4f, 0.4f), new(-3.2f, -2), new(-1.4f, 1.9f), new(-0.6f, -2.3f), new(1.6f, 1.6f), new(2, -1.7f), new(4.2f, 1), new(4.3f, -1.3f)];

    /// <summary>What has got lost in there.</summary>
    static readonly (string Look, Vector2 Place, float Turn, float Size)[] lost =
    [
        ("wax", new(-3.4f, -1.1f), 14, 1.1f), ("crumb", new(3.6f, -1.7f), -20, 1), ("wax", new(-1.2f, 1.84f), -8, 0.74f), ("crumb", new(2.9f, 1.28f), -30, 0.66f),
        ("wax", new(-0.4f, -1.4f), 8, 0.6f), ("green", new(4.38f, 0.2f), -46, 0.8f), ("orange", new(-3.04f, 0.98f), 34, 0.86f), ("red", new(1.32f, -2.36f), -6, 0.9f),
    ];

    const float Blur = 0.1f, Dim = 0.1f;
    readonly EarBacteriaFinder bacteriaFinder = new();
    readonly Sprite drum = new(Art + "drum:asleep");
    readonly Node soft = new("soft"), sharp = new("sharp");
    readonly List<DabSpot> hidden = [];
    readonly Node lens = new("lens", 0, 0.3f);
    readonly GermHunt hunt;

    public EarBacteriaCare() => hunt = new(enough: 10, places, MakeGerm) { Murmur = "ear_6_virus_idle", Apart = 0 };

    protected override void OnCreate()
    {
        var canal = new Picture($"{Art}ear_canal:{Visit.Skin}");
        soft.Add(new Sprite(canal.Soft(Blur)));
        sharp.Add(new Sprite(canal).ShowIn(bacteriaFinder.Glass));
        foreach (var (look, place, turn, size) in lost)
        {
            var thing = new Picture($"{Art}lost:{look}");
            soft.Add(new Node("lost", place.X, place.Y) { new Sprite(thing.Soft(Blur)) }.Turned(turn).Sized(size));
            sharp.Add(new Node("lost", place.X, place.Y) { new Sprite(thing).ShowIn(bacteriaFinder.Glass) }.Turned(turn).Sized(size));
        }
        Node.Add(soft);
        Node.Add(new Node("dim") { new Veil() }.Faded(Dim));
        Node.Add(sharp);
        Node.Add(new Node("drum", 0.86f, 0.4f) { drum });
        lens.Add(bacteriaFinder, new Capsule(Vector2.Zero, new(0, -2.6f), 1.7f), new Dab { Tip = new Circle(0.9f), Spots = hidden, ComesAnywhere = true });
        lens.Add(bacteriaFinder.Glass);
        lens.Add(new Sprite(Art + "lens"));
        Node.Add(lens);
        Node.Add(new Node("germs") { new SortGroup { Order = Shelf.Held + 1 }, hunt.Germs });
        Node.Add(hunt);
    }

    /// <summary>Each takes along what lies nearest, so that the ear is clean in the end.</summary>
    EarBacteria MakeGerm()
    {
        var germ = new EarBacteria { Finder = bacteriaFinder };
        germ.Caught += () =>
        {
            foreach (var layer in (Node[])[soft, sharp])
                if (layer.Children.MinBy(thing => Vector2.DistanceSquared(thing.Position, germ.Position)) is { } thing) thing.PopOut(0.4f).OnDone(thing.Destroy);
        };
        return germ;
    }

    /// <summary>The glass is wanted elsewhere only as long as it shows nobody.</summary>
    protected override void OnUpdate()
    {
        hidden.Clear();
        var germs = hunt.Germs.There.Select(node => node.Need<EarBacteria>());
        if (!germs.Any(g => g.IsSeen)) hidden.AddRange(germs.Select(g => g.Place));
    }

    public override async Flow Play()
    {
        Room.IsCovered = true;
        Sounds.Play("narr_vet_25_ear");
        hunt.Germs.Begin();
        var full = Run(hunt.UntilFull());
        bool isNew = !HospitalData.Instance.KnowsGerms;
        HospitalData.Instance.LearnGerms();         // also for whoever leaves meanwhile
        if (isNew) await Teach();
        bacteriaFinder.IsReady = bacteriaFinder.ShowsWay = true;
        await full;
        Aids.Praise("ear_6_particle", Vector2.Zero, 2);
        drum.Picture = Art + "drum:awake";
        drum.Node.Wobble(0.1f, 0.14f, 0.6f);
        await hunt.End();
        await Seconds(1);
        Room.IsCovered = false;
    }

    /// <summary>The first time ever the glass travels to a germ by itself, and a hand taps at that.</summary>
    async Flow Teach()
    {
        var first = hunt.Germs.There.MinBy(germ => germ.Position.LengthSquared())!;
        bool isCaught = false;
        hunt.Caught += _ => isCaught = true;          // a quick hand does it on the way
        await lens.MoveTo(first.Position + Germ.Middle, 1.5f).Ease(InOutQuad);
        await Until(() => isCaught);
    }
}

/// <summary>A round glass that follows the finger.</summary>
public sealed class EarBacteriaFinder : HospitalTool
{
    public const float Radius = 1.8f;

    public EarBacteriaFinder() : base(stays: true) => (isFloating, HeldSize) = (false, 1);

    public Mask Glass { get; } = Mask.Circle(Radius);

    public bool Sees(Vector2 place) => Vector2.Distance(Node.WorldPosition, place) < Radius;
}

/// <summary>Giggles in the dark. Seen through the glass, it can be tapped.</summary>
public sealed class EarBacteria() : HuntedGerm("ear_6_virus_die")
{
    const float Size = 1.1f;
    readonly UserInput input = new() { useClick = true, Interactable = false };
    IdleHint hint = null!;
    bool isCaught;

    public required EarBacteriaFinder Finder { get; init; }

    /// <summary>Where the glass has to get to.</summary>
    public DabSpot Place { get; } = new() { Times = int.MaxValue };

    /// <summary>The glass is over it.</summary>
    public bool IsSeen { get; private set; }

    protected override void OnCreate()
    {
        Node.Scale = Vector2.Zero;
        Node.Add(Germ);
        Germ.Body.ShowIn(Finder.Glass);
        Node.Add(new Node("target", Germ.Middle.X, Germ.Middle.Y) { Place, new Circle(0.6f) });
        Node.Add(new Circle(0.7f) { Offset = Germ.Middle });
        Node.Add(input);
        Node.Add(hint = new IdleHint { Every = 2, TapsAt = Germ.Middle, Enabled = false });
        input.onPress += _ => BeCaught();
    }

    protected override async Flow Live() => await Node.PopIn(Size, 0.4f);

    protected override void OnUpdate()
    {
        bool sees = Finder.Sees(Node.WorldPosition + Size * Germ.Middle);         // also while it swells to be noticed
        if (sees == IsSeen || isCaught) return;
        IsSeen = sees;
        input.Interactable = hint.Enabled = sees;
        if (sees) Germ.Body.Play("laugh", loop: true);
    }

    protected override void BeCaught()
    {
        isCaught = true;
        input.Interactable = hint.Enabled = false;
        base.BeCaught();
    }
}

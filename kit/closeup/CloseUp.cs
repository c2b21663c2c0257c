namespace PlayKit;

/// <summary>A close-up that opens over the scene, which grows darker behind it. What belongs into it lies below <see cref="Inside"/>.</summary>
public sealed class CloseUp : Component
{
    const float Way = 0.5f, Smallest = 0.01f, Darkness = 0.35f, Width = 8.6f, Height = 5, Rounding = 0.5f;
    static readonly Vector2 corner = new(3.75f, 2);
    readonly Dusk dusk = new() { Depth = Darkness, Shields = true };
    readonly Node body = new("body"), back = new("back");

    public CloseUp()
    {
        Mask = Mask.Box(Width, Height, Rounding);
        Inside.Add(Mask);
        Inside.Add(back);
    }

    /// <summary>What lies behind everything in it: the same place out of focus, or what it is all about.</summary>
    public required Picture Back { get; init; }
    public float BackSize { get; init; } = 1;
    public float BackX { get; init; }

    /// <summary>Looks in from the upper right corner.</summary>
    public WatchingFace? Face { get; init; }

    public string AppearSound { get; init; } = "";
    public string DisappearSound { get; init; } = "";

    public Node Inside { get; } = new("inside");

    /// <summary>For things that reach beyond the frame: <c>new Puppet(…).ShowIn(popup.Mask)</c>.</summary>
    public Mask Mask { get; }

    protected override void OnCreate()
    {
        Inside.Add(new Drawing(Width, Height, _ => { }));       // what has no picture of its own is touched here
        back.Add(new Sprite(Back).ShowIn(Mask));
        (back.Position.X, back.Scale) = (BackX, new(BackSize));
        body.Add(Inside);
        body.Add(new Node("frame") { new Sprite("cast/things/closeup_frame") });
        if (Face is not null) body.Add(new Node("watching", corner.X, corner.Y) { Face }.Sized(1.15f));
        Node.Add(new Node("dusk") { dusk }, body.Hidden());
    }

    public async Flow Come()
    {
        Sounds.Play(AppearSound);
        body.Active = true;
        body.Scale = new(Smallest);
        dusk.Fall(Way);
        await body.ScaleTo(1, Way).Ease(OutBack);
    }

    public async Flow Leave()
    {
        Sounds.Play(DisappearSound);
        dusk.Lift(Way);
        await body.PopOut(Way);
        body.Active = false;
    }
}

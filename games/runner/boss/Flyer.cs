namespace Lumipa.Runner;

/// <summary>Something that waits outside, and then flies, rolls or falls along its whole band.</summary>
public class Flyer : Strike
{
    readonly Node body = new("body");

    public required Picture Look { get; init; }
    public required float Speed { get; init; }
    public float Size { get; init; } = 1;

    /// <summary>Degrees a second.</summary>
    public float Spin { get; init; }

    /// <summary>It is drawn flying to the left and turned into its way; otherwise it stays upright.</summary>
    public bool Turns { get; init; }

    /// <summary>Heard as it sets out.</summary>
    public string Sound { get; init; } = "";

    /// <summary>Its band was shown with somebody else's.</summary>
    public bool IsExpected { get; init; }

    /// <summary>Where it begins, if not outside.</summary>
    public Vector2? From { get; init; }

    /// <summary>It goes only so far, and then bursts.</summary>
    public float? Far { get; init; }

    /// <summary>What becomes of it at its end.</summary>
    public Action<Vector2>? Bursts { get; init; }
    public event Action? Met;

    bool hasMet;
    float Outside => Band.Size;

    protected override float Notice => IsExpected ? 0 : GameManager.Instance.IsHard ? 1 : 1.15f;
    protected override Shape Reach => new Circle(Math.Min(Band.Harm / 2, 0.4f * Size * Math.Min(Look.Size.X, Look.Size.Y)));

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Position = From ?? Band.Inside(-Outside);
        body.Add(new Sprite(Look) { Order = Order });
        body.Scale = new(Size);
        if (Turns) body.Turn = (-Band.Way).Angle();
        if (Turns && Band.From == Side.Left) body.Scale.Y = -Size;
        if (!Turns && Band.From == Side.Left) body.Scale.X = -Size;
        Node.Add(body);
    }

    protected override async Flow Wait() => await NextFrame;

    protected override async Flow Cross()
    {
        Sounds.Play(Sound);
        if (Spin != 0) body.TurnBy(Spin, 1).Ease(Linear).Loop();
        var end = Far is { } far ? Band.Inside(far) : Band.Beyond(Outside);
        await Any(Node.MoveAtSpeed(end, Speed), Until(() => hasMet && Bursts is not null));
    }

    protected override void Hit()
    {
        hasMet = true;
        Met?.Invoke();
    }

    protected override async Flow Leave()
    {
        Bursts?.Invoke(Node.Position);
        await body.ScaleTo(0, 0.12f);
    }
}

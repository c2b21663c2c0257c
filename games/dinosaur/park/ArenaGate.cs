namespace Lumipa.Dinosaur;

/// <summary>The stone giant at the end of the meadow: his mouth leads to the arena. He sleeps until the first dinosaur has grown.</summary>
public sealed class ArenaGate : Component
{
    const float EyesHigh = 2.58f, Size = 0.74f;
    static readonly Vector2 mouth = new(0, 0.8f);

    readonly Node giant = new("giant");
    readonly Node bars = new("bars");
    readonly UserInput touch = new() { useClick = true };
    readonly Particles glitter = new(Effects.Trail(size: 1.8f) with { Spread = new(3.4f, 3), Rate = 12 }) { IsOpen = false, Order = 1 };
    IdleHint hint = null!;

    public required ParkScene Park { get; init; }

    /// <summary>Somebody who has grown wants to go through.</summary>
    public event Action? Chosen;

    /// <summary>He is awake, and his mouth is open.</summary>
    public bool IsOpen { get; private set; }
    public bool IsReady { set => touch.Interactable = value; }

    /// <summary>Everybody is to notice him.</summary>
    public bool IsPraised { set => glitter.IsOpen = hint.Enabled = value; }

    public Vector2 Mouth => giant.ToWorld(mouth);

    static Sprite Part(string name) => new(new Picture("dinosaur/common/giant#" + name).Trimmed());

    protected override void OnCreate()
    {
        IsOpen = Herd.Instance.All.Exists(d => !d.IsBaby);
        Node.Add(new SortGroup());
        Node.Depth = -Node.Position.Y;
        giant.Add(Part("ground"), Part("head"));
        bars.Add(Part("bars"));
        bars.Active = !IsOpen;
        giant.Add(bars, new Node("eyes", 0, EyesHigh) { new GiantEyes { Order = 1, IsAsleep = !IsOpen, Looks = () => Park.Star?.Middle ?? Camera.Position } });
        giant.Add(touch, new Box(3.6f, 3.6f) { Offset = new(0, 1.8f) });
        giant.Add(new Node("glitter", 0, 1.9f) { glitter });
        giant.Add(new Node("hint", mouth.X, mouth.Y) { (hint = new() { Every = 2, TapsAt = Vector2.Zero, Show = () => giant.PulseTwice(1.05f), Enabled = false }) });
        Node.Add(giant.Sized(Size));
        touch.onPress += _ => giant.Squash(0.05f);
        touch.onRelease += _ => { if (touch.IsEnter) Answer(); };
    }

    /// <summary>Not yet: he shakes his head in his sleep.</summary>
    void Answer()
    {
        if (IsOpen) { Chosen?.Invoke(); return; }
        Sounds.Play("park_1_arena_closed");
        giant.Refuse(4);
    }
}

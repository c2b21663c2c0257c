namespace Lumipa.Farm;

/// <summary>Shows over an animal or plant what it needs. The tool may be brought to the bubble as well as to its owner, the node it hangs on.</summary>
public sealed class NeedBubble : Component
{
    const float Radius = 0.62f, WishSize = 0.46f, Coming = 0.5f;
    readonly Sprite wish = new("cast/ui/heart");
    readonly Node balloon = new("balloon"), paper = new("paper") { new Sprite("farm/common/bubble") };
    readonly UserInput input = new() { useClick = true, Interactable = false };

    /// <summary>The number of the tool that is asked for; none while there is nothing to ask.</summary>
    public int? Need { get; private set; }

    /// <summary>How much its owner has had already.</summary>
    public int Progress { get; private set; }

    /// <summary>How long it has been asking.</summary>
    public float Waits => Clock.Time - askedAt;
    float askedAt;

    /// <summary>It floats at the right of its owner, and points to the left.</summary>
    public bool PointsLeft { set => paper.Scale = new(value ? -1 : 1, 1); }

    /// <summary>The tool has come.</summary>
    public event Action<ShelfTool>? Got;
    /// <summary>A finger taps on it, without any tool.</summary>
    public event Action<int>? Tapped;
    /// <summary>Another one has come, or any while nothing is needed.</summary>
    public event Action<ShelfTool>? Refused;

    protected override void OnCreate()
    {
        balloon.Add(paper);
        balloon.Add(new Node("wish") { wish }.Sized(WishSize));
        Node.Add(balloon.Sized(0));
        Node.Add(new Circle(Radius));
        Node.Add(input);
        input.onPress += _ => { if (Need is { } need) Tapped?.Invoke(need); };
        // The reach forgives that its owner may turn round meanwhile, and the bubble with it.
        var target = new DropTarget { Wants = tool => tool is ShelfTool shelf && shelf.Index == Need, Also = [Node.Parent!.Need<Shape>()], TakesAnyPart = true, Snaps = false, Reach = 0.9f };
        target.Got += tool => Got?.Invoke((ShelfTool)tool);
        target.Refused += tool => Refused?.Invoke((ShelfTool)tool);
        Node.Add(target);
    }

    protected override void OnUpdate() => balloon.Turn = 4 * MathF.Sin(Clock.Time * 2.2f);

    public void Ask(int need, Picture picture, int progress = 0)
    {
        (Need, wish.Picture, Progress, input.Interactable, askedAt) = (need, picture, progress, true, Clock.Time);
        balloon.PopIn(1, Coming);
    }

    public void Hide()
    {
        (Need, input.Interactable) = (null, false);
        balloon.ScaleTo(0, 0.15f);
    }

    /// <summary>Its tail turns to whoever asks.</summary>
    public void PointTo(Vector2 owner)
    {
        const float Tail = -64;
        var way = owner - Node.WorldPosition;
        if (MathF.Abs(way.X) > 0.2f) PointsLeft = way.X < 0;
        paper.Turn = way.Angle() - (paper.Scale.X > 0 ? Tail : 180 - Tail);
    }

    public Tween Pulse() => balloon.PulseTwice();
}

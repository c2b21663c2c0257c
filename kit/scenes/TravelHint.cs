namespace PlayKit;

/// <summary>
/// What is worth a visit lies out of sight: a hand shows how a large place is dragged, and whoever only taps where it begins travels there, too.
/// It stands in the middle of the view.
/// </summary>
public sealed class TravelHint : Component
{
    const float Reach = 2.2f, Lasts = 3.3f, Touch = 0.8f;
    /// <summary>So long after the hand has gone a child may still do what it saw.</summary>
    const float Remembers = 2;
    readonly Node from = new("from"), to = new("to"), hand = new("hand");
    readonly UserInput touch = new() { useClick = true, Interactable = false };
    readonly IdleHint hint;
    Vector2? goal;
    float seenAt = -Remembers;

    /// <summary>A tap has led there.</summary>
    public event Action? Travelled;

    public TravelHint()
    {
        hand.Add(new HandsGuideDrag { startSpot = from, endSpot = to, startDelay = 0 });
        hint = new() { Show = () => from.Animate().Wait(Lasts), Guide = hand, Enabled = false };
    }

    /// <summary>Where in the place that is.</summary>
    public Vector2? Goal
    {
        set
        {
            goal = value;
            hint.Enabled = value is not null;
            if (value is not { } place || hand.Active) return;
            from.Position = Vector2.Normalize(place - Camera.Position) * Reach;
            to.Position = -from.Position;
        }
    }

    protected override void OnCreate()
    {
        Node.Add(new Node("hint") { from, to, hand, hint });
        from.Add(new Line(Touch, Color.Clear, Vector2.Zero, Vector2.Zero) { Order = Shelf.Guide }, new Circle(Touch), touch);      // before all that can be visited
        touch.onRelease += _ =>
        {
            if (!touch.IsEnter || goal is not { } place) return;
            Scenes.Current!.Node.Find<MapCamera>()?.GlideTo(place);
            Travelled?.Invoke();
        };
    }

    protected override void OnUpdate()
    {
        if (hand.Active) seenAt = Clock.Time;
        touch.Interactable = touch.IsClicked || goal is not null && Clock.Time - seenAt < Remembers;
    }
}

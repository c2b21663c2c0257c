namespace PlayKit;

/// <summary>What is worth a visit lies out of sight: a hand shows how a large place is dragged. It stands in the middle of the view.</summary>
public sealed class TravelHint : Component
{
    const float Reach = 2.2f, Lasts = 3.3f;
    readonly Node from = new("from"), to = new("to"), hand = new("hand");
    readonly IdleHint hint;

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
            hint.Enabled = value is not null;
            if (value is not { } goal || hand.Active) return;
            from.Position = Vector2.Normalize(goal - Camera.Position) * Reach;
            to.Position = -from.Position;
        }
    }

    protected override void OnCreate() => Node.Add(new Node("hint") { from, to, hand, hint });
}

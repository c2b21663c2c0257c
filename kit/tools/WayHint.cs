namespace PlayKit;

/// <summary>A child that does nothing for a while is shown where something is needed: a hand drags it there, again and again.</summary>
sealed class WayHint : Component
{
    const float Patience = 5, Round = 3.2f;
    readonly Node start = new("start"), goal = new("goal"), hand = new("hand");
    float idle;

    /// <summary>It is the child's turn, and it does nothing.</summary>
    public required Func<bool> IsIdle { get; init; }

    /// <summary>From where to where in the scene, if there is anything to show.</summary>
    public required Func<(Vector2 From, Vector2 To)?> Way { get; init; }

    /// <summary>The hand is on its way.</summary>
    public bool IsShowing => hand.Active;

    protected override void OnCreate() => hand.Active = false;

    protected override void OnUpdate()
    {
        idle = IsIdle() && idle < Patience + Round ? idle + Clock.Step : 0;
        if (idle < Patience) hand.Active = false;
        else if (!hand.Active && Way() is var (from, to)) Show(from, to);
    }

    void Show(Vector2 from, Vector2 to)
    {
        if (hand.Parent is null)
        {
            hand.Add(new HandsGuideDrag { startSpot = start, endSpot = goal, startDelay = 0 });
            // Beside the thing, not below it: the hand neither grows nor turns with it.
            (Scenes.Current?.Node ?? Game.Current.Root).Add(new Node("way") { start, goal, hand });
        }
        (start.WorldPosition, goal.WorldPosition) = (from, to);
        hand.Active = true;
    }

    protected override void OnDisable()
    {
        idle = 0;
        if (!hand.IsDestroyed) hand.Active = false;
    }

    protected override void OnDestroy() { if (hand.Parent is { IsDestroyed: false } way) way.Destroy(); }
}

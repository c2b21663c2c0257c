namespace PlayKit;

/// <summary>A child that does nothing for a while is shown where something is needed: a hand drags it there, again and again.</summary>
sealed class WayHint : Component
{
    /// <summary>Whoever needed the hand once sees it sooner the next time.</summary>
    const float Patience = 5, Again = 3, Round = 3.2f, TapRound = 1.2f;
    readonly Node start = new("start"), goal = new("goal"), hand = new("hand"), finger = new("finger");
    HandsGuideDrag? guide;
    Flow? running;
    float patience = Patience;

    /// <summary>It is the child's turn, and it does nothing.</summary>
    public required Func<bool> IsIdle { get; init; }

    /// <summary>From where to where in the scene, if there is anything to show; twice the same place wants a tap.</summary>
    public required Func<(Vector2 From, Vector2 To)?> Way { get; init; }

    /// <summary>Where it goes on to from there, and how long it stays at each place.</summary>
    public Func<(IReadOnlyList<Vector2> Places, float Stay)> Further { get; init; } = () => ([], 0);

    /// <summary>The hand is on its way.</summary>
    public bool IsShowing => hand.Active || finger.Active;

    protected override void OnCreate() => hand.Active = finger.Active = false;

    protected override void OnUpdate()
    {
        bool isIdle = IsIdle();
        if (isIdle == (running is not null)) return;
        running?.Stop();
        running = isIdle ? Run(Repeat()) : null;
    }

    async Flow Repeat()
    {
        while (true) await Attention.Instance.Hint(Node, patience, () => Way() is not null, Show);
    }

    async Flow Show()
    {
        if (Way() is not var (from, to)) return;
        if (hand.Parent is null)
        {
            hand.Add(guide = new() { startSpot = start, endSpot = goal, startDelay = 0, IsLed = true });
            finger.Add(new HandsGuideTouch { startDelay = 0, IsLed = true });
            // Beside the thing, not below it: the hand neither grows nor turns with it.
            (Scenes.Current?.Node ?? Game.Current.Root).Add(new Node("way") { start, goal, hand, finger });
        }
        (start.WorldPosition, goal.WorldPosition) = (from, to);
        finger.WorldPosition = from;
        (guide!.Further, guide.Stay) = Attention.Instance.OnlyTaps ? ([], 0) : Further();           // a tap brings it to one place
        patience = Again;
        var shown = from == to ? finger : hand;
        shown.Active = true;
        try { await Seconds(from == to ? TapRound : Round + guide.Longer); }
        finally { shown.Active = false; }
    }

    protected override void OnDisable() => running = null;

    protected override void OnDestroy() { if (hand.Parent is { IsDestroyed: false } way) way.Destroy(); }
}

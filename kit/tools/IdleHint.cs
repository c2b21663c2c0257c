namespace PlayKit;

/// <summary>Draws the child's eye when nothing happens: every few seconds, until it is switched off. What it moved goes back to its place. Of several only one does.</summary>
public sealed class IdleHint : Component
{
    const float TapSeconds = 1.2f;
    float? first;
    Node? guide;

    /// <summary>How long a child may look around before the hint comes.</summary>
    public float Every { get; init; } = 4;

    /// <summary>How long before the very first hint, where a child can hardly guess what to do.</summary>
    public float First { init => first = value; }

    /// <summary>One round of the hint; by itself its node pulses.</summary>
    public Func<Tween>? Show { get; init; }

    /// <summary>Seen during the hint only: a hand that shows what to do, a line to follow.</summary>
    public Node? Guide { get; init => field = value?.Hidden(); }

    /// <summary>A small hand taps on it meanwhile, at this place of its node.</summary>
    public Vector2? TapsAt { get; init; }

    public string Sound { get; init; } = "";

    protected override void OnCreate()
    {
        guide = Guide;
        if (TapsAt is { } place) Node.Add(guide = new Node("hand", place.X, place.Y) { new HandsGuideTouch { startDelay = 0 } }.Hidden());
    }

    protected override void OnEnable() => Run(Repeat());

    async Flow Repeat()
    {
        while (true) await Attention.Instance.Hint(Node, first ?? Every, () => guide is not null, Round);
    }

    async Flow Round()
    {
        first = null;
        if (Node.WorldScale.X == 0) return;         // it is still to pop up
        Sounds.Play(Sound);
        foreach (var hand in guide?.All<HandsGuide>() ?? []) hand.IsLed = true;
        if (TapsAt is not null) guide!.Scale = Vector2.One / Node.WorldScale;
        guide?.Active = true;
        try
        {
            using var hint = Show?.Invoke() ?? Node.PulseTwice();
            if (TapsAt is null) await hint;
            else await All(hint, Seconds(TapSeconds));
        }
        finally { guide?.Active = false; }
    }

    protected override void OnDisable() => first = null;
}

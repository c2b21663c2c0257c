namespace PlayKit;

/// <summary>A hand taps on one of many things that come and go. That one had better stay where it is until a small finger has got there.</summary>
public sealed class TargetHint : Component
{
    const float Waits = 3;
    readonly Node finger = new Node("finger") { new HandsGuideTouch { startDelay = 0 } }.Hidden();
    IdleHint hint = null!;

    /// <summary>Those that a finger can reach now, the best one first.</summary>
    public required Func<IEnumerable<Node>> There { get; init; }

    /// <summary>How long a child may look around before the hand comes.</summary>
    public float Every { get; init; } = 4;
    public string Sound { get; init; } = "";

    /// <summary>The one at which the hand points.</summary>
    public Node? Shown { get; private set; }

    protected override void OnCreate()
    {
        Node.Add(finger);
        Node.Add(hint = new() { Every = Every, Show = () => finger.Animate().Wait(Waits), Guide = finger, Sound = Sound, Enabled = Enabled });
    }

    protected override void OnEnable() => hint.Enabled = true;

    protected override void OnDisable()
    {
        hint.Enabled = false;
        Shown = null;
    }

    protected override void OnLateUpdate()
    {
        if (!finger.Active)
        {
            Shown = null;
            return;
        }
        var there = There().ToList();
        if (Shown is null || !there.Contains(Shown)) Shown = there.FirstOrDefault();
        finger.Alpha = Shown is null ? 0 : 1;
        if (Shown is not null) finger.WorldPosition = Shown.Find<Shape>()!.Center;
    }
}

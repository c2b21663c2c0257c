namespace PlayKit;

/// <summary>A plunger, or anything else that is pushed or pulled: it follows the finger slowly along one straight way, and only forwards.</summary>
public sealed class DelayStraightMove : Component
{
    /// <summary>So near to its goal it has arrived.</summary>
    const float Near = 0.03f;
    Vector2 start, last;
    UserInput input = null!;
    IdleHint hint = null!;

    /// <summary>Where it ends, within its parent.</summary>
    public required Vector2 Goal { get; init; }

    /// <summary>Units a second at most, however quick the hand is.</summary>
    public float Pace { get; init; } = 1.2f;

    public string SelectSound { get; init; } = "";
    public string GuideSound { get; init; } = "";
    public string Noise { get; init; } = "";

    public bool IsReached { get; private set; }
    public bool IsMoving { get; private set; }

    /// <summary>How much of its way lies behind it, 0 to 1.</summary>
    public float Share => Vector2.Distance(start, Goal) is > 0 and var way ? 1 - Vector2.Distance(Position, Goal) / way : 1;

    public event Action? Taken;

    /// <summary>Each frame in which it moves.</summary>
    public event Action<float>? Moved;
    public event Action? onReach;

    protected override void OnCreate()
    {
        start = Position;
        input = Node.With(new UserInput { useClick = true });
        input.onPress += _ => { last = Pointer.Position; hint.Enabled = false; Sounds.Play(SelectSound); Taken?.Invoke(); };
        input.Ended += _ => LetGo();
        hint = Node.With(new IdleHint { Every = 2, Sound = GuideSound, Show = () => Node.Beckon(Vector2.Normalize(Goal - Position) * 0.15f, 0.6f) });
        Node.Add(new WayHint { IsIdle = () => Enabled && !input.IsClicked, Way = WayToGoal });
    }

    (Vector2, Vector2)? WayToGoal()
    {
        var grip = input.touchCollider!.Center;
        return (grip, grip + Node.Parent!.ToWorld(Goal) - Node.WorldPosition);
    }

    protected override void OnEnable() => input.Interactable = hint.Enabled = !IsReached;

    protected override void OnUpdate()
    {
        IsMoving = input.IsClicked && Follow();
        Sounds.Loop(Noise, IsMoving);
    }

    bool Follow()
    {
        var hand = Node.Parent!.ToLocal(Pointer.Position) - Node.Parent.ToLocal(last);
        last = Pointer.Position;
        var left = Goal - Position;
        float along = Math.Min(Vector2.Dot(hand, Vector2.Normalize(left)), Pace * Clock.Step);
        if (along <= 0) return false;
        Position += Vector2.Normalize(left) * Math.Min(along, left.Length());
        Moved?.Invoke(Share);
        if (Vector2.Distance(Position, Goal) > Near) return true;
        Arrive();
        return false;
    }

    void LetGo()
    {
        if (!IsOn || IsReached) return;
        if (Share >= ForSmallHands.NearlyDone) Arrive();
        else hint.Enabled = true;
    }

    void Arrive()
    {
        Position = Goal;
        IsReached = true;
        Enabled = false;
        Moved?.Invoke(1);
        onReach?.Invoke();
    }

    protected override void OnDisable()
    {
        Sounds.Loop(Noise, false);
        input.Interactable = hint.Enabled = IsMoving = false;
    }
}

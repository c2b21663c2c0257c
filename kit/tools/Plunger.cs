namespace PlayKit;

/// <summary>A plunger, or anything else that is pushed or pulled: it follows the finger slowly along one straight way, and only forwards.</summary>
public sealed class Plunger : Component
{
    /// <summary>So near to its goal it has arrived.</summary>
    const float Near = 0.03f;
    /// <summary>A finger that was quicker is still near.</summary>
    const float Far = 3;
    Vector2 start, last, taken;
    float ahead;
    bool hasFollowed;
    UserInput input = null!;
    IdleHint hint = null!;

    /// <summary>Where it ends, within its parent.</summary>
    public required Vector2 Goal { get; set; }

    /// <summary>Units a second at most, however quick the hand is.</summary>
    public float Pace { get; set; } = 1.2f;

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
        input.onPress += _ => Take();
        input.Ended += _ => LetGo();
        hint = Node.With(new IdleHint { Every = 2, Sound = GuideSound, Show = () => Node.Beckon(Vector2.Normalize(Goal - Position) * 0.15f, 0.6f) });
        Node.Add(new WayHint { IsIdle = () => Enabled && !input.IsClicked, Way = WayToGoal });
    }

    /// <summary>The hand goes on beyond a goal that is very near: otherwise it would seem to tap.</summary>
    (Vector2, Vector2)? WayToGoal()
    {
        const float Seen = 0.8f;
        var (grip, way) = (input.touchCollider!.Center, Node.Parent!.ToWorld(Goal) - Node.WorldPosition);
        return (grip, grip + way * Math.Max(1, Seen / way.Length()));
    }

    /// <summary>Waits until the child has moved it along another way, from where it is. A finger that is still down goes on.</summary>
    public async Flow GoOn(Vector2 goal, float? pace = null)
    {
        (start, Goal, Pace, IsReached) = (Position, goal, pace ?? Pace, false);
        Enabled = true;
        input.Interactable = true;
        if (Pointer.IsDown && InputManager.Instance.Touched is null && input.touchCollider?.Distance(Pointer.Position) <= Far) InputManager.Instance.ForceTouch(input);
        await Until(() => IsReached);
    }

    void Take()
    {
        hint.Enabled = false;
        (last, taken, ahead, hasFollowed) = (Pointer.Position, Pointer.Position, 0, false);
        Sounds.Play(SelectSound);
        Taken?.Invoke();
    }

    protected override void OnEnable() => input.Interactable = hint.Enabled = !IsReached;

    protected override void OnUpdate()
    {
        IsMoving = (input.IsClicked || ahead > 0) && Follow();
        Sounds.Loop(Noise, IsMoving);
    }

    bool Follow()
    {
        var hand = input.IsClicked ? Node.Parent!.ToLocal(Pointer.Position) - Node.Parent.ToLocal(last) : Vector2.Zero;
        last = Pointer.Position;
        var left = Goal - Position;
        // A quick hand gets ahead of it; where that rests, it comes after.
        ahead = Math.Clamp(ahead + Vector2.Dot(hand, Vector2.Normalize(left)), 0, left.Length());
        if (ahead <= 0) return false;
        hasFollowed = true;
        float along = Math.Min(ahead, Pace * Clock.Step);
        ahead -= along;
        Position += Vector2.Normalize(left) * along;
        Moved?.Invoke(Share);
        if (Vector2.Distance(Position, Goal) > Near) return true;
        Arrive();
        return false;
    }

    void LetGo()
    {
        if (!IsOn || IsReached) return;
        ahead = 0;
        if (Share >= ForSmallHands.NearlyDone) { Arrive(); return; }
        if (!hasFollowed && Vector2.Distance(taken, Pointer.Position) < ForSmallHands.Beside) Push();
        hint.Enabled = true;
    }

    /// <summary>Who only taps on it moves it bit by bit.</summary>
    void Push()
    {
        Attention.Instance.Acknowledge();
        ahead = Vector2.Distance(start, Goal) * ForSmallHands.Push;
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

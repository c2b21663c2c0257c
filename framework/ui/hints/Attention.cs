namespace Purlo.Module;

/// <summary>
/// Where the child's attention is, asked by all that hints: one thing does at a time, and none while the finger is busy. Who taps in
/// vain is helped at once, who follows the little hand sees it sooner the next time.
/// </summary>
public sealed class Attention : PersistentSingleton<Attention>
{
    /// <summary>A touch so short and so still moves nothing.</summary>
    const float Tap = 0.4f, Still = 0.3f;
    /// <summary>A hand seen so many seconds ago is still followed, and then waits only for this part of the time.</summary>
    const float Follows = 8, Haste = 0.35f;
    const float LooksEvery = 0.25f, Meanwhile = 2;

    sealed class Turn(Node node, float since, Func<bool> hasHand)
    {
        public Node Node => node;
        public float Since => since;
        public bool HasHand => hasHand();
        public float LooksAt { get; set; }
    }

    readonly List<Turn> ready = [];
    readonly List<Node> showing = [];
    readonly Dictionary<Node, (float Since, float At)> interrupted = [];
    (float Last, float Before) inVain = (-1, -1);
    float pressedAt, doneAt, handSeenAt = -Follows;
    Vector2 pressedPlace;
    bool isTouching;

    /// <summary>The child does what the hand shows.</summary>
    public bool IsFollowing { get; private set; }

    /// <summary>The finger holds something and moves it.</summary>
    public bool IsBusy { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        InputManager.Instance.OnTouchStartEvent += Begin;
    }

    void Begin(ETouchType type, Vector2 place)
    {
        isTouching = type != ETouchType.UI;
        IsBusy = false;         // the finger may have let go while all stood still behind the covered screen
        foreach (var (node, (_, at)) in interrupted) if (at + Meanwhile < Clock.Time) interrupted.Remove(node);
        (pressedAt, pressedPlace) = (Clock.Time, place);
    }

    protected override void OnUpdate()
    {
        if (!isTouching) return;
        IsBusy |= InputManager.Instance.inputTarget is not null && (Clock.Time - pressedAt > Tap || Vector2.Distance(Pointer.Position, pressedPlace) > Still);
        if (Pointer.IsDown) return;
        if (IsBusy) doneAt = Clock.Time;           // all who wait begin anew
        else inVain = (Clock.Time, inVain.Last);
        IsFollowing = Clock.Time - handSeenAt < Follows;
        isTouching = IsBusy = false;
    }

    /// <summary>While somebody teaches, only what lies on or below his node hints.</summary>
    public Node? Teacher { get; set; }

    /// <summary>A hand has shown what to do.</summary>
    internal void SeeHand() => handSeenAt = Clock.Time;

    /// <summary>
    /// One round of a hint, as soon as the child has been idle for so long and it is this thing's turn: of several that lie ready one
    /// hints, the newest for which a hand can show something. It ends early when the finger gets busy.
    /// </summary>
    public async Flow Hint(Node node, float patience, Func<bool> hasHand, Func<Flow> round)
    {
        var turn = new Turn(node, ReadySince(node), hasHand);
        bool isOver = false;
        ready.Add(turn);
        try
        {
            await Until(() => IsDue(turn, patience) && Leads(turn));
            showing.Add(node);
            await Any(round(), Until(() => IsBusy));
            isOver = true;
            interrupted.Remove(node);
        }
        finally
        {
            ready.Remove(turn);
            showing.Remove(node);
            if (!isOver && Pointer.IsDown) interrupted[node] = (turn.Since, Clock.Time);
        }
    }

    /// <summary>A press that moved nothing puts nothing off.</summary>
    float ReadySince(Node node) =>
        interrupted.TryGetValue(node, out var before) && before.At + Meanwhile > Clock.Time && before.At > doneAt ? before.Since : Clock.Time;

    bool IsDue(Turn turn, float patience) =>
        inVain.Before > turn.Since || Clock.Time - MathF.Max(turn.Since, doneAt) >= patience * (IsFollowing ? Haste : 1) - Clock.Step / 2;

    bool IsAllowed(Node node)
    {
        if (Teacher is not { IsShown: true }) return true;
        for (Node? up = node; up is not null; up = up.Parent) if (up == Teacher) return true;
        return false;
    }

    bool Leads(Turn turn)
    {
        if (Pointer.IsDown || IsBusy || Clock.Time < turn.LooksAt || showing.Exists(n => n != turn.Node)) return false;
        turn.LooksAt = Clock.Time + LooksEvery;
        return ready.Where(t => !t.Node.IsPaused && IsAllowed(t.Node)).MaxBy(t => (t.HasHand, t.Since))?.Node == turn.Node;
    }
}

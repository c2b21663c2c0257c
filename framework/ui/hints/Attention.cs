namespace Purlo.Module;

/// <summary>
/// Where the child's attention is, asked by all that hints: one thing does at a time, and none while the finger is busy. Who taps in
/// vain is helped at once, who follows the little hand sees it sooner the next time, and whoever hints in vain makes room for others.
/// </summary>
public sealed class Attention : PersistentSingleton<Attention>
{
    /// <summary>A touch so short and so still moves nothing.</summary>
    const float Tap = 0.4f, Still = 0.3f;
    /// <summary>The smallest cannot keep a finger still: one that has slid no farther than this has tapped.</summary>
    public const float Slip = 0.5f;
    /// <summary>Who touches so near to what a hand has shown within the last seconds follows it; the next one waits only for this part of the time.</summary>
    const float Near = 1.5f, Follows = 8, Haste = 0.25f;
    /// <summary>After so many rounds in vain it is somebody else's turn.</summary>
    const int Rounds = 2;
    /// <summary>Whoever had to let so many others go first is next.</summary>
    const int Politeness = 6;
    const float LooksEvery = 0.25f, Meanwhile = 2;

    sealed class Turn(Node node, float since, Func<bool> hasHand)
    {
        public Node Node => node;
        public float Since => since;
        public bool HasHand => hasHand();
        public float LooksAt { get; set; }
        public int LetGoFirst { get; set; }
    }

    readonly List<Turn> ready = [];
    readonly List<Node> showing = [];
    readonly Dictionary<Node, (float Since, float At)> interrupted = [];
    readonly Dictionary<(Node Node, bool HasHand), int> ignored = [];
    (float Last, float Before) inVain = (-1, -1);
    readonly List<Vector2> shown = [];
    Node? shownBy;
    float pressedAt, handSeenAt = -Follows;
    Vector2 pressedPlace;
    bool isTouching;

    /// <summary>The child does what the hand shows.</summary>
    public bool IsFollowing { get; private set; }

    /// <summary>The finger holds something and moves it.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>Things went by themselves as the child only tapped on them, and its finger has carried nothing since.</summary>
    public bool OnlyTaps { get; set; }

    /// <summary>When the child last did something by itself.</summary>
    public float DoneAt { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        InputManager.Instance.OnTouchStartEvent += Begin;
    }

    void Begin(ETouchType type, Vector2 place)
    {
        isTouching = type != ETouchType.UI;
        IsBusy = false;         // the finger may have let go while all stood still behind the covered screen
        foreach (var key in ignored.Keys) if (key.Node.IsDestroyed) ignored.Remove(key);
        foreach (var (node, (_, at)) in interrupted) if (at + Meanwhile < Clock.Time) interrupted.Remove(node);
        (pressedAt, pressedPlace) = (Clock.Time, place);
    }

    protected override void OnUpdate()
    {
        if (!isTouching) return;
        bool holds = InputManager.Instance.inputTarget is not null;
        float moved = Vector2.Distance(Pointer.Position, pressedPlace);
        IsBusy |= holds && (moved > Still || Clock.Time - pressedAt > Tap);
        OnlyTaps &= !(holds && moved > Slip);
        if (Pointer.IsDown) return;
        if (IsBusy) DoneAt = Clock.Time;           // all who wait begin anew
        else if (DoneAt < pressedAt) inVain = (Clock.Time, inVain.Last);
        IsFollowing = pressedAt - handSeenAt < Follows && shown.Exists(p => Vector2.Distance(p, pressedPlace) < Near || Vector2.Distance(p, Pointer.Position) < Near);
        if (IsFollowing) foreach (var key in ignored.Keys) if (key.Node == shownBy) ignored.Remove(key);
        isTouching = IsBusy = false;
    }

    /// <summary>The touch did something, though it moved nothing, or what it began is over only now: it was not in vain, and all who wait begin anew.</summary>
    public void Acknowledge() => DoneAt = Clock.Time;

    /// <summary>While somebody teaches, only what lies on or below his node hints.</summary>
    public Node? Teacher { get; set; }

    /// <summary>A hand shows what to do, here and from its first place on.</summary>
    internal void SeeHand(Vector2 place, bool isFirst = false)
    {
        if (isFirst) shown.Clear();
        shown.Add(place);
        handSeenAt = Clock.Time;
    }

    /// <summary>
    /// One round of a hint, as soon as the child has been idle for so long and it is this thing's turn: of several that lie ready one
    /// hints, the newest for which a hand can show something, and after two rounds in vain another one. It ends early when the finger gets busy.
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
            foreach (var other in ready) other.LetGoFirst++;
            var key = (node, turn.HasHand);
            if (turn.HasHand) shownBy = node;
            ignored[key] = ignored.GetValueOrDefault(key) + 1;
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
        interrupted.TryGetValue(node, out var before) && before.At + Meanwhile > Clock.Time && before.At > DoneAt ? before.Since : Clock.Time;

    bool IsDue(Turn turn, float patience) =>
        inVain.Before > MathF.Max(turn.Since, DoneAt) || Clock.Time - MathF.Max(turn.Since, DoneAt) >= patience * (IsFollowing ? Haste : 1) - Clock.Step / 2;

    bool IsAllowed(Node node) => Teacher is not { IsShown: true } teacher || node.IsWithin(teacher);

    bool Leads(Turn turn)
    {
        if (Pointer.IsDown || IsBusy || Clock.Time < turn.LooksAt || showing.Exists(n => n != turn.Node)) return false;
        turn.LooksAt = Clock.Time + LooksEvery;
        return ready.Where(t => !t.Node.IsPaused && IsAllowed(t.Node)).MaxBy(t => (t.HasHand, -ignored.GetValueOrDefault((t.Node, t.HasHand)) / Rounds, t.LetGoFirst >= Politeness, t.Since))?.Node == turn.Node;
    }
}

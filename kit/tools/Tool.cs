namespace PlayKit;

/// <summary>
/// A tool, or anything else the child takes in the hand. It comes, waits with a hint, grows in the hand, works, goes home when it
/// missed, and leaves when it is done. What it does there is told by a neighbour (<see cref="Work"/>) or by its events.
/// </summary>
public class Tool : Component
{
    const float SnapSeconds = 0.15f, GuideSeconds = 4;
    /// <summary>Whoever throws a thing that has no work of its own lets go of it behind its goal, so soon after it has passed over that.</summary>
    const float Throw = 0.2f;
    IdleHint? hint;
    ToolReach reach = null!;
    Tween? growing, drift, arriving;
    Flow? alone;
    Vector2? home;
    Vector2 takenAt;
    DropTarget? takenFrom;
    (DropTarget? Over, float At) passed;
    SortGroup? order;
    bool isReady, isComingHome;
    int taps;

    public ToolSounds Sound { get; init; } = ToolSounds.None;

    /// <summary>Its number in the bar it was taken from.</summary>
    public int? Item { get; init; }

    /// <summary>How large it is when nobody holds it; by itself as it is laid out.</summary>
    public Vector2? Size { get; set; }

    /// <summary>How much it grows in the hand.</summary>
    public float HeldSize { get; init; } = 1.2f;

    /// <summary>Wherever it is taken, it slides through the hand until that holds it at its own middle: so a long one reaches everything.</summary>
    public bool SlidesToGrip { get; init; }

    /// <summary>Let go beside its goal it stays there instead of hopping home.</summary>
    public bool StaysWhereDropped { get; init; }

    /// <summary>Whoever only taps on it, so many times in a row, sees it go by itself where it is wanted.</summary>
    public int TapsToGo { get; set; } = ForSmallHands.TapsToGo;

    /// <summary>Taken from the table it lies in front of all that stands there, until it is home again.</summary>
    public bool ComesToFront { get; init; }

    /// <summary>Let go in the air it hovers there, gently up and down.</summary>
    public bool isFloating { get; set; }

    /// <summary>The area it can be dragged in; none is the whole screen.</summary>
    public Shape? Room { get; init; }

    /// <summary>What it does every four seconds until it is taken.</summary>
    public Func<Node, Tween> Hint { get; init; } = node => node.PulseTwice();

    /// <summary>A hand that shows what to do, seen for a while instead of the hint.</summary>
    public Node? Guide { get; init; }

    /// <summary>A hand also shows where it is needed, when nobody takes it for a while.</summary>
    public bool ShowsWay { get; set; }

    /// <summary>It is carried on from one who wants it to the next, as a bowl from tin to tin: the hand shows all of that way.</summary>
    public bool GoesOn { get; init; }

    /// <summary>Where it waits, within its parent.</summary>
    public Vector2 returnPos { get => home ?? Position; set => home = value; }

    /// <summary>Its way home when it missed; without one it hops back to where it waited.</summary>
    public Func<Flow>? WayHome { get; set; }

    public UserInput Input { get; private set; } = null!;
    public bool IsHeld => Input.IsClicked;

    /// <summary>It works by itself, for a hand that only taps.</summary>
    internal bool WorksAlone => alone is { IsEnded: false };

    /// <summary>In the hand, or working by itself: fire, light and spray come out of it.</summary>
    public bool IsAtWork => IsHeld || WorksAlone;

    public event Action? Taken;
    public event Action? Moved;
    /// <summary>Let go, wherever it was.</summary>
    public event Action? Dropped;
    /// <summary>Let go over a target that takes it; it has snapped to its place there.</summary>
    public event Action<DropTarget>? Landed;

    /// <summary>The target that took it, until it is taken up again or goes home.</summary>
    public DropTarget? LiesOn { get; private set; }

    /// <summary>The target it is on its way to.</summary>
    internal DropTarget? GoesTo { get; private set; }

    /// <summary>It can be taken, and hints at it.</summary>
    public bool IsReady
    {
        get => isReady;
        set
        {
            isReady = value;
            (isComingHome, GoesTo) = (false, null);
            Rest();
            if (hint is null) return;           // not shown yet
            Input.Interactable = value;
            hint.Enabled = value && !IsHeld;
        }
    }

    protected override void OnCreate()
    {
        home ??= Position;
        Input = Node.Get<UserInput>() ?? Node.With(new UserInput());
        // The finger that holds it is on the screen; the handle may leave it, or the tip would never reach the edges.
        (Input.useDrag, Input.StaysInView, Input.Room) = (true, Room is not null, Room);
        Input.Interactable = isReady;
        Input.onPress += _ => Take();
        Input.onDrag += _ => Follow();
        Input.onRelease += _ => Drop();
        Input.Ended += _ => { Shrink(); Sounds.Loop(Sound.Held, false); hint!.Enabled = isReady; };
        Size ??= Node.Scale;
        if (ComesToFront) order = Node.Get<SortGroup>() ?? Node.With(new SortGroup());
        Node.Add(ToolWay.Hint(this), reach = new(this));
        hint = Node.With(new IdleHint { Show = () => Guide is null ? Hint(Node) : Node.Animate().Wait(GuideSeconds), Guide = Guide, Sound = Sound.Guide, Enabled = isReady });
    }

    /// <summary>Who gets it next: the hand shows the way there, and by itself it goes there.</summary>
    public DropTarget? Goal => DropTarget.Wanting(this).FirstOrDefault();

    /// <summary>Otherwise a tap on it is in vain.</summary>
    bool IsNeeded => Node.Get<Work>()?.Next is not null || Goal is not null;

    /// <summary>From the point that works to the finger.</summary>
    protected internal virtual Vector2 FromPoint(Work work) => work.IsAtFinger ? Vector2.Zero : (SlidesToGrip ? Node.WorldPosition : Input.touchCollider!.Center) - work.Point;

    /// <summary>Who takes it if it is let go now: whoever it is held over, or has just been thrown over, unless it was brought to somebody else.</summary>
    internal DropTarget? Taker => DropTarget.For(this)
        ?? (Clock.Time - passed.At < Throw && DropTarget.Refusing(this) is null && DropTarget.Wanting(this).Contains(passed.Over) ? passed.Over : null);

    // ---- its way

    /// <summary>Slides in from beside its place. An eager hand may take it while it still sways.</summary>
    public async Flow Come(Vector2 from)
    {
        const float Sways = 0.6f;
        Node.Active = true;
        Sounds.Play(Sound.Appear);
        arriving = Node.SlideIn(from);
        await Seconds(Sways);
        IsReady = true;
        await arriving;
    }

    /// <summary>Leaves this way and is gone.</summary>
    public async Flow Leave(Vector2 dir)
    {
        const float Hurries = 0.6f;         // the next one waits for its place
        IsReady = false;
        Sounds.Play(Sound.Disappear);
        await Node.SlideOut(dir, Hurries);
        Node.Active = false;
    }

    /// <summary>Is used up: it shrinks away, also out of the hand.</summary>
    public async Flow Vanish()
    {
        IsReady = false;
        await Node.PopOut(0.3f);
        Node.Active = false;
    }

    /// <summary>Hops back to where it waited and can be taken again, unless it is called away meanwhile.</summary>
    public async Flow ReturnToPosition()
    {
        Sounds.Play(Sound.Put);
        await GoHome();
    }

    /// <summary>Goes by itself to whoever wants it, or works a little where that is needed, for a hand that only taps.</summary>
    public async Flow GoThere()
    {
        if (!isReady || !IsNeeded) return;
        Attention.Instance.Acknowledge();
        if (Node.Get<Work>() is { Next: { } spot } work)
        {
            await (alone = Run(WorkAt(spot, work)));
            return;
        }
        var target = Goal!;
        (IsReady, taps, GoesTo) = (false, 0, target);
        order?.Order = Shelf.Held;
        await Node.JumpToWorld(target.Place, 1, 0.7f);
        await Land(target);
    }

    /// <summary>Somebody taps on what it is needed for: that is as good as a tap on itself.</summary>
    public void Call()
    {
        if (!isReady) return;
        if (IsNeeded && ForSmallHands.MakeItGo(++taps, TapsToGo)) Run(GoThere());
        else Node.JumpTo(returnPos, 0.25f, 0.4f);
    }

    /// <summary>Goes the same way as the little hand shows it.</summary>
    async Flow WorkAt(Vector2 spot, Work work)
    {
        const float Way = 0.4f, Each = 0.25f, Beside = 0.4f;
        var grip = Node.WorldPosition - work.Point;
        var (places, stay) = work.Further;
        if (places.Count == 0) places = [spot + new Vector2(Beside, 0), spot - new Vector2(Beside, 0), spot];
        Sounds.Loop(Sound.Held, true);
        try
        {
            await (drift = Node.MoveToWorld(spot + grip, Way).Ease(InOutQuad));
            await Seconds(stay);
            foreach (var place in places)
            {
                await (drift = Node.MoveToWorld(place + grip, Each).Ease(InOutQuad));
                await Seconds(stay);
            }
        }
        finally { Sounds.Loop(Sound.Held, IsHeld); }
        if (!StaysWhereDropped) Run(ReturnToPosition());
    }

    /// <summary>Stays where it is.</summary>
    void Rest()
    {
        alone?.Stop();
        drift?.Kill();
    }

    /// <summary>Nobody wants it here: whoever lies there may say so, and it shakes wildly before it goes home.</summary>
    async Flow BeRefused(DropTarget by)
    {
        Sounds.Play(Sound.Refused);
        by.Refuse(this);
        await GoHome(isRefused: true);
    }

    async Flow GoHome(bool isRefused = false)
    {
        IsReady = false;
        (LiesOn, isComingHome) = (null, true);
        if (isRefused) await Node.Protest();
        if (!isComingHome) return;
        if (WayHome is { } way) await way();
        else await Node.HopBack(returnPos);
        if (!Input.IsClicked) order?.Order = Shelf.Scene;
        if (isComingHome) IsReady = true;
    }

    /// <summary>Waits until it lies on a target that takes it, also if a quick hand has brought it there already.</summary>
    public async Flow<DropTarget> UntilLanded()
    {
        await Until(() => LiesOn is not null);
        return LiesOn!;
    }

    // ---- the hand

    void Take()
    {
        (takenFrom, LiesOn, takenAt, passed) = (LiesOn, null, Pointer.Position, default);
        arriving?.Kill();
        if (!WorksAlone) Rest();            // whoever taps on and on does not disturb it
        Node.ToFront();
        order?.Order = Shelf.Held;
        hint!.Enabled = false;
        Sounds.Play(Sound.Select);
        Sounds.Loop(Sound.Held, true);
        growing = Node.Grow(Size!.Value * HeldSize);
        if (SlidesToGrip) Run(SlideToGrip());
        OnTaken();
        Taken?.Invoke();
    }

    void Follow()
    {
        if (WorksAlone && WasCarried) Rest();
        if (WasCarried && Node.Get<Work>() is null && DropTarget.For(this) is { } over && over != takenFrom) passed = (over, Clock.Time);
        Moved?.Invoke();
    }

    async Flow SlideToGrip()
    {
        const float Keeps = 0.88f;
        var hand = InputManager.Instance;
        for (; IsHeld && hand.GetTargetOffset().Length() > 0.01f; await NextFrame) hand.SetTargetOffset(hand.GetTargetOffset() * Keeps);
    }

    /// <summary>As large as before, unless somebody has changed its size meanwhile: it may be vanishing.</summary>
    void Shrink()
    {
        if (growing is { IsEnded: false } || Node.Scale == Size!.Value * HeldSize) Node.Grow(Size!.Value);
    }

    void Drop()
    {
        Dropped?.Invoke();
        if (!isReady || WorksAlone) return;             // it goes its own way already
        taps = WasCarried ? 0 : taps + 1;
        var work = Node.Get<Work>();
        bool hasWork = work?.Next is not null;
        if (work is not null && (work.IsDoneByTaps || Carried > ForSmallHands.Beside) && work.IsNeededAt(work.Point)) taps = 0;
        if (Taker is { } target && (WasCarried || !hasWork || target != takenFrom)) Run(Land(target));
        else if (IsNeeded && ForSmallHands.MakeItGo(taps, TapsToGo)) Run(GoThere());
        else if (!StaysWhereDropped) Run(WasCarried && DropTarget.Refusing(this) is { } other ? BeRefused(other) : ReturnToPosition());
        else if (!reach.IsGiven) ComeInReach();
        else if (isFloating) drift = Node.Bob();
    }

    float Carried => Vector2.Distance(takenAt, Pointer.Position);

    /// <summary>Otherwise it was only tapped, where it waits.</summary>
    protected internal bool WasCarried => Carried > Attention.Slip;

    internal void ComeInReach() => drift = reach.ComeOut();

    internal async Flow Land(DropTarget target)
    {
        (IsReady, GoesTo) = (false, target);
        if (target.Snaps) await Node.MoveToWorld(target.Place, SnapSeconds);
        (LiesOn, GoesTo) = (target, null);
        target.Get(this);
        Landed?.Invoke(target);
    }

    /// <summary>Comes into a finger that is already down beside it, on what it works on.</summary>
    /// <param name="fromFinger">Where the finger holds it.</param>
    public void TakeHere(Vector2 fromFinger = default)
    {
        if (!isReady) return;
        InputManager.Instance.SetTargetOffset(fromFinger);
        InputManager.Instance.ForceTouch(Input);
        if (IsHeld) Input.Move(Pointer.Position + fromFinger);          // also into one that keeps still
    }

    protected virtual void OnTaken() { }
}

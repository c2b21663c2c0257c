namespace PlayKit;

/// <summary>What a finger turns round its middle, in as many grips as it likes. It begins as it is laid out.</summary>
public abstract class Turnable : Component
{
    const float HandSeconds = 2, Echo = 0.2f, Lever = 0.4f;
    readonly UserInput input = new() { useClick = true, Interactable = false };
    IdleHint? hint;
    HandsGuideCircle hand = null!;
    Node guide = null!;
    Tween? winding;
    Vector2 size;
    float first, quiet = Echo;
    int notch;
    bool isReady;

    public string SelectSound { get; init; } = "";
    public string HintSound { get; init; } = "";
    /// <summary>Heard as long as it turns.</summary>
    public string Noise { get; init; } = "";

    /// <summary>How much it grows in the hand.</summary>
    public float HeldSize { get; init; } = 1.2f;

    /// <summary>Degrees from one notch to the next.</summary>
    public float Notch { get; init; } = 30;

    /// <summary>How far it has been turned, in degrees.</summary>
    public float Turned { get; private set; }

    /// <summary>It turns at this moment.</summary>
    public bool IsMoving => quiet < Echo;

    public bool IsHeld => input.IsClicked;

    /// <summary>It can be turned, and hints at it.</summary>
    public bool IsReady
    {
        get => isReady;
        set
        {
            isReady = value;
            if (hint is null) return;           // not shown yet
            Aim();
            input.Interactable = value;
            hint.Enabled = value && !IsHeld;
        }
    }

    public event Action? Taken, Dropped;

    /// <summary>Each time it turns, by the finger or by itself: how far it is now, in degrees.</summary>
    public event Action<float>? Moved;

    /// <summary>It has passed a notch, by its number: 1 for the first. On its way back it tells the one it falls to.</summary>
    public event Action<int>? Notched;

    /// <summary>1 with the clock, -1 against it.</summary>
    private protected virtual float Way => 1;

    /// <summary>The finger can turn it back, too.</summary>
    private protected virtual bool GoesBack => false;

    Rounds Rounds => field ??= GoesBack ? new() { Back = float.MaxValue } : new();

    protected override void OnCreate()
    {
        (size, first) = (Node.Scale, Node.Turn);
        Node.Add(input);
        hand = MakeHand();
        // Beside it, not below it: the hand does not turn with it.
        guide = new Node("hand", Position.X, Position.Y) { hand }.Hidden();
        Node.Parent!.Add(guide);
        Node.Add(hint = new IdleHint { First = 1, Show = () => Node.Wiggle(clockwise: Way > 0).Wait(HandSeconds), Guide = guide, Sound = HintSound, Enabled = false });
        input.onPress += _ => Take();
        input.onDrag += _ => Follow();
        input.Ended += _ => LetGo();
        if (isReady) IsReady = true;
    }

    private protected abstract HandsGuideCircle MakeHand();

    /// <summary>The hand begins where a finger would take it: at the end of a lever, above the middle of a knob.</summary>
    void Aim()
    {
        if (Node.Get<Shape>() is not { } shape) return;
        var grip = Node.Parent!.ToLocal(shape.Center) - Position;
        var size = Vector2.Abs(Node.Parent.WorldScale);
        bool isLever = grip.Length() > Lever;
        guide.Scale = Vector2.One / size;           // the hand is as large as everywhere
        hand.startAngle = isLever ? grip.Angle() - 90 : 0;
        hand.radius = isLever ? grip.Length() * size.X : 0.4f * Math.Min(shape.Bounds.Width, shape.Bounds.Height);
    }

    void Take()
    {
        winding?.Kill();
        hint!.Enabled = false;
        Begin(Pointer.Position - Node.WorldPosition);
        Sounds.Play(SelectSound);
        Node.Grow(size * HeldSize);
        Taken?.Invoke();
    }

    void LetGo()
    {
        Node.Grow(size);
        Release();
        Aim();
        hint!.Enabled = isReady;
        Dropped?.Invoke();
    }

    private protected virtual void Begin(Vector2 finger) => Rounds.Begin(finger, Turned, 90 - Turned * Way);
    private protected virtual void Release() { }

    /// <summary>How far the finger has turned it since it began.</summary>
    private protected virtual float Reach(Vector2 finger) => Rounds.Follow(finger, Way);

    /// <summary>Where it goes when the finger has come so far.</summary>
    private protected abstract float Limit(float reach);

    void Follow()
    {
        float to = Limit(Reach(Pointer.Position - Node.WorldPosition));
        if (to != Turned) Turn(to);
    }

    private protected void Turn(float degrees)
    {
        if (isReady) quiet = 0;
        Turned = degrees;
        Node.Turn = first - degrees * Way;
        Moved?.Invoke(degrees);
        int now = (int)MathF.Floor(degrees / Notch + 0.001f);
        while (notch != now)
        {
            notch += Math.Sign(now - notch);
            Notched?.Invoke(notch);
        }
    }

    /// <summary>Turns back by itself to where it began, whole turns included.</summary>
    public Tween WindBack(float seconds) => Wind(0, seconds);

    private protected Tween Wind(float to, float seconds)
    {
        winding?.Kill();
        return winding = Node.Value(Turned, to, seconds, Turn).OnDone(Aim);
    }

    /// <summary>Begins to count anew, from where it stands.</summary>
    public void Reset()
    {
        winding?.Kill();
        (Turned, notch, first) = (0, 0, Node.Turn);
        Begin(Pointer.Position - Node.WorldPosition);
    }

    protected override void OnUpdate()
    {
        quiet += Clock.Step;
        Sounds.Loop(Noise, IsMoving);
    }

    protected override void OnDisable()
    {
        quiet = Echo;
        Sounds.Loop(Noise, false);
    }
}

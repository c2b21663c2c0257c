namespace PlayKit;

/// <summary>
/// Something that wants to be pulled down: it gives way as long as the finger pulls, and springs back if that lets go too soon. Once it has gone far
/// enough, the rest happens by itself; so it does at the third tap.
/// </summary>
public sealed class PullDown : Component
{
    const float Enough = 0.6f, Back = 0.4f, HandStays = 2;
    readonly UserInput input = new() { useClick = true, Interactable = false };
    IdleHint hint = null!;
    Vector2 home, pressedAt;
    bool isPulled;
    int taps;

    /// <summary>How far the finger has to go.</summary>
    public float Way { get; init; } = 1;

    /// <summary>How much of that way the thing goes along.</summary>
    public float Gives { get; init; } = 1;

    /// <summary>Where a hand takes it.</summary>
    public Vector2 Grip { get; init; }

    public string SelectSound { get; init; } = "";
    public string HintSound { get; init; } = "";

    public event Action? Taken;

    /// <summary>Let go too soon.</summary>
    public event Action? LetGo;

    /// <summary>The finger has so much of the way behind it, 0 to 1.</summary>
    public event Action<float>? Pulled;

    protected override void OnCreate()
    {
        Node from = new("from", Grip.X, Grip.Y), to = new("to", Grip.X, Grip.Y - Way - 0.4f);
        var hand = new Node("hand") { new HandsGuideDrag { startSpot = from, endSpot = to, startDelay = 0 } };
        hint = new() { First = 1.5f, Guide = hand, Show = () => Node.Beckon(new(0, -0.12f)).Wait(HandStays), Sound = HintSound, Enabled = false };
        Node.Add(from, to, hand);
        Node.Add(input, hint);
        input.onPress += _ => Take();
        input.onDrag += _ => Follow();
        input.onRelease += _ => Release();
    }

    float Share => Math.Clamp((pressedAt.Y - Pointer.Position.Y) / Way, 0, 1);

    public async Flow UntilPulled()
    {
        (home, isPulled, taps) = (Node.Position, false, 0);
        input.Interactable = hint.Enabled = true;
        await Until(() => isPulled);
    }

    void Take()
    {
        hint.Enabled = false;
        Node.KillTweens();
        (Node.Position, pressedAt) = (home, Pointer.Position);
        Sounds.Play(SelectSound);
        Taken?.Invoke();
    }

    void Follow()
    {
        if (isPulled) return;
        Node.Position.Y = home.Y - Gives * Way * Share;
        Pulled?.Invoke(Share);
        if (Share >= 1) Go();
    }

    void Release()
    {
        if (isPulled) return;
        taps = Share > 0.1f ? 0 : taps + 1;
        if (Share >= Enough || ForSmallHands.MakeItGo(taps)) { Go(); return; }
        Attention.Instance.Acknowledge();
        Node.MoveTo(home, Back).Ease(OutBack);
        hint.Enabled = true;
        Pulled?.Invoke(0);
        LetGo?.Invoke();
    }

    void Go()
    {
        isPulled = true;
        Attention.Instance.Acknowledge();
        InputManager.Instance.InputRelease();
        input.Interactable = hint.Enabled = false;
    }
}

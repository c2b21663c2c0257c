namespace PlayKit;

/// <summary>
/// A large button that switches a machine on. It pulses until it is pressed, and shines while the machine runs:
/// <c>await power.Come(); await power.UntilOn(); await power.Work(4); await power.Leave();</c>. An oven's, too.
/// </summary>
public sealed class PowerButton : Component, IOvenSwitch
{
    const float Depth = 0.12f, Moment = 0.6f, Ring = 0.78f, RingWidth = 0.13f, Slack = 0.4f;
    static readonly Vector2 outside = new(8, 0);
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly Node cap = new("cap");
    readonly Sprite seatPicture = new("cast/things/power#seat"), capPicture = new("cast/things/power#cap");
    IdleHint hint = null!;
    float running, done;

    /// <summary>A drawing of seat and cap, with the skins "off" and "on".</summary>
    public string Look { get; init; } = "cast/things/power";

    /// <summary>How large the cap is under a finger; one that is seen from above gets flat.</summary>
    public Vector2 Pressed { get; init; } = new(0.94f);

    /// <summary>Its machine runs only as long as a finger lies on it, and after a tap for a moment.</summary>
    public bool IsToBeHeld { get; init; }

    /// <summary>Select is heard as it is pressed, Put when a button that is to be held is let go.</summary>
    public ToolSounds Sound { get; init; } = ToolSounds.None;

    /// <summary>Pressed, and its machine begins.</summary>
    public event Action? SwitchedOn;

    /// <summary>Its machine runs. It goes off by itself after <see cref="Work"/>, or when this is set.</summary>
    public bool IsRunning
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Show();
        }
    }

    /// <summary>It can be pressed, and hints at it.</summary>
    public bool IsReady
    {
        get => input.Interactable;
        set => hint.Enabled = input.Interactable = value;
    }

    protected override void OnCreate()
    {
        var hand = IsToBeHeld ? new Node("hand", 0.1f, 0.35f) { new HandsGuideHold { afterDelay = 2.2f, pressDelay = 0.5f, IsLed = true } } : null;
        hint = new() { First = 2, TapsAt = hand is null ? Vector2.Zero : null, Guide = hand, Show = hand is null ? null : () => cap.Animate().Wait(3.6f), Sound = Sound.Guide, Enabled = false };
        cap.Add(capPicture);
        Node.Add(new Circle(1), input, hint);
        Node.Add(new Node("seat") { seatPicture }, new Node("time") { new Drawing(2, 2, p => { if (done > 0) p.Arc(new(0, 0.02f), Ring, RingWidth, 90, -360 * done, Paint.Green); }) }, cap);
        if (hand is not null) Node.Add(hand);
        Show();
        if (IsToBeHeld) input.Slack = Slack;
        input.onPress += _ => Press();
        input.Ended += _ => Release();
    }

    void Show()
    {
        string skin = IsRunning ? ":on" : ":off";
        (seatPicture.Picture, capPicture.Picture) = (Look + "#seat" + skin, Look + "#cap" + skin);
    }

    void Press()
    {
        (IsRunning, running) = (true, Moment);
        hint.Enabled = false;
        Sounds.Play(Sound.Select);
        cap.MoveY(-Depth, 0.06f);
        cap.ScaleTo(Pressed, 0.06f);
        Node.Squash(0.06f);
        SwitchedOn?.Invoke();
        if (!IsToBeHeld) IsReady = false;
    }

    void Release()
    {
        if (IsToBeHeld && IsReady) Sounds.Play(Sound.Put);
        cap.Animate().Wait(0.1f).MoveY(0, 0.25f).Ease(OutBack);
        cap.Animate().Wait(0.1f).ScaleTo(1, 0.25f).Ease(OutBack);
        hint.Enabled = IsReady;
    }

    protected override void OnUpdate()
    {
        running -= Clock.Step;
        if (IsToBeHeld) IsRunning = input.IsClicked || running > 0;
    }

    /// <summary>Slides in, or pops up where it is, and can then be pressed.</summary>
    public async Flow Come(Vector2? from = null)
    {
        Node.Active = true;
        Sounds.Play(Sound.Appear);
        await (from == Vector2.Zero ? Node.PopIn(Node.Scale.X, 0.4f) : Node.SlideIn(from ?? outside, 0.6f));
        IsReady = true;
    }

    public async Flow UntilOn()
    {
        if (!IsRunning) IsReady = true;
        await Until(() => IsRunning);
    }

    /// <summary>The machine runs for so long; a ring of light tells how far it is.</summary>
    public async Flow Work(float seconds)
    {
        IsRunning = true;
        await Node.Value(0, 1, seconds, share => done = share).Ease(Linear);
        done = 0;
        IsRunning = false;
    }

    public async Flow Leave(Vector2? to = null)
    {
        IsReady = false;
        Sounds.Play(Sound.Disappear);
        await Node.SlideOut(to ?? outside, 0.6f);
        Node.Active = false;
    }
}

namespace PlayKit;

/// <summary>A knob, lever or screw that is turned up to its goal.</summary>
public sealed class Dial : Turnable
{
    const float Whole = 360, Beyond = 1.2f, PushSeconds = 0.4f, Tapped = 8, Pace = 110;
    float taken;
    int taps;

    /// <summary>How far it has to be turned, in degrees with the clock; below 0 against it.</summary>
    public float Goal { get; init; } = 90;

    /// <summary>The finger can turn it back, too, as a lever.</summary>
    public bool TurnsBack { get; init; }

    /// <summary>Let go before its goal it springs back, so many degrees a second; 0 leaves it where it is.</summary>
    public float SpringsBack { get; init; }

    /// <summary>How often somebody has to tap on what springs back until it goes by itself.</summary>
    public int TapsToGo { get; init; } = ForSmallHands.TapsToGo;

    /// <summary>Below its middle the finger has won: a small hand pulls a knob down instead of turning it.</summary>
    public bool CanBePulledDown { get; init; }

    /// <summary>How much of its way lies behind it, 0 to 1.</summary>
    public float Share => Turned / Far;

    float Far => Math.Abs(Goal);
    private protected override float Way => Math.Sign(Goal);

    /// <summary>It pulls a lever a little further than it goes: so does a child that copies it badly.</summary>
    private protected override HandsGuideCircle MakeHand() => new() { rotateAngle = -Math.Clamp(TurnsBack ? Beyond * Goal : Goal, -Whole, Whole), rotateDuration = Far > 180 ? 2 : 1, BeginsAnew = true, startDelay = 0 };
    private protected override bool GoesBack => TurnsBack;
    private protected override float Limit(float reach) => !TurnsBack ? Math.Clamp(Math.Max(Turned, reach), 0, Far)
        : reach >= ForSmallHands.NearlyDone * Far ? Far : Math.Max(0, reach);       // a lever snaps home

    /// <summary>Waits until the child has turned it all the way.</summary>
    public async Flow UntilTurned()
    {
        IsReady = true;
        await Until(() => Turned >= Far);
        IsReady = false;
    }

    /// <summary>Who only taps on it turns it bit by bit.</summary>
    void Push()
    {
        Attention.Instance.Acknowledge();
        Wind(Math.Min(Far, Turned + Far * ForSmallHands.Push), PushSeconds);
    }

    private protected override float Reach(Vector2 finger)
    {
        if (!CanBePulledDown || finger.Y >= 0) return base.Reach(finger);
        GoThere();
        return Turned;
    }

    /// <summary>It goes the rest of its way by itself. One more tap would hold it up.</summary>
    void GoThere()
    {
        Attention.Instance.Acknowledge();
        (taps, IsReady) = (0, false);
        Wind(Far, (Far - Turned) / Pace);
    }

    private protected override void Begin(Vector2 finger)
    {
        base.Begin(finger);
        taken = Turned;
    }

    private protected override void Release()
    {
        if (Share >= ForSmallHands.NearlyDone) Turn(Far);
        else if (Turned == taken && !TurnsBack) Push();
        else if (SpringsBack > 0)
        {
            taps = MathF.Abs(Turned - taken) < Tapped ? taps + 1 : 0;
            if (ForSmallHands.MakeItGo(taps, TapsToGo)) GoThere();
            else WindBack(Turned / SpringsBack).Ease(OutBack);
        }
    }
}

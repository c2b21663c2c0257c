namespace PlayKit;

/// <summary>A knob, lever or screw that is turned up to its goal.</summary>
public sealed class Dial : Turnable
{
    const float Whole = 360;

    /// <summary>How far it has to be turned, in degrees with the clock; below 0 against it.</summary>
    public float Goal { get; init; } = 90;

    /// <summary>The finger can turn it back, too, as a lever.</summary>
    public bool TurnsBack { get; init; }

    /// <summary>Let go before its goal it springs back, so many degrees a second; 0 leaves it where it is.</summary>
    public float SpringsBack { get; init; }

    /// <summary>How much of its way lies behind it, 0 to 1.</summary>
    public float Share => Turned / Far;

    float Far => Math.Abs(Goal);
    private protected override float Way => Math.Sign(Goal);
    private protected override HandsGuideCircle MakeHand() => new() { rotateAngle = -Math.Clamp(Goal, -Whole, Whole), rotateDuration = Far > 180 ? 2 : 1, startDelay = 0 };
    private protected override bool GoesBack => TurnsBack;
    private protected override float Limit(float reach) => Math.Clamp(TurnsBack ? reach : Math.Max(Turned, reach), 0, Far);

    /// <summary>Waits until the child has turned it all the way.</summary>
    public async Flow UntilTurned()
    {
        IsReady = true;
        await Until(() => Turned >= Far);
        IsReady = false;
    }

    private protected override void Release()
    {
        if (Share >= ForSmallHands.NearlyDone) Turn(Far);
        else if (SpringsBack > 0) WindBack(Turned / SpringsBack).Ease(OutBack);
    }
}

namespace PlayKit;

/// <summary>A handle that is turned round and round with the clock: a reel, a spinning wheel, a mill. Turning it back does nothing.</summary>
public sealed class Crank : Turnable
{
    /// <summary>The finger drags a point after it on a lead so long; round that point, small circles beside the crank count as large ones round its middle do.</summary>
    const float Lead = 0.25f, Ahead = 120;
    /// <summary>Let go, it runs on and comes to rest: so many degrees a second less each second.</summary>
    const float Friction = 900, Fastest = 540;
    /// <summary>Who only taps on it gives it a push.</summary>
    const float Push = 600, Still = 3;
    readonly Rounds beside = new() { Back = 90 };
    Vector2 dragged;
    float speed, last, taken;

    private protected override HandsGuideCircle MakeHand() => new HandsGuideAllSide();
    private protected override float Limit(float reach) => Math.Max(Turned, reach);

    /// <summary>Waits until the child has turned it so much further.</summary>
    public async Flow UntilTurned(float degrees = 360)
    {
        float goal = Turned + degrees;
        IsReady = true;
        await Until(() => Turned >= goal);
        IsReady = false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsHeld) speed = Math.Clamp(speed + ((Turned - last) / Clock.Step - speed) * 0.2f, 0, Fastest);
        else if (speed > 0 && IsReady) Turn(Turned + speed * Clock.Step);
        if (!IsHeld) speed = IsReady ? Math.Max(0, speed - Friction * Clock.Step) : 0;
        last = Turned;
    }

    private protected override void Begin(Vector2 finger)
    {
        base.Begin(finger);
        taken = Turned;
        dragged = finger == Vector2.Zero ? new(0, -Lead) : finger - Vector2.Normalize(finger) * Lead;
        beside.Begin(finger - dragged, Turned, 0);
    }

    private protected override void Release()
    {
        if (Turned - taken >= Still) return;
        speed = Push;
        Attention.Instance.Acknowledge();
    }

    private protected override float Reach(Vector2 finger)
    {
        var lead = finger - dragged;
        if (lead.Length() > Lead) dragged = finger - Vector2.Normalize(lead) * Lead;
        return Math.Max(base.Reach(finger), beside.Follow(finger - dragged, Way) - Ahead);
    }
}

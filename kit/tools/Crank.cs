namespace PlayKit;

/// <summary>A handle that is turned round and round with the clock: a reel, a spinning wheel, a mill. Turning it back does nothing.</summary>
public sealed class Crank : Turnable
{
    /// <summary>The finger drags a point after it on a lead so long; round that point, small circles beside the crank count as large ones round its middle do.</summary>
    const float Lead = 0.25f, Ahead = 120;
    readonly Rounds beside = new() { Back = 90 };
    Vector2 dragged;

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

    private protected override void Begin(Vector2 finger)
    {
        base.Begin(finger);
        dragged = finger == Vector2.Zero ? new(0, -Lead) : finger - Vector2.Normalize(finger) * Lead;
        beside.Begin(finger - dragged, Turned, 0);
    }

    private protected override float Reach(Vector2 finger)
    {
        var lead = finger - dragged;
        if (lead.Length() > Lead) dragged = finger - Vector2.Normalize(lead) * Lead;
        return Math.Max(base.Reach(finger), beside.Follow(finger - dragged, Way) - Ahead);
    }
}

namespace Lumipa.Dinosaur;

/// <summary>Makes a tool strike by itself, again and again, as long as there is work below it; once for each tap.</summary>
public abstract class Striking : Work
{
    /// <summary>It hangs back, comes down, and rests; together half a second.</summary>
    const float Back = 0.2f, Down = 0.07f, Rest = 0.23f, Swings = 42;
    bool isSwinging, isCalled;

    /// <summary>What swings about the hand that holds it.</summary>
    public required Node Arm { get; init; }

    /// <summary>Where it strikes.</summary>
    public required Vector2 Tip { get; init; }

    public override Vector2 Point => Node.ToWorld(Tip);

    protected abstract bool HasWorkAt(Vector2 place);
    protected abstract void Strike(Vector2 place);

    protected override void OnStart()
    {
        base.OnStart();
        Tool.Taken += () => isCalled = true;            // a tap that comes while it still swings counts, too
    }

    protected override void OnUpdate()
    {
        if (isSwinging || !IsAtWork && !isCalled) return;
        isCalled = false;
        if (HasWorkAt(Point)) Run(Swing(Point));
    }

    async Flow Swing(Vector2 aimed)
    {
        isSwinging = true;
        try
        {
            await Arm.TurnTo(-Swings, Back).Ease(OutQuad);
            await Arm.TurnTo(Swings / 3, Down).Ease(InQuad);
            Strike(HasWorkAt(Point) ? Point : aimed);
            await Arm.TurnTo(0, Rest).Ease(OutBack);
        }
        finally { isSwinging = false; }
    }

    protected override void OnDisable() => Arm.Turn = 0;
}

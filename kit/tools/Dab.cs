namespace PlayKit;

/// <summary>Makes a tool dab: each time it comes to a spot anew counts one.</summary>
public sealed class Dab : Work
{
    Vector2 last;

    /// <summary>The part that touches.</summary>
    public required Shape Tip { get; init; }

    public required IReadOnlyList<DabSpot> Spots { get; init; }

    /// <summary>Holding it there is enough.</summary>
    public bool WorksWhileStill { get; init; }

    public override bool IsFinished => Spots.All(s => s.IsFinished);
    public override Vector2? Next => Spots.FirstOrDefault(s => s.IsOn && !s.IsFinished)?.Node.WorldPosition;
    public override Vector2 Point => Tip.Center;

    /// <summary>What only has to be held there goes from spot to spot.</summary>
    protected internal override (IReadOnlyList<Vector2> Places, float Stay) Further =>
        WorksWhileStill ? ([.. Spots.Where(s => s.IsOn && !s.IsFinished).Skip(1).Select(s => s.Node.WorldPosition)], ForSmallHands.Stop) : ([], 0);

    protected internal override bool IsNeededAt(Vector2 place) => Spots.Any(s => s.IsOn && !s.IsFinished && s.Node.Get<Shape>()?.Distance(place) <= ForSmallHands.Beside);

    protected override void OnCreate() => Take(Tip);

    protected override void OnStart()
    {
        base.OnStart();
        Tip.On<DabSpot>(spot => { if (IsAtWork) Touch(spot); });
        Tool.Taken += () => { foreach (var spot in World.Under<DabSpot>(Tip).ToArray()) Touch(spot); };
    }

    /// <summary>Whoever rubs instead of dabbing gets on, too.</summary>
    protected override void OnUpdate()
    {
        bool moves = Tool.IsHeld && (WorksWhileStill || Vector2.DistanceSquared(Pointer.Position, last) > 1e-6f);
        last = Pointer.Position;
        if (!moves) return;
        foreach (var spot in World.Under<DabSpot>(Tip).ToArray()) if (Spots.Contains(spot)) spot.Rub(Clock.Step);
    }

    void Touch(DabSpot spot) { if (Spots.Contains(spot)) spot.Touch(); }
}

/// <summary>Something to be dabbed one or several times.</summary>
public class DabSpot : Component
{
    /// <summary>So long rubbed counts as one more touch.</summary>
    const float Rubbed = 0.6f;
    float restsUntil, rubbed;
    bool wasTouchedAtRest;

    public int Times { get; init; } = 1;

    /// <summary>Two touches count at least so many seconds apart; a hand that is quicker is not overlooked, its touch counts then.</summary>
    public float Rest { get; init; } = 0.5f;

    public int Count { get; private set; }
    public bool IsFinished => Count >= Times;

    /// <summary>Touched for the first time, the second time …</summary>
    public event Action<int>? Touched;

    internal void Touch()
    {
        wasTouchedAtRest = Clock.Time < restsUntil;
        if (IsFinished || wasTouchedAtRest) return;
        restsUntil = Clock.Time + Rest;
        Attention.Instance.Acknowledge();
        Count++;
        Touched?.Invoke(Count);
    }

    internal void Rub(float seconds)
    {
        rubbed += seconds;
        if (rubbed < Rest + Rubbed) return;
        rubbed = 0;
        Touch();
    }

    protected override void OnUpdate() { if (wasTouchedAtRest && Clock.Time >= restsUntil) Touch(); }
}

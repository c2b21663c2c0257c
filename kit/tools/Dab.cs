namespace PlayKit;

/// <summary>Makes a tool dab: each time it comes to a spot anew counts one.</summary>
public sealed class Dab : Work
{
    /// <summary>The part that touches.</summary>
    public required Shape Tip { get; init; }

    public required IReadOnlyList<DabSpot> Spots { get; init; }
    public override bool IsFinished => Spots.All(s => s.IsFinished);
    public override Vector2? Next => Spots.FirstOrDefault(s => s.IsOn && !s.IsFinished)?.Node.WorldPosition;
    public override Vector2 Point => Tip.Center;
    internal override bool IsNeededAt(Vector2 place) => Spots.Any(s => s.IsOn && !s.IsFinished && s.Node.Get<Shape>()?.Distance(place) <= ForSmallHands.Beside);

    protected override void OnCreate() => Take(Tip);

    protected override void OnStart()
    {
        base.OnStart();
        Tip.On<DabSpot>(spot => { if (Tool.IsHeld) Touch(spot); });
        Tool.Taken += () => { foreach (var spot in World.Under<DabSpot>(Tip).ToArray()) Touch(spot); };
    }

    void Touch(DabSpot spot) { if (Spots.Contains(spot)) spot.Touch(); }
}

/// <summary>Something to be dabbed one or several times.</summary>
public class DabSpot : Component
{
    float restsUntil;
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
        Count++;
        Touched?.Invoke(Count);
    }

    protected override void OnUpdate() { if (wasTouchedAtRest && Clock.Time >= restsUntil) Touch(); }
}

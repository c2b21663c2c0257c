namespace PlayKit;

/// <summary>Makes a tool dab: each time it comes to a spot anew counts one.</summary>
public sealed class Dab : Component
{
    /// <summary>The part that touches.</summary>
    public required Shape Tip { get; init; }

    public required IReadOnlyList<DabSpot> Spots { get; init; }
    public bool IsFinished => Spots.All(s => s.IsFinished);

    protected override void OnStart()
    {
        var tool = Need<Tool>();
        Tip.On<DabSpot>(spot => { if (tool.IsHeld && Spots.Contains(spot)) spot.Touch(); });
    }
}

/// <summary>Something to be dabbed one or several times.</summary>
public sealed class DabSpot : Component
{
    public int Times { get; init; } = 1;

    /// <summary>After a touch it takes none for so long.</summary>
    public float Rest { get; init; } = 0.5f;

    public int Count { get; private set; }
    public bool IsFinished => Count >= Times;
    bool isResting;

    /// <summary>Touched for the first time, the second time …</summary>
    public event Action<int>? Touched;

    internal void Touch()
    {
        if (IsFinished || isResting) return;
        Count++;
        isResting = true;
        After(Rest, () => isResting = false);
        Touched?.Invoke(Count);
    }
}

namespace PlayKit;

/// <summary>What a tool does right where it is moved: it rubs, paints or dabs. Such a tool need not be dropped anywhere.</summary>
public abstract class Work : Component
{
    InputManager? hand;

    protected Tool Tool { get; private set; } = null!;

    /// <summary>A bare finger gets the tool wherever it is, not only where there is something to do.</summary>
    public bool ComesAnywhere { get; init; }

    /// <summary>Its point is where the finger is, from the first touch on: a mere tap leaves a dot.</summary>
    public bool IsAtFinger { get; init; }

    /// <summary>A mere tap does as much as it can do at once: whoever taps where there is work needs no help.</summary>
    protected internal virtual bool IsDoneByTaps => false;

    protected bool IsAtWork => Tool.IsAtWork;

    public abstract bool IsFinished { get; }

    /// <summary>A place where there is still something to do.</summary>
    public abstract Vector2? Next { get; }

    /// <summary>Where the work goes on after that, as far as a hand shows it in one go, and how long it stays at each place.</summary>
    protected internal virtual (IReadOnlyList<Vector2> Places, float Stay) Further => ([], 0);

    /// <summary>The point of the tool that has to get there.</summary>
    public virtual Vector2 Point => Node.WorldPosition;

    /// <summary>Waits until everything is done.</summary>
    public async Flow UntilFinished() => await Until(() => IsFinished);

    protected override void OnStart()
    {
        Tool = Need<Tool>();
        hand = InputManager.Instance;
        hand.OnTouchStartEvent += ComeToFinger;
    }

    protected override void OnDestroy() { if (hand is not null) hand.OnTouchStartEvent -= ComeToFinger; }

    /// <summary>There is something to do at this place.</summary>
    protected internal abstract bool IsNeededAt(Vector2 place);

    /// <summary>Whoever rubs with a bare finger gets the tool into it.</summary>
    void ComeToFinger(ETouchType touched, Vector2 place)
    {
        bool isFree = touched != ETouchType.UserInput || InputManager.Instance.inputTarget?.Node.Get<Ticklish>() is not null;
        if (isFree && IsOn && Tool.IsReady && (ComesAnywhere || IsNeededAt(place))) Tool.TakeHere(Node.WorldPosition - Point);
    }

    /// <summary>A part that was put nowhere belongs to the tool.</summary>
    protected void Take(Shape? part) { if (part is { HasNode: false }) Node.Add(part); }
    protected void Take(Node? part) { if (part is { Parent: null }) Node.Add(part); }
}

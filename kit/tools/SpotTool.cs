namespace PlayKit;

/// <summary>
/// Makes a tool do something by itself at each spot it is brought to: it glides into place, does its work, and goes back into the hand. A knife that
/// cuts slices, a bag that leaves dots, a spatula that lifts.
/// </summary>
public sealed class SpotTool : Work
{
    const float Way = 0.2f;
    readonly HashSet<Node> done = [];
    Flow? working;

    /// <summary>The part of the tool that has to get there, seen from the hand.</summary>
    public Vector2 Tip { get; init; }

    /// <summary>Where there is something to do, in the order in which the hand shows it.</summary>
    public required IReadOnlyList<Node> Spots { get; init; }

    /// <summary>What it does at a spot, by its number; it may move the tool.</summary>
    public required Func<int, Flow> Do { get; init; }

    /// <summary>How near the tip has to come.</summary>
    public float Reach { get; init; } = 0.6f;

    /// <summary>A finger on the spot is enough: small children cover a thing with the tool.</summary>
    public bool TakesAnyPart { get; init; }

    /// <summary>Only the first spot that is left counts, as for cuts from left to right.</summary>
    public bool IsInOrder { get; init; }

    /// <summary>With an order: a quick hand is ahead of its tool, which does one spot after the other until it has come to the hand.</summary>
    public bool CatchesUp { get; init; }

    public override bool IsFinished => done.Count == Spots.Count && working is null;
    public override Vector2? Next => working is null ? Left.FirstOrDefault()?.WorldPosition : null;
    public override Vector2 Point => Node.ToWorld(Tip);
    protected internal override bool IsNeededAt(Vector2 place) => Nearest(place) is not null;

    /// <summary>One long way leads to all of them: it comes back into the hand each time.</summary>
    protected internal override (IReadOnlyList<Vector2> Places, float Stay) Further => ([.. Left.Skip(1).Select(s => s.WorldPosition)], ForSmallHands.Stop);

    IEnumerable<Node> Left => Spots.Where(s => !done.Contains(s));

    Node? Nearest(Vector2 place)
    {
        if (working is not null) return null;
        var near = (IsInOrder && !CatchesUp ? Left.Take(1) : Left).Where(s => Vector2.Distance(s.WorldPosition, place) <= Reach).MinBy(s => Vector2.Distance(s.WorldPosition, place));
        return near is not null && IsInOrder ? Left.First() : near;
    }

    protected override void OnUpdate()
    {
        if (IsAtWork && (Nearest(Point) ?? (TakesAnyPart && Tool.IsHeld ? Nearest(Pointer.Position) : null)) is { } spot) working = Run(WorkAt(spot));
    }

    async Flow WorkAt(Node spot)
    {
        done.Add(spot);
        Tool.IsReady = false;
        await Node.MoveToWorld(spot.WorldPosition + Node.WorldPosition - Point, Way);
        await Do(Spots.Index().First(s => s.Item == spot).Index);
        working = null;
        if (IsFinished) return;
        var grip = Node.WorldPosition - (Node.Get<Shape>()?.Center ?? Node.WorldPosition);
        if (Pointer.IsDown) await Node.MoveToWorld(Pointer.Position + grip, Way);
        Tool.IsReady = true;
        if (Pointer.IsDown) Tool.TakeHere(grip);
        else if (!Tool.StaysWhereDropped) Run(Tool.ReturnToPosition());
    }
}

namespace Lumipa.Dinosaur;

/// <summary>Makes a tool strike by itself, again and again, whatever stone lies below it while it is at work.</summary>
public sealed class Digger : Work
{
    /// <summary>It hangs back, comes down, and rests; together half a second.</summary>
    const float Back = 0.2f, Down = 0.07f, Rest = 0.23f, Swings = 42, Reach = 0.2f;
    bool isSwinging;

    public required IReadOnlyList<DigStoneItem> Stones { get; init; }

    /// <summary>Where it pays most: the hand shows these first.</summary>
    public required Func<DigStoneItem, bool> IsWanted { get; init; }

    /// <summary>What swings about the hand that holds it.</summary>
    public required Node Arm { get; init; }

    /// <summary>Where it strikes.</summary>
    public required Vector2 Tip { get; init; }

    public override Vector2 Point => Node.ToWorld(Tip);
    IEnumerable<DigStoneItem> Left => Stones.Where(s => !s.IsBroken && s.IsOn);
    public override bool IsFinished => !Left.Any();
    IEnumerable<Vector2> Places => Left.OrderBy(s => (!IsWanted(s), Vector2.DistanceSquared(s.Node.WorldPosition, Point))).Select(s => s.Node.WorldPosition);
    public override Vector2? Next => Places.Cast<Vector2?>().FirstOrDefault();

    protected override bool IsNeededAt(Vector2 place) => StoneAt(place) is not null;
    protected override (IReadOnlyList<Vector2> Places, float Stay) Further => ([.. Places.Skip(1).Take(1)], 1.1f);

    DigStoneItem? StoneAt(Vector2 place) => Left.Where(s => s.Node.Need<Box>().Contains(place, Reach)).MinBy(s => Vector2.DistanceSquared(s.Node.WorldPosition, place));

    protected override void OnUpdate()
    {
        if (IsAtWork && !isSwinging && StoneAt(Point) is { } stone) Run(Strike(stone));
    }

    async Flow Strike(DigStoneItem stone)
    {
        isSwinging = true;
        try
        {
            await Arm.TurnTo(-Swings, Back).Ease(OutQuad);
            await Arm.TurnTo(Swings / 3, Down).Ease(InQuad);
            (StoneAt(Point) ?? stone).OnDig();
            await Arm.TurnTo(0, Rest).Ease(OutBack);
        }
        finally { isSwinging = false; }
    }

    protected override void OnDisable() => Arm.Turn = 0;
}

namespace Lumipa.Dinosaur;

/// <summary>Makes the pickaxe break whatever stone lies below it.</summary>
public sealed class Digger : Striking
{
    const float Reach = 0.2f;

    public required IReadOnlyList<CrackingStone> Stones { get; init; }

    /// <summary>The stones that still lie on bones, first those of the bone that is soonest free: in this order the hand shows them, several in one go.</summary>
    public required Func<IEnumerable<CrackingStone>> Wanted { get; init; }

    IEnumerable<CrackingStone> Left => Stones.Where(s => !s.IsBroken && s.IsOn);
    public override bool IsFinished => !Left.Any();

    IEnumerable<Vector2> Places => Wanted().Select(s => s.Node.WorldPosition);
    public override Vector2? Next => Places.Cast<Vector2?>().FirstOrDefault();

    protected override bool IsNeededAt(Vector2 place) => StoneAt(place) is not null;
    protected override (IReadOnlyList<Vector2> Places, float Stay) Further => ([.. Places.Skip(1).Take(5)], 0.8f);

    CrackingStone? StoneAt(Vector2 place) => Left.Where(s => s.Node.Need<Box>().Contains(place, Reach)).MinBy(s => Vector2.DistanceSquared(s.Node.WorldPosition, place));

    /// <summary>What lies under its point, or at least under the finger that holds it.</summary>
    CrackingStone? Aim(Vector2 place) => StoneAt(place) ?? (Tool.IsHeld ? StoneAt(Pointer.Position) : null);

    protected override bool IsDoneByTaps => true;
    protected override bool HasWorkAt(Vector2 place) => Aim(place) is not null;
    protected override void Strike(Vector2 place) => Aim(place)?.BeStruck();
}

namespace Lumipa.Dinosaur;

/// <summary>
/// Deals out what lies in the hills while the child opens them. The first two hold ordinary things. With the second all others are
/// dealt out, among them the bones and the gems: so nobody finds them at once, and nobody misses them.
/// </summary>
public sealed class HillFinds
{
    public const int Bones = 0, Treasure = 1;
    const int Ordinary = 9, ArrowAfter = 3;
    readonly int?[] finds;
    readonly HashSet<int> visited = [];
    readonly Queue<int> pool;

    public HillFinds(int hills)
    {
        finds = new int?[hills];
        int[] ordinary = [.. Enumerable.Range(2, Ordinary)];
        Dice.Shuffle(ordinary);
        pool = new(ordinary);
    }

    /// <summary>What lies in a hill that is driven open, and whether it is seen for the first time.</summary>
    public (int Find, bool IsNew) Open(int hill)
    {
        finds[hill] ??= pool.Dequeue();
        bool isNew = visited.Add(hill);
        if (visited.Count == 2 && Final is null) DealAll();
        return (finds[hill]!.Value, isNew);
    }

    void DealAll()
    {
        int[] closed = [.. Enumerable.Range(0, finds.Length).Where(i => finds[i] is null)];
        Dice.Shuffle(closed);
        foreach (var (i, hill) in closed.Index()) finds[hill] = i switch { 0 => Bones, 1 => Treasure, _ => pool.Dequeue() };
    }

    /// <summary>The hill with the bones, once that is known.</summary>
    public int? Final => Array.IndexOf(finds, Bones) is >= 0 and var i ? i : null;

    /// <summary>Three have been opened: from now on an arrow shows the way to the bones.</summary>
    public bool IsHintOn => visited.Count >= ArrowAfter;
}

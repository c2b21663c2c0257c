namespace PlayKit;

/// <summary>Things that come up at free places, a few at a time; each that is caught makes room for the next, until all have come.</summary>
public sealed class PopUps : Component
{
    readonly HashSet<int> taken = [];

    public required IReadOnlyList<Vector2> Places { get; init; }

    /// <summary>Makes one, by its number. It says when it is gone with <see cref="Leave"/>.</summary>
    public required Func<int, Node> Make { get; init; }

    public int AtOnce { get; init; } = 4;
    public int InAll { get; init; } = 15;

    /// <summary>How many have come so far.</summary>
    public int Come { get; private set; }

    /// <summary>The first few appear.</summary>
    public void Begin()
    {
        while (Come < Math.Min(AtOnce, InAll)) Spawn();
    }

    void Spawn()
    {
        int place = FindFree();
        var node = Make(Come++);
        node.Position = Places[place];
        Node.Add(node);
    }

    int FindFree()
    {
        int free = Dice.Pick(Enumerable.Range(0, Places.Count).Where(p => !taken.Contains(p)).ToArray());
        taken.Add(free);
        return free;
    }

    /// <summary>Moves one from its place to a free one and says where that is.</summary>
    public Vector2 Change(Vector2 place)
    {
        int next = FindFree();
        Free(place);
        return Places[next];
    }

    /// <summary>One has been caught at its place: there is room for the next.</summary>
    public void Leave(Vector2 place)
    {
        Free(place);
        if (Come < InAll) Spawn();
    }

    void Free(Vector2 place) => taken.Remove(Enumerable.Range(0, Places.Count).MinBy(p => Vector2.Distance(Places[p], place)));
}

namespace PlayKit;

/// <summary>Things that come up at free places, a few at a time; each that is caught makes room for the next, until all have come.</summary>
public sealed class PopUps : Component
{
    readonly Dictionary<Node, int> taken = [];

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
        int first = Math.Min(Math.Min(AtOnce, InAll), Places.Count);
        while (Come < first) Spawn();
    }

    void Spawn()
    {
        var thing = Make(Come++);
        thing.Position = Change(thing);
        Node.Add(thing);
    }

    /// <summary>Gives one of them a free place instead of its own, if there is one, and says where it is.</summary>
    public Vector2 Change(Node thing)
    {
        var free = Enumerable.Range(0, Places.Count).Where(p => !taken.ContainsValue(p)).ToArray();
        if (free.Length > 0) taken[thing] = Dice.Pick(free);
        return Places[taken[thing]];
    }

    /// <summary>One has been caught: there is room for the next.</summary>
    public void Leave(Node thing)
    {
        taken.Remove(thing);
        if (Come < InAll) Spawn();
    }
}

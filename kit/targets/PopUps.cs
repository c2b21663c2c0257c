namespace PlayKit;

/// <summary>Things that come up at free places, a few at a time; each that is caught makes room for the next, until all have come.</summary>
public sealed class PopUps : Component
{
    readonly Dictionary<Node, int> taken = [];
    TargetHint? hint;
    bool isOver;

    public required IReadOnlyList<Vector2> Places { get; init; }

    /// <summary>Makes one, by its number. It says when it is gone with <see cref="Leave"/>.</summary>
    public required Func<int, Node> Make { get; init; }

    public int AtOnce { get; init; } = 4;
    public int InAll { get; init; } = 15;

    /// <summary>They are caught with the bare finger: when nobody does, a hand shows it on one of them.</summary>
    public bool AreTapped { get; init; }

    /// <summary>How many have come so far.</summary>
    public int Come { get; private set; }

    /// <summary>Those that are there now.</summary>
    public IReadOnlyCollection<Node> There => taken.Keys;

    protected override void OnCreate()
    {
        if (AreTapped) Node.Add(hint = new() { There = () => taken.Keys.Reverse() });
    }

    /// <summary>The one at which a hand points.</summary>
    public Node? Shown => hint?.Shown;

    /// <summary>The first few appear.</summary>
    public void Begin()
    {
        isOver = false;
        int first = Math.Min(Math.Min(AtOnce, InAll), Places.Count);
        while (Come < first) Spawn();
    }

    void Spawn()
    {
        var thing = Make(Come++);
        thing.Position = Change(thing);
        Node.Add(thing);
        if (AreTapped && thing.Find<UserInput>() is { } input) input.onPress += _ => Attention.Instance.Acknowledge();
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
        if (Come < InAll && !isOver) Spawn();
    }

    /// <summary>It is enough: no more come, and those that are still there go, each in its own way or by shrinking.</summary>
    public async Flow End(Func<Node, Wait>? goodbye = null)
    {
        isOver = true;
        var left = taken.Keys.Where(t => !t.IsDestroyed).ToArray();
        taken.Clear();
        foreach (var thing in left) foreach (var input in thing.All<UserInput>()) input.Interactable = false;
        await All(left.Select(thing => goodbye?.Invoke(thing) ?? thing.PopOut(0.3f)));
        foreach (var thing in left) thing.Destroy();
    }
}

namespace PlayKit;

/// <summary>Something that stands at one of several places, by their numbers.</summary>
public readonly record struct Placed(int Item, int Place);

/// <summary>
/// Places that are found by themselves: whatever a child brings hops to the next free one. When all are taken, the oldest makes room. With a bar:
/// <c>new DecoBar { Places = () => [sticks.Area], Put = sticks.Put, Preview = sticks.Preview, … }</c>.
/// </summary>
/// <param name="look">Makes the picture of an item; it stands on its place.</param>
/// <param name="places">Seen from its node. What is nearer to the lower edge is drawn in front.</param>
public sealed class FreePlaces(Func<int, Node> look, params IReadOnlyList<Vector2> places) : Component
{
    const float Hop = 0.8f, HopSeconds = 0.45f, Clear = 0.5f;
    readonly List<(Placed Thing, Node Node)> things = [];
    readonly Node[] spots = [.. places.Select((p, i) => new Node($"place {i}", p.X, p.Y))];
    int? next;

    /// <summary>Any free place, not the next one.</summary>
    public bool IsByChance { get; init; }

    /// <summary>Where a thing may be let go.</summary>
    public required Shape Inside { get; init; }

    /// <summary>Heard when something has landed.</summary>
    public string LandSound { get; init; } = "";

    /// <summary>Something stands at its place now.</summary>
    public event Action<Placed>? Landed;

    public int Count => things.Count;

    /// <summary>What stands there, from the oldest to the newest.</summary>
    public IEnumerable<Placed> All
    {
        get => things.Select(t => t.Thing);
        set
        {
            foreach (var (_, node) in things) node.Destroy();
            things.Clear();
            foreach (var thing in value) Stand(thing);
        }
    }

    /// <summary>What stands at each place; -1 is nothing.</summary>
    public IEnumerable<int> Items => places.Select((_, i) => things.FindIndex(t => t.Thing.Place == i) is >= 0 and var at ? things[at].Thing.Item : -1);

    /// <summary>Where a bar brings them.</summary>
    public BarPlace Area => new(Node, Inside) { Snaps = false };

    protected override void OnCreate() => Node.Add([.. spots.OrderByDescending(s => s.Position.Y)]);

    /// <summary>Where the next one goes.</summary>
    int Next => next ??= Free() is { Length: > 0 } free ? free[IsByChance ? Dice.Roll(free.Length) : 0] : things[0].Thing.Place;

    int[] Free() => [.. Enumerable.Range(0, places.Count).Where(i => !things.Exists(t => t.Thing.Place == i))];

    /// <summary>The thing as it will stand there, half clear; nothing while all places are taken.</summary>
    public Node Preview(int item) => Free().Length == 0 ? new Node("full") : new Node("preview", places[Next].X, places[Next].Y) { look(item) }.Faded(Clear);

    /// <summary>It hops from the hand to its place.</summary>
    public void Put(Pick pick)
    {
        var place = Next;
        next = null;
        if (things.FindIndex(t => t.Thing.Place == place) is >= 0 and var old)
        {
            things[old].Node.PopOut(0.2f).OnDone(things[old].Node.Destroy);
            things.RemoveAt(old);
        }
        Run(Land(Stand(new(pick.Item, place)), pick.Thing.WorldPosition));
    }

    Node Stand(Placed thing)
    {
        var node = new Node("thing") { look(thing.Item) };
        spots[thing.Place].Add(node);
        things.Add((thing, node));
        return node;
    }

    async Flow Land(Node node, Vector2 from)
    {
        var thing = things[^1].Thing;
        node.WorldPosition = from;
        await node.JumpTo(Vector2.Zero, Hop, HopSeconds);
        Sounds.Play(LandSound);
        Effects.Play(Effects.Sparkle(size: 0.5f), node.WorldPosition);
        Landed?.Invoke(thing);
        await node.Squash(0.15f);
    }
}

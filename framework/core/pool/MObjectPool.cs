namespace Purlo.Module;

/// <summary>
/// Keeps nodes that come and go in numbers and hands them out again. A template is a function that makes one. <c>OnStart</c>
/// comes only once for each: what they begin anew each time belongs into <c>OnEnable</c>.
/// </summary>
public sealed class MObjectPool : PersistentSingleton<MObjectPool>
{
    readonly Dictionary<Func<Node>, Stack<Node>> pooled = [];
    readonly Dictionary<Node, Func<Node>> spawned = [];

    static Stack<Node> Waiting(Func<Node> template)
    {
        if (!Instance.pooled.TryGetValue(template, out var stack)) Instance.pooled[template] = stack = [];
        return stack;
    }

    /// <summary>Those handed out that are still there: a scene takes its nodes with it.</summary>
    static Dictionary<Node, Func<Node>> Spawned
    {
        get
        {
            var all = Instance.spawned;
            foreach (var node in all.Keys) if (node.IsDestroyed) all.Remove(node);
            return all;
        }
    }

    /// <summary>Makes some in advance, unless there is a pool of them already.</summary>
    public static void CreatePool(Func<Node> template, int initialPoolSize)
    {
        if (Instance.pooled.ContainsKey(template)) return;
        var stack = Waiting(template);
        while (stack.Count < initialPoolSize) stack.Push(Store(template()));
    }

    /// <summary>Hands out a node below this parent, at this place there; whatever else may have changed, the caller sets.</summary>
    public static Node Spawn(Func<Node> template, Node parent, Vector2 place = default)
    {
        Node? node = null;
        var stack = Waiting(template);
        while (node is null && stack.TryPop(out var kept)) if (!kept.IsDestroyed) node = kept;
        node ??= template();
        node.Position = place;
        node.MoveInto(parent, keepPlace: false);
        node.Active = true;
        Instance.spawned[node] = template;
        return node;
    }

    /// <summary>Takes a node back.</summary>
    public static void Recycle(Node obj)
    {
        if (!Spawned.Remove(obj, out var template)) throw new InvalidOperationException("[ObjectPool] obj is not spawnedObject");
        Waiting(template).Push(Store(obj));
    }

    /// <summary>Nothing that moved it goes on in its next life.</summary>
    static Node Store(Node node)
    {
        node.KillTweens();
        node.Active = false;
        node.MoveInto(Instance.Node, keepPlace: false);
        return node;
    }

    public static void RecycleAll(Func<Node> template)
    {
        foreach (var (node, from) in Spawned.ToArray()) if (from == template) Recycle(node);
    }
    public static void RecycleAll() { foreach (var node in Spawned.Keys.ToArray()) Recycle(node); }

    public static bool IsSpawned(Node obj) => Spawned.ContainsKey(obj);
    public static int CountPooled(Func<Node> template) => Waiting(template).Count(n => !n.IsDestroyed);
    public static int CountAllPooled() => Instance.pooled.Keys.Sum(CountPooled);
    public static int CountSpawned(Func<Node> template) => Spawned.Values.Count(t => t == template);

    /// <summary>Lets go of the nodes of a template that wait.</summary>
    public static void DestroyPooled(Func<Node> template)
    {
        foreach (var node in Waiting(template)) if (!node.IsDestroyed) node.Destroy();
        Waiting(template).Clear();
    }

    /// <summary>Lets go of all nodes of a template, those handed out included.</summary>
    public static void DestroyAll(Func<Node> template)
    {
        RecycleAll(template);
        DestroyPooled(template);
    }
}

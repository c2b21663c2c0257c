namespace PlayKit;

/// <summary>A place that takes what is let go near it. The nearest one that wants the tool gets it.</summary>
public sealed class DropTarget : Component
{
    static readonly Func<Tool, bool> anything = tool => tool.Node.Get<Work>() is null or { IsFinished: true };

    /// <summary>Which tools it wants; by itself all but those that still have work to do where they are.</summary>
    public Func<Tool, bool> Wants { get; init; } = anything;

    /// <summary>Which things of a bar it wants, by their numbers.</summary>
    public Func<int, bool>? WantsItem { get; init; }

    /// <summary>How far beside its shape a small hand may let go.</summary>
    public float Reach { get; init; } = 0.5f;

    /// <summary>Where else a thing may be let go for it: an animal's bubble beside the animal.</summary>
    public IReadOnlyList<Shape> Also { get; init; } = [];

    /// <summary>Looks where the finger is instead of where the tool is.</summary>
    public bool ByFinger { get; init; }

    /// <summary>Any part of the tool may come near it, not only its tip.</summary>
    public bool TakesAnyPart { get; init; }

    /// <summary>Takes a thing that is still held over it, after so many seconds; by itself only what is let go.</summary>
    public float? TakesHeldAfter { get; init; }

    /// <summary>Takes one thing only.</summary>
    public bool HoldsOne { get; init; }

    /// <summary>The tool glides to the middle before it is taken.</summary>
    public bool Snaps { get; init; } = true;

    /// <summary>Where a thing snaps to, seen from its node.</summary>
    public Vector2 Spot { get; init; }

    /// <summary>What lies here, until it is taken away or goes home.</summary>
    public Tool? Held => last is { Node: { IsDestroyed: false, Active: true } } && last.LiesOn == this ? last : null;

    public event Action<Tool>? Got;

    /// <summary>Something was let go here that it does not want.</summary>
    public event Action<Tool>? Refused;

    readonly Queue<Tool> landed = [];
    Tool? last;
    int taken;
    float over;

    /// <summary>Waits for the next thing that is brought; none is lost, however quickly they come.</summary>
    public async Flow<Tool> Next()
    {
        await Until(() => landed.Count > 0);
        return landed.Dequeue();
    }

    public Vector2 Place => Node.ToWorld(Spot);

    protected override void OnUpdate()
    {
        if (TakesHeldAfter is not { } patience) return;
        var tool = InputManager.Instance.inputTarget?.Node.Get<Tool>();
        if (tool is not { IsReady: true } || For(tool) != this) over = 0;
        else if ((over += Clock.Step) > patience) tool.Run(tool.Land(this));
    }

    internal void Get(Tool tool)
    {
        last = tool;
        taken++;
        landed.Enqueue(tool);
        Got?.Invoke(tool);
    }

    internal void Refuse(Tool tool) => Refused?.Invoke(tool);

    /// <summary>Nothing lies here, and nothing else is on its way.</summary>
    bool HasRoomFor(Tool? tool) => !HoldsOne || Held is null && !Game.Current.Shown.OfType<Tool>().Any(t => t != tool && t.GoesTo == this);
    bool IsFor(Tool tool) => WantsItem is { } wants && tool.Item is { } item ? wants(item) : Wants(tool);
    static IEnumerable<DropTarget> All => Game.Current.Shown.OfType<DropTarget>();

    /// <summary>All that would take the tool; first those that have had the least.</summary>
    internal static IEnumerable<DropTarget> Wanting(Tool tool) => All.Where(t => t.Node != tool.Node && t.IsFor(tool) && t.HasRoomFor(tool)).OrderBy(t => t.taken);

    /// <summary>Who would take this thing of a bar; first whoever has had the least.</summary>
    internal static DropTarget? Awaiting(int item) => All.Where(t => (t.WantsItem?.Invoke(item) ?? t.Wants == anything) && t.HasRoomFor(null)).MinBy(t => t.taken);

    internal static DropTarget? For(Tool tool) => Nearest(tool, Wanting(tool));

    /// <summary>Where it lies over somebody who has no use for it.</summary>
    internal static DropTarget? Refusing(Tool tool) => Nearest(tool, All.Where(t => t.Node != tool.Node));

    static DropTarget? Nearest(Tool tool, IEnumerable<DropTarget> among) => among
        .Select(t => (Target: t, Far: t.Distance(tool))).Where(t => t.Far <= t.Target.Reach)
        .OrderBy(t => t.Far).ThenBy(t => Vector2.Distance(t.Target.Place, tool.Node.WorldPosition)).FirstOrDefault().Target;

    float Distance(Tool tool)
    {
        var body = TakesAnyPart ? tool.Node.Get<Shape>() : null;
        var point = ByFinger ? Pointer.Position : tool.Node.WorldPosition;
        float far = Node.Get<Shape>()?.Distance(point) ?? Vector2.Distance(Place, point);
        if (body is not null) far = Math.Min(far, body.Distance(Place));
        foreach (var area in Also) if (area.IsOn) far = Math.Min(far, Math.Min(area.Distance(point), body?.Distance(area.Center) ?? far));
        return far;
    }
}

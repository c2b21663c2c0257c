namespace Lumipa.Farm;

/// <summary>
/// The rack at the right edge with a tool on each board. Used up, a new one lies there at once. The one that is needed next is lit
/// and pulses; who does nothing is shown its way.
/// </summary>
public sealed class ToolShelf : Component
{
    const float Touch = 1.18f, Patience = 2.5f;
    readonly List<(ShelfTool Tool, Node Light)> boards = [];
    NeedBubble? next;

    /// <summary>From the top: four, or five on lower boards.</summary>
    public required IReadOnlyList<Picture> Tools { get; init; }

    /// <summary>How the keys of its sounds begin.</summary>
    public string Sound { get; init; } = "chicken_1";

    /// <summary>Heard when one is taken.</summary>
    public string Select { get; init; } = "field_sticker_select";

    public Node ToolAt(int board) => boards[board].Tool.Node;

    public ShelfTool? Held => boards.Find(b => b.Tool.IsHeld).Tool;

    /// <summary>The one that is needed next.</summary>
    public int? Wanted { get; private set; }

    /// <summary>One after the other: whoever is nearest to its goal is heard first, then who has waited longest. Tells who that is.</summary>
    public NeedBubble? Serve(IEnumerable<NeedBubble> bubbles)
    {
        var waiting = bubbles.Where(b => b.Need is not null && b.Waits >= Patience).ToList();
        if (next is null || !waiting.Contains(next)) next = waiting.MaxBy(b => (b.Progress, b.Waits));
        Wanted = Held is null ? next?.Need : null;
        return next;
    }

    /// <summary>It draws the eye, and whoever wants it may do so, too.</summary>
    public event Action? Hinted;

    /// <summary>Whoever gets that one next.</summary>
    public NeedBubble? Caller { get; private set; }

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Shelf.Menu });
        var (picture, board, size) = Tools.Count > 4 ? ("farm/common/shelf_five", 1.12f, 0.52f) : ("farm/common/shelf", 1.36f, 0.62f);
        Node.Add(new Sprite(picture));
        var tools = new Node("tools");
        foreach (var (i, look) in Tools.Index())
        {
            float y = ((Tools.Count - 1) / 2f - i) * board;
            var light = new Node("light", 0, y) { new Sprite("farm/common/shelf_light") }.Faded(0);
            var tool = new ShelfTool
            {
                Index = i, Hint = node => i == Wanted ? Draw(node) : node.Animate().Wait(0.1f),
                Sound = new() { Select = Select, Put = Sound + "_sticker_put_01", Refused = Sound + "_sticker_put" },
            };
            tool.Landed += _ => Run(Refill(tool, size));
            boards.Add((tool, light));
            Node.Add(light);
            tools.Add(new Node("tool", 0, y) { tool, new Box(Touch / size, Touch / size), new Sprite(look) { Order = 1 } }.Sized(size));
        }
        Node.Add(tools);
    }

    protected override void OnStart() => IsOpen = true;

    Tween Draw(Node tool)
    {
        Hinted?.Invoke();
        return tool.PulseTwice();
    }

    /// <summary>The tools can be taken.</summary>
    public bool IsOpen { set { foreach (var (tool, _) in boards) tool.IsReady = value; } }

    /// <summary>Somebody taps on what this tool is needed for.</summary>
    public void Call(int tool) => boards[tool].Tool.Call();

    async Flow Refill(ShelfTool used, float size)
    {
        used.Position = used.returnPos;
        await used.Node.PopIn(size, 0.4f);
        used.IsReady = true;
    }

    protected override void OnUpdate()
    {
        Caller = Wanted is { } wanted ? boards[wanted].Tool.Goal?.Node.Get<NeedBubble>() : null;
        foreach (var (tool, light) in boards)
        {
            tool.ShowsWay = tool.Index == Wanted;
            light.Alpha += ((tool.Index == Wanted ? 1 : 0) - light.Alpha) * 0.1f;
        }
    }
}

namespace Lumipa.Farm;

/// <summary>
/// The rack at the right edge with a tool on each board. Used up, a new one lies there at once. The one that is needed next is lit
/// and pulses; who does nothing is shown its way.
/// </summary>
public sealed class ToolShelf : Component
{
    const float Board = 1.36f, Size = 0.62f;
    readonly List<(ShelfTool Tool, Node Light)> boards = [];

    /// <summary>From the top.</summary>
    public required IReadOnlyList<Picture> Tools { get; init; }

    /// <summary>The tool in the hand.</summary>
    public ShelfTool? Held => boards.Find(b => b.Tool.IsHeld).Tool;

    /// <summary>The one that is needed next.</summary>
    public int? Wanted { get; set; }

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Shelf.Menu });
        Node.Add(new Sprite("farm/common/shelf"));
        var tools = new Node("tools");
        foreach (var (i, picture) in Tools.Index())
        {
            float y = (1.5f - i) * Board;
            var light = new Node("light", 0, y) { new Sprite("farm/common/shelf_light") }.Faded(0);
            var tool = new ShelfTool { Index = i, Hint = node => i == Wanted ? node.PulseTwice() : node.Animate().Wait(0.1f), Sound = new() { Select = "field_sticker_select", Put = "chicken_1_sticker_put_01", Refused = "chicken_1_sticker_put" } };
            tool.Landed += _ => Run(Refill(tool));
            boards.Add((tool, light));
            Node.Add(light);
            tools.Add(new Node("tool", 0, y) { tool, new Box(1.9f, 1.9f), new Sprite(picture) { Order = 1 } }.Sized(Size));
        }
        Node.Add(tools);
    }

    protected override void OnStart() => IsOpen = true;

    /// <summary>The tools can be taken.</summary>
    public bool IsOpen { set { foreach (var (tool, _) in boards) tool.IsReady = value; } }

    /// <summary>Somebody taps on what this tool is needed for.</summary>
    public void Call(int tool) => boards[tool].Tool.Call();

    async Flow Refill(ShelfTool used)
    {
        used.Position = used.returnPos;
        await used.Node.PopIn(Size, 0.4f);
        used.IsReady = true;
    }

    protected override void OnUpdate()
    {
        foreach (var (tool, light) in boards)
        {
            tool.ShowsWay = tool.Index == Wanted;
            light.Alpha += ((tool.Index == Wanted ? 1 : 0) - light.Alpha) * 0.1f;
        }
    }
}

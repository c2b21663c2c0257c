namespace PlayKit;

/// <summary>
/// A tray that slides in from the right edge with a few things on it, one below the other. Each can be taken out, and hops back where nobody
/// wants it; they hint together, in a wave. <c>new Batch { Tools = tray.Things, … }</c> has them all used.
/// </summary>
public sealed class Tray : Component
{
    const float Step = 1.45f, Width = 2, Rim = 0.5f, Largest = 1.3f, HiddenAt = 4, Way = 0.5f;
    readonly IReadOnlyList<Picture> looks;

    public Tray(params IReadOnlyList<Picture> looks)
    {
        this.looks = looks;
        Things = [.. looks.Select(_ => new Tool { Hint = _ => Wave(), ShowsWay = true, Sound = Sound })];
    }

    public IReadOnlyList<Tool> Things { get; }
    public ToolSounds Sound { get; init; } = ToolSounds.OfBar();

    /// <summary>Its place at the right edge of any window, hidden until it comes.</summary>
    public Node AtEdge() => new("tray at the edge") { new Anchor(Edge.Right, -1.1f), new Node("tray") { this }.Hidden() };

    protected override void OnCreate()
    {
        Node.Add(new Panel("cast/ui/bar:pink", new(0.6f)) { Size = new(Width, looks.Count * Step + Rim) });
        foreach (var (i, tool) in Things.Index())
        {
            var (look, place) = (looks[i], new Vector2(0, ((looks.Count - 1) / 2f - i) * Step));
            Node.Add(new Node("thing", place.X, place.Y) { tool, new Circle(Largest / 2), new Node("picture") { new Sprite(look) { Pivot = new(0.5f), Order = 1 } }.Sized(Math.Min(1, Largest / Math.Max(look.Size.X, look.Size.Y))) });
            tool.Taken += () => tool.Node.MoveInto(Node.Parent!);           // the tray may leave without it
            tool.WayHome = () => Back(tool, place);
        }
    }

    async Flow Back(Tool tool, Vector2 place)
    {
        tool.Node.MoveInto(Node);
        await tool.Node.HopBack(place);
    }

    Tween Wave()
    {
        Things.Where(t => t.IsReady).Select(t => t.Node).Ripple();
        return Node.Animate().Wait(1);
    }

    public async Flow Come()
    {
        Node.Active = true;
        Sounds.Play(Sound.Appear);
        await Node.SlideIn(new(HiddenAt, 0), Way);
    }

    public async Flow Leave()
    {
        Sounds.Play(Sound.Disappear);
        await Node.SlideOut(new(HiddenAt, 0));
        Node.Active = false;
        Node.Position.X -= HiddenAt;
    }
}

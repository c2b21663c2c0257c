namespace PlayKit;

/// <summary>The things of this bar are tools: piping bags, cans, brushes. What is taken out stays in the hand, and its pattern comes to light below it.</summary>
public sealed class PaintBar : BarStep
{
    static readonly Vector2 aside = new(10, 0);

    /// <summary>What is painted. The hand shows the way there.</summary>
    public required Node Over { get; init; }

    /// <summary>Puts the pattern of a tool there, hidden: <c>new Surface(picture, hidden: true)</c>. Over when all of its sheets are done.</summary>
    public required Func<int, IReadOnlyList<Surface>> Sheets { get; init; }

    /// <summary>The choice counts with the first trace; until then another tool can be taken.</summary>
    public bool CanBePutBack { get; init; }

    /// <summary>What a tool that can be put back would do there, seen until its first trace.</summary>
    public Func<int, Node>? Preview { get; init; }

    /// <summary>What the tool sounds like in the hand, and while it paints.</summary>
    public ToolSounds InHand { get; init; } = ToolSounds.None;
    public string Noise { get; init; } = "";

    /// <summary>The point of it that paints, how wide, and with what kind of edge.</summary>
    public Vector2 Tip { get; init; }
    public float Width { get; init; } = 0.9f;
    public Picture? Brush { get; init; }

    /// <summary>Seen while it paints, in its colour.</summary>
    public Func<int, Emitter>? Splash { get; init; }

    /// <summary>A tool paints at this moment.</summary>
    public bool IsPainting => current?.isDrawing == true;
    Painting? current;

    private protected override ItemBar Make() => new() { Goods = Goods, Sound = Sound, Frame = Frame, InHand = InHand, Goal = Over };

    public override async Flow Play()
    {
        await Bar.Come();
        var (item, tool, painting) = await Choose();
        Tell(item);
        Run(Bar.Leave());
        await painting.UntilFinished();
        Decide();
        await tool.Leave(aside);
    }

    async Flow<(int, Tool, Painting)> Choose()
    {
        while (true)
        {
            var (item, tool) = await Bar.NextTool();
            var tip = new Node("tip", Tip.X, Tip.Y);
            var splash = Splash is null ? null : new Node("splash", Tip.X, Tip.Y) { new Particles(Splash(item)) };
            var painting = new Painting { Sheets = Sheets(item), Tip = tip, Splash = splash, Width = Width, Brush = Brush, Noise = Noise };
            tool.Node.Add(current = painting);
            if (!tool.IsHeld) await tool.GoThere();             // it was only tapped
            var preview = tool.IsHeld ? Preview?.Invoke(item) : null;
            if (preview is not null) Over.Add(preview);
            if (CanBePutBack) await Until(() => painting.HasBegun || !tool.IsHeld);
            preview?.Destroy();
            if (!CanBePutBack || painting.HasBegun) return (item, tool, painting);
            foreach (var sheet in painting.Sheets) sheet.Node.Destroy();
            Run(BarHand.TakeBack(tool));
        }
    }
}

namespace Lumipa.Birthday;

/// <summary>A tool cuts something out of its sheet, along a closed line, either way round. Behind it curls of paper hop up.</summary>
public abstract class CuttingOut(string noise) : Step
{
    const float Echo = 0.15f;
    static readonly Vector2 aside = new(6, 0);

    readonly Node curls = new Node("curls").Hidden();
    Tool tool = null!;
    OutlineCut cut = null!;
    CutLine marks = null!;
    Vector2 before;
    float share, quiet = 1;

    /// <summary>What is cut, in the scene, and the colour of what lies below it.</summary>
    protected abstract (Vector2[] Outline, Color Below) Line { get; }

    /// <summary>The tool; the point that cuts lies on the node.</summary>
    protected abstract Node Look { get; }

    /// <summary>The colour of the curls.</summary>
    public Color Paper { get; set; } = Color.White;

    /// <summary>The order of the sheet.</summary>
    protected virtual int Order => Shelf.Scene + 3;

    /// <summary>The tool has come so far on its way since the last frame.</summary>
    protected virtual void Move(Vector2 way) { }

    /// <summary>Cut free: what is left of the sheet goes.</summary>
    protected abstract Flow Free();

    /// <summary>Lays out what is only known when it is its turn.</summary>
    void Begin()
    {
        var (outline, below) = Line;
        tool = new() { Sound = ToolSounds.Of(noise), ShowsWay = true, StaysWhereDropped = true };
        cut = new() { Line = outline };
        marks = new(outline) { Below = below };
        before = outline[0];
        curls.Add(new Particles(Curls(Paper)) { Order = Shelf.Held - 1 });
        Add(new Node("line") { new SortGroup { Order = Order + 1 }, marks });
        Add(curls);
        Add(new Node("tool", before.X, before.Y) { new SortGroup { Order = Shelf.Held }, tool, cut, Look, new Circle(0.9f) { Offset = new(0.3f, 0.35f) } }.Hidden());
    }

    public override async Flow Play()
    {
        Begin();
        await tool.Come(aside);
        await cut.UntilFinished();
        Sounds.Loop(noise, false);
        marks.Node.Destroy();
        await All(tool.Leave(aside), Free());
    }

    protected override void OnUpdate()
    {
        if (tool is not { IsOn: true }) return;
        float way = cut.Share - share;
        quiet = way > 0 ? 0 : quiet + Clock.Step;
        curls.Active = quiet < Echo;
        curls.WorldPosition = tool.Node.WorldPosition;
        if (quiet < 2 * Echo) Sounds.Loop(noise, quiet < Echo);
        if (way <= 0) return;
        share = cut.Share;
        marks.Show(share, cut.IsBackwards);
        Move(tool.Node.Position - before);
        before = tool.Node.Position;
    }

    static Emitter Curls(Color paper) => new()
    {
        Pictures = [new("birthday/common/curl")], Rate = 9, Life = (0.6f, 1), Angle = (50, 130), Speed = (2, 3.6f), Pull = new(0, -9), Size = (0.3f, 0.55f), Spin = (-420, 420), Growth = (0.6f, 1, 0.8f), Colors = [paper, paper, Paint.White], StaysBehind = true,
    };
}

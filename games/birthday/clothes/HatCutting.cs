namespace Lumipa.Birthday;

/// <summary>A little wheel cuts the hat out of its sheet. Behind it curls of paper hop up.</summary>
public sealed class HatCutting(HatSheet sheet) : Step
{
    const float Wheel = 0.52f;
    static readonly Vector2 aside = new(6, 0);

    readonly Tool tool = new() { Sound = ToolSounds.Of("cloth_1_cutter"), ShowsWay = true, StaysWhereDropped = true };
    readonly Node blade = new("blade") { new Sprite("birthday/clothes/cutter#wheel") }, curls = new Node("curls").Hidden();
    OutlineCut cut = null!;
    float share, quiet;

    /// <summary>What flies up.</summary>
    public Color Paper { get; set; }

    protected override void OnCreate()
    {
        Vector2[] line = [.. HatSheet.Outline.Select(sheet.Node.ToWorld)];
        cut = new() { Line = line };
        var looks = new Node("looks") { new Node("handle") { new Sprite("birthday/clothes/cutter#handle") }, blade, new Node("face") { new Sprite("birthday/clothes/cutter#face") } };
        Add(curls);
        Add(new Node("wheel", line[0].X, line[0].Y) { new SortGroup { Order = Shelf.Held }, tool, cut, looks, new Circle(0.9f) { Offset = new(0.3f, 0.35f) } }.Hidden());
    }

    public override async Flow Play()
    {
        curls.Add(new Particles(Curls(Paper)) { Order = Shelf.Held - 1 });
        sheet.IsMarked = true;
        await tool.Come(aside);
        await cut.UntilFinished();
        Sounds.Loop("cloth_1_cutter", false);
        var leaving = tool.Leave(aside);
        Sounds.Play("cloth_1_paper");
        await All(leaving, sheet.FallApart());
    }

    protected override void OnUpdate()
    {
        if (!tool.IsOn) return;
        float way = cut.Share - share;
        quiet = way > 0 ? 0 : quiet + Clock.Step;
        curls.Active = quiet < 0.1f;
        curls.WorldPosition = tool.Node.WorldPosition;
        if (quiet < 0.2f) Sounds.Loop("cloth_1_cutter", quiet < 0.15f);
        if (way <= 0) return;
        share = cut.Share;
        sheet.ShowCut(share, cut.IsBackwards);
        blade.Turn += (cut.IsBackwards ? 1 : -1) * way * 900 / Wheel;
    }

    static Emitter Curls(Color paper) => new()
    {
        Pictures = [new("birthday/clothes/curl")], Rate = 9, Life = (0.6f, 1), Angle = (50, 130), Speed = (2, 3.6f), Pull = new(0, -9), Size = (0.3f, 0.55f), Spin = (-420, 420), Growth = (0.6f, 1, 0.8f), Colors = [paper, paper, Paint.White], StaysBehind = true,
    };
}

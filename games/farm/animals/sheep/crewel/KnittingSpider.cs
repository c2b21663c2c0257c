/*
 * Shows a spider whose scarf grows with the share of the work that Knit is told. Each call also
 * keeps the needles going for a moment, and OnUpdate moves them until that time has passed. A
 * press sends the spider up to the ceiling and back, apart from the knitting. Give comes last and
 * hands the scarf over.
 */
namespace Lumipa.Farm;

/// <summary>Hangs from the ceiling and knits as long as the wheel turns: row by row a scarf.</summary>
public sealed class KnittingSpider : Component
{
    const int Rows = 9;
    const float RowHeight = 0.13f, Size = 0.62f, Calm = 0.15f;
    const string Art = CrewelScene.Art;
    readonly Sprite body = new(Art + "spider") { Order = 1 };
    readonly Node left = new("left") { new Sprite(Art + "needles#left") { Order = 4 } }, right = new("right") { new Sprite(Art + "needles#right") { Order = 3 } };
    readonly Node scarf = new("scarf", 0, -0.5f);
    float knitsUntil;
    Vector2 home;

    protected override void OnCreate()
    {
        // The place it has when created is its resting place, so it must be positioned before.
        home = Position;
        var input = new UserInput { useClick = true };
        input.onPress += _ => Run(Hide());
        Node.Add(new SortGroup { Order = 1 }, new Circle(0.75f), input);
        Node.Add(new Node("thread") { new Line(0.04f, Paint.White, Vector2.Zero, new(0, 6)) });
        Node.Add(new Node("body") { body }.Sized(Size));
        // Two rows of each colour in turn: 0 and 1 plain, 2 and 3 purple, and so on, with row 8
        // plain.
        for (int i = 0; i < Rows; i++) scarf.Add(new Node("row", 0, 0) { new Sprite(Art + (i / 2 % 2 == 0 ? "stripe" : "stripe:purple")) { Order = 2 } }.Hidden());
        Node.Add(scarf);
        Node.Add(new Node("needles", 0, -0.5f) { left, right }.Sized(Size));
    }

    /// <summary>So much of the scarf is done: the first row hangs lowest.</summary>
    public void Knit(float share)
    {
        knitsUntil = Clock.Time + Calm;
        // The small addition keeps a share just below a full row, through rounding, from losing
        // that row: 1 gives 9, 0.5 gives 4.
        int rows = (int)(share * Rows + 0.01f);
        // With four rows done, row 0 hangs at -0.39 and row 3 at 0: new rows come in at the
        // needles and push the older ones down. Only a row that was hidden makes a sound.
        foreach (var (i, row) in scarf.Children.Index())
        {
            if (i < rows && !row.Active) Sounds.Play("spider_knits");
            (row.Active, row.Position.Y) = (i < rows, -(rows - 1 - i) * RowHeight);
        }
    }

    /// <summary>Up to the ceiling in no time, a giggle, and down again.</summary>
    async Flow Hide()
    {
        // Presses on the way are ignored. The comparison is exact, which is why the end sets the
        // position to home once more.
        if (Position != home) return;
        await Node.MoveY(home.Y + 1.6f, 0.2f).Ease(OutQuad);
        Sounds.Play("spider_giggles");
        await Seconds(0.6f);
        await Node.MoveY(home.Y, 0.9f).Ease(OutBack);
        Position = home;
    }

    /// <summary>The scarf is for somebody who is cold.</summary>
    public async Flow Give(ColdSheep sheep)
    {
        body.Picture = Art + "spider:glad";
        Sounds.Play("spider_giggles");
        scarf.TurnBy(360, 0.7f);
        scarf.ScaleTo(0.6f, 0.7f);
        // The neck is a place in the world while the scarf hangs on the spider. It is hidden on
        // arrival, just before the sheep shows its own.
        await scarf.JumpToWorld(sheep.Neck, 0.6f, 0.7f);
        scarf.Active = false;
        sheep.Wear();
    }

    protected override void OnUpdate()
    {
        float stitch = Clock.Time < knitsUntil ? MathF.Sin(Clock.Time * 22) : 0;
        (left.Turn, right.Turn) = (8 * stitch, 8 * stitch);
        Node.Turn = 2 * MathF.Sin(Clock.Time * 1.3f);
    }
}

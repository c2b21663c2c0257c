/*
 * Lays the child's picture on a sheet of paper, has it cut out along its outline and sends it over
 * to the letter. The base class CuttingOut does the cutting with the Line, Look and Move given
 * here; Free is the ending. LayOut has to run first, because it sets child, outline and size, on
 * which the line, the masks and the final hop rest. The sheet holds two things, rest with a hole
 * and figure with the cut shape, so that they can part.
 */
namespace Lumipa.Birthday;

/// <summary>The birthday child's own picture is cut out of its sheet. It shakes itself, winks and hops onto the letter.</summary>
public sealed class LetterCutting(LetterDone letter, Dusk dusk) : CuttingOut("letter_2_scissors")
{
    const float Away = 0.28f, Snip = 16, Degrees = 180 / MathF.PI;
    static readonly Vector2 most = new(6.2f, 5.3f), paper = most + new Vector2(0.7f), middle = new(-0.2f, -0.15f);
    static readonly Color table = Color.FromHex("#B9A6B4");

    readonly Node sheet = new("sheet", middle.X, middle.Y), rest = new("rest"), figure = new("figure"), looks = new("scissors");
    readonly Node upper = Half("upper"), lower = Half("lower");
    Picture child = null!;
    Vector2[] outline = [];
    /// <summary>
    /// size is the scale from the picture's units to the sheet's, and outline is kept unscaled, so
    /// whoever uses it multiplies by size. cut is the way the scissors have gone so far.
    /// </summary>
    float size, cut;

    protected override int Order => Shelf.Near + 6;

    /// <summary>The figure lies with its middle on the sheet's.</summary>
    protected override (Vector2[] Outline, Color Below) Line => ([.. outline.Select(p => middle + p * size)], table);

    protected override Node Look
    {
        get
        {
            // Reading this has an effect: it hangs the parts into looks, the screw last so that it
            // lies on both halves.
            looks.Add(lower, upper, new Node("screw") { new Sprite("birthday/letter/scissors#screw") });
            return looks;
        }
    }

    /// <summary>A half turns about the screw.</summary>
    static Node Half(string name) => new(name, 0.62f, 0) { new Node("blade", -0.62f, 0) { new Sprite("birthday/letter/scissors#" + name) } };

    protected override void OnCreate() => Add(sheet.Hidden());

    public override async Flow Play()
    {
        LayOut();
        Sounds.Play("letter_2_popup_open");
        dusk.Fall();
        sheet.Turn = -12;
        sheet.TurnTo(0, 0.7f).Ease(OutBack);
        await sheet.PopIn(1, 0.7f);
        // The cutting starts only when the sheet lies straight and at full size, since Line
        // reckons with neither turn nor scale.
        await base.Play();
    }

    void LayOut()
    {
        child = LetterDone.Child;
        var center = child.Area.Center;
        // Moved so that the middle of the picture's area is the origin, which the sprite's pivot
        // of 0.5 matches.
        outline = [.. child.Around(Away).Select(p => p - center)];
        var reach = outline.Aggregate(Rect.Empty, (all, p) => all.Join(new(p.X, p.Y, 0.01f, 0.01f))).Size;
        // The tighter side decides: an outline of 4 by 4 would allow 1.55 across but only 1.325
        // upwards, so size is 1.325.
        size = Math.Min(most.X / reach.X, most.Y / reach.Y);
        Mask Shape() => Mask.Polygon([.. outline.Select(p => p * size)]);
        // Two masks of the same shape, because one stays with rest and is destroyed with it, while
        // the other travels with figure.
        var (hole, shape) = (Shape(), Shape());
        sheet.Add(new SortGroup { Order = Order });
        rest.Add(hole, Blank(paper).ShowOutside(hole));
        figure.Add(shape);
        // Wink finds the sprite through figure.Children[1], so the child has to stay the second
        // node here.
        figure.Add(new Node("paper") { Blank(paper).ShowIn(shape) }, new Node("child") { new Sprite(child) { Pivot = new(0.5f) } }.Sized(size));
        sheet.Add(rest, figure);
    }

    static Drawing Blank(Vector2 size) => new(Rect.Around(default, size), p => p.Box(Rect.Around(default, size), Cast.Paint.Cream, 0.3f));

    /// <summary>They open and close, and look where they go.</summary>
    protected override void Move(Vector2 way)
    {
        cut += way.Length();
        // Runs between 0 and 16 degrees for each half, so the blades are at most 32 apart. One
        // opening and closing takes about 0.7 units of way, and they rest when the finger does.
        float open = Snip * (0.5f + 0.5f * MathF.Sin(9 * cut));
        (upper.Turn, lower.Turn) = (-open, open);
        // At turn 0 the scissors point left, hence the minus signs: a way to the left gives a goal
        // of 0.
        float goal = MathF.Atan2(-way.Y, -way.X) * Degrees, off = (goal - looks.Turn) % 360;
        // Takes the shorter way round and covers 12 % of it per call. From 170 to -170 the
        // difference is -340, which becomes 20.
        looks.Turn += 0.12f * (off > 180 ? off - 360 : off < -180 ? off + 360 : off);
    }

    protected override async Flow Free()
    {
        Sounds.Play("letter_2_scissors_particle");
        Effects.Play(Effects.Sparkle(Paint.Yellow, 2.4f, new(1.4f, 1.4f)), middle);
        // The rest gives way to two halves of the same look at the same moment, so the sheet seems
        // to split.
        rest.Destroy();
        foreach (int side in new[] { -1, 1 }) SailAway(side);
        await Seconds(0.6f);
        await Wink();
        await HopOver();
    }

    /// <summary>One half of what is left of the sheet sails off the table, turning over.</summary>
    void SailAway(int side)
    {
        const float Takes = 1.2f, Up = 0.3f;
        // The paper is 6.9 wide, so the halves are 3.45 wide with their middles at -1.725 and
        // 1.725 and meet in the centre.
        var place = new Vector2(side * paper.X / 4, 0);
        // The outline is shifted back by place, because the mask is measured from the middle of
        // its half.
        var (half, hole) = (new Node("half", place.X, place.Y), Mask.Polygon([.. outline.Select(p => p * size - place)]));
        half.Add(hole, Blank(paper with { X = paper.X / 2 }).ShowOutside(hole));
        sheet.Add(half);
        // First among the sheet's children, so the half lies behind the figure.
        half.Index = 0;
        half.TurnBy(-110 * side, Takes).Ease(InQuad);
        // The height goes through zero to -0.7, which makes the paper seem to flip.
        half.ScaleTo(new Vector2(0.9f, -0.7f), Takes).Ease(InOutSine);
        half.Animate().MoveBy(new(0.5f * side, 0.4f), Up).Ease(OutQuad).MoveBy(new(2.6f * side, -9), Takes - Up).Ease(InQuad);
    }

    async Flow Wink()
    {
        var face = figure.Children[1].Need<Sprite>();
        await figure.Animate().TurnTo(7, 0.08f).TurnTo(-7, 0.12f).TurnTo(5, 0.1f).TurnTo(0, 0.1f);
        face.Picture = child.With("eyes", "left_open").With("mouth", "laugh");
        Sounds.Play("letter_3_paper_stick");
        figure.Squash(0.06f);
        await Seconds(0.7f);
        face.Picture = child;
    }

    /// <summary>From here to its place on the letter.</summary>
    async Flow HopOver()
    {
        Sounds.Play("letter_2_popup_close");
        dusk.Lift();
        // The figure is a child of the sheet, so its goal on the letter is converted into the
        // sheet's coordinates.
        var goal = sheet.ToLocal(letter.Node.ToWorld(LetterDone.ChildPlace));
        // The picture inside is already enlarged by size; dividing by it makes it arrive as large
        // as the letter's own child.
        figure.ScaleTo(LetterDone.ChildSize * letter.Node.WorldScale.X / size, 0.6f);
        await figure.ArcTo(goal, 1, 0.6f);
        // The sheet vanishes with the figure just as the letter shows its own child in that place.
        sheet.Active = false;
        letter.GetChild().Squash(0.12f);
        Effects.Play(Effects.Puff(size: 1), letter.Node.ToWorld(LetterDone.ChildPlace));
        Sounds.Play("letter_1_paper_stick");
    }
}

/*
 * Lets the child draw on the letter with a pen whose colour is chosen from a bar, until the check
 * is tapped. Play brings bar and pen, waits for the first stroke, then for the check, and finally
 * hands the paper to LetterFile. Choose keeps the bar's mark, the pen's look and its way of
 * drawing in step. Until the first stroke, a hint points to other colours and later also to the
 * drawing; pointer, suggested and OnUpdate work together for it.
 */
namespace Lumipa.Birthday;

/// <summary>Six felt pens and an eraser. The letter lies in the light, and a bare finger draws on it.</summary>
public sealed class LetterDrawing(LetterDone letter) : Step
{
    const float Line = 0.2f, Rim = 0.08f, Rubber = 0.45f, Begun = 0.002f;
    /// <summary>
    /// Both are places in pens, which are also the item numbers of the bar; whoever reorders the
    /// pens has to change them too.
    /// </summary>
    const int Eraser = 0, First = 6;
    static readonly (string Name, Color Ink)[] pens =
    [
        ("eraser", Color.White), ("red", Color.FromHex("#FF4242")), ("yellow", Color.FromHex("#FFD200")), ("green", Color.FromHex("#28CA00")), ("blue", Color.FromHex("#417FFF")), ("violet", Color.FromHex("#CF4FFF")), ("black", Color.FromHex("#272727")),
    ];

    /// <summary>A heart beside the birthday child; it ends off the paper.</summary>
    static readonly Vector2[] heart = [.. Enumerable.Range(0, 17).Select(i => MathF.PI / 2 - i * MathF.Tau / 16).Select(t =>
        new Vector2(1.72f, -0.85f) + 0.03f * new Vector2(16 * MathF.Pow(MathF.Sin(t), 3), 13 * MathF.Cos(t) - 5 * MathF.Cos(2 * t) - 2 * MathF.Cos(3 * t) - MathF.Cos(4 * t))), new(3, -0.4f)];

    readonly Node pointer = new("pointer");
    readonly Tool tool = new() { StaysWhereDropped = true, HeldSize = 1.05f };
    readonly CheckBox check = new();
    readonly Sprite look = new(Look(First));
    readonly Node crumbs = new Node("crumbs") { new Particles(Effects.Crumbs(Paint.Pink) with { StaysBehind = true }) { Order = Shelf.Held - 1 } }.Hidden();
    Pen pen = null!;
    ItemBar bar = null!;
    /// <summary>
    /// Null until the first hint has run, which SuggestColour uses to tell the first from the later
    /// ones.
    /// </summary>
    BarSlot? suggested;

    /// <summary>The pens are large and drift past in an endless bar; otherwise all of them lie there side by side.</summary>
    public bool PensGoRound { get; init; }

    /// <summary>What has been drawn.</summary>
    public Surface Paper { get; } = new(LetterDone.Size.X, LetterDone.Size.Y);

    /// <summary>The very first stroke.</summary>
    public event Action? Started;

    static Picture Look(int kind) => "birthday/letter/pen:" + pens[kind].Name;

    protected override void OnCreate()
    {
        const float Frame = 0.3f;
        // size shrinks or enlarges the bar so that it fills the height of the view. With a length
        // of 1.25 heights it is 0.8; the endless bar is as long as the view is high and keeps size
        // 1.
        float length = PensGoRound ? View.BaseHeight : pens.Length * ItemBar.Step + Frame, size = View.BaseHeight / length;
        bar = new()
        {
            Length = length, IsForTapping = true, Sound = ToolSounds.OfBar("letter_4"), Frame = "cast/ui/bar:teal",
            Goods = new() { Count = pens.Length, Look = kind => new Node("pen") { new Sprite(Look(kind).Trimmed()) } },
        };
        bar.Tapped += slot => Choose(slot.Item);
        pen = new() { Paper = Paper, Color = pens[First].Ink, Width = Line, Rim = Rim, Motif = heart, Noise = "letter_4_marker", IsAtFinger = true, Enough = Begun };
        // The anchor sits on the outer node and the scale on the inner one; the distance from the
        // edge is therefore multiplied by size by hand.
        Add(new Node("bar at the edge") { new Anchor(Edge.Right, -1.1f * size), new SortGroup { Order = Shelf.Menu }, new Node("bar") { bar }.Sized(size).Hidden() });
        Add(new Node("check at the edge") { new Anchor(Edge.BottomRight, -2.9f, 0.85f), new Node("check") { check } });
        pointer.Add(new IdleHint { Every = 3, Show = SuggestColour, TapsAt = Vector2.Zero });
        Add(crumbs);
        Add(pointer.Hidden());
        Add(new Node("pen", 2.75f, -2.1f) { new SortGroup { Order = Shelf.Held }, tool, pen, look, new Capsule(new(0.3f, 0.3f), new(1, 1), 0.4f) }.Hidden());
    }

    public override async Flow Play()
    {
        // The paper is hung into the letter itself and not into this step, so the drawing lies on
        // the letter and moves with it.
        letter.Sketch.Add(new Node("sheet") { Paper });
        Sounds.Play("narr_birthday_76");
        await All(bar.Come(), tool.Come(new(4, 0)));            // some draw at once
        // Untold, it only sets mark, look and pen, without the sound, the squash or the flying
        // cap.
        Choose(First, isTold: false);
        pointer.Active = true;
        // Passes at once if a stroke was already made while bar and pen were coming in.
        await Until(() => pen.HasDrawn);
        pointer.Active = false;
        Started?.Invoke();
        tool.ShowsWay = false;
        check.Come();
        await Until(() => check.IsCheck);
        await All(tool.Leave(new(6, 0)), bar.Leave());
        // Saved only after the check, when pen and bar have left; the step isn't over before that.
        await LetterFile.Instance.Keep(Paper);
    }

    void Choose(int kind, bool isTold = true)
    {
        bar.Mark(kind);
        look.Picture = Look(kind);
        (pen.IsEraser, pen.Color, pen.Width, pen.Noise) = (kind == Eraser, pens[kind].Ink, kind == Eraser ? Rubber : Line, kind == Eraser ? "letter_4_eraser" : "letter_4_marker");
        // From here on only for a tap on the bar. The colour hint has done its work and goes off,
        // while the way to the paper is shown until the first stroke.
        if (!isTold) return;
        (pointer.Active, tool.ShowsWay) = (false, !pen.HasDrawn);
        Sounds.Play("letter_4_marker_change");
        tool.Node.Squash(0.12f);
        // The eraser has no cap to lose.
        if (kind != Eraser) Effects.Play(Cap(pens[kind].Ink), tool.Node.WorldPosition + new Vector2(0.2f, 0.2f));
    }

    /// <summary>Whoever waits with the black pen sees that there are others; a little later also that it draws.</summary>
    Tween SuggestColour()
    {
        // Asked before suggested is set: the first hint finds null and shows only a colour, the
        // second finds a slot and shows the way to draw as well.
        tool.ShowsWay = suggested is not null;
        // Neither the eraser nor the black pen is suggested; of the others it is the one nearest
        // to the middle of the height. If there is none, the pointer itself pulses.
        suggested = bar.Slots.Where(slot => slot.Item is not (Eraser or First)).MinBy(slot => MathF.Abs(slot.Node.WorldPosition.Y));
        return (suggested?.Node ?? pointer).PulseTwice(1.1f);
    }

    protected override void OnUpdate()
    {
        // The slots can drift, so the pointer is set on its slot again in each update.
        if (suggested is not null) pointer.WorldPosition = suggested.Node.WorldPosition;
        if (!tool.IsOn) return;
        // Crumbs fall only while the eraser is held, not when it lies on the paper.
        crumbs.Active = pen.IsEraser && tool.IsHeld;
        crumbs.WorldPosition = tool.Node.WorldPosition;
    }

    /// <summary>It pops off.</summary>
    static Emitter Cap(Color ink) => new()
    {
        Pictures = [new("birthday/letter/cap")], Burst = 1, Life = (0.7f, 0.7f), Angle = (110, 130), Speed = (4, 4.5f), Pull = new(0, -12), Size = (0.7f, 0.7f), Spin = (400, 500), Growth = (1, 1, 1), FadeFrom = 0.7f, Colors = [ink],
    };
}

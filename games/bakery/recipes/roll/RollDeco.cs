/*
 * Carries the baked sheet from its printed stripes to five decorated slices. RollDeco puts the pan
 * on its own table and hands its steps to the base class in the order in which they build on each
 * other: the crusts go and the sheet turns over before cream and fruit are laid on its back, and
 * it is rolled up before it is cut. The steps share one RollSheet, whose state decides what is
 * drawn. What the child picks goes into cake.Data.rollList, from which the slices are drawn later.
 */
namespace Lumipa.Bakery;

/// <summary>All that happens to the baked sheet until five slices lie on their tray.</summary>
public sealed class RollDeco : RecipeStage
{
    /// <summary>The middle of the sheet, between the window and the edge of the table.</summary>
    public static readonly Vector2 Place = new(-0.65f, -0.95f);
    readonly RollPan pan;

    /// <summary>
    /// The knife gets the whole pan, since it drops the crusts and lifts the sheet out. The steps
    /// that work on the sheet afterwards get it alone, as the pan has left the table by then.
    /// </summary>
    public RollDeco(RollPan pan, RollCake cake) : base(
        new RollDecoRoller(pan.Sheet, cake), new RollDecoKnife(pan), new RollDecoKnifeCream(pan.Sheet), new RollDecoFruit(pan.Sheet, cake),
        new RollDecoCream(pan.Sheet), new RollDecoRoll(pan.Sheet), new RollDecoCut(pan.Sheet, cake), new RollDecoTopping(cake))
    {
        this.pan = pan;
        Table = new Node("table", Place.X, Place.Y) { new Node("board", 0, -0.1f) { new Sprite("bakery/recipes/board") } };
    }

    public override async Flow Play()
    {
        // The pan must lie in the middle of the table before the steps begin, because the knife's
        // line and the start of the cream are laid out round Place. Its scale goes back to one, as
        // the pouring step had set it to FromLower.
        pan.Node.MoveInto(Table!, Vector2.Zero, 1);
        (pan.Node.Turn, pan.Inside.Scale) = (0, Vector2.One);
        await base.Play();
    }
}

/// <summary>A roller for each stripe: brought there, it is pushed up, and its pattern stays behind.</summary>
public sealed class RollDecoRoller(RollSheet sheet, RollCake cake) : ChoiceStep("_pattern_select", "roll_roller_coin")
{
    const float Pace = 9;
    static readonly Rect stripe = Rect.Around(Vector2.Zero, new(RollSide.Width, RollSheet.Height));

    protected override string Narration => "narr_bakery_64";

    protected override BarStep Bar { get; } = new FillBar
    {
        Goods = new RecipeGoods(ItemTable.ROLL_DECO_ROLLER, "") { Look = PatternRoller.Make }, Sound = ToolSounds.OfBar("roll_4"), StickSound = "roll_4_sticker_stick", TakesTurns = true,
        Places = () => sheet.Spots.Select(spot => new BarPlace(spot, new Box(RollSide.Width, RollSheet.Height)) { Snaps = false, TakesHeldAfter = 0.35f }),
        Preview = item => new Node("pattern") { new Drawing(stripe, painter => RollSide.Piece(painter, sheet.Pattern(item), RollSide.Length, 0, stripe)) }.Faded(0.45f), Fill = pick => Roll(pick, sheet, cake),
    };

    /// <summary>
    /// Brings the roller to the lower edge of its stripe and lets it be pushed to the upper one,
    /// printing as it goes. The pick is recorded at once, as the slices take their pattern from the
    /// record and not from the sheet.
    /// </summary>
    static async Flow Roll(Pick pick, RollSheet sheet, RollCake cake)
    {
        const float Half = RollSheet.Height / 2;
        cake.Data.rollList[pick.At].patternIndex = pick.Item;
        var (thing, roller) = (pick.Thing, pick.Thing.Find<PatternRoller>()!);
        thing.MoveInto(sheet.Spots[pick.At]);
        thing.ScaleTo(1, 0.2f);
        await thing.MoveTo(new(0, -Half), 0.2f).Ease(OutQuad);
        var push = new Plunger { Goal = new(0, Half), Pace = Pace, Noise = "roll_4_roller" };
        // Way and Print get the same share, so the barrel turns by just the length it has printed.
        // At 0.25 the lowest quarter of the stripe shows the pattern and the rest is still plain.
        push.Moved += share =>
        {
            roller.Way = share * RollSide.Length;
            sheet.Print(pick.At, pick.Item, share);
        };
        thing.Add(new Box(1.7f, 1.5f), push);
        await push.GoOn(new(0, Half));
        Sounds.Play("roll_4_particle_01");
        Effects.Play(Effects.Sparkle(size: 0.8f), thing.WorldPosition);
        thing.PopOut(0.25f).OnDone(thing.Destroy);
    }
}

/// <summary>The knife goes along all four edges; the crusts hop away, and the sheet turns over.</summary>
public sealed class RollDecoKnife(RollPan pan) : RecipeStep("_dough_seperate")
{
    const float Right = RollSheet.Width / 2, Top = RollSheet.Height / 2, Edges = 2 * (RollSheet.Width + RollSheet.Height);
    /// <summary>
    /// A closed line from the lower right corner: right, top, left, bottom. RollPan keeps its
    /// crusts in the same order, so the number of an edge is also the number of its crust. Changing
    /// one order means changing the other.
    /// </summary>
    static readonly Vector2[] corners = [new(Right, -Top), new(Right, Top), new(-Right, Top), new(-Right, -Top), new(Right, -Top)];
    static readonly Curve line = Curve.Straight(corners), lineBack = Curve.Straight([.. corners.Reverse()]);
    static readonly Vector2 aside = new(10, 0);

    readonly Tool knife = new() { Sound = ToolSounds.Of("roll_5_knife"), StaysWhereDropped = true, ShowsWay = true, HeldSize = 1.06f };
    readonly OutlineCut cut = new() { Line = corners, Pace = 0.3f };
    float before;
    int dropped;

    protected override void OnCreate() => Add(new Node("edges", RollDeco.Place.X, RollDeco.Place.Y)
    {
        new Node("line") { new Drawing(RollSheet.Width + 0.4f, RollSheet.Height + 0.4f, Draw) },
        new Node("knife", Right, -Top) { knife, cut, new Box(1.9f, 2.9f) { Offset = new(0.8f, 1.2f) }, new SortGroup { Order = Shelf.Held }, new Sprite("bakery/recipes/knife") }.Hidden(),
    });

    public override async Flow Play()
    {
        await knife.Come(aside);
        await cut.UntilFinished();
        // Not awaited, so the knife leaves while the sheet is already turning.
        Run(knife.Leave(aside));
        await TurnOver();
    }

    protected override void OnUpdate()
    {
        // The noise lasts as long as the share has grown since the last frame, and stops when the
        // knife rests.
        Sounds.Loop("roll_5_knife", cut.Share > before);
        before = cut.Share;
        // Drops at most one crust a frame; if two corners are passed at once, the second crust
        // follows in the next frame. Forwards the crusts fall as 0, 1, 2, 3, backwards as 3, 2, 1,
        // 0. The small allowance lets the last one fall although the sum of the edges may miss 1
        // by a rounding error.
        if (dropped < 4 && cut.Share >= EndOf(dropped) - 0.001f) pan.Drop(cut.IsBackwards ? 3 - dropped++ : dropped++);
    }

    /// <summary>Which share of the way is behind the knife after so many edges.</summary>
    float EndOf(int edge) => Enumerable.Range(0, edge + 1).Sum(i => i % 2 == (cut.IsBackwards ? 1 : 0) ? RollSheet.Height : RollSheet.Width) / Edges;

    void Draw(Painter painter)
    {
        if (cut.Share is 0 or >= 1) return;
        // Takes the starting corner and one more for each finished edge, then the point where the
        // knife is. Just past 0.5 that makes three corners and the point.
        var passed = (cut.IsBackwards ? corners.Reverse() : corners).Take(1 + Enumerable.Range(0, 4).Count(edge => EndOf(edge) <= cut.Share));
        painter.Line([.. passed, (cut.IsBackwards ? lineBack : line).At(cut.Share)], 0.07f, Paint.Plum.Fade(0.55f));
    }

    async Flow TurnOver()
    {
        var sheet = pan.Sheet;
        // The sheet moves from the pan to the table, or it would slide away and be switched off
        // with the pan.
        sheet.Node.MoveInto(pan.Node.Parent!);
        Sounds.Play("roll_5_sheet_spin");
        sheet.Node.JumpTo(Vector2.Zero, 1.3f, 0.8f);
        pan.Node.SlideOut(new(-12, 0), 0.9f).OnDone(() => pan.Node.Active = false);
        // The sheet draws its height as the cosine of Turned: full at 0, edge-on at 0.5, and from
        // then on it shows its back.
        await sheet.Node.Value(0, 1, 0.8f, share => sheet.Turned = share).Ease(InOutQuad);
        Effects.Play(Effects.Puff(size: 1.4f), sheet.Node.ToWorld(new(0, -Top)));
        await sheet.Node.Squash(0.08f);
    }

    protected override void OnDisable() => Sounds.Loop("roll_5_knife", false);
}

/// <summary>Cream is spread all over it.</summary>
public sealed class RollDecoKnifeCream(RollSheet sheet) : RecipeStep("_cream_add")
{
    static readonly Vector2 aside = new(10, 0);
    readonly Surface cream = new("bakery/recipes/roll/cream", hidden: true);
    readonly Tool knife = new() { Sound = ToolSounds.Of("roll_6_knife"), StaysWhereDropped = true, ShowsWay = true, HeldSize = 1.06f };
    /// <summary>
    /// Made in OnCreate, as a field initializer cannot read the field cream.
    /// </summary>
    Painting spreading = null!;

    protected override void OnCreate()
    {
        spreading = new() { Sheets = [cream], Width = 2, Noise = "roll_6_knife" };
        Add(new Node("knife", 3.6f, -1.6f) { knife, spreading, new Box(2.1f, 3.2f) { Offset = new(0.5f, 1) }, new SortGroup { Order = Shelf.Held }, new Sprite("bakery/recipes/roll/spreader") }.Hidden());
    }

    public override async Flow Play()
    {
        var layer = new Node("cream") { cream };
        sheet.Node.Add(layer);
        await knife.Come(aside);
        await spreading.UntilFinished();
        // From here the sheet paints the cream itself, and only as far as it still lies flat, so
        // the cream vanishes into the roll. The layer painted by the child would not shrink with
        // it, and goes in the same moment so that no gap is seen.
        sheet.IsCreamed = true;
        layer.Destroy();
        Effects.Play(Effects.Sparkle(rim: new(RollSheet.Width, RollSheet.Height)), sheet.Node.WorldPosition);
        await knife.Leave(aside);
    }
}

/// <summary>A fruit for each stripe.</summary>
public sealed class RollDecoFruit(RollSheet sheet, RollCake cake) : ChoiceStep("_fruit_select")
{
    const float Up = 0.65f, Lowest = 0.35f, Highest = 1.35f;

    protected override string Narration => "narr_bakery_65";

    protected override BarStep Bar { get; } = new FillBar
    {
        Goods = new RecipeGoods(ItemTable.ROLL_DECO_FRUIT, "bakery/recipes/roll/fruit"), Sound = ToolSounds.OfBar("roll_7"), StickSound = "roll_7_fruit_stick",
        Places = () => sheet.Spots.Select(spot => new BarPlace(spot, new Box(RollSide.Width, RollSheet.Height)) { Snaps = false }),
        Preview = item => new Node("here", 0, Up) { new Sprite(Fruit(item).Silhouette(Paint.Plum)) }.Sized(0.9f).Faded(0.14f),
        Fill = pick => Lay(pick, sheet, cake),
    };

    static Picture Fruit(int item) => "bakery/recipes/roll/fruit:" + ItemTables.NameOf(ItemTable.ROLL_DECO_FRUIT, item);

    /// <summary>
    /// The fruit becomes a node of its own in Filling, because the sheet hides what lies there once
    /// the roll has passed over it.
    /// </summary>
    static async Flow Lay(Pick pick, RollSheet sheet, RollCake cake)
    {
        cake.Data.rollList[pick.At].fruitIndex = pick.Item;
        var fruit = new Node("fruit") { new Sprite(Fruit(pick.Item)) };
        sheet.Filling.Add(fruit);
        (fruit.WorldPosition, fruit.Scale) = (pick.Thing.WorldPosition, pick.Thing.Scale);
        pick.Thing.Destroy();
        fruit.ScaleTo(0.95f, 0.25f);
        // Across, the fruit goes to the middle of its stripe; up and down it stays where it was
        // dropped, within limits. A drop at 2 lands at 1.35, one at -1 at 0.35, which keeps it
        // above the line of cream at -0.5.
        await fruit.JumpTo(new(RollSheet.XOf(pick.At), Math.Clamp(fruit.Position.Y, Lowest, Highest)), 0.4f, 0.25f);           // where the child wants it
        Effects.Play(Effects.Burst(Paint.White, 0.5f), fruit.WorldPosition);
        await fruit.Squash(0.16f);
    }
}

/// <summary>The bag touches the sheet, and a line of cream comes out.</summary>
public sealed class RollDecoCream(RollSheet sheet) : RecipeStep
{
    const int Dollops = 9;
    /// <summary>
    /// Nine dollops 0.68 apart reach from -2.72 to 2.72 round the middle of the sheet.
    /// </summary>
    const float Y = -0.5f, Apart = 0.68f, Each = 0.13f;
    static readonly Vector2 aside = new(10, 0);
    readonly Tool bag = new() { Sound = ToolSounds.Of("roll_8_cream"), ShowsWay = true, HeldSize = 1.08f };
    /// <summary>
    /// Lies where the first dollop will be. It belongs to the step and not to the sheet, so Place
    /// is added here, while the dollops do without it.
    /// </summary>
    readonly Node start = new("start", RollDeco.Place.X - (Dollops - 1) / 2f * Apart, RollDeco.Place.Y + Y);
    SpotTool squeeze = null!;

    protected override void OnCreate()
    {
        squeeze = new() { Spots = [start], Reach = 3.4f, Do = _ => Squeeze() };
        Add(start);
        Add(new Node("bag", 4.6f, -1.6f) { bag, squeeze, new Box(2, 3.2f) { Offset = new(0, 1.5f) }, new SortGroup { Order = Shelf.Held }, new Sprite("bakery/recipes/bag") }.Hidden());
    }

    public override async Flow Play()
    {
        await bag.Come(aside);
        await squeeze.UntilFinished();
        await bag.Leave(aside);
    }

    /// <summary>
    /// The bag moves on by one gap after each dollop, which keeps its tip above the next one; the
    /// line takes about 1.2 seconds. The dollops go into Filling to be rolled in like the fruit.
    /// </summary>
    async Flow Squeeze()
    {
        Sounds.Play("roll_8_cream_squeeze");
        for (int i = 0; i < Dollops; i++)
        {
            var dollop = new Node("cream", (i - (Dollops - 1) / 2f) * Apart, Y) { new Sprite("bakery/recipes/roll/dollop") };
            sheet.Filling.Add(dollop);
            dollop.PopIn(1, 0.25f);
            bag.Node.Squash(0.04f);
            await bag.Node.MoveBy(Apart, 0, Each);
        }
    }
}

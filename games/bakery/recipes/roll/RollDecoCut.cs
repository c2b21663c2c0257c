/*
 * Swaps the finished roll for five real slices, has them cut apart from right to left, and sets
 * them on the tray to be decorated. RollDecoCut moves the cake's own RollSlice components in nodes
 * of its own and at the end puts those nodes on the cake's spots. RollDecoTopping can then find
 * slice and spot under the same number and change them through the cake.
 */
namespace Lumipa.Bakery;

/// <summary>Four cuts from right to left; each slice turns and shows what is inside.</summary>
public sealed class RollDecoCut(RollSheet sheet, RollCake cake) : RecipeStep("_cutting")
{
    const int Cuts = RollSheet.Stripes - 1;
    const float Apart = 2.2f, Size = 0.85f;
    static readonly Vector2 middle = new(RollDeco.Place.X, -1.2f), tray = new(-0.95f, -1);
    static readonly Vector2 aside = new(10, 0);
    readonly Node row = new("slices");
    /// <summary>
    /// Each mark sits on the right edge of its slice, where the next slice begins.
    /// </summary>
    readonly Node[] slices = [.. cake.Slices.Select((s, i) => new Node($"slice {i}", RollSheet.XOf(i), 0) { s })], marks = [.. Enumerable.Range(0, Cuts).Select(i => new Node($"cut {i}", RollSide.Width / 2, 0.75f))];
    readonly Tool knife = new() { Sound = ToolSounds.Of("roll_10_knife"), ShowsWay = true, HeldSize = 1.06f };
    SpotTool cut = null!;

    protected override void OnCreate()
    {
        foreach (var slice in slices.Reverse()) row.Add(slice);             // each covers the cut of the next one
        for (int i = 0; i < Cuts; i++)
        {
            marks[i].Add(new Node("mark") { new Line(0.07f, Paint.White, new(0.14f, 0.2f), new(0.14f, -1.7f)) { Dash = 0.1f } }.Hidden());
            // Mark 0 goes on slice 3, mark 3 on slice 0, so the cuts run from right to left. As
            // children of the slices, the marks move along when these make room.
            slices[Cuts - 1 - i].Add(marks[i]);
        }
        cut = new() { Spots = marks, IsInOrder = true, CatchesUp = true, Reach = 2.6f, Do = Cut };
        Add(row.Hidden());
        Add(new Node("knife", 4.2f, 0) { knife, cut, new Box(1.9f, 2.9f) { Offset = new(0.8f, 1.2f) }, new SortGroup { Order = Shelf.Held }, new Sprite("bakery/recipes/knife") }.Hidden());
    }

    public override async Flow Play()
    {
        // The slices must be drawn from the record before they are shown, as pattern and fruit
        // were picked after they were made. Row and sheet then change places in one statement, at
        // the spot where the roll lies.
        cake.Refresh();
        (row.WorldPosition, row.Active, sheet.Node.Active) = (sheet.Node.ToWorld(sheet.Roll), true, false);
        row.ScaleTo(Size, 0.4f);
        await row.MoveToWorld(middle, 0.4f).Ease(InOutQuad);
        await knife.Come(aside);
        ShowMark(0);
        await cut.UntilFinished();
        await knife.Leave(aside);
        await MoveToTray();
    }

    void ShowMark(int next) { foreach (var (i, mark) in marks.Index()) mark.Find("mark")!.Active = i == next; }

    /// <summary>
    /// Cut 0 frees slice 4, cut 3 frees slice 1. Four cuts make five slices, so the last cut turns
    /// slice 0 as well.
    /// </summary>
    async Flow Cut(int number)
    {
        ShowMark(-1);
        int last = Cuts - number;
        Sounds.Play("roll_10_knife");
        knife.Node.MoveBy(0, -1.5f, 0.25f).Ease(InQuad);
        await Seconds(0.12f);
        foreach (var slice in slices[..(last + 1)]) slice.Squash(0.08f);
        // Both waits together are 0.27 seconds, just longer than the knife's way down, so it has
        // arrived before it is lifted.
        await Seconds(0.15f);
        Effects.Play(Effects.Crumbs(size: 1.2f), slices[last].ToWorld(new(-RollSide.Width / 2, -0.7f)));
        Show(last);
        if (last == 1) Show(0);
        // Slice 2 now opens in the middle, so the two still joined move left to make room.
        if (last == 2) foreach (var slice in slices[..2]) slice.MoveBy(-0.7f, 0, 0.5f).Ease(OutQuad);
        await knife.Node.MoveBy(0, 1.5f, 0.25f);
        // After the last cut this asks for mark 4, which does not exist, so no mark is shown.
        ShowMark(number + 1);
    }

    /// <summary>It makes room, and turns its cut to us.</summary>
    void Show(int slice)
    {
        // Slices 0 to 4 end at -4.4, -2.2, 0, 2.2 and 4.4 within the row.
        slices[slice].MoveTo(new((slice - 2) * Apart, 0), 0.6f).Ease(OutBack);
        slices[slice].Value(0, 1, 0.6f, share => cake.Slices[slice].Turned = share).Ease(OutBack);
    }

    async Flow MoveToTray()
    {
        cake.Node.MoveInto(Node.Parent!, tray, 1.3f);
        cake.Node.Active = true;
        Node.ToFront();                     // the tray goes below the slices
        Sounds.Play("roll_10_plate_appear");
        row.MoveBy(0, 1.7f, 0.6f);
        await cake.Node.SlideIn(new(0, -6));
        await All(Enumerable.Range(0, slices.Length).Select(Hop));
        Sounds.Play("roll_10_rollcake_stick");
        Effects.Play(Effects.Sparkle(rim: new(7, 3)), cake.Node.WorldPosition);
        await Seconds(0.4f);
    }

    async Flow Hop(int i)
    {
        await Seconds(i * 0.12f);
        // From here the slice belongs to the tray, and its scale of 1 is measured by that of the
        // spot.
        slices[i].MoveInto(cake.Spot(i));
        slices[i].ScaleTo(1, 0.6f);
        await slices[i].JumpTo(Vector2.Zero, 1.2f, 0.6f);
        await slices[i].Squash();
    }
}

/// <summary>Slices are decorated as long as the child likes; one is enough.</summary>
public sealed class RollDecoTopping(RollCake cake) : ChoiceStep("_deco", "roll_deco_coin")
{
    protected override string Narration => "narr_bakery_52_roll";

    /// <summary>
    /// SetDeco keeps one item for a slice, so a later pick replaces the earlier one in the record.
    /// </summary>
    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(ItemTable.ROLL_DECO_DECO, "bakery/recipes/roll/deco"), Sound = ToolSounds.OfBar("roll_11"), StickSound = "roll_11_sticker_stick",
        Places = cake.Places, Put = pick => cake.SetDeco(pick.At, pick.Item), Invites = 3, IsEnough = () => true,
    };
}

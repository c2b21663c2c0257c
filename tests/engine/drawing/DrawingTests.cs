using SkiaSharp;
namespace Toybox.Tests;

public class DrawingTests
{
    const string Block = "tests/engine/drawing/block";
    static readonly Color Red = Color.FromHex("#FF0000"), Green = Color.FromHex("#00FF00"), Blue = Color.FromHex("#0000FF"), Empty = Color.FromHex("#FFF1DC");

    /// <summary>The colours a game shows at points of its view.</summary>
    static Color[] Look(Play play, params Vector2[] points)
    {
        using var picture = Shoot(play);
        return points.Select(p => picture.GetPixel((int)(640 + p.X * 100), (int)(360 - p.Y * 100))).Select(c => new Color(c.Red / 255f, c.Green / 255f, c.Blue / 255f)).ToArray();
    }

    static SKBitmap Shoot(Play play)
    {
        string file = Path.GetTempFileName();
        play.Game.Shot(file);
        var picture = SKBitmap.Decode(file);
        File.Delete(file);
        return picture;
    }

    [Fact]
    public void Spots_lie_far_apart_on_a_picture_even_if_it_is_a_ring()
    {
        using var play = Play.Start();
        var spots = Picture.Of(new(4), p => p.Ring(Vector2.Zero, 1.5f, 0.6f, Color.White)).Spots(3, 0.1f);
        Assert.All(spots, p => Assert.InRange(p.Length(), 1.2f, 1.8f));
        Assert.All(spots, p => Assert.Equal(2, spots.Count(other => Vector2.Distance(p, other) > 2)));
    }

    static Drawing Sheet(Color color) => new(1, 1, p => p.Box(new(-0.5f, -0.5f, 1, 1), Color.White)) { Color = color };

    public static TheoryData<string, Node[], Color> Fronts => new()
    {
        { "later in the tree", [new() { Sheet(Red) }, new() { Sheet(Green) }], Green },
        { "depth beats the tree", [new("deep") { Sheet(Red) }, new() { Sheet(Green) }], Red },
        { "depth is handed down", [new("deep") { new Node { Sheet(Red) } }, new() { Sheet(Green) }], Red },
        { "order beats depth", [new("deep") { Sheet(Red) }, new() { With(Sheet(Green), order: 1) }], Green },
        { "group beats order", [new() { With(Sheet(Red), group: Layers.Popup) }, new() { With(Sheet(Green), order: 9) }], Red },
        { "nothing comes between the parts of a group", [new() { new SortGroup(), With(Sheet(Red), order: 9) }, new() { Sheet(Green) }], Green },
        { "nor does the place of the group on its node matter", [new() { With(Sheet(Red), order: 9), new SortGroup() }, new() { Sheet(Green) }], Green },
    };

    static Drawing With(Drawing sheet, int order = 0, int group = 0)
    {
        (sheet.Order, sheet.Group) = (order, group);
        return sheet;
    }

    [Theory, MemberData(nameof(Fronts))]
    public void One_order_says_what_lies_in_front(string rule, Node[] nodes, Color front)
    {
        foreach (var node in nodes) if (node.Name == "deep") node.Depth = 1;
        using var play = Play.With(nodes);
        Assert.True(Look(play, Vector2.Zero)[0] == front, rule);
        var stage = play.Game.Service<Stage>();
        Assert.Equal(front, play.Every<Drawing>().MaxBy(stage.KeyOf)!.Color);
    }

    public static TheoryData<Picture, Color, Color, Color> Variants => new()
    {
        { Block, Red, Red, Red },
        { $"{Block}:blue", Blue, Blue, Blue },
        { $"{Block}#left:blue", Blue, Empty, Empty },
        { new Picture(Block).With("sign", "dot").With("paint", "#0000FF"), Blue, Green, Blue },
        { new Picture($"{Block}#right").Silhouette(Green), Empty, Green, Green },
        { Picture.Of(new(2, 1), p => p.Picture(Block, turn: 180)).Silhouette(Green), Green, Green, Green },
    };

    [Theory, MemberData(nameof(Variants))]
    public void Variants_come_from_one_drawing(Picture picture, Color left, Color middle, Color right)
    {
        using var play = Play.With(new Node { new Sprite(picture) });
        Assert.Equal([left, middle, right], Look(play, new Vector2(-0.8f, 0), new(0.1f, 0), new(0.8f, 0)));
        Assert.Equal(new Vector2(2, 1), picture.Size);
    }

    [Theory]
    [InlineData("tests/engine/drawing/nothing"), InlineData("tests/engine/drawing/broken"), InlineData(Block + ":green"), InlineData(Block + "#middle")]
    public void A_picture_that_cannot_be_shown_gets_a_stand_in_and_is_reported_once(string name)
    {
        var lines = new List<string>();
        using var play = Play.Start(new() { Write = lines.Add });
        play.AllowsMissing = true;
        play.Game.Root.Add(new Node { new Sprite(name), new Node { new Sprite(name) } });
        play.Wait(0.1f);
        Assert.NotEqual(Empty, Look(play, new Vector2(0.4f, 0.3f))[0]);
        Assert.Contains(name, Assert.Single(lines));
        Assert.Single(play.Game.MissingContent);
    }

    [Fact]
    public void Masks_show_things_inside_or_outside_of_shapes()
    {
        var hole = Mask.Circle(0.3f);
        var half = Mask.Box(new Rect(-0.5f, -0.5f, 0.5f, 1));
        using var play = Play.With(
            new Node("a", -3) { hole, Sheet(Red).ShowIn(hole) },
            new Node("b", 0) { Sheet(Red).ShowOutside(hole) },
            new Node("c", 3) { half, new Node("beside", 0.2f) { Sheet(Blue).ShowIn(half) } },
            new Node("d", 3) { new Drawing(1, 1, p => p.Circle(new(0, 0.4f), 0.05f, Green)) });
        Assert.Equal([Red, Empty, Red, Blue, Empty, Green], Look(play, new Vector2(-3, 0), new(-3.4f, 0), new(0.4f, 0), new(2.8f, 0), new(3.1f, 0), new(3, 0.4f)));
    }

    [Fact]
    public void A_mask_that_ends_at_the_edge_of_the_window_does_no_harm()
    {
        var beside = Mask.Box(new Rect(-8, -1, 1.59f, 2));
        using var play = Play.With(new Node { beside, new Drawing(14, 2, p => p.Circle(new(-6.4f, 0), 0.5f, Red)).ShowIn(beside) });
        Assert.Equal([Empty], Look(play, new Vector2(-6.3f, 0)));
    }

    /// <summary>In a layer the drawing library does the work, else we do it ourselves.</summary>
    [Fact]
    public void A_mask_that_hides_nothing_and_a_layer_change_nothing()
    {
        var mask = Mask.Box(40, 40);
        Node begin = new Node { new Drawing(14, 8, p => p.Canvas.SaveLayer()) }.Hidden(), end = new Node { new Drawing(14, 8, p => p.Canvas.Restore()) }.Hidden();
        Sprite[] signs = [.. Enumerable.Range(0, 6).Select(_ => new Sprite(new Picture(Block).With("sign", "dot"))), new(Block)];
        using var play = Play.With(
            new Node { mask },
            begin,
            new Node("turned", -4, 2) { signs[0] }.Turned(30),
            new Node("mirrored", 0, 2) { signs[1] }.Turned(5),
            new Node("tinted and half gone", 4, 2) { signs[2] }.Turned(100),
            new Node("small", -4, -1) { signs[3] }.Sized(0.15f).Turned(10),
            new Node("hardly there", 0, -1) { signs[4] }.Sized(0.00001f),
            new Node("large", 2, -2) { signs[6] }.Sized(3).Turned(-4),
            new Node("at the edge", 6.4f, 3.6f) { signs[5] }.Turned(45),
            end);
        signs[1].Node.Scale = new(-1.4f, 0.7f);
        signs[2].Color = new(1, 0.5f, 1, 0.5f);
        using var free = Shoot(play);
        foreach (var sign in signs) sign.ShowIn(mask);
        Compare();
        foreach (var sign in signs) sign.ShowIn(null);
        begin.Active = end.Active = true;
        Compare();

        void Compare()
        {
            using var other = Shoot(play);
            int different = free.Pixels.Zip(other.Pixels).Count(p => Math.Abs(p.First.Red - p.Second.Red) + Math.Abs(p.First.Green - p.Second.Green) + Math.Abs(p.First.Blue - p.Second.Blue) > 24);
            Assert.InRange(different, 0, 200);      // single ones along the edges
        }
    }

    /// <summary>Without OpenGL it is only copied after some frames.</summary>
    [Fact]
    public void A_large_picture_looks_the_same_as_long_as_it_rests_and_then_moves_on()
    {
        var large = new Node { new Sprite(Block) }.Sized(9).Turned(10);
        using var play = Play.With(large);
        using var screen = SKSurface.Create(new SKImageInfo(1280, 720, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using var seen = new SKBitmap(1280, 720);
        var first = Frame();
        for (int i = 0; i < 5; i++) Assert.InRange(Farthest(first, Frame()), 0, 2);
        large.Turned(12);
        Assert.InRange(Farthest(first, Frame()), 50, 255);

        byte[] Frame()
        {
            play.Game.Service<Stage>().Draw(screen.Canvas, play.Game.View.Shown);
            screen.ReadPixels(seen.Info, seen.GetPixels(), seen.RowBytes, 0, 0);
            return seen.Bytes;
        }
        static int Farthest(byte[] a, byte[] b) => a.Zip(b).Max(p => Math.Abs(p.First - p.Second));
    }

    [Fact]
    public void What_lives_in_a_place_is_seen_once_and_passes_behind_what_is_still()
    {
        using var play = Play.With(new Node { new Backdrop("tests/engine/drawing/place") });
        Assert.Equal([Green, Red, Blue, Blue], Look(play, Vector2.Zero, new(1.7f, 0), new(2.2f, 0), new(3.6f, 0)));
        play.Wait(1);
        Assert.Equal([Red, Green, Blue], Look(play, Vector2.Zero, new(1.7f, 0), new(2.2f, 0)));
        Assert.Equal([Red, Blue], Look(play, new Vector2(0, -0.6f), new(1.7f, -0.6f)));      // it hangs on what has moved
    }

    [Fact]
    public void What_lives_in_a_place_answers_a_touch_where_it_is_now()
    {
        var place = new Backdrop("tests/engine/drawing/place");
        using var play = Play.With(new Node { place });
        Vector2 corner = new(3.98f, 0.38f);
        Assert.Equal(Blue, Look(play, corner)[0]);
        play.Wait(1);
        Assert.False(place.Touch(Vector2.Zero), "the cloud has left");
        Assert.True(place.Touch(new(3.6f, 0)));
        play.Wait(0.08f);
        Assert.Equal(Red, Look(play, corner)[0]);
        play.Wait(1);
        Assert.Equal(Blue, Look(play, corner)[0]);
    }

    [Fact]
    public void A_travelled_place_needs_no_second_picture_where_the_camera_passes_its_middle()
    {
        using var play = Play.With(new Node { new Backdrop("tests/engine/drawing/place") { IsTravelled = true } });
        Camera.Position.X = 1;
        Look(play);
        long bytes = play.Game.Service<Stage>().Rasters.Bytes;
        Camera.Position.X = 0;
        Assert.Equal(Green, Look(play, Vector2.Zero)[0]);
        Assert.Equal(bytes, play.Game.Service<Stage>().Rasters.Bytes);
    }

    [Fact]
    public void A_place_that_the_camera_has_come_near_to_takes_no_more_room_afterwards()
    {
        using var play = Play.With(new Node { new Backdrop("tests/engine/drawing/place") });
        long BytesAt(float near)
        {
            Camera.Node.Scale = new(near);
            for (int i = 0; i < 3; i++)
            {
                play.Wait(5);
                Look(play);
            }
            return play.Game.Service<Stage>().Rasters.Bytes;
        }
        long before = BytesAt(1);
        Assert.True(BytesAt(0.2f) > 4 * before);
        Assert.True(BytesAt(1) < 1.5f * before);
    }

    [Fact]
    public void What_a_puppet_or_a_place_asks_for_in_vain_is_named()
    {
        const string Broken = "tests/engine/drawing/broken";
        using var play = Play.Start();
        play.AllowsMissing = true;
        play.Game.Root.Add(new Node { new Puppet(Broken), new Backdrop(Broken) });
        play.Wait(0.1f);
        Look(play, Vector2.Zero);
        Assert.Contains($"puppet \"{Broken}\" (it has no colour $nocolour)", play.Game.MissingContent);
        Assert.Contains($"movement \"drift 200 4\" ({Broken}#cloud needs: x, y, seconds)", play.Game.MissingContent);
    }

    [Fact]
    public void What_has_shrunk_to_nothing_does_not_hide_the_same_picture_elsewhere()
    {
        using var play = Play.With(new Node("gone", 2, 2) { new Sprite(Block) }.Sized(0), new Node { new Sprite(Block) });
        Assert.Equal(Red, Look(play, new Vector2(-0.8f, 0))[0]);
    }

    [Theory, InlineData(float.NaN), InlineData(1e9f)]
    public void What_lies_nowhere_or_has_no_end_does_no_harm(float size)
    {
        var mask = Mask.Circle(1);
        using var play = Play.With(
            new Node("odd") { mask, new Sprite(Block) }.Sized(size),
            new Node("masked", 3) { Sheet(Red).ShowIn(mask) },
            new Node("beside", -3) { Sheet(Green) });
        Assert.Equal([Green], Look(play, new Vector2(-3, 0)));
    }

    [Fact]
    public void Who_fails_to_draw_is_switched_off_and_the_rest_is_still_seen()
    {
        var lines = new List<string>();
        using var play = new Play(new Game(new() { Write = lines.Add }));
        var broken = new Drawing(1, 1, p => { p.Canvas.SaveLayer(); throw new InvalidOperationException("out of paint"); });
        foreach (var node in new[] { new Node("easel") { broken }, new Node("b", 2) { Sheet(Green) } }) play.Game.Root.Add(node);
        play.Wait(0);
        Assert.Equal([Green], Look(play, new Vector2(2, 0)));
        Assert.False(broken.Enabled);
        Assert.Contains("easel", Assert.Single(lines));
    }

    [Fact]
    public void A_surface_knows_how_much_is_wiped_off_and_shows_what_is_left()
    {
        var dirt = new Surface($"{Block}#left");
        var hidden = new Surface(Block, hidden: true);
        using var play = Play.With(new Node("a", 0, 1) { dirt }, new Node("b", 0, -1) { hidden });
        dirt.Erase(new(-0.5f, 1.2f), new(-0.5f, 1.5f), 0.6f);
        Assert.InRange(dirt.Done, 0.3f, 0.4f);
        hidden.Uncover(new(-1, -1), new(-0.4f, -1), 1);
        Assert.Equal([Empty, Red, Red, Empty], Look(play, new Vector2(-0.5f, 1.4f), new(-0.5f, 0.6f), new(-0.8f, -1), new(0.8f, -1)));
        dirt.Erase(new(-1, 1), new(1, 1), 1.2f);
        Assert.Equal(1, dirt.Done, 0.01f);
        hidden.Uncover(new(-1.535f, -1), new(-1.535f, -1), 1);        // it ends just where the sheet begins
        Assert.Equal(Red, Look(play, new Vector2(-0.8f, -1))[0]);

        hidden.Node.Destroy();
        play.Wait(0);
        hidden.Uncover(new(-1, -1), new(1, -1), 1);      // a hand that still rubs where it was
        hidden.Finish(visible: true);
    }

    [Fact]
    public void The_rest_of_a_picture_comes_to_light_bit_by_bit_but_counts_at_once()
    {
        var hidden = new Surface(Block, hidden: true);
        using var play = Play.With(new Node { hidden });
        hidden.Finish(visible: true, seconds: 1);
        Assert.Equal(1, hidden.Done);
        play.Wait(0.5f);
        Assert.DoesNotContain(Look(play, new Vector2(-0.8f, 0))[0], new[] { Red, Empty });
        play.Wait(0.6f);
        Assert.Equal(Red, Look(play, new Vector2(-0.8f, 0))[0]);
    }

    [Fact]
    public void What_was_kept_of_a_sheet_comes_back_and_counts_as_before()
    {
        var sheet = new Surface(3, 2);
        using var play = Play.With(new Node { sheet });
        sheet.Paint(new(-1, 0), new(-1, 0), 0.8f, Red);
        var (kept, done) = (sheet.Colors, sheet.Done);
        sheet.Paint(new(1, 0), new(1, 0), 0.8f, Green);
        sheet.Colors = kept;
        Assert.Equal([Red, Empty], Look(play, new Vector2(-1, 0), new(1, 0)));
        Assert.Equal(done, sheet.Done, 0.01f);
    }

    [Theory, InlineData(0.5f), InlineData(4)]
    public void A_stroke_is_as_wide_as_it_says_and_has_smooth_edges_however_large_the_sheet_is_shown(float size)
    {
        var sheet = new Surface(8 / size, 6 / size);
        using var play = Play.With(new Node("desk", 1, 0) { new Node("letter") { sheet }.Sized(size) }.Turned(30));
        sheet.Paint(new(-1, 0), new(1, 0), 1, Red);
        Assert.Equal([Red, Empty, Red, Empty], Look(play, new Vector2(0, 0.4f), new(0, 0.6f), new(1.4f, 0), new(1.6f, 0)));
        Assert.InRange(Look(play, [.. Enumerable.Range(40, 20).Select(y => new Vector2(0, y / 100f))]).Distinct().Count(), 2 + size, 12);
    }

    [Fact]
    public void A_brush_leaves_the_same_traces_however_slowly_the_hand_moves()
    {
        Surface quick = new(3, 2), slow = new(3, 2);
        using var play = Play.With(new Node("a", -3) { quick }, new Node("b", 3) { slow });
        quick.Paint(new(-4, 0), new(-2, 0), 1, Red, $"{Block}#left");
        for (int i = 0; i < 40; i++) slow.Paint(new(2 + i * 0.05f, 0), new(2 + (i + 1) * 0.05f, 0), 1, Red, $"{Block}#left");
        var points = Enumerable.Range(0, 60).Select(i => new Vector2(i / 20f - 1.5f, i % 7 * 0.1f)).ToArray();
        var seen = Look(play, [.. points.Select(p => p + new Vector2(-3, 0))]);
        Assert.Equal(seen, Look(play, [.. points.Select(p => p + new Vector2(3, 0))]));
        Assert.True(seen.Contains(Red) && seen.Contains(Empty));
        Assert.Equal(quick.Done, slow.Done, 0.02f);

        quick.Node.Destroy();
        play.Wait(0);
        quick.Paint(new(-2, 0), new(-4, 0), 1, Red, $"{Block}#left");      // a hand that still paints where it was
    }

    [Fact]
    public void Text_wraps_and_shrinks_until_it_fits_its_box()
    {
        var label = new Label("The little ones have eaten all the cookies, every single one", 0.6f) { Width = 3, Height = 1 };
        using var play = Play.With(new Node { label });
        Assert.True(label.Area.Width <= 3.01f && label.Area.Height <= 1.01f, $"{label.Area}");
        label.Text = "";
        Look(play);
    }

    [Fact]
    public void An_address_without_a_space_is_parted_and_stays_as_large()
    {
        var label = new Label("https://" + new string('a', 80), 0.4f) { Width = 3 };
        using var play = Play.With(new Node { label });
        Assert.True(label.Area.Width <= 3.01f && label.Area.Height > 1, $"{label.Area}");
    }

    [Fact]
    public void What_is_anchored_keeps_its_distance_from_the_edge_wherever_the_camera_looks()
    {
        var button = new Node("home") { new Anchor(Edge.TopRight, -1, -1) };
        using var play = Play.With(button);
        Assert.Equal(new Vector2(5.4f, 2.6f), button.Position);
        play.Game.View.Resize(1024, 768);
        static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.001f;
        Assert.Equal(new Vector2(5.4f, 3.8f), button.Position, Near);
        (Camera.Position, Camera.Node.Scale, Camera.Node.Turn) = (new(30, 2), new(0.5f), 20);
        play.Wait(0);
        Assert.Equal(new Vector2(5.4f, 3.8f), Camera.Node.ToLocal(button.WorldPosition), Near);
        Assert.Equal((0.5f, 20f), (button.Scale.X, button.Turn));
    }

    [Fact]
    public void Pictures_of_a_scene_go_when_it_is_left()
    {
        using var play = Play.Open("test.drawing.full");
        var rasters = play.Game.Service<Stage>().Rasters;
        Look(play);
        long full = rasters.Bytes;
        Camera.Node.MoveTo(50, 0, 9);
        play.Wait(1);
        play.Go("test.drawing.empty");
        Look(play);
        Assert.Equal((true, 0), (full > 0, rasters.Bytes));
        play.Go("test.drawing.full");
        play.Wait(0.1f);
        Assert.Equal(Red, Look(play, Vector2.Zero)[0]);      // the camera is back at its origin, too
        Assert.Equal(full, rasters.Bytes);
    }

    [Scene("test.drawing.full")]
    sealed class FullScene : Scene { protected override void Build() => Add(new Node { new Sprite(Block) }); }

    [Scene("test.drawing.empty")]
    sealed class EmptyScene : Scene { protected override void Build() { } }
}

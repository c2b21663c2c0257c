namespace Toybox.Tests;

public class ShapeTests
{
    sealed class Flea : Component;

    [Fact]
    public void Contacts_come_once_also_for_a_quick_hand_and_end_when_one_is_switched_off()
    {
        var diary = new List<string>();
        var net = new Circle(0.3f);
        var box = new Box(0.4f, 3);
        Node hand = new("hand", -5, 0) { net }, flea = new("flea") { new Flea(), new Node("belly") { box } };
        var play = Play.With(hand, flea);
        net.On<Flea>(_ => diary.Add("flea"));
        net.Left += _ => diary.Add("left");
        play.Wait(0);
        hand.Position.X = 5;      // within one frame, right through it
        play.Wait(0);
        Assert.Equal(["flea"], diary);
        play.Wait(0);
        hand.Position.X = 0;
        play.Wait(0.1f);
        box.Enabled = false;
        Assert.Equal(["flea", "left", "flea", "left"], diary);
    }

    [Theory]
    [InlineData(-5, 0, 10, 1)]          // a ball is thrown right through a net that stands still
    [InlineData(-1.5f, 10, 10, 0)]      // both are carried along, side by side
    public void Only_how_two_shapes_move_against_each_other_counts(float from, float net, float ball, int catches)
    {
        int caught = 0;
        var area = new Circle(0.3f);
        Node one = new("net") { area }, other = new("ball", from, 0) { new Flea(), new Circle(0.3f) };
        using var play = Play.With(one, other);
        area.On<Flea>(_ => caught++);
        play.Wait(0);
        (one.Position.X, other.Position.X) = (net, from + ball);
        play.Wait(0);
        Assert.Equal(catches, caught);
    }

    [Fact]
    public void In_a_crowd_each_hears_of_all_it_touches_in_the_order_of_the_tree()
    {
        var dice = new Random(7);
        var heard = new List<string>();
        var crowd = Enumerable.Range(0, 80).Select(i => new Node($"{i}", dice.NextSingle() * 12, dice.NextSingle() * 8) { i % 20 == 0 ? new Box(9, 0.2f) : new Circle(0.5f) }).ToArray();
        var shapes = crowd.Select(n => n.Need<Shape>()).ToArray();
        foreach (var shape in shapes.Where((_, i) => i % 3 > 0))
        {
            shape.Entered += other => heard.Add($"{shape.Node.Name} {other.Node.Name}");
            shape.Stayed += other => heard.Add($"{shape.Node.Name} {other.Node.Name}");
        }
        using var play = Play.With(crowd);
        for (int frame = 0; frame < 30; frame++)
        {
            foreach (var node in crowd) node.Position += new Vector2(dice.NextSingle() - 0.5f, dice.NextSingle() - 0.5f) / 8;
            heard.Clear();
            play.Wait(0);
            var touched = shapes.Where((_, i) => i % 3 > 0).SelectMany(a => shapes.Where(b => b != a && a.Overlaps(b)).Select(b => $"{a.Node.Name} {b.Node.Name}"));
            Assert.Equal(touched, heard);
        }
    }

    [Fact]
    public void Shapes_follow_size_and_turn_and_may_have_dents()
    {
        var box = new Box(2, 1) { Offset = new(1, 0) };
        var corner = new Polygon(new(0, 0), new(3, 0), new(3, 1), new(1, 1), new(1, 3), new(0, 3));
        Node turned = new("turned", 0, 10) { box }, dented = new("dented", -20, 0) { corner };
        (turned.Turn, turned.Scale) = (90, new(2));
        var play = Play.With(turned, dented);
        Assert.True(box.Contains(new(0, 13.9f)) && !box.Contains(new(0, 9.5f)) && box.Contains(new(0, 9.5f), reach: 0.6f));
        Assert.True(corner.Contains(new(-19.5f, 2.5f)) && !corner.Contains(new(-18, 2)));
        Assert.Same(corner, World.At<Polygon>(new(-18.5f, 1.4f), reach: 0.5f));
        Assert.Null(World.At<Polygon>(new(-18.5f, 2), reach: 0.4f));
        play.Dispose();
    }

    public static TheoryData<string, Shape, float> Falling => new()
    {
        { "ball", new Circle(0.5f), 0.5f },
        { "box", new Box(1, 1), 0.5f },
        { "capsule", new Capsule(new(-0.5f, 0), new(0.5f, 0), 0.3f), 0.3f },
        { "bowl", new Polygon(new(-1, -0.5f), new(1, -0.5f), new(1, 0.5f), new(0.8f, 0.5f), new(0.8f, -0.3f), new(-0.8f, -0.3f), new(-0.8f, 0.5f), new(-1, 0.5f)), 0.5f },
    };

    [Theory, MemberData(nameof(Falling))]
    public void What_falls_comes_to_rest_on_the_floor(string what, Shape shape, float height)
    {
        var thing = new Node(what, 0, 3) { shape, new Body() };
        var floor = new Node("floor", 0, -2) { new Box(10, 1), new Body { IsStill = true } };
        int bumps = 0;
        floor.Need<Box>().On<Body>(_ => bumps++);
        using var play = Play.With(thing, floor);
        play.Wait(4);
        Assert.True(bumps > 0);
        Assert.Equal(height - 1.5f, thing.Position.Y, 0.05);
    }

    [Fact]
    public void What_is_thrown_while_it_pops_in_flies_and_lands()
    {
        var gift = new Node("gift", 0, -1) { new Box(1, 1), new Body { Velocity = new(2, 6), Bounce = 0 } }.Sized(0);
        var floor = new Node("floor", 0, -2) { new Box(20, 1), new Body { IsStill = true } };
        using var play = Play.With(gift, floor);
        gift.ScaleTo(1, 0.2f);
        play.Wait(0.5f);
        Assert.Equal(new Vector2(1, 0.5f), gift.Position, (a, b) => Vector2.Distance(a, b) < 0.2f);
        play.Wait(3);
        Assert.Equal(-1, gift.Position.Y, 0.05);
    }

    [Fact]
    public void What_weighs_nothing_floats_and_comes_to_rest_where_it_was_pushed()
    {
        var chip = new Body { Weight = 0, Drag = 3, Velocity = new(2, 0) };
        using var play = Play.With(new Node("chip") { new Circle(0.2f), chip });
        play.Wait(4);
        Assert.True(chip.Position.X is > 0.4f and < 1 && Math.Abs(chip.Position.Y) < 0.01f, chip.Position.ToString());
        Assert.True(chip.Velocity.Length() < 0.01f);
    }
}

using Purlo.Module;
namespace PlayKit.Tests;

/// <summary>The pieces beside the tool itself: who brings it, what it works on, what a child turns, sews and counts.</summary>
public class PieceTests
{
    static Tool Tool(string name, out Node node, params Component[] parts)
    {
        var tool = new Tool();
        node = new Node(name) { new Circle(0.5f), tool };
        foreach (var part in parts) node.Add(part);
        return tool;
    }

    [Fact]
    public void The_hand_brings_a_tool_takes_it_back_when_it_missed_and_sinks_while_it_is_used()
    {
        var hand = new SupportHand { Height = -1 };
        var needle = Tool("needle", out var node);
        var goal = new Node("goal", 3, 2) { new Circle(0.5f), new DropTarget() };
        using var play = Play.With(new Node("hand") { hand }, goal, new Node("tools") { node.Sized(0.6f).Hidden() });
        hand.Run(hand.In(needle));
        play.Press(needle);
        Assert.Equal(new Vector2(0.6f), needle.Size);
        Assert.True(node.Index > hand.Node.Index, "the hand covers what the child has just taken");
        play.Move(new(-3, 1));
        play.Wait(1);
        Assert.True(hand.Node.Position.Y < -8);
        node.Turn = 60;
        play.Release();
        float highest = 0;
        play.Until(() => { highest = Math.Max(highest, node.WorldPosition.Y); return needle.IsReady; });
        Assert.InRange(highest, 1, 2);
        Assert.Equal((-1, 0), (node.WorldPosition.Y, node.WorldTurn));
        play.Drag(needle, goal.Position);
        play.Wait(1);
        Assert.Equal(goal.Position, needle.Node.WorldPosition);
    }

    [Fact]
    public void Who_does_nothing_is_shown_where_the_tool_is_needed()
    {
        var hand = new SupportHand { Height = -1 };
        var needle = Tool("needle", out var node);
        var goal = new Node("goal", 3, 2) { new Circle(0.5f), new DropTarget() };
        using var play = Play.With(new Node("hand") { hand }, goal, new Node("tools") { node });
        hand.Run(hand.In(needle));
        play.Until(() => play.Every<HandsGuideDrag>().Any(), "the way is shown");
        Assert.Equal(goal.Position, play.The<HandsGuideDrag>().endSpot.WorldPosition);
        play.Press(needle);
        play.Wait(0.1f);
        Assert.Empty(play.Every<HandsGuideDrag>());
    }

    [Fact]
    public void The_box_swallows_what_is_dropped_into_it_only_while_it_is_up()
    {
        var box = new TrashBox { Height = -2 };
        var rag = Tool("rag", out var node);
        using var play = Play.With(new Node("box", 2, 0) { box }, node);
        rag.IsReady = true;
        play.Drag(rag, new Vector2(2, -2));
        play.Wait(1);
        Assert.Equal(Vector2.Zero, rag.Position);
        box.Run(box.Come());
        box.Run(box.ThrowTrash(rag));
        play.Wait(1);
        play.Drag(rag, new Vector2(2, -2));
        play.Wait(1);
        Assert.False(rag.IsOn);
    }

    [Fact]
    public void The_box_waits_for_what_still_lies_somewhere_else()
    {
        var box = new TrashBox { Height = -2 };
        var rag = Tool("rag", out var node);
        var shelf = new Node("shelf", -3, 0) { new Circle(0.5f), new DropTarget() };
        using var play = Play.With(new Node("box", 2, 0) { box }, shelf, node);
        rag.IsReady = true;
        play.Drag(rag, shelf.Position);
        box.Run(box.Come());
        box.Run(box.ThrowTrash(rag));
        play.Wait(2);
        Assert.True(rag.IsOn);
    }

    [Fact]
    public void While_a_close_up_is_open_only_what_lies_in_it_or_before_it_is_touched()
    {
        var popup = new CloseUp { Back = "cast/things/closeup" };
        UserInput Thing(string name, Node parent, float x)
        {
            var input = new UserInput { useClick = true };
            parent.Add(new Node(name, x, 0) { new Circle(0.5f), input });
            return input;
        }
        Node scene = new("scene"), place = new("popup") { popup };
        UserInput behind = Thing("behind", scene, -2), inside = Thing("inside", popup.Inside, 0);
        scene.Add(place);
        var before = Thing("before", scene, 2);
        before.Node.Add(new Sprite("cast/ui/star"));
        using var play = Play.With(scene);
        bool[] Touchable() => [.. new[] { behind, inside, before }.Select(i => i.IsOn && InputManager.Instance.CanTouch(i))];
        Assert.Equal([true, false, true], Touchable());
        popup.Run(popup.Come());
        play.Wait(1);
        Assert.Equal([false, true, true], Touchable());
        popup.Run(popup.Leave());
        play.Wait(1);
        Assert.Equal([true, false, true], Touchable());
    }

    [Fact]
    public void A_gauge_lights_its_marks_one_by_one_and_tells_once_that_it_is_full()
    {
        var gauge = new Gauge { gaugeMax = 5, Marks = [2, 4, 5] };
        var told = new List<int>();
        gauge.Reached += told.Add;
        using var play = Play.With(new Node("gauge") { gauge });
        foreach (float more in new[] { 1, 3.5f, 0.1f, 1, 1 }) { gauge.FillGauge(more); play.Wait(0.7f); }
        Assert.Equal([0, 1, -1], told);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_sheet_is_worked_only_under_the_hand_and_finishes_itself_near_the_end(bool uncovers)
    {
        var sheet = new Surface(Picture.Of(new(3, 2), p => p.Box(Rect.Around(Vector2.Zero, new(3, 2)), Color.White)), hidden: uncovers);
        var painting = uncovers ? new Painting { Sheets = [sheet], Width = 1 } : new Scratch { Sheets = [sheet], Width = 1 };
        var brush = Tool("brush", out var node, painting);
        int finished = 0;
        painting.onPaintComplete += _ => finished++;
        using var play = Play.With(new Node("sheet") { sheet }, node);
        node.Position = new(-3, 2);
        brush.IsReady = true;
        play.Press(brush);
        play.Move(new(3, 2));
        Assert.Equal(0, sheet.Done);
        foreach (float y in new[] { 0.6f, 0, -0.6f })
        {
            Assert.True(sheet.Done < 0.85f);
            play.Move(new(-2, y));
            play.Move(new(2, y));
        }
        Assert.Equal((1f, 1), (sheet.Done, finished));
    }

    [Fact]
    public void Who_stops_before_all_is_wiped_is_shown_what_is_left()
    {
        var sheet = new Surface(Picture.Of(new(6, 1), p => p.Box(Rect.Around(Vector2.Zero, new(6, 1)), Color.White)));
        var sponge = Tool("sponge", out var node, new Scratch { Sheets = [sheet], Width = 2, Tip = new Node("tip", 0, 1) });
        using var play = Play.With(new Node("sheet", 0, 1) { sheet }, node);
        (sponge.ShowsWay, sponge.IsReady) = (true, true);
        play.Press(sponge);
        play.Move(new(-4, 0));
        play.Move(new(1, 0));
        play.Release();
        play.Until(() => play.Every<HandsGuideDrag>().Any(), "the way is shown");
        Assert.True(Vector2.Distance(new(2.5f, 0), play.The<HandsGuideDrag>().endSpot.WorldPosition) < 0.2f);
    }

    [Fact]
    public void A_plunger_goes_only_forwards_and_never_faster_than_its_pace()
    {
        var plunger = new Plunger { Goal = new(0, -2), Pace = 1 };
        using var play = Play.With(new Node("plunger") { new Circle(0.5f), plunger });
        play.Press(plunger);
        play.Move(new(3, 0));
        play.Move(new(3, 3));
        Assert.Equal(0, plunger.Share, 0.05);
        play.Move(new(3, 0), 1);
        Assert.Equal(0.5f, plunger.Share, 0.05);
        play.Move(new(3, -3), 0.9f);
        Assert.False(plunger.IsReached);
        play.Release();                     // nearly there is there
        Assert.True(plunger.IsReached);
    }

    [Theory, InlineData(0, true), InlineData(1, false)]
    public void A_tap_moves_a_plunger_on_but_a_pull_the_wrong_way_does_not(float up, bool moves)
    {
        var plunger = new Plunger { Goal = new(0, -2) };
        using var play = Play.With(new Node("plunger") { new Circle(0.5f), plunger });
        play.Drag(plunger, new Vector2(0, up));
        play.Wait(0.5f);
        Assert.Equal(moves, plunger.Share > 0);
    }

    [Fact]
    public void A_plunger_has_further_ways_and_a_finger_that_is_still_down_goes_on()
    {
        var plunger = new Plunger { Goal = new(0, -2), Pace = 2 };
        using var play = Play.With(new Node("plunger") { new Circle(0.5f), plunger });
        play.Press(plunger);
        play.Move(new(0, -2), 0.1f);
        play.Wait(1);                               // it comes after a hand that rests ahead of it
        Assert.True(plunger.IsReached);
        var way = plunger.Run(plunger.GoOn(new(0, -1), pace: 4));
        play.Wait(0.05f);
        Assert.Equal((-2, false), (plunger.Position.Y, way.IsEnded));
        play.Move(new(0, 1), 0.5f);
        play.Wait(0.5f);
        Assert.Equal((-1, true), (plunger.Position.Y, way.IsEnded));
    }

    [Theory]
    [InlineData(0.95f, true)]               // nearly done is done
    [InlineData(0.6f, false)]
    public void A_dial_never_turns_back_and_helps_at_the_end(float share, bool isTurned)
    {
        var dial = new Dial();
        using var play = Play.With(new Node("dial") { new Circle(1), dial });
        var turned = dial.Run(dial.UntilTurned());
        play.Press(new Vector2(0, 0.8f));
        var (sin, cos) = MathF.SinCos(share * MathF.PI / 2);
        play.Move(new Vector2(sin, cos) * 0.8f, 0.3f);
        play.Move(new(0, 0.8f));
        Assert.Equal(-90 * share, dial.Node.Turn, 0.1);
        play.Release();
        play.Wait(0.1f);
        Assert.Equal(isTurned, turned.IsEnded);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_knob_may_be_pulled_down_instead_of_turned(bool can)
    {
        var knob = new Dial { CanBePulledDown = can };
        using var play = Play.With(new Node("knob") { new Circle(1), knob });
        var turned = knob.Run(knob.UntilTurned());
        play.Press(new Vector2(0, 0.8f));
        play.Move(new(0, -0.8f));
        play.Release();
        play.Wait(1);
        Assert.Equal(can, turned.IsEnded);
    }

    [Fact]
    public void Each_new_touch_of_a_spot_counts_once_however_quick_the_hand_is()
    {
        var spot = new DabSpot { Times = 3, Rest = 0.5f };
        var tip = new Circle(0.3f);
        var dab = new Dab { Tip = tip, Spots = [spot] };
        var swab = Tool("swab", out var node, dab);
        node.Add(new Node("tip") { tip });
        using var play = Play.With(new Node("spot", 2, 0) { new Circle(0.3f), spot }, node);
        swab.IsReady = true;
        play.Press(swab);
        play.Move(new(2, 0));
        play.Wait(2);
        Assert.Equal(1, spot.Count);
        for (int i = 0; i < 2; i++)                 // the second touch comes while the spot still rests
        {
            play.Move(new(1, 0), 0.1f);
            play.Move(new(2, 0), 0.1f);
        }
        Assert.Equal(2, spot.Count);
        play.Wait(0.5f);
        Assert.True(dab.IsFinished);
    }

    [Fact]
    public void As_many_come_as_there_are_and_never_two_at_one_place()
    {
        var places = Enumerable.Range(0, 6).Select(i => new Vector2(i, 0)).ToArray();
        var shown = new List<Node>();
        PopUps fleas = new() { Places = places, Make = i => { var n = new Node($"{i}"); shown.Add(n); return n; }, AtOnce = 4, InAll = 15 };
        using var play = Play.With(new Node("fur") { fleas });
        fleas.Begin();
        while (shown.Count > 0)
        {
            Assert.Equal(shown.Count, shown.Select(n => n.Position).Distinct().Count());
            shown[0].Position = fleas.Change(shown[0]);
            var caught = shown[0];
            shown.RemoveAt(0);
            caught.Position.X += 1.4f;              // in the middle of a jump
            fleas.Leave(caught);
        }
        Assert.Equal(15, fleas.Come);
    }

    [Fact]
    public void Told_that_it_is_enough_those_who_are_there_go_and_nobody_comes_any_more()
    {
        PopUps germs = new() { Places = [new(-1, 0), new(0, 0), new(1, 0)], Make = i => new Node($"{i}"), AtOnce = 2 };
        using var play = Play.With(new Node("throat") { germs });
        germs.Begin();
        var caught = germs.There.First();
        germs.Run(germs.End());
        germs.Leave(caught);                        // the last one was just being caught
        play.Wait(0.5f);
        Assert.Equal((2, 0), (germs.Come, germs.Node.Children.Count));
    }

    [Fact]
    public void Nuts_that_are_tipped_into_a_pot_leave_one_after_the_other_and_all_stay_in_it()
    {
        static Node Wall(float x, float y, float width, float height) => new("wall", x, y) { new Box(width, height), new Body { IsStill = true } };
        var nuts = Enumerable.Range(0, 20).Select(i => new Node($"nut {i}") { new Circle(0.15f), new Body { Enabled = false } }).ToArray();
        var pouring = new Pouring { Lip = new(0, 1), Things = nuts };
        var pot = new Node("pot");
        using var play = Play.With(Wall(0, -2.5f, 6, 1), Wall(-2, -1, 1, 3), Wall(2, -1, 1, 3), pot, new Node("bag", 3, 2) { pouring });
        var tipping = pouring.Run(pouring.Into(pot, new(0, -1)));
        play.Until(() => nuts.Count(n => n.Parent is not null) is > 4 and < 16, "some have left, others not");
        play.Until(() => tipping.IsEnded);
        play.Wait(2);
        Assert.All(nuts, n => Assert.True(Math.Abs(n.WorldPosition.X) < 1.5f && n.WorldPosition.Y is > -2 and < 0.5f, $"{n} lies at {n.WorldPosition}"));
    }

    [Fact]
    public void The_developers_menu_can_be_dragged_to_another_corner_and_opens_inwards()
    {
        int helped = 0;
        var menu = new Node("helpers") { new Anchor(Edge.TopLeft, 2, -0.5f), new HelperMenu([("cast/ui/coin", () => helped++), ("cast/ui/star", () => helped++)]) };
        using var play = Play.With(menu);
        var buttons = menu.All<CustomUIButton>().ToArray();
        play.Drag(buttons[0], new Vector2(4, -2));
        play.Wait(1.2f);
        Assert.Equal(play.Game.View.At(Edge.BottomRight, -0.5f, 0.5f), buttons[0].Node.WorldPosition);
        Assert.False(buttons[1].Node.IsShown);
        play.Tap(buttons[0]);
        play.Wait(0.2f);
        foreach (var button in buttons[1..]) play.Tap(button);
        Assert.Equal(2, helped);
    }
}

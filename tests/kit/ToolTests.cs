using Purlo.Module;
namespace PlayKit.Tests;

public class ToolTests
{
    static Node Thing(string name, float x, float y, params Component[] parts)
    {
        var node = new Node(name, x, y) { new Circle(0.5f) };
        foreach (var part in parts) node.Add(part);
        return node;
    }

    static void Until(Play play, Component actor, Func<Flow> flow)
    {
        bool done = false;
        async Flow Watched() { await flow(); done = true; }
        actor.Run(Watched());
        play.Until(() => done);
    }

    [Fact]
    public void A_whisk_mixes_only_while_the_hand_moves_in_the_bowl()
    {
        var spot = new RubSpot { Seconds = 4 };
        var whisk = new Tool();
        var rub = new Rub { Spots = [spot] };
        using var play = Play.With(Thing("bowl", 0, 0, spot), Thing("whisk", 3, 0, whisk, rub));
        whisk.IsReady = true;
        play.Press(whisk);
        play.Wait(1);
        play.RubOn(1, new(3, 2));
        Assert.Equal(0, rub.Done);
        play.Move(new(0, 0));
        float before = rub.Done;
        play.RubOn(2, Vector2.Zero, 0.4f);
        play.Wait(3);
        Assert.Equal(2, rub.Done - before, 0.1);
        for (int i = 0; i < 35; i++)                                // a slow mouse: 20 times a second
        {
            play.Game.Pointer.Move(new(i % 2 * 0.3f, 0));
            play.Wait(0.05f);
        }
        Assert.InRange(rub.Share, 0.92f, 0.97f);
        play.Release();                     // nearly done is done
        Assert.True(rub.IsFinished);
    }

    [Fact]
    public void A_tool_at_the_edge_of_its_room_works_on_while_the_hand_moves()
    {
        var dough = new RubSpot { Seconds = 1 };
        var pin = new Tool { Room = new Box(2, 2) };
        using var play = Play.With(new Node("room") { pin.Room }, Thing("dough", 0, 0, dough), Thing("pin", 0, 0, pin, new Rub { Spots = [dough] }));
        pin.IsReady = true;
        play.Press(pin);
        play.Move(new(3, 0), 0);
        play.Move(new(5, 0), 1);
        Assert.True(dough.IsFinished);
    }

    [Fact]
    public void A_button_that_is_to_be_held_stops_when_the_finger_slides_off_until_it_is_pressed_again()
    {
        var power = new PowerButton { IsToBeHeld = true };
        using var play = Play.With(new Node("power") { power });
        power.IsReady = true;
        play.Press(Vector2.Zero);
        play.Wait(2);
        Assert.True(power.IsRunning);
        play.Move(new(3, 0));
        play.Move(Vector2.Zero);
        play.Wait(1);
        Assert.False(power.IsRunning);
        play.Release();
        play.Press(Vector2.Zero);
        Assert.True(power.IsRunning);
    }

    [Fact]
    public void What_is_taken_from_the_table_lies_in_front_of_it_until_it_is_home()
    {
        var egg = new Tool { ComesToFront = true };
        using var play = Play.With(Thing("egg", 0, 0, egg));
        egg.IsReady = true;
        play.Press(egg);
        play.Move(new(2, 0));
        Assert.Equal(Shelf.Held, egg.Node.Get<SortGroup>()!.Order);
        play.Release();
        play.Wait(1);
        Assert.Equal(Shelf.Scene, egg.Node.Get<SortGroup>()!.Order);
    }

    [Fact]
    public void What_is_done_may_bring_the_next_thing_to_do()
    {
        RubSpot one = new() { Seconds = 1 }, two = new() { Seconds = 1 }, three = new() { Seconds = 1 };
        List<RubSpot> spots = [one];
        one.Finished += () => spots.Add(two);
        two.Finished += () => spots.Add(three);
        var spray = new Tool();
        using var play = Play.With(Thing("flea", 0, 0, one), Thing("flea", 0, 0, two), Thing("flea", 0, 0, three), Thing("spray", 0, 0, spray, new Rub { Spots = spots, WorksWhileStill = true }));
        spray.IsReady = true;
        play.Press(spray);
        play.Wait(1.95f);
        Assert.Equal((true, false), (one.IsFinished, two.IsFinished));
        play.Release();                     // nearly done is done
        Assert.Equal((true, false), (two.IsFinished, three.IsFinished));
    }

    [Theory]
    [InlineData(0.9f, 0.3f, "near")]        // snaps, though let go beside it
    [InlineData(1.6f, 0, "near")]           // between two: the nearer one
    [InlineData(2.6f, 0, "far")]
    [InlineData(-5, 2, null)]               // missed: hops home
    public void A_tool_lands_on_the_nearest_target_or_goes_home(float x, float y, string? goal)
    {
        var tool = new Tool();
        DropTarget near = new(), far = new(), wrong = new() { Wants = _ => false };
        using var play = Play.With(Thing("near", 1, 0, near), Thing("far", 3, 0, far), Thing("wrong", x, y, wrong), Thing("tool", 0, -3, tool));
        DropTarget? landed = null;
        tool.Landed += t => landed = t;
        tool.IsReady = true;
        play.Drag(tool, new Vector2(x, y));
        play.Wait(1);
        Assert.Equal(goal, landed?.Node.Name);
        Assert.Equal(goal is null, tool.IsReady);
        Assert.True(Vector2.Distance(tool.Node.Position, landed?.Place ?? tool.returnPos) < 0.001f);
    }

    [Theory, InlineData(0, true), InlineData(0.5f, false)]
    public void What_is_thrown_over_its_goal_lands_there_but_not_what_was_carried_past(float waits, bool lands)
    {
        var ball = new Tool();
        using var play = Play.With(Thing("basket", 0, 0, new DropTarget()), Thing("ball", -4, 0, ball));
        ball.IsReady = true;
        play.Press(ball);
        play.Move(new(3, 0), 0.3f);
        play.Wait(waits);
        play.Release();
        play.Wait(1);
        Assert.Equal(lands, ball.LiesOn is not null);
    }

    [Fact]
    public void A_place_may_take_what_is_still_held_over_it_but_not_what_only_passes()
    {
        var bowl = new Tool();
        DropTarget one = new() { TakesHeldAfter = 0.4f }, other = new() { TakesHeldAfter = 0.4f };
        using var play = Play.With(Thing("one", -2, 0, one), Thing("other", 2, 0, other), Thing("bowl", -5, 0, bowl));
        bowl.IsReady = true;
        play.Press(bowl);
        play.Move(new(2, 0), 1);
        Assert.Null(bowl.LiesOn);
        play.Wait(0.7f);
        Assert.Equal((other, false), (bowl.LiesOn, bowl.IsHeld));
    }

    [Fact]
    public void A_place_for_one_thing_is_free_again_when_that_is_taken_away()
    {
        Tool one = new(), other = new();
        var plate = new DropTarget { HoldsOne = true };
        using var play = Play.With(Thing("plate", 0, 0, plate), Thing("one", -3, 2, one), Thing("other", 3, 2, other));
        foreach (var (tool, holder) in ((Tool, Tool)[])[(one, one), (other, one), (one, one)])
        {
            tool.IsReady = true;
            play.Drag(tool, Vector2.Zero);
            play.Wait(0.5f);
            Assert.Same(holder, plate.Held);
        }
        one.IsReady = true;
        play.Drag(one, new Vector2(-3, -2));
        play.Drag(other, Vector2.Zero);
        play.Wait(0.5f);
        Assert.Same(other, plate.Held);
    }

    [Fact]
    public void An_animal_also_takes_what_is_brought_to_its_bubble_and_home_again_it_has_forgotten_where_it_lay()
    {
        var tool = new Tool();
        var bubble = new Circle(0.5f);
        var animal = new DropTarget { Also = [bubble], HoldsOne = true, Snaps = false };
        using var play = Play.With(Thing("animal", -3, -1, animal), new Node("bubble", 3, 2) { bubble }, Thing("tool", 0, -3, tool));
        tool.IsReady = true;
        foreach (var place in (Vector2[])[new(3, 2), new(-3, -1)])
        {
            play.Drag(tool, place);
            play.Wait(0.1f);
            Assert.Equal((animal, tool), (tool.LiesOn, animal.Held));
            Until(play, tool, tool.ReturnToPosition);
            Assert.Equal((null, null, true), (tool.LiesOn, animal.Held, tool.IsReady));
        }
    }

    [Fact]
    public void A_tool_that_works_can_be_put_away_once_its_work_is_done()
    {
        var spot = new RubSpot { Seconds = 1 };
        var cloth = new Tool();
        using var play = Play.With(Thing("stain", 3, 0, spot), Thing("basket", -3, 0, new DropTarget()), Thing("cloth", 0, 0, cloth, new Rub { Spots = [spot] }));
        cloth.IsReady = true;
        play.Drag(cloth, new Vector2(-3, 0));
        play.Wait(1);
        Assert.Null(cloth.LiesOn);
        play.Rub(cloth, 2, spot);
        play.Wait(1);
        play.Drag(cloth, new Vector2(-3, 0));
        play.Until(() => cloth.LiesOn is not null, within: 1);
    }

    [Fact]
    public void A_tool_hints_while_nobody_takes_it_and_is_the_same_size_afterwards()
    {
        var tool = new Tool();
        using var play = Play.With(Thing("tool", 0, 0, tool).Sized(1.5f));
        Until(play, tool, () => tool.Come(new(8, 0)));
        float largest = 0;
        for (int i = 0; i < 60; i++) { play.Wait(0.1f); largest = Math.Max(largest, tool.Node.Scale.X); }
        Assert.Equal(1.5f * 1.2f, largest, 0.05);
        play.Until(() => tool.Node.Scale.X > 1.6f);
        play.Press(tool);                   // in the middle of a pulse
        play.Wait(5);
        Assert.Equal(1.5f * tool.HeldSize, tool.Node.Scale.X, 0.001);
        play.Release();
        play.Wait(1);
        Assert.Equal(1.5f, tool.Node.Scale.X, 0.001);
    }

    [Fact]
    public void A_child_that_waits_is_shown_where_the_tool_goes_until_it_takes_it()
    {
        var tool = new Tool { ShowsWay = true };
        using var play = Play.With(Thing("plate", 4, 1, new DropTarget()), Thing("tool", -2, 0, tool));
        tool.IsReady = true;
        Node? Hand() => play.Every<HandsGuide>().SingleOrDefault()?.Node.Find("hand");
        play.Wait(4);
        Assert.Null(Hand());
        play.Until(() => Hand() is { Alpha: 1 } hand && Vector2.Distance(hand.WorldPosition, new(4, 1)) < 0.1f, within: 5);
        play.Press(tool);
        play.Wait(0.1f);
        Assert.Null(Hand());
        tool.Node.Destroy();
        play.Wait(0.1f);
        Assert.DoesNotContain(play.Game.Root.Children, n => n.Name == "way");
    }

    [Fact]
    public void A_tool_whose_work_is_done_leaves_a_hand_that_still_holds_it()
    {
        var tool = new Tool { Room = new Box(2, 2) };
        var free = new Tool();
        using var play = Play.With(new Node("room") { tool.Room }, Thing("tool", 0, 0, tool), Thing("free", 0, 3, free));
        tool.IsReady = free.IsReady = true;
        play.Press(tool);
        play.Move(new(5, 0));
        Assert.Equal(0.4f, tool.Position.X, 0.01);      // it is larger in the hand
        tool.IsReady = false;
        play.Wait(0.5f);
        Assert.Equal((false, 1f), (tool.IsHeld, tool.Node.Scale.X));
        play.Release();
        play.Press(free);
        play.Move(new(5, 0));
        Assert.Equal(5, free.Position.X, 0.01);
    }

    [Theory, InlineData(3), InlineData(-3)]         // missed; refused
    public void A_tool_that_is_called_away_on_its_way_home_cannot_be_taken(float x)
    {
        var tool = new Tool();
        using var play = Play.With(Thing("cat", -3, 0, new DropTarget { Wants = _ => false }), Thing("tool", 0, 0, tool));
        tool.IsReady = true;
        play.Drag(tool, new Vector2(x, 0));
        play.Wait(0.1f);
        tool.Run(tool.Leave(new(0, 5)));
        play.Wait(1.1f);
        Assert.False(tool.IsReady || tool.IsOn);
    }

    [Fact]
    public void What_vanishes_in_the_hand_does_not_come_back()
    {
        var cream = new Tool { StaysWhereDropped = true };
        using var play = Play.With(Thing("cream", 0, 0, cream));
        cream.IsReady = true;
        play.Press(cream);
        play.Wait(0.1f);
        cream.Node.PopOut(0.3f);
        play.Wait(0.1f);
        play.Release();
        play.Wait(1);
        Assert.Equal(Vector2.Zero, cream.Node.Scale);
    }

    [Theory]
    [InlineData(-6.3f, 0)]
    [InlineData(0, -3.5f)]
    public void The_tip_of_a_tool_reaches_every_edge_and_its_handle_stays_within_reach(float x, float y)
    {
        var razor = new Tool { StaysWhereDropped = true };
        using var play = Play.With(new Node("razor") { razor, new Box(1.4f, 3) { Offset = new(0, -1.2f) } });
        razor.IsReady = true;
        play.Press(Vector2.Zero);
        play.Move(new(x, y));
        Assert.Equal(new Vector2(x, y), razor.Position);
        play.Release();
        play.Wait(0.5f);
        Assert.True(play.Game.View.Area.Grow(-0.5f).Contains(razor.Node.Get<Box>()!.Center));
        play.Press(razor);
        Assert.True(razor.IsHeld);
    }

    [Fact]
    public void A_tool_that_works_where_it_is_does_not_stick_to_a_place()
    {
        var sheet = new Surface(Picture.Of(new(1, 1), p => p.Circle(Vector2.Zero, 0.5f, Color.White)));
        Tool brush = new() { StaysWhereDropped = true }, swab = new() { StaysWhereDropped = true };
        var spot = new DabSpot();
        using var play = Play.With(Thing("plate", 0, 0, new DropTarget()), new Node("work", 5, 3) { sheet, spot, new Circle(0.2f) },
            Thing("brush", 3, 0, brush, new Scratch { Sheets = [sheet] }), Thing("swab", -3, 0, swab, new Dab { Spots = [spot], Tip = new Circle(0.1f) }));
        foreach (var tool in (Tool[])[brush, swab])
        {
            tool.IsReady = true;
            play.Drag(tool, Vector2.Zero);
            play.Wait(0.5f);
            Assert.True(tool.IsReady);
        }
    }

    [Fact]
    public void A_floating_tool_hovers_where_it_was_let_go_until_it_is_taken_or_leaves()
    {
        var lens = new Tool { StaysWhereDropped = true, isFloating = true };
        using var play = Play.With(Thing("lens", 0, 0, lens));
        lens.IsReady = true;
        bool Hovers()
        {
            float y = lens.Position.Y;
            play.Wait(0.3f);
            return lens.Position.Y != y && Math.Abs(lens.Position.Y - 1) < 0.1f;
        }
        Assert.False(Hovers());
        play.Drag(lens, new Vector2(2, 1));
        Assert.True(Hovers());
        play.Press(lens);
        Assert.False(Hovers());
        play.Release();
        Assert.True(Hovers());
        lens.IsReady = false;
        Assert.False(Hovers());
    }

    [Fact]
    public void A_tool_let_go_under_a_button_comes_out_again()
    {
        var cloth = new Tool { StaysWhereDropped = true };
        using var play = Play.With(Thing("cloth", 0, 0, cloth), Buttons.Round("home", Edge.TopLeft, 0.75f, -0.75f, () => { }));
        cloth.IsReady = true;
        play.Drag(cloth, play.The<CustomUIButton>());
        play.Press(cloth);                  // as soon as it can be reached
        var place = cloth.Position;
        play.Wait(0.5f);
        Assert.Equal((true, place), (cloth.IsHeld, cloth.Position));
    }

    [Fact]
    public void A_tool_let_go_at_the_edge_of_a_tall_window_is_seen_in_a_wide_one()
    {
        var cloth = new Tool { StaysWhereDropped = true };
        using var play = Play.With(Thing("cloth", 0, 0, cloth));
        play.Game.View.Resize(1024, 768);
        cloth.IsReady = true;
        play.Drag(cloth, new Vector2(0, -4.2f));
        play.Game.View.Resize(1560, 720);
        play.Press(cloth);
        Assert.True(cloth.IsHeld);
    }

    [Theory, InlineData(false, 1), InlineData(true, 3)]
    public void A_thing_that_is_only_tapped_goes_where_it_is_wanted_the_third_time_and_the_next_one_at_once(bool hasCarried, int taps)
    {
        Tool jar = new(), egg = new();
        using var play = Play.With(Thing("bowl", 3, 0, new DropTarget()), Thing("jar", -3, 0, jar), Thing("egg", -3, 2, egg));
        jar.IsReady = egg.IsReady = true;
        Assert.Equal(3, TapsUntilItGoes(jar));
        if (hasCarried) play.Drag(egg, new Vector2(-3, -2));
        play.Wait(1);
        Assert.Equal(taps, TapsUntilItGoes(egg));

        int TapsUntilItGoes(Tool thing)
        {
            int count = 0;
            for (; thing.LiesOn is null; count++)
            {
                play.Tap(thing);
                play.Wait(1.5f);
            }
            return count;
        }
    }

    [Fact]
    public void Two_things_tapped_one_right_after_the_other_go_to_two_places_if_each_holds_only_one()
    {
        Tool left = new() { TapsToGo = 1 }, right = new() { TapsToGo = 1 };
        DropTarget[] plates = [new() { HoldsOne = true }, new() { HoldsOne = true }];
        using var play = Play.With(Thing("plate", -2, 2, plates[0]), Thing("plate", 2, 2, plates[1]), Thing("left", -2, -2, left), Thing("right", 2, -2, right));
        left.IsReady = right.IsReady = true;
        play.Tap(left);
        play.Tap(right);
        play.Wait(2);
        Assert.Equal([left, right], plates.Select(p => p.Held));
    }

    [Fact]
    public void To_call_what_nobody_wants_any_more_keeps_no_hint_away()
    {
        var tomato = new Tool();
        using var play = Play.With(Thing("tomato", 0, 0, tomato));
        tomato.IsReady = true;
        play.Wait(1);
        for (int i = 0; i < 4; i++) tomato.Call();
        Assert.Equal(0, Attention.Instance.DoneAt);
    }

    [Fact]
    public void Who_taps_on_a_whisk_without_a_pause_gets_on_too()
    {
        var dough = new RubSpot();
        var whisk = new Tool();
        using var play = Play.With(Thing("bowl", 3, 0, dough), Thing("whisk", -3, 0, whisk, new Rub { Spots = [dough] }));
        whisk.IsReady = true;
        play.Again(() => { play.Tap(whisk); play.Wait(0.25f); }, () => dough.IsFinished, "it is mixed");
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_knife_cuts_by_itself_where_it_is_brought_and_goes_back_into_the_hand(bool isInOrder)
    {
        Node[] cuts = [new("cut", -2, 0), new("cut", 0, 0), new("cut", 2, 0)];
        var cut = new List<int>();
        async Flow Cut(int number)
        {
            cut.Add(number);
            await Seconds(0.5f);
        }
        var knife = new Tool { StaysWhereDropped = true };
        using var play = Play.With([.. cuts, Thing("knife", 0, 3, knife, new SpotTool { Spots = cuts, Do = Cut, IsInOrder = isInOrder, Tip = new(0, -0.5f) })]);
        knife.IsReady = true;
        play.Press(knife);
        play.Move(new(2, 0.5f));
        play.Wait(1.5f);
        Assert.Equal(isInOrder ? [] : [2], cut);
        Assert.True(knife.IsHeld);
        play.Move(new(-2, 0.5f));
        play.Wait(3);
        Assert.Equal(isInOrder ? [0] : [2, 1, 0], cut);         // the one in the middle on the way
        Assert.Equal(isInOrder, knife.IsHeld);                  // its work is done
        play.Release();
        for (int i = 0; i < 12 && cut.Count < 3; i++)           // who only taps gets on, too
        {
            play.Tap(knife);
            play.Wait(2);
        }
        Assert.Equal([0, 1, 2], cut.Order());
    }

    [Fact]
    public void A_knife_catches_up_with_a_quick_hand_but_goes_no_further()
    {
        Node[] cuts = [new("cut", -2, 0), new("cut", 0, 0), new("cut", 2, 0)];
        var cut = new List<int>();
        var knife = new Tool();
        using var play = Play.With([.. cuts, Thing("knife", -3, 3, knife, new SpotTool { Spots = cuts, Do = async number => { cut.Add(number); await Seconds(0.2f); }, IsInOrder = true, CatchesUp = true })]);
        knife.IsReady = true;
        play.Press(knife);
        play.Move(new(0, 0));
        play.Wait(3);
        Assert.Equal([0, 1], cut);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Things_are_brought_in_any_order_at_once_or_in_turns(bool inTurns)
    {
        Tool[] eggs = [new(), new(), new()];
        var used = new List<int>();
        async Flow Crack(Tool egg, DropTarget bowl)
        {
            await Seconds(1);
            used.Add(Array.IndexOf(eggs, egg));
            egg.Node.Destroy();
        }
        var batch = new Batch { Tools = eggs, Use = Crack, TakesTurns = inTurns };
        using var play = Play.With([Thing("bowl", 0, 2, new DropTarget()), .. eggs.Select((e, i) => Thing("egg", i * 2 - 2, -2, e)), new Node("batch") { batch }]);
        var all = batch.Run(batch.UntilAllAreUsed());
        play.Drag(eggs[2], new Vector2(0, 2));
        play.Wait(0.5f);
        Assert.Equal(!inTurns, eggs[0].IsReady);
        play.Drag(eggs[0], new Vector2(0, 2));
        play.Drag(eggs[1], new Vector2(0, 2));
        play.Until(() => all.IsEnded);
        Assert.Equal([2, 0, 1], used);
    }

    sealed class Count(string name, List<string> diary) : Step
    {
        protected override void OnDisable() => diary.Add(name + " leaves");

        public override async Flow Play()
        {
            diary.Add(name);
            await Seconds(1);
        }
    }

    [Fact]
    public void Steps_follow_each_other_behind_a_cover_also_one_played_again_and_only_one_is_shown()
    {
        var diary = new List<string>();
        Count one = new("one", diary), two = new("two", diary);
        var steps = new Steps(one, two, two);
        using var play = Play.With(new Node("steps") { steps });
        Until(play, steps, steps.Play);
        Until(play, steps, () => steps.Play(one));
        Assert.Equal(["one", "one leaves", "two", "two leaves", "two", "two leaves", "one"], diary);
        Assert.True(one.Node.IsShown && !two.Node.IsShown);
    }
}

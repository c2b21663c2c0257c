using Purlo.Module;
namespace PlayKit.Tests;

public class BarTests
{
    const int Priced = 3;

    /// <summary>A bar on which only one item costs something.</summary>
    static (Play Play, ItemBar Bar, Func<int> Money) Shop(int money)
    {
        var owned = new HashSet<int>();
        var bar = new ItemBar
        {
            Speed = 0,
            Goods = new()
            {
                Count = 6, Look = i => new Node($"thing {i}") { new Sprite("cast/ui/star") },
                Price = i => i == Priced && !owned.Contains(i) ? 4 : 0, CanPay = price => money >= price,
                Buy = i => money >= 4 && (money -= 4) >= 0 && owned.Add(i),
            },
        };
        var play = Play.With(new Node("bar", 5.2f, 0) { bar }, new Node("place", 0, 0) { new Circle(0.6f), new DropTarget() });
        play.AllowsMissing = true;
        bar.Run(bar.Come());
        play.Until(() => bar.IsOpen);
        bar.Center(2);
        return (play, bar, () => money);
    }

    [Theory]
    [InlineData("flick", 0, 0, true, 0)]
    [InlineData("slow pull", 0, 0, true, 0)]
    [InlineData("scroll", 0, 0, false, 0)]
    [InlineData("tap", Priced, 9, false, 5)]            // bought, and still on the bar
    [InlineData("long press", Priced, 9, false, 5)]
    [InlineData("flick", Priced, 9, true, 5)]           // bought on the way out
    [InlineData("flick", Priced, 3, false, 3)]          // too dear
    public void The_finger_scrolls_takes_and_buys(string gesture, int item, int money, bool isTaken, int left)
    {
        var (play, bar, purse) = Shop(money);
        using var _ = play;
        var slot = bar.Slots[item];
        var start = slot.Node.WorldPosition;
        play.Press(slot);
        if (gesture == "long press") play.Move(start + new Vector2(0, 0.2f), 1.2f);
        if (gesture == "flick") play.Move(start - new Vector2(0.3f, 0), 0.05f);
        if (gesture == "slow pull") play.Move(start - new Vector2(0.5f, 0.1f), 2);
        if (gesture == "scroll") play.Move(start + new Vector2(-0.1f, 0.6f), 0.3f);
        Assert.Equal(isTaken, !slot.IsFull);
        play.Release();
        play.Until(() => bar.IsOpen, "the item is back and everything is paid");
        Assert.True(slot.IsFull);
        Assert.Equal(gesture == "scroll", Math.Abs(slot.Node.WorldPosition.Y - start.Y) > 0.3f);
        Assert.Equal(left, purse());
        Assert.Equal(item == Priced && left == money && money > 0, slot.Tag.Price > 0);
    }

    [Fact]
    public void Who_taps_on_what_nobody_wants_sees_go_what_is_wanted()
    {
        var bar = new ItemBar { Speed = 0, Goods = new() { Count = 4, Look = i => new Node($"thing {i}") { new Sprite("cast/ui/star") } } };
        using var play = Play.With(new Node("bar", 5.2f, 0) { bar }, new Node("mouth") { new Circle(0.6f), new DropTarget { WantsItem = item => item == 2 } });
        play.AllowsMissing = true;
        bar.Run(bar.Come());
        play.Until(() => bar.IsOpen);
        for (int i = 0; i < 3; i++) play.Tap(bar.Slots[1]);
        Assert.Equal([true, true, false, true], bar.Slots.Select(s => s.IsFull));
    }

    [Fact]
    public void A_bar_that_leaves_under_the_finger_can_be_used_when_it_comes_again()
    {
        var (play, bar, _) = Shop(0);
        using var __ = play;
        play.Press(bar.Slots[1]);
        bar.Run(bar.Leave());
        play.Wait(2);
        play.Release();
        bar.Node.Active = true;
        bar.Run(bar.Come());
        play.Until(() => bar.IsOpen);
        play.TakeFromBar(2, Vector2.Zero);
    }

    [Fact]
    public void An_item_placed_is_handed_out_and_the_bar_is_full_again()
    {
        var (play, bar, _) = Shop(0);
        using var __ = play;
        var slot = bar.Slots[1];
        play.Press(slot);
        play.Move(slot.Node.WorldPosition - new Vector2(0.3f, 0), 0.05f);
        play.Move(new(0.3f, 0.2f));
        play.Release();
        Pick? pick = null;
        async Flow Take() => pick = await bar.Next();
        bar.Run(Take());
        play.Until(() => pick is not null);
        Assert.Equal((1, "place"), (pick!.Item, pick.Place.Node.Name));
        var page = new Node("page").Sized(2);
        bar.Node.Parent!.Add(page);
        pick.Thing.MoveInto(page);
        play.Wait(1);
        Assert.Equal(Vector2.One, pick.Thing.WorldScale);
        Assert.True(slot.IsFull && bar.IsOpen);
    }

    [Fact]
    public void A_shaker_pulled_out_stays_in_the_hand_and_works_while_the_bar_leaves()
    {
        var (play, bar, _) = Shop(0);
        using var __ = play;
        var cake = new RubSpot { Seconds = 1 };
        play.Game.Root.Add(new Node("cake", -4, 0) { cake, new Circle(1) });
        (int Item, Tool Tool)? got = null;
        async Flow Sprinkle()
        {
            got = await bar.NextTool();
            got.Value.Tool.Node.Add(new Rub { Spots = [cake] });
            await bar.Leave();
        }
        cake.Run(Sprinkle());
        var slot = bar.Slots[1];
        play.Press(slot);
        play.Move(slot.Node.WorldPosition - new Vector2(0.3f, 0), 0.05f);
        play.RubOn(2, new(-4, 0));
        Assert.True(cake.IsFinished && got is { Item: 1, Tool.IsHeld: true } && !bar.IsOn && slot.IsFull);
        play.Release();
        play.Wait(1);
        Assert.True(got.Value.Tool.IsReady);
    }

    [Fact]
    public void A_choice_ends_when_there_is_no_room_for_more()
    {
        var (play, bar, _) = Shop(0);
        using var __ = play;
        int placed = 0;
        var choice = bar.Run(bar.Choose(pick => placed++, isFull: () => placed == 2));
        for (int i = 1; i <= 2; i++) play.TakeFromBar(i, Vector2.Zero);
        play.Until(() => choice.IsEnded, within: 3);
    }

    [Theory, InlineData(0), InlineData(20)]
    public void A_choice_can_go_on_until_the_child_says_that_it_is_enough_wherever_the_camera_looks(float far)
    {
        var check = new CheckBox();
        var bar = new ItemBar { Speed = 0, Check = check, Goods = new() { Count = 6, Look = _ => new Node("thing") { new Sprite("cast/ui/star") } } };
        using var play = Play.With(new Node("room", far, 0) { new Node("bar", 5.2f, 0) { bar }, new Node("place") { new Circle(0.6f), new DropTarget() }, new Node("check", 0, -2) { check } });
        play.AllowsMissing = true;
        Camera.Position.X = far;
        var placed = new List<int>();
        for (int round = 0; round < 2; round++)
        {
            placed.Clear();
            bar.Node.Active = true;
            var choice = bar.Run(bar.Choose(pick => placed.Add(pick.Item), () => placed.Count >= 2));
            foreach (int item in (int[])[1, 3, 2])
            {
                play.Until(() => bar.IsOpen);
                Assert.Equal(placed.Count >= 2, check.IsShow);
                play.TakeFromBar(item, new Vector2(far, 0));
            }
            play.Until(() => placed.Count == 3);
            Assert.False(choice.IsEnded);
            play.Confirm();
            play.Until(() => choice.IsEnded);
            Assert.False(bar.IsOn);
        }
    }

    [Fact]
    public void It_hints_only_when_nobody_has_used_it_for_a_while()
    {
        var bar = new ItemBar { Speed = 0, Sound = new() { Guide = "hint" }, Goods = new() { Count = 6, Look = _ => new Node("thing") { new Sprite("cast/ui/star") } } };
        using var play = Play.With(new Node("bar") { bar });
        play.AllowsMissing = true;
        bar.Run(bar.Come());
        bool Hinted() => play.Game.MissingContent.Any(key => key.Contains("hint"));
        for (int i = 0; i < 5; i++)
        {
            play.Drag(bar.Slots[1], Play.PlaceOf(bar.Slots[1]) + new Vector2(0, i % 2 == 0 ? 0.6f : -0.6f));
            play.Wait(3);
        }
        Assert.False(Hinted());
        play.Wait(2);
        Assert.True(Hinted());
    }

    [Fact]
    public void It_drifts_without_end_and_without_gaps()
    {
        var bar = new ItemBar { Speed = 6, Goods = new() { Count = 6, Look = _ => new Node("thing") { new Sprite("cast/ui/star") } } };
        using var play = Play.With(new Node("bar") { bar });
        play.AllowsMissing = true;
        bar.Run(bar.Come());
        for (int i = 0; i < 200; i++)
        {
            play.Wait(0.05f);
            var heights = bar.Slots.Select(s => s.Node.Position.Y).Order().ToArray();
            Assert.True(heights[0] < -2.8f && heights[^1] > 2.8f && heights.Zip(heights.Skip(1)).All(h => Math.Abs(h.Second - h.First - ItemBar.Step) < 0.01f));
        }
    }

    static readonly BarGoods stars = new() { Count = 6, Look = _ => new Node("thing") { new Sprite("cast/ui/star") } };

    /// <summary>A bar with two plates, one at each side of the middle.</summary>
    static Play Table(Func<Func<IEnumerable<BarPlace>>, BarStep> make, out Flow playing)
    {
        Node[] plates = [new("left", -2, 0), new("right", 2, 0)];
        var bar = make(() => plates.Select(p => new BarPlace(p, new Circle(0.8f))));
        var play = Play.With([.. plates, new Node("bar") { bar }]);
        play.AllowsMissing = true;
        playing = bar.Run(bar.Play());
        return play;
    }

    [Fact]
    public void A_newer_decoration_takes_the_place_of_an_older_until_the_child_says_yes()
    {
        var worn = new int[2];
        using var play = Table(places => new DecoBar { Goods = stars, Places = places, Put = pick => worn[pick.At] = pick.Item }, out var choice);
        play.TakeFromBar(1, new Vector2(-2, 0));
        play.TakeFromBar(2, new Vector2(-2.3f, 0));
        play.Wait(1);
        Assert.False(play.The<CheckBox>().IsShow);          // the other plate is still empty
        play.TakeFromBar(3, new Vector2(2, 0));
        play.Confirm();
        play.Until(() => choice.IsEnded);
        Assert.Equal([2, 3], worn);
        Assert.Empty(play.Every<DropTarget>());
    }

    [Fact]
    public void What_is_still_on_its_way_when_the_child_says_yes_arrives_and_counts()
    {
        var worn = new int[2];
        using var play = Table(places => new DecoBar { Goods = stars, Places = places, Put = pick => worn[pick.At] = pick.Item }, out var choice);
        play.TakeFromBar(1, new Vector2(-2, 0));
        play.TakeFromBar(2, new Vector2(2, 0));
        var bar = play.The<ItemBar>();
        play.Until(() => play.The<CheckBox>().IsShow && bar.IsOpen);
        play.Wait(1);
        play.Again(() => play.TapOnBar(3), () => bar.Thing is not null, "it goes by itself");
        play.Confirm();
        play.Until(() => choice.IsEnded);
        Assert.Contains(3, worn);
        Assert.Empty(play.Every<Tool>());
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Each_place_is_filled_once_one_after_the_other_or_at_the_same_time(bool inTurns)
    {
        var filled = new List<(int, int)>();
        async Flow Pour(Pick bottle)
        {
            await Seconds(2);
            filled.Add((bottle.At, bottle.Item));
            bottle.Thing.Destroy();
        }
        using var play = Table(places => new FillBar { Goods = stars, Places = places, Fill = Pour, TakesTurns = inTurns }, out var filling);
        play.TakeFromBar(1, new Vector2(-2, 0));
        play.Wait(0.5f);
        Assert.Equal(!inTurns, play.The<ItemBar>().IsOpen);
        play.TakeFromBar(2, new Vector2(-2, 0));            // has its bottle
        play.TakeFromBar(3, new Vector2(2, 0));
        play.Until(() => filling.IsEnded);
        Assert.Equal([(0, 1), (1, 3)], filled);
    }

    [Fact]
    public void A_can_may_be_put_back_until_it_has_left_a_trace()
    {
        var wall = new Node("wall", -2, 0);
        var colors = new List<int>();
        Surface Coat(int color)
        {
            colors.Add(color);
            var coat = new Surface(Picture.Of(new(2, 2), p => p.Box(Rect.Around(Vector2.Zero, new(2, 2)), Color.White)), hidden: true);
            wall.Add(new Node("coat") { coat });
            return coat;
        }
        var bar = new PaintBar { Goods = stars, Over = wall, Sheets = color => [Coat(color)], CanBePutBack = true };
        using var play = Play.With(wall, new Node("bar") { bar });
        play.AllowsMissing = true;
        var painting = bar.Run(bar.Play());
        play.TakeFromBar(1, new Vector2(2, 2));
        play.TakeFromBar(2, new Vector2(-2, 0));
        play.Until(() => !play.Every<ItemBar>().Any());
        var can = play.The<Tool>();
        play.Until(() => can.IsReady);
        play.Rub(can, 3, play.The<Surface>(), reach: 0.9f);
        play.Until(() => painting.IsEnded);
        Assert.Equal([1, 2], colors);
        Assert.Single(wall.Children);
    }

    [Theory]
    [InlineData(0.3f, 0.1f, 0.3f, 0.1f)]
    [InlineData(1.3f, 0, 0.9f, 0)]
    [InlineData(0.9f, -0.9f, 0.65f, -0.65f)]
    public void What_is_laid_beside_a_cake_is_pulled_to_its_rim(float x, float y, float goalX, float goalY)
    {
        var berries = new Toppings(_ => "cast/ui/heart") { Inside = new Circle(1) };
        var cake = new Node("cake", 1, 2) { berries };
        using var play = Play.With(cake);
        berries.Lay(new(3, null!, new Node("berry", 1 + x, 2 + y)));
        var berry = Assert.Single(berries.All);
        Assert.Equal(3, berry.Item);
        Assert.True(Vector2.Distance(berry.Place, new(goalX, goalY)) < 0.15f, berry.ToString());
    }

    [Fact]
    public void Bones_leave_the_bar_one_by_one_and_each_finds_its_own_place()
    {
        var places = Enumerable.Range(0, 7).Select(i => new Node($"place {i}", i - 4, i % 2 * 2 - 1)).ToArray();
        var found = new List<(int, int)>();
        async Flow Fit(Pick bone)
        {
            found.Add((bone.At, bone.Item));
            await bone.Thing.PopOut(0.2f);
        }
        var bones = new FillBar
        {
            Goods = stars with { Count = 7 }, IsUsedUp = true, Fill = Fit,
            Places = () => places.Select((p, i) => new BarPlace(p, new Circle(0.3f)) { Wants = bone => bone == i, TakesHeldAfter = 0.1f }),
        };
        using var play = Play.With([.. places, new Node("bar") { bones }]);
        play.AllowsMissing = true;
        var puzzle = bones.Run(bones.Play());
        play.TakeFromBar(0, places[1].Position);            // not there
        play.Wait(1);
        Assert.Empty(found);
        play.CopyTheHand(() => puzzle.IsEnded);
        Assert.Equal(Enumerable.Range(0, 7).Select(i => (i, i)), found.Order());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_copies_the_hand_or_only_taps_sprinkles_a_cake_and_says_yes(bool onlyTaps)
    {
        var area = Rect.Around(Vector2.Zero, new(2));
        var sprinkles = new Sprinkles((_, _) => "cast/ui/star") { On = area, Places = kind => Sprinkles.Spread(15, area, _ => true, kind) };
        var bar = new Shaker { Goods = stars with { Count = 4 }, On = [sprinkles] };
        using var play = Play.With(new Node("cake", -1, 0) { sprinkles }, new Node("bar") { bar });
        play.AllowsMissing = true;
        var step = bar.Run(bar.Play());
        play.CopyTheHand(() => step.IsEnded, onlyTaps: onlyTaps);
        Assert.NotEmpty(sprinkles.All);
        Assert.Distinct(sprinkles.All.Select(g => (g.Kind, g.Place)));
        Assert.Empty(play.Every<Work>());
    }

    [Fact]
    public void A_yes_counts_also_while_a_bottle_still_sprinkles()
    {
        for (int wait = 0; wait < 30; wait++)
        {
            var area = Rect.Around(Vector2.Zero, new(2));
            var sprinkles = new Sprinkles((_, _) => "cast/ui/star") { On = area, Places = kind => Sprinkles.Spread(60, area, _ => true, kind) };
            var bar = new Shaker { Goods = stars with { Count = 4 }, On = [sprinkles] };
            using var play = Play.With(new Node("cake", -1, 0) { sprinkles }, new Node("bar") { bar });
            play.AllowsMissing = true;
            var step = bar.Run(bar.Play());
            play.PullFromBar(1);
            play.Move(new(-1, 1));
            play.Until(() => play.The<CheckBox>().IsShow);
            play.Release();
            play.Wait(1);
            play.Again(() => play.TapOnBar(2), () => play.Every<Tool>().Any(t => t.IsReady), "a bottle goes by itself");
            play.Wait(0.4f + wait / 60f);
            play.Confirm();
            play.Until(() => step.IsEnded, $"it is over, {wait} frames later", within: 3);
        }
    }

    [Fact]
    public void Who_taps_on_and_on_gets_one_bottle_at_a_time()
    {
        var area = Rect.Around(Vector2.Zero, new(2));
        var sprinkles = new Sprinkles((_, _) => "cast/ui/star") { On = area, Places = kind => Sprinkles.Spread(15, area, _ => true, kind) };
        var bar = new Shaker { Goods = stars with { Count = 4 }, On = [sprinkles] };
        using var play = Play.With(new Node("cake", -1, 0) { sprinkles }, new Node("bar") { bar });
        play.AllowsMissing = true;
        bar.Run(bar.Play());
        play.Until(() => play.The<ItemBar>().IsOpen);
        for (int i = 0; i < 40; i++)
        {
            play.Tap(play.The<ItemBar>().Node.WorldPosition);
            play.Wait(0.15f);
            Assert.InRange(play.Every<Tool>().Count(bottle => bottle.IsReady), 0, 1);         // others may be on their way back
        }
        Assert.NotEmpty(sprinkles.All);
    }
}

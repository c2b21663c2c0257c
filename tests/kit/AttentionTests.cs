using Purlo.Module;
namespace PlayKit.Tests;

public class AttentionTests
{
    /// <summary>Some tools that are all needed at one place.</summary>
    static (Play Play, Tool[] Tools) Table(int count)
    {
        var tools = Enumerable.Range(0, count).Select(_ => new Tool { ShowsWay = true }).ToArray();
        var play = Play.With([new Node("plate", 0, 2) { new Circle(0.5f), new DropTarget() }, .. tools.Select((t, i) => new Node("tool", i * 2 - 3, -2) { t, new Circle(0.5f) })]);
        foreach (var tool in tools) tool.IsReady = true;
        return (play, tools);
    }

    static bool HandIsThere(Play play) => play.Every<HandsGuide>().Any(h => h.Node.Find("hand")!.Alpha > 0);

    static Tool WhereTheHandIs(Play play, Tool[] tools) => tools.MinBy(t => Vector2.Distance(t.Node.WorldPosition, play.The<HandsGuide>().Node.Find("hand")!.WorldPosition))!;

    /// <summary>How long a child that does this every two seconds has to wait for the hand.</summary>
    static float SecondsUntilHelp(Play play, Action act)
    {
        for (float waited = 0; ; waited += 0.1f)
        {
            if (HandIsThere(play)) return waited;
            if (waited > 30) throw new PlayException("no hand comes");
            if ((int)(waited * 10) % 20 == 10) act();
            play.Wait(0.1f);
        }
    }

    [Fact]
    public void Of_several_things_one_hints_and_none_while_another_is_held()
    {
        var (play, tools) = Table(3);
        using var _ = play;
        var moved = new HashSet<Tool>();
        void Watch(float seconds)
        {
            for (int i = 0; i < seconds * 10; i++)
            {
                foreach (var tool in tools) if (tool.Node.Scale.X > 1.1f && !tool.IsHeld) moved.Add(tool);
                Assert.True(play.Every<HandsGuide>().Count() <= 1);
                play.Wait(0.1f);
            }
        }
        Watch(12);
        var one = Assert.Single(moved);
        moved.Clear();
        play.Press(tools.First(t => t != one));
        play.Move(new(3, 0));
        play.Wait(0.5f);
        Watch(10);
        Assert.Empty(moved);
        Assert.False(HandIsThere(play));
    }

    [Fact]
    public void A_hand_that_is_called_just_as_the_finger_lifts_comes()
    {
        var (play, tools) = Table(1);
        using var _ = play;
        var guide = new Node("guide") { new HandsGuideAllSide() }.Hidden();
        play.Game.Root.Add(guide);
        tools[0].Dropped += () => guide.Active = true;
        play.Drag(tools[0], new Vector2(3, 0));
        play.Wait(0.5f);
        Assert.True(HandIsThere(play));
    }

    [Fact]
    public void Who_let_go_and_tapped_behind_the_covered_screen_is_helped_after_it()
    {
        var (play, tools) = Table(1);
        using var _ = play;
        play.Press(tools[0]);
        play.Move(new(3, 0), 1);
        new SceneChange { AtLeast = 1 }.Start();
        play.Until(() => Clock.Scale == 0);
        play.Release();
        play.Tap(new Vector2(1, 1));
        play.Until(() => Clock.Scale == 1);
        Assert.InRange(SecondsUntilHelp(play, () => { }), 1, 10);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_taps_in_vain_is_shown_the_way_at_once(bool onTool)
    {
        var (play, tools) = Table(1);
        using var _ = play;
        Assert.InRange(SecondsUntilHelp(play, () => play.Tap(onTool ? Play.PlaceOf(tools[0]) : new(5, 0))), 2, 4.5f);
    }

    [Fact]
    public void Who_follows_the_hand_sees_it_sooner_until_it_finds_its_way_alone()
    {
        var (play, tools) = Table(4);
        using var _ = play;
        Tool Shown() => WhereTheHandIs(play, tools);
        float first = SecondsUntilHelp(play, () => { });
        play.Drag(Shown(), new Vector2(0, 2));
        Assert.InRange(SecondsUntilHelp(play, () => { }), 0.5f, first / 2);
        var busy = tools.Last(t => t.IsReady && t != Shown());
        play.Drag(busy, new Vector2(5, -2));                                            // something else than what was shown
        Assert.Equal(first, SecondsUntilHelp(play, () => { }), 1f);
    }

    [Fact]
    public void Who_has_hinted_twice_in_vain_lets_the_others_go_first()
    {
        var (play, tools) = Table(3);
        using var _ = play;
        var order = new List<Tool>();
        while (order.Count < 6)
        {
            play.Until(() => HandIsThere(play));
            order.Add(WhereTheHandIs(play, tools));
            play.Until(() => !HandIsThere(play));
        }
        Assert.Equal([2, 2, 2], order.GroupBy(t => t).Select(g => g.Count()));
    }

    /// <summary>There is always something new to be put on; the button that ends it is shown all the same.</summary>
    [Fact]
    public void Who_has_let_many_others_go_first_is_next()
    {
        var (play, _) = Table(0);
        using var __ = play;
        var button = new Node("button", 5, -2) { new IdleHint { TapsAt = Vector2.Zero }, new Circle(0.5f) };
        play.Game.Root.Add(button);
        bool IsShown() => HandIsThere(play) && Vector2.Distance(play.The<HandsGuide>().Node.Find("hand")!.WorldPosition, button.Position) < 1;
        int dressed = 0;
        for (; !IsShown() && dressed < 20; dressed++)
        {
            var hat = new Tool { ShowsWay = true, IsReady = true };
            var node = new Node("hat", -3, -2) { hat, new Circle(0.5f) };
            play.Game.Root.Add(node);
            play.Until(() => HandIsThere(play));
            if (IsShown()) break;
            play.Drag(hat, new Vector2(0, 2));
            node.Destroy();
        }
        Assert.InRange(dressed, 1, 8);
    }

    [Fact]
    public void A_tap_that_did_something_is_not_in_vain()
    {
        var (play, _) = Table(1);
        using var __ = play;
        var bell = new UserInput { useClick = true };
        bell.onPress += _ => Attention.Instance.Acknowledge();
        play.Game.Root.Add(new Node("bell", 5, 0) { bell, new Circle(0.5f) });
        for (int i = 0; i < 15; i++)
        {
            play.Tap(bell);
            play.Wait(1);
            Assert.False(HandIsThere(play));
        }
    }
}

namespace Purlo.Module.Tests;

public class TouchTests
{
    static readonly Vector2 away = new(3, 1);

    static Node Thing(string name, Shape shape, float x = 0, float y = 0, bool drag = true) =>
        new(name, x, y) { shape, new UserInput { useClick = true, useDrag = drag } };

    static List<string> Listen(UserInput input)
    {
        var heard = new List<string>();
        input.onPress += _ => heard.Add("press");
        input.onRelease += i => heard.Add(i.IsEnter ? "release inside" : "release outside");
        input.Ended += _ => heard.Add("ended");
        return heard;
    }

    [Fact]
    public void Whatever_its_shape_a_thing_follows_the_finger_and_the_front_one_is_taken()
    {
        foreach (var shape in new Shape[] { new Box(1, 1), new Circle(0.5f), new Polygon(new(-0.5f, -0.5f), new(0.5f, -0.5f), new(0, 0.8f)) })
        {
            using var play = Play.With(Thing("behind", new Box(3, 3)), Thing("front", shape));
            play.Drag(play.The<UserInput>("front"), away);
            Assert.Equal(away, play.The<UserInput>("front").Position);
            play.Drag(play.The<UserInput>("behind"), new Vector2(-2, 0));
            Assert.Equal(new Vector2(-2, 0), play.The<UserInput>("behind").Position);
        }
    }

    [Fact]
    public void What_has_shrunk_to_nothing_is_found_by_no_finger()
    {
        using var play = Play.With(Thing("thing", new Box(1, 1)));
        var thing = play.The<UserInput>();
        foreach (float size in (float[])[0, 1])
        {
            thing.Node.Scale = new(size);
            play.Press(Vector2.Zero);
            Assert.Equal(size > 0, thing.IsClicked);
            play.Release();
        }
    }

    [Fact]
    public void A_thing_that_stays_still_hears_every_movement_of_the_finger_but_no_rest()
    {
        using var play = Play.With(Thing("pad", new Box(4, 4), drag: false));
        int drags = 0;
        play.The<UserInput>().onDrag += _ => drags++;
        play.Press(Vector2.Zero);
        play.Wait(1);
        Assert.Equal(0, drags);
        play.Move(new(1, 0), 0.5f);
        Assert.Equal(30, drags);
        Assert.Equal(Vector2.Zero, play.The<UserInput>().Position);
    }

    [Theory]
    [InlineData("lift", "press release inside ended")]
    [InlineData("lift elsewhere", "press release outside ended")]
    [InlineData("escape", "press release inside ended")]
    [InlineData("focus lost", "press release inside ended")]
    [InlineData("pause", "press release inside ended")]
    [InlineData("game paused", "press release inside ended")]
    [InlineData("switched off", "press ended")]
    [InlineData("hidden", "press ended")]
    [InlineData("destroyed", "press ended")]
    public void However_a_press_ends_it_ends_once(string how, string expected)
    {
        using var play = Play.With(Thing("thing", new Circle(0.5f), 1, 1, drag: false));
        var input = play.The<UserInput>();
        var heard = Listen(input);
        play.Press(input);
        switch (how)
        {
            case "lift elsewhere": play.Move(away); break;
            case "escape": play.Game.Keys.Press(Key.Escape); break;
            case "focus lost": play.Game.Pointer.Cancel(); break;
            case "pause": InputManager.Instance.Pause = true; break;
            case "game paused": Clock.Scale = 0; break;
            case "switched off": input.Interactable = false; break;
            case "hidden": input.Node.Active = false; break;
            case "destroyed": input.Node.Destroy(); break;
        }
        play.Wait(0.1f);
        play.Release();
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void A_running_touch_can_be_passed_on_from_inside_a_handler()
    {
        using var play = Play.With(Thing("shelf", new Box(2, 2), -3, 0, drag: false), Thing("tool", new Box(1, 1), 3, 3));
        UserInput shelf = play.The<UserInput>("shelf"), tool = play.The<UserInput>("tool");
        List<string> first = Listen(shelf), second = Listen(tool);
        shelf.onPress += _ =>
        {
            InputManager.Instance.ForceTouch(tool);
            InputManager.Instance.SetTargetOffset(Vector2.Zero);
        };
        play.Press(shelf);
        play.Move(away);
        Assert.Equal(away, tool.Position);
        play.Release();
        Assert.Equal(["press", "ended"], first);
        Assert.Equal(["press", "release inside", "ended"], second);
    }

    [Fact]
    public void Ending_a_touch_in_its_own_handler_releases_once_within_the_call()
    {
        using var play = Play.With(Thing("tool", new Box(1, 1)));
        var tool = play.The<UserInput>();
        var heard = Listen(tool);
        tool.onDrag += _ => { InputManager.Instance.InputRelease(); heard.Add("after"); };
        tool.onRelease += _ => InputManager.Instance.InputRelease();
        play.Drag(tool, away);
        Assert.Equal(["press", "release inside", "ended", "after"], heard);
    }

    [Fact]
    public void A_thing_whose_handler_fails_can_be_touched_again()
    {
        using var play = new Play(new Game(new() { Write = _ => { } }));
        play.Game.Root.Add(Thing("tool", new Box(1, 1)));
        var tool = play.The<UserInput>();
        var heard = Listen(tool);
        tool.onPress += _ => throw new InvalidOperationException("a mistake");
        for (int i = 0; i < 2; i++) play.Tap(tool);
        Assert.Equal("press release inside ended press release inside ended", string.Join(' ', heard));
    }

    [Fact]
    public void The_whole_of_a_dragged_thing_stays_on_the_screen_or_in_the_movable_area()
    {
        Box area = new(4, 2), narrow = new(1, 2);
        using var play = Play.With(new Node("area", 1, 1) { area }, new Node("narrow", 1, 1) { narrow }, Thing("thing", new Box(2, 1) { Offset = new(0.5f, 0) }));
        var thing = play.The<UserInput>();
        play.Drag(thing, new Vector2(-20, 20));
        Assert.Equal(new Vector2(-6.4f + 0.5f, 3.6f - 0.5f), thing.Position);

        InputManager.Instance.MovableBoundary = area;
        play.Drag(thing, new Vector2(20, -20));
        Assert.Equal(new Vector2(3 - 1.5f, 0.5f), thing.Position);

        InputManager.Instance.MovableBoundary = narrow;         // it does not fit: it stays in the middle
        play.Drag(thing, new Vector2(20, 20));
        Assert.Equal(new Vector2(1 - 0.5f, 1.5f), thing.Position);

        narrow.Node.Destroy();
        thing.StaysInView = false;
        play.Press(thing);
        play.Move(new(10, 0));
        Assert.True(thing.Position.X > 8);
    }

    [Fact]
    public void Locked_directions_hold_while_the_other_axis_follows()
    {
        using var play = Play.With(Thing("thing", new Box(1, 1)));
        var thing = play.The<UserInput>();
        thing.allowLeft = false;
        play.Drag(thing, new Vector2(-3, 2));
        Assert.Equal(new Vector2(0, 2), thing.Position);
    }

    [Fact]
    public void A_small_hand_may_miss_a_little_but_a_shield_lets_nothing_through()
    {
        using var play = Play.With(Thing("seed", new Circle(0.2f)));
        var heard = Listen(play.The<UserInput>());
        var began = new List<ETouchType>();
        InputManager.Instance.OnTouchStartEvent += (what, _) => began.Add(what);
        play.Tap(new Vector2(0.4f, 0));
        play.Tap(new Vector2(0.6f, 0));
        var shield = new Node("shield") { new TouchShield() };
        play.Game.Root.Add(shield);
        play.Game.Root.Add(Buttons.Round("home", Edge.Left, 1, 0, () => heard.Add("home")));
        play.Tap(Vector2.Zero);
        play.Tap(new Vector2(-5.4f, 0));
        shield.Destroy();
        play.Game.Root.Add(new Node("shade") { new Veil { Color = Color.Clear }, new TouchShield() });
        play.Game.Root.Add(Thing("in front", new Circle(0.2f)));
        play.The<UserInput>("in front").Node.Add(new Veil { Color = Color.Clear });
        play.Tap(new Vector2(0.4f, 0));
        Assert.Equal(["press", "release inside", "ended"], heard);
        Assert.Equal([ETouchType.UserInput, ETouchType.None, ETouchType.UI, ETouchType.UI, ETouchType.UserInput], began);
    }
}

namespace Purlo.Module.Tests;

public class ButtonTests
{
    static Node Button(string name, float x = 0, bool once = false) => new(name, x) { new Box(3, 1), new CustomUIButton { once = once }, new BackKey() };

    static List<string> Listen(CustomUIButton button)
    {
        var heard = new List<string>();
        button.onPress += () => heard.Add("press");
        button.onRelease += () => heard.Add("release");
        button.onComplete += () => heard.Add("complete");
        return heard;
    }

    [Fact]
    public void A_quick_second_tap_is_a_slip()
    {
        using var play = Play.With(Button("ok"));
        var button = play.The<CustomUIButton>();
        var heard = Listen(button);
        play.Tap(button);
        play.Wait(0.5f);
        play.Tap(button);
        Assert.Equal(["press", "release", "complete"], heard);
        play.Wait(0.6f);
        play.Tap(button);
        Assert.Equal(6, heard.Count);
    }

    [Fact]
    public void It_shrinks_under_the_finger_without_losing_it_and_completes_only_if_the_finger_lifts_over_it()
    {
        using var play = Play.With(Button("ok"));
        var button = play.The<CustomUIButton>();
        var heard = Listen(button);
        play.Press(new Vector2(1.45f, 0));
        play.Wait(0.5f);
        Assert.Equal(0.8f, button.Node.Scale.X, 0.001f);
        play.Release();
        Assert.Equal("complete", heard[^1]);

        play.Wait(1);
        play.Press(button);
        play.Move(new(0, 3));
        play.Release();
        play.Wait(0.5f);
        Assert.Equal("release", heard[^1]);
        Assert.Equal(1, button.Node.Scale.X, 0.001f);
    }

    [Fact]
    public void A_button_for_once_serves_again_after_it_was_hidden()
    {
        using var play = Play.With(Button("ok", once: true));
        var button = play.The<CustomUIButton>();
        int done = 0;
        button.onComplete += () => done++;
        for (int i = 0; i < 2; i++) { play.Tap(button); play.Wait(1); }
        Assert.Equal(1, done);
        button.Node.Active = false;
        button.Node.Active = true;
        play.Tap(button);
        Assert.Equal(2, done);
    }

    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(0.5f, false)]
    [InlineData(0.1f, true)]
    public void A_button_that_goes_away_when_it_is_touched_comes_back_in_its_full_size(float held, bool goesWhenTapped)
    {
        using var play = Play.With(Button("ok"));
        var button = play.The<CustomUIButton>();
        var node = button.Node;
        button.onComplete += () => node.Active = false;
        play.Press(Vector2.Zero);
        play.Wait(held);
        if (goesWhenTapped) play.Release();
        else node.Active = false;
        play.Wait(0.5f);
        node.Active = true;
        Assert.Equal(Vector2.One, node.Scale);
    }

    [Fact]
    public void A_button_that_is_pressed_while_it_pops_up_still_gets_its_full_size()
    {
        using var play = Play.With(Button("ok"));
        var node = play.The<CustomUIButton>().Node;
        node.Scale = Vector2.Zero;
        node.ScaleTo(1, 0.5f);
        play.Wait(0.1f);
        play.Press(Vector2.Zero);
        play.Move(new(0, 3));
        play.Release();
        play.Wait(1);
        Assert.Equal(Vector2.One, node.Scale);
    }

    [Fact]
    public void The_back_key_answers_for_the_button_shown_last_one_at_a_time_and_never_through_a_cover()
    {
        using var play = Play.With(Button("first", -3), Button("second", 3));
        var done = new List<string>();
        foreach (var button in play.Every<CustomUIButton>().ToArray())
            button.onComplete += () => { done.Add(button.Node.Name); button.Node.Active = false; };
        void Back() { play.Game.Keys.Press(Key.Escape); play.Wait(0.1f); }

        ScreenEffectManager.Instance.SetTouchable(true);
        Back();
        Assert.Empty(done);
        ScreenEffectManager.Instance.SetTouchable(false);
        Back();
        Assert.Equal(["second"], done);
        Back();
        Assert.Equal(["second", "first"], done);
    }

    /// <summary>The touch comes before the old scene is gone (0.5 s), or while the new one can be seen already.</summary>
    [Theory]
    [InlineData(0.5f, false, 0)]
    [InlineData(1.5f, false, 1)]
    [InlineData(1.5f, true, 1)]
    public void The_way_back_is_remembered_when_it_is_touched_behind_the_last_of_a_white_cover(float after, bool isKey, int times)
    {
        using var play = Play.With(Button("back"));
        int done = 0;
        play.The<CustomUIButton>().onComplete += () => done++;
        SceneChange.Within(() => { });
        play.Wait(after);
        if (isKey) play.Game.Keys.Press(Key.Escape); else play.Tap(Vector2.Zero);
        play.Wait(0.1f);
        Assert.Equal(0, done);
        play.Wait(2);
        Assert.Equal(times, done);
    }
}

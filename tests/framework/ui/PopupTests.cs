namespace Purlo.Module.Tests;

public class PopupTests
{
    /// <summary>Opens popups as "track", with "r" for one that can rewind, then closes the front one as often as asked; tells which are left and which of them are seen.</summary>
    [Theory]
    [InlineData("-1 -1", 1, "0")]
    [InlineData("-1 -1", 2, "")]
    [InlineData("0r 0 0", 0, "(0 1) 2")]
    [InlineData("0r 0 0", 1, "0")]
    [InlineData("0r 0 0", 2, "")]
    [InlineData("0 0", 1, "")]
    [InlineData("0 1", 1, "0")]
    [InlineData("0 -1 0", 0, "0 1 2")]
    [InlineData("0 -1 0", 1, "0 1")]
    public void Popups_of_one_track_replace_each_other_and_come_back(string tracks, int closings, string expected)
    {
        using var play = Play.Start();
        var popups = tracks.Split(' ').Select(t => PopupManager.Instance.CreatePopup(EType.SimpleOneButton, null, int.Parse(t.TrimEnd('r')), t.EndsWith('r'))!).ToArray();
        for (int i = 0; i < closings; i++) PopupManager.Instance.DestroyPopup();
        play.Wait(0.1f);
        string Names(Func<PopupBase, bool> which) => string.Join(' ', popups.Where(p => !p.Node.IsDestroyed && which(p)).Select(p => Array.IndexOf(popups, p)));
        string hidden = Names(p => !p.Node.IsShown);
        Assert.Equal(expected, ((hidden == "" ? "" : $"({hidden}) ") + Names(p => p.Node.IsShown)).Trim());
        Assert.Equal(expected == "", PopupManager.Instance.ActiveCount == 0);
    }

    [Fact]
    public void Only_the_front_popup_takes_touches_and_its_exit_tells_before_it_closes()
    {
        using var play = Play.With(new Node("toy") { new Box(12, 7), new UserInput { useClick = true } });
        var told = new List<string>();
        PopupBase Open(string name)
        {
            var popup = PopupManager.Instance.Extension.CreateNotificationOrNull(name, "yes", _ => told.Add("yes " + name));
            popup.SetExitButton(_ => told.Add($"exit {name} of {PopupManager.Instance.ActiveCount}"));
            popup.onDestroyed += () => told.Add("gone " + name);
            return popup;
        }
        Open("one");
        var two = Open("two");
        play.Wait(0.5f);
        Assert.False(play.Game.Pointer.TargetAt(new(-6, 3)) is UserInput);
        play.Tap(two.Node.Find<WideButton>()!);
        play.Game.Keys.Press(Key.Escape);
        play.Wait(0.1f);
        Assert.Equal(["yes two", "exit two of 2", "gone two"], told);
        Assert.Equal(1, PopupManager.Instance.ActiveCount);
    }

    [Fact]
    public void A_popup_opens_in_a_paused_game_and_outlives_its_scene()
    {
        using var play = Play.Open("test.first");
        Clock.Scale = 0;
        var popup = PopupManager.Instance.Extension.CreateNotificationOrNull("stop", "ok", _ => PopupManager.Instance.DestroyPopup());
        play.Go("test.second");
        play.Tap(popup.Node.Find<WideButton>()!);
        Assert.Equal(0, PopupManager.Instance.ActiveCount);
    }

    [Fact]
    public void The_parental_lock_opens_for_the_right_order_and_gives_up_after_three_mistakes()
    {
        using var play = Play.Start();
        play.AllowsMissing = true;                          // no scene, no sounds
        var told = new List<string>();
        Kidslock Open() => Parentgate.Open(() => told.Add("open"), () => told.Add("closed"));
        void Answer(Kidslock gate, params int[] order)
        {
            string[] names = ["yellow", "green", "blue"];
            foreach (int color in order)
            {
                play.Tap(gate.Node.Find(names[color])!.Need<CustomUIButton>());
                play.Wait(1.1f);
            }
        }

        var lock1 = Open();
        Answer(lock1, lock1.Wanted[1], lock1.Wanted[0], lock1.Wanted[2]);
        Assert.Empty(told);
        Answer(lock1, [.. lock1.Wanted]);
        Assert.Equal(["closed", "open"], told);

        told.Clear();
        var lock2 = Open();
        for (int i = 0; i < 3; i++) Answer(lock2, 0, 0, 0);
        Assert.Equal(["closed"], told);
        Assert.Equal(0, PopupManager.Instance.ActiveCount);
    }

    [Fact]
    public void A_review_can_be_sent_once_it_says_something_and_takes_five_lines()
    {
        using var play = Play.Start();
        string sent = "";
        var popup = PopupManager.Instance.Extension.CreateReviewInputOrNull("Tell us", "send", "here", p => sent = p.WrittenText);
        var keys = play.Game.Keys;
        play.Wait(0.5f);
        keys.Type("  ");
        for (int i = 0; i < 6; i++) keys.Press(Key.Enter);
        play.Tap(popup.Node.Find<WideButton>()!);
        Assert.Equal("", sent);
        keys.Type("Gu👍");
        keys.Press(Key.Backspace);
        keys.Type("t" + new string('!', 300));
        play.Wait(1);
        play.Tap(popup.Node.Find<WideButton>()!);
        Assert.Equal("  \n\n\n\nGu", sent);
    }

    [Fact]
    public void A_long_notice_is_pulled_up_and_its_button_stays_in_reach()
    {
        using var play = Play.Start();
        var popup = PopupManager.Instance.Extension.CreateNotificationOrNull(string.Join('\n', Enumerable.Range(1, 60).Select(i => $"Line {i}")), "OK", _ => { });
        play.Wait(1);
        play.Picture("popup_long");
        Assert.Equal(1, popup.Node.Scale.Y, 0.05f);
        var words = popup.Node.All<Label>().First(l => l.Text.StartsWith("Line 1"));
        float before = words.Node.WorldPosition.Y;
        play.Press(popup.Node.WorldPosition);
        play.Move(popup.Node.WorldPosition + new Vector2(0, 1.5f), 0.3f);
        play.Release();
        Assert.Equal(1.5f, words.Node.WorldPosition.Y - before, 0.1f);
        play.Tap(play.The<WideButton>());
    }
}

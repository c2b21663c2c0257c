namespace Purlo.Module.Tests;

[Scene("test.first")]
public sealed class FirstScene : Scene
{
    protected override void Build() => Add(new Node("thing") { new Box(2, 2), new UserInput { useClick = true } });
}

[Scene("test.second")]
public sealed class SecondScene : Scene { protected override void Build() { } }

[Scene("test.broken")]
public sealed class BrokenScene : Scene { protected override void Build() => throw new InvalidDataException("no floor"); }

[Scene("test.passing")]
public sealed class PassingScene : Scene
{
    public int Frames;
    protected override void Build() { }
    protected override void OnStart() => SceneChange.To("test.first");
    protected override void OnUpdate() => Frames++;
}

public class SceneChangeTests
{
    static bool CanTouch(Play play) => play.Game.Pointer.TargetAt(Vector2.Zero) is UserInput;

    [Theory]
    [InlineData(2, 3, 3.5f)]
    [InlineData(1000, 7, 8.5f)]             // whoever is glad for ever is left after a while
    public void The_round_window_rests_on_somebody_as_long_as_his_joy_lasts(float joy, float earliest, float latest)
    {
        using var play = Play.Open("test.second");
        float covered = 0, began = Clock.Time;
        var change = new SceneChange { Cover = ScreenEffectType.Focus, Joy = () => Seconds(joy), Covered = () => covered = Clock.Time - began }.Start();
        play.Until(() => change.IsEnded);
        Assert.InRange(covered, earliest, latest);
    }

    [Theory]
    [InlineData(ScreenEffectType.None)]
    [InlineData(ScreenEffectType.Fade)]
    [InlineData(ScreenEffectType.LoadingSpine)]
    [InlineData(ScreenEffectType.LoadingProgress)]
    [InlineData(ScreenEffectType.LoadingAnimation)]
    [InlineData(ScreenEffectType.Focus)]
    public void Every_cover_leads_to_the_next_scene_and_gives_the_touch_back(ScreenEffectType cover)
    {
        using var play = Play.Open("test.second");
        var happened = new List<string>();
        var change = new SceneChange
        {
            Scene = "test.first", Cover = cover,
            Covered = () => happened.Add("covered in " + Scenes.Name), Loaded = () => happened.Add("loaded in " + Scenes.Name),
        }.Start();
        SceneChange.To("test.broken");
        play.Until(() => Scenes.Name == "test.first", "the scene opens");
        play.Until(() => change.IsEnded, "the screen is uncovered");
        Assert.Equal(["covered in test.second", "loaded in test.first"], happened);
        Assert.True(CanTouch(play));
    }

    [Fact]
    public void Wherever_the_camera_looks_a_veil_covers_the_view_and_the_round_window_closes_in_its_middle()
    {
        using var play = Play.Open("test.second");
        (Camera.Position, Camera.Node.Scale) = (new(9, 4), new(1.5f));
        var veil = new Veil();
        Scenes.Current!.Node.Add(new Node("lesson", 2, 1) { veil }.Sized(0.5f));
        var (seen, veiled) = (Camera.Area, veil.Bounds.Grow(0.01f));
        Assert.True(veiled.Contains(new(seen.X, seen.Y)) && veiled.Contains(new(seen.Right, seen.Top)));

        veil.Node.Destroy();
        SceneChange.To("test.first", ScreenEffectType.Focus);
        play.Wait(1.2f);
        string file = Path.GetTempFileName();
        play.Game.Shot(file);
        using var picture = SkiaSharp.SKBitmap.Decode(file);
        File.Delete(file);
        Assert.NotEqual(picture.GetPixel(0, 0), picture.GetPixel(picture.Width / 2, picture.Height / 2));
    }

    [Fact]
    public void Behind_a_loading_picture_the_scene_that_is_left_stands_still()
    {
        using var play = Play.Open("test.first");
        float covered = 0;
        new SceneChange { Scene = "test.second", Cover = ScreenEffectType.LoadingAnimation, AtLeast = 3, Covered = () => covered = Clock.Time }.Start();
        play.Until(() => Scenes.Name == "test.second", "the scene opens");
        Assert.Equal(covered, Clock.Time, 0.1);
    }

    [Theory]
    [InlineData(ScreenEffectType.LoadingProgress, true)]
    [InlineData(ScreenEffectType.LoadingAnimation, false)]
    [InlineData(ScreenEffectType.LoadingSpine, false)]
    public void A_loading_picture_has_the_friend_of_its_change_who_may_run_home_and_confetti_ends_behind_it(ScreenEffectType cover, bool isBackwards)
    {
        using var play = Play.Open("test.first");
        Cast.Effects.Celebrate();
        var change = new SceneChange { Cover = cover, AtLeast = 1, IsBackwards = isBackwards, Look = LoadingLook.Current with { Friend = "cast/ui/loading_cake" } }.Start();
        Sprite Friend() => play.Every<Sprite>().Single(s => s.Picture.Name.StartsWith("cast/ui/loading"));
        play.Wait(1.2f);
        Assert.Contains("cake", Friend().Picture.Name);
        Assert.Equal(isBackwards, Friend().Node.WorldScale.X < 0);
        Assert.Empty(play.Every<Particles>());
        play.Until(() => change.IsEnded);
        new SceneChange { Cover = cover, AtLeast = 1 }.Start();
        play.Wait(1.2f);
        Assert.DoesNotContain("cake", Friend().Picture.Name);
    }

    [Fact]
    public void Nothing_can_be_touched_until_a_step_has_been_swapped()
    {
        using var play = Play.Open("test.first");
        bool swapped = false;
        var change = SceneChange.Within(() => swapped = true);
        play.Wait(0.5f);
        Assert.False(swapped || CanTouch(play));
        play.Wait(1);
        Assert.True(swapped);
        Assert.False(CanTouch(play));
        play.Until(() => change.IsEnded);
        Assert.True(CanTouch(play));
    }

    [Fact]
    public void An_advertisement_behind_the_cover_is_heard_alone()
    {
        using var play = Play.Open("test.first");
        var change = new SceneChange { Scene = "test.second", HasAdvert = true, AtLeast = 3 }.Start();
        play.Wait(3);
        Assert.Equal(0, Speaker.Volume);
        play.Until(() => change.IsEnded, "the screen is uncovered");
        Assert.Equal(1, Speaker.Volume);
    }

    sealed class Cinema : DummyNativeManager, INativeMessageBridge
    {
        public Action? End;
        public new void InterstitialAd(string action, Action? onClosed) => End = onClosed;
    }

    [Fact]
    public void What_comes_within_a_scene_begins_after_the_advertisement()
    {
        using var play = Play.Open("test.first");
        Scenes.Current!.Run(ServerManager.Instance.InitRequest());
        play.Until(() => ServerManager.Instance.initResponse is not null);
        ServerManager.Instance.initResponse!.data!.init!.use_admob!.interstitial = 1;
        var cinema = new Cinema();
        NativeManager.NativeBridge = cinema;
        bool swapped = false;
        new SceneChange { Loaded = () => swapped = true, HasAdvert = true }.Start();
        play.Until(() => cinema.End is not null, "the advertisement is seen");
        play.Wait(1);
        Assert.False(swapped);
        cinema.End!();
        play.Until(() => swapped, "the next step stands");
    }

    sealed class Train : DummyNativeManager, INativeMessageBridge
    {
        public bool IsInTunnel = true;
        public new bool IsInternetConnect() => !IsInTunnel;
    }

    [Theory]
    [InlineData("builtin", false)]
    [InlineData("http://localhost:1", true)]
    public void Where_a_server_is_needed_play_waits_for_the_internet_and_goes_on_by_itself(string server, bool waits)
    {
        using var play = Play.Open("test.second", new() { Settings = new Dictionary<string, string> { ["server"] = server } });
        var train = new Train();
        NativeManager.NativeBridge = train;
        new SceneChange { Scene = "test.first", HasAdvert = true }.Start();
        play.Wait(5);
        Assert.Equal((waits, waits ? 1 : 0), (Scenes.Name == "test.second", PopupManager.Instance.ActiveCount));
        train.IsInTunnel = false;
        play.Until(() => Scenes.Name == "test.first" && PopupManager.Instance.ActiveCount == 0, "play goes on");
    }

    [Fact]
    public void Covered_by_hand_nothing_can_be_touched_until_it_is_uncovered_or_another_scene_stands()
    {
        using var play = Play.Open("test.first");
        var screen = ScreenEffectManager.Instance.Extension;
        foreach (var show in new Func<Flow>[] { screen.FadeInWithWhite, screen.ShowLoadingSpine })
        {
            var covered = show();
            play.Until(() => covered.IsEnded, "the screen is covered");
            Assert.False(CanTouch(play));
            var seen = screen.FadeOut();
            play.Until(() => seen.IsEnded, "the screen is uncovered");
            Assert.True(CanTouch(play));
        }

        screen.FadeInWithBlack();
        play.Wait(4);
        SceneChange.To("test.first");
        var isSeen = screen.FadeOut();                      // waits for the change, which uncovers it
        play.Until(() => isSeen.IsEnded, "the new scene is seen");
        Assert.True(!ScreenEffectManager.Instance.IsChanging && CanTouch(play));
    }

    [Fact]
    public void A_screen_that_nobody_uncovers_comes_back_by_itself()
    {
        var log = new List<string>();
        using var game = new Game(new() { Write = log.Add });
        var play = new Play(game);
        play.Go("test.first");
        ScreenEffectManager.Instance.Extension.FadeInWithWhite();
        play.Until(() => CanTouch(play), "it comes back", 30);
        Assert.Contains(log, l => l.Contains("never uncovered"));
    }

    [Fact]
    public void A_second_swap_waits_for_its_turn_and_is_dropped_when_its_scene_has_gone()
    {
        using var play = Play.Open("test.first");
        var swaps = new List<int>();
        SceneChange.Within(() => swaps.Add(1));
        SceneChange.Within(() => swaps.Add(2));
        play.Wait(6);
        Assert.Equal([1, 2], swaps);

        SceneChange.To("test.second");
        SceneChange.Within(() => swaps.Add(3));
        play.Wait(6);
        Assert.Equal([1, 2], swaps);
    }

    [Fact]
    public void A_new_scene_rests_until_all_is_loaded_and_may_lead_on_at_once()
    {
        using var play = Play.Open("test.second");
        bool loads = true;
        play.Game.Scenes.Loading.Add(() => loads);
        SceneChange.To("test.passing");
        play.Wait(6);
        Assert.InRange(play.The<PassingScene>().Frames, 1, 2);
        loads = false;
        play.Until(() => Scenes.Name == "test.first", "the next scene opens");
    }

    [Fact]
    public void An_unknown_scene_is_an_error_before_anything_is_covered()
    {
        using var play = Play.Open("test.first");
        Assert.Contains("test.second", Assert.Throws<ArgumentException>(() => SceneChange.To("test.secnd")).Message);
        Assert.True(CanTouch(play));
    }

    [Fact]
    public void When_something_breaks_behind_the_cover_the_screen_is_uncovered_all_the_same()
    {
        using var game = new Game(new() { Write = _ => { } });
        var play = new Play(game);
        play.Go("test.first");
        foreach (var start in new Func<Flow>[]
        {
            () => new SceneChange { Cover = ScreenEffectType.Focus, Joy = () => throw new InvalidDataException("nobody there") }.Start(),
            () => SceneChange.Within(() => throw new InvalidDataException("lost tool")), () => SceneChange.To("test.broken"),
        })
        {
            var change = start();
            play.Until(() => change.IsEnded, "the change ends");
        }
        Assert.Equal("test.first", Scenes.Name);
        Assert.True(CanTouch(play));
    }
}

namespace Purlo.Module.Tests;

public class AdvertisementTests
{
    sealed class Phone : DummyNativeManager, INativeMessageBridge
    {
        public readonly List<string> Asked = [];
        public new void InterstitialAd(string action, Action? onClosed) { Asked.Add(action); onClosed?.Invoke(); }
        public new void BannerAd(string action) => Asked.Add("banner " + action);
        public new float GetBannerHeight(float unitHeight, float screenHeight) => 2 * unitHeight * 100 / screenHeight;
    }

    [Fact]
    public void They_come_only_if_the_server_allows_them_and_not_too_often_and_play_always_goes_on()
    {
        using var play = Play.Start();
        var phone = new Phone();
        NativeManager.NativeBridge = phone;
        int ended = 0;
        void Show() => AdmobController.ShowInterstitialAds(() => ended++);

        Show();
        AdmobController.ShowBannerAds();
        Assert.Equal((1, 0), (ended, phone.Asked.Count));

        play.Game.Root.Add(new Node("asker") { new Asker() });
        play.Until(() => ServerManager.Instance.initResponse is not null);
        var init = ServerManager.Instance.initResponse!.data!.init!;
        init.use_admob!.interstitial = 1;
        init.admob_interval = 60_000;
        Show();
        play.Wait(59);
        Show();
        play.Wait(2);
        Show();
        Saved.Set("last_interstitial_time", "4102444800000");       // the clock has been put back since
        Show();
        AdmobController.ShowBannerAds();
        Assert.Equal(5, ended);
        Assert.Equal(["on", "on", "on"], phone.Asked);
    }

    sealed class Asker : Component { protected override void OnStart() => Run(ServerManager.Instance.InitRequest()); }

    [Fact]
    public void A_dragged_thing_keeps_clear_of_the_banner()
    {
        using var play = Play.With(new Node("thing") { new Box(1, 1), new UserInput { useDrag = true, addBannerHeight = true } });
        NativeManager.NativeBridge = new Phone();
        play.Drag(play.The<UserInput>(), new Vector2(0, -9));
        Assert.Equal(-3.6f + 0.5f + 1, play.The<UserInput>().Position.Y, 0.001f);
    }

    [Theory]
    [InlineData("https://example.org/a b", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("--help", false)]
    public void Only_web_pages_are_opened(string url, bool opens)
    {
        var log = new List<string>();
        using var game = new Game(new() { Write = log.Add });
        NativeManager.NativeBridge.OpenWebView(url);
        Assert.Equal(opens, log.Single().StartsWith("opens https://example.org/a%20b"));
    }
}

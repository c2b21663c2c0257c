namespace Shell;

/// <summary>What the app asks of the system, on a telephone that has advertisements: a banner, from which carried things keep away, and one that fills the screen.</summary>
public sealed class SystemCorner : Corner
{
    const string Page = "https://example.org";

    /// <summary>Only pretends: the desktop has none of this.</summary>
    sealed class Phone(Node banner, Node advert) : DummyNativeManager, INativeMessageBridge
    {
        const float Height = 0.9f;
        public new void BannerAd(string action) => banner.Active = action == "on";
        public new float GetBannerHeight(float unitHeight, float screenHeight) => banner.Active ? Height : 0;
        public new void SetLocalPush(string key, string title, string contents, long duration, long renewTime, bool isTest) => PopupManager.Instance.CreateToast($"{title}: {contents}");
        public new void InterstitialAd(string action, Action? onClosed) => advert.PopIn(1, 0.3f).Wait(2).OnDone(() => { advert.Active = false; onClosed?.Invoke(); });
    }

    readonly INativeMessageBridge before = NativeManager.NativeBridge;
    readonly Node banner = Paper("banner", 20, 0.9f), advert = Paper("advert", 9, 5);
    readonly UserInput carrot = new() { useDrag = true, addBannerHeight = true };
    bool isOver;

    public override string Title => "NativeManager";
    public override string Task => "Let the banner come, then carry the carrot down";

    static INativeMessageBridge System => NativeManager.NativeBridge;
    static Node Paper(string name, float width, float height) => new Node(name)
    {
        new Drawing(width, height, p => p.Box(Rect.Around(Vector2.Zero, new(width, height)), Paint.Violet, 0.2f)) { Group = Layers.Interface },
        new Label(name, 0.5f) { Color = Color.White, Group = Layers.Interface },
    }.Hidden();

    protected internal override void Build()
    {
        NativeManager.NativeBridge = new Phone(banner, advert);
        (string, Action)[] all =
        [
            ("banner", () => System.BannerAd(banner.Active ? "off" : "on")), ("advert", () => System.InterstitialAd("on", () => isOver = true)),
            ("notice", () => System.SetLocalPush("sandbox", "Lumipa", "Nuva waits for you", 80_000, 60_000)),
            ("page", () => System.OpenWebView(Page)), ("site", () => System.OpenWebAppView(Page)), ("video", () => System.ShowYoutube(Page)), ("store", () => System.ShowAppPage("org.example.app")),
        ];
        foreach (var (i, (name, act)) in all.Index()) Add(WideButton.Make(name, act, "blue").Sized(0.7f).Moved(i % 4 * 2.6f - 3.9f, 1.2f - i / 4));
        Add(new Node("carrot", 0, -1.2f) { carrot, new Circle(0.6f), new Sprite("cast/things/carrot") });
        banner.Add(new Anchor(Edge.Bottom, 0, 0.45f));
        Add(banner);
        Add(advert);
    }

    protected override void OnDestroy() => NativeManager.NativeBridge = before;

    public override void Try(Play play)
    {
        play.Tap(play.The<WideButton>("banner"));
        play.Drag(carrot, new Vector2(1, -9));
        Check(carrot.touchCollider!.Bounds.Y > -2.8f, "the carrot keeps clear of the banner");
        play.Tap(play.The<WideButton>("notice"));
        play.Tap(play.The<WideButton>("advert"));
        play.Wait(1);
        play.Picture("sandbox_advert");
        play.Until(() => isOver, "the advertisement goes by itself");
    }
}

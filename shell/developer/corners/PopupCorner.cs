namespace Shell;

/// <summary>Every popup, one button each.</summary>
public sealed class PopupCorner : Corner
{
    static PopupExtension Popups => PopupManager.Instance.Extension;
    static string Text(string key) => LocalizeResourceManager.GetStringByKey(key);
    static void Close(PopupBase popup) => PopupManager.Instance.DestroyPopup();

    static readonly (string Name, Action Open)[] all =
    [
        ("No internet", () => Popups.CreateInternetExceptionOrNull(Text("internet_error"), Text("confirm"), Close)),
        ("Server fault", () => Popups.CreateRPCExceptionOrNull(Text("unknown_error"), Text("confirm"), Close)),
        ("Notice", () => Popups.CreateNotificationOrNull(Text("update_latest"), Text("confirm"), Close)),
        ("No room", () => Popups.CreateNoMemory(Text("album_error"), Text("confirm"), Close)),
        ("Advertisement", () => Popups.CreateAdvertisementOrNull("shell/home/home", Text("notice"), Text("confirm"), Close)),
        ("Goodbye", () => Popups.CreateAppExitOrNull(Text("exit_app"), Text("confirm"), Close)),
        ("Stars", () => Popups.CreateReviewStarOrNull(Text("app_score"), star => PopupManager.Instance.CreateToast($"{star + 1} / 5"))),
        ("Letter", () => Popups.CreateReviewInputOrNull(Text("get_view"), Text("send"), Text("write"), Close)),
        ("Lock", () => Parentgate.Open(() => PopupManager.Instance.CreateToast("OK"))),
        ("Terms", () => Popups.CreatePrivacyPolicyOrNull(Text("notice"), string.Format(Text("terms"), "https://example.org", "https://example.org"), Text("confirm"), Close)),
        ("Pictures", () => PopupManager.Instance.CreatePopup(EType.Image4Button, popup => ((Image4Button)popup).SetButtonImage(["cast/ui/star", "cast/ui/heart", "cast/ui/gem", "cast/ui/coin"]))),
        ("Settings", () => Popups.CreateSettingOrNull([("cast/ui/heart:red", Text("review"), _ => Rate()), ("cast/ui/lock", Text("privacypolicy"), _ => Tell("notice")), ("cast/ui/tick", "GDPR", _ => Tell("terms"))], Track, canRewind: true)),
    ];

    // ---- these hide the settings, which come back when they close

    const int Track = 0;
    static void Rate() => Popups.CreateReviewStarOrNull(Text("app_score"), _ => Popups.CreateReviewInputOrNull(Text("get_view"), Text("send"), Text("write"), Close, Track), Track);
    static void Tell(string key) => Popups.CreateNotificationOrNull(Text(key), Text("confirm"), Close, Track);

    public override string Title => "PopupManager, Parentgate";
    public override string Task => "Open them one by one";

    protected internal override void Build()
    {
        for (int i = 0; i < all.Length; i++) Add(WideButton.Make(all[i].Name, all[i].Open, "violet").Moved((i % 3 - 1) * 3.9f, 1.45f - i / 3 * 1.25f));
    }

    public override void Try(Play play)
    {
        foreach (var (name, _) in all)
        {
            play.Tap(play.The<WideButton>(name));
            play.Wait(0.5f);
            play.Picture("sandbox_popup_" + name);
            Check(PopupManager.Instance.ActiveCount == 1, $"\"{name}\" opens");
            play.Game.Keys.Press(Key.Escape);
            play.Until(() => PopupManager.Instance.ActiveCount == 0, $"\"{name}\" closes by the back key");
        }
        play.Wait(1);           // a quicker second touch counts as a slip
        play.Tap(play.The<WideButton>("Settings"));
        play.Tap(play.The<WideButton>(Text("review")));
        play.Tap(play.The<ReviewStar>().Node.Find("stars")!.All<CustomUIButton>().First());
        play.The<ReviewInput>();
        play.Game.Keys.Press(Key.Escape);
        play.Until(() => PopupManager.Instance.ActiveCount == 1 && play.Every<Setting>().Any(), "the settings come back when the letter is closed");
        play.Game.Keys.Press(Key.Escape);
        play.Until(() => PopupManager.Instance.ActiveCount == 0);
    }
}

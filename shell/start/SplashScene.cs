namespace Shell;

/// <summary>Loads behind a picture: asks the server how things stand, and goes on to the home unless there is a reason to stop.</summary>
[Scene("2.Splash")]
public class SplashScene : Scene
{
    const float AtLeast = 2;

    readonly LoadingBar bar = new() { Order = Shelf.Menu };
    readonly Node star = new("star") { new Sprite("cast/ui/star") { Order = Shelf.Menu + 1 } };

    /// <summary>The home that follows.</summary>
    protected virtual string nextScene => "3.Home";

    static PopupManager Popups => PopupManager.Instance;
    static INativeMessageBridge Bridge => NativeManager.NativeBridge;
    static string Text(string key) => LocalizeResourceManager.GetStringByKey(key);

    protected override void Build()
    {
        Add(Crowd.Build());
        Add(new Node("title", 0, 1.9f) { new Title() }.Sized(0.62f));
        Add(new Node("bar") { new Anchor(Edge.Bottom, 0, 0.55f), bar, star }.Sized(0.86f));
    }

    /// <summary>A star rolls along the bar.</summary>
    protected override void OnUpdate()
    {
        star.Position = new(bar.Head, 0.06f * MathF.Sin(Clock.Time * 9));
        star.Turn = -bar.Share * 720;
    }

    protected override void OnStart()
    {
        Sounds.Loop("bgm_home", true);          // it goes on at home
        Run(Begin());
    }

    async Flow Begin()
    {
        var loading = Node.Value(0, 1, AtLeast, share => bar.Share = share).Ease(InOutSine);
        ServerManager.Instance.ShowLog = Game.Current.Options.IsDeveloper;
        if (!await ServerManager.Instance.IsOnline()) { NoInternet.Tell(); return; }
        var answer = await ServerManager.Instance.InitRequest();
        await Until(() => !Bridge.IsShowConsentForm());
        if (answer is not { success: "true", data: { } data }) { ShowExceptionPopup(); return; }
        LocalizeResourceManager.SaveBundleName(LocalizeResourceManager.BundleName);
        if (IsMaintenance(data.init)) { ShowMaintenancePopup(data.init!.maintenance_info!.end_date); return; }
        if (IsForceUpdate(data.init)) { ShowForceUpdatePopup(data.init!); return; }
        foreach (var push in data.localpush) if (push.tbl_key is not ("" or "0")) Bridge.SetLocalPush(push.tbl_key, push.title, push.text, push.duration, push.renew_time);
        await loading;
        if (data.personalInfoGet == 1 && Saved.Get(PrivacyPolicyScene.Id, 0) == 0 && !Bridge.IsGdprSettingRequired()) await AskForConsent(data);
        SceneChange.To(nextScene);
    }

    async Flow AskForConsent(InitData data)
    {
        var popup = Popups.Extension.CreatePrivacyPolicyOrNull(Text("notice"), string.Format(Text("terms"), data.service_url, data.privacy_url), Text("confirm"), _ => Popups.DestroyPopup());
        popup.SetActiveExitButton(false);
        await Until(() => popup.Node.IsDestroyed);
        Saved.Set(PrivacyPolicyScene.Id, 1);
        FirebaseManager.Instance.GameEntry("privacy_agree");
    }

    // ---- reasons to stop

    internal static bool IsMaintenance(Init? init) => init is { maintenance: 1, maintenance_info: { } window }
        && ServerManager.Instance.CurrentTimeMS is var now && now >= window.start_date && now < window.end_date;

    /// <summary>Older than the server wants, by its number or by its name.</summary>
    internal static bool IsForceUpdate(Init? init) => init is not null
        && (Bridge.GetVersionCode() < init.force_code || Version.TryParse(init.force_version, out var least) && AppVersion.Number < least);

    // ---- the game cannot go on: the one button ends it

    static void Stop(PopupBase popup) => popup.SetActiveExitButton(false);
    static void Quit(PopupBase popup) => Game.Current.WantsToClose = true;

    static void ShowExceptionPopup() => Stop(Popups.Extension.CreateRPCExceptionOrNull(Text("unknown_error"), Text("confirm"), Quit));

    static void ShowMaintenancePopup(long endMilliSec)
    {
        var end = DateTimeOffset.FromUnixTimeMilliseconds(Math.Min(endMilliSec, DateTimeOffset.MaxValue.ToUnixTimeMilliseconds())).ToLocalTime();
        string text = string.Format(Text("maintenance"), end.Year, $"{end.Month:00}", $"{end.Day:00}", $"{end.Hour:00}", $"{end.Minute:00}");
        Stop(Popups.Extension.CreateServiceExceptionOrNull(text, Text("confirm"), Quit));
    }

    static void ShowForceUpdatePopup(Init init) => Stop(Popups.Extension.CreateNotificationOrNull(Text("update_latest"), Text("confirm"), popup => Parentgate.Open(() =>
    {
        Bridge.OpenWebView(init.store_link);
        Quit(popup);
    })));
}

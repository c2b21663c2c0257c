namespace Shell;

/// <summary>
/// What every home has for grown-ups: the settings, the way out, the side column, and what the server has to say: notices,
/// other apps, the question for a rating. One popup after another; the home takes no touches meanwhile.
/// </summary>
public sealed partial class HomePopups : Component
{
    /// <summary>A child waits while a picture is fetched; one that takes longer is done without.</summary>
    const float PicturePatience = 4;
    /// <summary>So long after its last tap a child that has tapped itself home does not go on tapping.</summary>
    const float Rest = 1.5f;
    const string NOTICE_TIME_KEY = "notice_time", AFFILIATE_RESET_TIME_KEY = "affilate_reset_time_key_", AFFILIATE_LAST_SHOW_TIME = "affilate_last_show_time_";
    const string POPUP_RESET_TIME_KEY = "popup_reset_time_info", POPUP_APPEAR_KEY = "popup_appear_key", PURLO_POPUP_SHOW_IDX_KEY = "popup_prev_idx";

    static PopupManager Popups => PopupManager.Instance;
    static ServerManager Server => ServerManager.Instance;
    static Init? Init => Server.initResponse?.data?.init;
    static string Text(string key) => LocalizeResourceManager.GetStringByKey(key);
    static long Passed(string key) => UnixTime.Since(Number(key));
    static long Number(string key) => long.TryParse(Saved.Get(key), out long value) ? value : 0;

    readonly Node block = new Node("block") { new TouchShield() }.Hidden();
    readonly SideAds side = new();
    CustomUIButton exit = null!;
    float lastTouch;

    /// <summary>They ask in a popup whether it is time to stop, and do not stand beside it meanwhile.</summary>
    public IReadOnlyList<Node> Hosts { get; init; } = [];

    /// <summary>A game has been chosen: nothing else can be touched, and no popup comes up any more.</summary>
    public bool IsLeaving { get; private set; }

    protected override void OnCreate()
    {
        if (SettingButtons.Count > 0) Node.Add(Buttons.Round("settings", Edge.TopRight, -0.8f, -0.8f, OnButtonSetting));
        var way = Buttons.Round("exit", Edge.TopLeft, 0.8f, -0.8f, OnButtonBack, answersBackKey: true);
        (exit = way.Need<CustomUIButton>()).Interactable = false;
        Node.Add(way);
        Node.Add(new Node("side") { new Anchor(Edge.TopRight, -0.8f, -1.9f), side });
        Node.Add(block);
    }

    protected override void OnStart()
    {
        lastTouch = Clock.Time;
        Run(side.Init());
        Run(ShowAll());
        Run(Server.LogShowRequest(1, 0, 0, 0, ""));
    }

    /// <summary>The way out of the program lies where a game has its way home: it sleeps until the finger has rested.</summary>
    protected override void OnUpdate()
    {
        if (Pointer.IsDown) lastTouch = Clock.Time;
        else if (Clock.Time - lastTouch > Rest) exit.Interactable = true;
    }

    /// <summary>Says that a game has been chosen; false if one was before.</summary>
    public bool Leave()
    {
        if (IsLeaving) return false;
        IsLeaving = block.Active = true;
        FirebaseManager.Instance.GameEntry("home_start");
        return true;
    }

    async Flow ShowAll()
    {
        block.Active = IsLeaving || Init is not null;
        await ShowNotice();
        await ShowAffiliatePopups();
        await ShowPurloAppPopup();
        if (IsLeaving) return;
        block.Active = false;
        AskForStars();
    }

    static async Flow Closed(PopupBase popup) => await Until(() => popup.Node.IsDestroyed);

    static async Flow<Picture?> Fetch(string address)
    {
        Picture? found = null;
        async Flow Load() => found = await WebTextureCache.Instance.GetSprite(address);
        using (ScreenEffectManager.Instance.Extension.ShowLoadingSpriteNoBG()) await Any(Load(), Seconds(PicturePatience));
        return found;
    }

    async Flow ShowNotice()
    {
        if (Init?.notice_info is not { tbl_key: not "" } notice || Passed(NOTICE_TIME_KEY) <= notice.interval) return;
        Saved.Set(NOTICE_TIME_KEY, UnixTime.Milliseconds.ToString());
        var popup = Popups.Extension.CreateNotificationOrNull(notice.text, Text("confirm"), _ => Popups.DestroyPopup());
        popup.SetActiveExitButton(false);
        await Closed(popup);
    }

    async Flow ShowAffiliatePopups()
    {
        foreach (var news in Init?.event_info.Where(IsDue).ToArray() ?? [])
        {
            Saved.Set(AFFILIATE_LAST_SHOW_TIME + news.tbl_key, UnixTime.Milliseconds.ToString());
            var picture = await Fetch(news.img_url);
            if (IsLeaving) return;
            Run(Server.LogEventRequest(news.event_name, "show"));
            await Closed(Popups.Extension.CreateAffiliateOrNull(picture, news.btn_text, _ => Parentgate.Open(() =>
            {
                NativeManager.NativeBridge.OpenWebView(news.event_link);
                Popups.DestroyPopup();
                Run(Server.LogEventRequest(news.event_name, "click"));
            })));
        }
    }

    /// <summary>A changed stamp makes an event new; otherwise it comes back after its interval.</summary>
    static bool IsDue(AffiliateEvent news)
    {
        string stamp = news.fix_date.ToString();
        if (Saved.Get(AFFILIATE_RESET_TIME_KEY + news.tbl_key, "-1") == stamp) return Saved.Has(AFFILIATE_LAST_SHOW_TIME + news.tbl_key) && Passed(AFFILIATE_LAST_SHOW_TIME + news.tbl_key) > news.interval;
        Saved.Delete(AFFILIATE_LAST_SHOW_TIME + news.tbl_key);
        Saved.Set(AFFILIATE_RESET_TIME_KEY + news.tbl_key, stamp);
        return true;
    }

    async Flow ShowPurloAppPopup()
    {
        var apps = Server.initResponse?.data?.popup.Where(p => p.package_name != "" && p.package_name != ServerManager.PackageName).ToArray() ?? [];
        if (apps.Length == 0) return;
        CheckPopUpResetTime(apps[0].fix_date.ToString());
        if (Init is not { use_popup: 1 } init || Saved.Get(POPUP_APPEAR_KEY, "-1") == init.reset_popup.ToString()) return;

        var ordered = apps.OrderBy(p => p.view_order).ToArray();
        int next = Saved.Get(PURLO_POPUP_SHOW_IDX_KEY, 0);
        if (next < 0 || next >= ordered.Length) next = 0;
        Saved.Set(PURLO_POPUP_SHOW_IDX_KEY, next + 1);
        Saved.Set(POPUP_APPEAR_KEY, init.reset_popup.ToString());
        var app = ordered[next];
        var picture = await Fetch(app.img_url);
        if (IsLeaving) return;

        Run(Server.LogShowRequest(0, 0, 0, 1, app.package_name));
        var popup = Popups.Extension.CreateAdvertisementOrNull(picture, app.img_text, Text("goto_store"), _ => Parentgate.Open(() =>
        {
            NativeManager.NativeBridge.ShowAppPage(app.package_name);
            Popups.DestroyPopup();
            FirebaseManager.Instance.GameEntry("popup_store");
            Run(Server.LogClickRequest(0, 0, 0, 1, app.package_name));
        }));
        popup.SetExitButton(_ => FirebaseManager.Instance.GameEntry("popup_close"));
        await Closed(popup);
    }

    /// <summary>A changed stamp lets the popups begin anew.</summary>
    static void CheckPopUpResetTime(string stamp)
    {
        if (Saved.Get(POPUP_RESET_TIME_KEY, "-1") == stamp) return;
        Saved.Delete(POPUP_APPEAR_KEY);
        Saved.Delete(PURLO_POPUP_SHOW_IDX_KEY);
        Saved.Set(POPUP_RESET_TIME_KEY, stamp);
    }

    // ---- by the child's or the parent's wish

    void OnButtonBack()
    {
        Sounds.Play("narr_exit");
        Run(Ask(Popups.Extension.CreateAppExitOrNull(Text("exit_app"), Text("confirm"), _ => Game.Current.WantsToClose = true)));
    }

    async Flow Ask(PopupBase popup)
    {
        foreach (var host in Hosts) host.Active = false;
        await Closed(popup);
        foreach (var host in Hosts) host.Active = true;
    }
}

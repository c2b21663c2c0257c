namespace Shell;

/// <summary>What the home screen has to say to grown-ups: notices, other apps, a rating, the settings. One popup after another.</summary>
public sealed partial class HomePopups : Component
{
    const string NoticeTime = "notice_time", EventStamp = "affilate_reset_time_key_", EventShown = "affilate_last_show_time_";
    const string PopupStamp = "popup_reset_time_info", PopupShown = "popup_appear_key", PopupNext = "popup_prev_idx";

    static PopupManager Popups => PopupManager.Instance;
    static ServerManager Server => ServerManager.Instance;
    static Init? Init => Server.initResponse?.data?.init;
    static string Text(string key) => LocalizeResourceManager.GetStringByKey(key);
    static long Passed(string key) => UnixTime.Milliseconds - Number(key);
    static long Number(string key) => long.TryParse(Saved.Get(key), out long value) ? value : 0;

    /// <summary>A game has been chosen: nothing more may come up.</summary>
    public required Func<bool> IsLeaving { get; init; }

    /// <summary>Shows whatever is due; the home takes no touches meanwhile.</summary>
    public async Flow ShowAll(Action<bool> block)
    {
        block(Init is not null);
        await ShowNotice();
        await ShowEvents();
        await ShowApp();
        block(IsLeaving());
        AskForStars();
    }

    static async Flow Closed(PopupBase popup) => await Until(() => popup.Node.IsDestroyed);

    async Flow ShowNotice()
    {
        if (Init?.notice_info is not { tbl_key: not "" } notice || Passed(NoticeTime) <= notice.interval) return;
        Saved.Set(NoticeTime, UnixTime.Milliseconds.ToString());
        var popup = Popups.Extension.CreateNotificationOrNull(notice.text, Text("confirm"), _ => Popups.DestroyPopup());
        popup.SetActiveExitButton(false);
        await Closed(popup);
    }

    async Flow ShowEvents()
    {
        foreach (var news in Init?.event_info.Where(IsDue).ToArray() ?? [])
        {
            Saved.Set(EventShown + news.tbl_key, UnixTime.Milliseconds.ToString());
            var picture = await WebTextureCache.Instance.GetSprite(news.img_url);
            if (IsLeaving()) return;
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
        if (Saved.Get(EventStamp + news.tbl_key, "-1") == stamp) return Saved.Has(EventShown + news.tbl_key) && Passed(EventShown + news.tbl_key) > news.interval;
        Saved.Delete(EventShown + news.tbl_key);
        Saved.Set(EventStamp + news.tbl_key, stamp);
        return true;
    }

    async Flow ShowApp()
    {
        var apps = Server.initResponse?.data?.popup.Where(p => p.package_name != "" && p.package_name != ServerManager.PackageName).ToArray() ?? [];
        if (apps.Length == 0) return;
        StartAnewIfChanged(apps[0].fix_date.ToString());
        if (Init is not { use_popup: 1 } init || Saved.Get(PopupShown, "-1") == init.reset_popup.ToString()) return;

        var ordered = apps.OrderBy(p => p.view_order).ToArray();
        int next = Saved.Get(PopupNext, 0);
        if (next >= ordered.Length) next = 0;
        Saved.Set(PopupNext, next + 1);
        Saved.Set(PopupShown, init.reset_popup.ToString());
        var app = ordered[next];
        var picture = await WebTextureCache.Instance.GetSprite(app.img_url);
        if (IsLeaving()) return;

        Run(Server.LogShowRequest(0, 0, 0, 1, app.package_name));
        var popup = Popups.Extension.CreateAdvertisementOrNull(picture, app.img_text, Text("goto_store"), _ => Parentgate.Open(() =>
        {
            NativeManager.NativeBridge.MoreApp(app.package_name);
            Popups.DestroyPopup();
            FirebaseManager.Instance.GameEntry("popup_store");
            Run(Server.LogClickRequest(0, 0, 0, 1, app.package_name));
        }));
        popup.SetExitButton(_ => FirebaseManager.Instance.GameEntry("popup_close"));
        await Closed(popup);
    }

    static void StartAnewIfChanged(string stamp)
    {
        if (Saved.Get(PopupStamp, "-1") == stamp) return;
        Saved.Delete(PopupShown);
        Saved.Delete(PopupNext);
        Saved.Set(PopupStamp, stamp);
    }

    // ---- by the child's or the parent's wish

    public void AskToQuit()
    {
        Sounds.Play("narr_exit");
        Popups.Extension.CreateAppExitOrNull(Text("exit_app"), Text("confirm"), _ => Game.Current.WantsToClose = true);
    }
}

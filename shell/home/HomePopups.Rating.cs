namespace Shell;

/// <summary>The settings and the rating, both behind the parental lock.</summary>
public sealed partial class HomePopups
{
    const string REVIEW_COUNT_KEY = "review_count", REVIEW_SENT_KEY = "review_sent", REVIEW_TIME_KEY = "review_time";
    const int LastRequest = 15, EveryVisits = 3, FewStars = 3, Track = 0;
    const int REVIEW_INTERVAL_SEC = 3600;

    const float LogoHeight = 1.5f;
    Setting? settings;

    sealed class Once { public bool Asked; }

    /// <summary>Without a server nothing can be rated or sent.</summary>
    static bool CanRate => !ServerManager.IsBuiltIn && Init is not null;

    /// <summary>What can be set; with nothing of it there are no settings.</summary>
    List<(Picture, string, Action<PopupBase>)> SettingButtons
    {
        get
        {
            var buttons = new List<(Picture, string, Action<PopupBase>)>();
            if (CanRate) buttons.Add(("cast/ui/heart:red", Text("review"), _ => ShowReviewStarPopup(fromSettings: true)));
            if (Server.initResponse?.data?.privacy_url is { Length: > 0 } page) buttons.Add(("cast/ui/lock", Text("privacypolicy"), _ => NativeManager.NativeBridge.OpenWebView(page)));
            if (Init?.use_mores?.more_apps == 1) buttons.Add(("cast/ui/star:gold", Text("goto_store"), _ => { Popups.DestroyPopup(); MoreAppPage.Open(); }));
            if (NativeManager.NativeBridge.IsGdprSettingRequired()) buttons.Add(("cast/ui/tick", "GDPR", _ => NativeManager.NativeBridge.GdprSetting()));
            return buttons;
        }
    }

    void OnButtonSetting() => Parentgate.Open(() =>
    {
        settings = Popups.Extension.CreateSettingOrNull(SettingButtons, Track, canRewind: true);
        settings.SetSubTitleText(AppVersion.Name);
        settings.SetSprite("shell/start/logo", LogoHeight);
    });

    /// <summary>On the 3rd, 6th, 9th, 12th and 15th run of the program, once a run.</summary>
    void AskForStars()
    {
        var once = Game.Current.Service<Once>();
        if (!CanRate || once.Asked || Saved.Get(REVIEW_SENT_KEY, 0) == 1) return;
        once.Asked = true;
        int count = Saved.Get(REVIEW_COUNT_KEY, 1);
        if (count <= LastRequest && count % EveryVisits == 0) ShowReviewStarPopup(fromSettings: false);
        Saved.Set(REVIEW_COUNT_KEY, count + 1);
    }

    /// <summary>From the settings the lock is already open, and they close when an answer has come.</summary>
    void ShowReviewStarPopup(bool fromSettings) => Popups.Extension.CreateReviewStarOrNull(Text("app_score"), star =>
    {
        if (fromSettings) Rate(star + 1, then: CloseSettings);
        else Parentgate.Open(() => Rate(star + 1));
    }, Track);

    void CloseSettings()
    {
        if (settings is { Node.IsDestroyed: false }) Popups.Close(settings);
    }

    void Rate(int stars, Action? then = null)
    {
        if (stars > FewStars)
        {
            Saved.Set(REVIEW_SENT_KEY, 1);
            NativeManager.NativeBridge.OpenWebView(Init?.store_link ?? "");
            Popups.DestroyPopup();
        }
        else if (UnixTime.Since(1000 * Number(REVIEW_TIME_KEY)) >= 1000 * REVIEW_INTERVAL_SEC)
            Popups.Extension.CreateReviewInputOrNull(Text("get_view"), Text("send"), Text("write"), popup =>
            {
                if (popup.WrittenText != "") Run(Send(stars, popup.WrittenText, then));
                Popups.DestroyPopup();
            }, Track);
        else
        {
            Popups.CreateToast(Text("review_interval"));
            Popups.DestroyPopup();
        }
    }

    async Flow Send(int stars, string text, Action? then)
    {
        var answer = await Server.ReviewRequest(stars, text);
        bool isSent = answer?.success == "true";
        Popups.CreateToast(Text(isSent ? "thank_review" : "review_error"));
        then?.Invoke();
        if (!isSent) return;
        Saved.Set(REVIEW_SENT_KEY, 1);
        Saved.Set(REVIEW_TIME_KEY, UnixTime.Seconds.ToString());
    }
}

namespace Shell;

/// <summary>The settings and the rating, both behind the parental lock.</summary>
public sealed partial class HomePopups
{
    const string ReviewCount = "review_count", ReviewSent = "review_sent", ReviewTime = "review_time";
    const int LastRequest = 15, EveryVisits = 3, FewStars = 3, Track = 0;
    const int ReviewIntervalSec = 3600;

    sealed class Once { public bool Asked; }

    /// <summary>Without a server nothing can be rated or sent.</summary>
    static bool CanRate => !ServerManager.IsBuiltIn && Init is not null;

    public void OpenSettings() => Parentgate.Open(() =>
    {
        var settings = new Setting();
        if (CanRate) settings.AddButton(Text("review"), _ => ShowStars(isUnlocked: true));
        if (Server.initResponse?.data?.privacy_url is { Length: > 0 } page) settings.AddButton(Text("privacypolicy"), _ => NativeManager.NativeBridge.OpenWebView(page));
        if (Init?.use_mores?.more_apps == 1) settings.AddButton(Text("goto_store"), _ => { Popups.DestroyPopup(); MoreAppPage.Open(); });
        if (NativeManager.NativeBridge.IsGdprSettingRequired) settings.AddButton("GDPR", _ => NativeManager.NativeBridge.GdprSetting());
        Popups.CreatePopup(settings, Track, canRewind: true).SetTitleText($"Lumipa {AppVersion.Name}");
    });

    /// <summary>On the 3rd, 6th, 9th, 12th and 15th run of the program, once a run.</summary>
    void AskForStars()
    {
        var once = Game.Current.Service<Once>();
        if (!CanRate || once.Asked || Saved.Get(ReviewSent, 0) == 1) return;
        once.Asked = true;
        int count = Saved.Get(ReviewCount, 1);
        if (count <= LastRequest && count % EveryVisits == 0) ShowStars(isUnlocked: false);
        Saved.Set(ReviewCount, count + 1);
    }

    void ShowStars(bool isUnlocked) => Popups.Extension.CreateReviewStarOrNull(Text("app_score"), star =>
    {
        if (isUnlocked) Rate(star + 1);
        else Parentgate.Open(() => Rate(star + 1));
    }, Track);

    void Rate(int stars)
    {
        if (stars > FewStars)
        {
            Saved.Set(ReviewSent, 1);
            NativeManager.NativeBridge.OpenWebView(Init?.store_link ?? "");
            Popups.DestroyPopup();
        }
        else if (UnixTime.Seconds - Number(ReviewTime) >= ReviewIntervalSec)
            Popups.Extension.CreateReviewInputOrNull(Text("get_view"), Text("send"), Text("write"), popup =>
            {
                if (popup.inputedText != "") Run(Send(stars, popup.inputedText));
                Popups.DestroyPopup();
            }, Track);
        else
        {
            Popups.Toast(Text("review_interval"));
            Popups.DestroyPopup();
        }
    }

    async Flow Send(int stars, string text)
    {
        var answer = await Server.ReviewRequest(stars, text);
        bool isSent = answer?.success == "true";
        Popups.Toast(Text(isSent ? "thank_review" : "review_error"));
        if (!isSent) return;
        Saved.Set(ReviewSent, 1);
        Saved.Set(ReviewTime, UnixTime.Seconds.ToString());
    }
}

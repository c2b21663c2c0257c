namespace Purlo.Module;

/// <summary>The popups that everybody uses, filled and opened in one call. Button callbacks get the popup and close it themselves.</summary>
public sealed class PopupExtension
{
    static T Open<T>(EType type, int track, bool canRewind) where T : PopupBase => (T)PopupManager.Instance.CreatePopup(type, null, track, canRewind)!;

    static PopupBase Message(EType type, string title, string button, Action<PopupBase> then, int track, bool canRewind, Picture? sprite = null)
    {
        var popup = Open<PopupBase>(type, track, canRewind);
        if (sprite is not null) popup.SetSprite(sprite);
        popup.SetTitleText(title);
        popup.SetButton1Text(button);
        popup.AddListenerButton1(then);
        return popup;
    }

    /// <summary>The internet is gone.</summary>
    public PopupBase CreateInternetExceptionOrNull(string titleTextContents, string buttonTextContents, Action<PopupBase> buttonCallback, int track = -1, bool canRewind = false) =>
        Message(EType.Exception, titleTextContents, buttonTextContents, buttonCallback, track, canRewind, "framework/ui/popups/wifi");

    /// <summary>The server or something else does not work.</summary>
    public PopupBase CreateRPCExceptionOrNull(string titleTextContents, string buttonTextContents, Action<PopupBase> buttonCallback, int track = -1, bool canRewind = false) =>
        Message(EType.Exception, titleTextContents, buttonTextContents, buttonCallback, track, canRewind, "framework/ui/popups/warning");

    /// <summary>The games rest for a while.</summary>
    public PopupBase CreateServiceExceptionOrNull(string titleTextContents, string buttonTextContents, Action<PopupBase> buttonCallback, int track = -1, bool canRewind = false) =>
        CreateRPCExceptionOrNull(titleTextContents, buttonTextContents, buttonCallback, track, canRewind);

    /// <summary>A message without a picture.</summary>
    public PopupBase CreateNotificationOrNull(string titleTextContents, string buttonTextContents, Action<PopupBase> buttonCallback, int track = -1, bool canRewind = false) =>
        Message(EType.SimpleOneButton, titleTextContents, buttonTextContents, buttonCallback, track, canRewind);

    /// <summary>The device has no room for another photo.</summary>
    public PopupBase CreateNoMemory(string titleTextContents, string buttonTextContents, Action<PopupBase> buttonCallback, int track = -1, bool canRewind = false) =>
        CreateNotificationOrNull(titleTextContents, buttonTextContents, buttonCallback, track, canRewind);

    /// <summary>Leaving the app.</summary>
    public PopupBase CreateAppExitOrNull(string titleTextContents, string buttonTextContents, Action<PopupBase> buttonCallback, int track = -1, bool canRewind = false) =>
        CreateHomeOrNull(titleTextContents, "", buttonTextContents, buttonCallback, track, canRewind);

    /// <summary>Leaving, or taking something back.</summary>
    public PopupBase CreateHomeOrNull(string titleTextContents, string subTextContents, string buttonTextContents, Action<PopupBase> buttonCallback, int track = -1, bool canRewind = false)
    {
        var popup = Message(EType.Home, titleTextContents, buttonTextContents, buttonCallback, track, canRewind);
        popup.SetSubTitleText(subTextContents);
        return popup;
    }

    /// <summary>A picture from the server with a button below.</summary>
    public PopupBase CreateAdvertisementOrNull(Picture? advertisementSprite, string popupTitle, string buttonTextContents, Action<PopupBase> buttonCallback, int track = -1, bool canRewind = false) =>
        Message(EType.Advertisement, popupTitle, buttonTextContents, buttonCallback, track, canRewind, advertisementSprite);

    /// <summary>The same without a title.</summary>
    public PopupBase CreateAffiliateOrNull(Picture? affiliateSprite, string buttonTextContents, Action<PopupBase> buttonCallback, int track = -1, bool canRewind = false) =>
        Message(EType.Affiliate, "", buttonTextContents, buttonCallback, track, canRewind, affiliateSprite);

    /// <summary>The parental lock; what is asked has the places {0}, {1} and {2} for the names of the colours.</summary>
    public Kidslock CreateKidslockOrNull(string titleTextContents, string yellow, string green, string blue, Action<PopupBase> successCallback, int track = -1, bool canRewind = false)
    {
        var popup = Open<Kidslock>(EType.Kidslock, track, canRewind);
        popup.SetQuestion(titleTextContents, yellow, green, blue);
        popup.AddListenerSuccess(successCallback);
        return popup;
    }

    /// <summary>The settings, with a button for each of these.</summary>
    public Setting CreateSettingOrNull(IReadOnlyList<(Picture Icon, string Text, Action<PopupBase> Then)> buttons, int track = -1, bool canRewind = false)
    {
        var popup = Open<Setting>(EType.Setting, track, canRewind);
        popup.SetButtons(buttons);
        return popup;
    }

    /// <param name="starCallback">Gets the place of the star, counted from 0.</param>
    public ReviewStar CreateReviewStarOrNull(string titleTextContents, Action<int> starCallback, int track = -1, bool canRewind = false)
    {
        var popup = Open<ReviewStar>(EType.ReviewStar, track, canRewind);
        popup.SetTitleText(titleTextContents);
        popup.onClickStar += starCallback;
        return popup;
    }

    public ReviewInput CreateReviewInputOrNull(string titleTextContents, string buttonTextContents, string placeholderTextContents, Action<PopupBase> buttonCallback, int track = -1, bool canRewind = false)
    {
        var popup = Open<ReviewInput>(EType.ReviewInput, track, canRewind);
        popup.SetTitleText(titleTextContents);
        popup.SetPlaceholderText(placeholderTextContents);
        popup.SetButton1Text(buttonTextContents);
        popup.AddListenerButton1(buttonCallback);
        return popup;
    }

    public PrivacyPolicy CreatePrivacyPolicyOrNull(string titleTextContents, string subTextContents, string buttonTextContents, Action<PopupBase> buttonCallback, int track = -1, bool canRewind = false)
    {
        var popup = Open<PrivacyPolicy>(EType.PrivacyPolicy, track, canRewind);
        popup.SetTitleText(titleTextContents);
        popup.SetSubTitleText(subTextContents);
        popup.SetButton1Text(buttonTextContents);
        popup.AddListenerButton1(buttonCallback);
        return popup;
    }
}

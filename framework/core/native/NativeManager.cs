using System.ComponentModel;
using System.Diagnostics;
using System.Net.NetworkInformation;
namespace Purlo.Module;

/// <summary>What the app asks of the system it runs on.</summary>
public interface INativeMessageBridge
{
    // The first five leave the game: behind the parental lock only.

    /// <summary>Opens the store where another app of the maker is, by its package.</summary>
    void MoreApp(string identifier);

    /// <summary>Opens any app's own page in the store, by its package.</summary>
    void ShowAppPage(string identifier);

    /// <summary>Opens a single page, such as a policy or a store.</summary>
    void OpenWebView(string url);

    /// <summary>Opens a whole web site.</summary>
    void OpenWebAppView(string url);

    /// <summary>Opens a video or its channel where the system plays such videos.</summary>
    void ShowYoutube(string url);

    /// <summary>"on" or "off".</summary>
    void BannerAd(string action);

    /// <summary>"on" shows a full-screen advertisement, if there is one, and calls back exactly once when it has gone.</summary>
    void InterstitialAd(string action, Action? onClosed);

    /// <summary>The height of the banner in units, in a view of this half height on a screen of so many pixels.</summary>
    float GetBannerHeight(float unitHeight, float screenHeight);

    /// <summary>Has the system show a notification later; both times go to it as the server gave them.</summary>
    void SetLocalPush(string key, string title, string contents, long duration, long renewTime, bool isTest = false);

    /// <summary>One number that rises with every version of the app.</summary>
    int GetVersionCode();

    /// <summary>The system knows of a network; nothing is sent to find out.</summary>
    bool IsInternetConnect();

    /// <summary>The system's own consent form is on the screen.</summary>
    bool IsShowConsentForm();
    /// <summary>The system has privacy settings of its own that must be offered.</summary>
    bool IsGdprSettingRequired();
    void GdprSetting();
}

/// <summary>Keeps the way to the system.</summary>
public static class NativeManager
{
    sealed class Bridge { public INativeMessageBridge Way = new DummyNativeManager(); }

    public static INativeMessageBridge NativeBridge
    {
        get => Game.Current.Service<Bridge>().Way;
        set => Game.Current.Service<Bridge>().Way = value;
    }
}

/// <summary>The system without a plugin: on the desktop there are no advertisements, no notifications and no consent forms; pages open in the system's browser.</summary>
public class DummyNativeManager : INativeMessageBridge
{
    public void OpenWebView(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https"))
        {
            Log.Warn($"no web page: {url}");
            return;
        }
        Log.Info($"opens {page.AbsoluteUri}");
        if (!Game.Current.Options.HasWindow) return;
        try { Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
        catch (Exception e) when (e is Win32Exception or InvalidOperationException or PlatformNotSupportedException) { Log.Warn($"no browser: {e.Message}"); }
    }

    public void OpenWebAppView(string url) => OpenWebView(url);
    public void ShowYoutube(string url) => OpenWebView(url);
    public void MoreApp(string identifier) => ShowAppPage(identifier);

    /// <summary>The store's address is our own one with the other package at its end.</summary>
    public void ShowAppPage(string identifier)
    {
        if (ServerManager.Instance.initResponse?.data?.init?.store_link is { Length: > 0 } own) OpenWebView(own.Replace(ServerManager.PackageName, Uri.EscapeDataString(identifier)));
    }

    public void BannerAd(string action) { }
    public void InterstitialAd(string action, Action? onClosed) { if (action == "on") onClosed?.Invoke(); }
    public float GetBannerHeight(float unitHeight, float screenHeight) => 0;
    public void SetLocalPush(string key, string title, string contents, long duration, long renewTime, bool isTest) => Log.Info($"notification \"{key}\": {title}");

    /// <summary>1.4.2 is 10402.</summary>
    public int GetVersionCode() => AppVersion.Number.Major * 10000 + AppVersion.Number.Minor * 100 + AppVersion.Number.Build;

    public bool IsInternetConnect() => NetworkInterface.GetIsNetworkAvailable();
    public bool IsShowConsentForm() => false;
    public bool IsGdprSettingRequired() => false;
    public void GdprSetting() { }
}

using System.ComponentModel;
using System.Diagnostics;
namespace Purlo.Module;

/// <summary>What the app asks of the system it runs on.</summary>
public interface INativeMessageBridge
{
    /// <summary>Opens a page outside the game: a store, a policy, a video. Behind the parental lock only.</summary>
    void OpenWebView(string url);

    /// <summary>Opens the store where one of the maker's apps is, by its package.</summary>
    void MoreApp(string identifier);

    /// <summary>"on" or "off".</summary>
    void BannerAd(string action);

    /// <summary>"on" shows a full-screen advertisement, if there is one, and calls back exactly once when it has gone.</summary>
    void InterstitialAd(string action, Action? onClosed);

    /// <summary>The height of the banner in units, in a view of this half height on a screen of so many pixels.</summary>
    float GetBannerHeight(float unitHeight, float screenHeight);

    void SetLocalPush(LocalPush push);

    /// <summary>The system's own consent form is on the screen.</summary>
    bool IsShowConsentForm { get; }
    /// <summary>The system has privacy settings of its own that must be offered.</summary>
    bool IsGdprSettingRequired { get; }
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
public sealed class DummyNativeManager : INativeMessageBridge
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

    /// <summary>The store's address is our own one with the other package at its end.</summary>
    public void MoreApp(string identifier)
    {
        if (ServerManager.Instance.initResponse?.data?.init?.store_link is { Length: > 0 } own) OpenWebView(own.Replace(ServerManager.PackageName, Uri.EscapeDataString(identifier)));
    }

    public void BannerAd(string action) { }
    public void InterstitialAd(string action, Action? onClosed) { if (action == "on") onClosed?.Invoke(); }
    public float GetBannerHeight(float unitHeight, float screenHeight) => 0;
    public void SetLocalPush(LocalPush push) => Log.Info($"notification \"{push.tbl_key}\": {push.title}");
    public bool IsShowConsentForm => false;
    public bool IsGdprSettingRequired => false;
    public void GdprSetting() { }
}

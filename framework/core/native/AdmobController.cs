using System.Globalization;
namespace Purlo.Module;

/// <summary>Asks for advertisements only where the server's start-up answer allows them, and for full-screen ones not too often.</summary>
public static class AdmobController
{
    const string LAST_INTERSTITIAL_TIME = "last_interstitial_time";
    static Init? Init => ServerManager.Instance.initResponse?.data?.init;

    public static bool UseAdmobBanner() => Init?.use_admob?.banner == 1;
    public static bool UseAdmobInterstitial() => Init?.use_admob?.interstitial == 1;

    public static void ShowBannerAds() { if (UseAdmobBanner()) NativeManager.NativeBridge.BannerAd("on"); }
    public static void HideBannerAds() { if (UseAdmobBanner()) NativeManager.NativeBridge.BannerAd("off"); }

    /// <summary>Shows a full-screen advertisement if one is due. <paramref name="onEnded"/> runs when it has gone, or at once.</summary>
    public static void ShowInterstitialAds(Action? onEnded)
    {
        bool waited = !long.TryParse(Saved.Get(LAST_INTERSTITIAL_TIME), CultureInfo.InvariantCulture, out long last) || UnixTime.Since(last) >= Init?.admob_interval;
        if (!UseAdmobInterstitial() || !waited)
        {
            onEnded?.Invoke();
            return;
        }
        Saved.Set(LAST_INTERSTITIAL_TIME, UnixTime.Milliseconds.ToString(CultureInfo.InvariantCulture));
        NativeManager.NativeBridge.InterstitialAd("on", onEnded);
    }

    /// <summary>The same to be awaited: over when it has gone, or at once if none is due.</summary>
    public static async Flow Interstitial()
    {
        bool isOver = false;
        ShowInterstitialAds(() => isOver = true);
        await Until(() => isOver);
    }
}

namespace Lumipa.Hospital;

/// <summary>How the hospital goes from one scene to the next.</summary>
public static class UISetter
{
    /// <summary>The loading pictures are there to be enjoyed.</summary>
    const float LoadingSeconds = 2;

    /// <summary>While a loading picture is seen there may be an advertisement; other covers show one only with <paramref name="canAds"/>. The board is free of them.</summary>
    public static void OnMoveToScene(string sceneName, ScreenEffectType screenEffectType = ScreenEffectType.Fade, Vector2 maskPos = default, bool canAds = false)
    {
        bool isLoading = screenEffectType == ScreenEffectType.LoadingAnimation, toBoard = sceneName == GameData.ContentsSelect;
        new SceneChange
        {
            Scene = sceneName,
            Cover = screenEffectType,
            Focus = maskPos,
            AtLeast = isLoading ? LoadingSeconds : 0,
            Covered = () =>
            {
                if (toBoard) AdmobController.HideBannerAds();
                if (toBoard && isLoading) FirebaseManager.Instance.ContentsPlaytime();
            },
            Meanwhile = isLoading || canAds ? Advertisement : null,
            Loaded = isLoading && !toBoard || canAds ? AdmobController.ShowBannerAds : null,
        }.Start();
    }

    /// <summary>Over when it has been seen, or at once if there is none.</summary>
    internal static async Flow Advertisement()
    {
        bool isOver = false;
        AdmobController.ShowInterstitialAds(() => isOver = true);
        await Until(() => isOver);
    }
}

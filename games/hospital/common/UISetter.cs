namespace Lumipa.Hospital;

/// <summary>How the hospital goes from one scene to the next.</summary>
public static class UISetter
{
    /// <summary>The loading pictures are there to be enjoyed.</summary>
    const float LoadingSeconds = 2;

    /// <summary>Behind a loading picture there may be an advertisement, behind other covers only with <paramref name="canAds"/>; then a banner stays in the next scene, but never on the board.</summary>
    public static void OnMoveToScene(string sceneName, ScreenEffectType screenEffectType = ScreenEffectType.Fade, Vector2 maskPos = default, bool canAds = false)
    {
        bool isLoading = screenEffectType == ScreenEffectType.LoadingAnimation, toBoard = sceneName == GameData.ContentsSelect;
        canAds |= isLoading;
        new SceneChange
        {
            Scene = sceneName,
            Cover = screenEffectType,
            Focus = maskPos,
            AtLeast = isLoading ? LoadingSeconds : 0,
            IsSilent = isLoading || screenEffectType == ScreenEffectType.Fade,
            Covered = () =>
            {
                if (toBoard) AdmobController.HideBannerAds();
                if (toBoard && isLoading) FirebaseManager.Instance.ContentsPlaytime();
            },
            HasAdvert = canAds,
            Loaded = canAds && !toBoard ? AdmobController.ShowBannerAds : null,
        }.Start();
    }
}

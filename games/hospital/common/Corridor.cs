namespace Lumipa.Hospital;

/// <summary>How the hospital goes from one scene to the next.</summary>
public static class Corridor
{
    /// <summary>The loading pictures are there to be enjoyed.</summary>
    const float LoadingSeconds = 2;

    /// <summary>Behind a loading picture there may be an advertisement, behind other covers only with <paramref name="canAds"/>; then a banner stays in the next scene, but never on the board.</summary>
    public static void To(string scene, ScreenEffectType cover = ScreenEffectType.Fade, Vector2 focus = default, bool canAds = false)
    {
        bool isLoading = cover == ScreenEffectType.LoadingAnimation, toBoard = scene == HospitalData.ContentsSelect;
        canAds |= isLoading;
        new SceneChange
        {
            Scene = scene,
            Cover = cover,
            Focus = focus,
            AtLeast = isLoading ? LoadingSeconds : 0,
            IsSilent = isLoading || cover == ScreenEffectType.Fade,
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

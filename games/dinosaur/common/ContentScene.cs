namespace Lumipa.Dinosaur;

/// <summary>A place where a child plays for a while. There an advertisement's banner may lie at the lower edge; on the map and on the way there is none.</summary>
public abstract class ContentScene : PlayScene
{
    protected override void OnStart()
    {
        AdmobController.ShowBannerAds();
        base.OnStart();
    }

    protected override void OnDisable() => AdmobController.HideBannerAds();

    /// <summary>Another part of it comes on behind a white cover.</summary>
    protected static SceneChange Swap(Action swap, bool hasAdvert) => new()
    {
        Covered = AdmobController.HideBannerAds,
        HasAdvert = hasAdvert,
        Loaded = () =>
        {
            swap();
            AdmobController.ShowBannerAds();
        },
    };
}

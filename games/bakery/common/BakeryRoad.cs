namespace Lumipa.Bakery;

/// <summary>The bakery's way from scene to scene; tells where the child comes from.</summary>
public static class BakeryRoad
{
    /// <summary>A loading picture is there to be enjoyed.</summary>
    const float LoadingSeconds = 3, FadeSeconds = 0.5f;

    /// <summary>On the way from the shop to the kitchen.</summary>
    static LoadingLook ToKitchen => LoadingLook.Current with { Back = Color.FromHex("#3FBFB5"), Sign = "cast/things/whisk" };

    /// <summary>The screen is covered: nobody goes anywhere else now.</summary>
    public static bool IsBusy => ScreenEffectManager.Instance.IsChanging;

    public static void GoTo(string sceneName, ScreenEffectType cover)
    {
        if (IsBusy) return;
        new SceneChange
        {
            Scene = sceneName,
            Cover = cover,
            Look = Scenes.Name == BakeryNames.ShopScene ? ToKitchen : null,
            AtLeast = cover == ScreenEffectType.Fade ? FadeSeconds : LoadingSeconds,
            Covered = () => ShopDay.Today.IsFromKitchen = Scenes.Current is RecipeScene,
        }.Start();
    }
}

namespace Lumipa.Bakery;

/// <summary>The bakery's way from scene to scene; remembers where the child came from.</summary>
public static class DSceneLoadManager
{
    /// <summary>A loading picture is there to be enjoyed.</summary>
    const float _minLoadDuretion = 3, FadeDuration = 0.5f;

    /// <summary>On the way from the shop to the kitchen.</summary>
    static readonly LoadingLook toKitchen = new(Color.FromHex("#3FBFB5"), "cast/things/whisk");

    sealed class Way { public string Last = ""; }

    /// <summary>The scene that was left last; none at the start of a run.</summary>
    public static string prevSceneName => Game.Current.Service<Way>().Last;

    /// <summary>The screen is covered: nobody goes anywhere else now.</summary>
    public static bool IsSceneLoading => ScreenEffectManager.Instance.IsChanging;

    public static void SceneLoadAsync(string sceneName, ScreenEffectType cover)
    {
        if (IsSceneLoading) return;
        new SceneChange
        {
            Scene = sceneName,
            Cover = cover,
            Look = Scenes.Name == GameData.ContentSelectScene ? toKitchen : null,
            AtLeast = cover == ScreenEffectType.Fade ? FadeDuration : _minLoadDuretion,
            Covered = () => Game.Current.Service<Way>().Last = Scenes.Name,
        }.Start();
    }
}

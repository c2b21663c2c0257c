namespace Lumipa.Hospital;

/// <summary>How the hospital goes from one scene to the next.</summary>
public static class UISetter
{
    /// <summary>The loading pictures are there to be enjoyed.</summary>
    const float LoadingSeconds = 2;

    public static void OnMoveToScene(string sceneName, ScreenEffectType screenEffectType = ScreenEffectType.Fade, Vector2 maskPos = default) => new SceneChange
    {
        Scene = sceneName,
        Cover = screenEffectType,
        Focus = maskPos,
        AtLeast = screenEffectType == ScreenEffectType.LoadingAnimation ? LoadingSeconds : 0,
    }.Start();
}

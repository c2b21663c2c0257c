namespace Purlo.Module;

/// <summary>What a play-through waits for on its way from scene to scene.</summary>
public static class ScreenPlay
{
    /// <summary>Waits until this scene is open and nothing covers it any more.</summary>
    public static void UntilOpen(this Play play, string scene) =>
        play.Until(() => Scenes.Name.Equals(scene, StringComparison.OrdinalIgnoreCase) && !ScreenEffectManager.Instance.IsChanging, $"\"{scene}\" is open", 60);
}

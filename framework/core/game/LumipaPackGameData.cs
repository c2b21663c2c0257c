namespace Purlo.Module;

/// <summary>Which of the games is being played: the home screen sets it when its button is pressed.</summary>
public sealed class LumipaPackGameData
{
    public static LumipaPackGameData Instance => Game.Current.Service<LumipaPackGameData>();

    /// <summary>The id of its <see cref="GamePack"/>; empty before the first choice.</summary>
    public string currentGame { get; set; } = "";
}

namespace Purlo.Module;

/// <summary>Which of the games is being played: the home screen sets it when its button is pressed.</summary>
public static class LumipaPackGameData
{
    sealed class Choice { public string Game = ""; }

    /// <summary>"DuvariVidizozo", "Haymoor", "Bakery", "RurivozeViraz", "Fossaly" or "Zoomkin"; empty before the first choice.</summary>
    public static string currentGame
    {
        get => Game.Current.Service<Choice>().Game;
        set => Game.Current.Service<Choice>().Game = value;
    }
}

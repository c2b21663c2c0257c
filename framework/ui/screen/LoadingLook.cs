namespace Purlo.Module;

/// <summary>The colours and the sign that a game's loading pictures wear.</summary>
public sealed record LoadingLook(Color Back, Color Pattern, Picture Sign)
{
    /// <summary>Who entertains the child meanwhile: a drawing with six skins, shown one after another.</summary>
    public Picture Friend { get; init; } = "cast/ui/loading";
    /// <summary>Pictures a second.</summary>
    public float FrameRate { get; init; } = 10;

    static readonly LoadingLook home = Of("#9B7BE0", "cast/ui/star");
    static readonly Dictionary<string, LoadingLook> looks = new()
    {
        ["DuvariVidizozo"] = Of("#3FBFB5", "cast/ui/heart"),
        ["Haymoor"] = Of("#7CC757", "cast/things/carrot"),
        ["Bakery"] = Of("#FF8FB0", "cast/things/donut") with { Friend = "cast/ui/loading_cake", FrameRate = 5 },
        ["RurivozeViraz"] = Of("#FF9F45", "cast/things/gift"),
        ["Fossaly"] = Of("#E0A458", "cast/things/egg"),
        ["Zoomkin"] = Of("#4C9BE8", "cast/ui/star"),
    };

    static LoadingLook Of(string back, string sign) => new(Color.FromHex(back), Color.White.Fade(0.16f), new Picture(sign).Silhouette(Color.White));

    /// <summary>That of the game being played.</summary>
    public static LoadingLook Current => looks.GetValueOrDefault(LumipaPackGameData.Instance.currentGame, home);
}

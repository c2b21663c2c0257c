namespace Shell;

/// <summary>The games of the home screen: the id that a button bears, the scene it leads to, and what the friend on its sign wears.</summary>
public sealed record GamePack(string Id, string FirstScene, string? Dress = null)
{
    public static readonly IReadOnlyList<GamePack> All =
    [
        new("DuvariVidizozo", "04.Intro", "doctor"),
        new("Haymoor", "Haymoor_ContentsSelect"),
        new("Bakery", "100.ContentSelect", "chef"),
        new("RurivozeViraz", "Birthday_ContentsSelect"),
        new("Fossaly", "00.Dinosaur_IntroScene"),
        new("Zoomkin", "ZoomkinheroIntro"),
    ];

    /// <summary>The first scene, or the stand-in while the game is not built yet.</summary>
    public string Entrance => Scenes.Has(FirstScene) ? FirstScene : ComingSoonScene.SceneName;

    public string Button => "shell/home/button_" + Id.ToLowerInvariant();
    public string Cover => "shell/home/cover_" + Id.ToLowerInvariant();
}

namespace Shell;

/// <summary>The games of the home screen: the id that a button and the spoken lines bear, the scene it leads to, and what the friend on its sign wears; behind it the folder in <c>games/</c>.</summary>
public sealed record GamePack(string Id, string FirstScene, string? Dress = null)
{
    public static readonly IReadOnlyList<GamePack> All =
    [
        new("DuvariVidizozo", "04.Intro", "doctor"),                 // hospital
        new("Haymoor", "Haymoor_ContentsSelect"),                    // farm
        new("Bakery", "100.ContentSelect", "chef"),                  // bakery
        new("RurivozeViraz", "Birthday_ContentsSelect"),             // birthday
        new("Fossaly", "00.Dinosaur_IntroScene"),                    // dinosaur
        new("Zoomkin", "ZoomkinheroIntro"),                          // runner
    ];

    /// <summary>The first scene, or the stand-in while the game is not built yet.</summary>
    public string Entrance => Scenes.Has(FirstScene) ? FirstScene : ComingSoonScene.SceneName;

    public string Button => "shell/home/button_" + Id.ToLowerInvariant();
    public string Cover => "shell/home/cover_" + Id.ToLowerInvariant();
}

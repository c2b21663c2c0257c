namespace Lumipa.Runner;

public sealed record RunnerGame() : GamePack(6, Key, "ZoomkinheroIntro", "runner/button", "runner/cover", new(Color.FromHex("#4C9BE8"), "cast/ui/star"))
{
    public const string Key = "Zoomkin";

    public override IReadOnlyList<CoverFriend> Friends =>
    [
        new("hero", "cast/heroes/nuva", "fly", -0.4f, -1.4f, 4.4f), new("hero_2", "cast/heroes/diro", "fly", 3.9f, 0.2f, 2.7f), new("hero_3", "cast/heroes/bimo", "cheer", -4.6f, -2.75f, 2.8f),
    ];
}

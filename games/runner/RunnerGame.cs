namespace Lumipa.Runner;

public sealed record RunnerGame() : GamePack(6, "Zoomkin", "ZoomkinheroIntro", "runner/button", "runner/cover",
    new(Color.FromHex("#4C9BE8"), "cast/ui/star"));

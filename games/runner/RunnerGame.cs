/*
 * Describes the runner as a game pack that opens with HeroScenes.Intro.
 */
namespace Lumipa.Runner;

public sealed record RunnerGame() : GamePack(6, Key, HeroScenes.Intro, "runner/button", new(Color.FromHex("#4C9BE8"), "cast/ui/star"))
{
    public const string Key = "Zoomkin";
}

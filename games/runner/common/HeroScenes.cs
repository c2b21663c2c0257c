namespace Lumipa.Runner;

/// <summary>The places of this game by the names they are opened by.</summary>
public static class HeroScenes
{
    public const string Intro = "ZoomkinheroIntro", Room = "ZoomkinContentSelect", Team = "ZoomkinHeroSelect", Run = "ZoomkinMap", Fight = "ZoomkinBoss", Thanks = "ZoomkinEnding", Shop = "ZoomkinUpgradeShop";
}

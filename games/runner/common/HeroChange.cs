namespace Lumipa.Runner;

/// <summary>The changes of scene that belong to a play: behind the bar lies its world, and whoever runs first runs along it; at the end the boss shows how it feels.</summary>
public static class HeroChange
{
    static readonly string[] strips = ["far", "middle", "near"];
    static GameManager Play => GameManager.Instance;

    static LoadingLook Plain => GamePack.Current!.Loading;

    /// <summary>To the run and to the fight.</summary>
    public static void On(string scene) => new SceneChange
    {
        Scene = scene, Cover = ScreenEffectType.LoadingProgress, HasAdvert = true,
        Look = Plain with { Place = View(Play.World), Friend = "cast/heroes/" + HeroLook.NameOf(Play.heroKind), Tall = 1.15f, Pictures = 4, FrameRate = 9 },
    }.Start();

    /// <summary>Back to the heroes' room. After a win the boss is sorry, otherwise it is very pleased.</summary>
    public static void Home(bool isWon) => new SceneChange
    {
        Scene = "ZoomkinContentSelect", Cover = ScreenEffectType.LoadingAnimation, HasAdvert = isWon, AtLeast = 1.6f,
        Look = Plain with { Place = View(Play.World), Friend = new Picture($"runner/worlds/{Play.World.Name}/boss/boss").With("eyes", isWon ? "sad" : "happy").With("mouth", isWon ? "sad" : "laugh"), Tall = 1.7f, Pictures = 2, FrameRate = 3 },
    }.Start();

    /// <summary>A world as one looks at it from its way.</summary>
    static Picture View(HeroWorld world) => Picture.Of(new(16, 10), painter =>
    {
        painter.Picture(world.Art("sky", world.Stages[0]), size: 1.25f);
        foreach (string strip in strips) painter.Picture(world.Art(strip, world.Stages[0]));
    });
}

namespace Lumipa.Runner;

/// <summary>The changes of scene that belong to a play: behind the bar lies its world, and whoever runs first runs along it; at the end the boss shows how it feels.</summary>
public static class HeroChange
{
    static readonly string[] strips = ["far", "middle", "near"];
    /// <summary>Where they stand who look on: first those behind, then those before them.</summary>
    static readonly Vector2[] seats = [new(-3.4f, -2.2f), new(3.4f, -2.2f), new(-5.6f, -2.4f), new(5.6f, -2.4f), new(-4.5f, -3.4f), new(4.5f, -3.4f), new(-2.3f, -3.4f), new(2.3f, -3.4f)];
    static readonly Vector2 size = new(16, 9.6f);
    const float Tall = 2.5f, Podium = 0.5f, Horizon = 1;

    /// <summary>So large the sky fills a window of any shape.</summary>
    const float Covers = 1.42f;

    static GameManager Play => GameManager.Instance;

    static LoadingLook Plain => GamePack.Current!.Loading;

    /// <summary>To the run and to the fight.</summary>
    public static void On(string scene) => new SceneChange
    {
        Scene = scene, Cover = ScreenEffectType.LoadingProgress, HasAdvert = true, Covered = AdmobController.HideBannerAds, Loaded = AdmobController.ShowBannerAds,
        Look = Plain with { Place = Road(Play.World), Friend = "cast/heroes/" + HeroLook.NameOf(Play.heroKind), Tall = 1.15f, Pictures = 4, FrameRate = 9 },
    }.Start();

    /// <summary>Back to the heroes' room. After a win the boss is sorry, otherwise it is very pleased.</summary>
    public static void Home(bool isWon) => new SceneChange
    {
        Scene = HeroScenes.Room, Cover = ScreenEffectType.LoadingAnimation, HasAdvert = isWon, AtLeast = 1.6f,
        Look = Plain with
        {
            Place = Picture.Of(size, painter => Watch(painter, isWon)), Tall = 1.7f, Pictures = 2, FrameRate = 3,
            Friend = new Picture($"runner/worlds/{Play.World.Name}/boss/boss").With("eyes", isWon ? "sad" : "happy").With("mouth", isWon ? "sad" : "laugh"),
        },
    }.Start();

    /// <summary>The world as one looks at it from its way.</summary>
    public static Picture Road(HeroWorld world) => Picture.Of(size, painter =>
    {
        var stage = world.Stages[0];
        painter.Picture(world.Sky(stage), size: Covers);
        foreach (string strip in strips) painter.Picture(world.Land(strip, stage));
        for (int i = -3; i <= 3; i++) painter.Picture(world.Ground("middle", stage), new(i * MapBuilder.Column, MapBuilder.FloorAt(Maps.Rows - 1)));
    });

    /// <summary>Those who live there have come to look at whoever stands on the round place before their world. They do not laugh at a boss who is sorry, they are kind to him.</summary>
    static void Watch(Painter painter, bool isWon)
    {
        var (world, stage) = (Play.World, Play.World.Stages[0]);
        painter.Picture(world.Sky(stage), size: Covers);
        foreach (string strip in strips) painter.Picture(world.Land(strip, stage), new(0, Horizon));
        painter.Picture(world.Square("#podium"), new(0, Podium));
        foreach (var (who, seat) in world.Stages.SelectMany(s => s.Fans).Distinct().Zip(seats))
        {
            var friend = new Picture("cast/people/" + who).With("eyes", isWon ? "open" : "wide").With("mouth", isWon ? "smile" : "oh");
            painter.Picture(friend, seat, Tall / friend.Size.Y);
        }
    }
}

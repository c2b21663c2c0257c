/*
 * Drives the running game through one world by script, with a named play for each attribute below.
 * Run, Watch and Whole all call Begin first, which writes the progress and sets the world, because
 * the scenes opened afterwards go by what is saved and by GameManager. Run then hands over to
 * RunPlays, Watch opens the fight directly and stays for a fixed time, and Whole passes from the
 * room through team, run and fight until the room is open again.
 */
namespace Lumipa.Runner;

/// <summary>Each world by its name. "desert run" follows the jelly, "desert boss" flies away from red, in "desert attacks" nobody fires, so that the boss shows everything; "desert" alone goes from the window to the thanks. With "hard" before it the harder mode is on.</summary>
static class WorldPlays
{
    /// <summary>So long a boss needs for all that it can do.</summary>
    const float ShowsAll = 92;

    [PlayThrough("city attacks")] static void City(Play play) => Watch(play, EMapKind.City);
    [PlayThrough("hard city attacks")] static void HardCity(Play play) => Watch(play, EMapKind.City, isHard: true);
    [PlayThrough("ocean")] static void Ocean(Play play) => Whole(play, EMapKind.Ocean);
    [PlayThrough("ocean run")] static void OceanRun(Play play) => Run(play, EMapKind.Ocean);
    [PlayThrough("ocean attacks")] static void OceanAttacks(Play play) => Watch(play, EMapKind.Ocean);
    [PlayThrough("themepark")] static void ThemePark(Play play) => Whole(play, EMapKind.ThemePark);
    [PlayThrough("themepark run")] static void ThemeParkRun(Play play) => Run(play, EMapKind.ThemePark);
    [PlayThrough("themepark attacks")] static void ThemeParkAttacks(Play play) => Watch(play, EMapKind.ThemePark);
    [PlayThrough("snowland")] static void SnowLand(Play play) => Whole(play, EMapKind.SnowLand);
    [PlayThrough("snowland run")] static void SnowLandRun(Play play) => Run(play, EMapKind.SnowLand);
    [PlayThrough("snowland attacks")] static void SnowLandAttacks(Play play) => Watch(play, EMapKind.SnowLand);
    [PlayThrough("desert")] static void Desert(Play play) => Whole(play, EMapKind.Desert);
    [PlayThrough("desert run")] static void DesertRun(Play play) => Run(play, EMapKind.Desert);
    [PlayThrough("desert attacks")] static void DesertAttacks(Play play) => Watch(play, EMapKind.Desert);
    [PlayThrough("hard desert attacks")] static void HardDesertAttacks(Play play) => Watch(play, EMapKind.Desert, isHard: true);
    [PlayThrough("space")] static void Space(Play play) => Whole(play, EMapKind.Space);
    [PlayThrough("space run")] static void SpaceRun(Play play) => Run(play, EMapKind.Space);
    [PlayThrough("space attacks")] static void SpaceAttacks(Play play) => Watch(play, EMapKind.Space);
    [PlayThrough("hard space attacks")] static void HardSpace(Play play) => Watch(play, EMapKind.Space, isHard: true);
    [PlayThrough("hard space run")] static void HardSpaceRun(Play play) => Run(play, EMapKind.Space, isHard: true);

    static void Run(Play play, EMapKind world, bool isHard = false)
    {
        Begin(play, world, isHard);
        RunPlays.Follow(play, 0.4f);
    }

    static void Watch(Play play, EMapKind world, bool isHard = false)
    {
        Begin(play, world, isHard);
        play.Go(HeroScenes.Fight);
        // Needs the fight to be the current scene as soon as Go returns; with any other scene the
        // cast throws here.
        var scene = (BossScene)Scenes.Current!;
        scene.Hero.HoldsFire = true;
        // Counted from the opened fight, not from Begin: if the clock stands at 10 here, the play
        // ends once it is past 102.
        float end = Clock.Time + ShowsAll;
        BossPlays.Flee(play, scene, 0.4f, () => Clock.Time > end);
    }

    internal static void Whole(Play play, EMapKind world)
    {
        Begin(play, world, isHard: false);
        play.Go(HeroScenes.Room);
        // Two legs in order: the hand is copied until the team scene is open, then again until the
        // run is.
        foreach (string next in new[] { HeroScenes.Team, HeroScenes.Run }) play.CopyTheHand(until: () => Scenes.Name == next);
        RunPlays.Follow(play, 0.4f);
        // The pattern fails for any other scene and for a hero who cannot move yet, so the flight
        // begins only when there is somebody to steer, and the cast below fits.
        play.Until(() => Scenes.Current is BossScene { Hero.CanMove: true }, "the fight", within: 60);
        var scene = (BossScene)Scenes.Current!;
        // HoldsFire is not set here as it is in Watch, so the end is the beaten boss and not the
        // clock.
        BossPlays.Flee(play, scene, 0.4f, () => scene.Boss.IsBeaten);
        play.CopyTheHand(until: () => Scenes.Name == HeroScenes.Room);
        play.Wait(4);
    }

    /// <summary>With the team that it has by then.</summary>
    internal static void Begin(Play play, EMapKind world, bool isHard)
    {
        play.Wait(0);
        // The number of the world before the wanted one: Desert is 5 and gives 4, City gives 0.
        // The harder mode stores 6, the number of the last world.
        Saved.Set("Zoomkin_clearMap", isHard ? 6 : (int)world - 1);
        if (isHard) Saved.Set("Zoomkin_ClearSpaceBoss", 1);
        GameManager.LearnRunning();
        GameManager.LearnFighting();
        // Found by its kind, not by its place in the list; First throws if there is no world of
        // that kind.
        GameManager.Instance.World = HeroWorld.All.First(w => w.Kind == world);
    }
}

namespace Lumipa.Runner;

/// <summary>Each world by its name: "ocean run" follows the jelly, "ocean boss" flies away from red. With "hard" before it the harder mode is on.</summary>
static class WorldPlays
{
    [PlayThrough("ocean run")] static void OceanRun(Play play) => Run(play, EMapKind.Ocean);
    [PlayThrough("ocean boss")] static void OceanBoss(Play play) => Fight(play, EMapKind.Ocean);

    [PlayThrough("ocean attacks")] static void OceanAttacks(Play play) => Watch(play, EMapKind.Ocean);

    /// <summary>Nobody fires, so that the boss gets to show everything.</summary>
    internal static void Watch(Play play, EMapKind world, bool isHard = false)
    {
        Begin(play, world, isHard);
        play.Go("ZoomkinBoss");
        var scene = (BossScene)Scenes.Current!;
        scene.Hero.HoldsFire = true;
        BossPlays.Flee(play, scene, 0.4f, () => Clock.Time > 95);
    }

    /// <summary>From the window to the thanks.</summary>
    [PlayThrough("ocean")] static void Ocean(Play play) => Whole(play, EMapKind.Ocean);

    internal static void Whole(Play play, EMapKind world)
    {
        Begin(play, world, isHard: false);
        play.Go("ZoomkinContentSelect");
        foreach (string next in new[] { "ZoomkinHeroSelect", "ZoomkinMap" }) play.CopyTheHand(until: () => Scenes.Name == next);
        RunPlays.Follow(play, 0.4f);
        play.Until(() => Scenes.Current is BossScene { Hero.CanMove: true }, "the fight", within: 60);
        var scene = (BossScene)Scenes.Current!;
        BossPlays.Flee(play, scene, 0.4f, () => scene.Boss.IsBeaten);
        play.CopyTheHand(until: () => Scenes.Name == "ZoomkinContentSelect");
        play.Wait(4);
    }

    internal static void Run(Play play, EMapKind world, bool isHard = false)
    {
        Begin(play, world, isHard);
        RunPlays.Follow(play, 0.4f);
    }

    internal static void Fight(Play play, EMapKind world, bool isHard = false)
    {
        Begin(play, world, isHard);
        BossPlays.Flee(play, 0.4f);
    }

    /// <summary>With the team that it has by then.</summary>
    internal static void Begin(Play play, EMapKind world, bool isHard)
    {
        play.Wait(0);
        Saved.Set("Zoomkin_clearMap", isHard ? 6 : (int)world - 1);
        if (isHard) Saved.Set("Zoomkin_ClearSpaceBoss", 1);
        GameManager.CanTutoRunGame();
        GameManager.CanTutoBossGame();
        GameManager.Instance.World = HeroWorld.All.First(w => w.Kind == world);
    }
}

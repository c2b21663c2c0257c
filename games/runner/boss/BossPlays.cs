namespace Lumipa.Runner;

/// <summary>How a child fights.</summary>
static class BossPlays
{
    const string Fight = "ZoomkinBoss";

    /// <summary>Flies away from red, and lets the stars do the rest.</summary>
    [PlayThrough("boss")]
    static void Flee(Play play) => Flee(play, 0.4f);

    /// <summary>A whole fight, lesson and win included.</summary>
    /// <param name="late">So many seconds after a band has appeared.</param>
    /// <returns>How often it was hit.</returns>
    internal static int Flee(Play play, float late)
    {
        play.Go(Fight);
        var scene = (BossScene)Scenes.Current!;
        play.Until(() => scene.Hero.CanMove, "the hero can fly");
        Flee(play, scene, late, () => scene.Boss.IsBeaten);
        play.Until(() => Scenes.Current != scene, "the fight is over", within: 60);
        return scene.Hero.Hits;
    }

    internal static void Flee(Play play, BossScene scene, float late, Func<bool> until)
    {
        var hero = scene.Hero;
        for (float since = 0; Scenes.Current == scene && !hero.IsOut && !until();)
        {
            play.Wait(0);
            since = hero is { CanMove: true, IsInRed: true } ? since + Clock.Step : 0;
            if (since <= late) continue;
            play.Press(hero.Node.Position);
            play.Move(hero.WayOut, 0.15f);
            play.Wait(0.3f);
            play.Release();
        }
    }
}

namespace Lumipa.Runner;

/// <summary>How a child fights.</summary>
static class BossPlays
{
    /// <summary>Flies away from red, and lets the stars do the rest.</summary>
    [PlayThrough("boss")]
    static void Flee(Play play) => Flee(play, 0.4f);

    /// <summary>A whole fight, lesson and win included.</summary>
    /// <param name="late">So many seconds after a band has appeared.</param>
    /// <returns>How often it was hit.</returns>
    internal static int Flee(Play play, float late)
    {
        play.Go(HeroScenes.Fight);
        var scene = (BossScene)Scenes.Current!;
        play.Until(() => scene.Hero.CanMove, "the hero can fly");
        Flee(play, scene, late, () => scene.Boss.IsBeaten);
        play.CopyTheHand(until: () => Scenes.Current != scene);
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

    /// <summary>All four take turns: each shows what he can, and goes out. The last one wins.</summary>
    [PlayThrough("relay")]
    internal static void TakeTurns(Play play)
    {
        play.Wait(0);
        Saved.Set("Zoomkin_clearMap", 6);
        Saved.Set("Zoomkin_bossgame_tuto", 1);
        play.Go(HeroScenes.Fight);
        var scene = (BossScene)Scenes.Current!;
        var hero = scene.Hero;
        foreach (var kind in GameManager.Instance.Team)
        {
            play.Until(() => hero is { CanMove: true, CanReact: true } && hero.Body.Hero == kind && !scene.Boss.IsBusy, "the next one fights");
            hero.HoldsFire = true;
            scene.Boss.Items.SpawnItem(EItemType.Skill);
            play.Wait(0);
            play.Every<Pickup>().Last().Node.WorldPosition = hero.Node.Position;
            play.Until(() => !hero.CanMove, "a power");
            play.Until(() => hero is { CanMove: true, CanReact: true }, "it is over");
            if (kind != GameManager.Instance.Team[^1]) Hurt(play, hero, () => hero.Body.Hero != kind);
        }
        hero.HoldsFire = false;
        Flee(play, scene, 0.4f, () => scene.Boss.IsBeaten);
        play.CopyTheHand(until: () => Scenes.Current != scene);
    }

    /// <summary>Hits it again and again.</summary>
    internal static void Hurt(Play play, FlyingPlayer hero, Func<bool> until)
    {
        while (!until())
        {
            var harm = new Node("harm") { new Harm(), new Circle(0.2f) };
            hero.Node.Add(harm);
            play.Wait(0.1f);
            harm.Destroy();
            play.Wait(1);
        }
    }
}

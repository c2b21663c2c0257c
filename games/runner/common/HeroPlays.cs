namespace Lumipa.Runner;

/// <summary>Scenes with the whole team, as a child plays them that only copies the little hand.</summary>
static class HeroPlays
{
    /// <summary>Somebody who has won all that there is, with all coins.</summary>
    static void PlayAll(Play play, string scene, string next)
    {
        play.Wait(0);
        Saved.Set("Zoomkin_clearMap", 6);
        GameManager.Coins = 99;
        play.Go(scene);
        play.CopyTheHand(until: () => Scenes.Name == next);
    }

    [PlayThrough("team")]
    static void Choose(Play play) => PlayAll(play, HeroScenes.Team, HeroScenes.Run);

    [PlayThrough("thanks")]
    static void Thank(Play play) => PlayAll(play, HeroScenes.Thanks, HeroScenes.Room);

    /// <summary>Buys a suit for each of them, and tries whatever there is.</summary>
    [PlayThrough("suits")]
    static void Dress(Play play)
    {
        play.Wait(0);
        Saved.Set("Zoomkin_clearMap", 6);
        GameManager.Coins = 60;
        play.Go(HeroScenes.Shop);
        play.Wait(3);
        foreach (var platform in play.Every<HeroPlatform>().ToArray())
        {
            play.Tap(platform.Node.WorldPosition + new Vector2(0, 1.2f));
            play.Wait(2.5f);
            play.Tap(play.The<UpgradeIcon>(1 + (int)platform.Hero % 2));
            play.Wait(3);
        }
        play.Tap(play.The<DancingDisplay>().Node.Find("lever")!.WorldPosition);
        play.Wait(2);
    }

    /// <summary>The same four friends in all worlds.</summary>
    [PlayThrough("tourists")]
    static void Travel(Play play)
    {
        foreach (var world in HeroWorld.All)
        {
            play.Wait(0);
            Saved.Set("Zoomkin_clearMap", 6);
            GameManager.Instance.World = world;
            play.Go(HeroScenes.Thanks);
            play.Wait(4);
            play.Picture(world.Name);
        }
    }

    /// <summary>What is seen between the scenes.</summary>
    [PlayThrough("covers")]
    static void Cover(Play play)
    {
        play.Go(HeroScenes.Team);
        HeroChange.On(HeroScenes.Run);
        play.Until(() => Scenes.Name == HeroScenes.Run);
        play.Wait(3);
        HeroChange.Home(isWon: false);
        play.Wait(5);
        HeroChange.Home(isWon: true);
        play.Wait(5);
    }
}

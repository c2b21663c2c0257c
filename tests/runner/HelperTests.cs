/*
 * Drives the developers' helper menu by taps and checks what two of its rows lead to: a won world
 * and a chosen fight, and the names of the bundles along the way. Both tests start with
 * IsDeveloper set. Tap picks buttons by their index in the menu of the current scene, so a new
 * order of buttons shifts the numbers in the calls.
 */
using PlayKit;
using Purlo.Module;
namespace Lumipa.Runner.Tests;

public class HelperTests
{
    /// <summary>Taps on one helper after the other, counted from the button that opens their row.</summary>
    static void Tap(Play play, params int[] helpers)
    {
        play.Wait(1);
        // The menu is searched again for each index, so Tap(play, 0, 2) taps button 0 and then
        // counts to 2 among the buttons as they are after that tap.
        foreach (int helper in helpers) play.Tap(Scenes.Current!.Node.Find<HelperMenu>()!.Node.All<CustomUIButton>().ElementAt(helper));
    }

    [Fact]
    public void Developers_win_worlds_and_open_any_fight_where_the_boss_repeats_what_they_choose()
    {
        using var play = Play.Start(new() { IsDeveloper = true });
        play.Go("ZoomkinContentSelect");
        play.Picture("helpers_room");
        Tap(play, 0, 2);
        play.Until(() => GameManager.GetClearMapIndex() == 1 && Scenes.Current is HeroRoomScene { Name: "ZoomkinContentSelect" }, "a world is won");
        Tap(play, 0);
        play.Picture("helpers_room");
        Tap(play, 8, 12);
        play.Until(() => Scenes.Current is BossScene { Boss: DesertBoss, Hero.CanReact: true }, "the bird");
        var scene = (BossScene)Scenes.Current!;
        scene.Hero.HoldsFire = true;
        Tap(play, 0, 4);
        play.Picture("helpers_fight");
        // An empty set fails the check below just as one with a row in it does, so at least one
        // strike must show within the 25 seconds.
        var seen = new HashSet<bool>();
        for (float end = Clock.Time + 25; Clock.Time < end; play.Wait(0.2f))
        {
            scene.Hero.CanReact = false;
            seen.UnionWith(scene.Boss.Node.All<Strike>().Select(strike => strike.Band.IsRow));
        }
        Assert.Equal([false], seen);                                                                 // pillars and walls come in columns only
    }

    [Fact]
    public void Who_makes_maps_sees_where_each_bundle_comes_from()
    {
        using var play = Play.Start(new() { IsDeveloper = true });
        GameManager.LearnRunning();
        play.Go("ZoomkinMap");
        Tap(play, 0, 1);
        play.Until(() => Scenes.Current!.Node.All<Label>().Any(l => l.Text.Contains("tilediff_0 ")), "a name");
        play.Wait(2.5f);
        play.Picture("helpers_way");
    }
}

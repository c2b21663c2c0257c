/*
 * Follows the child along the whole road from the story to the thanks, and checks what is carried
 * from scene to scene: hearts, suits, stickers and coins. The state lives in Saved values and in
 * GameManager, so the tests write it first and then enter the scene that reads it. Longer plays
 * are handed to PlayThroughs by name, and only their outcome is checked here.
 */
using Purlo.Module;
namespace Lumipa.Runner.Tests;

public class RoadTests
{
    const string Story = "ZoomkinheroIntro", Hub = "ZoomkinContentSelect";

    [Fact]
    public void Who_copies_the_little_hand_goes_from_the_story_to_the_thanks_and_is_back_with_the_heroes()
    {
        using var play = Play.Start();
        play.Go(Story);
        string[] road = [Hub, "ZoomkinHeroSelect", "ZoomkinMap", "ZoomkinBoss", "ZoomkinEnding", Hub];
        // The names must come up in this order, since each pass copies the hand until just the
        // next scene is reached. The hub stands at both ends of the list because the road closes
        // there.
        foreach (string next in road) play.CopyTheHand(until: () => Scenes.Name == next);
        play.Until(() => GameManager.Instance.Sticker is null, "the sticker is shown");
        Assert.Equal((1, 15, Coming.Back), (GameManager.GetClearMapIndex(), GameManager.Coins, GameManager.Instance.Comes));
    }

    [Fact]
    public void Who_is_out_in_the_run_is_followed_by_the_next_with_his_own_hearts_which_he_takes_into_the_fight()
    {
        using var play = Play.Start();
        play.Wait(0);
        Saved.Set("Zoomkin_clearMap", 6);
        // The upgrade is saved before Wear puts suit 2 on Diro, who then starts with the 3 hearts
        // expected below.
        Saved.Set("Zoomkin_heroUpgradeNumDiro2", 1);
        GameManager.Wear(EHeroKind.Diro, 2);
        GameManager.LearnRunning();
        play.Go("ZoomkinMap");
        var scene = (MapScene)Scenes.Current!;
        play.Until(() => scene.Hero.CanMove);
        // A magnet is running when the first hero is hit, so the check below also shows that the
        // change of heroes replaces its state with Invincible.
        scene.Powers.Begin(EItemType.Magnet, default);
        var thing = Obstacle.Make("runner/worlds/city/cone", TileType.FixJump, scene.Way);
        thing.Position = new(scene.Hero.Node.Position.X + 1 + scene.Way.Way, MapBuilder.FloorAt(scene.Hero.Row));
        scene.Way.Node.Add(thing);
        play.Until(() => scene.Hero is { CanMove: true, Body.Hero: EHeroKind.Diro }, "the next one runs");
        Assert.Equal((3, EPlayerReactState.Invincible, false), (play.The<HeroHearts>().currHp, scene.Powers.reactState, scene.Powers.IsOut));
        GameManager.LearnFighting();
        // Set to 2, which differs from the 3 Diro began with, so the fight must take its hearts
        // from here and not from his suit.
        GameManager.Instance.Hearts = 2;
        SceneChange.To("ZoomkinBoss");
        play.Until(() => Scenes.Current is BossScene && play.Every<HeroHearts>().Any(bar => bar.currHp > 0), "the fight");
        Assert.Equal((EHeroKind.Diro, 2), (((BossScene)Scenes.Current!).Hero.Body.Hero, play.The<HeroHearts>().currHp));
    }

    [Fact]
    public void All_four_use_their_powers_go_out_one_after_the_other_and_win_together()
    {
        using var play = Play.Start();
        PlayThroughs.Run("relay", play);
        Assert.Equal("ZoomkinEnding", Scenes.Name);
    }

    [Fact]
    public void Wins_give_stickers_from_the_front_losses_from_the_back_and_none_twice()
    {
        using var play = Play.Start();
        play.Wait(0);
        bool[] won = [true, false, true, false, false, true, true, false];
        // City has the stickers 4 to 9. The three wins take 4, 5 and 6, the first three losses
        // take 9, 8 and 7, and then both ends have met, so the last win and the last loss give
        // null.
        Assert.Equal([4, 9, 5, 8, 7, 6, null, null], won.Select(w => HeroStickers.Win(EMapKind.City, w)));
        Saved.Set("Zoomkin_mapStickerIndexocean0", -7);
        Assert.Null(HeroStickers.Win(EMapKind.Ocean, false));
    }

    [Fact]
    public void Damaged_values_are_brought_into_their_range()
    {
        using var play = Play.Start();
        play.Wait(0);
        foreach (var (key, value) in new[] { ("clearMap", 99), ("coinQuantity", -5), ("heroCurrTypeNumNuva", 2), ("heroCurrTypeNumDiro", 7), ("heroNum", 0) }) Saved.Set("Zoomkin_" + key, value);
        play.Go(Hub);
        // In order: 99 won worlds become 6, -5 coins become 0, suit 2 of Nuva and suit 7 of Diro
        // both fall back to 0, and a number of heroes of 0 is raised to 4. The hub has to be
        // entered first, as the values are saved raw.
        Assert.Equal((6, 0, 0, 0, 4), (GameManager.GetClearMapIndex(), GameManager.Coins, GameManager.GetHeroCurrTypeNum(EHeroKind.Nuva), GameManager.GetHeroCurrTypeNum(EHeroKind.Diro), Saved.Get("Zoomkin_heroNum", 0)));
    }

    [Fact]
    public void A_suit_costs_its_coins_once_and_is_worn_at_once()
    {
        using var play = Play.Start();
        PlayThroughs.Run("suits", play);
        Assert.Equal((1, 0, 15), (GameManager.GetHeroCurrTypeNum(EHeroKind.Bimo), GameManager.GetHeroCurrTypeNum(EHeroKind.Wumwum), GameManager.Coins));
    }
}

using Purlo.Module;
namespace Lumipa.Farm.Tests;

public class FishingTests
{
    const string Pond = "Haymoor_game070_fishing";
    static FarmRecord Farm => FarmData.Instance.saveData;
    static FishingScene Scene => (FishingScene)Scenes.Current!;

    [Theory]
    [InlineData(0f)]
    [InlineData(0.4f)]
    public void A_child_that_only_copies_the_little_hand_gets_a_rod_and_catches_two_fish(float clumsy)
    {
        using var play = Play.Start();
        FishingPlays.Fish(play, 2, clumsy);
        Assert.Equal((0, 2, 2), (Farm.fishingRod, Farm.tutorialFishing, Farm.itemCounts.Skip(FarmItem.Fish).Sum()));
        Assert.True(Farm.itemCounts[FarmItem.Fish] == 1, "with the first rod fish and shrimp take turns");
    }

    [Fact]
    public void Even_a_hand_without_a_plan_catches_a_fish()
    {
        using var play = Play.Open(Pond);
        play.The<CustomUIButton>("back").Node.Active = false;
        int seed = 0;
        play.Again(() => play.Rage(20, seed++), () => Farm.countItemGet > 0, "a fish is caught", tries: 80);
    }

    /// <summary>The right shore and the upper edge are seen, but no fish lives there.</summary>
    [Theory]
    [InlineData(5.5f, -0.7f)]
    [InlineData(0, 3.4f)]
    public void A_tap_anywhere_on_the_water_throws_the_float(float x, float y)
    {
        using var play = Play.Open(Pond);
        play.Wait(1);
        play.Tap(new Vector2(x, y));
        play.Until(() => play.Every<FishingFloat>().Any(f => f.IsInWater), within: 5);
    }

    [Theory]
    [InlineData(0, 3, false)]
    [InlineData(-2.1f, -2.5f, true)]        // the bucket
    public void Only_a_touch_that_means_nothing_else_pulls_the_float_back(float x, float y, bool stays)
    {
        using var play = Play.Open(Pond);
        var place = new Vector2(5.5f, 0.1f);
        play.Until(() => Scene.Fish.All(f => Vector2.Distance(f.Position, place) > 4), "no fish is near");
        play.Tap(place);
        play.Until(() => play.Every<FishingFloat>().Any(f => f.IsInWater), within: 5);
        play.Tap(new Vector2(x, y));
        play.Wait(1);
        Assert.Equal(stays, play.Every<FishingFloat>().Any(f => f.IsInWater));
    }

    /// <summary>A pond with a fish on the line.</summary>
    static Play Hook(int rod)
    {
        var play = Play.Open(Pond);
        Farm.fishingRod = rod;
        FishShadow? Aim() => Scene.Fish.FirstOrDefault(f => f.IsResting);
        play.Until(() => Aim() is not null, "a fish rests");
        play.Tap(Aim()!.Position);
        play.Until(() => Scene.Crank.IsReady, "it bites, and the reel comes", within: 30);
        return play;
    }

    [Fact]
    public void A_fish_that_nobody_winds_in_escapes_and_stays_in_the_pond()
    {
        using var play = Hook(rod: 0);
        var (fish, count) = (Scene.Fish.Count, Farm.fishCount);
        play.Wait(10);
        Assert.True(Scene.Crank.IsReady);
        play.Until(() => Scene.Fish.Count < fish, "it is gone", within: 3);
        Assert.Equal((count, 0), (Farm.fishCount, Farm.countItemGet));
        play.Until(() => Scene.Fish.Any(f => f.IsResting));
        play.Wait(3);
        play.Tap(Scene.Fish[0].Position);
        play.Until(() => Scene.Crank.IsReady, "the next one bites", within: 60);
    }

    [Fact]
    public void A_treasure_is_paid_once_and_counts_up_to_the_new_total()
    {
        using var play = Hook(rod: 2);
        (Scene.NextCatch, Farm.money) = (Catches.Chest, 30);
        play.CopyTheHand(() => Farm.countItemGet == 1);
        Assert.Equal((130, 0), (Farm.money, Farm.itemCounts.Sum()));
        play.Until(() => RewardCounter.Instance!.Shown == 130, within: 12);
    }

    [Fact]
    public void Rods_are_bought_one_after_another_until_there_is_no_better_one()
    {
        using var play = Play.Open(Pond);
        foreach (var (money, rod, left) in new[] { (29, 0, 29), (30, 1, 0), (59, 1, 59), (60, 2, 0) })
        {
            Farm.money = money;
            play.Wait(0.5f);
            play.Tap(play.The<BuyButton>());
            play.Wait(1);
            Assert.Equal((rod, left), (Farm.fishingRod, Farm.money));
        }
        Assert.Empty(play.Every<BuyButton>());
    }

    [Theory]
    [InlineData(0, -1, new[] { 0, 1 })]
    [InlineData(0, 1, new[] { 0 })]
    [InlineData(1, 0, new[] { 1, 2, 3 })]
    [InlineData(2, 6, new[] { 0, 1, 2, 3, 4, 5 })]
    public void Better_rods_catch_more_kinds_but_never_the_same_twice(int rod, int before, int[] kinds)
    {
        using var play = Play.Start();
        Assert.Equal(kinds, Enumerable.Range(0, 400).Select(_ => Catches.Draw(rod, before)).Distinct().Order());
    }

    [Fact]
    public void A_fish_waits_eleven_seconds_after_each_turn_and_the_first_of_all_for_ever()
    {
        var (fish, first) = (new FishPatience(), new FishPatience { IsEndless = true });
        void Pass(float seconds) { fish.Pass(seconds); first.Pass(seconds); }
        Pass(1.5f);
        Assert.True(fish.IsResting);            // nobody has turned yet
        Pass(10);
        Assert.False(fish.IsOver);
        fish.Turned();
        Assert.False(fish.IsResting);
        Pass(1.5f);
        Assert.True(fish.IsResting);
        Pass(9);
        Assert.False(fish.IsOver);
        Pass(1);
        Assert.True(fish.IsOver);
        Assert.False(first.IsOver);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_developers_choose_what_bites_next(bool isDeveloper)
    {
        using var play = Play.Open(Pond, new() { IsDeveloper = isDeveloper });
        play.Wait(2);
        var menu = Scene.Node.Find<HelperMenu>();
        Assert.Equal(isDeveloper, menu is not null);
        if (menu is null) return;
        play.Tap(menu.Node.All<CustomUIButton>().First());
        play.Tap(menu.Node.All<CustomUIButton>().Last());
        Assert.Equal(Catches.Chest, Scene.DrawCatch());
        Assert.NotEqual(Catches.Chest, Scene.DrawCatch());        // the rod of a beginner finds none
    }
}

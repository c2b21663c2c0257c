namespace Lumipa.Farm.Tests;

public class TownTests
{
    static FarmRecord Farm => FarmData.Instance.saveData;
    static TownScene Town => (TownScene)Scenes.Current!;

    static Play Open(int[] open, int money)
    {
        var play = Play.Start();
        TownPlays.Close(open, money);
        play.Game.Scenes.Open(FarmScene.Map);
        play.Until(() => Scenes.Current is TownScene { IsReady: true });
        return play;
    }

    [Fact]
    public void The_first_visit_shows_the_town_gives_coins_once_and_leads_to_a_yard_and_back()
    {
        using var play = Play.Start();
        TownPlays.Visit(play);
        Assert.True(Town.IsReady);
        Assert.True(Vector2.Distance(Camera.Position, Town.Areas[FarmData.Instance.ComesFrom].Position) < 2.5f, $"the view is at {Camera.Position}");
        Assert.Equal((15, true), (Farm.money, Farm.isTutorialClear[0]));
        Assert.StartsWith("{\"money\":15,", Saved.Get("HaymoorSaveData"));
    }

    [Fact]
    public void A_child_that_only_taps_travels_through_the_town_too()
    {
        using var play = Open([0, 1, 2, 3, 4, 5, 6, 7, 8, 9], 15);
        play.CopyTheHand(until: () => Scenes.Current is not TownScene, onlyTaps: true);
        Assert.IsType<ChickenScene>(Scenes.Current);            // out of sight of the shop
    }

    [Fact]
    public void A_new_day_begins_at_the_shop_with_all_that_lies_in_the_barn()
    {
        using var play = Open([0, 1, 2], 0);
        (Farm.itemCounts[FarmItem.Egg], Farm.isAreItemGet[2]) = (9, true);
        play.CopyTheHand(until: () => Scenes.Current is not TownScene);
        Assert.IsType<ShopScene>(Scenes.Current);
    }

    [Theory]
    [InlineData(TownPlace.Cows, 12, -1, TownPlace.Shop)]                // the barn is full
    [InlineData(TownPlace.Shop, 12, FarmItem.Honey, TownPlace.Bees)]
    [InlineData(TownPlace.Bees, 1, FarmItem.Honey, TownPlace.Hens)]     // no bee had time for it: later again
    public void The_hand_leads_to_who_is_needed_but_not_at_once_again(int left, int milk, int ordered, int next)
    {
        using var play = Open([0, 1, 2, 3, 4, 5, 6, 7, 8, 9], 0);
        (Farm.itemCounts[FarmItem.Milk], Farm.deliveryItem) = (milk, ordered);
        FarmData.Instance.Visited.Add(left);
        Assert.Equal(next, Town.Next!.Index);
    }

    [Fact]
    public void Once_round_the_farm_everything_is_won_and_kept()
    {
        using var play = Play.Start();
        TownPlays.GoRound(play);
        Assert.All(Farm.isAreItemGet, Assert.True);
        Assert.True(Farm.money > 50, $"only {Farm.money} coins");
        string kept = Saved.Get("HaymoorSaveData");
        using var next = Play.Start();
        Saved.Set("HaymoorSaveData", kept);
        Assert.Equal(kept, SavedJson.Write(Farm));
    }

    [Fact]
    public void Every_place_answers_but_without_an_order_no_parcel_is_sent()
    {
        using var play = Open([0, 1, 2, 3, 4, 5, 6, 7, 8, 9], 0);
        foreach (var area in Town.Areas)
        {
            area.PlayJoy();
            play.Wait(0.5f);
        }
        var parcels = Town.Areas[TownPlace.Parcels];
        Camera.Position = parcels.Position + new Vector2(0, 1);
        play.Wait(0.1f);
        play.Tap(parcels);
        play.Wait(0.5f);
        Assert.True(Town.IsReady);
    }

    [Theory]
    [InlineData(2, 15, true)]       // the hens cost 15
    [InlineData(2, 14, false)]
    [InlineData(3, 0, false)]       // the restaurant needs three open places, no coins
    public void A_closed_place_opens_for_its_price(int place, int money, bool opens)
    {
        using var play = Open([0, 1], money);
        var area = Town.Areas[place];
        Camera.Position = area.Position + new Vector2(0, 1);
        play.Wait(0.1f);
        play.Tap(area);
        play.Until(() => Town.IsReady);
        play.Wait(1);
        play.Until(() => Town.IsReady);
        Assert.Equal((opens, opens ? money - 15 : money), (Farm.isOpen[place], Farm.money));
        Assert.Equal(opens, Farm.isOpen[3]);            // the third one brings the restaurant along
        Assert.False(Farm.isOpen[5]);
    }

    [Fact]
    public void Whoever_has_coins_enough_is_led_to_a_closed_place()
    {
        using var play = Play.Start();
        TownPlays.Locks(play);
        Assert.Equal((25, FarmScene.Map), (Farm.money, Scenes.Name));
    }

    [Fact]
    public void Coins_that_were_there_before_the_first_visit_stay()
    {
        using var play = Play.Start();
        Farm.money = 7;
        play.Game.Scenes.Open(FarmScene.Map);
        play.Until(() => Scenes.Current is TownScene { IsReady: true });
        Assert.Equal(22, Farm.money);
    }
}

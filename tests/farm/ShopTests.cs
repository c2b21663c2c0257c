namespace Lumipa.Farm.Tests;

public class ShopTests
{
    const string Shop = "Haymoor_game080_shop";
    static FarmRecord Farm => FarmData.Instance.saveData;

    static Play Open(params (int Item, int Count)[] stock)
    {
        var play = Play.Start();
        foreach (var (item, count) in stock) Farm.itemCounts[item] = count;
        play.Go(Shop);
        return play;
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(9, 3)]
    public void A_customer_wishes_for_no_more_than_there_is(int tomatoes, int wished)
    {
        using var play = Play.Start();
        Assert.Equal(Enumerable.Repeat(FarmItem.Tomato, wished), Wish.From([0, 0, 0, tomatoes])?.Items ?? []);
    }

    [Fact]
    public void What_is_wished_twice_fills_both_places_and_no_third()
    {
        var wish = new Wish(FarmItem.Egg, FarmItem.Lettuce, FarmItem.Egg);
        Assert.Equal((0, 2, -1, false), (wish.Give(FarmItem.Egg), wish.Give(FarmItem.Egg), wish.Give(FarmItem.Egg), wish.IsDone));
        Assert.Equal((1, true), (wish.Give(FarmItem.Lettuce), wish.IsDone));
    }

    [Fact]
    public void A_child_that_copies_the_little_hand_sells_everything_is_paid_once_for_each_and_finds_the_way_out()
    {
        using var play = Play.Start();
        ShopPlays.SellAll(play);                        // each for 6 coins
        Assert.Equal((24, 2), (Farm.money, Farm.countItemGet));
        Assert.StartsWith("{\"money\":24,", Saved.Get("HaymoorSaveData"));
    }

    [Theory]
    [InlineData(FarmItem.Egg, 3)]
    [InlineData(FarmItem.Honey, 1)]
    [InlineData(FarmItem.Honey, 2)]
    [InlineData(FarmItem.Wool, 2)]
    public void A_customer_wishes_for_the_colour_that_lies_on_the_shelf(int item, int stock)
    {
        using var play = Open((item, stock));
        var slot = ((ShopScene)Scenes.Current!).Slots[item];
        play.Until(() => slot.Item.IsReady);
        Picture Seen(Component place) => place.Node.All<Sprite>().Select(s => s.Picture).First(p => p.Name.Contains(FarmItem.All[item].Name));
        Assert.Equal(Seen(slot.Item), Seen(((ShopScene)Scenes.Current!).Customer!));
    }

    [Fact]
    public void A_child_that_only_taps_on_the_wish_sells_too()
    {
        using var play = Open((FarmItem.Tomato, 1));
        var scene = (ShopScene)Scenes.Current!;
        play.Until(() => scene.Slots[FarmItem.Tomato].Item.IsReady);
        var customer = scene.Customer!;
        for (int i = 0; i < 4 && !customer.List.IsDone; i++)
        {
            play.Tap(customer.Node.Position + new Vector2(0.1f, 3.78f));
            play.Wait(1);
        }
        play.Until(() => Farm.money == 6);
    }

    [Fact]
    public void What_is_in_the_hand_when_the_last_thing_comes_by_itself_goes_back_to_its_shelf()
    {
        using var play = Open((FarmItem.Tomato, 1), (FarmItem.Egg, 100));
        var scene = (ShopScene)Scenes.Current!;
        var (tomato, egg) = (scene.Slots[FarmItem.Tomato].Item, scene.Slots[FarmItem.Egg].Item);
        play.Until(() => egg.IsReady);
        var wish = scene.Customer!.List;
        Assert.DoesNotContain(FarmItem.Tomato, wish.Items);
        for (int i = 1; i < wish.Items.Count; i++) { play.Drag(egg, scene.Customer!); play.Wait(1.5f); }
        while (egg.IsReady) { egg.Call(); play.Wait(0.1f); }
        play.Press(tomato);
        play.Move(new(-1, 0), 0.3f);
        play.Until(() => Farm.money == 18);
        play.Release();
        Assert.Equal(tomato.returnPos, tomato.Position);
    }

    [Fact]
    public void What_nobody_wished_for_goes_back_and_what_is_not_paid_yet_stays_in_the_record()
    {
        using var play = Open((FarmItem.Tomato, 2), (FarmItem.Egg, 1));
        var scene = (ShopScene)Scenes.Current!;
        var (tomato, egg) = (scene.Slots[FarmItem.Tomato], scene.Slots[FarmItem.Egg]);
        play.Until(() => egg.Item.IsReady);
        play.Drag(egg.Item, scene.Customer!);
        play.Until(() => egg.GetDisplayCount() == 0);
        Farm.itemCounts[FarmItem.Egg]++;              // one more, but nobody wants a second
        egg.Use(isOpen: true);
        play.Drag(tomato.Item, scene.Customer!);
        play.Until(() => tomato.GetDisplayCount() == 1);
        Assert.Equal((0, 2), (Farm.money, Farm.itemCounts[FarmItem.Tomato]));
    }
}

namespace Lumipa.Farm.Tests;

public class SavedFarmTests
{
    static FarmRecord Read(string text)
    {
        using var play = Play.Start();
        Saved.Set("HaymoorSaveData", text);
        return FarmData.Instance.saveData;
    }

    [Theory]
    [InlineData("{\"money\":12,\"chickenState\":\"oops\"}")]           // one member is damaged
    [InlineData("{\"money\":12,\"chickenState\":[],\"isOpen\":null}")]  // lists are too short or missing
    [InlineData("{\"money\":12,\"somethingOld\":3}")]
    public void Damage_costs_only_what_is_damaged(string text)
    {
        var farm = Read(text);
        Assert.Equal((12, 6, 10), (farm.money, farm.chickenState.Count, farm.isOpen.Count));
        Assert.All(farm.chickenState, state => Assert.Equal(-1, state));
    }

    [Fact]
    public void No_value_leaves_a_hen_without_a_need()
    {
        var farm = Read("{\"money\":-5,\"chickenState\":[2,-1,9,-1,-1,-1],\"chickenWork\":[0,1,1,3]}");
        Assert.Equal(0, farm.money);
        Assert.Equal([0, 0, 0, -1, -1, -1], farm.chickenState);
        for (int hen = 0; hen < 3; hen++) Assert.Equal([0, 1, 2, 3], farm.chickenWork.Skip(4 * hen).Take(4).Order());
    }

    [Fact]
    public void A_plot_that_contradicts_itself_is_empty_and_the_others_stay()
    {
        var farm = Read("{\"farmSeed\":[2,7,1,-1,0,3],\"farmState\":[3,1,-1,2,4,5],\"farmDone\":[true,true,false,false,true,false],\"farmWork\":[2,0,1,3,4, 0,1,2,3,4, 0,1,2,3,4, 0,1,2,3,4, 1,0,2,3,4, 0,0,2,3,4]}");
        Assert.Equal([2, -1, -1, -1, 0, -1], farm.farmSeed);
        Assert.Equal([3, -1, -1, -1, 4, -1], farm.farmState);
        Assert.Equal([false, false, false, false, true, false], farm.farmDone);
    }

    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(int.MinValue)]
    public void However_much_is_on_the_shelves_somebody_buys_and_orders(int number)
    {
        using var play = Play.Start();
        Saved.Set("HaymoorSaveData", $"{{\"money\":{number},\"countItemGet\":{number},\"itemCounts\":[{string.Join(",", Enumerable.Repeat(number, 18))}]}}");
        var farm = FarmData.Instance;
        farm.AddItem(0);
        Assert.NotNull(Wish.From(farm.saveData.itemCounts));
        farm.ChangeMoney(1);
        Assert.True(farm.saveData is { money: > 0, countItemGet: > 0 });
    }

    /// <summary>Shop, restaurant and parcels alone give nothing to sell, to cook or to bring.</summary>
    [Theory]
    [InlineData(new int[0], new[] { 0, 1 })]
    [InlineData(new[] { 0, 3, 5 }, new[] { 0, 1, 3, 5 })]
    [InlineData(new[] { 6 }, new[] { 6 })]
    public void There_is_always_a_place_where_something_grows(int[] open, int[] mended)
    {
        var farm = Read($"{{\"isOpen\":[{string.Join(",", Enumerable.Range(0, 10).Select(i => open.Contains(i) ? "true" : "false"))}]}}");
        Assert.Equal(mended, farm.isOpen.Index().Where(a => a.Item).Select(a => a.Index));
    }

    [Theory]
    [InlineData(18, 6, -1, 5)]
    [InlineData(-7, -1, -1, 5)]
    [InlineData(17, 0, 17, 0)]
    public void Nobody_orders_what_does_not_exist_or_lives_nowhere(int item, int way, int mendedItem, int mendedWay)
    {
        var farm = Read($"{{\"deliveryItem\":{item},\"deliverCase\":{way}}}");
        Assert.Equal((mendedItem, mendedWay), (farm.deliveryItem, farm.deliverCase));
    }

    [Theory]
    [InlineData(6, 6)]
    [InlineData(7, -1)]
    public void Only_what_there_is_has_been_caught(int catches, int mended) => Assert.Equal(mended, Read($"{{\"fishBefore\":{catches}}}").fishBefore);

    [Fact]
    public void A_farm_is_written_as_it_always_was_and_as_soon_as_it_has_changed()
    {
        using var play = Play.Start();
        play.Wait(0.1f);
        Assert.False(Saved.Has("HaymoorSaveData"));
        FarmData.Instance.ChangeMoney(1);
        play.Wait(0.1f);
        string text = Saved.Get("HaymoorSaveData");
        Assert.StartsWith("{\"money\":1,\"isOpen\":[true,true,true,true,true,true,true,true,true,true],\"isTutorialClear\":[false,true,true],\"tutorialField\":4,\"isFirstFieldProduct\":true,\"farmSeed\":[-1,", text);
        Assert.EndsWith("\"isFirstDelivery\":true,\"contentsDeliveryTutorialClear\":true,\"shopShow\":false}", text);
    }
}

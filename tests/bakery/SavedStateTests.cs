namespace Lumipa.Bakery.Tests;

public class SavedStateTests
{
    static Play Start(params (string Key, string Value)[] saved)
    {
        var play = Play.Start();
        foreach (var (key, value) in saved) Saved.Set(key, value);
        return play;
    }

    static string Slots(params int[] places) => SavedJson.Write(places.Select(p => new SlotData { index = p, CakeContent = 1 }).ToList());
    static IEnumerable<int> Places => BakeryRecord.Shop.Slots.Select(s => s.index);

    [Fact]
    public void A_first_run_has_the_free_things_and_writes_nothing()
    {
        using var play = Start();
        Assert.Equal((0, 0), (BakeryRecord.Gold, BakeryRecord.Shop.Slots.Count));
        Assert.Equal([0, 1, 2, 3, 4], BakeryRecord.Shop.Recipes);
        Assert.True(BakeryRecord.Items.Has(ItemTable.COOKIE_DECO_HAT, 2) && !BakeryRecord.Items.Has(ItemTable.COOKIE_DECO_HAT, 3));
        Assert.Equal(0, BakeryRecord.Decoration.ChosenFor(Decorations.Nuva));
        Assert.False(BakeryRecord.Shop.BuyRecipe(5) || BakeryRecord.Items.Buy(ItemTable.CAKE_SYRUP, 3));
        Assert.Empty(play.Game.Preferences.Keys);
    }

    [Theory]
    [InlineData(new int[0], 0)]
    [InlineData(new[] { 0, 2 }, 1)]                     // the smallest free place
    [InlineData(new[] { 3, 0, 1, 2, 4, 5 }, 3)]         // full: the oldest one's place
    public void A_finished_item_gets_a_place(int[] taken, int place)
    {
        using var play = Start(("key_bakery_contentslotdata", Slots(taken)));
        BakeryRecord.Shop.Keep(BakeryRecipe.COOKIE, "{}");
        Assert.Equal([.. taken, place], Places);
        BakeryRecord.Shop.DropOldest();
        Assert.Equal(taken.Length < 6 ? [.. taken, place] : [0, 1, 2, 4, 5, 3], Places);
    }

    [Fact]
    public void Gold_stays_between_nothing_and_999_and_a_full_showcase_sells_for_six()
    {
        using var play = Start(("key_bakery_gold", "885"), ("key_bakery_contentslotdata", Slots(0, 1, 2, 3, 4, 5, 0)));
        BakeryRecord.Shop.SellAll();
        Assert.Equal((993, 0), (BakeryRecord.Gold, Places.Count()));
        BakeryRecord.Shop.SellAll();
        Assert.Equal(993, BakeryRecord.Gold);
        BakeryRecord.AddGold(18);
        Assert.Equal("999", Saved.Get("key_bakery_gold"));
    }

    [Fact]
    public void What_was_bought_is_still_there_after_a_restart()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        var options = new GameOptions { DataFolder = folder };
        using (Play.Start(options))
        {
            BakeryRecord.AddGold(40);
            Assert.True(BakeryRecord.Shop.BuyRecipe(5) && BakeryRecord.Items.Buy(ItemTable.DONUT_DECO_BOTTLE, 4) && BakeryRecord.Decoration.Buy(Decorations.Wall, 8));
            Assert.False(BakeryRecord.Decoration.Buy(Decorations.Wall, 7));
            BakeryRecord.Decoration.Choose(Decorations.Wall, 8);
        }
        using (Play.Start(options))
        {
            Assert.Equal(40 - 20 - 4 - 9, BakeryRecord.Gold);
            Assert.True(BakeryRecord.Shop.CanBake(5) && BakeryRecord.Items.Has(ItemTable.DONUT_DECO_BOTTLE, 4));
            Assert.Equal(8, BakeryRecord.Decoration.ChosenFor(Decorations.Wall));
            Assert.Equal("""{"DONUT_DECO_BOTTLE":[4]}""", Saved.Get("key_bakery_inGameItemData"));
            Assert.Equal("""{"4":[8]}""", Saved.Get("key_bakery_customizeData"));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_damaged_value_falls_back_alone_and_is_set_aside()
    {
        using var play = Start(("key_bakery_contentslotdata", "[{\"index\":0,"), ("key_bakery_canContentdata", "[1,5]"), ("key_bakery_gold", "-7"), ("key_bakery_customizeSelectData", "{\"4\":77}"),
            ("key_bakery_inGameItemData", """{"NO_SUCH_TABLE":[1],"CAKE_SYRUP":[3,5],"CAKE_PAINT":null}"""));
        Assert.Empty(Places);
        Assert.Equal([1, 5], BakeryRecord.Shop.Recipes);
        Assert.True(BakeryRecord.Items.Has(ItemTable.CAKE_SYRUP, 5));
        Assert.Equal((0, 0), (BakeryRecord.Gold, BakeryRecord.Decoration.ChosenFor(Decorations.Wall)));
        BakeryRecord.AddGold(3);
        Assert.True(BakeryRecord.Items.Buy(ItemTable.CAKE_PAINT, 3));
        Assert.Equal("[{\"index\":0,", Saved.Get("key_bakery_contentslotdata_damaged"));
        Assert.Equal(3, new SlotData { dataJson = """{"CookieDataList":null}""" }.GetData<CookieCakeData>().CookieDataList.Count);
    }

    public static TheoryData<object, string> Records => new()
    {
        { new CookieCakeData { CookieDataList = [new() { cutterIndex = 0, faceIndex = 1, handIndex = 2 }] }, """{"CookieDataList":[{"cutterIndex":0,"faceIndex":1,"handIndex":2,"hatIndex":-1}]}""" },
        { new CakeData { sheet = [2, 0], paintIndex = 4, subCandleList = [new() { key = 3, value = 2 }] }, """{"sheet":[2,0],"paintIndex":4,"candleMainIndex":0,"subCandleList":[{"key":3,"value":2}]}""" },
        { new DonutCakeData { DonutDataList = [new() { FrameIndex = 2, sprinkles = new() { [3] = [0, 4] }, decoList = [KeyValueTransformData.At(1, new(0.349f, -0.127f))] }, new()] },
            """{"DonutDataList":[{"FrameIndex":2,"ChocoIndex":0,"sprinkles":{"3":[0,4]},"decoList":[{"index":1,"x":0.34,"y":-0.12}]},{"FrameIndex":0,"ChocoIndex":0,"sprinkles":null,"decoList":null}]}""" },
        { new TarteCakeData { herbList = [KeyValueTransformData.At(3, new(1, 0))] }, """{"frameIndex":0,"toppingIndex":0,"herbList":[{"index":3,"x":1.0,"y":0.0}]}""" },
    };

    [Theory]
    [MemberData(nameof(Records))]
    public void Records_keep_their_form(object record, string json)
    {
        Assert.Equal(json, SavedJson.Write(record));
        using var play = Start();
        BakeryRecord.Shop.Keep(BakeryRecipe.COOKIE, json);
        Assert.Equal($$"""[{"index":0,"CakeContent":1,"dataJson":"{{json.Replace("\"", "\\\"")}}"}]""", Saved.Get("key_bakery_contentslotdata"));
    }

    [Fact]
    public void Every_customer_comes_once_before_one_comes_again_and_orders_what_is_unlocked()
    {
        using var play = Start();
        var data = BakeryRecord.Shop;
        Assert.Equal(Enumerable.Range(0, 8), Enumerable.Range(0, 8).Select(_ => data.DrawCustomer()).Order());
        Assert.Equal(data.Recipes, data.Recipes.Select(_ => data.DrawOrder()).Order());
    }

    public static TheoryData<string, string, string> Damaged => new()
    {
        // what is kept, what is drawn of it
        { "cake", """{"sheet":[2,"x",1],"paintIndex":null,"candleMainIndex":3,"subCandleList":[{"key":3,"value":2},{"key":"?"},{"key":44,"value":1},{"key":3,"value":1}]}""", """{"sheet":[2,1,0,0],"paintIndex":0,"candleMainIndex":3,"subCandleList":[{"key":3,"value":2}]}""" },
        { "princess", """{"bodyIndex":"x","hairIndex":2,"crownIndex":1,"topIndex":3,"skirtIndex":[],"skirtTypeIndex":1}""", """{"bodyIndex":0,"hairIndex":2,"crownIndex":1,"topIndex":3,"skirtIndex":0,"skirtTypeIndex":1}""" },
        { "roll", """{"sheetIndex":1,"rollList":[{"patternIndex":4,"fruitIndex":1,"decoIndex":"x"},7]}""", """{"sheetIndex":1,"rollList":[{"patternIndex":4,"fruitIndex":1,"decoIndex":-1},{"patternIndex":0,"fruitIndex":0,"decoIndex":-1},{"patternIndex":0,"fruitIndex":0,"decoIndex":-1},{"patternIndex":0,"fruitIndex":0,"decoIndex":-1},{"patternIndex":0,"fruitIndex":0,"decoIndex":-1}]}""" },
        { "donut", """{"DonutDataList":[5,{"FrameIndex":2,"ChocoIndex":true,"sprinkles":{"1":[0,99],"2":null},"decoList":[{"index":1,"x":0.5,"y":"?"},{"index":1,"x":0.25,"y":0.5}]}]}""", """{"DonutDataList":[{"FrameIndex":0,"ChocoIndex":0,"sprinkles":null,"decoList":null},{"FrameIndex":2,"ChocoIndex":0,"sprinkles":{"1":[0]},"decoList":[{"index":1,"x":0.25,"y":0.5}]},{"FrameIndex":0,"ChocoIndex":0,"sprinkles":null,"decoList":null}]}""" },
        { "tarte", """{"frameIndex":2,"toppingIndex":{},"herbList":[{"index":3,"x":1.0,"y":0.5},{"index":3}]}""", """{"frameIndex":2,"toppingIndex":0,"herbList":[{"index":3,"x":1.0,"y":0.5}]}""" },
    };

    [Theory]
    [MemberData(nameof(Damaged))]
    public void Of_a_damaged_record_only_what_is_damaged_is_lost(string recipe, string kept, string drawn)
    {
        using var play = Start();
        Assert.Equal(drawn, ISlotObject.Of(new() { CakeContent = (int)Enum.Parse<BakeryRecipe>(recipe, ignoreCase: true), dataJson = kept }).GetJSON());
    }
}

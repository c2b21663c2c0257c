using PlayKit;
using Purlo.Module;
namespace Lumipa.Bakery.Tests;

public class ShopTests
{
    static ShopRecord Data => BakeryRecord.Shop;

    /// <summary>A shop that knows the child, with so many cakes in its showcase. Customers order what is unlocked: cookies.</summary>
    static Play Open(int cakes = 0, int gold = 0, string recipes = "[1]", bool knowsSale = true, bool hasDecorated = true)
    {
        var play = Play.Start();
        if (knowsSale) Saved.Set("bakery_saleguide", 1);
        foreach (string key in (string[])["bakery_initfirst", "key_bakery_customizeFirst"]) Saved.Set(key, 1);
        if (hasDecorated) Saved.Set("key_bakery_customizeSecond", 1);
        if (cakes > 0) Saved.Set("key_bakery_contentslotdata", SavedJson.Write(Enumerable.Range(0, cakes).Select(i => new SlotData { index = i % 6 }).ToList()));
        Saved.Set("key_bakery_gold", gold);
        Saved.Set("key_bakery_canContentdata", recipes);
        play.Go(BakeryNames.ShopScene);
        BakeryPlays.Waiting(play);
        return play;
    }

    public static TheoryData<int, bool, bool, int, int, bool, bool> Returns => new()
    {
        // cakes before, recipe finished, it was ordered | items after, gold, the same customer waits, the sale sign is out
        { 0, true, true, 0, 18, false, false },
        { 0, true, false, 1, 0, true, false },
        { 5, true, false, 6, 0, true, true },
        { 6, true, false, 6, 0, true, true },           // the oldest cake made room
        { 6, true, true, 5, 18, false, false },
        { 2, false, true, 2, 0, false, false },         // left by the back button: the customer is disappointed
    };

    [Theory]
    [MemberData(nameof(Returns))]
    public void What_happens_when_the_child_comes_back_from_the_kitchen(int cakes, bool isFinished, bool isOrdered, int items, int gold, bool sameCustomer, bool sign)
    {
        using var play = Open(cakes);
        if (!isOrdered) Data.OrderedRecipe = (int)BakeryRecipe.ROLL;
        int customer = Data.CustomerIndex;
        BakeryPlays.Bake(play, play.The<RecipeMenu>().Input, BakeryRecipe.COOKIE);
        play.UntilOpen(BakeryNames.CookieScene);
        if (isFinished) play.CopyTheHand(() => Scenes.Name == BakeryNames.ShopScene);
        else play.Tap(play.The<CustomUIButton>("back"));
        play.UntilOpen(BakeryNames.ShopScene);
        BakeryPlays.Waiting(play);
        Assert.Equal((items, gold, sign), (Data.Slots.Count, BakeryRecord.Gold, Sale.IsOpen));
        Assert.Equal(sameCustomer, customer == Data.CustomerIndex);
        Assert.Equal(Data.Slots.Select(s => s.index).Order(), play.The<Showcase>().Items.Select(i => i.SlotData.index).Order());
    }

    [Theory]
    [InlineData(5, 5, false)]
    [InlineData(6, 6, true)]
    [InlineData(8, 6, true)]
    public void From_home_the_sale_sign_stands_there_if_the_showcase_is_full(int kept, int shown, bool sign)
    {
        using var play = Open(kept);
        Assert.Equal((shown, sign), (play.Every<ShowcaseItem>().Count(), Sale.IsOpen));
    }

    [Fact]
    public void A_customer_waits_for_15_seconds_and_again_after_the_menu()
    {
        using var play = Open();
        int customer = Data.CustomerIndex;
        play.Wait(13);
        play.Tap(play.The<RecipeMenu>().Input);
        play.Wait(20);
        play.Tap(play.The<CustomUIButton>("close"));
        play.Wait(14);
        Assert.True(Customer.IsEntered && customer == Data.CustomerIndex);
        play.Wait(3);
        Assert.False(Customer.IsEntered);
        BakeryPlays.Waiting(play);
        Assert.NotEqual(customer, Data.CustomerIndex);
    }

    [Theory, InlineData(0), InlineData(1)]
    public void A_child_that_does_nothing_is_told_again_what_to_do_also_after_the_first_sale(int cakes)
    {
        using var play = Open(cakes, gold: 18);
        if (cakes > 0) Data.OrderedRecipe = (int)BakeryRecipe.CAKE;
        play.Until(() => play.Every<HandsGuide>().Any(h => h.Node.Find("hand")!.Alpha > 0.5f), "the hand comes", within: 8);
        Assert.Equal(cakes == 0, play.Every<HandsGuideTouch>().Any());         // the order, or the way from the showcase
    }

    [Theory, InlineData(1, false), InlineData(2, true)]
    public void After_two_sales_the_hand_leads_to_something_new_for_the_shop(int sales, bool leads)
    {
        const int Gold = 100;
        using var play = Open(gold: Gold, recipes: "[0,1,2,3,4,5]");
        ShopDay.Today.Sales = sales;
        play.Wait(16);                      // for the next customer
        BakeryPlays.Waiting(play);
        play.CopyTheHand(() => Scenes.Name != BakeryNames.ShopScene || BakeryRecord.Gold < Gold);
        Assert.Equal(leads, BakeryRecord.Gold < Gold);
    }

    [Theory, InlineData(0.7f), InlineData(1)]
    public void A_slow_double_tap_on_the_order_only_opens_the_menu(float pause)
    {
        using var play = Open();
        var place = Play.PlaceOf(play.The<Customer>().BalloonInput);
        play.Tap(place);
        play.Wait(pause);
        play.Tap(place);
        play.Wait(3);
        Assert.False(BakeryRoad.IsBusy);
    }

    [Fact]
    public void After_a_visit_to_the_home_screen_a_new_customer_comes()
    {
        using var play = Open();
        play.Go("3.Home");
        play.Go(BakeryNames.ShopScene);
        BakeryPlays.Waiting(play);
        play.Wait(20);
        BakeryPlays.Waiting(play);
    }

    [Fact]
    public void The_newest_cake_is_shown_in_front_of_its_halo()
    {
        using var play = Open(cakes: 2);
        var showcase = play.The<Showcase>();
        showcase.Run(showcase.PresentNewest());
        play.Wait(1);
        var stage = play.Game.Service<Stage>();
        DrawKey KeyOf(Component thing) => stage.KeyOf(thing.Node.All<Renderer>().First());
        Assert.True(KeyOf(showcase.Items[^1]).CompareTo(KeyOf(play.Every<Halo>().First(h => h.Node.IsWithin(showcase.Node)))) > 0);
    }

    [Fact]
    public void A_customer_takes_what_was_ordered_and_nothing_else()
    {
        using var play = Open(cakes: 2);
        var customer = play.The<Customer>();
        var cake = play.Every<ShowcaseItem>().First();
        var home = cake.Node.Position;
        play.Drag(cake.Tool, customer.Hands.Place);
        play.Wait(2);
        Assert.Equal((home, 0), (cake.Node.Position, BakeryRecord.Gold));
        Data.OrderedRecipe = (int)BakeryRecipe.CAKE;
        play.Drag(cake.Tool, customer.Hands.Place);
        BakeryPlays.Waiting(play);
        Assert.Equal((1, 18), (Data.Slots.Count, BakeryRecord.Gold));
    }

    /// <summary>Whoever only taps sends it on its way, and taps on.</summary>
    [Theory]
    [InlineData(0, 0)]              // the menu is opened meanwhile
    [InlineData(14.6f, 18)]         // the customer's patience would end meanwhile
    public void A_cake_that_flies_by_itself_is_sold_or_goes_home(float before, int gold)
    {
        using var play = Open(cakes: 1);
        Data.OrderedRecipe = (int)BakeryRecipe.CAKE;
        var cake = play.The<ShowcaseItem>();
        var home = cake.Node.Position;
        play.Wait(before);
        cake.Tool.Run(cake.Tool.GoThere());
        if (gold == 0)
        {
            play.Tap(play.The<RecipeMenu>().Input);
            play.Tap(play.The<CustomUIButton>("close"));
        }
        play.Wait(2);
        BakeryPlays.Waiting(play);
        Assert.Equal((gold, gold == 0), (BakeryRecord.Gold, play.Every<ShowcaseItem>().Any(item => item.Position == home)));
    }

    [Fact]
    public void Who_has_never_seen_the_sale_sign_is_led_to_it()
    {
        using var play = Open(cakes: 6, knowsSale: false);
        play.CopyTheHand(() => BakeryRecord.Gold == 108);
        Assert.True(Saved.Has("bakery_saleguide"));
    }

    [Fact]
    public void The_sale_sign_sells_everything_at_once()
    {
        using var play = Open(cakes: 6);
        play.Tap(play.The<Sale>().Input);
        BakeryPlays.Waiting(play);
        Assert.Equal((0, 108, 108, false), (Data.Slots.Count, BakeryRecord.Gold, play.The<RewardCounter>().Shown, Sale.IsOpen));
    }

    [Fact]
    public void Who_decorates_for_the_first_time_taps_in_vain_where_the_way_out_is_yet_to_come()
    {
        using var play = Open(gold: 10, hasDecorated: false);
        play.Tap(play.The<UserInput>("button"));
        play.Wait(4);
        play.Tap(Game.Current.View.At(Edge.BottomRight, -1, 1));
        play.Tap(play.The<UserInput>("wall"));
        play.TapOnBar(1);
        play.Tap(play.The<CustomUIButton>("yes"));
        BakeryPlays.Waiting(play);
        Assert.Equal(1, BakeryRecord.Decoration.ChosenFor(Decorations.Wall));
    }

    [Fact]
    public void What_is_bought_is_put_up_even_if_the_child_taps_on_at_once()
    {
        using var play = Open(gold: 10);
        play.Tap(play.The<UserInput>("button"));
        play.Tap(play.The<UserInput>("wall"));
        play.TapOnBar(1);
        play.Tap(play.The<UserInput>("floor"));
        play.Tap(play.The<CustomUIButton>("yes"));
        BakeryPlays.Waiting(play);
        Assert.Equal((1, 0, 7), (BakeryRecord.Decoration.ChosenFor(Decorations.Wall), BakeryRecord.Decoration.ChosenFor(Decorations.Floor), BakeryRecord.Gold));
    }

    [Theory]
    [InlineData(19, 19, BakeryNames.ShopScene)]
    [InlineData(20, 0, BakeryNames.CookieScene)]
    public void A_locked_recipe_is_bought_and_opened_with_one_tap(int gold, int left, string scene)
    {
        using var play = Open(gold: gold, recipes: "[0]");
        BakeryPlays.Bake(play, play.The<RecipeMenu>().Input, BakeryRecipe.COOKIE);
        play.Wait(10);
        Assert.Equal((left, scene), (BakeryRecord.Gold, Scenes.Name));
    }
}

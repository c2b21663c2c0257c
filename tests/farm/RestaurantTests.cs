using static Lumipa.Farm.FarmItem;
namespace Lumipa.Farm.Tests;

public class RestaurantTests
{
    static FarmRecord Farm => FarmData.Instance.saveData;

    /// <summary>One dish of each way to eat: bitten, in pieces, with the spoon.</summary>
    [Theory]
    [InlineData(0, 16, 0f)]
    [InlineData(2, 28, 0f)]
    [InlineData(5, 46, 0f)]
    [InlineData(5, 46, 0.5f)]
    public void A_child_that_only_copies_the_little_hand_cooks_feeds_a_guest_and_is_paid_once(int dish, int price, float clumsy)
    {
        using var play = Play.Start();
        RestaurantPlays.Serve(play, dish, clumsy);
        Assert.Equal((price, 0, 1), (Farm.money, Farm.itemCounts.Sum(), Farm.countItemGet));
    }

    [Theory]
    [InlineData(4)]
    [InlineData(8)]
    public void A_child_that_only_taps_feeds_its_guest_too(int dish)
    {
        using var play = Play.Start();
        FarmData.Instance.Cooked = dish;
        play.Go("Haymoor_game091_eating");
        play.Until(() =>
        {
            if (play.Every<GuestFood>().FirstOrDefault(f => f.IsReady) is { } food) play.Tap(food);
            return Farm.money > 0;
        }, within: 90);
    }

    [Theory]
    [InlineData(2, new[] { Shrimp, Tomato, Wheat }, false)]
    [InlineData(2, new[] { Shrimp, Tomato, Wheat, Wheat }, true)]
    [InlineData(0, new[] { Egg, Potato, Lettuce, Wheat }, true)]
    [InlineData(0, new[] { Egg, Egg, Lettuce, Wheat }, false)]
    [InlineData(-1, new int[0], false)]
    public void A_dish_can_be_cooked_when_all_of_it_is_there(int dish, int[] items, bool isMakable)
    {
        using var play = Play.Start();
        foreach (int item in items) Farm.itemCounts[item]++;
        Assert.Equal(isMakable, RestaurantScene.IsMakable(dish));
    }

    [Fact]
    public void Whoever_learns_to_cook_and_taps_about_cooks_what_is_there()
    {
        using var play = Play.Start();
        foreach (int item in Dish.All[0].Ingredients) Farm.itemCounts[item]++;
        play.Go(RestaurantScene.Kitchen);
        play.CopyTheHand(until: () => play.Every<TrayIngredient>().Any(place => place.Node.Find("ingredient") is not null));
        var other = play.The<RestaurantMenuItem>(5).Node.WorldPosition;
        play.Again(() => play.Tap(other), () => play.The<CookButton>().Hint.Enabled, "the button hangs there", tries: 1000);
        play.CopyTheHand(() => Scenes.Current is EatingScene);
        Assert.Equal(0, FarmData.Instance.Cooked);
    }

    [Fact]
    public void Without_ingredients_the_child_learns_why_and_is_led_back_to_the_farm()
    {
        using var play = Play.Start();
        play.Game.Scenes.Open("Haymoor_game090_Restaurant");
        play.CopyTheHand(() => Scenes.Current is TownScene);
        Assert.Equal((true, false), (Farm.tutorialRestaurantIngredientNot, Farm.tutorialRestaurantIngredient));
    }
}

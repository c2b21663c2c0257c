namespace Lumipa.Farm;

/// <summary>How a child cooks for a guest.</summary>
static class RestaurantPlays
{
    /// <summary>From the kitchen to the coins and back to the kitchen.</summary>
    /// <param name="dish">Only this one can be cooked.</param>
    internal static void Serve(Play play, int dish, float clumsy = 0)
    {
        foreach (int item in Dish.All[dish].Ingredients) FarmData.Instance.saveData.itemCounts[item]++;
        play.Go(RestaurantScene.Kitchen);
        play.CopyTheHand(() => Scenes.Current is EatingScene, clumsy);
        play.CopyTheHand(() => Scenes.Current is RestaurantScene, clumsy);
    }

    [PlayThrough("sandwich")]
    internal static void Sandwich(Play play) => Serve(play, 0);
    [PlayThrough("pizza")]
    internal static void Pizza(Play play) => Serve(play, 2);
    [PlayThrough("tart")]
    internal static void Tart(Play play) => Serve(play, 5);
}

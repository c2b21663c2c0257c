namespace Lumipa.Farm;

/// <summary>How a child sells what the farm gives.</summary>
static class ShopPlays
{
    /// <summary>Four things for two customers; then the shelves are empty, and the little hand shows the way out.</summary>
    [PlayThrough("shop")]
    internal static void SellAll(Play play)
    {
        var stock = FarmData.Instance.saveData.itemCounts;
        (stock[FarmItem.Tomato], stock[FarmItem.Egg]) = (2, 2);
        play.Go(ShopScene.Shop);
        play.CopyTheHand(until: () => Scenes.Name != ShopScene.Shop);
    }
}

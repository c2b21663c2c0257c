namespace Lumipa.Farm;

/// <summary>How a child brings a parcel.</summary>
static class DeliveryPlays
{
    [PlayThrough("parcel")]
    static void First(Play play) => Bring(play, 0);

    /// <summary>From the order on the map to the thanks at the door, by the little hand.</summary>
    /// <param name="order">Which of the six ways it goes.</param>
    internal static void Bring(Play play, int order, float clumsy = 0)
    {
        var farm = DataMNG.Instance.saveData;
        (farm.isTutorialClear[0], farm.shopFirstEnter) = (true, false);
        (farm.deliverCase, farm.countItemGet, farm.itemCounts[8]) = ((order + DataMNG.Cases - 1) % DataMNG.Cases, DataMNG.DELIVERY_REFRESH_COUNT, 1);
        play.Game.Scenes.Open(FarmScene.Map);
        play.CopyTheHand(until: () => Scenes.Name == DeliveryScene.Drive, clumsy, patience: 20);
        play.Wait(8);
        play.Picture("parcel_tall", 1024, 768);
        play.Picture("parcel_wide", 1560, 720);
        play.CopyTheHand(until: () => Scenes.Name == DeliveryScene.Door, clumsy, patience: 20);
        play.Wait(4);
        play.Picture("thanks_tall", 1024, 768);
        play.Picture("thanks_wide", 1560, 720);
        play.UntilOpen(FarmScene.Map);
    }
}

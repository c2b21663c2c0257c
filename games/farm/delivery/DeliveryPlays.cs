namespace Lumipa.Farm;

static class DeliveryPlays
{
    [PlayThrough("parcel")]
    static void First(Play play) => Bring(play, 0);

    /// <summary>From the order on the map to the thanks at the door, by the little hand.</summary>
    /// <param name="order">Which of the six ways it goes.</param>
    internal static void Bring(Play play, int order, float clumsy = 0)
    {
        var farm = FarmData.Instance.saveData;
        (farm.isTutorialClear[0], farm.shopFirstEnter) = (true, false);
        (farm.deliverCase, farm.itemCounts[FarmItem.Egg]) = ((order + DeliveryRoad.Count - 1) % DeliveryRoad.Count, 1);
        FarmData.Instance.CallForOrder();
        play.Game.Scenes.Open(FarmScene.Map);
        play.Wait(4);
        play.Pictures("order");
        play.CopyTheHand(until: () => Scenes.Name == DeliveryScene.Drive, clumsy);
        play.Wait(8);
        play.Pictures("parcel");
        play.CopyTheHand(until: () => Scenes.Name == DeliveryScene.Door, clumsy);
        play.Wait(4);
        play.Pictures("thanks");
        play.UntilOpen(FarmScene.Map);
    }

    /// <summary>A child that has got the knack: the finger stays down and leads the truck along the whole way.</summary>
    [PlayThrough("parcel_steered")]
    static void Steer(Play play) => Steer(play, 5);

    internal static void Steer(Play play, int order)
    {
        var road = new DeliveryRoad(order);
        DeliveryScene.Order(order);
        FarmData.Instance.saveData.tutorialDeliveryClear = true;
        play.Game.Scenes.Open(DeliveryScene.Drive);
        play.Until(() => Scenes.Current is DeliveryScene { Car.IsReady: true });
        var car = ((DeliveryScene)Scenes.Current!).Car;
        play.Press(road.Ahead(car.Node.Position));
        while (car.IsMoving) play.Move(road.Ahead(car.Node.Position), 0.15f);
        play.Release();
        play.UntilOpen(FarmScene.Map);
    }
}

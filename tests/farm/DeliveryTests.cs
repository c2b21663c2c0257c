using Purlo.Module;

namespace Lumipa.Farm.Tests;

public class DeliveryTests
{
    const int Egg = FarmItem.Egg;
    static FarmRecord Farm => FarmData.Instance.saveData;

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void A_child_that_copies_the_little_hand_brings_a_parcel_along_every_way_and_is_paid_once(int way)
    {
        using var play = Play.Start();
        DeliveryPlays.Bring(play, way);
        Assert.Equal((20, 0, -1, 0), (Farm.money, Farm.itemCounts[Egg], Farm.deliveryItem, Farm.countItemGet));
    }

    [Fact]
    public void A_farm_that_has_not_learned_it_sends_its_first_parcel_without_any_goods()
    {
        using var play = Play.Start();
        (Farm.isTutorialClear[0], Farm.contentsDeliveryTutorialClear) = (true, false);
        play.Game.Scenes.Open(FarmScene.Map);
        play.CopyTheHand(until: () => Scenes.Name == DeliveryScene.Drive);
        Assert.Equal((0, true), (Farm.deliveryItem, Farm.contentsDeliveryTutorialClear));
        play.Game.Scenes.Open(DeliveryScene.Door);
        play.UntilOpen(FarmScene.Map);
        Assert.Equal((10, 0), (Farm.money, Farm.itemCounts[FarmItem.Potato]));
    }

    [Fact]
    public void A_finger_that_stays_down_leads_the_truck_to_the_house_without_a_bump()
    {
        using var play = Play.Start();
        DeliveryPlays.Steer(play, 4);
        Assert.Equal(20, Farm.money);
    }

    [Fact]
    public void Every_way_leads_to_its_house_and_leaves_the_truck_twice_its_width()
    {
        using var play = Play.Start();
        for (int i = 0; i < DeliveryRoad.Count; i++)
        {
            var road = new DeliveryRoad(i);
            var place = road.Ahead(new(-11.56f, -3.86f));
            for (int legs = 0; place != road.Goal; legs++)
            {
                Assert.True(legs < 30, $"way {i} does not reach its house");
                Assert.True(road.Obstacles.Min(o => Vector2.Distance(o.Place, place)) > 2 * DeliveryCar.Reach + 0.25f, $"way {i} is narrow at {place}");
                place = road.Ahead(place);
            }
        }
    }

    [Theory]
    [InlineData(5, -1, true, false)]
    [InlineData(6, -1, true, true)]
    [InlineData(6, -1, false, false)]       // nobody can bring it yet
    [InlineData(19, 0, true, false)]
    [InlineData(20, 0, true, true)]         // nobody has brought it
    public void Somebody_orders_when_enough_has_been_gathered(int gathered, int open, bool isOpen, bool orders)
    {
        using var play = Play.Start();
        (Farm.countItemGet, Farm.deliveryItem, Farm.isOpen[TownPlace.Parcels], Farm.itemCounts[Egg]) = (gathered, open, isOpen, 1);
        FarmData.Instance.CheckDelivery();
        Assert.Equal(orders ? (Egg, 0, 0) : (open, DeliveryRoad.Count - 1, gathered), (Farm.deliveryItem, Farm.deliverCase, Farm.countItemGet));
    }

    [Fact]
    public void As_soon_as_the_yard_of_the_parcels_opens_somebody_orders()
    {
        using var play = Play.Start();
        TownPlays.Close(open: [0, 1, 2, 3, 4, 7], money: 0);
        (Farm.itemCounts[Egg], Farm.shopFirstEnter) = (1, false);
        play.Game.Scenes.Open(FarmScene.Map);
        play.Until(() => Farm.deliveryItem == Egg);
        Assert.True(Farm.isOpen[TownPlace.Parcels]);
    }

    [Fact]
    public void Who_turns_round_on_the_way_keeps_the_order_and_who_leaves_the_door_early_keeps_the_coins()
    {
        using var play = Play.Start();
        DeliveryScene.Order(1);
        play.Go(DeliveryScene.Drive);
        play.Wait(10);
        play.Tap(play.The<CustomUIButton>("back"));
        play.UntilOpen(FarmScene.Map);
        Assert.Equal((0, 1, Egg), (Farm.money, Farm.itemCounts[Egg], Farm.deliveryItem));
        play.Game.Scenes.Open(DeliveryScene.Door);
        play.Tap(play.The<CustomUIButton>("back"));
        play.UntilOpen(FarmScene.Map);
        Assert.Equal((20, 0, -1), (Farm.money, Farm.itemCounts[Egg], Farm.deliveryItem));
        play.Game.Scenes.Open(DeliveryScene.Door);      // without an order nobody pays
        play.Until(() => Scenes.Current is DoorScene);
        play.UntilOpen(FarmScene.Map);
        Assert.Equal(20, Farm.money);
    }
}

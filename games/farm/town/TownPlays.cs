namespace Lumipa.Farm;

/// <summary>How a child travels through the town.</summary>
static class TownPlays
{
    static FarmData Farm => FarmData.Instance;

    /// <summary>From the home into the town for the first time, with the little hand to the first yard, and back.</summary>
    [PlayThrough("town")]
    internal static void Visit(Play play)
    {
        play.Go("3.Home");
        play.Tap(play.The<CustomUIButton>("Haymoor"));
        play.UntilOpen(FarmScene.Map);
        play.Wait(9);
        play.Pictures("town");
        play.CopyTheHand(until: () => Scenes.Name != FarmScene.Map);
        play.Wait(2);
        play.Tap(play.The<CustomUIButton>("back"));
        play.UntilOpen(FarmScene.Map);
        play.Wait(2);
    }

    /// <summary>
    /// Once round the whole farm, always through the town: what grows in one place is sold, cooked or sent from another one.
    /// The child does what the little hand shows; it only chooses where to go, and what to sow.
    /// </summary>
    [PlayThrough("farm")]
    internal static void GoRound(Play play)
    {
        play.Go("3.Home");
        play.Tap(play.The<CustomUIButton>("Haymoor"));
        play.UntilOpen(FarmScene.Map);
        Gather(play, TownPlace.Hens, FarmItem.Egg);
        play.CopyTheHand(until: () => Scenes.Current is ShopScene);           // the town shows where to sell; the egg is still needed
        Leave(play);
        Enter(play, TownPlace.Field);
        PlotPlays.Sow(play, 1, 2);
        Gather(play, TownPlace.Field, FarmItem.Potato, FarmItem.Wheat, FarmItem.Lettuce);
        Enter(play, TownPlace.Restaurant);
        play.CopyTheHand(until: () => Scenes.Current is EatingScene);
        play.CopyTheHand(until: () => Scenes.Current is RestaurantScene);
        Leave(play);
        Gather(play, TownPlace.Cows, FarmItem.Milk);
        if (!Farm.IsDeliverable && Farm.saveData.deliveryItem is >= 0 and var ordered) Gather(play, Array.FindIndex(TownPlace.All, place => place.Gives.Contains(ordered)), ordered);
        Enter(play, TownPlace.Parcels);                                           // by now somebody has ordered something
        play.CopyTheHand(until: () => Scenes.Current is TownScene);
        Gather(play, TownPlace.Orchard, FarmItem.Apple);
        Gather(play, TownPlace.Bees, FarmItem.Honey);
        Gather(play, TownPlace.Sheep, FarmItem.Wool);
        Gather(play, TownPlace.Pond);
        Enter(play, TownPlace.Shop);
        play.CopyTheHand(until: () => Scenes.Current is TownScene);
    }

    /// <summary>Drags the town until a place is seen, and taps on it.</summary>
    static void Enter(Play play, int index)
    {
        var town = (TownScene)Scenes.Current!;
        var place = town.Areas[index].Place;
        play.Until(() => town.IsReady);
        play.Again(() =>
        {
            var way = Vector2.Clamp(place.Middle - Camera.Position, new(-5, -2.5f), new(5, 2.5f)) / 2;
            play.Press(Camera.Position + way);
            for (float to = 1; to >= -1; to -= 0.1f) play.Move(Camera.Position + to * way, Clock.Step);        // the ground comes along
            play.Release();
            play.Wait(0.6f);
        }, () => Camera.Area.Grow(-1.5f).Contains(place.Middle), $"the {place.Name} is seen");
        play.Tap(town.Areas[index]);
        play.UntilOpen(place.Scene);
    }

    /// <summary>From a harvest the way back leads through the yard; that of the eggs has none until they are laid.</summary>
    static void Leave(Play play)
    {
        while (Scenes.Name != FarmScene.Map)
        {
            var here = Scenes.Current;
            if (!play.Every<CustomUIButton>().Any(b => b.Node.Name == "back")) play.CopyTheHand(() => Scenes.Current != here);
            else play.Tap(play.The<CustomUIButton>("back"));
            play.Wait(4);
        }
        play.UntilOpen(FarmScene.Map);
    }

    /// <summary>Stays in a place until there is one of each of these things, or any fish.</summary>
    static void Gather(Play play, int index, params int[] items)
    {
        if (Scenes.Current is TownScene) Enter(play, index);
        string scene = Scenes.Name;
        play.CopyTheHand(until: () => Scenes.Name == scene && (items.Length > 0 ? items.All(i => Farm.saveData.itemCounts[i] > 0) : Farm.saveData.isAreItemGet[6]));
        play.Wait(2);
        Leave(play);
    }

    /// <summary>A farm with closed places: the child buys the hens' yard, and two more places open by themselves.</summary>
    [PlayThrough("town_locks")]
    internal static void Locks(Play play)
    {
        Close(open: [TownPlace.Shop, TownPlace.Field, TownPlace.Cows, TownPlace.Bees, TownPlace.Orchard], money: 40);
        play.Go(FarmScene.Map);
        play.CopyTheHand(until: () => Farm.saveData.isOpen[TownPlace.Hens]);
        play.Wait(12);
    }

    internal static void Close(int[] open, int money)
    {
        (Farm.saveData.isTutorialClear[0], Farm.saveData.money) = (true, money);
        for (int i = 0; i < Farm.saveData.isOpen.Count; i++) Farm.saveData.isOpen[i] = open.Contains(i);
    }
}

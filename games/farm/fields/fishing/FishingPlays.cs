namespace Lumipa.Farm;

/// <summary>How a child fishes.</summary>
static class FishingPlays
{
    [PlayThrough("pond")]
    static void FirstVisit(Play play) => Fish(play, 2);

    /// <summary>The best rod brings up a chest.</summary>
    [PlayThrough("pond_treasure")]
    static void Treasure(Play play)
    {
        var farm = FarmData.Instance.saveData;
        (farm.fishingRod, farm.tutorialFishing) = (2, 2);
        play.Game.Scenes.Open(FishingScene.Pond);
        play.Until(() => Scenes.Current is FishingScene);
        ((FishingScene)Scenes.Current!).NextCatch = Catches.Chest;
        play.CopyTheHand(until: () => farm.countItemGet > 0);
        play.Wait(9);
    }

    /// <summary>Does what the little hand shows until so many have been caught; on a new farm from the first rod on.</summary>
    internal static void Fish(Play play, int catches, float clumsy = 0)
    {
        play.Game.Scenes.Open(FishingScene.Pond);
        play.Until(() => Scenes.Current is FishingScene);
        var farm = FarmData.Instance.saveData;
        int goal = farm.countItemGet + catches;
        play.CopyTheHand(until: () => farm.countItemGet >= goal, clumsy);
        play.Wait(6);
    }
}

namespace Lumipa.Farm;

/// <summary>How a child looks after hens.</summary>
static class ChickenPlays
{
    [PlayThrough("hens")]
    static void Hens(Play play) => LookAfter(play);

    /// <summary>Does what the little hand shows, from the empty yard to the eggs and back.</summary>
    internal static void LookAfter(Play play, float clumsy = 0)
    {
        play.Go("Haymoor_game03_chicken");
        var yard = (ChickenScene)Scenes.Current!;
        play.CopyTheHand(until: () => yard.Animals.Count > 0 && yard.Animals.All(a => a.IsContent), clumsy, patience: 60);        // hens are not always in need
        play.Until(() => Scenes.Current is EggScene, "the harvest begins");
        play.CopyTheHand(until: () => Scenes.Current is ChickenScene, clumsy, patience: 20);
    }
}

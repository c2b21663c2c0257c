namespace Lumipa.Farm;

/// <summary>How a child looks after bees.</summary>
static class BeePlays
{
    [PlayThrough("bees")]
    static void Bees(Play play) => LookAfter(play);

    /// <summary>Does what the little hand shows, from the garden to the honey and back.</summary>
    internal static void LookAfter(Play play, float clumsy = 0)
    {
        play.Go("Haymoor_game050_bee");
        var yard = (BeeScene)Scenes.Current!;
        play.CopyTheHand(until: () => yard.Animals.Count > 0 && yard.Animals.All(a => a.IsContent), clumsy, patience: 60);        // bees are not always in need
        play.Until(() => Scenes.Current is HoneyScene, "the harvest begins");
        play.CopyTheHand(until: () => Scenes.Current is BeeScene, clumsy, patience: 20);
    }
}

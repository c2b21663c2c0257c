namespace Lumipa.Farm;

/// <summary>How a child looks after cows.</summary>
static class CowPlays
{
    [PlayThrough("cows")]
    static void Cows(Play play) => LookAfter(play);

    /// <summary>Does what the little hand shows, from the empty meadow until it is left.</summary>
    internal static void LookAfter(Play play, float clumsy = 0)
    {
        play.Go("Haymoor_game04_cow");
        var yard = (CowScene)Scenes.Current!;
        play.CopyTheHand(until: () => yard.Animals.Count > 0 && yard.Animals.All(a => a.IsContent), clumsy, patience: 60);
        play.Until(() => Scenes.Current != yard, "the harvest begins");
    }
}

namespace Lumipa.Farm;

/// <summary>How a child looks after sheep.</summary>
static class SheepPlays
{
    [PlayThrough("sheep")]
    static void Sheep(Play play) => LookAfter(play);

    /// <summary>Does what the little hand shows, from the empty pasture until it is left.</summary>
    internal static void LookAfter(Play play, float clumsy = 0)
    {
        play.Go("Haymoor_game061_sheep");
        var yard = (SheepScene)Scenes.Current!;
        play.CopyTheHand(until: () => yard.Animals.Count > 0 && yard.Animals.All(a => a.IsContent), clumsy, patience: 60);
        play.Until(() => Scenes.Current != yard, "the harvest begins");
    }
}

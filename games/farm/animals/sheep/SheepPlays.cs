namespace Lumipa.Farm;

/// <summary>How a child looks after sheep.</summary>
static class SheepPlays
{
    [PlayThrough("sheep")]
    static void Sheep(Play play) => LookAfter(play);

    /// <summary>Does what the little hand shows, from the empty pasture to the barber, the spinning wheel and back.</summary>
    internal static void LookAfter(Play play, float clumsy = 0)
    {
        play.Go("Haymoor_game061_sheep");
        var yard = (SheepScene)Scenes.Current!;
        play.CopyTheHand(until: () => yard.Animals.Count > 0 && yard.Animals.All(a => a.IsContent), clumsy, patience: 60);
        play.Until(() => Scenes.Current is HairCutScene, "the harvest begins");
        play.CopyTheHand(until: () => Scenes.Current is SheepScene, clumsy, patience: 20);
    }
}

namespace Lumipa.Farm;

/// <summary>How a child brings a plant from its seed to clean ground.</summary>
static class FieldPlays
{
    [PlayThrough("field")]
    static void Field(Play play) => Grow(play);

    /// <summary>Does what the little hand shows, until a plot that was empty is so again.</summary>
    internal static void Grow(Play play, float clumsy = 0)
    {
        play.Go("Haymoor_game01_field");
        var empty = ((FieldScene)Scenes.Current!).Plots.Where(p => p.IsEmpty).ToList();
        var harvested = new HashSet<Plot>();
        play.CopyTheHand(until: () =>
        {
            harvested.UnionWith(empty.Where(p => p.Bubble.Need == PlotKind.Ground));
            return harvested.Any(p => p.IsEmpty);
        }, clumsy, patience: 60);
    }
}

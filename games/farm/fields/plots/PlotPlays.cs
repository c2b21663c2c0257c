namespace Lumipa.Farm;

/// <summary>How a child brings a plant from its seed to clean ground.</summary>
static class PlotPlays
{
    [PlayThrough("field")]
    static void Field(Play play) => Grow(play, FieldScene.Field);

    [PlayThrough("orchard")]
    static void Orchard(Play play) => Grow(play, OrchardScene.Orchard);

    /// <summary>Buys these seeds, one for each plot.</summary>
    internal static void Sow(Play play, params int[] seeds)
    {
        foreach (var (plot, seed) in ((PlotScene)Scenes.Current!).Plots.Zip(seeds))
        {
            play.Tap(plot);
            play.Tap(plot.Seeds.Seed(seed).Need<UserInput>());
            play.Until(() => !plot.IsEmpty, "it is sown");
        }
    }

    /// <summary>Does what the little hand shows, until a plot that was empty is so again.</summary>
    internal static void Grow(Play play, string scene, float clumsy = 0)
    {
        FarmData.Instance.saveData.shopFirstEnter = false;       // otherwise the hand leads on to the shop
        play.Go(scene);
        static IReadOnlyList<Plot> Plots() => ((PlotScene)Scenes.Current!).Plots;
        var empty = Plots().Where(p => p.IsEmpty).Select(p => p.Index).ToList();
        var harvested = new HashSet<int>();
        play.CopyTheHand(until: () =>
        {
            if (Scenes.Current is not PlotScene) play.Go(scene);        // whoever left by mistake finds everything as it was
            harvested.UnionWith(empty.Where(i => Plots()[i].Bubble.Need == PlotKind.Ground));
            return harvested.Any(i => Plots()[i] is { IsEmpty: true, WaitsForTap: true });
        }, clumsy);
    }
}

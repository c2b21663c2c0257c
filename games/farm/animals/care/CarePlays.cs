namespace Lumipa.Farm;

/// <summary>Yards as full as they can be.</summary>
static class CarePlays
{
    internal static IReadOnlyList<AnimalKind> Kinds => [ChickenScene.Hens, CowScene.Cows, BeeScene.Bees, SheepScene.Flock];

    /// <summary>Six animals that all ask at once, and nobody helps them.</summary>
    [PlayThrough("full yards")]
    static void FullYards(Play play)
    {
        foreach (var kind in Kinds)
        {
            Open(play, kind);
            play.Wait(12);
        }
    }

    /// <summary>A yard with six animals that begin to ask.</summary>
    internal static AnimalScene Open(Play play, AnimalKind kind)
    {
        var (state, work) = kind.Record(DataMNG.Instance.saveData);
        for (int slot = 0; slot < AnimalKind.Most; slot++) SaveData.Begin(state, work, slot);
        play.Go(kind.Yard);
        return (AnimalScene)Scenes.Current!;
    }
}

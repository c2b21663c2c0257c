namespace Lumipa.Farm;

/// <summary>How a child looks after animals, and takes what they give.</summary>
static class CarePlays
{
    internal static IReadOnlyList<AnimalKind> Kinds => [ChickenScene.Hens, CowScene.Cows, BeeScene.Bees, SheepScene.Flock];

    [PlayThrough("hens")]
    static void Hens(Play play) => LookAfter(play, ChickenScene.Hens);

    [PlayThrough("cows")]
    static void Cows(Play play) => LookAfter(play, CowScene.Cows);

    [PlayThrough("bees")]
    static void Bees(Play play) => LookAfter(play, BeeScene.Bees);

    [PlayThrough("sheep")]
    static void Sheep(Play play) => LookAfter(play, SheepScene.Flock);

    /// <summary>Does what the little hand shows, from the yard as it is to the harvest and back.</summary>
    internal static void LookAfter(Play play, AnimalKind kind, float clumsy = 0)
    {
        if (Scenes.Name != kind.Yard) play.Go(kind.Yard);
        var yard = (AnimalScene)Scenes.Current!;
        play.CopyTheHand(until: () => yard.Animals.Count > 0 && yard.Animals.All(a => a.IsContent), clumsy);
        play.Until(() => Scenes.Name == kind.Harvest, "the harvest begins");
        play.CopyTheHand(until: () => Scenes.Name == kind.Yard, clumsy);
    }

    /// <summary>Four yards with six animals that all ask at once, and nobody helps them.</summary>
    [PlayThrough("full yards")]
    static void FullYards(Play play)
    {
        foreach (var kind in Kinds)
        {
            Fill(kind, AnimalKind.Most);
            play.Go(kind.Yard);
            play.Wait(12);
        }
    }

    /// <summary>What six of each kind give, in windows of all shapes.</summary>
    [PlayThrough("harvests")]
    static void Harvests(Play play)
    {
        foreach (var kind in Kinds) Reap(play, kind, AnimalKind.Most);
    }

    /// <summary>The harvest of so many content animals, up to their yard.</summary>
    internal static void Reap(Play play, AnimalKind kind, int animals)
    {
        Fill(kind, animals, AnimalKind.Content);
        play.Game.Scenes.Open(kind.Harvest);
        play.Until(() => Scenes.Name == kind.Harvest);
        while (Scenes.Name != kind.Yard)
        {
            string scene = Scenes.Name;
            play.Wait(4);
            play.Pictures(scene);
            play.CopyTheHand(until: () => Scenes.Name != scene);
        }
    }

    internal static void Fill(AnimalKind kind, int animals, int done = 0)
    {
        var (state, work) = kind.Record(FarmData.Instance.saveData);
        for (int slot = 0; slot < animals; slot++)
        {
            FarmRecord.Begin(state, work, slot);
            state[slot] = done;
        }
    }
}

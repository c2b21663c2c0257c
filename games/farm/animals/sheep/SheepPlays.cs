namespace Lumipa.Farm;

/// <summary>How a child looks after sheep.</summary>
static class SheepPlays
{
    [PlayThrough("sheep")]
    static void Sheep(Play play) => LookAfter(play);

    /// <summary>A whole flock at the barber's, at the wheel and on its pasture, in windows of all shapes.</summary>
    [PlayThrough("wool")]
    static void Wool(Play play)
    {
        Harvest(play, AnimalKind.Most);
        play.Wait(20);
        Picture(play);
    }

    static void Picture(Play play)
    {
        play.Picture(Scenes.Name + "_tall", 1024, 768);
        play.Picture(Scenes.Name + "_wide", 1560, 720);
    }

    internal static void Harvest(Play play, int sheep)
    {
        for (int slot = 0; slot < sheep; slot++) DataMNG.Instance.saveData.sheepState[slot] = AnimalKind.Content;
        foreach (string scene in new[] { "Haymoor_game062_haircut", "Haymoor_game063_crewel" })
        {
            if (Scenes.Name != scene) play.Game.Scenes.Open(scene);
            play.Wait(4);
            Picture(play);
            play.CopyTheHand(until: () => Scenes.Name != scene, patience: 20);
        }
    }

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

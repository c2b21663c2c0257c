namespace Lumipa.Farm;

/// <summary>How a child looks after cows.</summary>
static class CowPlays
{
    [PlayThrough("cows")]
    static void Cows(Play play) => LookAfter(play);

    [PlayThrough("six cows")]
    static void SixCows(Play play)
    {
        for (int slot = 0; slot < AnimalKind.Most; slot++) DataMNG.Instance.saveData.cowState[slot] = AnimalKind.Content;
        play.Go("Haymoor_game04_milk");
        play.CopyTheHand(until: () => Scenes.Current is CowScene);
    }

    /// <summary>Does what the little hand shows, from the meadow to the milk and back.</summary>
    internal static void LookAfter(Play play, float clumsy = 0)
    {
        if (Scenes.Current is not CowScene) play.Go("Haymoor_game04_cow");
        var yard = (CowScene)Scenes.Current!;
        play.CopyTheHand(until: () => yard.Animals.Count > 0 && yard.Animals.All(a => a.IsContent), clumsy, patience: 120);        // who only taps needs no hand
        play.Until(() => Scenes.Current is MilkScene, "the harvest begins");
        play.CopyTheHand(until: () => Scenes.Current is CowScene, clumsy);
    }
}

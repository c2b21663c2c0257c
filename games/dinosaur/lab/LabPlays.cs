namespace Lumipa.Dinosaur;

/// <summary>How a child plays in the laboratory.</summary>
static class LabPlays
{
    /// <summary>From the bones to the baby, as the little hand shows.</summary>
    [PlayThrough("lab")]
    internal static void Hatch(Play play) => Hatch(play, 0);

    /// <summary>The egg alone.</summary>
    [PlayThrough("hatching")]
    internal static void HatchAtOnce(Play play) => Hatch(play, 0, "_hatching");

    /// <summary>All ten, one after the other.</summary>
    [PlayThrough("ten")]
    internal static void HatchAll(Play play)
    {
        foreach (var kind in Enum.GetValues<Species>())
        {
            Journey.Instance.Dinosaur = kind;
            play.Go("_hatching");
            play.Wait(2);
            play.Picture($"{kind}_bones");
            play.CopyTheHand(until: () => Herd.Instance.All.Any(d => d.dinosaur == kind));
            play.Wait(9.6f);
            play.Picture($"{kind}_roars");
            play.CopyTheHand(until: () => Scenes.Name != "_hatching");
        }
    }

    internal static void Hatch(Play play, float clumsy, string scene = Road.Laboratory)
    {
        play.Go(scene);
        play.CopyTheHand(until: () => Scenes.Current is not LaboratoryScene, clumsy);
    }
}

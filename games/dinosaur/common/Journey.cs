namespace Lumipa.Dinosaur;

/// <summary>What one place of this world hands on to the next. It is gone when the program ends.</summary>
public sealed class Journey
{
    public static Journey Instance => Game.Current.Service<Journey>();

    /// <summary>Whose bones are dug out, put together and hatched; anybody's until one was chosen.</summary>
    public Species Dinosaur { get; set; } = Dice.Pick(Enum.GetValues<Species>());

    /// <summary>Whose bones were brought to the laboratory and wait there.</summary>
    public HashSet<Species> DugOut { get; } = [];

    /// <summary>Bones that lie in their places in the laboratory already: whoever comes back goes on from there.</summary>
    public HashSet<Picture> Laid { get; } = [];

    /// <summary>Who sits down at the table in the park.</summary>
    public DinosaurData? Guest { get; set; }

    /// <summary>Who comes back to the park and stands at its entrance: the baby that has grown, the one that has wrestled.</summary>
    public DinosaurData? Returns { get; set; }

    /// <summary>Who has hatched since the map was seen last.</summary>
    public Species? Hatched { get; set; }
}

namespace Cast;

/// <summary>Who has which body: their drawings by name.</summary>
static class DinosaurBodies
{
    public static readonly string[] FourLegs = ["cast/dinosaurs/ankylo", "cast/dinosaurs/brachio", "cast/dinosaurs/stegosaur", "cast/dinosaurs/tricera"];
    public static readonly string[] TwoLegs = ["cast/dinosaurs/carno", "cast/dinosaurs/spino", "cast/dinosaurs/stegocera", "cast/dinosaurs/therizino", "cast/dinosaurs/tyranno"];
    public const string Wings = "cast/dinosaurs/ptera";
    public static readonly string[] All = [.. FourLegs, .. TwoLegs, Wings];
}

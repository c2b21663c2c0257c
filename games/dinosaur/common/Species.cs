namespace Lumipa.Dinosaur;

/// <summary>Ten dinosaurs, spelt as drawings, sounds and the record have them.</summary>
public enum Species { ankylo, carno, tyranno, brachio, ptera, tricera, spino, stegocera, stegosaur, therizino }

public static class SpeciesTraits
{
    /// <summary>The colour of its coat: its egg, its potion and all that bursts when it hatches wear it, too.</summary>
    public static Color Coat(this Species dinosaur) => Color.FromHex(dinosaur switch
    {
        Species.ankylo => "#D79A62", Species.carno => "#E8615C", Species.tyranno => "#FF9D57", Species.brachio => "#55BFB0", Species.ptera => "#9F82E4",
        Species.tricera => "#6BA6EC", Species.spino => "#4DB58A", Species.stegocera => "#FFD052", Species.stegosaur => "#A6CF4E", _ => "#F58FB0",
    });

    /// <summary>All of it from the side, in one colour: so one can guess who it is.</summary>
    public static Picture Shape(this Species dinosaur, Color color) => new Picture($"cast/dinosaurs/{dinosaur}:basic").Trimmed().Silhouette(color);

    /// <summary>What a dinosaur wears: 0 is a baby, 1 is grown, 2 and 3 became stronger.</summary>
    public static string SkinAt(int level) => level switch { 0 => "default", 1 => "basic", 2 => "1parts", 3 => "2parts", _ => "" };

    /// <summary>What it likes: "meat", "fish" or "vegetable".</summary>
    public static string Food(this Species dinosaur) => dinosaur switch
    {
        Species.carno or Species.tyranno => "meat",
        Species.ptera or Species.spino or Species.therizino => "fish",
        _ => "vegetable",
    };
}

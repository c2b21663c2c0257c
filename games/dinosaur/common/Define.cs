namespace Lumipa.Dinosaur;

/// <summary>The words of this world, spelt as drawings, sounds and the record have them.</summary>
public static class Define
{
    public enum DINOSAUR { ankylo, carno, tyranno, brachio, ptera, tricera, spino, stegocera, stegosaur, therizino }

    /// <summary>The colour of its coat: its egg, its potion and all that bursts when it hatches wear it, too.</summary>
    public static Color Coat(this DINOSAUR dinosaur) => Color.FromHex(dinosaur switch
    {
        DINOSAUR.ankylo => "#D79A62", DINOSAUR.carno => "#E8615C", DINOSAUR.tyranno => "#FF9D57", DINOSAUR.brachio => "#55BFB0", DINOSAUR.ptera => "#9F82E4",
        DINOSAUR.tricera => "#6BA6EC", DINOSAUR.spino => "#4DB58A", DINOSAUR.stegocera => "#FFD052", DINOSAUR.stegosaur => "#A6CF4E", _ => "#F58FB0",
    });

    /// <summary>What a dinosaur wears: 0 is a baby, 1 is grown, 2 and 3 became stronger.</summary>
    public static string GetDinosaurSkinName(int level) => level switch { 0 => "default", 1 => "basic", 2 => "1parts", 3 => "2parts", _ => "" };

    /// <summary>What it likes: "meat", "fish" or "vegetable".</summary>
    public static string Food(this DINOSAUR dinosaur) => dinosaur switch
    {
        DINOSAUR.carno or DINOSAUR.tyranno => "meat",
        DINOSAUR.ptera or DINOSAUR.spino or DINOSAUR.therizino => "fish",
        _ => "vegetable",
    };
}

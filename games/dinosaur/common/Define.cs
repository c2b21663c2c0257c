namespace Lumipa.Dinosaur;

/// <summary>The words of this world, spelt as drawings, sounds and the record have them.</summary>
public static class Define
{
    public enum DINOSAUR { ankylo, carno, tyranno, brachio, ptera, tricera, spino, stegocera, stegosaur, therizino }

    /// <summary>What a dinosaur wears: 0 is a baby, 1 is grown, 2 and 3 became stronger.</summary>
    public static string GetDinosaurSkinName(int level) => level switch { 0 => "default", 1 => "basic", 2 => "1parts", 3 => "2parts", _ => "" };
}

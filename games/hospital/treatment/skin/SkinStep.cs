namespace Lumipa.Hospital;

/// <summary>What all steps of this treatment share: a cat with its voice and the colour of its fur.</summary>
public abstract class SkinStep : TreatmentStep
{
    internal const string Art = "hospital/treatment/skin/";

    /// <summary>What flies about when this fur is shaved or sprayed.</summary>
    protected static Color Fur => Visit.Skin switch
    {
        "persian_white" => Paint.White,
        "shorthair_mix" => Paint.Orange,
        "shorthair_yellow" => Paint.Yellow,
        _ => Paint.Brown,
    };

    /// <summary>Each of the two kinds of cats has a voice of its own.</summary>
    static string VoiceNumber() => Visit.animalKind == EAnimalKind.Shorthair ? "01" : "02";

    /// <summary>"skin_1_cat_{0}_sad"</summary>
    protected static void Meow(string key) => Sounds.Play(string.Format(key, VoiceNumber()));

    /// <summary>Says what it feels again and again as long as a tool works on it; from the corner its face says so, too.</summary>
    protected static async Flow Answer(Painting work, string key, WatchingFace? face)
    {
        while (true)
        {
            await Until(() => work.isDrawing);
            Meow(key);
            face?.BeGlad();
            await Seconds(Dice.Between(4f, 7f));
        }
    }
}

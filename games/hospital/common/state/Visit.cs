/*
 * Describes a visit by three enum values and derives from them the lower-case names that other
 * code builds picture paths and lookups with. Birth, Parrot and Green give the skin parrot_green,
 * which Rewards finds in its list, and the text birth_parrot_green. Renaming an enum member
 * therefore changes those names too.
 */
namespace Lumipa.Hospital;

public enum EActivityKind { Skin = 0, Eye = 1, Teeth = 2, Cold = 3, Ear = 4, Hot = 5, Fur = 6, Birth = 7, Bone = 8, Stomach = 9, Hotel = 10 }
public enum EAnimalKind { Parrot = 0, Labrador = 1, Poodle = 2, Persian = 3, Shorthair = 4, Rabbit = 5, Lizard = 6 }
public enum EColor { Blue = 0, Green = 1, Brown = 2, Yellow = 3, Grey = 4, White = 5, Mix = 6 }

/// <summary>One visit of the board: what is done, for which animal, in which coat.</summary>
public readonly record struct Visit(EActivityKind activityKind, EAnimalKind animalKind, EColor color)
{
    /// <summary>"cold"</summary>
    public string Treatment => activityKind.ToString().ToLowerInvariant();

    /// <summary>"labrador"</summary>
    public string Animal => animalKind.ToString().ToLowerInvariant();

    /// <summary>"labrador_yellow"</summary>
    public string Skin => $"{Animal}_{color.ToString().ToLowerInvariant()}";

    public bool IsHotel => activityKind == EActivityKind.Hotel;
    /// <summary>
    /// These are the three treatments whose way in Road leads through HospitalData.Hospitalize.
    /// </summary>
    public bool IsEmergency => activityKind is EActivityKind.Birth or EActivityKind.Bone or EActivityKind.Stomach;

    /// <summary>Both cats have one voice.</summary>
    public string Voice => animalKind is EAnimalKind.Persian or EAnimalKind.Shorthair ? "cat" : Animal;

    /// <summary>
    /// VisitPictures uses this text in the key of its stored icons, so different visits need
    /// different texts.
    /// </summary>
    public override string ToString() => $"{Treatment}_{Skin}";
}

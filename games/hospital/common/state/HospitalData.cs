namespace Lumipa.Hospital;

public enum EMapKind { Home = 0, ContentsSelect = 1, Reception = 2, Reward = 3, Run = 4 }

/// <summary>What the hospital remembers while the app runs: the patient of this visit and the board it was chosen from.</summary>
public sealed partial class HospitalData
{
    public const string Id = "DuvariVidizozo";

    public const string Home = "3.Home", Intro = "04.Intro", ContentsSelect = "05.ContentsSelect", Reception = "06.Reception", Opening = "07.Opening",
        EggBirth = "95.EggBirth", StomachSticker = "96.StomachSticker", Run = "97.Run", Hospitalize = "98.Hospitalize", Hoteling = "_Hoteling", Cure = "99.Cure", Ending = "100.Ending";

    bool comesBack;

    public static HospitalData Instance => Game.Current.Service<HospitalData>();

    /// <summary>The visit that is going on or was the last.</summary>
    public Visit Visit { get; private set; } = new(EActivityKind.Skin, EAnimalKind.Persian, EColor.Brown);

    /// <summary>The patient went home healthy, and the board has not shown the reward yet.</summary>
    public bool HasReward { get; set; }

    /// <summary>The sticker it brought; -1 if all had been won before.</summary>
    public int Reward { get; private set; } = -1;

    /// <summary>The chart is signed: the visit counts and its sticker belongs to the child, whatever happens next.</summary>
    public void Win() => (HasReward, Reward) = (true, Rewards.HandOut(Visit));

    /// <summary>The board as it was left: row by row, three visits each.</summary>
    public IReadOnlyList<Visit> Board { get; set; } = [];

    /// <summary>The sticker book was opened from the board and has not greeted the child yet.</summary>
    public bool isHomeToStickerBook { get; set; }

    /// <summary>The map of the sticker book that was open last.</summary>
    public string lastEnterStickerBook { get; set; } = Id + "StickerMap01";

    /// <summary>Where the child is, or has gone last.</summary>
    public EMapKind Place { get; private set; }

    /// <summary>The child wants to help this patient.</summary>
    public void Choose(Visit visit)
    {
        Visit = visit;
        helped.Value.Remove(visit.ToString());
        helped.Value.Add(visit.ToString());
    }

    /// <summary>How new a visit is to the child: less is newer, and what was never met is newest. The trouble counts first, then who has it.</summary>
    public (int Trouble, int Patient) LastHelped(Visit visit) => (helped.Value.FindLastIndex(v => v.StartsWith(visit.Treatment + "_", StringComparison.Ordinal)), helped.Value.IndexOf(visit.ToString()));

    /// <summary>Says where the child is going. At home a new board begins.</summary>
    public void GoTo(EMapKind place)
    {
        Place = place;
        if (place == EMapKind.Home) (Board, comesBack) = ([], false);
        else if (place is EMapKind.Reception or EMapKind.Reward) comesBack = true;
    }

    /// <summary>Whether the child comes back to the board from a visit or the sticker book; true once.</summary>
    public bool ComesBack()
    {
        bool comes = comesBack;
        comesBack = false;
        return comes;
    }
}

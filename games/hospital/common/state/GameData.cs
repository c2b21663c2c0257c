namespace Lumipa.Hospital;

public enum EMapKind { Home = 0, ContentsSelect = 1, Reception = 2, Reward = 3, Run = 4 }

/// <summary>What the hospital remembers while the app runs: the patient of this visit and the board it was chosen from.</summary>
public sealed partial class GameData
{
    public const string Id = "DuvariVidizozo";

    public const string Home = "3.Home", Intro = "04.Intro", ContentsSelect = "05.ContentsSelect", Reception = "06.Reception", Opening = "07.Opening",
        EggBirth = "95.EggBirth", StomachSticker = "96.StomachSticker", Run = "97.Run", Hospitalize = "98.Hospitalize", Hoteling = "_Hoteling", Cure = "99.Cure", Ending = "100.Ending";

    bool inGameToContentsSelect;

    public static GameData Instance => Game.Current.Service<GameData>();

    /// <summary>The visit that is going on or was the last.</summary>
    public SIcon currIconData { get; private set; } = new(EActivityKind.Skin, EAnimalKind.Persian, EColor.Brown);

    public EActivityKind eActivityKind => currIconData.activityKind;
    public EAnimalKind eAnimalKind => currIconData.animalKind;
    public EColor eColor => currIconData.color;

    /// <summary>The patient went home healthy, and the board has not shown the reward yet.</summary>
    public bool isClear { get; set; }

    /// <summary>The sticker it brought; -1 if all had been won before.</summary>
    public int rewardSticker { get; private set; } = -1;

    /// <summary>The chart is signed: the visit counts and its sticker belongs to the child, whatever happens next.</summary>
    public void Win() => (isClear, rewardSticker) = (true, Rewards.GetRewardSticker(currIconData));

    /// <summary>The board as it was left: row by row, three visits each.</summary>
    public IReadOnlyList<SIcon> currentIconDataList { get; set; } = [];

    /// <summary>The sticker book was opened from the board and has not greeted the child yet.</summary>
    public bool isHomeToStickerBook { get; set; }

    /// <summary>The map of the sticker book that was open last.</summary>
    public string lastEnterStickerBook { get; set; } = Id + "StickerMap01";

    public EMapKind eCurrentMapKind { get; private set; }

    public void SetCurrentMapData(SIcon iconData)
    {
        currIconData = iconData;
        helped.Remove(iconData.activityKind);
        helped.Add(iconData.activityKind);
    }

    /// <summary>The kinds of trouble that have been helped with, the latest last.</summary>
    readonly List<EActivityKind> helped = [];

    /// <summary>How new a trouble is to the child: less is newer, and what was never met is newest.</summary>
    public int LastHelped(EActivityKind kind) => helped.IndexOf(kind);

    /// <summary>Says where the child is going. At home a new board begins.</summary>
    public void SetCurrentMapKind(EMapKind eMapKind)
    {
        eCurrentMapKind = eMapKind;
        if (eMapKind == EMapKind.Home) (currentIconDataList, inGameToContentsSelect) = ([], false);
        else if (eMapKind is EMapKind.Reception or EMapKind.Reward) inGameToContentsSelect = true;
    }

    /// <summary>Whether the child comes back to the board from a visit or the sticker book; true once.</summary>
    public bool CheckReturnToContentsSelect()
    {
        bool returns = inGameToContentsSelect;
        inGameToContentsSelect = false;
        return returns;
    }
}

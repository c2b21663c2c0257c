namespace Lumipa.Hospital;

/// <summary>What the hospital remembers for good.</summary>
public sealed partial class HospitalData
{
    const string enterLobbyCount = "DuvariVidizozo_EntranceLobbyCount", RECEPTION_CHARACTER = "DuvariVidizozo_receptionChar",
        STICKER_REWARD_INDEX = "DuvariVidizozo_stickerRewardIndex", STICKER_ADDVALUE_ARR_INDEX = "DuvariVidizozo_addValueIndex",
        NOTANIMAL_REWARD_BASEINDEX = "DuvariVidizozo_notAniamlIndexAddValue", STICKER_ALL_ACQ_EFFECT_SHOW_KEY = "DuvariVidizozo_sticker_all_acq_effect_show_key";

    static readonly string[] receptionists = ["bimo", "vimmo", "pella", "hoska", "kelvo", "zibo", "tovu", "zett"];

    /// <summary>They take turns at the reception.</summary>
    public static IReadOnlyList<string> GetCharNameList() => receptionists;

    const int FirstReward = 23, LastReward = 37, FirstLateReward = 16, LastLateReward = 22;
    static readonly int[] RewardSteps = [8, 7, 8];

    /// <summary>True only the very first time a child enters the hospital.</summary>
    public bool CheckFirstLogin() => Saved.Once(enterLobbyCount);

    const string RunLesson = "DuvariVidizozo_rungame_clear", GermLesson = "DuvariVidizozo_earbacteria_clear";

    /// <summary>Whoever has played it once is not taught again.</summary>
    public bool KnowsRunning => Saved.Has(RunLesson);
    public bool KnowsGerms => Saved.Has(GermLesson);
    public void LearnRunning() => Saved.Set(RunLesson, 1);
    public void LearnGerms() => Saved.Set(GermLesson, 1);

    public bool IsShownAllStickerEffect() => Saved.Has(STICKER_ALL_ACQ_EFFECT_SHOW_KEY);
    public void SaveIsShownAllStickerEffect() => Saved.Set(STICKER_ALL_ACQ_EFFECT_SHOW_KEY, "shown");

    // ---- receptionists

    public string Receptionist() => receptionists[Math.Clamp(Saved.Get(RECEPTION_CHARACTER, 0), 0, receptionists.Length - 1)];

    /// <summary>The next one comes on duty.</summary>
    public void AutoChangeChar() => ChangeChar(Saved.Has(RECEPTION_CHARACTER) ? (Saved.Get(RECEPTION_CHARACTER, 0) + 1) % receptionists.Length : 0);

    public void ChangeChar(int index) => Saved.Set(RECEPTION_CHARACTER, index);

    // ---- rewards

    /// <summary>The next sticker for a patient whose own one has been won: each from 16 to 37 once, well mixed; then -1.</summary>
    public int GetStickerRewardIndex()
    {
        int next = FirstReward;
        if (Saved.Has(STICKER_REWARD_INDEX))
        {
            int step = Math.Max(0, Saved.Get(STICKER_ADDVALUE_ARR_INDEX, 0));
            next = Saved.Get(STICKER_REWARD_INDEX, 0) + RewardSteps[step % RewardSteps.Length];
            if (next > LastReward) next = GetNotAnimalBaseIndex();
            if (next < 0) return -1;
            Saved.Set(STICKER_ADDVALUE_ARR_INDEX, (step + 1) % RewardSteps.Length);
        }
        Saved.Set(STICKER_REWARD_INDEX, next);
        return next;
    }

    int GetNotAnimalBaseIndex()
    {
        int next = Saved.Get(NOTANIMAL_REWARD_BASEINDEX, FirstLateReward - 1) + 1;
        if (next > LastLateReward) return -1;
        Saved.Set(NOTANIMAL_REWARD_BASEINDEX, next);
        return next;
    }
}

namespace Lumipa.Hospital;

/// <summary>What the hospital remembers for good.</summary>
public sealed partial class GameData
{
    const string EntranceKey = "DuvariVidizozo_EntranceLobbyCount", ReceptionistKey = "DuvariVidizozo_receptionChar",
        RewardKey = "DuvariVidizozo_stickerRewardIndex", StepKey = "DuvariVidizozo_addValueIndex", LateRewardKey = "DuvariVidizozo_notAniamlIndexAddValue",
        AllStickersKey = "DuvariVidizozo_sticker_all_acq_effect_show_key";

    static readonly string[] receptionists = ["bimo", "vimmo", "pella", "hoska", "kelvo", "zibo", "tovu", "zett"];

    /// <summary>They take turns at the reception.</summary>
    public static IReadOnlyList<string> GetCharNameList() => receptionists;

    const int FirstReward = 23, LastReward = 37, FirstLateReward = 16, LastLateReward = 22;
    static readonly int[] RewardSteps = [8, 7, 8];

    /// <summary>True only the very first time a child enters the hospital.</summary>
    public bool CheckFirstLogin() => IsFirst(EntranceKey);

    /// <summary>True only the first time a game within the hospital is explained.</summary>
    public bool CanTutoPlay(string game) => IsFirst($"DuvariVidizozo_canTuto_{game}");

    public bool CanTutoRunGame() => IsFirst("DuvariVidizozo_rungame_clear");
    public bool CanTutoEarBacteria() => IsFirst("DuvariVidizozo_earbacteria_clear");

    static bool IsFirst(string key)
    {
        if (Saved.Has(key)) return false;
        Saved.Set(key, 1);
        return true;
    }

    public bool IsShownAllStickerEffect() => Saved.Has(AllStickersKey);
    public void SaveIsShownAllStickerEffect() => Saved.Set(AllStickersKey, "shown");

    // ---- receptionists

    public string GetCurrCharName() => receptionists[Math.Clamp(Saved.Get(ReceptionistKey, 0), 0, receptionists.Length - 1)];

    /// <summary>The next one comes on duty.</summary>
    public void AutoChangeChar() => ChangeChar(Saved.Has(ReceptionistKey) ? (Saved.Get(ReceptionistKey, 0) + 1) % receptionists.Length : 0);

    public void ChangeChar(int index) => Saved.Set(ReceptionistKey, index);

    // ---- rewards

    /// <summary>The next sticker for a patient whose own one has been won: each from 16 to 37 once, well mixed; then -1.</summary>
    public int GetStickerRewardIndex()
    {
        int next = FirstReward;
        if (Saved.Has(RewardKey))
        {
            int step = Saved.Get(StepKey, 0);
            next = Saved.Get(RewardKey, 0) + RewardSteps[step % RewardSteps.Length];
            if (next > LastReward) next = GetNotAnimalBaseIndex();
            if (next < 0) return -1;
            Saved.Set(StepKey, (step + 1) % RewardSteps.Length);
        }
        Saved.Set(RewardKey, next);
        return next;
    }

    int GetNotAnimalBaseIndex()
    {
        int next = Saved.Get(LateRewardKey, FirstLateReward - 1) + 1;
        if (next > LastLateReward) return -1;
        Saved.Set(LateRewardKey, next);
        return next;
    }
}

namespace Lumipa.Hospital;

/// <summary>What the hospital remembers for good.</summary>
public sealed partial class HospitalData
{
    const string EntranceKey = "DuvariVidizozo_EntranceLobbyCount", ReceptionistKey = "DuvariVidizozo_receptionChar",
        RewardKey = "DuvariVidizozo_stickerRewardIndex", StepKey = "DuvariVidizozo_addValueIndex",
        LateRewardKey = "DuvariVidizozo_notAniamlIndexAddValue", AllStickersKey = "DuvariVidizozo_sticker_all_acq_effect_show_key", HelpedKey = "DuvariVidizozo_helped";

    /// <summary>Who has been helped, the latest last, as "cold_labrador_yellow".</summary>
    readonly SavedRecord<List<string>> helped = new(HelpedKey, () => []);

    /// <summary>They take turns at the reception.</summary>
    public static readonly IReadOnlyList<string> Receptionists = ["bimo", "vimmo", "pella", "hoska", "kelvo", "zibo", "tovu", "zett"];

    const int FirstReward = 23, LastReward = 37, FirstLateReward = 16, LastLateReward = 22;
    static readonly int[] RewardSteps = [8, 7, 8];

    /// <summary>True only the very first time a child enters the hospital.</summary>
    public bool IsFirstVisit() => Saved.Once(EntranceKey);

    const string RunLessonKey = "DuvariVidizozo_rungame_clear", GermLessonKey = "DuvariVidizozo_earbacteria_clear";

    /// <summary>Whoever has played it once is not taught again.</summary>
    public bool KnowsRunning => Saved.Has(RunLessonKey);
    public bool KnowsGerms => Saved.Has(GermLessonKey);
    public void LearnRunning() => Saved.Set(RunLessonKey, 1);
    public void LearnGerms() => Saved.Set(GermLessonKey, 1);

    public bool IsShownAllStickerEffect() => Saved.Has(AllStickersKey);
    public void SaveIsShownAllStickerEffect() => Saved.Set(AllStickersKey, "shown");

    // ---- receptionists

    public string Receptionist() => Receptionists[Math.Clamp(Saved.Get(ReceptionistKey, 0), 0, Receptionists.Count - 1)];

    /// <summary>The next one comes on duty.</summary>
    public void NextReceptionist() => SetReceptionist(Saved.Has(ReceptionistKey) ? (Saved.Get(ReceptionistKey, 0) + 1) % Receptionists.Count : 0);

    public void SetReceptionist(int index) => Saved.Set(ReceptionistKey, index);

    // ---- rewards

    /// <summary>The next sticker for a patient whose own one has been won: each from 16 to 37 once, well mixed; then -1.</summary>
    public int NextReward()
    {
        int next = FirstReward;
        if (Saved.Has(RewardKey))
        {
            int step = Math.Max(0, Saved.Get(StepKey, 0));
            next = Saved.Get(RewardKey, 0) + RewardSteps[step % RewardSteps.Length];
            if (next > LastReward) next = NextLateReward();
            if (next < 0) return -1;
            Saved.Set(StepKey, (step + 1) % RewardSteps.Length);
        }
        Saved.Set(RewardKey, next);
        return next;
    }

    int NextLateReward()
    {
        int next = Saved.Get(LateRewardKey, FirstLateReward - 1) + 1;
        if (next > LastLateReward) return -1;
        Saved.Set(LateRewardKey, next);
        return next;
    }
}

/*
 * Builds one fixed list of stickers and decides which of them a visit earns. A sticker's id is
 * also its position in that list: 0 and 1 are free, 2 to 15 are patients, 16 to 37 are things.
 * HandOut gets an id from StickerFor and marks it as owned, unless it is negative. The instance
 * members give the sticker book the same list, with flags that are kept in HospitalData.
 */
using Shell;
namespace Lumipa.Hospital;

/// <summary>The hospital's stickers: two free ones, one for each patient, and some more that are handed out by and by.</summary>
public sealed class Rewards : IStickerGame
{
    /// <summary>The first sticker of a patient; their order is that of the list.</summary>
    const int FirstPatient = 2, ForParrots = 37;

    /// <summary>
    /// The order fixes the ids, so a name put in or moved shifts those behind it, the things
    /// included. A name has to equal Visit.Skin to be found by StickerFor.
    /// </summary>
    static readonly string[] patients =
    [
        "labrador_yellow", "poodle_grey", "persian_white", "shorthair_yellow", "rabbit_grey", "parrot_blue", "lizard_yellow",
        "labrador_brown", "poodle_brown", "persian_brown", "shorthair_mix", "rabbit_brown", "parrot_green", "lizard_grey",
    ];

    /// <summary>
    /// The ids begin at 2 + 14 = 16. The last entry has index 21 and so id 37, which is ForParrots;
    /// a change of length before it breaks that match.
    /// </summary>
    static readonly string[] things =
    [
        "hospital/common/tools/medicine", "hospital/common/tools/plaster", "hospital/treatment/skin/flea:red", "hospital/treatment/skin/flea:purple", "hospital/treatment/skin/tissue",
        "hospital/treatment/skin/cream_jar", "hospital/treatment/skin/magnifier", "hospital/common/tools/flea_spray", "hospital/common/tools/razor", "hospital/common/tools/gel_bottle",
        "hospital/visit/ending/smile", "hospital/visit/ward/bag:full", "hospital/common/sign:bone", "hospital/common/sign:teeth", "hospital/common/sign:eye", "hospital/common/sign:hot",
        "cast/things/gift", "cast/ui/heart:red", "cast/ui/star:gold", "cast/ui/gem:violet", "hospital/common/sign:hotel", "hospital/common/sign:birth",
    ];

    static readonly string[] outfits = ["doctor", "party", "farmer", "baker"];

    /// <summary>
    /// Has to stay below the three arrays: static fields are set in written order, and the spreads
    /// read them at once. The part before the underscore names the drawing, so labrador_yellow
    /// becomes cast/patients/labrador#root:labrador_yellow.
    /// </summary>
    static readonly IReadOnlyList<StickerResourceData> all =
    [
        Free(0, "nuva"), Free(1, "diro"),
        .. patients.Select((p, i) => new StickerResourceData(FirstPatient + i, p) { bigs = [Glad($"cast/patients/{p[..p.IndexOf('_')]}#root:{p}", "1.3")] }),
        .. things.Select((t, i) => new StickerResourceData(FirstPatient + patients.Length + i, t) { bigs = [t] }),
    ];

    static StickerResourceData Free(int id, string who) => new(id, who) { bigs = [.. outfits.Select(o => Glad($"cast/people/{who}#root:{o}", "1"))] };

    /// <summary>Laughing, with both arms in the air, and without the shadow on the ground.</summary>
    static Picture Glad(Picture friend, string arms) => friend.With("eyes", "happy").With("mouth", "laugh")
        .With("arm_l.turn", "76").With("elbow_l.turn", "40").With("arm_l.size", arms).With("arm_r.turn", "-76").With("elbow_r.turn", "-40").With("arm_r.size", arms);

    static StickerDataManager Owned => new(HospitalData.Id, all);

    /// <summary>
    /// Looks up by position, so the -1 that HandOut may return must not be passed on to here.
    /// </summary>
    public static Picture PictureOf(int sticker) => all[sticker].PictureOn(0);

    public static void GiveFreeStickers()
    {
        for (int i = 0; i < FirstPatient; i++) Owned.Acquire(i);
    }

    /// <summary>Hands out the sticker for a visit and says which one it is; -1 when all have been won.</summary>
    public static int HandOut(Visit visit)
    {
        int sticker = StickerFor(visit);
        if (sticker >= 0) Owned.Acquire(sticker);
        return sticker;
    }

    static int StickerFor(Visit visit)
    {
        // For a skin that is not in the list IndexOf gives -1, so own is 1, a free sticker; once
        // that is owned, the choice moves on.
        int own = FirstPatient + Array.IndexOf(patients, visit.Skin);
        if (!Owned.IsOwn(own)) return own;
        if (visit.animalKind == EAnimalKind.Parrot && !Owned.IsOwn(ForParrots)) return ForParrots;
        int next;
        // Skips offers that are already owned, and stops at a new one or at a negative number.
        do next = HospitalData.Instance.NextReward(); while (next >= 0 && Owned.IsOwn(next));
        return next;
    }

    // ---- for the sticker book

    static HospitalData Data => HospitalData.Instance;

    public string Id => HospitalData.Id;
    public IReadOnlyList<StickerResourceData> Stickers => all;
    public IReadOnlyList<Picture> MapButtons => [.. Enumerable.Range(1, 4).Select(i => $"shell/stickers/map_0{i}")];
    public StickerSounds Sounds => new("eff_sticker_select", "eff_sticker_stick", "eff_sticker_put_01", "eff_sticker_reset", "eff_sticker_particle");
    public string lastEnterStickerBook { get => Data.lastEnterStickerBook; set => Data.lastEnterStickerBook = value; }
    public bool isHomeToStickerBook { get => Data.isHomeToStickerBook; set => Data.isHomeToStickerBook = value; }
    public bool IsShownAllStickerEffect() => Data.IsShownAllStickerEffect();
    public void SaveIsShownAllStickerEffect() => Data.SaveIsShownAllStickerEffect();

    public void LeaveBook()
    {
        FirebaseManager.Instance.ContentsPlaytime();
        Corridor.To(HospitalData.ContentsSelect, canAds: true);
    }
}

using Shell;
namespace Lumipa.Runner;

/// <summary>The stickers of the heroes: they themselves are free, and each world has six. Wins give them from the front, lost runs and fights from the back, until the two meet.</summary>
public sealed class HeroStickers : IStickerGame
{
    const int Free = 4, PerWorld = 6;
    const string AllShown = "Zoomkin_sticker_all_acq_effect_show_key", FirstMap = "ZoomkinStickerMap01", New = "stickerBtnParticle";

    /// <summary>The heroes in each world, from the city to space: how they feel, and how far limbs are turned. They lift a fist, swim, cheer, freeze, bask and float.</summary>
    static readonly (string Eyes, string Mouth, int ArmL, int ElbowL, int ArmR, int ElbowR, int Legs)[] poses =
    [
        ("happy", "laugh", 35, -95, -105, -30, 0), ("open", "smile", 100, 0, -100, 0, 0), ("happy", "laugh", 76, 40, -76, -40, 0),
        ("wide", "oh", 20, -110, -20, 110, 0), ("closed", "smile", 10, 0, -60, -100, 0), ("open", "laugh", 60, 20, -95, -20, 25),
    ];

    static readonly IReadOnlyList<StickerResourceData> all =
    [
        .. Enum.GetValues<EHeroKind>().Select((hero, i) => new StickerResourceData(i, HeroLook.NameOf(hero)) { bigs = [.. poses.Select((_, world) => InWorld(world, hero))] }),
        .. HeroWorld.All.SelectMany(world => world.Stickers.Select((picture, i) => new StickerResourceData(First(world.Kind) + i, picture.Name) { bigs = [picture] })),
    ];

    /// <summary>Every second world has another suit.</summary>
    static Picture InWorld(int world, EHeroKind hero)
    {
        var (eyes, mouth, armL, elbowL, armR, elbowR, legs) = poses[world];
        return new Picture($"cast/people/{HeroLook.NameOf(hero)}#root:type_{world / 2}").With("eyes", eyes).With("mouth", mouth)
            .With("arm_l.turn", $"{armL}").With("elbow_l.turn", $"{elbowL}").With("arm_r.turn", $"{armR}").With("elbow_r.turn", $"{elbowR}").With("leg_l.turn", $"{legs}").With("leg_r.turn", $"{-legs}");
    }

    static StickerDataManager Owned => new(RunnerGame.Key, all);
    static int First(EMapKind world) => (int)world * PerWorld - 2;

    public static Picture PictureOf(int sticker) => all[sticker].PictureOn(0);

    public static void GiveFreeStickers()
    {
        for (int i = 0; i < Free; i++) Owned.Acquire(i);
    }

    /// <summary>One has been won since somebody last looked into the book.</summary>
    public static bool IsNewInBook
    {
        get => Saved.Get(New, 0) != 0;
        set => Saved.Set(New, value ? 1 : 0);
    }

    /// <summary>The book opens next where this sticker belongs.</summary>
    public static void Mark(HeroWorld world) => Visit.Map = $"{RunnerGame.Key}StickerMap{(int)world.Kind:00}";

    /// <summary>Keeps the sticker for the end of a play, and says which one it is; none if that has been won already.</summary>
    public static int? Win(EMapKind world, bool isWon)
    {
        string key = $"Zoomkin_mapStickerIndex{world.ToString().ToLowerInvariant()}{(isWon ? 1 : 0)}";
        int place = Saved.Get(key, isWon ? 0 : PerWorld - 1), sticker = First(world) + place;
        if (place is < 0 or >= PerWorld || Owned.IsOwn(sticker)) return null;
        Saved.Set(key, place + (isWon ? 1 : -1));
        Owned.Acquire(sticker);
        IsNewInBook = true;
        return sticker;
    }

    // ---- for the sticker book

    static BookVisit Visit => Game.Current.Service<BookVisit>();

    /// <summary>How the book was left and entered.</summary>
    sealed class BookVisit
    {
        public string Map { get; set; } = FirstMap;
        public bool IsNew { get; set; }
    }

    public string Id => RunnerGame.Key;
    public IReadOnlyList<StickerResourceData> Stickers => all;
    public IReadOnlyList<Picture> MapButtons => [.. HeroWorld.All.Select(world => (Picture)$"runner/stickers/map_{(int)world.Kind:00}")];
    public StickerSounds Sounds => new("eff_sticker_object_sellect_01", "eff_sticker_put_02", "eff_sticker_put_01", "eff_sticker_reset", "eff_sticker_full_particle_02", Map: "eff_sticker_object_sellect_01");
    public string lastEnterStickerBook { get => Visit.Map; set => Visit.Map = value; }
    public bool isHomeToStickerBook { get => Visit.IsNew; set => Visit.IsNew = value; }

    public bool IsShownAllStickerEffect() => Saved.Has(AllShown);
    public void SaveIsShownAllStickerEffect() => Saved.Set(AllShown, "shown");

    public void LeaveBook()
    {
        FirebaseManager.Instance.ContentsPlaytime(EPlayState.Quit);
        new SceneChange { Scene = HeroScenes.Room, Cover = ScreenEffectType.LoadingSpine, HasAdvert = true }.Start();
    }
}

namespace Lumipa.Runner;

/// <summary>The heroes, in the order in which they join.</summary>
public enum EHeroKind { Nuva, Diro, Bimo, Wumwum }

/// <summary>How the child comes into the heroes' room: it opens the game, turned back somewhere in the middle, or has come to an end.</summary>
public enum Coming { FromHome, Back, Won, Lost }

/// <summary>The present play, from scene to scene: where it leads, who runs, and what has been gathered. Below it, what is kept for good.</summary>
public sealed class GameManager
{
    public static GameManager Instance => Game.Current.Service<GameManager>();

    public HeroWorld World { get; set; } = HeroWorld.All[0];
    public int jellyPoint { get; set; }

    /// <summary>Told by whoever leads to the heroes' room, and read there once.</summary>
    public Coming Comes { get; set; }

    /// <summary>A sticker that was won and has not been shown yet.</summary>
    public int? Sticker { get; set; }

    /// <summary>All is quicker, for good, once the last world has been won. That of a play is the one it began with.</summary>
    public bool IsHard { get; private set; }

    /// <summary>The world and how hard it is, as the statistics call it.</summary>
    public string Title => World.Name + (IsHard ? "_hard" : "_easy");

    /// <summary>Who is held prisoner in this world: some have one, until he has joined the team.</summary>
    public EHeroKind? Prisoner => Cage.Prisoners.Where(p => p.World == World.Kind && !IsHard && !Team.Contains(p.Hero)).Select(p => (EHeroKind?)p.Hero).FirstOrDefault();

    // ---- the relay

    /// <summary>Who runs, one after the other.</summary>
    public IReadOnlyList<EHeroKind> Team { get; private set; } = Heroes;

    /// <summary>So many of them are out, from the first on.</summary>
    public int Gone { get; private set; }

    /// <summary>Who runs or fights at this moment.</summary>
    public EHeroKind heroKind => Team[Math.Min(Gone, Team.Count - 1)];

    /// <summary>The hearts that he has brought along; none if he sets out with all that his suit gives.</summary>
    public int? Hearts { get; set; }

    /// <summary>With so many whoever's turn it is begins.</summary>
    public int HeartsToBegin => Hearts ?? GetHeroCurrTypeNum(heroKind) + 1;

    /// <summary>Whoever has lost sets out with one heart more, each time until he wins.</summary>
    public int Comfort { get; private set; }

    public void HeroReordering(IEnumerable<EHeroKind> order) => (Team, Gone, Hearts) = ([.. order], 0, null);

    /// <summary>A new play begins, with the whole team.</summary>
    public void ResetGame() => (Gone, Hearts, jellyPoint, IsHard) = (0, null, 0, HasWonAll);

    /// <summary>He is out. False if nobody is left to go on.</summary>
    public bool Relay()
    {
        (Gone, Hearts) = (Gone + 1, null);
        return Gone < Team.Count;
    }

    /// <summary>The running hero's own voice.</summary>
    public void Call(string what) => Sounds.Play($"run_{HeroLook.NameOf(heroKind)}_{what}");

    // ---- how a play ends

    const int Prize = 15;

    /// <summary>A world is won. That counts in this very moment, whatever becomes of the show that follows.</summary>
    public void KeepWin()
    {
        int won = GetClearMapIndex();
        if (World.Kind == EMapKind.Space) HasWonAll = true;
        Saved.Set("Zoomkin_clearMap", Math.Min(won + 1, Worlds));
        Coins += Prize;
        End(Coming.Won);
    }

    /// <summary>A run or a fight is lost, but never for nothing.</summary>
    public void KeepLoss() => End(Coming.Lost);

    void End(Coming how)
    {
        (Comes, Comfort) = (how, how == Coming.Lost ? Comfort + 1 : 0);
        Sticker = HeroStickers.Win(World.Kind, how == Coming.Won) ?? Sticker;
    }

    // ---- what is kept for good

    const int Suits = 3, Worlds = 6;
    const string LastBoss = "Zoomkin_ClearSpaceBoss";

    /// <summary>The last world has been won.</summary>
    public static bool HasWonAll
    {
        get => Saved.Has(LastBoss);
        set { if (value) Saved.Set(LastBoss, 1); else Saved.Delete(LastBoss); }
    }

    /// <summary>How many worlds are won.</summary>
    public static int GetClearMapIndex() => Math.Clamp(Saved.Get("Zoomkin_clearMap", 0), 0, Worlds);

    /// <summary>Who has joined by now: another one with every second world.</summary>
    public static IReadOnlyList<EHeroKind> Heroes => [.. Enum.GetValues<EHeroKind>().Take(GetClearMapIndex() / 2 + 1)];

    /// <summary>Where help is wanted. In the end all call.</summary>
    public static bool IsCalling(HeroWorld world) => GetClearMapIndex() == Worlds || world == HeroWorld.All[GetClearMapIndex()];

    static string VisitKey(HeroWorld world) => "Zoomkin_visit" + world.Kind;

    /// <summary>The how-manieth visit of all the last one to this world was; 0 if nobody has been there.</summary>
    public static int WhenVisited(HeroWorld world) => Saved.Get(VisitKey(world), 0);
    public static void Visit(HeroWorld world) => Saved.Set(VisitKey(world), HeroWorld.All.Max(WhenVisited) + 1);

    public static int Coins
    {
        get => Math.Max(0, Saved.Get("Zoomkin_coinQuantity", 0));
        set => Saved.Set("Zoomkin_coinQuantity", value);
    }

    static string SuitKey(EHeroKind hero, int suit) => $"Zoomkin_heroUpgradeNum{hero}{suit}";

    /// <summary>Everybody has his first suit.</summary>
    public static bool IsOwned(EHeroKind hero, int suit) => suit == 0 || Saved.Get(SuitKey(hero, suit), 0) == 1;

    /// <summary>False if there are not coins enough.</summary>
    public static bool Buy(EHeroKind hero, int suit, int price)
    {
        if (Coins < price) return false;
        Coins -= price;
        Saved.Set(SuitKey(hero, suit), 1);
        return true;
    }

    static string WornKey(EHeroKind hero) => "Zoomkin_heroCurrTypeNum" + hero;

    /// <summary>The suit a hero wears; each one gives a heart more.</summary>
    public static int GetHeroCurrTypeNum(EHeroKind hero) => Saved.Get(WornKey(hero), 0) is > 0 and < Suits and var suit && IsOwned(hero, suit) ? suit : 0;
    public static void Wear(EHeroKind hero, int suit) => Saved.Set(WornKey(hero), suit);

    const string RunLesson = "Zoomkin_rungame_tuto", FightLesson = "Zoomkin_bossgame_tuto";

    /// <summary>Whoever has run once is not taught again; the same with fights.</summary>
    public static bool KnowsRunning => Saved.Has(RunLesson);
    public static bool KnowsFighting => Saved.Has(FightLesson);
    public static void LearnRunning() => Saved.Set(RunLesson, 1);
    public static void LearnFighting() => Saved.Set(FightLesson, 1);

    /// <summary>True once, as soon as there is enough for a suit.</summary>
    public static bool OnceRich() => Coins >= 10 && Saved.Once("Zoomkin_upgradeCenter");
}

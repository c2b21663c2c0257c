namespace Lumipa.Runner;

/// <summary>The heroes, in the order in which they join.</summary>
public enum EHeroKind { Nuva, Diro, Bimo, Wumwum }

/// <summary>How the child comes into the heroes' room: it opens the game, turned back somewhere in the middle, or has come to an end.</summary>
public enum Coming { FromHome, Back, Won, Lost }

/// <summary>The present play, from scene to scene: where it leads, who runs, and what has been gathered.</summary>
public sealed class GameManager
{
    public static GameManager Instance => Game.Current.Service<GameManager>();

    public HeroWorld World { get; set; } = HeroWorld.All[0];
    public EHeroKind heroKind { get; set; }
    public int jellyPoint { get; set; }

    /// <summary>Told by whoever leads to the heroes' room, and read there once.</summary>
    public Coming Comes { get; set; }

    /// <summary>The running hero's own voice.</summary>
    public void Call(string what) => Sounds.Play($"run_{heroKind.ToString().ToLowerInvariant()}_{what}");

    // ---- what is kept for good

    const int Suits = 3, Worlds = 6;

    /// <summary>How many worlds are won.</summary>
    public static int GetClearMapIndex() => Math.Clamp(Saved.Get("Zoomkin_clearMap", 0), 0, Worlds);

    /// <summary>Who has joined by now: another one with every second world.</summary>
    public static IReadOnlyList<EHeroKind> Heroes => [.. Enum.GetValues<EHeroKind>().Take(GetClearMapIndex() / 2 + 1)];

    /// <summary>Where help is wanted. Whoever has won all that there is so far plays the last one again; in the end all call.</summary>
    public static bool IsCalling(HeroWorld world) => GetClearMapIndex() == Worlds || world == HeroWorld.All[Math.Min(GetClearMapIndex(), HeroWorld.All.Count - 1)];

    /// <summary>The suit a hero wears; each one gives a heart more.</summary>
    public static int GetHeroCurrTypeNum(EHeroKind hero) => Math.Clamp(Saved.Get("Zoomkin_heroCurrTypeNum" + hero, 0), 0, Suits - 1);

    /// <summary>True only before the very first run.</summary>
    public static bool CanTutoRunGame() => Saved.Once("Zoomkin_rungame_tuto");

    /// <summary>True only before the very first fight.</summary>
    public static bool CanTutoBossGame() => Saved.Once("Zoomkin_bossgame_tuto");

    /// <summary>True only the first time that a world's boss surprises from behind.</summary>
    public static bool CanPlayBossNarr(HeroWorld world) => Saved.Once("Zoomkin_bossTutorialNarr" + world.Name);

    const int Prize = 15;

    /// <summary>A world is won. That counts in this very moment, whatever becomes of the show that follows.</summary>
    public static void KeepWin()
    {
        int won = GetClearMapIndex();
        Saved.Set("Zoomkin_clearMap", Math.Max(won, Math.Min(won + 1, HeroWorld.All.Count)));
        Saved.Set("Zoomkin_coinQuantity", Math.Max(0, Saved.Get("Zoomkin_coinQuantity", 0)) + Prize);
        Instance.Comes = Coming.Won;
    }
}

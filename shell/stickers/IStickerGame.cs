namespace Shell;

/// <summary>What the sticker book asks of a game that has one. The book finds it by its id.</summary>
public interface IStickerGame
{
    /// <summary>The game's id, as its home button bears it.</summary>
    string Id { get; }

    IReadOnlyList<StickerResourceData> Stickers { get; }

    /// <summary>The places on which stickers are stuck. Small, they are the buttons that lead there.</summary>
    IReadOnlyList<Picture> MapButtons { get; }

    /// <summary>Goes back to where the book was opened.</summary>
    void LeaveBook();

    /// <summary>The map scene that was open last.</summary>
    string lastEnterStickerBook { get; set; }

    /// <summary>The book was opened from the game's select scene and has not greeted the child yet.</summary>
    bool isHomeToStickerBook { get; set; }

    /// <summary>The celebration of the complete collection has been shown.</summary>
    bool IsShownAllStickerEffect();
    void SaveIsShownAllStickerEffect();

    StickerSounds Sounds { get; }
}

/// <summary>The keys that differ from game to game.</summary>
public sealed record StickerSounds(string Select, string Stick, string Return, string Reset, string AllWon, string Map = "");

public static class StickerGames
{
    public static IEnumerable<IStickerGame> All => Content.Types
        .Where(t => t.IsClass && !t.IsAbstract && t.IsAssignableTo(typeof(IStickerGame))).Select(t => (IStickerGame)Activator.CreateInstance(t)!);

    /// <summary>The game that a map scene belongs to: its name begins with the game's id.</summary>
    public static IStickerGame Of(string mapScene) => All.First(g => mapScene.StartsWith(g.Id, StringComparison.OrdinalIgnoreCase));
}

namespace Purlo.Module;

/// <summary>Spoken lines. A pack holds one game's lines in one language: what is said in <c>bakery_english/lines.txt</c>, and a clip for each line beside it.</summary>
public static class Narration
{
    const string Folder = "voices/", Table = "/lines.txt", Ending = ".ogg", English = "_english";

    /// <summary>One line of a pack's table.</summary>
    public readonly record struct Line(string Key, string Speaker, string Words);

    /// <summary>The names of all packs.</summary>
    public static IEnumerable<string> Packs => Content.Names.Where(n => n.StartsWith(Folder, StringComparison.Ordinal) && n.EndsWith(Table, StringComparison.Ordinal))
        .Select(n => n[Folder.Length..^Table.Length]).Order(StringComparer.Ordinal);

    /// <summary>Every English line by its key and the pack that has it, for scenes that are opened alone.</summary>
    static readonly Lazy<Dictionary<string, string>> anywhere = new(() => Packs.Where(p => p.EndsWith(English, StringComparison.Ordinal))
        .SelectMany(pack => Read(pack).Select(line => (line.Key, Pack: pack))).GroupBy(l => l.Key).ToDictionary(g => g.Key, g => g.First().Pack));

    /// <summary>All lines that anybody can say.</summary>
    public static IEnumerable<string> Keys => anywhere.Value.Keys;

    /// <summary>The first English pack with a line, or "".</summary>
    internal static string PackOf(string key) => anywhere.Value.GetValueOrDefault(key, "");

    sealed class Shelf { public readonly Dictionary<string, SoundClip> Clips = []; }

    /// <summary>What a pack says.</summary>
    public static IEnumerable<Line> Read(string pack) => (Content.Text(Folder + pack + Table) ?? "").Split('\n')
        .Where(l => l.Contains('|') && !l.StartsWith("//", StringComparison.Ordinal)).Select(l => l.Split('|')).Select(l => new Line(l[0], l[1], l[2]));

    internal static void Forget() => Game.Current.Service<Shelf>().Clips.Clear();

    /// <summary>One clip of one pack, or null.</summary>
    public static SoundClip? Open(string pack, string key)
    {
        string file = $"{Folder}{pack}/{key}{Ending}";
        var shelf = Game.Current.Service<Shelf>().Clips;
        return !Content.Has(file) ? null : shelf.TryGetValue(file, out var known) ? known : shelf[file] = new(key, () => Content.Open(file)!);
    }
}

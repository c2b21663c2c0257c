using System.IO.Compression;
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

    sealed class Shelf : IDisposable
    {
        public readonly Dictionary<string, SoundClip> Clips = [];
        public readonly WebFiles Web = new("voices");
        public (string Pack, Dictionary<string, byte[]> Clips) Fetched = ("", []);
        public void Dispose() => Web.Dispose();
    }

    /// <summary>What a pack says.</summary>
    public static IEnumerable<Line> Read(string pack) => (Content.Text(Folder + pack + Table) ?? "").Split('\n')
        .Where(l => l.Contains('|') && !l.StartsWith("//", StringComparison.Ordinal)).Select(l => l.Split('|')).Select(l => new Line(l[0], l[1], l[2]));

    internal static void Forget() => Game.Current.Service<Shelf>().Clips.Clear();

    /// <summary>One clip of one pack, or null.</summary>
    public static SoundClip? Open(string pack, string key)
    {
        string file = $"{Folder}{pack}/{key}{Ending}";
        var shelf = Game.Current.Service<Shelf>();
        if (shelf.Clips.TryGetValue(file, out var known)) return known;
        if (Content.Has(file)) return shelf.Clips[file] = new(key, () => Content.Open(file)!);
        return shelf.Fetched.Pack == pack && shelf.Fetched.Clips.TryGetValue(key, out var bytes) ? shelf.Clips[file] = new(key, () => new MemoryStream(bytes)) : null;
    }

    /// <summary>A pack that does not travel with the program comes from the server, if there is one: <c>voices/bakery_korean.zip</c> has the files of its folder. True if it has come from there.</summary>
    internal static async Flow<bool> Fetch(string pack)
    {
        if (Content.Has(Folder + pack + Table)) return false;
        var shelf = Game.Current.Service<Shelf>();
        if (shelf.Fetched.Pack != pack && ServerManager.UrlOf($"/{Folder}{pack}.zip") is { } url && await shelf.Web.Get(url, Unzip) is { } clips) shelf.Fetched = (pack, clips);
        return shelf.Fetched.Pack == pack;
    }

    static Dictionary<string, byte[]>? Unzip(byte[] bytes)
    {
        try
        {
            using ZipArchive zip = new(new MemoryStream(bytes));
            Dictionary<string, byte[]> clips = [];
            foreach (var entry in zip.Entries.Where(e => e.Name.EndsWith(Ending, StringComparison.Ordinal)))
            {
                using var from = entry.Open();
                MemoryStream to = new();
                from.CopyTo(to);
                clips[entry.Name[..^Ending.Length]] = to.ToArray();
            }
            return clips;
        }
        catch (InvalidDataException) { return null; }
    }
}

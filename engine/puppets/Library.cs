using System.Collections.Concurrent;
using System.Text.RegularExpressions;
namespace Toybox;

/// <summary>
/// All clips a drawing can play, by name. Games call them by names of their own: a table <c>clips.txt</c> beside the drawing or in a folder
/// above it says what they mean, one line each: <c>game/visit/hello_* = wave</c>. The first line that fits counts.
/// </summary>
sealed class Library
{
    static readonly ConcurrentDictionary<(string, string), Library> known = new();
    static readonly Moves[] books = [.. Content.Types.Where(t => t.IsSubclassOf(typeof(Moves)) && !t.IsAbstract).Select(t => (Moves)Activator.CreateInstance(t)!)];

    readonly ConcurrentDictionary<string, Clip?> found = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, Clip> clips = new(StringComparer.OrdinalIgnoreCase);
    readonly List<(Regex Pattern, string Clip)> names = [];

    public static Library For(Rig rig) => known.GetOrAdd((rig.Name, rig.Plan), key => new(key.Item1, key.Item2));

    Library(string drawing, string plan)
    {
        foreach (var book in books.Where(b => b.Plans.Contains(drawing))) Add(book);
        foreach (var book in books.Where(b => b.Plans.Contains(plan))) Add(book);
        for (string folder = drawing; folder.LastIndexOf('/') is > 0 and var cut;)
        {
            if (Content.Text($"{folder}.clips.txt") is { } own) AddNames(own);
            folder = folder[..cut];
            if (Content.Text($"{folder}/clips.txt") is { } shared) AddNames(shared);
        }
    }

    public IEnumerable<Clip> Clips => clips.Values;

    /// <summary>All names the tables know, as they are written there.</summary>
    public List<string> Known { get; } = [];

    void Add(Moves book)
    {
        foreach (var clip in book.Clips) clips.TryAdd(clip.Name, clip);
    }

    void AddNames(string table)
    {
        foreach (string line in table.Split('\n'))
        {
            string[] sides = line.Split('#')[0].Split('=', StringSplitOptions.TrimEntries);
            if (sides.Length != 2) continue;
            Known.Add(sides[0]);
            names.Add((new("^" + Regex.Escape(sides[0]).Replace(@"\*", ".*") + "$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant), sides[1]));
        }
    }

    /// <summary>The clip of this name, or null.</summary>
    public Clip? Find(string name) => found.GetOrAdd(name, Look);

    Clip? Look(string name)
    {
        if (clips.TryGetValue(name, out var clip)) return clip;
        foreach (var (pattern, means) in names)
            if (pattern.IsMatch(name) && clips.TryGetValue(means, out clip)) return clip;
        return null;
    }

    /// <summary>The clip whose name is most like it, or null where there are none.</summary>
    public Clip? Near(string name) => Nearest.To(name[(name.LastIndexOf('/') + 1)..], clips.Keys, 1).FirstOrDefault() is { } near ? clips[near] : null;
}

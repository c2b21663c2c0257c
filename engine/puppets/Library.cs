using System.Collections.Concurrent;
namespace Toybox;

/// <summary>
/// All clips a drawing can play. Games call them by names of their own, as "visit/hello_02": it is the clip "hello_2" or "hello", unless a table
/// <c>clips.txt</c> beside the drawing or in a folder above it says otherwise, one line each: <c>visit/ill_* = sick_*</c>. The first line that fits counts.
/// </summary>
public sealed class Library
{
    readonly record struct Line(string Name, string Clip)
    {
        /// <summary>What the line says about a name, or null: the star stands for any text, the same on both sides.</summary>
        public string? Means(string name)
        {
            int star = Name.IndexOf('*');
            if (star < 0) return Name.Equals(name, StringComparison.OrdinalIgnoreCase) ? Clip : null;
            string before = Name[..star], after = Name[(star + 1)..];
            bool fits = name.Length >= before.Length + after.Length && name.StartsWith(before, StringComparison.OrdinalIgnoreCase) && name.EndsWith(after, StringComparison.OrdinalIgnoreCase);
            return fits ? Clip.Replace("*", name[before.Length..^after.Length]) : null;
        }
    }

    static readonly ReadOnce<(string Drawing, string Plan), Library> known = new(key => new(key.Drawing, key.Plan));
    static readonly Moves[] books = [.. Content.Types.Where(t => t.IsSubclassOf(typeof(Moves)) && !t.IsAbstract).Select(t => (Moves)Activator.CreateInstance(t)!)];

    readonly ConcurrentDictionary<string, Clip?> found = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, Clip> clips = new(StringComparer.OrdinalIgnoreCase);
    readonly List<Line> lines = [];

    internal static Library For(Rig rig) => known[(rig.Name, rig.Plan)];

    Library(string drawing, string plan)
    {
        foreach (var book in books.Where(b => b.Plans.Contains(drawing)).Concat(books.Where(b => b.Plans.Contains(plan))))
            foreach (var clip in book.Clips) clips.TryAdd(clip.Name, clip);
        AddNames($"{drawing}.clips.txt");
        for (string folder = drawing; folder.LastIndexOf('/') is > 0 and var cut;) AddNames($"{folder = folder[..cut]}/clips.txt");
    }

    public IEnumerable<Clip> Clips => clips.Values;

    /// <summary>The names that games use, as the tables write them.</summary>
    public IEnumerable<string> Names => lines.Select(l => l.Name);

    void AddNames(string table)
    {
        foreach (string line in Content.Text(table)?.Split('\n') ?? [])
            if (line.Split('#')[0].Split('=', StringSplitOptions.TrimEntries) is [var name, var clip]) lines.Add(new(name, clip));
    }

    /// <summary>The clip a game means by this name, or null.</summary>
    public Clip? Find(string name) => found.GetOrAdd(name, Look);

    Clip? Look(string name)
    {
        if (clips.TryGetValue(name, out var clip)) return clip;
        foreach (var line in lines) if (line.Means(name) is { } meant) return Plain(meant);
        return Plain(name);
    }

    /// <summary>Without the folder; a number that does not exist stands for the clip without one.</summary>
    Clip? Plain(string name)
    {
        name = name[(name.LastIndexOf('/') + 1)..];
        if (clips.TryGetValue(name, out var clip)) return clip;
        string bare = name.TrimEnd("0123456789".ToCharArray()), number = name[bare.Length..].TrimStart('0');
        bare = bare.TrimEnd('_');
        return clips.TryGetValue($"{bare}_{number}", out clip) || clips.TryGetValue(bare, out clip) ? clip : null;
    }

    /// <summary>The clip whose name is most like it, or null where there are none.</summary>
    internal Clip? Near(string name) => Nearest.To(name[(name.LastIndexOf('/') + 1)..], clips.Keys, 1).FirstOrDefault() is { } near ? clips[near] : null;
}

using System.Globalization;
namespace Purlo.Module;

/// <summary>One section of a <c>sounds.txt</c>: the rows of one scene, or a part that other sheets include.</summary>
sealed class SheetSection(string name, KeyPattern pattern)
{
    const int UsualLimit = 4;
    const string OnlyWhile = "ui once climbs", Options = "volume delay every limit";

    readonly List<(string Keys, string Sound)> lines = [];

    public string Name => name;
    public List<string> Includes { get; } = [];

    /// <summary>Sounds by the end of a key, as in "*_appear = whoosh+3".</summary>
    public List<(string Ending, string Sound)> Endings { get; } = [];

    /// <summary>Reads a file; what stands above its first section belongs to all of them.</summary>
    public static IEnumerable<SheetSection> Read(string text, string file)
    {
        var pattern = new KeyPattern();
        var shared = new SheetSection(file, pattern);
        var all = new List<SheetSection>();
        List<SheetSection> open = [shared];
        foreach (var raw in text.Split('\n'))
        {
            string line = raw.Split("//")[0].Trim();
            if (line == "") continue;
            if (line[0] == '[') all.AddRange(open = line.Trim('[', ']').Split(',', StringSplitOptions.TrimEntries).Select(n => new SheetSection(n, pattern)).ToList());
            else if (line.StartsWith("include ", StringComparison.Ordinal)) foreach (var section in open) section.Includes.AddRange(line[8..].Split(',', StringSplitOptions.TrimEntries));
            else if (line.Split(':') is [var set, var words]) pattern.Sets[set.Trim()] = words.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
            else foreach (var section in open) section.Add(line);
        }
        foreach (var section in all)
        {
            section.lines.AddRange(shared.lines);
            section.Includes.AddRange(shared.Includes);
            section.Endings.AddRange(shared.Endings);
        }
        return all;
    }

    void Add(string line)
    {
        var sides = line.Split('=', 2, StringSplitOptions.TrimEntries);
        string sound = sides.ElementAtOrDefault(1) ?? "";
        if (sides[0].StartsWith('*')) Endings.Add((sides[0][1..], sound));
        else lines.Add((sides[0], sound));
    }

    /// <summary>The rows with patterns written out. A faulty line is left out and reported.</summary>
    public IEnumerable<SoundSheetRow> Rows(IReadOnlyList<(string Ending, string Sound)> endings) => lines.SelectMany(line =>
    {
        try { return pattern.Expand(line.Keys).Select(key => Row(key.Text, key.Fill(line.Sound), key.Step, endings)).ToList(); }
        catch (FormatException e)
        {
            Log.Missing("row", $"[{name}] {line.Keys}", e.Message);
            return [];
        }
    });

    public IEnumerable<(KeyPattern.Key Key, string Sound)> Pairs() => from line in lines from key in pattern.Expand(line.Keys) select (key, key.Fill(line.Sound));

    SoundSheetRow Row(string key, string text, int step, IReadOnlyList<(string Ending, string Sound)> endings)
    {
        string[] Words(string from) => from.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var words = Words(text);
        if (!words.Any(IsSound)) words = [.. Words(ByKey(key, endings)), .. words];
        var sounds = words.Where(IsSound).ToArray();
        string first = sounds.FirstOrDefault() ?? throw new FormatException("there is no sound.");
        bool isTune = SoundLibrary.IsTune(first), isSpoken = !isTune && !SoundLibrary.IsEffect(first);
        if (step > 0 && !isSpoken) sounds = Array.ConvertAll(sounds, s => SoundLibrary.Raise(s, KeyPattern.Scale[step % 7] + 12 * (step / 7)));
        if (words.Contains("climbs")) sounds = [string.Join(SoundSource.Climb, sounds.Length > 1 ? sounds : KeyPattern.Scale.Append(12).Select(higher => SoundLibrary.Raise(first, higher)))];
        float pause = Option(words, "every", 0);
        bool loops = pause > 0 || SoundLibrary.Loops(first) && !words.Contains("once");
        return new()
        {
            key = key, file_name = string.Join(',', sounds), localize = isSpoken, loop = loops, interval = pause,
            type = (isTune ? ESoundType.Bgm : isSpoken ? ESoundType.Narration : words.Contains("ui") ? ESoundType.UI : ESoundType.Effect).ToString(),
            volume = Option(words, "volume", 1), delay = Option(words, "delay", 0), overlap = (int)Option(words, "limit", loops ? 1 : UsualLimit),
        };
    }

    /// <summary>The line that says what a row says.</summary>
    public static string Write(SoundSheetRow row)
    {
        var words = row.file_name.Split([',', SoundSource.Climb]).ToList();
        bool climbs = row.file_name.Contains(SoundSource.Climb), isHeldBack = SoundLibrary.Loops(words[0]) && !row.loop;
        void Say(string option, float value, float usual) { if (value != usual) words.Add(string.Create(CultureInfo.InvariantCulture, $"{option}={value}")); }
        if (climbs) words.Add("climbs");
        if (isHeldBack) words.Add("once");
        if (row.type == nameof(ESoundType.UI)) words.Add("ui");
        Say("volume", row.volume, 1);
        Say("delay", row.delay, 0);
        Say("every", row.interval, 0);
        Say("limit", row.overlap, row.loop ? 1 : UsualLimit);
        return $"{row.key} = {string.Join(' ', words)}";
    }

    /// <summary>What a key sounds like when nothing is said: the sound of its own name, the longest known ending, or the spoken line of its name.</summary>
    static string ByKey(string key, IReadOnlyList<(string Ending, string Sound)> endings) =>
        SoundLibrary.IsEffect(key) || SoundLibrary.IsTune(key) ? key
            : endings.Where(e => key.EndsWith(e.Ending, StringComparison.Ordinal)).OrderByDescending(e => e.Ending.Length).FirstOrDefault().Sound ?? key.Replace(' ', '_');

    static bool IsSound(string word) => !word.Contains('=') && !OnlyWhile.Split(' ').Contains(word);

    float Option(string[] words, string option, float otherwise)
    {
        foreach (var word in words.Where(w => w.Contains('=')))
            if (!Options.Split(' ').Contains(word.Split('=')[0])) throw new FormatException($"there is no option \"{word}\", only {Options}.");
        return words.LastOrDefault(w => w.StartsWith(option + "=", StringComparison.Ordinal)) is { } found
            ? float.Parse(found[(option.Length + 1)..], CultureInfo.InvariantCulture) : otherwise;
    }
}

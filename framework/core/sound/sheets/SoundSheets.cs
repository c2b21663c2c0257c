namespace Purlo.Module;

/// <summary>All sheets written in files called <c>sounds.txt</c>, by the name of the scene they belong to. docs/SOUND.md explains how they are written.</summary>
public static class SoundSheets
{
    const string FileName = "sounds.txt", Common = "common/" + FileName, Everywhere = "everywhere";

    static readonly Lazy<Dictionary<string, SheetSection>> sections = new(() => ByName(Content.Names.Where(n => n.EndsWith("/" + FileName, StringComparison.Ordinal))
        .Order(StringComparer.Ordinal).SelectMany(n => SheetSection.Read(Above(n) + Content.Text(n)!, n))));

    /// <summary>What stands in a game's common sheet above its first section belongs to all its sheets.</summary>
    static string Above(string sheet) => sheet.Split('/')[0] + "/" + Common is var common && common != sheet && Content.Text(common) is { } text ? $"\n{text}".Split("\n[")[0] + "\n" : "";

    static Dictionary<string, SheetSection> ByName(IEnumerable<SheetSection> all) =>
        all.GroupBy(s => s.Name, StringComparer.OrdinalIgnoreCase).ToDictionary(g => g.Key, g => g.First(), StringComparer.OrdinalIgnoreCase);

    /// <summary>All scenes and parts that have a sheet.</summary>
    public static IEnumerable<string> All => sections.Value.Keys.Where(n => n != Everywhere);
    public static bool Has(string name) => sections.Value.ContainsKey(name);

    /// <summary>A scene's sheet with everything it includes and what all scenes have.</summary>
    public static SoundSourceData Load(string name) => Load(sections.Value[name], sections.Value);

    /// <summary>What stands on both sides of a section's lines.</summary>
    internal static Dictionary<string, string> Names(string section) =>
        sections.Value.TryGetValue(section, out var found) ? found.Pairs().ToDictionary(p => p.Key.Text, p => p.Sound) : [];

    /// <summary>A sheet from the text of a file, for tests and tools.</summary>
    public static SoundSourceData Read(string text, string name)
    {
        var own = ByName(SheetSection.Read(text, name));
        foreach (var (other, section) in sections.Value) own.TryAdd(other, section);
        return Load(own[name], own);
    }

    /// <summary>A row as it is written in a file.</summary>
    public static string Write(SoundSheetRow row) => SheetSection.Write(row);

    static SoundSourceData Load(SheetSection section, IReadOnlyDictionary<string, SheetSection> others)
    {
        var everywhere = others.GetValueOrDefault(Everywhere);
        var endings = section.Endings.Concat(everywhere?.Endings ?? []).ToList();
        var rows = section.Rows(endings).ToList();
        var keys = rows.Select(r => r.key).ToHashSet();
        foreach (var other in Included(section, others).Append(everywhere))
            if (other is not null && other != section) rows.AddRange(other.Rows([.. other.Endings, .. endings]).Where(r => keys.Add(r.key)));
        var sheet = new SoundSourceData();
        sheet.Fill(new() { datas = rows });
        return sheet;
    }

    static IEnumerable<SheetSection> Included(SheetSection section, IReadOnlyDictionary<string, SheetSection> others)
    {
        var found = new List<SheetSection> { section };
        for (int i = 0; i < found.Count; i++)
            foreach (string name in found[i].Includes)
                if (!others.TryGetValue(name, out var other)) Log.Missing("sheet", name, $"[{found[i].Name}] includes it. {Nearest.Hint(name, others.Keys)}");
                else if (!found.Contains(other)) found.Add(other);
        return found.Skip(1);
    }
}

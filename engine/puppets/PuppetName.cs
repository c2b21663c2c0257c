namespace Toybox;

/// <summary>Finds drawings by the short names of their characters. Who is drawn in several ways is meant as a person: "diro" is no hero.</summary>
public static class PuppetName
{
    static readonly Dictionary<string, string> known = Content.Names.Where(n => n.EndsWith(".svg", StringComparison.OrdinalIgnoreCase))
        .Select(n => n[..^4]).GroupBy(n => n[(n.LastIndexOf('/') + 1)..], StringComparer.OrdinalIgnoreCase)
        .ToDictionary(g => g.Key, g => g.OrderBy(n => n.StartsWith("cast/people/") ? 0 : n.StartsWith("cast/") ? 1 : 2).ThenBy(n => n, StringComparer.Ordinal).First(), StringComparer.OrdinalIgnoreCase);

    public static string Full(string name) => !name.Contains('/') && known.TryGetValue(name, out var full) ? full : name;
}

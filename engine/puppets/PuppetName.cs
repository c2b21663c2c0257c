namespace Toybox;

/// <summary>Finds drawings by the short names of their characters.</summary>
public static class PuppetName
{
    static readonly Dictionary<string, string> known = Content.Names.Where(n => n.EndsWith(".svg", StringComparison.OrdinalIgnoreCase))
        .Select(n => n[..^4]).GroupBy(n => n[(n.LastIndexOf('/') + 1)..], StringComparer.OrdinalIgnoreCase)
        .ToDictionary(g => g.Key, g => g.FirstOrDefault(n => n.StartsWith("cast/")) ?? g.First(), StringComparer.OrdinalIgnoreCase);

    public static string Full(string name) => !name.Contains('/') && known.TryGetValue(name, out var full) ? full : name;
}

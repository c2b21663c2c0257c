namespace Cast;

/// <summary>Everybody who lives in the cast: all drawings that have a plan to move by.</summary>
public static class Gallery
{
    static readonly string[] plans = ["front", "side", "quad"];

    /// <summary>Their drawings by name, people first.</summary>
    public static IReadOnlyList<string> All { get; } = [.. Content.Names.Where(n => n.StartsWith("cast/") && n.EndsWith(".svg")).Order().Where(IsAlive).Select(n => n[..^4]).OrderBy(n => !n.Contains("/people/"))];

    static bool IsAlive(string name) => Content.Text(name) is { } text && plans.Any(p => text.AsSpan(0, Math.Min(text.Length, 400)).Contains($"data-plan=\"{p}\"", StringComparison.Ordinal));
}

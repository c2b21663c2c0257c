/*
 * Gathers the colours from all content whose name ends in /palette.txt into one table of names and
 * hex digits. Colour parts the trailing signs from a name, looks up the rest in that table and
 * lets Shade apply the signs from left to right.
 */
using System.Text.RegularExpressions;
namespace Toybox;

/// <summary>The named colours of all drawings.</summary>
static partial class Palette
{
    static readonly ReadOnce<string, Dictionary<string, string>> palettes = new(ReadPalette);
    internal static Dictionary<string, string> All => palettes["/palette.txt"];

    /// <summary>
    /// Lines that don't start with a name, blanks and # with six characters are skipped. A name met
    /// twice keeps its first colour; without the grouping ToDictionary would throw.
    /// </summary>
    static Dictionary<string, string> ReadPalette(string ending) => Content.Names.Where(n => n.EndsWith(ending, StringComparison.OrdinalIgnoreCase))
        .SelectMany(n => Content.Text(n)!.Split('\n')).Select(l => PaletteLine().Match(l)).Where(m => m.Success)
        .GroupBy(m => m.Groups[1].Value).ToDictionary(g => g.Key, g => g.First().Groups[2].Value);

    /// <summary>A colour of the palette by its name, with steps into shadow (-) or light (+), or by its digits.</summary>
    public static string? Colour(string name)
    {
        if (name.StartsWith('#')) return name;
        string plain = name.TrimEnd('+', '-');
        return All.TryGetValue(plain, out var hex) ? Shade(hex, name[plain.Length..]) : null;
    }

    /// <summary>Each '-' is one step into shadow (darker, warmer, fuller), each '+' one step into light.</summary>
    internal static string Shade(string hex, string steps)
    {
        if (steps.Length == 0) return hex;
        var c = Color.FromHex(hex);
        float r = c.R * 255, g = c.G * 255, b = c.B * 255;
        // Both are judged once, on the starting colour, and hold for all steps; the test for green
        // below looks at the current values each time.
        bool pale = Math.Max(r, Math.Max(g, b)) - Math.Min(r, Math.Min(g, b)) < 24 && r > 150, cool = b > r;
        foreach (char step in steps)
            (r, g, b) = (step, cool) switch
            {
                ('-', _) when pale => (r * 0.88f, g * 0.86f, b * 0.92f),
                ('-', _) when g >= r && g >= b => (r * 0.76f, g * 0.85f, b * 0.90f),
                ('-', true) => (r * 0.78f, g * 0.83f, b * 0.92f),
                ('-', false) => (r * 0.90f, g * 0.80f, b * 0.76f),
                (_, true) => (r + (255 - r) * 0.28f, g + (255 - g) * 0.34f, b + (255 - b) * 0.40f),
                _ => (r + (255 - r) * 0.32f, g + (250 - g) * 0.26f, b + (235 - b) * 0.20f),
            };
        // The cast drops fractions: #808080 with one '-' has r at most 150, so isn't pale, takes
        // the green case and gives 97.28, 108.8, 115.2, thus #616C73.
        return $"#{(byte)Math.Clamp(r, 0, 255):X2}{(byte)Math.Clamp(g, 0, 255):X2}{(byte)Math.Clamp(b, 0, 255):X2}";
    }

    [GeneratedRegex(@"^(\w+)\s+(#\w{6})")] private static partial Regex PaletteLine();
}

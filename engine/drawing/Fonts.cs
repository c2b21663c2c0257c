using System.Collections.Concurrent;
using SkiaSharp;
namespace Toybox;

/// <summary>Letters come from the system: a round family where there is one, and for each script whatever the system has for it.</summary>
static class Fonts
{
    static readonly string[] wanted = ["Quicksand", "Nunito", "Noto Sans", "Noto Sans Arabic"];
    static readonly SKFont[] best = [.. wanted.Select(f => SKFontManager.Default.MatchFamily(f, SKFontStyle.Bold)).OfType<SKTypeface>().Select(f => new SKFont(f))];
    static readonly ConcurrentDictionary<int, SKTypeface> found = new();
    static readonly ConcurrentDictionary<(SKTypeface, int), bool> known = new();

    /// <summary>The letters a sign is drawn with.</summary>
    public static SKTypeface For(int sign) => found.GetOrAdd(sign, Find);

    /// <summary>Whether these letters have a sign.</summary>
    public static bool Has(SKTypeface letters, int sign) => known.GetOrAdd((letters, sign), static key =>
    {
        using var font = new SKFont(key.Item1);
        return font.ContainsGlyph(key.Item2);
    });

    static SKTypeface Find(int sign)
    {
        lock (best) return best.FirstOrDefault(f => f.ContainsGlyph(sign))?.Typeface ?? SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, sign) ?? SKTypeface.Default;
    }
}

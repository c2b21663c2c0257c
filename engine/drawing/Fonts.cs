using System.Collections.Concurrent;
using SkiaSharp;
namespace Toybox;

/// <summary>Letters come from the system: a round family where there is one, and for each script whatever the system has for it.</summary>
static class Fonts
{
    static readonly string[] wanted = ["Quicksand", "Nunito", "Noto Sans", "DejaVu Sans"];
    static readonly SKTypeface first = wanted.Select(f => SKFontManager.Default.MatchFamily(f, SKFontStyle.Bold)).FirstOrDefault(f => f is not null) ?? SKTypeface.Default;
    static readonly SKFont font = new(first);
    static readonly ConcurrentDictionary<int, SKTypeface> found = new();

    /// <summary>The letters a sign is drawn with.</summary>
    public static SKTypeface For(int sign) => font.ContainsGlyph(sign) ? first : found.GetOrAdd(sign, Find);

    static SKTypeface Find(int sign)
    {
        lock (found) return SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, sign) ?? first;
    }
}

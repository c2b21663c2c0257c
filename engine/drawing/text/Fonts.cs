using SkiaSharp;
namespace Toybox;

/// <summary>Letters come from the system: a round family where there is one, and for each script whatever the system has for it.</summary>
static class Fonts
{
    static readonly string[] wanted = ["Quicksand", "Nunito", "Noto Sans", "Noto Sans Arabic", "Noto Sans CJK JP"];
    static readonly SKFont[] best = [.. wanted.Select(f => SKFontManager.Default.MatchFamily(f, SKFontStyle.Bold)).OfType<SKTypeface>().Select(f => new SKFont(f))];
    static readonly ReadOnce<int, SKTypeface> found = new(Find);
    static readonly ReadOnce<(SKTypeface Letters, int Sign), bool> known = new(Look);

    /// <summary>A bare system has none.</summary>
    public static bool AreThere { get; } = SKTypeface.Default.GlyphCount > 0;

    /// <summary>The letters a sign is drawn with.</summary>
    public static SKTypeface For(int sign) => found[sign];

    /// <summary>Whether these letters have a sign.</summary>
    public static bool Has(SKTypeface letters, int sign) => known[(letters, sign)];

    static bool Look((SKTypeface Letters, int Sign) key)
    {
        using var font = new SKFont(key.Letters);
        return font.ContainsGlyph(key.Sign);
    }

    static SKTypeface Find(int sign)
    {
        lock (best) return best.FirstOrDefault(f => f.ContainsGlyph(sign))?.Typeface ?? SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, sign) ?? LookThroughAll(sign) ?? SKTypeface.Default;
    }

    /// <summary>Linux does not answer by sign.</summary>
    static SKTypeface? LookThroughAll(int sign) => SKFontManager.Default.FontFamilies.Select(f => SKFontManager.Default.MatchFamily(f, SKFontStyle.Bold)).FirstOrDefault(f => f is not null && Look((f, sign)));
}

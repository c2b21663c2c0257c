using System.Globalization;
using System.Text;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
namespace Toybox;

/// <summary>One line of text, shaped: runs of one script each, placed from left to right as they are seen.</summary>
sealed class TextLine
{
    readonly record struct Run(string Text, SKTypeface Letters, bool Leftwards);

    readonly SKTextBlob? letters;
    readonly SKPath? figures;

    TextLine(SKTextBlob? letters, SKPath? figures, float width) => (this.letters, this.figures, Width) = (letters, figures, width);
    public float Width { get; }

    /// <summary>Draws it in a colour, or as a rim of this width around itself.</summary>
    public void Draw(SKCanvas canvas, float x, float y, Painter painter, Color color, float rim = 0)
    {
        if (letters is not null) canvas.DrawText(letters, x, y, painter.Paint(color, rim * 2));
        if (figures is null) return;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.DrawPath(figures, painter.Paint(color, Numerals.Thickness + rim * 2));
        canvas.Restore();
    }

    public static TextLine Shape(string text, float size, bool leftwards)
    {
        if (Numerals.CanWrite(text) || !Fonts.AreThere)
        {
            var (lines, width) = Numerals.Write(text);
            return new(null, lines, width);
        }
        using var builder = new SKTextBlobBuilder();
        float x = 0;
        foreach (var run in AsSeen(Split(text), leftwards))
        {
            using var font = new SKFont(run.Letters, size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };
            using var shaper = new SKShaper(run.Letters);
            var shaped = shaper.Shape(run.Text, x, 0, font);
            if (shaped.Codepoints.Length > 0) builder.AddPositionedRun(Array.ConvertAll(shaped.Codepoints, c => (ushort)c), font, shaped.Points);
            x += shaped.Width;
        }
        return new(builder.Build(), null, x);
    }

    static List<Run> Split(string text)
    {
        var runs = new List<Run>();
        var signs = text.EnumerateRunes().ToArray();
        var sides = SidesOf(signs, IsLeftwards(text));
        var part = new StringBuilder();
        SKTypeface? letters = null;
        for (int i = 0; i < signs.Length; i++)
        {
            // A bracket takes its letters from the neighbour on its own side, so that both are shaped, and mirrored, together.
            var next = Array.FindIndex(signs, i, sign => !IsNeutral(sign)) is >= 0 and var n ? signs[n] : signs[i];
            var own = letters is not null && IsNeutral(signs[i]) && sides[i] == sides[i - 1] ? letters : Fonts.For(next.Value);
            if (!Fonts.Has(own, signs[i].Value)) own = Fonts.For(signs[i].Value);
            if (letters is not null && (own != letters || sides[i] != sides[i - 1])) { runs.Add(new(part.ToString(), letters, sides[i - 1])); part.Clear(); }
            letters = own;
            part.Append(signs[i].ToString());
        }
        if (letters is not null) runs.Add(new(part.ToString(), letters, sides[^1]));
        return runs;
    }

    /// <summary>Which signs read to the left. Spaces, brackets and stops go with their neighbours where both agree, else with the whole text.</summary>
    static bool[] SidesOf(Rune[] signs, bool whole)
    {
        var sides = new bool[signs.Length];
        for (int i = 0; i < signs.Length;)
        {
            int end = i;
            while (end < signs.Length && IsNeutral(signs[end])) end++;
            if (end == i) { sides[i] = IsLeftward(signs[i]); i++; continue; }
            bool before = i > 0 ? sides[i - 1] : whole, after = end < signs.Length ? IsLeftward(signs[end]) : whole;
            Array.Fill(sides, before == after ? before : whole, i, end - i);
            i = end;
        }
        return sides;
    }

    static bool IsNeutral(Rune sign) => Rune.IsWhiteSpace(sign) || Rune.IsPunctuation(sign) || Rune.GetUnicodeCategory(sign) is UnicodeCategory.NonSpacingMark or UnicodeCategory.Format;

    /// <summary>In a line that reads to the left, the last run is seen first; runs that read against the line keep their own order.</summary>
    static IEnumerable<Run> AsSeen(List<Run> runs, bool leftwards)
    {
        for (int i = 0; i < runs.Count;)
        {
            int end = i;
            while (end < runs.Count && runs[end].Leftwards != leftwards) end++;
            if (end > i) runs.Reverse(i, end - i);
            i = end + 1;
        }
        if (leftwards) runs.Reverse();
        return runs;
    }

    /// <summary>Whether a text is read from right to left: its first letter decides.</summary>
    public static bool IsLeftwards(string text)
    {
        foreach (var sign in text.EnumerateRunes()) if (Rune.IsLetter(sign)) return IsLeftward(sign);
        return false;
    }

    static bool IsLeftward(Rune sign) => sign.Value is >= 0x590 and <= 0x8FF or >= 0xFB1D and <= 0xFDFF or >= 0xFE70 and <= 0xFEFF && !Rune.IsDigit(sign);
}

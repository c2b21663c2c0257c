using System.Globalization;
using System.Numerics;
using SkiaSharp;
namespace Toybox;

public enum TextAlign { Center, Left, Right }

/// <summary>Text in any script, shaped once. It wraps at its width and shrinks until it fits its height.</summary>
public class Label(string text = "", float size = 0.4f) : Renderer
{
    const float PixelSize = 100, LineHeight = 1.2f, Smallest = 0.3f;

    List<TextLine>? lines;
    float shrink = 1, widest;

    public string Text { get; set { if (field != value) (field, lines) = (value, null); } } = text;

    /// <summary>The height of its letters, in units.</summary>
    public float Size { get; set => (field, lines) = (value, null); } = size;

    /// <summary>Where its lines end; 0 lets them run.</summary>
    public float Width { get; set => (field, lines) = (value, null); }

    /// <summary>How high it may become before its letters shrink; 0 lets it grow.</summary>
    public float Height { get; set => (field, lines) = (value, null); }

    public TextAlign Align { get; set; }

    /// <summary>A rim around the letters, in units.</summary>
    public (float Width, Color Color) Outline { get; set; }

    float Scale => Size * shrink / PixelSize;

    public override Rect Area
    {
        get
        {
            float height = Lines.Count * Size * shrink * LineHeight, width = widest * Scale;
            return new Rect(Align switch { TextAlign.Left => 0, TextAlign.Right => -width, _ => -width / 2 }, -height / 2, width, height).Grow(Outline.Width);
        }
    }

    List<TextLine> Lines
    {
        get
        {
            if (lines is not null) return lines;
            for (shrink = 1; ; shrink *= 0.9f)
            {
                lines = [.. Paragraphs.SelectMany(p => Break(p, Width))];
                widest = lines.Max(l => l.Width);
                bool fits = (Height <= 0 || lines.Count * Size * shrink * LineHeight <= Height) && (Width <= 0 || widest * Scale <= Width * 1.001f);
                if (!fits && shrink >= Smallest) continue;
                if (lines.Count == Paragraphs.Length) return lines;
                lines = [.. Paragraphs.SelectMany(BreakEvenly)];
                widest = lines.Max(l => l.Width);
                return lines;
            }
        }
    }

    string[] Paragraphs => Text.Split('\n');

    List<TextLine> Break(string paragraph, float width)
    {
        var found = new List<TextLine>();
        bool leftwards = TextLine.IsLeftwards(Text);
        TextLine Shape(string part) => TextLine.Shape(part, PixelSize, leftwards);
        string line = "";
        foreach (string piece in Pieces(paragraph))
        {
            if (width > 0 && line.Length > 0 && Shape((line + piece).TrimEnd()).Width * Scale > width)
            {
                found.Add(Shape(line.TrimEnd()));
                line = "";
            }
            line += piece;
        }
        found.Add(Shape(line.TrimEnd()));
        return found;
    }

    /// <summary>In as few lines as there must be, but of like length: no word stays alone in the last one.</summary>
    List<TextLine> BreakEvenly(string paragraph)
    {
        var lines = Break(paragraph, Width);
        for (float share = 0.95f; lines.Count > 1 && share > 0.5f; share -= 0.05f)
        {
            var shorter = Break(paragraph, Width * share);
            if (shorter.Count > lines.Count) break;
            lines = shorter;
        }
        return lines;
    }

    /// <summary>No line begins with one of these.</summary>
    const string Closing = "。、，．！？：；）」』…ーっゃゅょぁぃぅぇぉッャュョァィゥェォ々";

    /// <summary>No word is as long: it is an address, or a script without spaces, and is parted where the line ends.</summary>
    const int LongWord = 30, Step = 5;

    static IEnumerable<string> Pieces(string text) => Words(text).SelectMany(word => word.Length < LongWord ? [word] : Parts(word));

    static IEnumerable<string> Parts(string word)
    {
        int[] starts = [.. StringInfo.ParseCombiningCharacters(word).Where((_, i) => i % Step == 0), word.Length];
        return starts.Zip(starts.Skip(1), (from, to) => word[from..to]);
    }

    /// <summary>What may not be parted: words with the space after them, and single signs of scripts that write without spaces.</summary>
    static IEnumerable<string> Words(string text)
    {
        int start = 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] != ' ' && !(text[i] is >= '\u2E80' and < '\uAC00') || i + 1 < text.Length && Closing.Contains(text[i + 1])) continue;
            yield return text[start..(i + 1)];
            start = i + 1;
        }
        if (start < text.Length) yield return text[start..];
    }

    protected internal override void Draw(Painter painter)
    {
        if (Text.Length == 0) return;
        var canvas = painter.Canvas;
        canvas.Scale(Scale, -Scale);
        var own = painter.Color;
        painter.Color = Color.White.Fade(own.A);
        if (Outline.Width > 0) DrawLines(canvas, painter, Outline.Color, Outline.Width / Scale);
        painter.Color = own;
        DrawLines(canvas, painter, Color.White);
    }

    void DrawLines(SKCanvas canvas, Painter painter, Color color, float rim = 0)
    {
        const float Middle = 0.35f;
        for (int i = 0; i < Lines.Count; i++)
        {
            var line = Lines[i];
            float x = Align switch { TextAlign.Left => 0, TextAlign.Right => -line.Width, _ => -line.Width / 2 };
            line.Draw(canvas, x, (i - (Lines.Count - 1) / 2f) * PixelSize * LineHeight + PixelSize * Middle, painter, color, rim);
        }
    }
}

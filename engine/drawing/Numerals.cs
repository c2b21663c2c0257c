using SkiaSharp;
namespace Toybox;

/// <summary>Our own figures for prices, counters and cakes: lines of one width with round ends, 100 units to the height of a letter.</summary>
static class Numerals
{
    /// <summary>How wide the lines are drawn.</summary>
    public const float Thickness = 14;
    const float Gap = 9, Space = 20;

    // Each stands on the line y = 0 and reaches up to -72; the number is how far the next one is away.
    static readonly Dictionary<char, (SKPath Line, float Width)> figures = new()
    {
        ['0'] = Line("M25-65C11-65 7-50 7-36S11-7 25-7S43-22 43-36S39-65 25-65Z", 50),
        ['1'] = Line("M8-54L22-65V-7", 30),
        ['2'] = Line("M8-50C8-70 42-71 42-48C42-33 22-23 8-7H43", 50),
        ['3'] = Line("M8-57C14-68 40-69 40-52C40-42 32-38 22-38C35-38 42-32 42-22C42-3 13-3 7-17", 49),
        ['4'] = Line("M33-7V-65L7-23H45", 52),
        ['5'] = Line("M40-65H14L11-39C22-46 43-42 43-24C43-3 14-2 7-15", 50),
        ['6'] = Line("M34-65C18-56 7-42 7-25A18 18 0 1 0 43-25A18 18 0 0 0 10-33", 50),
        ['7'] = Line("M7-65H42L20-7", 48),
        ['8'] = Line("M25-65A14 14 0 1 0 25-37A14 14 0 1 0 25-65ZM25-37A17.500 15 0 1 0 25-7A17.500 15 0 1 0 25-37Z", 50),
        ['9'] = Line("M16-7C32-16 43-30 43-47A18 18 0 1 0 7-47A18 18 0 0 0 40-39", 50),
        ['+'] = Line("M25-52V-18M8-35H42", 50), ['-'] = Line("M8-33H34", 42), ['×'] = Line("M10-47L34-23M34-47L10-23", 44),
        ['/'] = Line("M34-65L10-7", 44), [':'] = Line("M8-46V-45.900M8-14V-13.900", 16), ['.'] = Line("M8-7V-6.900", 16), [','] = Line("M9-7L6 4", 17),
    };

    static (SKPath, float) Line(string data, float width) => (SKPath.ParseSvgPathData(data)!, width);

    /// <summary>Whether a text is a number that these figures can write.</summary>
    public static bool CanWrite(string text)
    {
        bool any = false;
        foreach (char c in text)
        {
            if (c != ' ' && !figures.ContainsKey(c)) return false;
            any |= char.IsAsciiDigit(c);
        }
        return any;
    }

    public static (SKPath Lines, float Width) Write(string text)
    {
        using var all = new SKPathBuilder();
        float x = 0;
        foreach (char c in text)
        {
            if (c == ' ') { x += Space; continue; }
            var (line, width) = figures[c];
            all.AddPath(line, x, 0);
            x += width + Gap;
        }
        return (all.Detach(), Math.Max(0, x - Gap));
    }
}

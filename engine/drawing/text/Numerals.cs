/*
 * Builds a text as one path of bare lines, to be stroked by the caller, together with its width.
 * The signs lie in tables of parsed paths, each with its own width, and Write sets them side by
 * side from left to right, putting accents on bare letters where a sign has one. CanWrite is the
 * stricter question to ask beforehand: it knows only the figures, while Write also takes letters
 * and passes over what it doesn't know.
 */
using SkiaSharp;
namespace Toybox;

/// <summary>
/// Our own figures for prices, counters and cakes: lines of one width with round ends, 100 units to the height of a letter.
/// On a system without any font they have letters beside them, so that a parent can read what is asked.
/// </summary>
static class Numerals
{
    /// <summary>How wide the lines are drawn.</summary>
    public const float Thickness = 14;
    /// <summary>
    /// Gap follows each written sign, and a blank adds Space on top of it. So "1 2" puts the 2 at
    /// 30 + 9 + 20 = 59 and is 59 + 50 = 109 wide.
    /// </summary>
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

    /// <summary>
    /// Shapes shared by several letters, which add their stems after them; a change here alters all
    /// of those. Bowl runs from y = -45 to -7 along the middle of its line: half the thickness, 7,
    /// brings its lower edge down to 0.
    /// </summary>
    const string Bowl = "M41-26A17 19 0 1 1 7-26A17 19 0 1 1 41-26", Ring = "M36-65A29 29 0 1 0 36-7A29 29 0 1 0 36-65Z";

    /// <summary>
    /// Measured like the figures, but some reach below 0, such as g, p and q. Dots are lines only
    /// 0.1 long, which the round ends swell to a full spot. Accented letters don't belong here, for
    /// they are put together from the bare ones.
    /// </summary>
    static readonly Dictionary<char, (SKPath Line, float Width)> letters = new()
    {
        ['a'] = Line(Bowl + "M41-45V-7", 48), ['b'] = Line(Bowl + "M7-68V-7", 48), ['c'] = Line("M37-39A17 19 0 1 0 37-13", 43), ['d'] = Line(Bowl + "M41-68V-7", 48), ['e'] = Line("M7-27H41A17 19 0 1 0 36-12", 48),
        ['f'] = Line("M31-66C22-70 15-64 15-55V-7M6-43H28", 35), ['g'] = Line(Bowl + "M41-45V-3C41 14 17 16 9 7", 48), ['h'] = Line("M7-68V-7M7-27C7-51 39-51 39-27V-7", 46), ['i'] = Line("M7-45V-7M7-64V-63.900", 14),
        ['j'] = Line("M13-45V0C13 9 7 12 1 10M13-64V-63.900", 20), ['k'] = Line("M7-68V-7M33-45L8-24M17-31L35-7", 41), ['l'] = Line("M7-68V-17C7-9 10-7 15-7", 21), ['m'] = Line("M7-45V-7M7-28C7-50 33-50 33-28V-7M33-28C33-50 59-50 59-28V-7", 66),
        ['n'] = Line("M7-45V-7M7-27C7-51 39-51 39-27V-7", 46), ['o'] = Line(Bowl, 48), ['p'] = Line(Bowl + "M7-45V12", 48), ['q'] = Line(Bowl + "M41-45V12", 48), ['r'] = Line("M7-45V-7M7-26C8-40 17-47 28-44", 33),
        ['s'] = Line("M33-39C26-48 9-47 9-36C9-24 34-30 34-17C34-4 14-4 7-13", 41), ['t'] = Line("M15-60V-18C15-8 22-5 30-8M6-43H28", 35), ['u'] = Line("M7-45V-25C7-1 39-1 39-25M39-45V-7", 46), ['v'] = Line("M6-45L22-7L38-45", 44),
        ['w'] = Line("M6-45L19-7L32-43L45-7L58-45", 64), ['x'] = Line("M7-45L35-7M35-45L7-7", 42), ['y'] = Line("M7-45L23-9M39-45L21 3C18 11 13 13 6 11", 45), ['z'] = Line("M7-45H35L7-7H36", 43),
        ['A'] = Line("M6-7L28-65L50-7M14-25H42", 56), ['B'] = Line("M25-37C44-37 44-65 25-65H8V-7H25C48-7 48-37 25-37H8", 49), ['C'] = Line("M54-55A27 29 0 1 0 54-17", 60), ['D'] = Line("M8-65V-7H24C62-7 62-65 24-65Z", 59),
        ['E'] = Line("M42-65H8V-7H42M8-36H38", 48), ['F'] = Line("M42-65H8V-7M8-36H36", 47), ['G'] = Line("M54-55A27 29 0 1 0 59-34H38", 65), ['H'] = Line("M8-65V-7M50-65V-7M8-36H50", 58), ['I'] = Line("M8-65V-7", 16),
        ['J'] = Line("M33-65V-25C33-2 9-2 6-19", 41), ['K'] = Line("M8-65V-7M44-65L9-31M21-42L46-7", 51), ['L'] = Line("M8-65V-7H39", 44), ['M'] = Line("M8-7V-65L34-28L60-65V-7", 68), ['N'] = Line("M8-7V-65L49-7V-65", 57),
        ['O'] = Line(Ring, 72), ['P'] = Line("M8-7V-65H26C48-65 48-32 26-32H8", 49), ['Q'] = Line(Ring + "M44-22L60-4", 72), ['R'] = Line("M8-7V-65H26C48-65 48-32 26-32H8M27-32L45-7", 51), ['S'] = Line("M42-55C34-69 10-67 10-50C10-31 44-41 44-22C44-3 15-3 7-18", 51),
        ['T'] = Line("M6-65H48M27-65V-7", 54), ['U'] = Line("M8-65V-29C8 0 50 0 50-29V-65", 58), ['V'] = Line("M6-65L28-7L50-65", 56), ['W'] = Line("M6-65L22-7L39-58L56-7L72-65", 78), ['X'] = Line("M7-65L47-7M47-65L7-7", 54),
        ['Y'] = Line("M6-65L27-36L48-65M27-36V-7", 54), ['Z'] = Line("M8-65H46L8-7H47", 54), ['ß'] = Line("M8-7V-50C8-72 38-72 38-54C38-42 26-42 26-36C26-28 42-30 42-18C42-5 26-4 20-11", 49),
        ['!'] = Line("M8-65V-26M8-7V-6.900", 16), ['?'] = Line("M7-54C10-70 38-69 38-51C38-38 22-37 22-25M22-7V-6.900", 45), ['¡'] = Line("M8-45V-44.900M8-26V13", 16), ['¿'] = Line("M38 2C35 18 7 17 7-1C7-14 23-15 23-27M23-45V-44.900", 45),
        ['('] = Line("M20-70C4-54 4-12 20 4", 26), [')'] = Line("M7-70C23-54 23-12 7 4", 26), ['\''] = Line("M8-66V-54", 16), ['"'] = Line("M8-66V-54M22-66V-54", 30), ['_'] = Line("M7 4H42", 49), ['='] = Line("M8-44H42M8-27H42", 50),
        ['„'] = Line("M9-7L6 5M23-7L20 5", 31), ['“'] = Line("M7-55L10-66M21-55L24-66", 31), ['”'] = Line("M10-66L7-55M24-66L21-55", 31), ['’'] = Line("M10-66L7-55", 17), ['&'] = Line("M53-7L17-46C8-60 34-76 36-56C37-44 8-39 8-22C8 0 42-2 47-30", 59),
    };

    /// <summary>What stands over or under a letter, with its middle at 0, and who bears it, each before the bare letter.</summary>
    static readonly Dictionary<char, (char Bare, SKPath Accent)> accented = new[]
    {
        ("M5-70L-3-62", "áaéeíióoúuÁAÉEÍIÓOÚU"), ("M-5-70L3-62", "àaèeìiòoùuÀAÈE"), ("M-9-61L0-70L9-61", "âaêeîiôoûuÂAÊEÔO"), ("M-11-62C-6-72 5-59 11-68", "ãañnõoÃAÑNÕO"),
        ("M-9-65V-64.900M9-65V-64.900", "äaëeïiöoüuÄAÖOÜU"), ("M0-4C7 2 4 10-5 9", "çc"),
    }.SelectMany(a => a.Item2.Chunk(2).Select(pair => (pair[0], (pair[1], Line(a.Item1))))).ToDictionary();

    /// <summary>
    /// Parsing gives null for data it can't read, and the '!' only quiets the compiler. A slip in a
    /// table therefore doesn't show when the tables are built: a broken sign comes to light when it
    /// is written, and a broken accent is simply not drawn.
    /// </summary>
    static SKPath Line(string data) => SKPath.ParseSvgPathData(data)!;
    static (SKPath, float) Line(string data, float width) => (Line(data), width);

    /// <summary>Whether a text is a number that these figures can write.</summary>
    public static bool CanWrite(string text)
    {
        // Stays false for an empty text, for blanks and for signs alone such as "+", so that these
        // don't count as numbers; "3 × 4" does.
        bool any = false;
        foreach (char c in text)
        {
            // One foreign character decides for the whole text: "3a" is refused although Write
            // could draw the a.
            if (c != ' ' && !figures.ContainsKey(c)) return false;
            any |= char.IsAsciiDigit(c);
        }
        return any;
    }

    /// <summary>What there is no figure or letter for is left out.</summary>
    public static (SKPath Lines, float Width) Write(string text)
    {
        // Accents are placed for small letters, and y grows downwards, so -20 lifts them over a
        // capital: the stroke of É then runs from -90 to -82. It applies to any capital, hence a
        // mark that hangs under one would be lifted too.
        const int Raised = -20;
        using var all = new SKPathBuilder();
        float x = 0;
        foreach (char c in text)
        {
            if (c == ' ') { x += Space; continue; }
            // 'é' gives 'e' and its stroke; a character without an entry stands for itself with no
            // accent, which is why null is tested further down.
            var (bare, accent) = accented.GetValueOrDefault(c, (c, null!));
            // The second lookup runs only when the first fails and fills the same variable. An
            // unknown character leaves x as it was, so no hole stays in the text.
            if (!figures.TryGetValue(bare, out var sign) && !letters.TryGetValue(bare, out sign)) continue;
            all.AddPath(sign.Line, x, 0);
            // An accent has its middle at x = 0, so half the letter's width centres it: for é, 24
            // to the right of where the e begins. It doesn't widen the letter.
            if (accent is not null) all.AddPath(accent, x + sign.Width / 2, char.IsUpper(c) ? Raised : 0);
            x += sign.Width + Gap;
        }
        // The last sign has no neighbour, so its gap is taken off again. With nothing written x is
        // 0 and the difference would be -9, which Max turns into 0. Detach hands the finished path
        // over before the builder is disposed.
        return (all.Detach(), Math.Max(0, x - Gap));
    }
}

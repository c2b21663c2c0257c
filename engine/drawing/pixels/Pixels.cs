using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using SkiaSharp;
namespace Toybox;

/// <summary>
/// Draws images straight into the pixels of a canvas, where the processor does the drawing. The library is quick only with upright
/// ones; turned or tinted, as all parts of a puppet are, they take it four to ten times as long as this.
/// </summary>
sealed unsafe class Pixels : IDisposable
{
    const int One = 1 << 16;
    const uint Solid = 0xFF000000;
    /// <summary>Each pixel is mixed of four; the outermost half of one has no neighbours.</summary>
    const float Rim = 0.5f;
    /// <summary>What is shown smaller than this is drawn from a smaller copy.</summary>
    const float Small = 0.4f;
    /// <summary>So often a large image must have been drawn at the same place to be copied from then on.</summary>
    const int Rests = 3;
    /// <summary>A stretch of one colour is found by comparing so many pixels at once.</summary>
    const int Ahead = 8;
    const ulong BothSolid = (ulong)Solid << 32 | Solid;
    // The right pixel's share of a mixture is x, the left one's 256 - x: all bits of x turned over, and 257.
    static readonly Vector256<ushort> all = Vector256.Create((ushort)256),
        turnLeft = Vector256.Create(ulong.MaxValue, 0, ulong.MaxValue, 0).AsUInt16(), addLeft = turnLeft & Vector256.Create((ushort)257);

    /// <summary>Whoever begins to draw has put aside the settings of the canvas once at most.</summary>
    const int MostSaved = 2;

    readonly SKCanvas canvas;
    readonly SKPixmap to, from = new();
    readonly ConditionalWeakTable<SKImage, SKImage> halves = [];
    readonly ConditionalWeakTable<SKImage, Still> stills = [];
    readonly int depth;

    Pixels(SKCanvas canvas, SKPixmap to) => (this.canvas, this.to, depth) = (canvas, to, canvas.SaveCount);

    /// <summary>Those of a canvas; none where a graphics card draws, or where a layer may lie over them already.</summary>
    public static Pixels? Of(SKCanvas canvas) => canvas.SaveCount <= MostSaved && canvas.Surface?.PeekPixels() is { ColorType: SKColorType.Bgra8888 } pixels ? new(canvas, pixels) : null;

    /// <summary>Whether nothing lies over them, as a layer.</summary>
    public bool AreFree => canvas.SaveCount <= depth + under;

    readonly List<Underlay> underlays = [];
    int under;

    /// <summary>For what is drawn next, until <see cref="Release"/>; none where a layer lies over the pixels.</summary>
    public Underlay? Take()
    {
        if (!AreFree) return null;
        if (under == underlays.Count) underlays.Add(new(canvas, to));
        return underlays[under++];
    }

    /// <summary>The one taken last is not needed any more.</summary>
    public void Release() => under--;

    /// <summary>Draws a piece of an image, placed by a matrix from its own pixels to these; false if its pixels cannot be read.</summary>
    public bool Draw(SKImage image, SKRect piece, Matrix3x2 place, SKColor color)
    {
        bool isLarge = piece.Width * piece.Height * MathF.Abs(place.GetDeterminant()) > to.Width * to.Height / 2;
        if (isLarge && color == SKColors.White && CopyOf(image, piece, place) is { } copy)
        {
            canvas.ResetMatrix();
            canvas.DrawImage(copy, 0, 0, SKSamplingOptions.Default);
            return true;
        }
        for (; place.Growth() < Small && image.Width > 1; place = Matrix3x2.CreateScale(2) * place)
        {
            image = halves.GetValue(image, Half);
            piece = new(piece.Left / 2, piece.Top / 2, piece.Right / 2, piece.Bottom / 2);
        }
        if (!image.PeekPixels(from) || from.ColorType != to.ColorType) return false;
        Draw(piece, place, color);
        return true;
    }

    /// <summary>Where a large piece of an image lay last, how often, and what was seen of it there.</summary>
    sealed class Still
    {
        public (SKRect Piece, Matrix3x2 Place) Last;
        public int Times;
        public SKImage? Copy;
    }

    /// <summary>What is seen of a large image that rests, as a room that is looked at closely: to copy that costs a quarter.</summary>
    SKImage? CopyOf(SKImage image, SKRect piece, Matrix3x2 place)
    {
        var still = stills.GetOrCreateValue(image);
        if (still.Last != (piece, place))
        {
            still.Copy?.Dispose();
            (still.Last, still.Times, still.Copy) = ((piece, place), 0, null);
        }
        if (still.Copy is not null || ++still.Times < Rests) return still.Copy;
        using var surface = SKSurface.Create(to.Info.WithAlphaType(SKAlphaType.Premul));
        using (var pixels = Of(surface.Canvas)!) pixels.Draw(image, piece, place, SKColors.White);
        return still.Copy = surface.Snapshot();
    }

    /// <summary>A copy half as large: what is shown much smaller than it is would flicker.</summary>
    static SKImage Half(SKImage image)
    {
        using var surface = SKSurface.Create(new SKImageInfo((image.Width + 1) / 2, (image.Height + 1) / 2, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.Scale(0.5f);
        surface.Canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
        return surface.Snapshot();
    }

    void Draw(SKRect piece, in Matrix3x2 place, SKColor color)
    {
        var clip = canvas.DeviceClipBounds;
        Matrix3x2.Invert(place, out var back);
        var size = new Vector2(Math.Min(piece.Width, from.Width - piece.Left), Math.Min(piece.Height, from.Height - piece.Top));
        float middle = Vector2.Transform(size / 2, place).Y, reach = (MathF.Abs(place.M12) * size.X + MathF.Abs(place.M22) * size.Y) / 2;
        int top = Math.Max(clip.Top, (int)(middle - reach)), bottom = Math.Min(clip.Bottom, (int)(middle + reach) + 1);
        var tint = Spread(Premultiplied(color), Premultiplied(color));
        tint += Vector256.ShiftRightLogical(tint, 7);
        var step = new Vector2(back.M11, back.M12);
        for (int y = top; y < bottom; y++)
        {
            var start = Vector2.Transform(new(0.5f, y + 0.5f), back);
            float first = clip.Left, end = clip.Right;
            Limit(start.X, step.X, size.X, ref first, ref end);
            Limit(start.Y, step.Y, size.Y, ref first, ref end);
            if (first >= end) continue;
            int x = (int)MathF.Ceiling(first);
            var at = (start + x * step + new Vector2(piece.Left - Rim, piece.Top - Rim)) * One;
            DrawRow((uint*)to.GetPixels(x, y), (int)MathF.Ceiling(end) - x, (long)at.X, (long)at.Y, (int)(step.X * One), (int)(step.Y * One), tint, color != SKColors.White);
        }
    }

    /// <summary>Shortens a row to where it lies within the piece.</summary>
    static void Limit(float start, float step, float size, ref float first, ref float end)
    {
        float a = (Rim - start) / step, b = (size - Rim - start) / step;
        if (step == 0) (a, b) = start > Rim && start < size - Rim ? (first, end) : (end, end);
        first = MathF.Max(first, MathF.Min(a, b));
        end = MathF.Min(end, MathF.Max(a, b));
    }

    /// <summary>Whether four pixels lie around this place, in parts of a pixel.</summary>
    bool Has(long u, long v) => u >= 0 && v >= 0 && u < (from.Width - 1L) * One && v < (from.Height - 1L) * One;

    void DrawRow(uint* to, int count, long startU, long startV, int stepU, int stepV, Vector256<ushort> tint, bool isTinted)
    {
        // A line that begins and ends within the image never leaves it.
        for (; count > 0 && !Has(startU, startV); to++, count--) (startU, startV) = (startU + stepU, startV + stepV);
        while (count > 0 && !Has(startU + (count - 1L) * stepU, startV + (count - 1L) * stepV)) count--;
        if (count <= 0) return;
        int u = (int)startU, v = (int)startV, last = count - 1;
        DrawPairs((ulong*)to, count / 2, u, v, stepU, stepV, tint, isTinted);
        if (count % 2 == 0) return;
        ulong pair = to[last];
        DrawPairs(&pair, 1, u + last * stepU, v + last * stepV, 0, 0, tint, isTinted);
        to[last] = (uint)pair;
    }

    /// <summary>Draws two pixels at a time: as many as the processor reckons with at once.</summary>
    void DrawPairs(ulong* to, int count, int u, int v, int stepU, int stepV, Vector256<ushort> tint, bool isTinted)
    {
        int width = from.RowBytes / sizeof(uint);
        uint* pixels = (uint*)from.GetPixels();
        Vector256<ushort> across = Two(u, u + stepU), down = Two(v, v + stepV), stepAcross = Two(2 * stepU, 2 * stepU), stepDown = Two(2 * stepV, 2 * stepV);
        int run = stepV == 0 && stepU > 0 ? (Ahead - 2) * One / (2 * stepU) : 0;
        var acrossRun = stepAcross * (ushort)(run - 1);
        for (ulong* end = to + count; to < end; to++, u += 2 * stepU, v += 2 * stepV, across += stepAcross, down += stepDown)
        {
            uint* first = pixels + (v >> 16) * width + (u >> 16), second = pixels + (v + stepV >> 16) * width + (u + stepU >> 16);
            ulong upper = *(ulong*)first, lower = *(ulong*)(first + width), upper2 = *(ulong*)second, lower2 = *(ulong*)(second + width);
            if ((upper ^ lower | upper ^ upper2 | upper ^ lower2 | upper ^ BitOperations.RotateLeft(upper, 32)) == 0)      // amid one colour, as most of a drawing is
            {
                bool isClear = upper == 0;
                if (isClear || (uint)upper >= Solid && !isTinted)
                {
                    if (run > 1 && end - to > 2 * run && IsPlain(first, width))
                    {
                        if (!isClear) new Span<ulong>(to, run).Fill(upper);
                        to += run - 1;
                        u += 2 * (run - 1) * stepU;
                        across += acrossRun;
                    }
                    else if (!isClear) *to = upper;
                    continue;
                }
            }
            var lowerShare = Vector256.ShiftRightLogical(down, 8);
            var mixed = Vector256.ShiftRightLogical(Spread(upper, upper2) * (all - lowerShare) + Spread(lower, lower2) * lowerShare, 8);
            mixed *= (Vector256.ShiftRightLogical(across, 8) ^ turnLeft) + addLeft;
            mixed = Vector256.ShiftRightLogical(mixed + Vector256.Shuffle(mixed.AsUInt64(), Vector256.Create(1ul, 0, 3, 2)).AsUInt16(), 8);
            if (isTinted) mixed = Vector256.ShiftRightLogical(mixed * tint, 8);
            ulong colors = Join(mixed);
            if ((colors & BothSolid) != BothSolid)
            {
                var alpha = Vector256.Shuffle(mixed, Vector256.Create((ushort)3, 3, 3, 3, 3, 3, 3, 3, 11, 11, 11, 11, 11, 11, 11, 11));
                mixed += Vector256.ShiftRightLogical(Spread((uint)*to, *to >> 32) * (all - alpha - Vector256.ShiftRightLogical(alpha, 7)), 8);
                colors = Join(mixed);
            }
            *to = colors;
        }
    }

    /// <summary>Whether a stretch of two rows has only one colour.</summary>
    static bool IsPlain(uint* row, int width)
    {
        var color = Vector256.Create(*row);
        return Vector256.Load(row) == color && Vector256.Load(row + width) == color;
    }

    static Vector256<ushort> Two(int first, int second) => Vector256.Create(Vector128.Create((ushort)first), Vector128.Create((ushort)second));

    /// <summary>Gives each part of the colours room to be reckoned with.</summary>
    static Vector256<ushort> Spread(ulong first, ulong second) => Vector256.WidenLower(Vector128.Create(first, second).AsByte().ToVector256Unsafe());

    /// <summary>The first colour of each half.</summary>
    static ulong Join(Vector256<ushort> colors)
    {
        var bytes = Vector128.Narrow(colors.GetLower(), colors.GetUpper()).AsUInt32();
        return Vector128.Shuffle(bytes, Vector128.Create(0u, 2, 0, 2)).AsUInt64().ToScalar();
    }

    static uint Premultiplied(SKColor c) => (uint)(c.Alpha << 24 | c.Red * c.Alpha / 255 << 16 | c.Green * c.Alpha / 255 << 8 | c.Blue * c.Alpha / 255);

    public void Dispose()
    {
        foreach (var underlay in underlays) underlay.Dispose();
        to.Dispose();
        from.Dispose();
    }
}

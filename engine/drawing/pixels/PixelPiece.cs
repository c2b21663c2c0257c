using System.Numerics;
using System.Runtime.Intrinsics;
using SkiaSharp;
namespace Toybox;

/// <summary>A piece of an image on its way into other pixels: any of its rows can be drawn at any time, on any thread.</summary>
readonly unsafe struct PixelPiece
{
    const int One = 1 << 16;
    const uint Solid = 0xFF000000, Odd = 0x00FF00FF;
    /// <summary>Each pixel is mixed of four; the outermost half of one has no neighbours.</summary>
    const float Rim = 0.5f;
    /// <summary>A stretch of one colour is found by comparing so many pixels at once.</summary>
    const int Ahead = 16;
    // The right pixel's share of a mixture is x, the left one's 256 - x: all bits of x turned over, and 257.
    static readonly Vector256<ushort> all = Vector256.Create((ushort)256), opaque = Vector256.Create((ushort)255),
        left = Vector256.Create(ulong.MaxValue, 0, ulong.MaxValue, 0).AsUInt16(), addLeft = left & Vector256.Create((ushort)257);

    readonly SKImage image;      // its pixels live as long as it does
    readonly uint* pixels;
    readonly int width, height, length;
    readonly SKRect piece;
    readonly Vector2 size;
    readonly Matrix3x2 place, back;
    readonly Vector256<ushort> tint;
    readonly bool isTinted, isCopied;

    /// <param name="from">The pixels of the image.</param>
    /// <param name="place">From them to those that are drawn on.</param>
    /// <param name="clip">Nothing is drawn beyond it.</param>
    public PixelPiece(SKImage image, SKPixmap from, SKRect piece, Matrix3x2 place, SKColor color, SKRectI clip)
    {
        (this.image, this.piece, this.place) = (image, piece, place);
        pixels = (uint*)from.GetPixels();
        (width, height, length) = (from.Width, from.Height, from.RowBytes / sizeof(uint));
        Matrix3x2.Invert(place, out back);
        size = new(Math.Min(piece.Width, width - piece.Left), Math.Min(piece.Height, height - piece.Top));
        tint = Vector256.WidenLower(Vector256.Create(Premultiplied(color)).AsByte());
        tint += tint >>> 7;
        isTinted = color != SKColors.White;
        isCopied = !isTinted && IsCopied(piece, place);
        Area = place.ToSkia().MapRect(SKRect.Create(size.X, size.Y)).Within(clip);
    }

    /// <summary>Whether each of its pixels becomes one.</summary>
    public static bool IsCopied(SKRect piece, Matrix3x2 place) =>
        place is { M11: 1, M12: 0, M21: 0, M22: 1 } && float.IsInteger(place.M31) && float.IsInteger(place.M32) && float.IsInteger(piece.Left) && float.IsInteger(piece.Top);

    /// <summary>The pixels that it can reach.</summary>
    public SKRectI Area { get; }

    /// <summary>Draws what lies between two rows.</summary>
    /// <param name="to">The first pixel of the first row of all.</param>
    /// <param name="toLength">Of a row, in pixels.</param>
    public void Draw(uint* to, int toLength, int top, int bottom)
    {
        (top, bottom) = (Math.Max(top, Area.Top), Math.Min(bottom, Area.Bottom));
        for (int y = top; y < bottom; y++)
            if (isCopied) Copy(pixels + (y + (int)(piece.Top - place.M32)) * length + (int)(piece.Left - place.M31) + Area.Left, to + y * toLength + Area.Left, Area.Width);
            else DrawRow(to + y * toLength, y);
    }

    /// <summary>Lays a row over another, pixel by pixel.</summary>
    static void Copy(uint* from, uint* to, int count)
    {
        var solid = Vector256.Create(Solid);
        for (; count >= Vector256<uint>.Count; count -= Vector256<uint>.Count, from += Vector256<uint>.Count, to += Vector256<uint>.Count)
        {
            var colors = Vector256.Load(from);
            if ((colors & solid) == solid) colors.Store(to);
            else if (colors != default) Over(colors, Vector256.Load(to)).Store(to);
        }
        for (; count > 0; count--, from++, to++) *to = Over(Vector256.CreateScalar(*from), Vector256.CreateScalar(*to))[0];
    }

    /// <summary>What lies below shines through as far as a colour is not solid.</summary>
    static Vector256<uint> Over(Vector256<uint> colors, Vector256<uint> below)
    {
        var odd = Vector256.Create(Odd);
        var share = Vector256.Create(256u) - (colors >>> 24);
        var shares = (share | share << 16).AsUInt16();
        var blueRed = ((below & odd).AsUInt16() * shares).AsUInt32() >>> 8 & odd;
        return colors + (blueRed | ((below >>> 8 & odd).AsUInt16() * shares).AsUInt32() & ~odd);
    }

    void DrawRow(uint* to, int y)
    {
        var start = Vector2.Transform(new(0.5f, y + 0.5f), back);
        var step = new Vector2(back.M11, back.M12);
        float first = Area.Left, end = Area.Right;
        Limit(start.X, step.X, size.X, ref first, ref end);
        Limit(start.Y, step.Y, size.Y, ref first, ref end);
        if (first >= end) return;
        int x = (int)MathF.Ceiling(first);
        var at = (start + x * step + new Vector2(piece.Left - Rim, piece.Top - Rim)) * One;
        DrawRow(to + x, (int)MathF.Ceiling(end) - x, (long)at.X, (long)at.Y, (int)(step.X * One), (int)(step.Y * One));
    }

    /// <summary>Shortens a row to where it lies within the piece.</summary>
    static void Limit(float start, float step, float size, ref float first, ref float end)
    {
        float a = (Rim - start) / step, b = (size - Rim - start) / step;
        if (step == 0) (a, b) = start >= Rim && start < size - Rim ? (first, end) : (end, end);
        first = MathF.Max(first, MathF.Min(a, b));
        end = MathF.Min(end, MathF.Max(a, b));
    }

    /// <summary>Whether four pixels lie around this place, in parts of a pixel.</summary>
    bool Has(long u, long v) => u >= 0 && v >= 0 && u < (width - 1L) * One && v < (height - 1L) * One;

    void DrawRow(uint* to, int count, long startU, long startV, int stepU, int stepV)
    {
        // A line that begins and ends within the image never leaves it.
        for (; count > 0 && !Has(startU, startV); to++, count--) (startU, startV) = (startU + stepU, startV + stepV);
        while (count > 0 && !Has(startU + (count - 1L) * stepU, startV + (count - 1L) * stepV)) count--;
        if (count <= 0) return;
        int u = (int)startU, v = (int)startV, whole = count / 4 * 4;
        DrawFours(to, whole, u, v, stepU, stepV);
        for (int i = whole; i < count; i++)
        {
            var four = Vector128.CreateScalar(to[i]);
            DrawFours((uint*)&four, 4, u + i * stepU, v + i * stepV, 0, 0);
            to[i] = four[0];
        }
    }

    /// <summary>Draws four pixels at a time: as many as the processor reckons with at once.</summary>
    void DrawFours(uint* to, int count, int u, int v, int stepU, int stepV)
    {
        var (pixels, length, tint, isTinted) = ((nint)this.pixels, this.length, this.tint, this.isTinted);      // else read anew for each pixel
        // Even pixels are mixed in one vector, odd ones in another.
        Vector256<ushort> across = Two(u, u + 2 * stepU), down = Two(v, v + 2 * stepV), toOddAcross = Two(stepU, stepU), toOddDown = Two(stepV, stepV), stepAcross = toOddAcross * 4, stepDown = toOddDown * 4;
        int run = stepV == 0 && stepU > 0 ? (Ahead - 2) * One / (4 * stepU) : 0;
        for (uint* end = to + count; to < end; to += 4, u += 4 * stepU, v += 4 * stepV, across += stepAcross, down += stepDown)
        {
            uint* first = At(u, v), second = At(u + stepU, v + stepV), third = At(u + 2 * stepU, v + 2 * stepV), fourth = At(u + 3 * stepU, v + 3 * stepV);
            Vector256<ulong> upper = Vector256.Create(*(ulong*)first, *(ulong*)third, *(ulong*)second, *(ulong*)fourth),
                lower = Vector256.Create(*(ulong*)(first + length), *(ulong*)(third + length), *(ulong*)(second + length), *(ulong*)(fourth + length));
            var color = Vector256.Create(*first);
            if ((*first == 0 || *first >= Solid && !isTinted) && upper.AsUInt32() == color && lower.AsUInt32() == color)      // amid one colour, as most of a drawing is
            {
                int plain = run > 1 && end - to > 8 * run && IsPlain(first, length) ? run : 1;
                if (*first != 0) new Span<uint>(to, 4 * plain).Fill(*first);
                to += 4 * (plain - 1);
                u += 4 * (plain - 1) * stepU;
                across += stepAcross * (ushort)(plain - 1);
                continue;
            }
            Vector256<ushort> even = Mix(Vector256.WidenLower(upper.AsByte()), Vector256.WidenLower(lower.AsByte()), across, down),
                odd = Mix(Vector256.WidenUpper(upper.AsByte()), Vector256.WidenUpper(lower.AsByte()), across + toOddAcross, down + toOddDown);
            var mixed = Vector256.ConditionalSelect(left, even, Turn(odd)) + Vector256.ConditionalSelect(left, Turn(even), odd) >>> 8;
            if (isTinted) mixed = mixed * tint >>> 8;
            var alpha = Vector256.Shuffle(mixed, Vector256.Create((ushort)3, 3, 3, 3, 7, 7, 7, 7, 11, 11, 11, 11, 15, 15, 15, 15));
            if (alpha != opaque) mixed += Vector256.WidenLower(Vector128.Load(to).AsByte().ToVector256Unsafe()) * (all - alpha - (alpha >>> 7)) >>> 8;
            Vector128.Narrow(mixed.GetLower(), mixed.GetUpper()).AsUInt32().Store(to);
        }

        uint* At(int u, int v) => (uint*)pixels + (v >> 16) * length + (u >> 16);
    }

    /// <summary>Mixes the rows above and below, and gives the left and right pixel their shares of what is to be added up.</summary>
    static Vector256<ushort> Mix(Vector256<ushort> upper, Vector256<ushort> lower, Vector256<ushort> across, Vector256<ushort> down)
    {
        var share = down >>> 8;
        return (upper * (all - share) + lower * share >>> 8) * ((across >>> 8 ^ left) + addLeft);
    }

    /// <summary>Exchanges left and right pixels.</summary>
    static Vector256<ushort> Turn(Vector256<ushort> pairs) => Vector256.Shuffle(pairs.AsUInt64(), Vector256.Create(1ul, 0, 3, 2)).AsUInt16();

    /// <summary>Whether a stretch of two rows has only one colour.</summary>
    static bool IsPlain(uint* row, int length)
    {
        var color = Vector256.Create(*row);
        for (uint* end = row + Ahead; row < end; row += Vector256<uint>.Count)
            if (Vector256.Load(row) != color || Vector256.Load(row + length) != color) return false;
        return true;
    }

    static Vector256<ushort> Two(int first, int second) => Vector256.Create(Vector128.Create((ushort)first), Vector128.Create((ushort)second));

    static uint Premultiplied(SKColor c) => (uint)(c.Alpha << 24 | c.Red * c.Alpha / 255 << 16 | c.Green * c.Alpha / 255 << 8 | c.Blue * c.Alpha / 255);
}

using System.Runtime.Intrinsics;
using SkiaSharp;
namespace Toybox;

/// <summary>
/// Enlarges a picture, each pixel mixed of the four that it lies between. The library makes the same pixels, but takes several times
/// as long: here neighbours in a row are mixed once for each row of the picture, not of the larger one, and all processors take part.
/// </summary>
sealed unsafe class Enlarger
{
    /// <summary>So finely it is told where between two pixels one lies.</summary>
    const int Parts = 16;

    int from;
    (int Left, Vector128<ushort> Shares)[] columns = [];

    /// <summary>Both are opaque, with their colours in the same order; the smaller one has at least two rows and columns.</summary>
    public void Enlarge(SKPixmap picture, SKPixmap larger)
    {
        if (from != picture.Width || columns.Length != larger.Width) FindColumns(picture.Width, larger.Width);
        Rows.Share(0, larger.Height, (top, bottom) => Enlarge(picture, larger, top, bottom));
    }

    void FindColumns(int from, int to)
    {
        this.from = from;
        columns = [.. Enumerable.Range(0, to).Select(x =>
        {
            var (left, share) = Find(x, from, to);
            return (left, Vector128.Create(Vector64.Create((ushort)(Parts - share)), Vector64.Create((ushort)share)));
        })];
    }

    /// <summary>The first of the two pixels that one lies between, and the share of the second.</summary>
    static (int First, int Share) Find(int i, int from, int to)
    {
        int place = Math.Clamp((2 * i + 1) * (Parts / 2) * from / to - Parts / 2, 0, (from - 1) * Parts), first = Math.Min(place / Parts, from - 2);
        return (first, place - first * Parts);
    }

    void Enlarge(SKPixmap picture, SKPixmap larger, int top, int bottom)
    {
        // The two rows of the picture that were needed last, wide already: an even one and an odd one.
        ulong* wide = stackalloc ulong[2 * columns.Length];
        int* known = stackalloc int[] { -1, -1 };
        for (int y = top; y < bottom; y++)
        {
            var (upper, share) = Find(y, picture.Height, larger.Height);
            Mix((ushort*)Row(upper), (ushort*)Row(upper + 1), (ushort)share, (byte*)larger.GetPixels(0, y));
        }

        ulong* Row(int y)
        {
            ulong* row = wide + y % 2 * columns.Length;
            if (known[y % 2] != y) Widen((uint*)picture.GetPixels(0, y), row);
            known[y % 2] = y;
            return row;
        }
    }

    /// <summary>Mixes neighbours in a row; each part of their colours has 16 bits from now on.</summary>
    void Widen(uint* row, ulong* wide)
    {
        foreach (ref readonly var column in columns.AsSpan())
        {
            var both = (Vector128.WidenLower(Vector128.CreateScalar(*(ulong*)(row + column.Left)).AsByte()) * column.Shares).AsUInt64();
            *wide++ = both[0] + both[1];
        }
    }

    void Mix(ushort* upper, ushort* lower, ushort share, byte* mixed)
    {
        int i = 0, count = 4 * columns.Length;
        for (; i <= count - 32; i += 32) Vector256.Narrow(Sixteen(i), Sixteen(i + 16)).Store(mixed + i);
        for (; i < count; i++) mixed[i] = (byte)(upper[i] * (Parts - share) + lower[i] * share >> 8);

        Vector256<ushort> Sixteen(int i) => Vector256.Load(upper + i) * (ushort)(Parts - share) + Vector256.Load(lower + i) * share >>> 8;
    }
}

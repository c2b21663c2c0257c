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
    // The shares of the left and the right pixel, for all four parts of their colours: 256 - x and x.
    static readonly Vector128<ushort> all = Vector128.Create((ushort)256), left = Vector128.Create(256, 256, 256, 256, 0, 0, 0, (ushort)0),
        toRight = Vector128.Create(ushort.MaxValue, ushort.MaxValue, ushort.MaxValue, ushort.MaxValue, 1, 1, 1, 1);

    /// <summary>Whoever begins to draw has put aside the settings of the canvas once at most.</summary>
    const int MostSaved = 2;

    readonly SKCanvas canvas;
    readonly SKPixmap to, from = new();
    readonly ConditionalWeakTable<SKImage, SKImage> halves = [];
    readonly int depth;

    Pixels(SKCanvas canvas, SKPixmap to) => (this.canvas, this.to, depth) = (canvas, to, canvas.SaveCount);

    /// <summary>Those of a canvas; none where a graphics card draws, or where a layer may lie over them already.</summary>
    public static Pixels? Of(SKCanvas canvas) => canvas.SaveCount <= MostSaved && canvas.Surface?.PeekPixels() is { ColorType: SKColorType.Bgra8888 } pixels ? new(canvas, pixels) : null;

    /// <summary>Whether nothing lies over them, as a mask or a layer that fades.</summary>
    public bool AreFree => canvas.SaveCount <= depth;

    /// <summary>Draws a piece of an image, placed by a matrix from its own pixels to these; false if its pixels cannot be read.</summary>
    public bool Draw(SKImage image, SKRect piece, Matrix3x2 place, SKColor color)
    {
        for (; place.Growth() < Small && image.Width > 1; place = Matrix3x2.CreateScale(2) * place)
        {
            image = halves.GetValue(image, Half);
            piece = new(piece.Left / 2, piece.Top / 2, piece.Right / 2, piece.Bottom / 2);
        }
        if (!image.PeekPixels(from) || from.ColorType != to.ColorType) return false;
        Draw(piece, place, color);
        return true;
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
        var tint = Spread(Premultiplied(color));
        tint += Vector128.ShiftRightLogical(tint, 7);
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

    void DrawRow(uint* to, int count, long startU, long startV, int stepU, int stepV, Vector128<ushort> tint, bool isTinted)
    {
        // A line that begins and ends within the image never leaves it.
        for (; count > 0 && !Has(startU, startV); to++, count--) (startU, startV) = (startU + stepU, startV + stepV);
        while (count > 0 && !Has(startU + (count - 1L) * stepU, startV + (count - 1L) * stepV)) count--;
        int u = (int)startU, v = (int)startV, width = from.RowBytes / sizeof(uint);
        uint* pixels = (uint*)from.GetPixels();
        for (uint* end = to + count; to < end; to++, u += stepU, v += stepV)
        {
            uint* at = pixels + (v >> 16) * width + (u >> 16);
            ulong upper = *(ulong*)at, lower = *(ulong*)(at + width);
            if (upper == lower && upper >> 32 == (uint)upper)      // amid one colour, as most of a drawing is
            {
                if (upper == 0) continue;
                if ((uint)upper >= Solid && !isTinted) { *to = (uint)upper; continue; }
            }
            var down = Vector128.Create((ushort)(v >> 8 & 255));
            var mixed = Vector128.ShiftRightLogical(Spread(upper) * (all - down) + Spread(lower) * down, 8);
            mixed = Vector128.ShiftRightLogical(mixed * (left + Vector128.Create((ushort)(u >> 8 & 255)) * toRight), 8);
            mixed += Vector128.CreateScalarUnsafe(mixed.AsUInt64().GetElement(1)).AsUInt16();
            if (isTinted) mixed = Vector128.ShiftRightLogical(mixed * tint, 8);
            int alpha = mixed.GetElement(3);
            if (alpha < 255) mixed += Vector128.ShiftRightLogical(Spread(*to) * Vector128.Create((ushort)(256 - alpha - (alpha >> 7))), 8);
            *to = Vector128.Narrow(mixed, mixed).AsUInt32().ToScalar();
        }
    }

    /// <summary>Gives each part of one or two colours room to be reckoned with.</summary>
    static Vector128<ushort> Spread(ulong colors) => Vector128.WidenLower(Vector128.CreateScalarUnsafe(colors).AsByte());

    static uint Premultiplied(SKColor c) => (uint)(c.Alpha << 24 | c.Red * c.Alpha / 255 << 16 | c.Green * c.Alpha / 255 << 8 | c.Blue * c.Alpha / 255);

    public void Dispose()
    {
        to.Dispose();
        from.Dispose();
    }
}

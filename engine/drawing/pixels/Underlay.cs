using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>
/// What lay on the canvas before something was drawn within a mask, or faded as a whole. Where the processor draws, nothing is as
/// dear as a canvas that is clipped or has layers: so all is drawn as if it were neither, and what should still be seen is put back.
/// </summary>
sealed unsafe class Underlay(SKCanvas canvas, SKPixmap pixels) : IDisposable
{
    readonly SKBitmap kept = new(pixels.Info);
    SKRectI area;

    /// <summary>Keeps what lies in this area, seen as the canvas is set.</summary>
    /// <param name="isEdge">Nothing is drawn beyond it.</param>
    public Underlay Keep(SKRect place, bool isEdge = true)
    {
        var around = SKRectI.Ceiling(canvas.TotalMatrix.MapRect(place), outwards: true);
        area = SKRectI.Intersect(SKRectI.Inflate(around, 1, 1), canvas.DeviceClipBounds);
        canvas.Save();
        if (isEdge)
        {
            canvas.ResetMatrix();
            canvas.ClipRect(area);
        }
        for (int y = area.Top; y < area.Bottom; y++)
            new Span<uint>((uint*)pixels.GetPixels(area.Left, y), area.Width).CopyTo(new Span<uint>((uint*)kept.GetAddress(area.Left, y), area.Width));
        return this;
    }

    /// <summary>Puts back what lay outside of a mask, or inside; its edge is as soft as ever.</summary>
    /// <param name="at">Where the path lies on the canvas.</param>
    public void PutBack(SKPath path, Matrix3x2 at, bool inside)
    {
        canvas.Restore();
        canvas.Save();
        canvas.SetMatrix(at.ToSkia());
        canvas.ClipPath(path, inside ? SKClipOperation.Intersect : SKClipOperation.Difference, antialias: true);
        Draw(SKBlendMode.Src, 1);
        canvas.Restore();
    }

    /// <summary>Lets it shine through what has been drawn since.</summary>
    public void ShineThrough(float share)
    {
        canvas.Restore();
        canvas.ResetMatrix();
        using var less = new SKPaint { BlendMode = SKBlendMode.DstIn, Color = SKColors.White.WithAlpha((byte)(255 - Part(share))) };
        canvas.DrawRect(area, less);
        Draw(SKBlendMode.Plus, share);
    }

    void Draw(SKBlendMode mode, float share)
    {
        if (area.Width <= 0 || area.Height <= 0) return;
        canvas.ResetMatrix();
        using var part = new SKPixmap(new SKImageInfo(area.Width, area.Height, pixels.ColorType, SKAlphaType.Premul), kept.GetAddress(area.Left, area.Top), kept.RowBytes);
        using var image = SKImage.FromPixels(part);
        using var paint = new SKPaint { BlendMode = mode, Color = SKColors.White.WithAlpha(Part(share)) };
        canvas.DrawImage(image, area.Left, area.Top, SKSamplingOptions.Default, paint);
    }

    static byte Part(float share) => (byte)MathF.Round(share * 255);

    public void Dispose() => kept.Dispose();
}

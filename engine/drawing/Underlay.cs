using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>
/// What lay on the canvas before something was drawn within a mask. Where the processor draws, nothing is as dear as a clipped
/// canvas: so all is drawn as if there were no mask, and what belongs beyond it is put back.
/// </summary>
sealed unsafe class Underlay(SKCanvas canvas, SKPixmap pixels) : IDisposable
{
    readonly SKBitmap kept = new(pixels.Info);
    SKRectI area;

    /// <summary>Keeps what is round the mask, or what it hides; the path lies as the canvas is set.</summary>
    public void Keep(SKPath path, bool outside)
    {
        var around = SKRectI.Ceiling(canvas.TotalMatrix.MapRect(path.Bounds), outwards: true);
        area = SKRectI.Intersect(SKRectI.Inflate(around, 1, 1), canvas.DeviceClipBounds);
        canvas.Save();
        if (!outside)
        {
            canvas.ResetMatrix();
            canvas.ClipRect(area);
        }
        for (int y = area.Top; y < area.Bottom; y++)
            new Span<uint>((uint*)pixels.GetPixels(area.Left, y), area.Width).CopyTo(new Span<uint>((uint*)kept.GetAddress(area.Left, y), area.Width));
    }

    /// <summary>The mask's edge is as soft as ever.</summary>
    public void PutBack(SKPath path, Matrix3x2 place, bool outside)
    {
        canvas.Restore();
        if (area.IsEmpty) return;
        canvas.Save();
        canvas.SetMatrix(place.ToSkia());
        canvas.ClipPath(path, outside ? SKClipOperation.Intersect : SKClipOperation.Difference, antialias: true);
        canvas.ResetMatrix();
        using var part = new SKPixmap(new SKImageInfo(area.Width, area.Height, pixels.ColorType, SKAlphaType.Premul), kept.GetAddress(area.Left, area.Top), kept.RowBytes);
        using var image = SKImage.FromPixels(part);
        using var paint = new SKPaint { BlendMode = SKBlendMode.Src };
        canvas.DrawImage(image, area.Left, area.Top, SKSamplingOptions.Default, paint);
        canvas.Restore();
    }

    public void Dispose() => kept.Dispose();
}

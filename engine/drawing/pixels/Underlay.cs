using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>
/// What lay on the canvas before something was drawn within a mask, or faded as a whole. Where the processor draws, nothing is as
/// dear as a canvas that is clipped or has layers: so all is drawn as if it were neither, and what should still be seen is put back.
/// </summary>
sealed unsafe class Underlay(Pixels owner, SKPixmap pixels) : IDisposable
{
    readonly SKBitmap kept = new(pixels.Info);
    SKRectI area;
    SKRectI? edge;      // around it

    /// <summary>Keeps what lies in this area, seen as the canvas is set.</summary>
    /// <param name="isEdge">Nothing is drawn beyond it.</param>
    public Underlay Keep(SKRect place, bool isEdge = true)
    {
        area = SKRect.Inflate(owner.Canvas.TotalMatrix.MapRect(place), 1, 1).Within(owner.Clip);
        var (left, width) = (area.Left, area.Width);
        owner.Do(area, (top, bottom) =>
        {
            for (int y = top; y < bottom; y++) new Span<uint>((uint*)pixels.GetPixels(left, y), width).CopyTo(new Span<uint>((uint*)kept.GetAddress(left, y), width));
        });
        edge = owner.Edge;
        if (isEdge) owner.Edge = area;
        return this;
    }

    /// <summary>Puts back what lay outside of a mask, or inside; its edge is as soft as ever.</summary>
    /// <param name="at">Where the path lies on the canvas.</param>
    public void PutBack(SKPath path, Matrix3x2 at, bool inside)
    {
        owner.Edge = edge;
        var canvas = owner.Canvas;
        canvas.Save();
        canvas.SetMatrix(at.ToSkia());
        canvas.ClipPath(path, inside ? SKClipOperation.Intersect : SKClipOperation.Difference, antialias: true);
        Draw(canvas, SKBlendMode.Src, 1);
        canvas.Restore();
    }

    /// <summary>Lets it shine through what has been drawn since.</summary>
    public void ShineThrough(float share)
    {
        owner.Edge = edge;
        var canvas = owner.Canvas;
        canvas.ResetMatrix();
        using var less = new SKPaint { BlendMode = SKBlendMode.DstIn, Color = SKColors.White.WithAlpha((byte)(255 - Part(share))) };
        canvas.DrawRect(area, less);
        Draw(canvas, SKBlendMode.Plus, share);
    }

    void Draw(SKCanvas canvas, SKBlendMode mode, float share)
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

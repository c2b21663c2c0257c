using SkiaSharp;
namespace Toybox;

/// <summary>Finds out how much of its sheet a drawing fills.</summary>
static class Extent
{
    const float Cell = 8;

    /// <summary>The part that is not empty, with a little room; looked for on a small copy.</summary>
    public static SKRect Of(SKPicture? drawing, float width, float height)
    {
        using var small = new SKBitmap((int)(width / Cell) + 1, (int)(height / Cell) + 1, SKColorType.Alpha8, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(small))
        {
            canvas.Clear();
            canvas.Scale(1 / Cell);
            if (drawing is not null) canvas.DrawPicture(drawing);
        }
        int left = small.Width, top = small.Height, right = -1, bottom = -1;
        var pixels = small.GetPixelSpan();
        for (int y = 0; y < small.Height; y++)
        {
            var line = pixels.Slice(y * small.RowBytes, small.Width);
            int first = line.IndexOfAnyExcept((byte)0);
            if (first < 0) continue;
            (left, right) = (Math.Min(left, first), Math.Max(right, line.LastIndexOfAnyExcept((byte)0)));
            (top, bottom) = (Math.Min(top, y), y);
        }
        return right < 0 ? new(0, 0, 1, 1) : new((left - 0.5f) * Cell, (top - 0.5f) * Cell, (right + 1.5f) * Cell, (bottom + 1.5f) * Cell);
    }
}

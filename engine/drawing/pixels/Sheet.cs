using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>The pixels of a <see cref="Surface"/>, and which of its cells have been reached. All measures are in pixels, from the upper left corner.</summary>
sealed class Sheet : IDisposable
{
    /// <summary>Pixels a unit has.</summary>
    public const float Detail = View.PixelsPerUnit;
    const int Cell = 12;

    readonly SKBitmap pixels;
    readonly SKCanvas canvas;
    readonly SKImage? picture;
    readonly bool[] wanted, done;
    readonly bool comesToLight;
    readonly int columns, wantedCount;
    int doneCount;
    bool isGone;

    /// <param name="area">What it covers, in units.</param>
    /// <param name="picture">What is wiped off or uncovered.</param>
    public Sheet(Rect area, Picture? picture, bool isHidden)
    {
        pixels = new((int)MathF.Ceiling(area.Width * Detail), (int)MathF.Ceiling(area.Height * Detail), SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        canvas = new(pixels);
        this.picture = (picture as IRasterSource)?.Rasterise(Detail);
        comesToLight = isHidden || picture is null;
        columns = (pixels.Width + Cell - 1) / Cell;
        wanted = new bool[columns * ((pixels.Height + Cell - 1) / Cell)];
        done = new bool[wanted.Length];
        FindWanted();
        wantedCount = wanted.Count(w => w);
        Fill(!isHidden);
    }

    public SKImageInfo Info => pixels.Info;

    /// <summary>What has changed since it was last shown.</summary>
    public SKRectI Dirty { get; set; }

    /// <summary>The share of the wanted cells that strokes have reached.</summary>
    public float Done => wantedCount == 0 ? 1 : doneCount / (float)wantedCount;

    /// <summary>The middle of what is still to do, or the part of it that lies nearest to that.</summary>
    public Vector2? Left
    {
        get
        {
            var cells = Enumerable.Range(0, wanted.Length).Where(i => wanted[i] && !done[i]).Select(i => new Vector2(i % columns + 0.5f, i / columns + 0.5f) * Cell).ToArray();
            if (cells.Length == 0) return null;
            var middle = cells.Aggregate((all, cell) => all + cell) / cells.Length;
            return cells.MinBy(cell => Vector2.DistanceSquared(cell, middle));
        }
    }

    /// <summary>A part of it as an image that lives as long as nothing changes.</summary>
    public SKImage Image(SKRectI part)
    {
        using var all = pixels.PeekPixels();
        using var piece = all.ExtractSubset(part);
        return SKImage.FromPixels(piece);
    }

    /// <summary>Cells where the picture is solid; on an empty sheet, all of them.</summary>
    void FindWanted()
    {
        Array.Fill(wanted, true);
        if (picture is null) return;
        using var shape = SKBitmap.FromImage(picture);
        for (int i = 0; i < wanted.Length; i++) wanted[i] = SolidityOf(shape, i) > 127;
    }

    /// <summary>In the middle of a cell.</summary>
    byte SolidityOf(SKBitmap shape, int cell) =>
        shape.GetPixel(Math.Min(shape.Width - 1, cell % columns * Cell + Cell / 2), Math.Min(shape.Height - 1, cell / columns * Cell + Cell / 2)).Alpha;

    /// <summary>Row by row from the top. What comes back counts as done again; colours of another sheet change nothing.</summary>
    public SKColor[] Colors
    {
        get => isGone ? [] : pixels.Pixels;
        set
        {
            if (isGone || value.Length != pixels.Width * pixels.Height) return;
            using var kept = new SKBitmap(new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul)) { Pixels = value };
            using var replace = new SKPaint { BlendMode = SKBlendMode.Src };
            canvas.DrawBitmap(kept, 0, 0, SKSamplingOptions.Default, replace);
            Dirty = new(0, 0, pixels.Width, pixels.Height);
            for (int i = 0; i < done.Length; i++) done[i] = wanted[i] && (SolidityOf(pixels, i) > 0) == comesToLight;
            doneCount = done.Count(d => d);
        }
    }

    /// <summary>The whole picture, or nothing.</summary>
    public void Fill(bool visible)
    {
        if (isGone) return;
        canvas.Clear();
        if (visible && picture is not null) canvas.DrawImage(picture, -Rasters.Margin, -Rasters.Margin, SKSamplingOptions.Default);
        Dirty = new(0, 0, pixels.Width, pixels.Height);
    }

    /// <summary>The same by a share of what is missing.</summary>
    public void Approach(bool visible, float share)
    {
        if (isGone) return;
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * share)), BlendMode = SKBlendMode.DstOut };
        canvas.DrawPaint(paint);
        paint.BlendMode = SKBlendMode.Plus;
        if (visible && picture is not null) canvas.DrawImage(picture, -Rasters.Margin, -Rasters.Margin, SKSamplingOptions.Default, paint);
        Dirty = new(0, 0, pixels.Width, pixels.Height);
    }

    public void CountAllAsDone()
    {
        Array.Copy(wanted, done, done.Length);
        doneCount = wantedCount;
    }

    /// <summary>The picture itself as paint.</summary>
    public SKShader? PictureShader => isGone ? null : picture?.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, SKMatrix.CreateTranslation(-Rasters.Margin, -Rasters.Margin));

    /// <summary>Draws within the reach of a stroke, which counts as work done unless it only adorns another one.</summary>
    public void Change(Vector2 a, Vector2 b, float width, Action<SKCanvas> draw, bool counts = true)
    {
        if (isGone) return;
        var low = Vector2.Min(a, b) - new Vector2(width / 2 + 2);
        var high = Vector2.Max(a, b) + new Vector2(width / 2 + 2);
        var touched = SKRectI.Intersect(new((int)low.X, (int)low.Y, (int)high.X + 1, (int)high.Y + 1), new(0, 0, pixels.Width, pixels.Height));
        if (touched.Width <= 0 || touched.Height <= 0) return;      // one that only touches the edge has no pixels, but counts as not empty
        canvas.Save();
        canvas.ClipRect(touched);
        draw(canvas);
        canvas.Restore();
        Dirty = Dirty.IsEmpty ? touched : SKRectI.Union(Dirty, touched);
        if (counts) CountDone(a, b, width / 2, touched);
    }

    void CountDone(Vector2 a, Vector2 b, float reach, SKRectI touched)
    {
        var way = b - a;
        for (int y = touched.Top / Cell; y <= (touched.Bottom - 1) / Cell; y++)
            for (int x = touched.Left / Cell; x <= (touched.Right - 1) / Cell; x++)
            {
                int i = y * columns + x;
                if (done[i] || !wanted[i]) continue;
                var cell = new Vector2(x + 0.5f, y + 0.5f) * Cell;
                float along = way == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(cell - a, way) / way.LengthSquared(), 0, 1);
                if (Vector2.Distance(cell, a + way * along) > reach) continue;
                done[i] = true;
                doneCount++;
            }
    }

    /// <summary>Whoever still rubs on it after that changes nothing.</summary>
    public void Dispose()
    {
        isGone = true;
        canvas.Dispose();
        pixels.Dispose();
        picture?.Dispose();
    }
}

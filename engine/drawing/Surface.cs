using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>
/// A sheet that a child's hand changes: dirt that is wiped off, a picture that is uncovered, or paint and stamps. It keeps
/// count of how much is done. Strokes are given in points of the scene.
/// </summary>
public sealed class Surface : Renderer
{
    const float Detail = View.PixelsPerUnit;
    const int Cell = 12;

    readonly Picture? picture;
    readonly Vector2 size;
    readonly SKBitmap pixels;
    readonly SKCanvas canvas;
    readonly SKImage? whole;
    readonly bool[] wanted, done;
    readonly int columns, rows;
    readonly Rect area;
    int wantedCount, doneCount;
    SKRectI dirty;
    SKSurface? shown;

    /// <summary>A picture that can be wiped off, or one that is hidden at first and uncovered by strokes.</summary>
    public Surface(Picture picture, bool hidden = false) : this(picture.Area)
    {
        this.picture = picture;
        whole = ((IRasterSource)picture).Rasterise(Detail);
        if (!hidden) canvas.DrawImage(whole, -Rasters.Margin, -Rasters.Margin, SKSamplingOptions.Default);
        using var shape = SKBitmap.FromImage(whole);
        for (int i = 0; i < wanted.Length; i++)
            wanted[i] = shape.GetPixel(Math.Min(shape.Width - 1, i % columns * Cell + Cell / 2), Math.Min(shape.Height - 1, i / columns * Cell + Cell / 2)).Alpha > 127;
        wantedCount = wanted.Count(w => w);
    }

    /// <summary>An empty sheet to paint on.</summary>
    public Surface(float width, float height) : this(Rect.Around(Vector2.Zero, new(width, height)))
    {
        Array.Fill(wanted, true);
        wantedCount = wanted.Length;
    }

    Surface(Rect area)
    {
        (this.area, size) = (area, area.Size);
        pixels = new((int)MathF.Ceiling(size.X * Detail), (int)MathF.Ceiling(size.Y * Detail), SKColorType.Rgba8888, SKAlphaType.Premul);
        pixels.Erase(SKColors.Transparent);
        canvas = new(pixels);
        (columns, rows) = ((pixels.Width + Cell - 1) / Cell, (pixels.Height + Cell - 1) / Cell);
        (wanted, done) = (new bool[columns * rows], new bool[columns * rows]);
        dirty = new(0, 0, pixels.Width, pixels.Height);
    }

    /// <summary>Paint stays within the shape of this picture, which lies on the same spot.</summary>
    public Picture? Stencil { get; init; }

    /// <summary>How much of the picture, or of the sheet, the strokes have reached: 0 to 1.</summary>
    public float Done => wantedCount == 0 ? 1 : doneCount / (float)wantedCount;

    public override Rect Area => area;

    // ---- strokes

    /// <summary>Wipes the picture off along a stroke.</summary>
    public void Erase(Vector2 from, Vector2 to, float width) => Stroke(from, to, width, new() { BlendMode = SKBlendMode.DstOut });

    /// <summary>Lets the picture appear along a stroke.</summary>
    public void Uncover(Vector2 from, Vector2 to, float width) =>
        Stroke(from, to, width, new() { Shader = whole?.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, SKMatrix.CreateTranslation(-Rasters.Margin, -Rasters.Margin)), BlendMode = SKBlendMode.SrcOver });

    /// <summary>Paints along a stroke.</summary>
    public void Paint(Vector2 from, Vector2 to, float width, Color color) => Stroke(from, to, width, new() { Color = color.ToSkia() });

    /// <summary>Puts a picture down again and again along a stroke, this far apart.</summary>
    public void Stamp(Picture stamp, Vector2 from, Vector2 to, float distance = 0.3f, float scale = 1, float turn = 0)
    {
        int steps = Math.Max(1, (int)(Vector2.Distance(from, to) / distance));
        float reach = Math.Max(stamp.Size.X, stamp.Size.Y) * scale;
        using var image = ((IRasterSource)stamp).Rasterise(Detail * scale);
        Change(ToPixels(from), ToPixels(to), reach * Detail, () =>
        {
            for (int i = 1; i <= steps; i++)
            {
                var at = ToPixels(Vector2.Lerp(from, to, i / (float)steps));
                canvas.Save();
                canvas.Translate(at.X, at.Y);
                canvas.RotateDegrees(-turn);
                canvas.DrawImage(image, stamp.Area.X * scale * Detail - Rasters.Margin, -stamp.Area.Top * scale * Detail - Rasters.Margin, SKSamplingOptions.Default);
                canvas.Restore();
            }
        });
    }

    /// <summary>Brings the work to its end at once: the picture is wiped off or wholly there.</summary>
    public void Finish(bool visible)
    {
        canvas.Clear();
        if (visible && whole is not null) canvas.DrawImage(whole, -Rasters.Margin, -Rasters.Margin, SKSamplingOptions.Default);
        Array.Copy(wanted, done, done.Length);
        doneCount = wantedCount;
        dirty = new(0, 0, pixels.Width, pixels.Height);
    }

    /// <summary>As it was at the start.</summary>
    public void Reset(bool visible)
    {
        Finish(visible);
        Array.Clear(done);
        doneCount = 0;
    }

    void Stroke(Vector2 from, Vector2 to, float width, SKPaint paint)
    {
        using (paint)
        {
            (paint.IsAntialias, paint.Style, paint.StrokeCap, paint.StrokeWidth) = (true, SKPaintStyle.Stroke, SKStrokeCap.Round, width * Detail);
            // A line without length has no ends in some drawing modes.
            Vector2 a = ToPixels(from), b = ToPixels(to) + new Vector2(0.01f, 0);
            Change(a, b, width * Detail, () => canvas.DrawLine(a.ToSkia(), b.ToSkia(), paint));
        }
    }

    void Change(Vector2 a, Vector2 b, float width, Action draw)
    {
        var low = Vector2.Min(a, b) - new Vector2(width / 2 + 2);
        var high = Vector2.Max(a, b) + new Vector2(width / 2 + 2);
        var touched = SKRectI.Intersect(new((int)low.X, (int)low.Y, (int)high.X + 1, (int)high.Y + 1), new(0, 0, pixels.Width, pixels.Height));
        if (touched.IsEmpty) return;
        canvas.Save();
        canvas.ClipRect(touched);
        if (Stencil is null) draw();
        else DrawWithin(Stencil, draw);
        canvas.Restore();
        dirty = dirty.IsEmpty ? touched : SKRectI.Union(dirty, touched);
        CountDone(a, b, width / 2, touched);
    }

    SKImage? stencil;
    void DrawWithin(Picture shape, Action draw)
    {
        stencil ??= ((IRasterSource)shape).Rasterise(Detail);
        using var inside = new SKPaint { BlendMode = SKBlendMode.DstIn };
        canvas.SaveLayer();
        draw();
        canvas.SaveLayer(inside);
        canvas.DrawImage(stencil, (shape.Area.X - area.X) * Detail - Rasters.Margin, (area.Top - shape.Area.Top) * Detail - Rasters.Margin, SKSamplingOptions.Default);
        canvas.Restore();
        canvas.Restore();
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

    Vector2 ToPixels(Vector2 inScene)
    {
        var p = Node.ToLocal(inScene);
        return new Vector2(p.X - area.X, area.Top - p.Y) * Detail;
    }

    // ---- showing

    protected internal override void Draw(Painter painter)
    {
        var rasters = painter.Rasters!;
        var target = painter.Canvas;
        target.Translate(area.X, area.Top);
        target.Scale(1 / Detail, -1 / Detail);
        var paint = painter.Paint(Color.White);
        if (rasters.OpenSheet is null)
        {
            using var image = SKImage.FromPixels(pixels.PeekPixels());
            target.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), paint);
            return;
        }
        shown ??= rasters.OpenSheet(pixels.Info);
        if (!dirty.IsEmpty) Upload(shown);
        target.DrawSurface(shown, 0, 0, paint);
    }

    void Upload(SKSurface to)
    {
        using var all = pixels.PeekPixels();
        using var part = all.ExtractSubset(dirty);
        using var image = SKImage.FromPixels(part);
        using var replace = new SKPaint { BlendMode = SKBlendMode.Src };
        to.Canvas.DrawImage(image, dirty.Left, dirty.Top, SKSamplingOptions.Default, replace);
        dirty = SKRectI.Empty;
    }

    protected override void OnCreate() => picture?.Report();

    protected override void OnDestroy()
    {
        shown?.Dispose();
        canvas.Dispose();
        pixels.Dispose();
        whole?.Dispose();
        stencil?.Dispose();
    }
}

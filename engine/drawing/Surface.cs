using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>
/// A sheet that a child's hand changes: dirt that is wiped off, a picture that is uncovered, or paint and stamps. It keeps
/// count of how much is done. Strokes are given in points of the scene and are as wide there as they say, however large the sheet is shown.
/// </summary>
public sealed class Surface : Renderer
{
    const float Smallest = 0.01f;
    readonly Picture? picture;
    readonly Rect area;
    readonly bool isHidden;
    Task<Sheet>? making;
    SKSurface? shown;
    (Picture Picture, float Scale, SKImage Image)? lastBrush;
    Trace trace;

    /// <summary>A picture that can be wiped off, or one that is hidden at first and uncovered by strokes.</summary>
    public Surface(Picture picture, bool hidden = false) => (this.picture, area, isHidden) = (picture, picture.Area, hidden);

    /// <summary>An empty sheet to paint on.</summary>
    public Surface(float width, float height) => area = Rect.Around(Vector2.Zero, new(width, height));

    /// <summary>How much of the picture, or of the sheet, the strokes have reached: 0 to 1.</summary>
    public float Done => Sheet.Done;

    /// <summary>A point of the scene that strokes have not reached yet; none when all is done.</summary>
    public Vector2? Left => Sheet.Left is { } p ? Node.ToWorld(new(area.X + p.X / Sheet.Detail, area.Top - p.Y / Sheet.Detail)) : null;

    public override Rect Area => area;

    /// <summary>What is seen on it, 100 points a unit, row by row from the upper left: to be kept, and brought back onto a sheet of the same size.</summary>
    public IReadOnlyList<Color> Colors
    {
        get => Array.ConvertAll(Sheet.Colors, c => new Color(c.Red / 255f, c.Green / 255f, c.Blue / 255f, c.Alpha / 255f));
        set => Sheet.Colors = [.. value.Select(c => c.ToSkia())];
    }

    /// <summary>Made off the main thread; whoever needs it first waits for it.</summary>
    Sheet Sheet => (making ??= Make()).GetAwaiter().GetResult();
    Task<Sheet> Make() => Task.Run(() => new Sheet(area, picture, isHidden));

    // ---- strokes

    // With a brush, a drawing whose shape counts, a stroke has tufts, curls or bubbles along its edges. Otherwise they are straight.

    /// <summary>Wipes the picture off along a stroke.</summary>
    public void Erase(Vector2 from, Vector2 to, float width, Picture? brush = null) => Stroke(from, to, width, brush, new() { BlendMode = SKBlendMode.DstOut });

    /// <summary>Lets the picture appear along a stroke.</summary>
    public void Uncover(Vector2 from, Vector2 to, float width, Picture? brush = null) => Stroke(from, to, width, brush, new() { Shader = Sheet.PictureShader });

    /// <summary>Paints along a stroke.</summary>
    public void Paint(Vector2 from, Vector2 to, float width, Color color, Picture? brush = null) => Stroke(from, to, width, brush, new() { Color = color.ToSkia() });

    /// <summary>Paints along a stroke, but only where nothing has been painted yet.</summary>
    public void PaintBelow(Vector2 from, Vector2 to, float width, Color color) => Stroke(from, to, width, null, new() { Color = color.ToSkia(), BlendMode = SKBlendMode.DstOver });

    SKImage PixelsOf(Picture brush, float scale)
    {
        if (lastBrush is { } last && last.Picture == brush && last.Scale == scale) return last.Image;
        lastBrush?.Image.Dispose();
        lastBrush = (brush, scale, ((IRasterSource)brush).Rasterise(scale));
        return lastBrush.Value.Image;
    }

    /// <summary>Brings the work to its end: the picture is wiped off or wholly there. That counts at once, even if it is seen only bit by bit.</summary>
    public void Finish(bool visible, float seconds = 0)
    {
        Sheet.CountAllAsDone();
        if (seconds == 0)
        {
            Sheet.Fill(visible);
            return;
        }
        float before = 0;
        Node.Value(0, 1, seconds, now =>
        {
            if (now < 1) Sheet.Approach(visible, (now - before) / (1 - before));
            else Sheet.Fill(visible);
            before = now;
        }, this);
    }

    void Stroke(Vector2 from, Vector2 to, float width, Picture? brush, SKPaint paint)
    {
        const float Core = 0.6f;
        width *= PixelsPerUnit;
        using (paint)
        {
            (paint.IsAntialias, paint.Style, paint.StrokeCap, paint.StrokeWidth) = (true, SKPaintStyle.Stroke, SKStrokeCap.Round, brush is null ? width : width * Core);
            // A line without length has no ends in some drawing modes.
            Vector2 a = ToPixels(from), b = ToPixels(to);
            Sheet.Change(a, b, width, canvas => canvas.DrawLine(a.X, a.Y, b.X + 0.01f, b.Y, paint));
            if (brush is not null && !Node.IsDestroyed) Print(brush, a, b, width, paint);
        }
    }

    /// <summary>Where a stroke with a brush has come to, where its last print lies, how far it has come since then, and how many there are.</summary>
    readonly record struct Trace(Vector2 End, Vector2 Print, float Since, int Count);

    /// <summary>Prints of the brush along both edges of a stroke: evenly apart, however slowly the hand moves, in its direction, every other one mirrored.</summary>
    void Print(Picture brush, Vector2 from, Vector2 to, float width, SKPaint paint)
    {
        float apart = 0.75f * width, way = Vector2.Distance(from, to);
        if (trace.End != from) trace = trace with { Print = from, Since = apart / 2 };
        var image = PixelsOf(brush, width / brush.Size.Y);
        using var ink = paint.Shader ?? SKShader.CreateColor(paint.Color);
        float next = apart - trace.Since;
        for (; next <= way; next += apart)
        {
            var place = Vector2.Lerp(from, to, next / way);
            var ahead = place - trace.Print;
            var matrix = Matrix3x2.CreateTranslation(image.Width / -2f, image.Height / -2f) * Matrix3x2.CreateScale(1, trace.Count % 2 == 0 ? 1 : -1)
                * Matrix3x2.CreateRotation(MathF.Atan2(ahead.Y, ahead.X)) * Matrix3x2.CreateTranslation(place);
            using var shape = image.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, new SKSamplingOptions(SKFilterMode.Linear), matrix.ToSkia());
            using var print = SKShader.CreateCompose(shape, ink, SKBlendMode.SrcIn);
            paint.Shader = print;
            Sheet.Change(place, place, Math.Max(image.Width, image.Height), canvas => canvas.DrawPaint(paint), counts: false);
            trace = trace with { Print = place, Count = trace.Count + 1 };
        }
        trace = trace with { End = to, Since = way - (next - apart) };
    }

    /// <summary>Pixels of the sheet for a unit of the scene.</summary>
    float PixelsPerUnit => Sheet.Detail / Math.Max(Node.World.Growth(), Smallest);

    Vector2 ToPixels(Vector2 inScene)
    {
        var p = Node.ToLocal(inScene);
        return new Vector2(p.X - area.X, area.Top - p.Y) * Sheet.Detail;
    }

    // ---- showing

    protected internal override void Draw(Painter painter)
    {
        if (painter.IsOnPixels) { DrawPixels(painter); return; }
        var canvas = painter.Canvas;
        canvas.Translate(area.X, area.Top);
        canvas.Scale(1 / Sheet.Detail, -1 / Sheet.Detail);
        var paint = painter.Paint(Color.White);
        shown ??= painter.Rasters!.OpenSheet(Sheet.Info);
        if (!Sheet.Dirty.IsEmpty) Upload(shown);
        canvas.DrawSurface(shown, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    /// <summary>Where the processor draws, it needs no copy of the sheet.</summary>
    void DrawPixels(Painter painter)
    {
        const float Pixel = 1 / Sheet.Detail;
        var all = Sheet.Info.Rect;
        using var image = Sheet.Image(all);
        painter.Piece(image, all, new(Pixel, 0, 0, -Pixel, area.X, area.Top));
    }

    /// <summary>Brings over only what has changed.</summary>
    void Upload(SKSurface to)
    {
        using var image = Sheet.Image(Sheet.Dirty);
        using var replace = new SKPaint { BlendMode = SKBlendMode.Src };
        to.Canvas.DrawImage(image, Sheet.Dirty.Left, Sheet.Dirty.Top, SKSamplingOptions.Default, replace);
        Sheet.Dirty = SKRectI.Empty;
    }

    protected override void OnCreate()
    {
        making ??= Make();
        picture?.Report();
    }

    protected override void OnDestroy()
    {
        shown?.Dispose();
        lastBrush?.Image.Dispose();
        if (making is not null) Sheet.Dispose();
    }
}

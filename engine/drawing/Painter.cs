using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>
/// Draws in the units of the node that is drawn, y up. The node's alpha and the renderer's colour are already in everything
/// one asks for. Images that follow each other are gathered into one call.
/// </summary>
public sealed class Painter : IDisposable
{
    readonly ImageBatch batch;
    readonly SKPaint paint = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
    readonly SKCanvas canvas;
    readonly Matrix3x2 start;
    Matrix3x2 matrix;

    internal Painter(SKCanvas canvas, Rasters? rasters = null)
    {
        this.canvas = canvas;
        Rasters = rasters;
        batch = new(canvas);
        var m = canvas.TotalMatrix;
        start = matrix = new(m.ScaleX, m.SkewY, m.SkewX, m.ScaleY, m.TransX, m.TransY);
    }

    internal Rasters? Rasters { get; }
    internal bool IsFor(SKCanvas other) => canvas == other;
    internal bool IsOnPixels => batch.IsOnPixels;
    internal Pixels? Pixels => batch.Pixels;

    /// <summary>The tint and solidity of what is drawn next.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>From the node's units to the pixels of the screen.</summary>
    public Matrix3x2 Matrix
    {
        get => matrix;
        internal set => matrix = value * start;
    }

    /// <summary>How many settings of the canvas have been put aside; going back takes those up that were left open.</summary>
    internal int Depth
    {
        get => Pixels?.Depth ?? canvas.SaveCount;
        set
        {
            if (Pixels is { } pixels) pixels.Depth = value;
            else canvas.RestoreToCount(value);
        }
    }

    /// <summary>Pixels a unit has here.</summary>
    public float Scale => matrix.Growth();

    /// <summary>The library's own canvas, in the node's units, for what this class has no word for.</summary>
    public SKCanvas Canvas
    {
        get
        {
            batch.Flush();
            var canvas = batch.Canvas;
            canvas.SetMatrix(matrix.ToSkia());
            return canvas;
        }
    }

    /// <summary>Without <see cref="Rasters"/>: what has been drawn already.</summary>
    readonly Dictionary<(Picture, float), SKImage> made = [];

    // ---- pictures

    /// <summary>A picture with its grip at this place.</summary>
    public void Picture(Picture picture, Vector2 at = default, float size = 1, float turn = 0)
    {
        var place = Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(at);
        if (Rasters is not null) { Image(Rasters.Of(picture), picture.Area, place); return; }
        float scale = (place * matrix).Growth();
        if (!made.TryGetValue((picture, scale), out var image)) made[(picture, scale)] = image = ((IRasterSource)picture).Rasterise(scale);
        Image(image, scale, picture.Area, place);
    }

    /// <summary>Anything that can be seen, with its origin at this place, wherever it stands itself.</summary>
    public void Draw(Renderer renderer, Vector2 at, float size = 1)
    {
        var before = (matrix, Color);
        (matrix, Color) = (Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(at) * matrix, renderer.Color);
        renderer.Draw(this);
        (matrix, Color) = before;
    }

    /// <summary>The pixels of a picture, over this rectangle of the node.</summary>
    public void Image(Raster raster, Rect area) => Image(raster.At(Scale), raster.Scale, area, Matrix3x2.Identity);
    public void Image(Raster raster, Rect area, Matrix3x2 place) => Image(raster.At((place * matrix).Growth()), raster.Scale, area, place);

    void Image(SKImage image, float scale, Rect area, Matrix3x2 place)
    {
        float unit = 1 / scale;
        var pixels = new Matrix3x2(unit, 0, 0, -unit, area.X - Rasters.Margin * unit, area.Top + Rasters.Margin * unit);
        batch.Add(image, new SKRect(0, 0, image.Width, image.Height), pixels * place * matrix, Color);
    }

    /// <summary>A piece of a picture, told in the picture's own units, wherever a matrix puts it: stretched, squeezed or bent strip by strip.</summary>
    public void Piece(Picture picture, Rect piece, Matrix3x2 place)
    {
        var raster = Rasters!.Of(picture);
        var (image, area) = (raster.At(Scale), picture.Area);
        float unit = 1 / raster.Scale, left = (piece.X - area.X) / unit + Rasters.Margin, top = (area.Top - piece.Top) / unit + Rasters.Margin;
        Piece(image, new(left, top, left + piece.Width / unit, top + piece.Height / unit), new Matrix3x2(unit, 0, 0, -unit, piece.X, piece.Top) * place);
    }

    /// <summary>A piece of an image, placed by a matrix from its own pixels to the node's units.</summary>
    public void Piece(SKImage image, SKRect piece, Matrix3x2 place) => batch.Add(image, piece, place * matrix, Color);

    // ---- shapes

    public void Circle(Vector2 center, float radius, Color color) => Canvas.DrawCircle(center.X, center.Y, radius, Paint(color));
    public void Ring(Vector2 center, float radius, float width, Color color) => Canvas.DrawCircle(center.X, center.Y, radius, Paint(color, width));
    public void Oval(Rect area, Color color) => Canvas.DrawOval(area.ToSkia(), Paint(color));
    public void Box(Rect area, Color color, float rounding = 0) => Canvas.DrawRoundRect(area.ToSkia(), rounding, rounding, Paint(color));
    public void Frame(Rect area, float width, Color color, float rounding = 0) => Canvas.DrawRoundRect(area.ToSkia(), rounding, rounding, Paint(color, width));

    /// <summary>A part of a ring with round ends, from an angle on, in degrees against the clock; 0 points right.</summary>
    public void Arc(Vector2 center, float radius, float width, float from, float sweep, Color color) =>
        Canvas.DrawArc(Rect.Around(center, new(2 * radius)).ToSkia(), from, sweep, false, Paint(color, width));

    /// <summary>A slice of a disc, from an angle on, in degrees against the clock; 0 points right.</summary>
    public void Slice(Vector2 center, float radius, float from, float sweep, Color color) =>
        Canvas.DrawArc(Rect.Around(center, new(2 * radius)).ToSkia(), from, sweep, true, Paint(color));

    /// <summary>A line with round ends and corners, in dashes if asked for.</summary>
    public void Line(IReadOnlyList<Vector2> points, float width, Color color, float dash = 0)
    {
        using var path = Path(points, false);
        using var dashes = dash > 0 ? SKPathEffect.CreateDash([dash, dash + width], 0) : null;
        var stroke = Paint(color, width);
        stroke.PathEffect = dashes;
        Canvas.DrawPath(path, stroke);
        stroke.PathEffect = null;
    }
    public void Line(Vector2 from, Vector2 to, float width, Color color) => Canvas.DrawLine(from.ToSkia(), to.ToSkia(), Paint(color, width));

    public void Polygon(IReadOnlyList<Vector2> corners, Color color)
    {
        using var path = Path(corners, true);
        Canvas.DrawPath(path, Paint(color));
    }

    static SKPath Path(IReadOnlyList<Vector2> points, bool close)
    {
        using var path = new SKPathBuilder();
        for (int i = 0; i < points.Count; i++) if (i == 0) path.MoveTo(points[i].ToSkia()); else path.LineTo(points[i].ToSkia());
        if (close) path.Close();
        return path.Detach();
    }

    /// <summary>For the library's own canvas: filled, or with a width drawn as a line.</summary>
    public SKPaint Paint(Color color, float width = 0)
    {
        paint.Style = width > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill;
        paint.StrokeWidth = width;
        paint.Color = (color * Color).ToSkia();
        return paint;
    }

    /// <summary>Draws what has been gathered.</summary>
    internal void Flush()
    {
        batch.Flush();
        Pixels?.Flush();
    }

    public void Dispose()
    {
        Flush();
        foreach (var image in made.Values) image.Dispose();
        batch.Dispose();
        paint.Dispose();
    }
}

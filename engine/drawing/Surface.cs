using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>
/// A sheet that a child's hand changes: dirt that is wiped off, a picture that is uncovered, or paint and stamps. It keeps
/// count of how much is done. Strokes are given in points of the scene.
/// </summary>
public sealed class Surface : Renderer
{
    readonly Picture? picture;
    readonly Rect area;
    readonly bool isHidden;
    Task<Sheet>? making;
    SKSurface? shown;
    (Picture Picture, float Scale, SKImage Image)? lastStamp;

    /// <summary>A picture that can be wiped off, or one that is hidden at first and uncovered by strokes.</summary>
    public Surface(Picture picture, bool hidden = false) => (this.picture, area, isHidden) = (picture, picture.Area, hidden);

    /// <summary>An empty sheet to paint on.</summary>
    public Surface(float width, float height) => area = Rect.Around(Vector2.Zero, new(width, height));

    /// <summary>Paint stays within the shape of this picture, which lies on the same spot.</summary>
    public Picture? Stencil { get; init; }

    /// <summary>How much of the picture, or of the sheet, the strokes have reached: 0 to 1.</summary>
    public float Done => Sheet.Done;

    /// <summary>A point of the scene that strokes have not reached yet; none when all is done.</summary>
    public Vector2? Left => Sheet.Left is { } p ? Node.ToWorld(new(area.X + p.X / Sheet.Detail, area.Top - p.Y / Sheet.Detail)) : null;

    public override Rect Area => area;

    /// <summary>Made off the main thread; whoever needs it first waits for it.</summary>
    Sheet Sheet => (making ??= Make()).GetAwaiter().GetResult();
    Task<Sheet> Make() => Task.Run(() => new Sheet(area, picture, Stencil, isHidden));

    // ---- strokes

    /// <summary>Wipes the picture off along a stroke.</summary>
    public void Erase(Vector2 from, Vector2 to, float width) => Stroke(from, to, width, new() { BlendMode = SKBlendMode.DstOut });

    /// <summary>Lets the picture appear along a stroke.</summary>
    public void Uncover(Vector2 from, Vector2 to, float width) => Stroke(from, to, width, new() { Shader = Sheet.PictureShader });

    /// <summary>Paints along a stroke.</summary>
    public void Paint(Vector2 from, Vector2 to, float width, Color color) => Stroke(from, to, width, new() { Color = color.ToSkia() });

    /// <summary>Puts a picture down again and again along a stroke, this far apart.</summary>
    public void Stamp(Picture stamp, Vector2 from, Vector2 to, float distance = 0.3f, float scale = 1, float turn = 0)
    {
        const float Detail = Sheet.Detail;
        int steps = Math.Max(1, (int)(Vector2.Distance(from, to) / distance));
        var image = PixelsOf(stamp, Detail * scale);
        var corner = new Vector2(stamp.Area.X, -stamp.Area.Top) * scale * Detail - new Vector2(Rasters.Margin);
        Sheet.Change(ToPixels(from), ToPixels(to), Math.Max(stamp.Size.X, stamp.Size.Y) * scale * Detail, canvas =>
        {
            for (int i = 1; i <= steps; i++)
            {
                var at = ToPixels(Vector2.Lerp(from, to, i / (float)steps));
                canvas.Save();
                canvas.Translate(at.X, at.Y);
                canvas.RotateDegrees(-turn);
                canvas.DrawImage(image, corner.X, corner.Y, new SKSamplingOptions(SKFilterMode.Linear));
                canvas.Restore();
            }
        });
    }

    SKImage PixelsOf(Picture stamp, float scale)
    {
        if (lastStamp is { } last && last.Picture == stamp && last.Scale == scale) return last.Image;
        lastStamp?.Image.Dispose();
        lastStamp = (stamp, scale, ((IRasterSource)stamp).Rasterise(scale));
        return lastStamp.Value.Image;
    }

    /// <summary>Brings the work to its end at once: the picture is wiped off or wholly there.</summary>
    public void Finish(bool visible)
    {
        Sheet.Fill(visible);
        Sheet.CountAll(asDone: true);
    }

    /// <summary>As it was at the start.</summary>
    public void Reset(bool visible)
    {
        Sheet.Fill(visible);
        Sheet.CountAll(asDone: false);
    }

    void Stroke(Vector2 from, Vector2 to, float width, SKPaint paint)
    {
        using (paint)
        {
            (paint.IsAntialias, paint.Style, paint.StrokeCap, paint.StrokeWidth) = (true, SKPaintStyle.Stroke, SKStrokeCap.Round, width * Sheet.Detail);
            // A line without length has no ends in some drawing modes.
            Vector2 a = ToPixels(from), b = ToPixels(to) + new Vector2(0.01f, 0);
            Sheet.Change(a, b, width * Sheet.Detail, canvas => canvas.DrawLine(a.ToSkia(), b.ToSkia(), paint));
        }
    }

    Vector2 ToPixels(Vector2 inScene)
    {
        var p = Node.ToLocal(inScene);
        return new Vector2(p.X - area.X, area.Top - p.Y) * Sheet.Detail;
    }

    // ---- showing

    protected internal override void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        canvas.Translate(area.X, area.Top);
        canvas.Scale(1 / Sheet.Detail, -1 / Sheet.Detail);
        var paint = painter.Paint(Color.White);
        shown ??= painter.Rasters!.OpenSheet(Sheet.Info);
        if (!Sheet.Dirty.IsEmpty) Upload(shown);
        canvas.DrawSurface(shown, 0, 0, paint);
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
        Stencil?.Report();
    }

    protected override void OnDestroy()
    {
        shown?.Dispose();
        lastStamp?.Image.Dispose();
        making?.ContinueWith(made => made.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion | TaskContinuationOptions.ExecuteSynchronously);
    }
}

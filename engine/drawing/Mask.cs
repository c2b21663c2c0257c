using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>A region that other things are shown in, or only outside of.</summary>
public sealed class Mask : Component
{
    readonly SKPath path;

    Mask(Action<SKPathBuilder> draw)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        path = builder.Detach();
    }

    public static Mask Circle(float radius) => new(p => p.AddCircle(0, 0, radius));
    public static Mask Oval(float width, float height) => new(p => p.AddOval(Rect.Around(Vector2.Zero, new(width, height)).ToSkia()));
    /// <summary>All that lies in one of several circles, as the marks of teeth.</summary>
    public static Mask Circles(params IReadOnlyList<(Vector2 Place, float Radius)> circles) => new(p => { foreach (var (place, radius) in circles) p.AddCircle(place.X, place.Y, radius); });
    public static Mask Box(float width, float height, float rounding = 0) => Box(Rect.Around(Vector2.Zero, new(width, height)), rounding);
    public static Mask Box(Rect area, float rounding = 0) => new(p => p.AddRoundRect(new SKRoundRect(area.ToSkia(), rounding)));
    public static Mask Polygon(params Vector2[] corners) => new(p =>
    {
        p.MoveTo(corners[0].ToSkia());
        foreach (var corner in corners.AsSpan(1)) p.LineTo(corner.ToSkia());
        p.Close();
    });

    Matrix3x2 place;
    Underlay? under;

    /// <summary>From here on only what lies inside (or outside) is drawn, until <see cref="End"/>.</summary>
    internal void Begin(Painter painter, bool outside)
    {
        place = painter.Matrix;
        var canvas = painter.Canvas;
        under = painter.Pixels?.Take()?.Keep(path.Bounds, isEdge: !outside);
        if (under is not null) return;
        canvas.Save();
        canvas.ClipPath(path, outside ? SKClipOperation.Difference : SKClipOperation.Intersect, antialias: true);
    }

    internal void End(Painter painter, bool outside)
    {
        var canvas = painter.Canvas;
        if (under is null) canvas.Restore();
        else
        {
            under.PutBack(path, place, inside: outside);
            painter.Pixels!.Release();
        }
    }
}

/// <summary>Short words for masks.</summary>
public static class Masking
{
    public static T ShowIn<T>(this T renderer, Mask? mask) where T : Renderer => Set(renderer, mask, false);
    public static T ShowOutside<T>(this T renderer, Mask? mask) where T : Renderer => Set(renderer, mask, true);

    static T Set<T>(T renderer, Mask? mask, bool outside) where T : Renderer
    {
        (renderer.Mask, renderer.IsOutsideMask) = (mask, outside);
        return renderer;
    }
}

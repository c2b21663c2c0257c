using System.Numerics;
namespace Toybox;

/// <summary>An upright rectangle by its lowest corner and its size.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public static readonly Rect Empty = new(0, 0, 0, 0);
    public static Rect Around(Vector2 center, Vector2 size) => new(center.X - size.X / 2, center.Y - size.Y / 2, size.X, size.Y);

    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public Vector2 Size => new(Width, Height);
    public float Right => X + Width;
    public float Top => Y + Height;
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public bool Contains(Vector2 p) => p.X >= X && p.X <= Right && p.Y >= Y && p.Y <= Top;
    public bool Overlaps(Rect o) => o.X < Right && X < o.Right && o.Y < Top && Y < o.Top;
    public Vector2 Clamp(Vector2 p) => new(Math.Clamp(p.X, X, Math.Max(X, Right)), Math.Clamp(p.Y, Y, Math.Max(Y, Top)));
    public Rect Grow(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    public Rect Join(Rect o)
    {
        if (IsEmpty) return o;
        if (o.IsEmpty) return this;
        float x = Math.Min(X, o.X), y = Math.Min(Y, o.Y);
        return new(x, y, Math.Max(Right, o.Right) - x, Math.Max(Top, o.Top) - y);
    }

    /// <summary>The upright rectangle around this one after a move, turn or size.</summary>
    public Rect Through(Matrix3x2 m)
    {
        Vector2 a = Vector2.Transform(new(X, Y), m), b = Vector2.Transform(new(Right, Y), m),
                c = Vector2.Transform(new(Right, Top), m), d = Vector2.Transform(new(X, Top), m);
        var low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}

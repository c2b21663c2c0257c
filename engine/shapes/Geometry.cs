using System.Numerics;
namespace Toybox;

/// <summary>Ways, points and outlines. Inside an outline all distances are 0; one corner is a point, two are a line.</summary>
public static class Geometry
{
    /// <summary>Where it points, in degrees against the clock from the right: the <see cref="Node.Turn"/> of what is drawn to look to the right.</summary>
    public static float Angle(this Vector2 way) => MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;

    /// <summary>The same way turned by so many degrees against the clock.</summary>
    public static Vector2 Turned(this Vector2 way, float degrees) => Vector2.Transform(way, Matrix3x2.CreateRotation(degrees * MathF.PI / 180));

    public static float Distance(Vector2 point, ReadOnlySpan<Vector2> outline)
    {
        if (outline.Length == 1) return Vector2.Distance(point, outline[0]);
        if (outline.Length > 2 && IsInside(point, outline)) return 0;
        float best = float.MaxValue;
        for (int i = 0, last = outline.Length - 1; i < outline.Length; last = i++) best = Math.Min(best, ToLine(point, outline[last], outline[i]));
        return best;
    }

    /// <summary>Between two outlines, the first one moved by so much.</summary>
    public static float Distance(ReadOnlySpan<Vector2> a, ReadOnlySpan<Vector2> b, Vector2 moved)
    {
        if (a.Length == 1) return Distance(a[0] + moved, b);
        if (b.Length == 1) return Distance(b[0] - moved, a);
        if (Distance(a[0] + moved, b) == 0 || Distance(b[0] - moved, a) == 0) return 0;
        float best = float.MaxValue;
        for (int i = 0, last = a.Length - 1; i < a.Length; last = i++)
            for (int k = 0, end = b.Length - 1; k < b.Length; end = k++)
            {
                Vector2 p = a[last] + moved, q = a[i] + moved, r = b[end], s = b[k];
                if (Cross(p, q, r, s)) return 0;
                best = Math.Min(best, Math.Min(Math.Min(ToLine(p, r, s), ToLine(q, r, s)), Math.Min(ToLine(r, p, q), ToLine(s, p, q))));
            }
        return best;
    }

    static float ToLine(Vector2 point, Vector2 a, Vector2 b)
    {
        var side = b - a;
        float length = side.LengthSquared();
        return Vector2.Distance(point, length == 0 ? a : a + side * Math.Clamp(Vector2.Dot(point - a, side) / length, 0, 1));
    }

    /// <summary>A line from the point to the right crosses the outline an odd number of times.</summary>
    public static bool IsInside(Vector2 p, ReadOnlySpan<Vector2> outline)
    {
        bool inside = false;
        for (int i = 0, last = outline.Length - 1; i < outline.Length; last = i++)
        {
            Vector2 a = outline[i], b = outline[last];
            if (a.Y > p.Y != b.Y > p.Y && p.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }

    static bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d) => Side(a, b, c) * Side(a, b, d) < 0 && Side(c, d, a) * Side(c, d, b) < 0;
    static float Side(Vector2 a, Vector2 b, Vector2 p) => (b.X - a.X) * (p.Y - a.Y) - (b.Y - a.Y) * (p.X - a.X);
}

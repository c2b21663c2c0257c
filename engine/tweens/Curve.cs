using System.Numerics;
namespace Toybox;

/// <summary>A smooth line through points, walked at an even pace.</summary>
public sealed class Curve
{
    const int Samples = 24;
    readonly Vector2[] line;
    readonly float[] reached;

    Curve(IEnumerable<Vector2> points)
    {
        line = points.ToArray();
        reached = new float[line.Length];
        for (int i = 1; i < line.Length; i++) reached[i] = reached[i - 1] + Vector2.Distance(line[i], line[i - 1]);
    }

    public float Length => reached[^1];

    /// <summary>The points the curve is drawn by.</summary>
    public IReadOnlyList<Vector2> Points => line;

    /// <summary>Bends softly through every point.</summary>
    public static Curve Through(params Vector2[] points)
    {
        if (points.Length < 3) return Straight(points);
        var line = new List<Vector2> { points[0] };
        for (int i = 0; i + 1 < points.Length; i++)
        {
            Vector2 a = points[Math.Max(0, i - 1)], b = points[i], c = points[i + 1], d = points[Math.Min(points.Length - 1, i + 2)];
            for (int k = 1; k <= Samples; k++)
            {
                float t = k / (float)Samples, t2 = t * t, t3 = t2 * t;
                line.Add(0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t2 + (3 * b - a - 3 * c + d) * t3));
            }
        }
        return new(line);
    }

    public static Curve Straight(params Vector2[] points) => new(points);

    /// <summary>The point at a share of the whole way, 0 to 1.</summary>
    public Vector2 At(float share)
    {
        if (line.Length == 1) return line[0];
        float way = Math.Clamp(share, 0, 1) * Length;
        int i = Array.BinarySearch(reached, way);
        if (i < 0) i = ~i;
        i = Math.Clamp(i, 1, line.Length - 1);
        float part = reached[i] - reached[i - 1];
        return part <= 0 ? line[i] : Vector2.Lerp(line[i - 1], line[i], (way - reached[i - 1]) / part);
    }
}

using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>Between our values and those of the drawing library.</summary>
static class Skia
{
    public static SKColor ToSkia(this Color c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));
    static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
    public static SKPoint ToSkia(this Vector2 v) => new(v.X, v.Y);
    public static SKRect ToSkia(this Rect r) => new(r.X, r.Y, r.Right, r.Top);
    public static SKMatrix ToSkia(this Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    /// <summary>The pixels that an area reaches within a clip, however far it goes beyond; none if it lies nowhere.</summary>
    public static SKRectI Within(this SKRect area, SKRectI clip) => SKRectI.Ceiling(SKRect.Intersect(area, clip), outwards: true);

    /// <summary>How much a length grows on the average.</summary>
    public static float Growth(this Matrix3x2 m) => MathF.Sqrt(MathF.Abs(m.GetDeterminant()));
}

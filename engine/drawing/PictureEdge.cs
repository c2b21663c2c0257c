using System.Numerics;
using SkiaSharp;
namespace Toybox;

public static class PictureEdge
{
    /// <summary>A soft closed line round a picture, this far outside of it: in each direction from its middle the farthest solid point.</summary>
    public static Vector2[] Around(this Picture picture, float away)
    {
        const float Scale = 40;
        const int Points = 48;
        using var image = ((IRasterSource)picture).Rasterise(Scale);
        using var bits = SKBitmap.FromImage(image);
        var (area, far) = (picture.Area, new float[Points]);
        for (int y = 0; y < bits.Height; y++)
            for (int x = 0; x < bits.Width; x++)
            {
                if (bits.GetPixel(x, y).Alpha < 128) continue;
                var p = new Vector2(area.X + (x - Rasters.Margin) / Scale, area.Top - (y - Rasters.Margin) / Scale) - area.Center;
                int i = (int)MathF.Round((MathF.Atan2(p.Y, p.X) / MathF.Tau + 1) * Points) % Points;
                far[i] = Math.Max(far[i], p.Length());
            }
        for (int round = 0; round < 2; round++)
            far = [.. far.Select((f, i) => Math.Max(f, 0.25f * far[(i + Points - 1) % Points] + 0.5f * f + 0.25f * far[(i + 1) % Points]))];
        Vector2[] line = [.. far.Select((f, i) => area.Center + (f + away) * new Vector2(MathF.Cos(i * MathF.Tau / Points), MathF.Sin(i * MathF.Tau / Points)))];
        line = Rounded(Rounded(line));
        return [.. line, line[0]];
    }

    /// <summary>A closed line with all its corners cut off.</summary>
    static Vector2[] Rounded(Vector2[] line) => [.. line.SelectMany((p, i) => new[] { Vector2.Lerp(p, line[(i + 1) % line.Length], 0.25f), Vector2.Lerp(p, line[(i + 1) % line.Length], 0.75f) })];
}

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
        var (area, far) = (picture.Area, new float[Points]);
        foreach (var p in Solid(picture, Scale).Select(p => p - area.Center))
        {
            int i = (int)MathF.Round((MathF.Atan2(p.Y, p.X) / MathF.Tau + 1) * Points) % Points;
            far[i] = Math.Max(far[i], p.Length());
        }
        for (int round = 0; round < 2; round++)
            far = [.. far.Select((f, i) => Math.Max(f, 0.25f * far[(i + Points - 1) % Points] + 0.5f * f + 0.25f * far[(i + 1) % Points]))];
        Vector2[] line = [.. far.Select((f, i) => area.Center + (f + away) * new Vector2(MathF.Cos(i * MathF.Tau / Points), MathF.Sin(i * MathF.Tau / Points)))];
        line = Rounded(Rounded(line));
        return [.. line, line[0]];
    }

    /// <summary>Places on a picture, all over it and as far from each other as they can be. They lie so deep inside its rim; where it is thinner, in its middle.</summary>
    public static Vector2[] Spots(this Picture picture, int count, float deep)
    {
        const float Scale = 11;
        Vector2[] places = [];
        foreach (float share in new[] { 1, 0.5f, 0.2f })
        {
            var wider = places;
            places = [.. wider, .. Solid(picture, Scale, share * deep).Where(p => !wider.Any(w => Vector2.Distance(w, p) < 2 * deep))];
        }
        List<Vector2> spots = [Dice.Pick(places)];
        while (spots.Count < count) spots.Add(places.MaxBy(p => spots.Min(s => Vector2.DistanceSquared(p, s))));
        return [.. spots];
    }

    /// <summary>All points at which something is drawn, also this far to each side of them.</summary>
    static IEnumerable<Vector2> Solid(Picture picture, float scale, float around = 0)
    {
        using var image = ((IRasterSource)picture).Rasterise(scale);
        using var bits = SKBitmap.FromImage(image);
        var area = picture.Area;
        int reach = (int)MathF.Round(around * scale);
        bool IsSolid(int x, int y) => x >= 0 && y >= 0 && x < bits.Width && y < bits.Height && bits.GetPixel(x, y).Alpha >= 128;
        for (int y = 0; y < bits.Height; y++)
            for (int x = 0; x < bits.Width; x++)
                if (IsSolid(x, y) && (reach == 0 || IsSolid(x - reach, y) && IsSolid(x + reach, y) && IsSolid(x, y - reach) && IsSolid(x, y + reach)))
                    yield return new(area.X + (x - Rasters.Margin) / scale, area.Top - (y - Rasters.Margin) / scale);
    }

    /// <summary>A closed line with all its corners cut off.</summary>
    static Vector2[] Rounded(Vector2[] line) => [.. line.SelectMany((p, i) => new[] { Vector2.Lerp(p, line[(i + 1) % line.Length], 0.25f), Vector2.Lerp(p, line[(i + 1) % line.Length], 0.75f) })];
}

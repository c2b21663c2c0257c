using System.Numerics;
using SkiaSharp;
using Svg.Skia;
namespace Toybox;

/// <summary>Pieces of one puppet packed into one image, so that they are drawn in one call.</summary>
sealed class Page(List<Page.Source> sources) : IRasterSource
{
    /// <summary>The SVG text of a piece, with room around the drawing, and the size of both.</summary>
    public sealed record Source(Func<float, string> Text, Vector2 Size);

    /// <param name="Area">The part of the drawing it fills.</param>
    /// <param name="At">Its place on the page.</param>
    public readonly record struct Cut(SKPicture Drawing, SKRect Area, Vector2 At);

    /// <summary>Limbs may reach this far out of the drawing.</summary>
    const float Room = 500;
    const float Gap = 6;

    /// <summary>A spot of plain white: what has only a colour takes it from here.</summary>
    public static readonly Vector2 White = new(10, 10);
    const float WhiteSize = 20;

    readonly Lazy<(Cut[] Cuts, Vector2 Size)> packed = new(() => Pack(sources));

    public Cut[] Cuts => packed.Value.Cuts;
    public Vector2 Size => packed.Value.Size / View.PixelsPerUnit;

    /// <summary>8 MiB: a friend who fills a large screen is drawn a little softer.</summary>
    public int MostPixels => 2 << 20;

    static (Cut[], Vector2) Pack(List<Source> sources)
    {
        var cuts = new Cut[sources.Count];
        Parallel.For(0, cuts.Length, i => cuts[i] = Trim(sources[i]));
        float area = cuts.Sum(c => (c.Area.Width + Gap) * (c.Area.Height + Gap)), widest = Math.Max(cuts.Select(c => c.Area.Width).Append(0).Max() + Gap, WhiteSize + Gap);
        int[] order = [.. Enumerable.Range(0, cuts.Length).OrderByDescending(i => cuts[i].Area.Height)];
        var places = new Vector2[cuts.Length];
        var best = new Vector2(float.MaxValue);
        foreach (float shape in shapes)
        {
            float width = Math.Max(widest, MathF.Sqrt(area) * shape);
            var tried = new Vector2[cuts.Length];
            float height = Stack(cuts, order, width, tried);
            if (width * height >= best.X * best.Y) continue;
            (best, places) = (new(width, height), tried);
        }
        for (int i = 0; i < cuts.Length; i++) cuts[i] = cuts[i] with { At = places[i] };
        return (cuts, best);
    }

    static readonly float[] shapes = [0.8f, 0.9f, 1, 1.05f, 1.1f, 1.2f, 1.3f];

    /// <summary>Lays each piece as high up as it fits below those that lie there already, and returns how far down they reach.</summary>
    static float Stack(Cut[] cuts, int[] order, float width, Vector2[] places)
    {
        var edge = new List<(float X, float Y)> { (0, WhiteSize + Gap), (WhiteSize + Gap, 0) };      // where free space begins, from left to right
        foreach (int i in order)
        {
            var (wide, high) = (cuts[i].Area.Width + Gap, cuts[i].Area.Height + Gap);
            var at = edge.Where(e => e.X + wide <= width + 0.01f).Select(e => (e.X, Y: Free(e.X, e.X + wide))).MinBy(e => e.Y);
            places[i] = new(at.X, at.Y);
            var after = (X: at.X + wide, Y: edge.Last(e => e.X <= at.X + wide).Y);
            edge.RemoveAll(e => e.X >= at.X && e.X <= after.X);
            edge.Add((at.X, at.Y + high));
            if (after.X < width) edge.Add(after);
            edge.Sort();
        }
        return edge.Max(e => e.Y);

        float Free(float from, float to)
        {
            float y = 0;
            for (int k = 0; k < edge.Count; k++) if (edge[k].X < to && (k + 1 == edge.Count || edge[k + 1].X > from)) y = Math.Max(y, edge[k].Y);
            return y;
        }
    }

    /// <summary>Finds what a piece really covers, on a small copy.</summary>
    static Cut Trim(Source source)
    {
        using var svg = new SKSvg();
        svg.FromSvg(source.Text(Room));
        using var recorder = new SKPictureRecorder();
        var size = source.Size + new Vector2(2 * Room);
        var area = Extent.Of(svg.Picture, size.X, size.Y);
        area.Offset(-Room, -Room);
        var copy = recorder.BeginRecording(area);
        copy.Translate(-Room, -Room);
        copy.DrawPicture(svg.Picture);
        return new(recorder.EndRecording(), area, default);
    }

    public SKImage Rasterise(float scale)
    {
        float pixel = scale / View.PixelsPerUnit;
        var size = packed.Value.Size * pixel;
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(size.X) + 1, (int)MathF.Ceiling(size.Y) + 1, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        canvas.Scale(pixel);
        using var white = new SKPaint { Color = SKColors.White };
        canvas.DrawRect(0, 0, WhiteSize, WhiteSize, white);
        foreach (var cut in Cuts)
        {
            canvas.Save();
            canvas.Translate(cut.At.X - cut.Area.Left, cut.At.Y - cut.Area.Top);
            canvas.ClipRect(cut.Area);
            canvas.DrawPicture(cut.Drawing);
            canvas.Restore();
        }
        return surface.Snapshot();
    }
}

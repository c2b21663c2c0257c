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

    static (Cut[], Vector2) Pack(List<Source> sources)
    {
        var cuts = new Cut[sources.Count];
        Parallel.For(0, cuts.Length, i => cuts[i] = Trim(sources[i]));
        float area = cuts.Sum(c => (c.Area.Width + Gap) * (c.Area.Height + Gap));
        float width = Math.Max(cuts.Select(c => c.Area.Width).Append(0).Max() + 2 * Gap, MathF.Sqrt(area) * 1.05f);
        float x = WhiteSize + Gap, y = 0, row = WhiteSize;
        foreach (int i in Enumerable.Range(0, cuts.Length).OrderByDescending(i => cuts[i].Area.Height))
        {
            if (x + cuts[i].Area.Width > width) (x, y, row) = (0, y + row + Gap, 0);
            cuts[i] = cuts[i] with { At = new(x, y) };
            x += cuts[i].Area.Width + Gap;
            row = Math.Max(row, cuts[i].Area.Height);
        }
        return (cuts, new(width, y + row));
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
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(size.X) + 1, (int)MathF.Ceiling(size.Y) + 1, SKColorType.Rgba8888, SKAlphaType.Premul));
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

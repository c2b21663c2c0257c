using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;
namespace Toybox;

/// <summary>
/// Draws images straight into the pixels of a canvas, where the processor does the drawing. The library is quick only with upright
/// ones; turned or tinted, as all parts of a puppet are, they take it four to ten times as long as this. What follows each other is
/// gathered, and drawn by all processors at once, some rows each.
/// </summary>
sealed unsafe class Pixels : IDisposable
{
    /// <summary>What is shown smaller than this is drawn from a smaller copy.</summary>
    const float Small = 0.4f;
    /// <summary>So often a large image must have been drawn at the same place to be copied from then on.</summary>
    const int Rests = 3;
    /// <summary>For fewer pixels than this it is not worth calling the other processors.</summary>
    const int Few = 40_000;
    /// <summary>Whoever begins to draw has put aside the settings of the canvas once at most.</summary>
    const int MostSaved = 2;

    readonly SKCanvas canvas;
    readonly SKPixmap to, from = new();
    readonly List<PixelPiece> pieces = [];
    readonly ConditionalWeakTable<SKImage, SKImage> halves = [];
    readonly ConditionalWeakTable<SKImage, Still> stills = [];
    readonly int depth;

    Pixels(SKCanvas canvas, SKPixmap to) => (this.canvas, this.to, depth) = (canvas, to, canvas.SaveCount);

    /// <summary>Those of a canvas; none where a graphics card draws, or where a layer may lie over them already.</summary>
    public static Pixels? Of(SKCanvas canvas) => canvas.SaveCount <= MostSaved && canvas.Surface?.PeekPixels() is { ColorType: SKColorType.Bgra8888 } pixels ? new(canvas, pixels) : null;

    /// <summary>Whether nothing lies over them, as a layer.</summary>
    public bool AreFree => canvas.SaveCount <= depth + under;

    readonly List<Underlay> underlays = [];
    int under;

    /// <summary>For what is drawn next, until <see cref="Release"/>; none where a layer lies over the pixels.</summary>
    public Underlay? Take()
    {
        if (!AreFree) return null;
        if (under == underlays.Count) underlays.Add(new(canvas, to));
        return underlays[under++];
    }

    /// <summary>The one taken last is not needed any more.</summary>
    public void Release() => under--;

    /// <summary>Draws a piece of an image by the next <see cref="Flush"/>, placed by a matrix from its own pixels to these; false if its pixels cannot be read.</summary>
    public bool Draw(SKImage image, SKRect piece, Matrix3x2 place, SKColor color)
    {
        bool isLarge = piece.Width * piece.Height * MathF.Abs(place.GetDeterminant()) > to.Width * to.Height / 2;
        if (isLarge && color == SKColors.White && !PixelPiece.IsCopied(piece, place) && CopyOf(image, piece, place) is { } copy) (image, piece, place) = (copy, to.Rect, Matrix3x2.Identity);
        for (; place.Growth() < Small && image.Width > 1; place = Matrix3x2.CreateScale(2) * place)
        {
            image = halves.GetValue(image, Half);
            piece = new(piece.Left / 2, piece.Top / 2, piece.Right / 2, piece.Bottom / 2);
        }
        if (!image.PeekPixels(from) || from.ColorType != to.ColorType) return false;
        var drawn = new PixelPiece(image, from, piece, place, color, canvas.DeviceClipBounds);
        if (drawn.Area is { Width: > 0, Height: > 0 }) pieces.Add(drawn);
        return true;
    }

    /// <summary>Draws what has been gathered.</summary>
    public void Flush()
    {
        if (pieces.Count == 0) return;
        int top = to.Height, bottom = 0;
        long all = 0;
        foreach (var piece in pieces) (top, bottom, all) = (Math.Min(top, piece.Area.Top), Math.Max(bottom, piece.Area.Bottom), all + piece.Area.Width * piece.Area.Height);
        if (all < Few) Draw(top, bottom);
        else Rows.Share(top, bottom, Draw);
        pieces.Clear();
    }

    void Draw(int top, int bottom)
    {
        foreach (var piece in pieces) piece.Draw((uint*)to.GetPixels(), to.RowBytes / sizeof(uint), top, bottom);
    }

    /// <summary>Where a large piece of an image lay last, how often, and what was seen of it there.</summary>
    sealed class Still
    {
        public (SKRect Piece, Matrix3x2 Place) Last;
        public int Times;
        public SKImage? Copy;
    }

    /// <summary>What is seen of a large image that rests, as a room that is looked at closely: to copy that costs a quarter.</summary>
    SKImage? CopyOf(SKImage image, SKRect piece, Matrix3x2 place)
    {
        var still = stills.GetOrCreateValue(image);
        if (still.Last != (piece, place))
        {
            if (still.Copy is not null) Flush();
            still.Copy?.Dispose();
            (still.Last, still.Times, still.Copy) = ((piece, place), 0, null);
        }
        if (still.Copy is not null || ++still.Times < Rests) return still.Copy;
        using var surface = SKSurface.Create(to.Info.WithAlphaType(SKAlphaType.Premul));
        using (var pixels = Of(surface.Canvas)!) pixels.Draw(image, piece, place, SKColors.White);
        return still.Copy = surface.Snapshot();
    }

    /// <summary>A copy half as large: what is shown much smaller than it is would flicker.</summary>
    static SKImage Half(SKImage image)
    {
        using var surface = SKSurface.Create(new SKImageInfo((image.Width + 1) / 2, (image.Height + 1) / 2, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.Scale(0.5f);
        surface.Canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
        return surface.Snapshot();
    }

    public void Dispose()
    {
        Flush();
        foreach (var underlay in underlays) underlay.Dispose();
        to.Dispose();
        from.Dispose();
    }
}

using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;
namespace Toybox;

/// <summary>
/// Draws images straight into the pixels of a canvas, where the processor does the drawing. The library is quick only with upright
/// ones; turned or tinted, as all parts of a puppet are, they take it four to ten times as long as this. All that a picture consists of
/// is gathered, and then drawn by all processors at once: each draws some rows of it, from the back to the front.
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

    /// <summary>A piece of an image, or something else that can be done with some rows at a time.</summary>
    readonly record struct Step(SKRectI Area, PixelPiece Piece, Action<SKCanvas, int, int>? Other = null);

    readonly SKCanvas canvas;
    readonly SKPixmap to, from = new();
    readonly List<Step> steps = [];
    readonly SKSurface?[] bands;
    readonly SKPictureRecorder recorder = new();
    readonly List<SKPicture> recorded = [];
    readonly ConditionalWeakTable<SKImage, SKImage> halves = [];
    readonly ConditionalWeakTable<SKImage, Still> stills = [];
    readonly List<Underlay> underlays = [];
    SKCanvas? shapes;
    int under;

    Pixels(SKCanvas canvas, SKPixmap to) => (this.canvas, this.to, bands) = (canvas, to, new SKSurface[to.Height / Rows.Band + 1]);

    /// <summary>Those of a canvas; none where a graphics card draws, or where a layer may lie over them already.</summary>
    public static Pixels? Of(SKCanvas canvas) => canvas.SaveCount <= MostSaved && canvas.Surface?.PeekPixels() is { ColorType: SKColorType.Bgra8888 } pixels ? new(canvas, pixels) : null;

    /// <summary>For all that the library draws; it is written down, and drawn in its turn.</summary>
    public SKCanvas Canvas => shapes ??= recorder.BeginRecording(Clip, useRTree: true);

    /// <summary>How many settings of this canvas have been put aside.</summary>
    public int Depth { get => shapes?.SaveCount ?? 1; set => shapes?.RestoreToCount(value); }

    /// <summary>Nothing is drawn beyond it.</summary>
    public SKRectI Clip => Edge ?? canvas.DeviceClipBounds;

    /// <summary>A narrower clip than that of the canvas.</summary>
    public SKRectI? Edge
    {
        get;
        set
        {
            EndShapes();
            field = value;
        }
    }

    /// <summary>For what is drawn next, until <see cref="Release"/>; none where a layer lies over the pixels.</summary>
    public Underlay? Take()
    {
        if (Depth > 1) return null;
        if (under == underlays.Count) underlays.Add(new(this, to));
        return underlays[under++];
    }

    /// <summary>The one taken last is not needed any more.</summary>
    public void Release() => under--;

    /// <summary>Draws a piece of an image, placed by a matrix from its own pixels to these; false if its pixels cannot be read, or a layer lies over these.</summary>
    public bool Draw(SKImage image, SKRect piece, Matrix3x2 place, SKColor color)
    {
        if (Depth > 1) return false;
        bool isLarge = piece.Width * piece.Height * MathF.Abs(place.GetDeterminant()) > to.Width * to.Height / 2;
        if (isLarge && color == SKColors.White && !PixelPiece.IsCopied(piece, place) && CopyOf(image, piece, place) is { } copy) (image, piece, place) = (copy, to.Rect, Matrix3x2.Identity);
        for (; place.Growth() < Small && image.Width > 1; place = Matrix3x2.CreateScale(2) * place)
        {
            image = halves.GetValue(image, Half);
            piece = new(piece.Left / 2, piece.Top / 2, piece.Right / 2, piece.Bottom / 2);
        }
        if (!image.PeekPixels(from) || from.ColorType != to.ColorType) return false;
        var drawn = new PixelPiece(image, from, piece, place, color, Clip);
        Add(new(drawn.Area, drawn));
        return true;
    }

    /// <summary>Does something with the rows of an area, from its first one up to, but without, its last one.</summary>
    public void Do(SKRectI area, Action<int, int> work) => Add(new(area, default, (_, top, bottom) => work(Math.Max(top, area.Top), Math.Min(bottom, area.Bottom))));

    void Add(Step step)
    {
        EndShapes();
        if (step.Area is { Width: > 0, Height: > 0 }) steps.Add(step);
    }

    /// <summary>What the library has drawn up to now lies below what comes next.</summary>
    void EndShapes()
    {
        if (shapes is null) return;
        shapes = null;
        var picture = recorder.EndRecording();
        recorded.Add(picture);
        var area = SKRect.Inflate(picture.CullRect, 1, 1).Within(Clip);
        Add(new(area, default, (canvas, _, _) =>
        {
            canvas.Save();
            canvas.ResetMatrix();
            canvas.ClipRect(area);
            canvas.DrawPicture(picture);
            canvas.Restore();
        }));
    }

    /// <summary>Draws what has been gathered.</summary>
    public void Flush()
    {
        EndShapes();
        long all = 0;
        foreach (var step in steps) all += step.Area.Width * step.Area.Height;
        try
        {
            if (all < Few) Draw(canvas, 0, to.Height);
            else Rows.Share(0, to.Height, (top, bottom) => Draw(BandAt(top), top, bottom));
        }
        finally
        {
            steps.Clear();
            foreach (var picture in recorded) picture.Dispose();
            recorded.Clear();
            DropCopies(image => image.Handle == 0);
        }
    }

    /// <summary>Copies go with their images. A sheet is a new one in each frame: what is left of it to the garbage collector would grow to a gigabyte.</summary>
    void DropCopies(Predicate<SKImage> isGone)
    {
        foreach (var (image, half) in halves)
            if (isGone(image) && halves.Remove(image)) half.Dispose();
        foreach (var (image, still) in stills)
            if (isGone(image) && stills.Remove(image)) still.Copy?.Dispose();
    }

    /// <summary>A canvas for the rows from here on: only one thread at a time may draw on each.</summary>
    SKCanvas BandAt(int top)
    {
        ref var band = ref bands[top / Rows.Band];
        if (band is not null) return band.Canvas;
        band = SKSurface.Create(to);
        band.Canvas.ClipRect(SKRect.Create(0, top, to.Width, Rows.Band));
        return band.Canvas;
    }

    void Draw(SKCanvas canvas, int top, int bottom)
    {
        var (pixels, length) = ((nint)to.GetPixels(), to.RowBytes / sizeof(uint));
        foreach (ref readonly var step in CollectionsMarshal.AsSpan(steps))
        {
            if (step.Area.Top >= bottom || step.Area.Bottom <= top) continue;
            if (step.Other is { } other) other(canvas, top, bottom);
            else step.Piece.Draw((uint*)pixels, length, top, bottom);
        }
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
        DropCopies(_ => true);
        foreach (var underlay in underlays) underlay.Dispose();
        foreach (var band in bands) band?.Dispose();
        recorder.Dispose();
        to.Dispose();
        from.Dispose();
    }
}

using SkiaSharp;
namespace Toybox;

/// <summary>The pixels of one picture, as large as it is shown.</summary>
public sealed class Raster(Rasters owner, IRasterSource source)
{
    const float Tolerance = 1.2f, LongestSide = 4096, SmallArea = 25, Nothing = 0.25f, Sharpest = 2 * View.PixelsPerUnit;
    const long Large = 4L << 20;
    Task<(SKImage Image, float Scale)>? pending;
    float wanted, asked;
    bool wasNeeded;
    (int Frame, float Scale) shown, before;
    int smallSince, grewAt;

    internal int Age { get; set; }
    internal bool IsPending => pending is not null;
    internal SKImage? Image { get; private set; }

    /// <summary>Pixels a unit has in the image.</summary>
    public float Scale { get; private set; }

    /// <summary>The image, sharp enough for so many pixels a unit. The first time it is made at once; a larger one follows as soon as it is ready.</summary>
    public SKImage At(float scale)
    {
        Age = owner.Present;
        asked = Math.Max(asked, scale);
        if (Image is null && pending is null) Take(Make(scale));
        else if (Image is null)
        {
            Task.WaitAny(pending!);
            Arrive();
        }
        else if (IsTooSmallFor(scale) && pending is null)
        {
            if (owner.Upload is null) Take(Make(scale));
            else if (HasGrown(scale)) Want(scale);
        }
        return Image!;
    }

    /// <summary>
    /// What still grows, or is only neared on the way to another scene, gets no larger image yet: all of them at once would take the
    /// processors from the play. A small one is made as soon as it rests, or goes on throbbing. Told once each time it is shown too small.
    /// </summary>
    bool HasGrown(float scale)
    {
        int frame = owner.Frame;
        if (shown.Frame != frame)
        {
            if (shown.Frame != frame - 1) smallSince = grewAt = frame;
            (before, shown) = (shown, (frame, 0));
        }
        shown.Scale = Math.Max(shown.Scale, scale);       // it may be shown at several sizes
        if (shown.Scale > before.Scale * 1.0005f) grewAt = frame;
        var (rest, longest) = IsSmall ? (6, 12) : (60, 120);
        return frame - grewAt > rest || frame - smallSince > longest;
    }

    /// <summary>Whether it can be shown at once; if not, it is being made from now on.</summary>
    internal bool IsReadyFor(float scale)
    {
        if (Image is null && owner.Upload is not null) Want(scale);
        return pending is null || Image is not null;
    }

    /// <summary>Starts to make it off the main thread, unless it is there and sharp enough.</summary>
    internal void Want(float scale)
    {
        wanted = Math.Max(wanted, scale);
        if (pending is null && (Image is null || IsTooSmallFor(wanted))) Begin(wanted);
    }

    void Begin(float scale)
    {
        if (!source.IsFree) { Take(Make(scale)); return; }
        owner.Expect();
        pending = Task.Run(() => Make(scale));
    }

    /// <summary>A large image that was needed, and no longer is since this was last called, makes room for a smaller one.</summary>
    internal void Shrink()
    {
        float now = Math.Max(asked, owner.Scale);
        asked = 0;
        if (Image is null || pending is not null || BytesOf(Image) < Large) return;
        bool isNeeded = Scale < 2 * now;
        if (isNeeded || !wasNeeded) { wasNeeded = isNeeded; return; }
        wanted = now;
        if (owner.Upload is null) Free();
        else Begin(now);
    }

    internal bool Arrive()
    {
        if (pending is not { IsCompleted: true }) return false;
        var made = pending.IsFaulted ? (NoImage(pending.Exception), wanted) : pending.Result;
        pending = null;
        Take(made);
        Want(wanted);
        return true;
    }

    bool IsTooSmallFor(float scale) => scale > Scale * Tolerance && Fit(scale) > Scale * Tolerance;

    /// <summary>Its size may have to be found out first, which takes time too.</summary>
    (SKImage, float) Make(float scale)
    {
        scale = Fit(scale);
        return (source.Rasterise(scale), scale);
    }

    static SKImage NoImage(Exception why)
    {
        Log.Warn($"a picture could not be drawn: {why.GetBaseException()}");
        return SKImage.Create(new(1, 1, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
    }

    bool IsSmall => source.Size.X * source.Size.Y <= SmallArea;

    internal void Free()
    {
        if (Image is null) return;
        owner.Count(-BytesOf(Image));
        owner.Outgrow(Image);
        Image = null;
        Scale = 0;
    }

    /// <summary>
    /// Small things often grow from nothing, or to their full size: they are made for that at once, large ones for half of it. On the
    /// largest screens everything is a little softer than it could be, so that a scene keeps to its memory.
    /// </summary>
    float Fit(float scale)
    {
        float side = Math.Max(source.Size.X, source.Size.Y);
        bool grows = Image is not null || scale < owner.Scale * Nothing;
        if (grows) scale = Math.Max(scale, IsSmall ? owner.Scale : owner.Scale / 2);
        scale *= Math.Min(1, Sharpest / owner.Scale);
        float most = Math.Min(LongestSide / Math.Max(side, 0.01f), MathF.Sqrt(source.MostPixels / Math.Max(source.Size.X * source.Size.Y, 0.0001f)));
        return Math.Clamp(scale, 8, Math.Max(8, most));
    }

    void Take((SKImage Image, float Scale) made)
    {
        Free();
        (source as Picture)?.Report();
        Image = owner.Upload?.Invoke(made.Image) ?? made.Image;
        if (Image != made.Image) made.Image.Dispose();
        (Scale, wasNeeded) = (made.Scale, false);
        owner.Count(BytesOf(Image));
    }

    static long BytesOf(SKImage image) => 4L * image.Width * image.Height;
}

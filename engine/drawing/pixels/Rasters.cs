using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>What can be turned into pixels ahead of time, on any thread. Equal ones share their pixels.</summary>
public interface IRasterSource
{
    /// <summary>Draws it at so many pixels a unit.</summary>
    SKImage Rasterise(float scale);

    /// <summary>Its size in units, to know what its pixels cost.</summary>
    Vector2 Size { get; }

    /// <summary>How many pixels it may have, however large it is shown.</summary>
    int MostPixels => int.MaxValue;

    /// <summary>Whether any thread can draw it; what a game draws by code may ask the game.</summary>
    bool IsFree => true;
}

/// <summary>The pixels of all pictures on show: made once for the size they are shown at, off the main thread where there is time for it, and freed when their scene has gone.</summary>
public sealed class Rasters : IDisposable
{
    /// <summary>Empty pixels around each image, so that its edges are soft.</summary>
    public const int Margin = 1;
    const long Budget = 150L << 20;
    const int BigPixels = 512 * 512;
    const float ShrinkEvery = 5;

    readonly Dictionary<IRasterSource, Raster> all = [];
    int age;
    float shrunkAt;
    bool warned, holdsOld;

    /// <summary>Turns pixels into what the window draws fastest; a game without a window keeps them as they are.</summary>
    internal Func<SKImage, SKImage>? Upload { get; set; }

    /// <summary>Opens a sheet for what is painted on, where the window draws it fastest.</summary>
    internal Func<SKImageInfo, SKSurface> OpenSheet { get; set; } = SKSurface.Create;

    /// <summary>Whether an image has smaller copies of itself, to be shown small without flicker.</summary>
    internal static bool HasCopies(SKImage image) => image.Width * image.Height <= BigPixels * 4;

    /// <summary>Gives back what the window still keeps of pictures that are gone.</summary>
    internal Action? Tidy { get; set; }

    /// <summary>Pixels a unit has on the screen.</summary>
    public float Scale { get; internal set; } = View.PixelsPerUnit;

    public long Bytes { get; private set; }

    /// <summary>The pixels of a picture; keep them, and ask for the image each time you draw.</summary>
    public Raster Of(IRasterSource source)
    {
        if (!all.TryGetValue(source, out var raster)) all[source] = raster = new(this, source);
        raster.Age = age;
        return raster;
    }

    /// <summary>Has a picture ready before it is seen, at the size it will have.</summary>
    public void Need(IRasterSource source, float size = 1) => Of(source).Want(Math.Abs(size) * Scale);

    /// <summary>Pictures are still being made off the main thread.</summary>
    internal bool IsBusy { get; private set; }

    /// <summary>Takes over what has been made off the main thread, one big image a frame.</summary>
    internal void Advance()
    {
        Frame++;
        if (!IsBusy) return;
        IsBusy = false;
        int pixels = 0;
        foreach (var raster in all.Values)
        {
            if (!raster.IsPending) continue;
            if (pixels < BigPixels && raster.Arrive()) pixels += raster.Image!.Width * raster.Image.Height;
            else IsBusy = true;
        }
    }

    /// <summary>Something is being made.</summary>
    internal void Expect() => IsBusy = true;

    /// <summary>Has all pictures made anew.</summary>
    internal void Renew()
    {
        foreach (var raster in all.Values) raster.Free();
    }

    /// <summary>Gives back what was made for a camera that came near, once it has gone.</summary>
    internal void Shrink()
    {
        if (IsBusy || Clock.Time - shrunkAt < ShrinkEvery) return;
        shrunkAt = Clock.Time;
        foreach (var raster in all.Values) raster.Shrink();
    }

    /// <summary>A scene has gone: from now on its pictures must be asked for again to stay.</summary>
    internal void BeginScene()
    {
        age++;
        holdsOld = true;
    }

    /// <summary>Frees what nobody has asked for since the scene began, once its own pictures are there.</summary>
    internal void FreeOld()
    {
        if (!holdsOld || IsBusy) return;
        holdsOld = false;
        foreach (var (source, raster) in all)
        {
            if (raster.Age == age) continue;
            raster.Free();
            all.Remove(source);
        }
        Count(0);
    }

    internal void Count(long bytes)
    {
        Bytes += bytes;
        if (Bytes <= Budget || warned || holdsOld || !Game.IsRunning) return;
        warned = true;
        Log.Warn($"the pictures of \"{Scenes.Name}\" take more than {Budget >> 20} MiB");
    }

    internal int Present => age;

    /// <summary>Counts the frames.</summary>
    internal int Frame { get; private set; }

    readonly List<SKImage> outgrown = [];

    /// <summary>Keeps an image that was replaced by a larger one until the frame that may still show it has been drawn.</summary>
    internal void Outgrow(SKImage image) => outgrown.Add(image);

    internal void DropOutgrown()
    {
        if (outgrown.Count == 0) return;
        foreach (var image in outgrown) image.Dispose();
        outgrown.Clear();
        Tidy?.Invoke();
    }

    public void Dispose()
    {
        foreach (var raster in all.Values) raster.Free();
        all.Clear();
        DropOutgrown();
    }
}

/// <summary>The pixels of one picture, at the largest size it has been shown at.</summary>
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

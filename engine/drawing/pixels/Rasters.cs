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

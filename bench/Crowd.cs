using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using SkiaSharp;
namespace Bench;

/// <summary>Many sprites that turn, each at its own pace: the same for every painter.</summary>
sealed record Crowd(int Count, int Pixels, bool IsMixed = false)
{
    public const int Width = 1280, Height = 720;
    /// <summary>A sample is the whole time of so many frames: single ones may only queue their work.</summary>
    const int Each = 50;
    const int WarmUp = 60, Frames = 300;
    static readonly string[] names = ["cast/ui/star", "cast/ui/heart", "cast/ui/coin", "cast/ui/gem", "cast/ui/button"];

    public static readonly string[] Painters = ["engine", "SkiaSharp", "Raylib"];
    public static readonly Dictionary<string, Crowd> Sizes = new() { ["big"] = new(250, 160), ["small"] = new(2000, 32), ["big-mixed"] = new(250, 160, true), ["small-mixed"] = new(2000, 32, true) };

    /// <summary>Where a sprite stands in the window, which picture it shows, and how far it turns in a frame.</summary>
    public readonly record struct Place(Vector2 At, int Picture, float Step);

    public IEnumerable<Place> Places()
    {
        var dice = new Random(5);
        for (int i = 0; i < Count; i++) yield return new(new(dice.Next(Width), dice.Next(Height)), IsMixed ? i % names.Length : i * names.Length / Count, 1 + 3 * dice.NextSingle());
    }

    public Picture[] Pictures => [.. names.Select(n => new Picture(n))];

    /// <summary>The pictures as pixels, at the size of this crowd.</summary>
    public SKImage[] Images() => [.. Pictures.Select(p => ((IRasterSource)p).Rasterise(Pixels / p.Size.X))];

    /// <summary>Milliseconds a frame takes, as fast as it can be drawn: the median of some samples.</summary>
    public static string Measure(string painter, Crowd crowd)
    {
        using ICrowdPainter window = painter switch { "engine" => new EnginePainter(crowd), "SkiaSharp" => new SkiaPainter(crowd), _ => new RaylibPainter(crowd) };
        for (int i = 0; i < WarmUp; i++) window.Frame();
        var times = new double[Frames / Each];
        foreach (ref double time in times.AsSpan())
        {
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < Each; i++) window.Frame();
            time = Stopwatch.GetElapsedTime(start).TotalMilliseconds / Each;
        }
        Array.Sort(times);
        return times[times.Length / 2].ToString(CultureInfo.InvariantCulture);
    }
}

interface ICrowdPainter : IDisposable
{
    void Frame();
}

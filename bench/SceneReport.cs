using System.Diagnostics;
namespace Bench;

/// <summary>What a scene costs: in the window, in memory, and when it is played without a window.</summary>
static class SceneReport
{
    const int Frames = 600, Visits = 20, HeadlessSeconds = 60;

    public static void Write(string name)
    {
        using var window = new GameWindow(new Game(new() { HasWindow = true, IsSilent = true }), name) { IsPaced = false };
        var rasters = window.Game.Service<Stage>().Rasters;
        window.Frame();
        double first = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
        double stands = Open(window, name);
        long pictures = rasters.Bytes;

        var times = new double[Frames];
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            window.Frame();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        bytes = (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames;
        Array.Sort(times);
        Console.WriteLine($"{name}: first frame after {first:0} ms, the scene stands after {stands:0} ms, {pictures / 1048576.0:0.0} MiB of pictures");
        Console.WriteLine($"  a frame takes {times[Frames / 2]:0.00} ms, 99 of 100 at most {times[Frames * 99 / 100]:0.00} ms, the worst {times[^1]:0.00} ms; {bytes} bytes allocated a frame");

        for (int i = 0; i < Visits; i++) Open(window, name);
        Console.WriteLine($"  after {Visits} more visits {rasters.Bytes / 1048576.0:0.0} MiB of pictures; without a window {Speed(name):0} times faster than real time");
    }

    static double Open(GameWindow window, string name)
    {
        long start = Stopwatch.GetTimestamp();
        window.Game.Scenes.Open(name, alone: true);
        while (window.Game.Scenes.IsOpening) window.Frame();
        window.Frame();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static double Speed(string name)
    {
        using var play = new Play(new Game()) { AllowsMissing = true };
        play.Go(name);
        long start = Stopwatch.GetTimestamp();
        play.Wait(HeadlessSeconds);
        return HeadlessSeconds / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}

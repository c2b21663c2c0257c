using System.Diagnostics;
namespace Bench;

/// <summary>What a scene costs: in the window, in memory, and when it is played without a window.</summary>
static class SceneReport
{
    const int Frames = 600, Visits = 20, HeadlessSeconds = 60, PacedSeconds = 3;

    public static void Write(string name, GameOptions options)
    {
        using var window = Measured.Window(options);
        var rasters = window.Game.Service<Stage>().Rasters;
        window.Frame();
        double first = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
        double stands = window.Open(name);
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
        Console.WriteLine($"{name} in {window.Screen()}: first frame after {first:0} ms, the scene stands after {stands:0} ms, {pictures / 1048576.0:0.0} MiB of pictures");
        Console.WriteLine($"  a frame takes {times[Frames / 2]:0.00} ms, 99 of 100 at most {times[Frames * 99 / 100]:0.00} ms, the worst {times[^1]:0.00} ms; {bytes} bytes allocated a frame; the last one: step {Measured.Ms(window.Ticks.Step):0.0}, draw {Measured.Ms(window.Ticks.Draw):0.0}, show {Measured.Ms(window.Ticks.Show):0.0}");

        window.IsPaced = true;
        var (drawn, ticks) = (window.Drawn, window.Game.Ticks);
        window.Play(PacedSeconds);
        Console.WriteLine($"  as a child sees it: {(window.Drawn - drawn) / PacedSeconds} pictures a second, time runs at {100 * (window.Game.Ticks - ticks) / Clock.Rate / PacedSeconds} %");
        window.IsPaced = false;
        for (int i = 0; i < Visits; i++) window.Open(name);
        Console.WriteLine($"  after {Visits} more visits {rasters.Bytes / 1048576.0:0.0} MiB of pictures; without a window {Speed(name):0} times faster than real time");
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

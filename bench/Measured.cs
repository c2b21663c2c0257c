using System.Diagnostics;
namespace Bench;

/// <summary>A window whose frames are measured.</summary>
static class Measured
{
    public static GameWindow Window(GameOptions options, bool isSilent = true) => new(new Game(options with { IsSilent = isSilent }), "bench") { IsPaced = false };

    public static double Ms(long ticks) => ticks * 1000.0 / Stopwatch.Frequency;

    /// <summary>Opens a scene and tells after how many milliseconds it stands.</summary>
    public static double Open(this GameWindow window, string name)
    {
        long start = Stopwatch.GetTimestamp();
        window.Game.Scenes.Open(name, alone: true);
        while (window.Game.Scenes.IsOpening)
        {
            window.Frame();
            if (window.IsClosed) Environment.Exit(1);       // somebody has ended the measurement
        }
        window.Frame();
        return Ms(Stopwatch.GetTimestamp() - start);
    }

    public static void Play(this GameWindow window, double seconds)
    {
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < seconds;) window.Frame();
    }

    public static string Screen(this GameWindow window) => $"{window.Game.View.Window.X}x{window.Game.View.Window.Y} {(window.IsOpenGl ? "with" : "without")} OpenGL";
}

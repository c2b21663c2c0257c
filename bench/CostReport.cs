using System.Diagnostics;
namespace Bench;

/// <summary>What is dear to draw in a scene, as the median of some frames; drawn without OpenGL, where each call is done at once.</summary>
static class CostReport
{
    const int Frames = 60, Shown = 12;

    /// <param name="seconds">How long the scene has been played by then, in its own time.</param>
    public static void Write(string name, int seconds, GameOptions options)
    {
        using var window = Measured.Window(options with { IsSoft = true });
        window.Open(name);
        for (int i = 0; i < seconds * Clock.Rate; i++) window.Frame();
        var costs = new Dictionary<string, long[]>();
        var all = new long[Frames];
        int frame = 0;
        long last = 0;
        window.Game.Service<Stage>().Drawn = (renderer, painter) =>
        {
            painter.Flush();
            long now = Stopwatch.GetTimestamp();
            string what = $"{renderer.GetType().Name} \"{renderer.Node.Name}\" {(renderer as Sprite)?.Picture.Name}";
            if (!costs.TryGetValue(what, out long[]? ticks)) costs[what] = ticks = new long[Frames];
            ticks[frame] += now - last;
            last = Stopwatch.GetTimestamp();
        };
        for (; frame < Frames; frame++)
        {
            last = Stopwatch.GetTimestamp();
            window.Frame();
            all[frame] = window.Ticks.Draw;
        }
        Console.WriteLine($"{name} in {window.Screen()}: {Median(all):0.0} ms to draw a frame");
        foreach (var (what, ticks) in costs.OrderByDescending(c => Median(c.Value)).Take(Shown)) Console.WriteLine($"  {Median(ticks),6:0.00} ms {what}");
    }

    static double Median(long[] ticks) => Measured.Ms(ticks.Order().ElementAt(ticks.Length / 2));
}

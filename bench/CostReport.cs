using System.Diagnostics;
namespace Bench;

/// <summary>What is dear to draw in a scene; drawn without OpenGL, where each call is done at once.</summary>
static class CostReport
{
    const int Frames = 60, Shown = 12;
    const double Settled = 2;

    public static void Write(string name, GameOptions options)
    {
        using var window = Measured.Window(options with { IsSoft = true });
        window.Open(name);
        window.Play(Settled);
        var costs = new Dictionary<string, long>();
        long last = 0, all = 0;
        window.Game.Service<Stage>().Drawn = (renderer, painter) =>
        {
            painter.Flush();
            long now = Stopwatch.GetTimestamp();
            string what = $"{renderer.GetType().Name} \"{renderer.Node.Name}\" {(renderer as Sprite)?.Picture.Name}";
            costs[what] = costs.GetValueOrDefault(what) + now - last;
            last = now;
        };
        for (int i = 0; i < Frames; i++)
        {
            last = Stopwatch.GetTimestamp();
            window.Frame();
            all += window.Ticks.Draw;
        }
        Console.WriteLine($"{name} in {window.Screen()}: {Measured.Ms(all) / Frames:0.0} ms to draw a frame");
        foreach (var (what, ticks) in costs.OrderByDescending(c => c.Value).Take(Shown)) Console.WriteLine($"  {Measured.Ms(ticks) / Frames,6:0.00} ms {what}");
    }
}

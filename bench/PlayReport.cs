using System.Diagnostics;
namespace Bench;

/// <summary>A play-through twice in the same window: which frames are long the first time, and which always.</summary>
static class PlayReport
{
    const double Long = 16;
    const int Logo = 2;
    const int Shown = 12;

    public static void Write(string name, GameOptions options)
    {
        using var window = Measured.Window(options, isSilent: false);
        window.Open("1.Logo");      // a child has seen it before it plays
        for (int i = 0; i < Logo * Clock.Rate; i++) window.Frame();
        long last = 0;
        (long Ticks, string What) dearest = default;
        if (options.IsSoft) window.Game.Service<Stage>().Drawn = (renderer, painter) =>
        {
            painter.Flush();
            long now = Stopwatch.GetTimestamp();
            if (now - last > dearest.Ticks) dearest = (now - last, $"{renderer.GetType().Name} \"{renderer.Node.Name}\" {(renderer as Sprite)?.Picture.Name}");
            last = Stopwatch.GetTimestamp();
        };
        foreach (string time in new[] { "first", "second" })
        {
            var frames = new List<(double Ms, double Step, double Draw, double Show, string Scene, float At, string Dearest)>();
            float began = window.Game.Ticks / (float)Clock.Rate;
            var play = new Play(window.Game, () =>
            {
                (last, dearest) = (long.MaxValue, default);
                window.Frame();
                var (step, draw, show) = window.Ticks;
                frames.Add((Measured.Ms(step + draw + show), Measured.Ms(step), Measured.Ms(draw), Measured.Ms(show), Scenes.Name, window.Game.Ticks / (float)Clock.Rate - began,
                    (window.Game.Service<Stage>().Rasters.IsBusy ? " busy" : "") + (dearest.Ticks == 0 ? "" : $"; {Measured.Ms(dearest.Ticks):0} for {dearest.What}")));
            }) { AllowsMissing = true };
            PlayThroughs.Run(name, play);
            var sorted = frames.Select(f => f.Ms).Order().ToArray();
            Console.WriteLine($"\"{name}\" the {time} time in {window.Screen()}: a frame takes {sorted[sorted.Length / 2]:0.0} ms, 99 of 100 at most {sorted[sorted.Length * 99 / 100]:0.0}; {sorted.Count(ms => ms > Long)} of {sorted.Length} take over {Long} ms");
            foreach (var f in frames.OrderByDescending(f => f.Ms).Take(Shown))
                Console.WriteLine($"  {f.At,6:0.0} s {f.Scene,-20} {f.Ms,4:0} ms = step {f.Step:0} + draw {f.Draw:0} + show {f.Show:0}{f.Dearest}");
        }
    }
}

using System.Diagnostics;
namespace Bench;

/// <summary>From scene to scene as a child goes: how much memory is held, and what is left when a game has been left.</summary>
static class Tour
{
    const double Stay = 1.5;

    /// <summary>The scenes of each game, in the order of their names.</summary>
    public static IEnumerable<IEnumerable<string>> Games => Content.Types.Where(t => t.Namespace?.StartsWith("Lumipa.", StringComparison.Ordinal) == true)
        .SelectMany(t => Attribute.GetCustomAttributes(t, typeof(SceneAttribute)), (t, mark) => (Game: t.Assembly, ((SceneAttribute)mark).Name)).GroupBy(s => s.Game, s => s.Name).Select(game => game.Order());

    public static void Write(string[] names, GameOptions options)
    {
        using var window = Measured.Window(options, isSilent: false);
        window.Frame();
        Console.WriteLine($"a tour in {window.Screen()}: MiB held in all, of it by our objects and by pictures");
        double most = 0;
        foreach (string name in names)
        {
            window.Open(name);
            window.Play(Stay);
            using var process = Process.GetCurrentProcess();
            double held = process.WorkingSet64 / 1048576.0;
            most = Math.Max(most, held);
            Console.WriteLine($"  {name,-28} {held,5:0} {GC.GetTotalMemory(false) >> 20,5} {window.Game.Service<Stage>().Rasters.Bytes >> 20,5}");
        }
        Console.WriteLine($"  at most {most:0} MiB");
    }
}

using System.Diagnostics;
using Bench;

// Without arguments: the same crowd drawn by the engine, by its drawing library alone and by a plain peer library, then some
// scenes. With names of scenes: only those. Each measurement runs in a process of its own, so that none warms another up.
const int Rounds = 5;

switch (args)
{
    case ["--ready", .. var names]: Probe.ReadyAll(names.Length > 0 ? names : [.. Scenes.Names]); return;
    case ["--frames", var one]: Probe.Frames(one); return;
    case ["--through", var one]: Probe.PlayThrough(one, 25); return;
    case ["--costs", var one]: Probe.Costs(one); return;
    case ["--endure", var seed, var hours]: Probe.Endure(int.Parse(seed), double.Parse(hours), false); return;
    case ["--endure", var seed, var hours, "window"]: Probe.Endure(int.Parse(seed), double.Parse(hours), true); return;
    case ["--leaks", var rounds, .. var names]: Probe.Leaks(names, int.Parse(rounds)); return;
    case ["--memory", .. var names]: Probe.Memory(names); return;
    case ["--sounds"]: Probe.Sounds_(); return;
    case ["--scan"]:
        var w = System.Diagnostics.Stopwatch.StartNew(); double last = 0;
        void T(string what) { double n = w.Elapsed.TotalMilliseconds; Console.WriteLine($"{what}: {n - last:0} ms"); last = w.Elapsed.TotalMilliseconds; }
        _ = Content.Names.Count(); T("assemblies and resource names"); _ = Content.Types.Count(); T($"{Content.Types.Count()} types"); _ = Scenes.Names.Count(); T("scene attributes"); _ = PlayThroughs.Names.Count(); T("play-throughs (only when asked for)");
        return;
    case ["--saving", var folder]: Probe.Saving(folder); return;
    case ["--crowd", var painter, var size]:
        Console.WriteLine(Crowd.Measure(painter, Crowd.Sizes[size]));
        return;
    case ["--scene", var name]:
        SceneReport.Write(name);
        return;
}

if (args.Length == 0 || args[0] == "crowds")
    foreach (var (name, crowd) in Crowd.Sizes)
    {
        var times = Crowd.Painters.ToDictionary(p => p, _ => new List<double>());
        for (int i = 0; i < Rounds; i++)
            foreach (string painter in Crowd.Painters) times[painter].Add(double.Parse(Run("--crowd", painter, name)));
        double Best(string painter) => times[painter].Min();
        double own = Best(Crowd.Painters[0]);
        Console.WriteLine($"{crowd.Count} sprites of {crowd.Pixels} px{(crowd.IsMixed ? ", mixed" : "")}: " + string.Join(", ", Crowd.Painters.Select(p => $"{p} {Best(p):0.00} ms")) +
            $"; the engine takes {string.Join(" and ", Crowd.Painters.Skip(1).Select(p => $"{own / Best(p):0.00} times {p}"))}");
    }

if (args is ["crowds"]) return;
string[] scenes = args.Length > 0 ? args : [.. new[] { "sandbox", "3.Home" }.Where(Scenes.Has)];
foreach (string scene in scenes) Console.WriteLine(Run("--scene", scene));

static string Run(params string[] arguments)
{
    using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true })!;
    string text = process.StandardOutput.ReadToEnd().TrimEnd();
    process.WaitForExit();
    return process.ExitCode == 0 ? text : throw new InvalidOperationException($"{string.Join(' ', arguments)} failed");
}

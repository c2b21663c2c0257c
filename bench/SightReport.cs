using System.Diagnostics;
using System.Reflection.PortableExecutable;
using Purlo.Module;
namespace Bench;

/// <summary>The first sight of a scene in a program that has shown only its home: how long the picture stands still at most, from the touch that leads there until the child has looked around.</summary>
static class SightReport
{
    const double Logo = 1.5, Home = 2.5, Look = 1.5;
    const int Rounds = 3;

    /// <summary>Of some rounds the middle one counts, each in a program of its own.</summary>
    public static void Write(string[] names, Func<string, string> measure)
    {
        Console.WriteLine(IsCompiledAhead ? "compiled ahead, as what is handed out:" : "each method is compiled when it is first called; what is handed out is quicker:");
        foreach (string name in names) Console.WriteLine(Enumerable.Range(0, Rounds).Select(_ => measure(name)).OrderBy(line => line, StringComparer.Ordinal).ElementAt(Rounds / 2));
    }

    public static void Write(string name, GameOptions options)
    {
        using var window = Measured.Window(options, isSilent: false);
        window.IsPaced = true;
        window.Open("1.Logo");
        window.Play(Logo);
        window.Open("3.Home");
        window.Play(Home);

        var change = new SceneChange { Scene = name, Covered = () => ((Scene)Activator.CreateInstance(SceneKeeper.Known[name])!).Prepare() }.Start();
        long began = Stopwatch.GetTimestamp(), last = began, seen = 0;
        double longest = 0, stands = 0, step = 0;
        string what = "";
        for (int drawn = window.Drawn; seen == 0 || Stopwatch.GetElapsedTime(seen).TotalSeconds < Look;)
        {
            window.Frame();
            step += Measured.Ms(window.Ticks.Step);
            if (stands == 0 && Scenes.Name != "3.Home" && !window.Game.Scenes.IsOpening) stands = Stopwatch.GetElapsedTime(began).TotalSeconds;
            if (seen == 0 && change.IsEnded) seen = Stopwatch.GetTimestamp();
            if (window.Drawn == drawn) continue;        // late: time goes on without a picture
            long now = Stopwatch.GetTimestamp();
            if (Measured.Ms(now - last) > longest)
                (longest, what) = (Measured.Ms(now - last), $"{(stands == 0 ? "behind the cover" : "in sight")}: steps {step:0}, draw {Measured.Ms(window.Ticks.Draw):0}, show {Measured.Ms(window.Ticks.Show):0}");
            (last, drawn, step) = (now, window.Drawn, 0);
        }
        Console.WriteLine($"{name,-30} stands still for {longest,4:0} ms {what}; it is there {stands:0.0} s after the touch");
    }

    /// <summary>Whether this program has its machine code with it.</summary>
    static bool IsCompiledAhead
    {
        get
        {
            using var reader = new PEReader(File.OpenRead(typeof(Game).Assembly.Location));
            return reader.PEHeaders.CorHeader!.ManagedNativeHeaderDirectory.Size > 0;
        }
    }
}

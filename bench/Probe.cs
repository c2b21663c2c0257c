using System.Diagnostics;
using System.Runtime.InteropServices;
namespace Bench;

/// <summary>Own measurements of the judge.</summary>
static partial class Probe
{
    [StructLayout(LayoutKind.Sequential)] struct Spec { public long Seconds, Nanos; }
    [LibraryImport("libc")] private static partial int clock_gettime(int clock, out Spec spec);
    public static double ThreadMs { get { clock_gettime(3, out var s); return s.Seconds * 1000.0 + s.Nanos / 1e6; } }
    public static double ProcessMs { get { clock_gettime(2, out var s); return s.Seconds * 1000.0 + s.Nanos / 1e6; } }
    static double Wall => Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
    public static double Rss { get { using var p = Process.GetCurrentProcess(); return p.WorkingSet64 / 1048576.0; } }
    static double SinceStart { get { using var p = Process.GetCurrentProcess(); return (DateTime.Now - p.StartTime).TotalMilliseconds; } }

    static GameWindow Open(bool silent, string? data = null) => new(new Game(new() { HasWindow = true, IsSilent = silent, DataFolder = data }), "probe") { IsPaced = false };

    static double Ready(GameWindow window, string name, Action<string, double>? tell = null)
    {
        double t = Wall;
        window.Game.Scenes.Open(name, alone: true);
        while (window.Game.Scenes.IsOpening) window.Frame();
        window.Frame();
        return Wall - t;
    }

    /// <summary>Time until each scene stands, first visit in this process and second.</summary>
    public static void ReadyAll(string[] names)
    {
        using var window = Open(false);
        window.Frame();
        Console.WriteLine($"first frame {SinceStart:0} ms after start, cpu {ProcessMs:0} ms, gl {window.IsOpenGl}");
        var rasters = window.Game.Service<Stage>().Rasters;
        foreach (string name in names)
        {
            double cpu = ProcessMs, main = ThreadMs;
            double first = Ready(window, name);
            cpu = ProcessMs - cpu; main = ThreadMs - main;
            long mib = rasters.Bytes >> 20;
            Ready(window, names.Length > 1 && name != "soon" ? "soon" : "1.Logo");
            double cpu2 = ProcessMs;
            double second = Ready(window, name);
            cpu2 = ProcessMs - cpu2;
            Console.WriteLine($"{name,-26} first {first,6:0} ms (cpu {cpu,6:0}, main {main,5:0})  again {second,6:0} ms (cpu {cpu2,6:0})  pictures {mib,4} MiB  rss {Rss:0} MiB");
        }
    }

    /// <summary>A resting scene: what a frame costs.</summary>
    public static void Frames(string name)
    {
        using var window = Open(true);
        window.Frame();
        Ready(window, name);
        for (int i = 0; i < 200; i++) window.Frame();
        const int Batches = 10, Each = 30;
        var rows = new List<(double Wall, double Main, double All)>();
        PerfMeter.Reset();
        long bytes = GC.GetAllocatedBytesForCurrentThread(), total = GC.GetTotalAllocatedBytes();
        int gcs = GC.CollectionCount(0);
        for (int b = 0; b < Batches; b++)
        {
            double w = Wall, m = ThreadMs, a = ProcessMs;
            for (int i = 0; i < Each; i++) window.Frame();
            rows.Add(((Wall - w) / Each, (ThreadMs - m) / Each, (ProcessMs - a) / Each));
        }
        int n = Batches * Each;
        Console.WriteLine($"{name,-16} gl {window.IsOpenGl} {window.Game.View.Window.X}x{window.Game.View.Window.Y}: wall {rows.Min(r => r.Wall):0.0} ms (median {rows.Select(r => r.Wall).Order().ElementAt(Batches / 2):0.0}), main cpu {rows.Min(r => r.Main):0.00}, all cpu {rows.Min(r => r.All):0.0}; step {PerfMeter.Ms(PerfMeter.Step) / n:0.00}, record {PerfMeter.Ms(PerfMeter.Record) / n:0.00}, flush {PerfMeter.Ms(PerfMeter.Flush) / n:0.00}, swap {PerfMeter.Ms(PerfMeter.Swap) / n:0.00}; {(GC.GetAllocatedBytesForCurrentThread() - bytes) / n} B/frame; gc {GC.CollectionCount(0) - gcs}; pictures {window.Game.Service<Stage>().Rasters.Bytes >> 20} MiB, rss {Rss:0}");
        window.IsPaced = true;
        int drawn = window.Drawn; double start = Wall; int steps = 0;
        while (Wall - start < 5000) { window.Frame(); steps++; }
        Console.WriteLine($"{"",-16} paced: {(window.Drawn - drawn) / 5.0:0.0} pictures a second, {steps / 5.0:0.0} steps");
    }

    /// <summary>A whole play in the window: which frames are long, and what was going on.</summary>
    public static void PlayThrough(string name, double limit)
    {
        using var window = Open(false);
        var times = new List<(double Ms, double Cpu, double Step, double Record, double Flush, double Swap, string Scene, float At, int Gc, long Bytes)>();

        var play = new Play(window.Game, () =>
        {
            double w = Wall, c = ThreadMs;
            int gc = GC.CollectionCount(0); long bytes = GC.GetAllocatedBytesForCurrentThread();
            PerfMeter.Reset();
            window.Frame();
            times.Add((Wall - w, ThreadMs - c, PerfMeter.Ms(PerfMeter.Step), PerfMeter.Ms(PerfMeter.Record), PerfMeter.Ms(PerfMeter.Flush), PerfMeter.Ms(PerfMeter.Swap), Scenes.Name, window.Game.Ticks / 60f, GC.CollectionCount(0) - gc, GC.GetAllocatedBytesForCurrentThread() - bytes));
        }) { AllowsMissing = true };
        try
        {
            PlayThroughs.Run(name, play);
            if (Environment.GetEnvironmentVariable("TWICE") is not null)
            {
                void Hitches(string which) => Console.WriteLine($"{which}: {times.Count} frames, over 16 ms of main cpu {times.Skip(2).Count(t => t.Cpu > 16)}, of these mostly in flush {times.Skip(2).Count(t => t.Cpu > 16 && t.Flush > t.Cpu / 2)}, sum {times.Skip(2).Where(t => t.Cpu > 16).Sum(t => t.Cpu):0} ms");
                Hitches("first time"); times.Clear();
                PlayThroughs.Run(name, play);
                Hitches("second time");
            }
        }
        catch (PlayException e) { Console.WriteLine(e.Message); }
        var sorted = times.Select(t => t.Cpu).Order().ToArray();
        var walls = times.Select(t => t.Ms).Order().ToArray();
        Console.WriteLine($"play \"{name}\" gl {window.IsOpenGl} {window.Game.View.Window.X}x{window.Game.View.Window.Y}: {times.Count} frames; wall median {walls[walls.Length / 2]:0.0}, 99% {walls[walls.Length * 99 / 100]:0.0}, worst {walls[^1]:0}; main cpu median {sorted[sorted.Length / 2]:0.0}, 99% {sorted[sorted.Length * 99 / 100]:0.0}, worst {sorted[^1]:0}; bytes/frame {times.Average(t => t.Bytes):0}; gc0 {times.Sum(t => t.Gc)}, gc1 {GC.CollectionCount(1)}, gc2 {GC.CollectionCount(2)}, pauses {GC.GetTotalPauseDuration().TotalMilliseconds:0} ms; frames over {limit} ms of main cpu: {times.Count(t => t.Cpu > limit)}");
        foreach (var group in times.GroupBy(t => t.Scene))
            Console.WriteLine($"  {group.Key,-16} {group.Count(),6} frames, cpu median {group.Select(t => t.Cpu).Order().ElementAt(group.Count() / 2):0.0}, step avg {group.Average(t => t.Step):0.00}, record {group.Average(t => t.Record):0.00}, bytes avg {group.Average(t => t.Bytes):0}");
        foreach (var t in times.OrderByDescending(t => t.Cpu).Take(25))
            Console.WriteLine($"  at {t.At,7:0.00} s in {t.Scene,-16} cpu {t.Cpu,5:0} wall {t.Ms,5:0} = step {t.Step:0} + record {t.Record:0} + flush {t.Flush:0} + swap {t.Swap:0}; {t.Bytes / 1024} KiB gc {t.Gc}");
    }

    /// <summary>Which drawing costs most, on the processor where each call is done at once.</summary>
    public static void Costs(string name)
    {
        using var window = Open(true);
        window.Frame();
        Ready(window, name);
        for (int i = 0; i < 120; i++) window.Frame();
        PerfMeter.Costs = [];
        const int N = 60;
        PerfMeter.Reset();
        double cpu = ThreadMs;
        for (int i = 0; i < N; i++) window.Frame();
        cpu = (ThreadMs - cpu) / N;
        Console.WriteLine($"{name} gl {window.IsOpenGl} {window.Game.View.Window.X}x{window.Game.View.Window.Y}: {cpu:0.0} ms main cpu a frame; step {PerfMeter.Ms(PerfMeter.Step) / N:0.0}, draw {PerfMeter.Ms(PerfMeter.Record) / N:0.0}, show {PerfMeter.Ms(PerfMeter.Swap) / N:0.0}");
        foreach (var (who, (ticks, count)) in PerfMeter.Costs.OrderByDescending(c => c.Value.Ticks).Take(8))
            Console.WriteLine($"   {PerfMeter.Ms(ticks) / N,6:0.00} ms  {count / (double)N,4:0.0}x  {(who.Length > 130 ? who[..130] : who)}");
    }

    /// <summary>Hours of a hand without a plan, from scene to scene.</summary>
    public static void Endure(int seed, double hours, bool drawn)
    {
        var log = new Dictionary<string, int>();
        void Note(string text) { string line = text.Split('\n')[0]; if (line.Length > 260) line = line[..260]; log[line] = log.GetValueOrDefault(line) + 1; if (log[line] == 1) Console.WriteLine("   LOG " + (text.Length > 1500 ? text[..1500] : text)); }
        string data = Path.Combine("/tmp/d-perf", $"endure{seed}{drawn}");
        if (Directory.Exists(data)) Directory.Delete(data, true);
        var options = new GameOptions { Seed = seed, DataFolder = data, Write = Note, HasWindow = drawn || Environment.GetEnvironmentVariable("SOUND") is not null, IsSilent = false };
        GameWindow? window = drawn ? new GameWindow(new Game(options), "endure") { IsPaced = false } : null;
        var game = window?.Game ?? new Game(options);
        bool deep = true; var chance = new Random(seed);
        string scene = ""; int since = 0, longest = 0; string longestAt = ""; int changes = 0, frames = 0;
        var stay = new Dictionary<string, int>();
        var first = new Dictionary<string, (long Heap, long Pictures, double Rss)>();
        var last = new Dictionary<string, (long Heap, long Pictures, double Rss, int Visits)>();
        void Frame()
        {
            if (window is null) game.Step(); else window.Frame();
            frames++;
            if (deep && frames % 30 == 0)
                foreach (var c in game.Shown.Where(c => c.GetType().Name == "CustomUIButton" && c.Node.Name is "back" or "home").ToArray())
                    if (Scenes.Name is not ("3.Home" or "soon" or "05.ContentsSelect" or "farm.Home") && !Scenes.Name.StartsWith("Duvari")) c.Node.Active = false;
            if (frames - since > 25 * 3600) { Note($"STUCK? 25 minutes in {Scenes.Name}; seen: {string.Join(", ", game.Shown.OfType<Shape>().Select(x => x.Node.Name).Distinct().Take(30))}"); Shots.Shot(game, $"/tmp/d-perf/stuck{seed}_{changes}.png"); since = frames; game.Scenes.Open("3.Home"); }
            string now = Scenes.Name;
            stay[now] = stay.GetValueOrDefault(now) + 1;
            if (now == scene) { if (frames - since > longest) (longest, longestAt) = (frames - since, now); return; }
            if (game.Scenes.IsOpening) return;
            scene = now; since = frames; changes++;
            deep = chance.Next(4) > 0;
            long heap = GC.GetTotalMemory(changes % 10 == 0) >> 10, pics = game.Service<Stage>().Rasters.Bytes >> 20;
            first.TryAdd(now, (heap, pics, Rss));
            last[now] = (heap, pics, Rss, last.GetValueOrDefault(now).Visits + 1);
        }
        var play = new Play(game, Frame) { AllowsMissing = true };
        game.Scenes.Open("1.Logo");
        double start = Wall; int rage = seed * 1000, total = (int)(hours * 3600 * 60);
        string[] all = [.. Scenes.Names.Where(n => n is not ("developers" or "sandbox" or "cast" or "hospital visits"))];
        int lastForced = 0, closes = 0;
        var counts = typeof(Play).GetField("frames", System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!;
        while (frames < total)
        {
            counts.SetValue(play, 0);
            try { play.Rage(20, rage++); }
            catch (Exception e) { Note($"THROWN {e}"); game.Scenes.Open("3.Home"); }
            if (game.WantsToClose) { closes++; game.WantsToClose = false; game.Scenes.Open("1.Logo"); }
            // Every five minutes somewhere else, so that all scenes get their share.
            if (frames - lastForced > 12 * 3600) { lastForced = frames; try { game.Scenes.Open(all[chance.Next(all.Length)], alone: true); } catch (Exception e) { Note($"OPEN {e}"); } }
        }
        Console.WriteLine($"seed {seed}: {frames / 216000.0:0.00} h of play in {(Wall - start) / 1000:0} s ({frames / 60.0 / ((Wall - start) / 1000):0}x), cpu {ProcessMs / 1000:0} s; {changes} scenes entered, closed {closes}; longest stay {longest / 60} s in {longestAt}; missing: {string.Join(", ", game.MissingContent)}");
        Console.WriteLine($"  saves {PerfMeter.Saves}, file {PerfMeter.SavedBytes} B, gc pauses {GC.GetTotalPauseDuration().TotalMilliseconds:0} ms, gc2 {GC.CollectionCount(2)}");
        foreach (var (name, f) in first.OrderBy(f => f.Key))
        {
            var l = last[name];
            Console.WriteLine($"  {name,-26} visits {l.Visits,4}  {stay[name] / 60,6} s  heap {f.Heap / 1024.0,6:0.0} -> {l.Heap / 1024.0,6:0.0} MiB  pictures {f.Pictures,4} -> {l.Pictures,4}  rss {f.Rss,5:0} -> {l.Rss,5:0}");
        }
        foreach (var (line, n) in log.OrderByDescending(l => l.Value).Take(30)) Console.WriteLine($"  {n}x {line}");
    }

    /// <summary>The same scene again and again: what stays behind?</summary>
    public static void Leaks(string[] names, int rounds)
    {
        using var window = Open(false);
        window.Frame();
        var rasters = window.Game.Service<Stage>().Rasters;
        for (int r = 0; r <= rounds; r++)
        {
            foreach (string name in names) { Ready(window, name); for (int i = 0; i < 30; i++) window.Frame(); }
            Ready(window, "soon"); for (int i = 0; i < 5; i++) window.Frame();
            long heap = GC.GetTotalMemory(true);
            GC.Collect(); GC.WaitForPendingFinalizers();
            if (r is 0 or 1 or 2 || r % 5 == 0) Console.WriteLine($"round {r,3}: heap {heap / 1048576.0:0.0} MiB, pictures {rasters.Bytes / 1048576.0:0.0} MiB, rss {Rss:0} MiB");
        }
    }

    [LibraryImport("libc")] private static partial int malloc_trim(nint pad);

    /// <summary>A tour of scenes as a child makes it: how much memory is held, by whom.</summary>
    public static void Memory(string[] names)
    {
        using var window = Open(false);
        window.Frame();
        var rasters = window.Game.Service<Stage>().Rasters;
        void Tell(string what)
        {
            var info = GC.GetGCMemoryInfo();
            Console.WriteLine($"{what,-28} heap {GC.GetTotalMemory(false) >> 20,5} MiB, committed {info.TotalCommittedBytes >> 20,5}, pictures {rasters.Bytes >> 20,4}, rss {Rss,5:0} MiB; gc {GC.CollectionCount(0)}/{GC.CollectionCount(1)}/{GC.CollectionCount(2)}");
        }
        Tell("first frame");
        foreach (string name in names) { Ready(window, name); if (Environment.GetEnvironmentVariable("COLLECT") is not null) { double g = Wall; GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, true, true); Console.WriteLine($"    collected in {Wall - g:0} ms"); } double t = Wall; while (Wall - t < 1500) window.Frame(); Tell(name); }
        GC.Collect(); GC.WaitForPendingFinalizers(); GC.Collect();
        Tell("after GC");
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, true, true);
        Tell("after an aggressive GC");
        malloc_trim(0);
        Tell("after malloc_trim");
        Sizes(window.Game);
    }

    /// <summary>What the clips that were made hold.</summary>
    static void Sizes(Game game)
    {
        var flags = System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Public;
        var services = (Dictionary<Type, object>)typeof(Game).GetField("services", flags)!.GetValue(game)!;
        foreach (var (type, shelf) in services.Where(s => s.Key.Name == "Shelf"))
        {
            var clips = type.GetField("Clips", flags)!.GetValue(shelf)!;
            var all = clips switch { Dictionary<string, SoundClip[]> many => many.Values.SelectMany(c => c), Dictionary<string, SoundClip> one => one.Values.AsEnumerable(), _ => [] };
            long bytes = 0, possible = 0; int made = 0, count = 0;
            foreach (var clip in all)
            {
                count++;
                var recording = typeof(SoundClip).GetField("recording", flags)!.GetValue(clip)!;
                var work = (Task<float[][]>?)recording.GetType().GetField("work", flags)!.GetValue(recording);
                possible += (long)(clip.Length * 48000 * 4);
                if (work is { IsCompletedSuccessfully: true }) { made++; bytes += work.Result.Sum(c => 4L * c.Length); }
            }
            Console.WriteLine($"  {type.FullName}: {count} clips, {made} made, {bytes >> 20} MiB held");
        }
    }

    /// <summary>What it costs to make each tune and all effects.</summary>
    public static void Sounds_()
    {
        using var game = new Game();
        foreach (var (name, score) in Purlo.Module.SoundLibrary.Scores)
        {
            long bytes = GC.GetTotalAllocatedBytes(true); double cpu = ProcessMs, wall = Wall;
            var made = new SoundClip(score).Samples;
            Console.WriteLine($"tune {name,-24} {score.Length,5:0.0} s: wall {Wall - wall,6:0} ms, cpu {ProcessMs - cpu,6:0} ms, allocated {(GC.GetTotalAllocatedBytes(true) - bytes) >> 20,5} MiB for {made.Sum(c => 4L * c.Length) >> 20,3} MiB");
        }
        double c0 = ProcessMs; long b0 = GC.GetTotalAllocatedBytes(true); long kept = 0; int n = 0;
        foreach (var (name, recipe) in Purlo.Module.SoundLibrary.Recipes) { kept += new SoundClip(recipe).Samples.Sum(c => 4L * c.Length); n++; }
        Console.WriteLine($"{n} effects (one take each): cpu {ProcessMs - c0:0} ms, allocated {(GC.GetTotalAllocatedBytes(true) - b0) >> 20} MiB for {kept >> 20} MiB");
        double seconds = 0; c0 = ProcessMs; b0 = GC.GetTotalAllocatedBytes(true); n = 0; int tried = 0; double decoded = 0;
        foreach (string file in Content.Names.Where(f => f.EndsWith(".ogg"))) { var clip = new SoundClip(file, () => Content.Open(file)!); seconds += clip.Length; n++; if (n % 40 == 0) { decoded += clip.Length; tried++; _ = clip.Samples; } }
        Console.WriteLine($"{n} spoken lines, {seconds:0} s; decoding {tried} of them ({decoded:0} s): cpu {ProcessMs - c0:0} ms, allocated {(GC.GetTotalAllocatedBytes(true) - b0) >> 20} MiB");
    }

    /// <summary>Writes one value after the other and says each one that has been saved; somebody kills it.</summary>
    public static void Saving(string folder)
    {
        var saved = new Preferences(folder);
        int n = saved.Get("n", 0);
        Console.WriteLine($"at {n} {saved.Keys.Count()}");
        for (int i = 0; i < 200; i++) saved.Set($"sticker{i}", new string('x', 100));
        while (true)
        {
            saved.Set("n", ++n);
            saved.Set($"k{n % 500}", n);
            saved.Save();
            Console.WriteLine(n);
        }
    }
}

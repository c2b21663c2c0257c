using System.Diagnostics;
using Purlo.Module;
namespace Bench;

/// <summary>What it takes to make tunes and effects.</summary>
static class SoundReport
{
    public static void Write()
    {
        using var game = new Game();
        foreach (var (name, score) in SoundLibrary.Scores.OrderBy(s => s.Key)) Make($"tune {name}", [new SoundClip(score)]);
        Make("all effects", SoundLibrary.Recipes.Values.Select(recipe => new SoundClip(recipe)));
    }

    static void Make(string what, IEnumerable<SoundClip> clips)
    {
        long bytes = GC.GetTotalAllocatedBytes(true), start = Stopwatch.GetTimestamp(), kept = 0;
        foreach (var clip in clips) kept += clip.Samples.Sum(channel => 4L * channel.Length);
        Console.WriteLine($"{what,-20} {Stopwatch.GetElapsedTime(start).TotalMilliseconds,5:0} ms, {(GC.GetTotalAllocatedBytes(true) - bytes) / 1048576.0,4:0} MiB used for {kept / 1048576.0:0} MiB of sound");
    }
}

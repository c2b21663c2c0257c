using System.Diagnostics;
namespace Toybox;
/// <summary>PERF copy only: where a frame's time goes.</summary>
public static class PerfMeter
{
    public static long Step, Record, Flush, Swap;
    public static Dictionary<string, (long Ticks, int Count)>? Costs;
    public static int Saves; public static long SavedBytes, SaveTicks;
    public static void Reset() { Step = Record = Flush = Swap = 0; Saves = 0; SavedBytes = 0; SaveTicks = 0; }
    public static string Name(Renderer r) => r switch { Sprite s => s.Picture.ToString() ?? "", _ => "" };
    public static double Ms(long t) => t * 1000.0 / Stopwatch.Frequency;
    public static void Cost(string who, long ticks)
    {
        if (Costs is null) return;
        var (t, n) = Costs.GetValueOrDefault(who);
        Costs[who] = (t + ticks, n + 1);
    }
}

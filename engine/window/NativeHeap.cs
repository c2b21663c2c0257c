using System.Runtime.InteropServices;
namespace Toybox;

/// <summary>How the system's C library keeps memory on Linux; other systems, and smaller C libraries, do well by themselves.</summary>
static partial class NativeHeap
{
    const int MmapThreshold = -3, ArenaMax = -8;

    [LibraryImport("libc")] private static partial int mallopt(int option, int value);

    [LibraryImport("libc")] private static partial int malloc_trim(nint rest);

    /// <summary>Images come and go by the megabyte: each gets pages of its own, which the system has back at once, instead of holes in a heap that only grows.</summary>
    public static void KeepSmall() => Try(() =>
    {
        mallopt(MmapThreshold, 256 << 10);
        mallopt(ArenaMax, 4);
    });

    /// <summary>Gives back the holes that are there all the same.</summary>
    public static void Tidy() => Try(() => malloc_trim(0));

    static void Try(Action ask)
    {
        if (!OperatingSystem.IsLinux()) return;
        try { ask(); }
        catch (EntryPointNotFoundException) { }
    }
}

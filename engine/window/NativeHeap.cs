using System.Runtime.InteropServices;
namespace Toybox;

/// <summary>How the system's C library keeps memory on Linux; other systems do well by themselves.</summary>
static partial class NativeHeap
{
    const int MmapThreshold = -3, ArenaMax = -8;

    [LibraryImport("libc")] private static partial int mallopt(int option, int value);

    /// <summary>Images come and go by the megabyte: each gets pages of its own, which the system has back at once, instead of holes in a heap that only grows.</summary>
    public static void KeepSmall()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            mallopt(MmapThreshold, 256 << 10);
            mallopt(ArenaMax, 4);
        }
        catch (EntryPointNotFoundException) { }      // a smaller C library, which has no such habits
    }
}

namespace Toybox;

/// <summary>Work on the rows of a picture, shared by all processors.</summary>
static class Rows
{
    /// <summary>So many are taken at once.</summary>
    const int Band = 32;

    /// <param name="work">From its first row up to, but without, its last one.</param>
    public static void Share(int first, int end, Action<int, int> work)
    {
        int next = first;
        // Whoever is ready takes the next ones: a processor that is busy elsewhere holds nobody up.
        Parallel.For(0, Environment.ProcessorCount, _ =>
        {
            for (int top; (top = Interlocked.Add(ref next, Band) - Band) < end;) work(top, Math.Min(top + Band, end));
        });
    }
}

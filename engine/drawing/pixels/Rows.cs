using System.Runtime.ExceptionServices;
namespace Toybox;

/// <summary>Work on the rows of a picture, shared by all processors.</summary>
static class Rows
{
    /// <summary>So many are taken at once.</summary>
    public const int Band = 32;

    /// <summary>Whoever calls it gets the error of any processor.</summary>
    /// <param name="work">From its first row up to, but without, its last one.</param>
    public static void Share(int first, int end, Action<int, int> work)
    {
        int next = first, open = end - first;
        Exception? error = null;
        for (int i = 1; i < Environment.ProcessorCount; i++) ThreadPool.UnsafeQueueUserWorkItem(_ => Help(), null);
        Help();
        // Only what has been begun is waited for: helpers that are busy until then, as with the pictures of a new scene, find nothing left.
        for (var wait = new SpinWait(); Volatile.Read(ref open) > 0;) wait.SpinOnce(sleep1Threshold: -1);
        if (error is not null) ExceptionDispatchInfo.Throw(error);

        void Help()
        {
            for (int top; (top = Interlocked.Add(ref next, Band) - Band) < end;)
            {
                int bottom = Math.Min(top + Band, end);
                try { work(top, bottom); }
                catch (Exception e) { error = e; }
                Interlocked.Add(ref open, top - bottom);
            }
        }
    }
}

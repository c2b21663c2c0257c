using System.Collections.Concurrent;
using SkiaSharp;
namespace Toybox;

/// <summary>What has been read once from drawings, movements and fonts. All games of this program share it, on any thread; who leaves a game gives it back.</summary>
abstract class ReadOnce
{
    static readonly ConcurrentBag<ReadOnce> shelves = [];

    protected ReadOnce() => shelves.Add(this);

    /// <summary>Rises each time everything is forgotten.</summary>
    public static int Age { get; private set; }

    /// <summary>From now on everything is read anew when it is needed.</summary>
    public static void Forget()
    {
        Age++;
        foreach (var shelf in shelves) shelf.Clear();
        SKGraphics.PurgeAllCaches();
    }

    protected abstract void Clear();
}

/// <summary>Things by what they were asked for, each read when it is first needed.</summary>
sealed class ReadOnce<TKey, TValue>(Func<TKey, TValue> read, IEqualityComparer<TKey>? alike = null) : ReadOnce where TKey : notnull
{
    readonly ConcurrentDictionary<TKey, TValue> all = new(alike);
    public TValue this[TKey key] => all.GetOrAdd(key, read);
    protected override void Clear() => all.Clear();
}

namespace Lumipa.Dinosaur;

/// <summary>Three places in which they wrestle. Each fight is in the next one.</summary>
public static class Stages
{
    const string Key = "arena_key";
    static readonly string[] all = ["stadium", "city", "beach"];

    /// <summary>Whose turn it is, whatever is kept.</summary>
    public static string Next => all[(Saved.Get(Key, 0) % all.Length + all.Length) % all.Length];

    /// <summary>A fight begins here: the next one is elsewhere.</summary>
    public static void Take(string stage) => Saved.Set(Key, (Array.IndexOf(all, stage) + 1) % all.Length);
}

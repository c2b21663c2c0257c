namespace Purlo.Module;

/// <summary>Sounds by key: <c>await Sounds.Play("narr_title")</c> ends with the sound, or at once when nothing plays.</summary>
public static class Sounds
{
    public static Wait Play(string key) => Seconds(0);

    /// <summary>Keeps a sound going or ends it; may be called every frame.</summary>
    public static void Loop(string key, bool on) { }

    public static void Stop(string key) { }
}

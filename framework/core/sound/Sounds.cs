namespace Purlo.Module;

/// <summary>Sounds by key: <c>await Sounds.Play("narr_title")</c> ends with the sound, or at once when nothing plays. An empty key is silence.</summary>
public static class Sounds
{
    static Extension Keys => SoundManager.Instance.Extension;

    /// <summary>Plays a key. What could go on for ever is heard one time: only <see cref="Loop"/> keeps it going.</summary>
    public static Wait Play(string key)
    {
        if (key == "") return Silence;
        if (!Extension.Repeats(key)) return Keys.Start(key, once: true)?.Sound ?? Silence;
        Keys.Play(key);
        return Silence;
    }

    /// <summary>Makes ahead of time what must not begin late.</summary>
    public static void Prepare(string key)
    {
        if (SoundManager.Instance.GetSoundSourceByKey(key) is { } row) Speaker.Prepare(row.clips.Take(1));
    }

    /// <summary>A voice without words by the name of its sound, as "nuva_hum": no sheet has to list it.</summary>
    public static Wait Voice(string name) => SoundManager.Instance.PlayVoice(name)?.Sound ?? Silence;

    static Wait Silence => Seconds(0);

    /// <summary>Keeps a sound going or ends it; may be called every frame. It lasts as long as anybody wants it in that way.</summary>
    public static void Loop(string key, bool on)
    {
        if (key != "") Keys.Loop(key, on);
    }

    public static void Stop(string key)
    {
        if (key != "") Keys.Stop(key);
    }
}

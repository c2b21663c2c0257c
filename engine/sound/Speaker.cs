namespace Toybox;

/// <summary>Plays clips.</summary>
public static class Speaker
{
    static SoundDesk Desk => Game.Current.Service<SoundDesk>();

    public static PlayingSound Play(SoundClip clip, SoundGroup group = SoundGroup.Effect, bool loops = false, float delay = 0, float volume = 1) =>
        Play([clip], group, loops, delay, volume);

    /// <summary>Plays one or, round and round, several that take turns.</summary>
    public static PlayingSound Play(SoundClip[] turns, SoundGroup group, bool loops, float delay, float volume) =>
        Desk.Play(new(turns, group, loops, delay) { Volume = volume });

    /// <summary>The loudness of everything, from 0 to 1; a scene change may silence it for a while.</summary>
    public static float Volume { get => Desk.Volume; set => Desk.Volume = value; }

    /// <summary>Fades everything out and lets it wait, while the window is not in use.</summary>
    internal static bool IsAsleep { set => Desk.IsAsleep = value; }

    /// <summary>A device may have appeared where there was none.</summary>
    internal static void FindDevice() => Desk.FindDevice();

    /// <summary>Makes clips ahead of time, if anybody will hear them.</summary>
    public static void Prepare(IEnumerable<SoundClip> clips) => Desk.Prepare(clips);
}

/// <summary>Keeps what is being played and lets it end by the game's clock.</summary>
sealed class SoundDesk : Component, IDisposable
{
    /// <summary>What is longer, as music is, may begin when it is ready; a new scene does not wait for it.</summary>
    const float LongestAwaited = 8;
    const long MostBytes = 72 << 20;

    readonly List<PlayingSound> playing = [];
    readonly List<SoundClip> awaited = [], kept = [];
    readonly Mixer mixer = new();
    AudioDevice? device;

    protected override void OnCreate()
    {
        Node.IgnoresPause = true;
        FindDevice();
        Node.Game!.Scenes.Loading.Add(IsBusy);
        Node.Game.Scenes.LeavingGame += kept.Clear;
    }

    public void FindDevice()
    {
        if (device is not null || Node.Game!.Options is not { HasWindow: true, IsSilent: false }) return;
        device = AudioDevice.Open(mixer);
        if (device is not null) foreach (var sound in playing) mixer.Add(sound);
    }

    public float Volume { get => mixer.Volume; set => mixer.Volume = Math.Clamp(value, 0, 1); }

    public bool IsAsleep { set => mixer.IsAsleep = value; }

    /// <summary>
    /// A child often goes back, so what was made is kept; but a tune takes 17 MiB and the lines of a scene as much: what nobody has needed
    /// for longest goes. There is room for the lines, two tunes that take turns, and that of the place to which a child goes back.
    /// </summary>
    void Keep(params IEnumerable<SoundClip> clips)
    {
        foreach (var clip in clips)
        {
            kept.RemoveAll(clip.IsSameAs);
            kept.Add(clip);
        }
        long bytes = 0;
        for (int i = kept.Count - 1; i >= 0; i--)
        {
            if ((bytes += kept[i].Bytes) <= MostBytes) continue;
            kept[i].Release();
            kept.RemoveAt(i);
        }
    }

    public PlayingSound Play(PlayingSound sound)
    {
        if (device is not null) Keep(sound.Turns.Reverse());
        playing.Add(sound);
        if (device is not null) mixer.Add(sound);
        return sound;
    }

    public void Prepare(IEnumerable<SoundClip> clips)
    {
        if (device is null) return;
        SoundClip[] wanted = [.. clips.OrderBy(c => c.Length)];
        foreach (var clip in wanted) clip.Prepare();
        awaited.AddRange(wanted.Where(clip => clip.Length < LongestAwaited));
        Keep(wanted);
    }

    bool IsBusy()
    {
        awaited.RemoveAll(Ready);
        return awaited.Count > 0;
    }
    static readonly Predicate<SoundClip> Ready = c => c.IsReady;

    protected override void OnUpdate()
    {
        for (int i = 0; i < playing.Count; i++)
            if (playing[i].Advance()) Tell(playing[i]);
        playing.RemoveAll(Over);
    }
    static readonly Predicate<PlayingSound> Over = s => s.IsEnded;

    /// <summary>Whoever fails when a sound ends must not silence all others.</summary>
    static void Tell(PlayingSound sound)
    {
        try { sound.Ended?.Invoke(); }
        catch (Exception e) { Game.Current.Report($"the end of \"{sound.Clip.Name}\"", e); }
    }

    public void Dispose() => device?.Dispose();
}

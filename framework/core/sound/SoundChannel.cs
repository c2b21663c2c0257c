namespace Purlo.Module;

/// <summary>One of the four channels: what plays on it, how loud, and whether it is muted.</summary>
public sealed class SoundChannel(ESoundType type)
{
    readonly List<SourceObject> sources = [];

    /// <summary>Music that has made room for other music: whoever comes back from there hears it go on.</summary>
    readonly List<PlayingSound> resting = [];

    /// <summary>How loud later plays are.</summary>
    public float Volume { get; set; } = 1;

    public bool IsMuted { get; private set; }

    public IReadOnlyList<SourceObject> Sources
    {
        get
        {
            sources.RemoveAll(Over);
            return sources;
        }
    }
    static readonly Predicate<SourceObject> Over = s => s.Sound.IsEnded;

    /// <summary>Starts one of a row's clips; null when there is none or enough of them sound already.</summary>
    public SourceObject? Play(SoundSource row, float delay, bool loops, int limit, bool silent, Action? ended)
    {
        if (!row.HasClip())
        {
            Log.Missing("sound", $"{row.key} = {row.fileName}", SoundLibrary.Hint(row.fileName));
            return null;
        }
        if (limit >= 0 && Sources.Count(s => s.sourceData.key == row.key) >= limit) return null;
        var turns = loops && type == ESoundType.Bgm ? row.clips : [SoundManager.Instance.InTune(row.Choose())];
        float volume = silent ? 0 : Volume * row.volume;
        if (type is ESoundType.Effect or ESoundType.UI && !loops && SoundManager.Instance.IsEcho(turns[0], delay, volume)) volume = 0;
        var source = new SourceObject
        {
            Sound = WakeUp(turns, volume) ?? Speaker.Play(turns, (SoundGroup)type, loops, delay, volume),
            sourceData = new() { key = row.key, eType = type, length = turns[0].Length, filename = turns[0].Name, delay = type == ESoundType.Bgm ? 0 : delay },
            OnEndCallback = ended,
        };
        source.Sound.IsMuted = IsMuted;
        source.Sound.Ended = () => source.OnEndCallback?.Invoke();
        sources.Add(source);
        return source;
    }

    /// <summary>Before other music begins: what plays here rests until somebody comes back to it.</summary>
    public void MakeRoom()
    {
        foreach (var source in Sources) source.Sound.IsPaused = true;
        resting.AddRange(Sources.Select(s => s.Sound));
        sources.Clear();
        if (IsLeft) EndRest(keep: 0);
        IsLeft = false;
    }

    /// <summary>The game of this music is left, so nobody comes back to it.</summary>
    public bool IsLeft { private get; set; }

    PlayingSound? WakeUp(SoundClip[] turns, float volume)
    {
        var same = resting.Find(r => r.Turns.SequenceEqual(turns));
        if (same is not null)
        {
            resting.Remove(same);
            (same.IsPaused, same.Volume) = (false, volume);
        }
        EndRest(keep: 1);
        return same;
    }

    /// <summary>Each keeps a tune in memory.</summary>
    void EndRest(int keep)
    {
        foreach (var sound in resting.SkipLast(keep)) sound.Stop();
        resting.RemoveAll(r => r.IsEnded);
    }

    public SourceObject? Find(string key) => Sources.FirstOrDefault(s => s.sourceData.key == key);

    /// <summary>Ends what plays here, all or one key; nobody is called back.</summary>
    public void Stop(string? key = null)
    {
        foreach (var source in Sources) if (key is null || source.sourceData.key == key) source.Sound.Stop();
    }

    /// <summary>Ends what would go on for ever.</summary>
    public void StopLoops()
    {
        foreach (var source in Sources) if (source.Sound.Loops) source.Sound.Stop();
    }

    public void Mute(bool on)
    {
        IsMuted = on;
        foreach (var source in Sources) source.Sound.IsMuted = on;
    }

    public void Pause(bool on)
    {
        foreach (var source in Sources)
        {
            source.sourceData.eState = on ? EAudioState.Pause : EAudioState.Playing;
            source.Sound.IsPaused = on;
        }
    }

    /// <summary>Changes what plays at this moment, not what comes later.</summary>
    public void ChangeVolume(float volume)
    {
        foreach (var source in Sources) source.Sound.Volume = volume;
    }
}

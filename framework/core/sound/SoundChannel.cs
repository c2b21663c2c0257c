namespace Purlo.Module;

/// <summary>One of the four channels: what plays on it, how loud, and whether it is muted.</summary>
public sealed class SoundChannel(ESoundType type)
{
    readonly List<SourceObject> sources = [];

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
        var source = new SourceObject
        {
            Sound = Speaker.Play(turns, (SoundGroup)type, loops, delay, silent ? 0 : Volume * row.volume),
            sourceData = new() { key = row.key, eType = type, length = turns[0].Length, filename = turns[0].Name, delay = type == ESoundType.Bgm ? 0 : delay },
            OnEndCallback = ended,
        };
        source.Sound.IsMuted = IsMuted;
        source.Sound.Ended = () => source.OnEndCallback?.Invoke();
        sources.Add(source);
        return source;
    }

    /// <summary>Whether a row's music is heard already, perhaps by another key: then it goes on, and by this one.</summary>
    public bool GoesOn(SoundSource music)
    {
        if (Sources.FirstOrDefault(s => s.Sound.Turns.SequenceEqual(music.clips)) is not { } same) return false;
        same.sourceData.key = music.key;
        return true;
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

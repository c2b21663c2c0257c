namespace Purlo.Module;

/// <summary>Plays keys as their rows say: one music at a time, effects up to their limit, some of them again and again with a pause.</summary>
public sealed class Extension : Component
{
    readonly Dictionary<string, Flow> repeats = [];

    /// <summary>A loop goes on for so long after somebody has last wanted it: a hand that falters for a moment does not make it stutter.</summary>
    const float Lingers = 0.1f;

    /// <summary>The loops that nobody wants any more, and since when.</summary>
    readonly Dictionary<string, float> unwanted = [];

    static SoundManager Manager => SoundManager.Instance;

    public SourceData Play(string key, Action? onEnded = null) => Repeats(key) ? Repeat(key) : Start(key, onEnded)?.sourceData ?? new();

    public bool IsPlaying(string key) => Manager.GetSoundSourceByKey(key) is { } row && Manager[row.type].Find(key) is not null;

    /// <summary>Starts a key that does not repeat with a pause; null when nothing new plays.</summary>
    internal SourceObject? Start(string key, Action? onEnded = null, bool once = false)
    {
        if (Find(key) is not { } row) return null;
        if (row.type == ESoundType.Bgm)
        {
            if (IsPlaying(key)) return null;
            Manager[row.type].MakeRoom();
        }
        bool isEffect = row.type == ESoundType.Effect;
        return Manager.Play(row.type, key, row.delay, onEnded, loops: row.type == ESoundType.Bgm || isEffect && row.loop && !once, limit: isEffect ? row.overlap : -1);
    }

    public void Stop(string key)
    {
        if (Find(key) is not { } row) return;
        if (Repeats(key)) StopEffectLoopWithInterval([key]);
        else Manager[row.type].Stop(key);
    }

    static SoundSource? Find(string key)
    {
        var row = Manager.GetSoundSourceByKey(key);
        if (row is null) SoundManager.ReportMissing(key, "사운드 소스를 찾을 수 없습니다. " + key);
        return row;
    }

    internal static bool Repeats(string key) => Manager.GetSoundSourceByKey(key) is { type: ESoundType.Effect, loop: true, interval: > 0 };

    SourceData Repeat(string key)
    {
        var row = Find(key)!;
        PlayEffectLoopWithInterval(key, row.delay, row.interval);
        return new() { length = -1 };
    }

    /// <summary>Plays an effect, waits and plays it again, until it is stopped or its scene ends.</summary>
    public void PlayEffectLoopWithInterval(string key, float delay, float interval)
    {
        if (!repeats.ContainsKey(key)) repeats[key] = Run(Again(key, delay, interval));
    }

    static async Flow Again(string key, float delay, float interval)
    {
        await Seconds(delay);
        while (true)
        {
            float length = Manager.Play(ESoundType.Effect, key, 0, null)?.sourceData.length ?? 0;
            await Seconds(MathF.Max(Clock.Step, length + interval));
        }
    }

    /// <summary>What sounds at this moment is played to its end.</summary>
    public void StopEffectLoopWithInterval(string[] keys)
    {
        foreach (string key in keys) if (repeats.Remove(key, out var repeat)) repeat.Stop();
    }

    public void StopAllEffectLoopWithInterval() => StopEffectLoopWithInterval([.. repeats.Keys]);

    /// <summary>Of several wheels with one noise some turn and some stand still: none silences the others.</summary>
    internal void Loop(string key, bool on)
    {
        if (on) unwanted.Remove(key);
        if (on == IsGoingOn(key)) return;
        if (on) Play(key);
        else unwanted.TryAdd(key, Clock.Time);
    }

    protected override void OnUpdate()
    {
        foreach (var (key, since) in unwanted)
        {
            if (Clock.Time - since < Lingers) continue;
            if (IsGoingOn(key)) Stop(key);
            unwanted.Remove(key);
        }
    }

    bool IsGoingOn(string key) => repeats.ContainsKey(key) || IsPlaying(key);
}

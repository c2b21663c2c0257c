namespace Purlo.Module;

/// <content>Each channel by its own name.</content>
public sealed partial class SoundManager
{
    public float BgmVolume { get => this[ESoundType.Bgm].Volume; set => this[ESoundType.Bgm].Volume = value; }
    public float NarrationVolume { get => this[ESoundType.Narration].Volume; set => this[ESoundType.Narration].Volume = value; }
    public float EffectVolume { get => this[ESoundType.Effect].Volume; set => this[ESoundType.Effect].Volume = value; }
    public float UIVolume { get => this[ESoundType.UI].Volume; set => this[ESoundType.UI].Volume = value; }

    /// <summary>Changes how loud later plays are, on the channels that are given.</summary>
    public void SetDefaultVolume(float? bgmVolume = null, float? narrVolume = null, float? effectVolume = null, float? uiVolume = null) =>
        EachGiven((channel, volume) => channel.Volume = volume, bgmVolume, narrVolume, effectVolume, uiVolume);

    /// <summary>Changes how loud everything is that plays at this moment, on the channels that are given.</summary>
    public void ChangeVolume(float? targetBgmVolume = null, float? targetNarrVolume = null, float? targetEffectVolume = null, float? targetUIVolume = null) =>
        EachGiven((channel, volume) => channel.ChangeVolume(volume), targetBgmVolume, targetNarrVolume, targetEffectVolume, targetUIVolume);

    void EachGiven(Action<SoundChannel, float> change, params float?[] volumes)
    {
        for (int i = 0; i < volumes.Length; i++) if (volumes[i] is { } volume) change(channels[i], volume);
    }

    void Each(Action<SoundChannel> act) => Array.ForEach(channels, act);

    public SourceData PlayBGMByKey(string soundKey, float delay = 0, Action? endCallback = null) =>
        Play(ESoundType.Bgm, soundKey, delay, endCallback, loops: true)?.sourceData ?? new();
    public SourceData PlayNarrationByKey(string soundKey, float delay = 0, Action? endCallback = null) =>
        Play(ESoundType.Narration, soundKey, delay, endCallback)?.sourceData ?? new();
    public SourceData PlayEffectByKey(string soundKey, int allowOverlapCount, bool loop, float delay = 0, Action? endCallback = null) =>
        Play(ESoundType.Effect, soundKey, delay, endCallback, loop, allowOverlapCount)?.sourceData ?? new();
    public SourceData PlayUIByKey(string soundKey, float delay = 0, Action? endCallback = null) =>
        Play(ESoundType.UI, soundKey, delay, endCallback)?.sourceData ?? new();

    /// <summary>Ends everything, effects that repeat with a pause included.</summary>
    public void StopAll()
    {
        Extension.StopAllEffectLoopWithInterval();
        Each(c => c.Stop());
    }

    public void StopAllBgm() => this[ESoundType.Bgm].Stop();
    public void StopAllNarr() => this[ESoundType.Narration].Stop();
    public void StopAllEffect() => this[ESoundType.Effect].Stop();
    public void StopAllUI() => this[ESoundType.UI].Stop();

    public void StopBgmByKey(string key) => this[ESoundType.Bgm].Stop(key);
    public void StopNarrByKey(string key) => this[ESoundType.Narration].Stop(key);
    public void StopEffectByKey(string key) => this[ESoundType.Effect].Stop(key);
    public void StopUIByKey(string key) => this[ESoundType.UI].Stop(key);

    public SourceObject? GetBGMByKey(string key) => this[ESoundType.Bgm].Find(key);
    public SourceObject? GetNarrationByKey(string key) => this[ESoundType.Narration].Find(key);
    public SourceObject? GetEffectByKey(string key) => this[ESoundType.Effect].Find(key);
    public SourceObject? GetUIByKey(string key) => this[ESoundType.UI].Find(key);

    public void MuteOnAll() => Each(c => c.Mute(true));
    public void MuteOnAllBgm() => this[ESoundType.Bgm].Mute(true);
    public void MuteOnAllNarr() => this[ESoundType.Narration].Mute(true);
    public void MuteOnAllEffect() => this[ESoundType.Effect].Mute(true);
    public void MuteOnAllUI() => this[ESoundType.UI].Mute(true);

    public void MuteOffAll() => Each(c => c.Mute(false));
    public void MuteOffAllBgm() => this[ESoundType.Bgm].Mute(false);
    public void MuteOffAllNarr() => this[ESoundType.Narration].Mute(false);
    public void MuteOffAllEffect() => this[ESoundType.Effect].Mute(false);
    public void MuteOffAllUI() => this[ESoundType.UI].Mute(false);

    public void PauseAll() => Each(c => c.Pause(true));
    public void PauseAllBgm() => this[ESoundType.Bgm].Pause(true);
    public void PauseAllNarr() => this[ESoundType.Narration].Pause(true);
    public void PauseAllEffect() => this[ESoundType.Effect].Pause(true);
    public void PauseAllUI() => this[ESoundType.UI].Pause(true);

    public void ResumeAll() => Each(c => c.Pause(false));
    public void ResumeAllBgm() => this[ESoundType.Bgm].Pause(false);
    public void ResumeAllNarr() => this[ESoundType.Narration].Pause(false);
    public void ResumeAllEffect() => this[ESoundType.Effect].Pause(false);
    public void ResumeAllUI() => this[ESoundType.UI].Pause(false);
}

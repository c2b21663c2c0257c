namespace Toybox;

/// <summary>Adds up all that is played. It runs on the thread of the sound device and only reads what the game has set.</summary>
public sealed class Mixer
{
    const double MusicUnderSpeech = -7, EffectsUnderSpeech = -6, OlderSpeech = -12, DownSeconds = 0.15, UpSeconds = 0.5, SleepSeconds = 0.3;
    const double Top = -0.5, Straight = 0.85;

    readonly List<MixerVoice> voices = [];
    MixerVoice? speaker;
    double underSpeech, awake = 1;

    /// <summary>The loudness of everything, from 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Asleep, everything fades out and stands still; awake again, it goes on from there.</summary>
    public bool IsAsleep { get; set; }

    public void Add(PlayingSound sound)
    {
        lock (voices) voices.Add(new(sound));
    }

    /// <summary>Fills a piece of stereo sound, left and right in turn.</summary>
    public void Fill(Span<float> stereo, int rate)
    {
        stereo.Clear();
        double before = awake;
        awake = Math.Clamp(awake + (IsAsleep ? -1 : 1) * stereo.Length / 2.0 / rate / SleepSeconds, 0, 1);
        if (before == 0 && awake == 0) return;
        lock (voices)
        {
            Duck(stereo.Length / 2.0 / rate);
            for (int i = voices.Count - 1; i >= 0; i--) if (voices[i].Relief() is { } next) voices.Add(next);
            foreach (var voice in voices) voice.AddTo(stereo, rate, Volume * awake * Under(voice));
            voices.RemoveAll(Silent);
        }
        double top = Pitch.FromDecibel(Top);
        foreach (ref float s in stereo) s = (float)Pitch.Soften(s, top, Straight);
    }
    static readonly Predicate<MixerVoice> Silent = v => v.IsOver;

    void Duck(double seconds)
    {
        speaker = voices.FindLast(Speaks);
        underSpeech = Math.Clamp(underSpeech + (speaker is not null ? seconds / DownSeconds : -seconds / UpSeconds), 0, 1);
    }
    static readonly Predicate<MixerVoice> Speaks = v => v.Sound is { Group: SoundGroup.Speech, IsPaused: false, IsMuted: false, HasBegun: true } && !v.IsOver;

    /// <summary>Speech is heard above all else, and whoever speaks last above the others.</summary>
    double Under(MixerVoice voice) => voice.Sound switch
    {
        { Group: SoundGroup.Music } => Pitch.FromDecibel(underSpeech * MusicUnderSpeech),
        { Group: SoundGroup.Speech } => speaker is not null && voice != speaker ? Pitch.FromDecibel(OlderSpeech) : 1,
        _ => Pitch.FromDecibel(underSpeech * EffectsUnderSpeech),
    };
}

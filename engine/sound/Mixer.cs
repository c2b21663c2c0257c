namespace Toybox;

/// <summary>Adds up all that is played. It runs on the thread of the sound device and only reads what the game has set.</summary>
public sealed class Mixer
{
    const double MusicUnderSpeech = -7, LoopsUnderSpeech = -4, DownSeconds = 0.15, UpSeconds = 0.5, SleepSeconds = 0.3;
    const double Top = -0.5, Straight = 0.85;

    readonly List<MixerVoice> voices = [];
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
            foreach (var voice in voices) voice.AddTo(stereo, rate, Volume * awake * Under(voice.Sound));
            voices.RemoveAll(Silent);
        }
        double top = Pitch.FromDecibel(Top);
        foreach (ref float s in stereo) s = (float)Pitch.Soften(s, top, Straight);
    }
    static readonly Predicate<MixerVoice> Silent = v => v.IsOver;

    void Duck(double seconds)
    {
        bool speaks = voices.Exists(Speaks);
        underSpeech = Math.Clamp(underSpeech + (speaks ? seconds / DownSeconds : -seconds / UpSeconds), 0, 1);
    }
    static readonly Predicate<MixerVoice> Speaks = v => v.Sound is { Group: SoundGroup.Speech, IsPaused: false, IsMuted: false, HasBegun: true } && !v.IsOver;

    double Under(PlayingSound sound) => sound.Group == SoundGroup.Music ? Pitch.FromDecibel(underSpeech * MusicUnderSpeech)
        : sound is { Group: SoundGroup.Effect, Loops: true } ? Pitch.FromDecibel(underSpeech * LoopsUnderSpeech) : 1;
}

/// <summary>One playing sound inside the mixer: where it stands and how loud it was.</summary>
sealed class MixerVoice(PlayingSound sound)
{
    double place;
    double? loud;
    float[][]? samples;

    public PlayingSound Sound => sound;
    public bool IsOver { get; private set; }

    /// <summary>Changes of loudness are spread over the piece, so that nothing clicks.</summary>
    public void AddTo(Span<float> stereo, int rate, double volume)
    {
        if (sound.IsEnded && loud is null or 0) IsOver = true;
        if (IsOver || !sound.HasBegun) return;
        samples ??= sound.Clip.Ready;
        if (samples is null) return;
        double want = sound.IsEnded && !Rings || sound.IsPaused || sound.IsMuted ? 0 : sound.Volume * volume;
        double now = loud ?? want, step = (want - now) * 2 / stereo.Length, speed = sound.Clip.Speed * Pitch.Rate / rate;
        loud = want;
        if (sound.IsPaused && now == 0) return;
        var (left, right) = (samples[0], samples[^1]);
        for (int i = 0; i < stereo.Length; i += 2, now += step, place += speed)
        {
            if (place >= left.Length)
            {
                if (!sound.Loops) { IsOver = true; return; }
                place %= left.Length;
            }
            float l = Between(left);
            stereo[i] += (float)(l * now);
            stereo[i + 1] += (float)((left == right ? l : Between(right)) * now);
        }
        if (sound.IsEnded && want == 0) IsOver = true;
    }

    /// <summary>The device lags a little behind the game: what has come to its end by the clock is played out, what was stopped is not.</summary>
    bool Rings => sound.WasPlayedOut && place < samples![0].Length;

    /// <summary>A curve through four neighbours, for any speed.</summary>
    float Between(float[] x)
    {
        int i = (int)place;
        float f = (float)(place - i);
        float b = x[i], c = At(x, i + 1);
        if (f == 0) return b;
        float a = At(x, i - 1), d = At(x, i + 2);
        float s = (c - a) / 2, e = (d - b) / 2, v = b - c;
        return (((s + e + 2 * v) * f - (2 * s + e + 3 * v)) * f + s) * f + b;
    }

    float At(float[] x, int i) => i >= 0 && i < x.Length ? x[i] : sound.Loops ? x[(i + x.Length) % x.Length] : 0;
}

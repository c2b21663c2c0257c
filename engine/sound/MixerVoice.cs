namespace Toybox;

/// <summary>One playing sound inside the mixer: where it stands and how loud it was.</summary>
sealed class MixerVoice(PlayingSound sound, int turn = 0)
{
    /// <summary>A sound with one channel comes from both sides, each half as strong.</summary>
    const double FromBothSides = 0.7071;

    /// <summary>How soon a change of loudness is done: music goes slowly, all else softly, also an effect that its scene leaves behind.</summary>
    double FadeSeconds => sound.Group == SoundGroup.Music ? 0.6 : 0.12;

    /// <summary>Made to go round and round: it comes and goes softly, even if it is heard only one time.</summary>
    bool HasNoEdges => sound.Loops || clip.Loops;

    readonly SoundClip clip = sound.Turns[turn];

    /// <summary>Held here, so that it lasts as long as it is heard.</summary>
    readonly Task<short[][]> making = sound.Turns[turn].Making;

    double place;
    double? loud;
    bool isRelieved, isPrelude;

    public PlayingSound Sound => sound;
    public bool IsOver { get; private set; }

    /// <summary>
    /// At the end of its round a tune is relieved by the next one. That comes in with the last moment of its own round, so both
    /// are at the end of a phrase while one goes and the other comes. If it is not made yet, this one goes round once more.
    /// </summary>
    public MixerVoice? Relief()
    {
        const double Ahead = 10;
        if (sound.Turns.Length == 1 || isRelieved || isPrelude || !making.IsCompletedSuccessfully) return null;
        double left = (making.Result[0].Length - place) / Pitch.Rate / clip.Speed;
        int next = (turn + 1) % sound.Turns.Length;
        if (left > Ahead || !sound.Turns[next].IsReady || left > FadeSeconds) return null;      // asked whether it is ready, it is made
        var relief = new MixerVoice(sound, next) { loud = 0, isPrelude = true };
        if (!relief.making.IsCompletedSuccessfully) return null;         // it failed, or was given back just now
        isRelieved = true;
        relief.place = Math.Max(0, relief.making.Result[0].Length - left * Pitch.Rate * relief.clip.Speed);
        return relief;
    }

    /// <summary>Adds the next piece of it to what is heard.</summary>
    public void AddTo(Span<float> stereo, int rate, double volume)
    {
        if ((sound.IsEnded || isRelieved) && loud is null or 0) IsOver = true;
        if (IsOver || !sound.HasBegun || !making.IsCompletedSuccessfully) return;
        var samples = making.Result;
        if (samples.Length == 1) volume *= FromBothSides;
        double speed = clip.Speed * Pitch.Rate / rate, seconds = stereo.Length / 2.0 / rate;
        double want = sound.IsEnded && !Rings || isRelieved || sound.IsPaused || sound.IsMuted ? 0 : sound.Volume * volume;
        if (HasNoEdges && !sound.Loops) want *= Math.Clamp(((samples[0].Length - place) / speed / rate - seconds) / FadeSeconds, 0, 1);
        double now = loud ?? (HasNoEdges && sound.Group == SoundGroup.Effect ? 0 : want), reach = seconds / FadeSeconds;
        want = Math.Clamp(want, now - reach, now + reach);
        double gain = now / SoundClip.Loudest, step = (want - now) / SoundClip.Loudest * 2 / stereo.Length;
        loud = want;
        if (sound.IsPaused && now == 0) return;
        var (left, right) = (samples[0], samples[^1]);
        for (int i = 0; i < stereo.Length; i += 2, gain += step, place += speed)
        {
            if (place >= left.Length)
            {
                if (!sound.Loops || left.Length == 0) { IsOver = true; return; }
                place %= left.Length;
                isPrelude = false;
            }
            float l = Between(left);
            stereo[i] += (float)(l * gain);
            stereo[i + 1] += (float)((left == right ? l : Between(right)) * gain);
        }
        if (sound.IsEnded && want == 0) IsOver = true;
    }

    /// <summary>The device lags a little behind the game: what has come to its end by the clock is played out, what was stopped is not.</summary>
    bool Rings => sound.WasPlayedOut && place < making.Result[0].Length;

    /// <summary>A curve through four neighbours, for any speed.</summary>
    float Between(short[] x)
    {
        int i = (int)place;
        float f = (float)(place - i);
        float b = x[i], c = At(x, i + 1);
        if (f == 0) return b;
        float a = At(x, i - 1), d = At(x, i + 2);
        float s = (c - a) / 2, e = (d - b) / 2, v = b - c;
        return (((s + e + 2 * v) * f - (2 * s + e + 3 * v)) * f + s) * f + b;
    }

    float At(short[] x, int i) => i >= 0 && i < x.Length ? x[i] : sound.Loops ? x[(i + x.Length) % x.Length] : 0;
}

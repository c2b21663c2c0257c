namespace Toybox;

/// <summary>Plays a score: every note in its place, in one room, at the loudness asked for.</summary>
public static class Musicians
{
    const double RoomSeconds = 1.1, Looseness = 0.006, Top = -2;
    const int Takes = 4;

    /// <summary>What small loudspeakers need: less below the first frequency, more above the second.</summary>
    const double Boom = 160, LessBoom = 0.35, Air = 1600, MoreAir = 1.2;

    /// <summary>Left and right of one round; what rings on at the end is heard at the beginning.</summary>
    public static short[][] Play(Score score)
    {
        double beat = 60 / score.Tempo;
        int count = (int)Math.Round(score.Length * Pitch.Rate);
        using Tape<float> left = new(count), right = new(count), inRoom = new(count);
        var random = new Random(7);
        var struck = score.Notes.Select((note, i) => (Note: note, Take: Instrument.IsDrum(note.Instrument) ? i % Takes : 0,
            Level: note.Level * (0.94 + 0.12 * random.NextDouble()), At: (int)((note.At * beat + Looseness * random.NextDouble()) * Pitch.Rate))).ToList();
        // The same note is made once, and only a few are kept at a time.
        foreach (var some in struck.GroupBy(s => (s.Note.Instrument, s.Note.Key, s.Note.Beats, s.Take)).Chunk(2 * Environment.ProcessorCount))
        {
            var sounds = some.AsParallel().AsOrdered().Select(same => Instrument.Play(same.Key.Instrument, Pitch.Hertz(same.Key.Key), same.Key.Beats * beat, same.Key.Take)).ToArray();
            foreach (var (same, sound) in some.Zip(sounds))
            {
                foreach (var (note, _, level, at) in same) Add(sound, level, Math.Clamp(note.Pan + Instrument.Beside(note.Instrument, note.Key), -1, 1), at);
                sound.Dispose();
            }
        }
        AddRoom(score.Room * 0.4, left.Samples, right.Samples, inRoom.Samples);
        return Finish(score.Loud, left, right);

        void Add(Tape<float> note, double level, double pan, int at)
        {
            Span<float> sound = note.Samples, toTheLeft = left.Samples, toTheRight = right.Samples, echo = inRoom.Samples;
            var (toRight, toLeft) = Math.SinCos((pan + 1) * Math.PI / 4);
            for (int i = 0, place = at % count; i < sound.Length; i++)
            {
                double s = sound[i] * level;
                toTheLeft[place] += (float)(s * toLeft);
                toTheRight[place] += (float)(s * toRight);
                echo[place] += (float)s;
                if (++place == count) place = 0;
            }
        }
    }

    static void AddRoom(double share, Span<float> left, Span<float> right, ReadOnlySpan<float> inRoom)
    {
        var room = new Reverb(RoomSeconds);
        for (int i = Math.Max(0, inRoom.Length - 3 * Pitch.Rate); i < inRoom.Length; i++) room.Run(inRoom[i]);
        for (int i = 0; i < inRoom.Length; i++)
        {
            var (l, r) = room.Run(inRoom[i]);
            left[i] += (float)(l * share);
            right[i] += (float)(r * share);
        }
    }

    static short[][] Finish(double loud, params Tape<float>[] sides)
    {
        foreach (var side in sides) ForSmallSpeakers(side.Samples);
        double gain = Pitch.FromDecibel(loud - Loudness.Average(sides)), top = Pitch.FromDecibel(Top);
        foreach (var side in sides)
            foreach (ref float s in side.Samples) s = (float)Pitch.Soften(s * gain, top);
        return Array.ConvertAll(sides, side => SoundClip.Pack(side.Samples));
    }

    static void ForSmallSpeakers(Span<float> side)
    {
        ToneFilter low = new(), high = new();
        float Clear(double s) => (float)(s - LessBoom * low.Run(s, Boom, 0.7).Low + MoreAir * high.Run(s, Air, 0.7).High);
        foreach (float s in side[Math.Max(0, side.Length - Pitch.Rate / 10)..]) Clear(s);    // a round begins where the last one ended
        foreach (ref float s in side) s = Clear(s);
    }
}

namespace Toybox;

/// <summary>Plays a score: every note in its place, in one room, at the loudness asked for.</summary>
public static class Band
{
    const double RoomSeconds = 1.1, Looseness = 0.006, Top = -2;

    /// <summary>What small loudspeakers need: less below the first frequency, more above the second.</summary>
    const double Boom = 160, LessBoom = 0.35, Air = 1600, MoreAir = 0.8;

    /// <summary>Left and right of one round; what rings on at the end is heard at the beginning.</summary>
    public static float[][] Play(Score score)
    {
        double beat = 60 / score.Tempo;
        int count = (int)Math.Round(score.Length * Pitch.Rate);
        double[] left = new double[count], right = new double[count], inRoom = new double[count];
        var random = new Random(7);
        (string, int, double) Sort(ScoreNote note) => (note.Instrument, note.Key, note.Beats);
        var sounds = score.Notes.DistinctBy(Sort).AsParallel().ToDictionary(Sort, n => Instrument.Play(n.Instrument, Pitch.Hertz(n.Key), n.Beats * beat));
        foreach (var note in score.Notes)
        {
            var sound = sounds[Sort(note)];
            double level = note.Level * (0.94 + 0.12 * random.NextDouble());
            var (toRight, toLeft) = Math.SinCos((note.Pan + 1) * Math.PI / 4);
            int at = (int)((note.At * beat + Looseness * random.NextDouble()) * Pitch.Rate);
            for (int i = 0, place = at % count; i < sound.Length; i++)
            {
                double s = sound[i] * level;
                left[place] += s * toLeft;
                right[place] += s * toRight;
                inRoom[place] += s;
                if (++place == count) place = 0;
            }
        }
        AddRoom(score.Room * 0.4, left, right, inRoom);
        return Finish(score.Loud, left, right);
    }

    static void AddRoom(double share, double[] left, double[] right, double[] inRoom)
    {
        var room = new Reverb(RoomSeconds);
        for (int i = Math.Max(0, inRoom.Length - 3 * Pitch.Rate); i < inRoom.Length; i++) room.Run(inRoom[i]);
        for (int i = 0; i < inRoom.Length; i++)
        {
            var (l, r) = room.Run(inRoom[i]);
            left[i] += l * share;
            right[i] += r * share;
        }
    }

    static float[][] Finish(double loud, params double[][] sides)
    {
        var channels = Array.ConvertAll(sides, ForSmallSpeakers);
        double gain = Pitch.FromDecibel(loud - Loudness.Average(channels)), top = Pitch.FromDecibel(Top);
        foreach (var channel in channels)
            for (int i = 0; i < channel.Length; i++) channel[i] = (float)Pitch.Soften(channel[i] * gain, top);
        return channels;
    }

    static float[] ForSmallSpeakers(double[] side)
    {
        ToneFilter low = new(), high = new();
        float Clear(double s) => (float)(s - LessBoom * low.Run(s, Boom, 0.7).Low + MoreAir * high.Run(s, Air, 0.7).High);
        foreach (double s in side.TakeLast(Pitch.Rate / 10)) Clear(s);    // a round begins where the last one ended
        return Array.ConvertAll(side, Clear);
    }
}

namespace Toybox;

/// <summary>Plays a score: every note in its place, in one room, at the loudness asked for.</summary>
public static class Band
{
    const double RoomSeconds = 1.1, Looseness = 0.006, Top = -2;

    /// <summary>Left and right of one round; what rings on at the end is heard at the beginning.</summary>
    public static float[][] Play(Score score)
    {
        double beat = 60 / score.Tempo;
        int count = (int)Math.Round(score.Length * Pitch.Rate);
        double[] left = new double[count], right = new double[count], inRoom = new double[count];
        var random = new Random(7);
        var made = new Dictionary<(string, int, int), double[]>();
        foreach (var note in score.Notes)
        {
            double seconds = note.Beats * beat;
            var sort = (note.Instrument, note.Key, (int)(seconds * 50));
            if (!made.TryGetValue(sort, out var sound)) made[sort] = sound = Instrument.Play(note.Instrument, Pitch.Hertz(note.Key), seconds);
            double level = note.Level * (0.94 + 0.12 * random.NextDouble()), side = (note.Pan + 1) * Math.PI / 4;
            int at = (int)((note.At * beat + Looseness * random.NextDouble()) * Pitch.Rate);
            for (int i = 0; i < sound.Length; i++)
            {
                int place = (at + i) % count;
                left[place] += sound[i] * Math.Cos(side) * level;
                right[place] += sound[i] * Math.Sin(side) * level;
                inRoom[place] += sound[i] * level;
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
        var channels = Array.ConvertAll(sides, s => Array.ConvertAll(s, v => (float)v));
        double gain = Pitch.FromDecibel(loud - Loudness.Average(channels)), top = Pitch.FromDecibel(Top);
        foreach (var channel in channels)
            for (int i = 0; i < channel.Length; i++) channel[i] = (float)Pitch.Soften(channel[i] * gain, top);
        return channels;
    }
}

namespace Toybox;

/// <summary>Loudness as broadcasters measure it (ITU-R BS.1770), in LUFS.</summary>
public static class Loudness
{
    const double Silence = -70;

    /// <summary>For effects: the loudest 400 ms.</summary>
    public static double Loudest(params float[][] channels) => Lufs(Blocks(Array.ConvertAll(channels, c => Hops(c)), channels[0].Length).Max());

    /// <summary>For music and speech: the average without the pauses.</summary>
    public static double Average(params float[][] channels) => Average(Array.ConvertAll(channels, c => Hops(c)), channels[0].Length);
    internal static double Average(params Tape<float>[] channels) => Average(Array.ConvertAll(channels, c => Hops(c.Samples)), channels[0].Samples.Length);

    static double Average(double[][] hops, int count)
    {
        var heard = Blocks(hops, count).Where(p => Lufs(p) > Silence).ToList();
        if (heard.Count == 0) return -99;
        double gate = Lufs(heard.Average()) - 10;
        return Lufs(heard.Where(p => Lufs(p) > gate).Average());
    }

    static double Lufs(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-12));

    const int Hop = Pitch.Rate / 10, Block = 4;

    /// <summary>The power of each 100 ms of a channel.</summary>
    static double[] Hops(ReadOnlySpan<float> channel)
    {
        var hops = new double[channel.Length / Hop + 1];
        Biquad shelf = Shelf, high = HighPass;
        for (int i = 0; i < channel.Length; i++)
        {
            double heard = high.Run(shelf.Run(channel[i]));
            hops[i / Hop] += heard * heard;
        }
        return hops;
    }

    /// <summary>Powers of 400 ms every 100 ms, channels summed; a shorter sound counts as one block.</summary>
    static List<double> Blocks(double[][] channels, int count)
    {
        var powers = new List<double>();
        for (int i = 0; i == 0 || (i + Block) * Hop <= count; i++) powers.Add(channels.Sum(hops => hops.Skip(i).Take(Block).Sum()) / (Block * Hop));
        return powers;
    }

    static readonly Biquad Shelf = MakeShelf(), HighPass = MakeHighPass();

    static Biquad MakeShelf()
    {
        double k = Math.Tan(Math.PI * 1681.974450955533 / Pitch.Rate), q = 0.7071752369554196;
        double high = Math.Pow(10, 3.999843853973347 / 20), band = Math.Pow(high, 0.4996667741545416), n = 1 + k / q + k * k;
        return new((high + band * k / q + k * k) / n, 2 * (k * k - high) / n, (high - band * k / q + k * k) / n, 2 * (k * k - 1) / n, (1 - k / q + k * k) / n);
    }

    static Biquad MakeHighPass()
    {
        double k = Math.Tan(Math.PI * 38.13547087602444 / Pitch.Rate), q = 0.5003270373238773, n = 1 + k / q + k * k;
        return new(1, -2, 1, 2 * (k * k - 1) / n, (1 - k / q + k * k) / n);
    }

    /// <summary>A copy of it begins in silence.</summary>
    struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double x1, x2, y1, y2;

        public double Run(double x)
        {
            double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            return y;
        }
    }
}

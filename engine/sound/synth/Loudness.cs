namespace Toybox;

/// <summary>Loudness as broadcasters measure it (ITU-R BS.1770), in LUFS.</summary>
public static class Loudness
{
    const double Silence = -70;

    /// <summary>For effects: the loudest 400 ms.</summary>
    public static double Loudest(params float[][] channels) => Lufs(Blocks(channels).Max());

    /// <summary>For music and speech: the average without the pauses.</summary>
    public static double Average(params float[][] channels)
    {
        var heard = Blocks(channels).Where(p => Lufs(p) > Silence).ToList();
        if (heard.Count == 0) return -99;
        double gate = Lufs(heard.Average()) - 10;
        return Lufs(heard.Where(p => Lufs(p) > gate).Average());
    }

    static double Lufs(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-12));

    /// <summary>Powers of 400 ms every 100 ms, channels summed; a shorter sound counts as one block.</summary>
    static List<double> Blocks(float[][] channels)
    {
        const int Hop = Pitch.Rate / 10, Hops = 4;
        int count = channels[0].Length;
        var hops = new double[count / Hop + 1];
        foreach (var channel in channels)
        {
            Biquad shelf = Shelf, high = HighPass;
            for (int i = 0; i < count; i++)
            {
                double heard = high.Run(shelf.Run(channel[i]));
                hops[i / Hop] += heard * heard;
            }
        }
        var powers = new List<double>();
        for (int i = 0; i == 0 || (i + Hops) * Hop <= count; i++) powers.Add(hops.Skip(i).Take(Hops).Sum() / (Hops * Hop));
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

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
        int width = Pitch.Rate * 4 / 10, hop = width / 4, count = channels[0].Length;
        var weighted = Array.ConvertAll(channels, c => HighPass.Run(Shelf.Run(Array.ConvertAll(c, v => (double)v))));
        var powers = new List<double>();
        for (int start = 0; start == 0 || start + width <= count; start += hop)
        {
            double power = 0;
            foreach (var channel in weighted)
                for (int i = start; i < Math.Min(start + width, count); i++) power += channel[i] * channel[i];
            powers.Add(power / width);
        }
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

    sealed record Biquad(double B0, double B1, double B2, double A1, double A2)
    {
        public double[] Run(double[] x)
        {
            double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
            var y = new double[x.Length];
            for (int i = 0; i < x.Length; i++)
            {
                double v = B0 * x[i] + B1 * x1 + B2 * x2 - A1 * y1 - A2 * y2;
                (x2, x1, y2, y1) = (x1, x[i], y1, v);
                y[i] = v;
            }
            return y;
        }
    }
}

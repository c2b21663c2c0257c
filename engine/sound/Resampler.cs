namespace Toybox;

/// <summary>Brings recordings to the rate of all our sounds without adding tones that were never there.</summary>
static class Resampler
{
    /// <summary>How many neighbours on each side shape a sample, and how much of the highest tones stays.</summary>
    const int Reach = 16;
    const double Brightness = 0.94;

    public static float[] FromRate(int rate, float[] recording)
    {
        if (rate == Pitch.Rate) return recording;
        int common = (int)System.Numerics.BigInteger.GreatestCommonDivisor(rate, Pitch.Rate), phases = Pitch.Rate / common, step = rate / common;
        var kernels = Enumerable.Range(0, phases).Select(p => Kernel((double)p / phases, Brightness * Math.Min(1, (double)Pitch.Rate / rate))).ToArray();
        var made = new float[(int)((long)recording.Length * phases / step)];
        for (int i = 0; i < made.Length; i++)
        {
            long place = (long)i * step;
            int first = (int)(place / phases) - Reach + 1;
            var kernel = kernels[place % phases];
            double sum = 0;
            for (int k = Math.Max(0, -first); k < kernel.Length && first + k < recording.Length; k++) sum += recording[first + k] * kernel[k];
            made[i] = (float)sum;
        }
        return made;
    }

    static double[] Kernel(double between, double cutoff)
    {
        var kernel = new double[2 * Reach];
        for (int k = 0; k < kernel.Length; k++)
        {
            double away = k - Reach + 1 - between, angle = Math.PI * cutoff * away;
            kernel[k] = cutoff * (angle == 0 ? 1 : Math.Sin(angle) / angle) * (0.5 + 0.5 * Math.Cos(Math.PI * away / (Reach + 1)));
        }
        return kernel;
    }
}

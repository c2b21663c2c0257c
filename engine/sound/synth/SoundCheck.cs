namespace Toybox;

/// <summary>Numbers that stand in for ears: what a listener would complain about.</summary>
public sealed class SoundCheck
{
    const int Coarse = 1024, Fine = 2048;

    public SoundCheck(float[] sound, bool loops)
    {
        Peak = Pitch.ToDecibel(sound.Max(Math.Abs));
        Loud = Loudness.Loudest(sound);
        Centre = FindCentre(sound);
        double audible = Pitch.FromDecibel(Peak - 40);
        if (Peak > -1) Faults.Add("too near clipping");
        if (Math.Abs(sound.Average()) > 0.005) Faults.Add("it lies beside zero");
        if (Loud < -34) Faults.Add("too quiet");
        if (Loud - Loudness.Loudest(OnSmallSpeakers(sound)) > 7) Faults.Add("lost on small speakers");
        if (Centre > 7000) Faults.Add("too sharp for small ears");
        if (loops)
        {
            Seam = FindSeam(sound);
            if (Seam > 3) Faults.Add("the loop's seam is heard");
            return;
        }
        if (Array.FindIndex(sound, s => Math.Abs(s) > audible) > 0.03 * Pitch.Rate) Faults.Add("starts late");
        if (Math.Abs(sound[^1]) > 0.01) Faults.Add("ends with a click");
    }

    public List<string> Faults { get; } = [];

    /// <summary>The highest point in decibels; 0 is the limit.</summary>
    public double Peak { get; }

    /// <summary>The loudest 400 ms in LUFS.</summary>
    public double Loud { get; }

    /// <summary>Where the weight of its tones lies, in hertz.</summary>
    public double Centre { get; }

    /// <summary>How much more changes at a loop's join than elsewhere in it; 1 is the same.</summary>
    public double Seam { get; }

    public override string ToString() => $"peak {Peak,5:0.0} dB  {Loud,5:0.0} LUFS  centre {Centre,5:0} Hz  {string.Join(", ", Faults)}";

    /// <summary>What a laptop leaves of it: little below 250 Hz.</summary>
    static float[] OnSmallSpeakers(float[] sound)
    {
        ToneFilter a = new(), b = new();
        return Array.ConvertAll(sound, s => (float)b.Run(a.Run(s, 250, 0.7).High, 250, 0.7).High);
    }

    static double FindSeam(float[] x)
    {
        var changes = new List<double>();
        for (int at = Coarse; at + Coarse < x.Length; at += Math.Max(Coarse, x.Length / 200)) changes.Add(Change(x, at));
        changes.Sort();
        double usual = 0;
        for (int i = 1; i < x.Length; i++) usual = Math.Max(usual, Math.Abs(x[i] - x[i - 1]));
        return Math.Max(Change(x, 0) / changes[(int)(changes.Count * 0.95)], Math.Abs(x[0] - x[^1]) / usual);
    }

    static double Change(float[] x, int at)
    {
        var before = Spectrum(x, (at - Coarse + x.Length) % x.Length, Coarse);
        var after = Spectrum(x, at, Coarse);
        double differs = 0, all = 1e-9;
        for (int i = 0; i < before.Length; i++) { differs += Math.Abs(before[i] - after[i]); all += before[i] + after[i]; }
        return differs / all;
    }

    static double FindCentre(float[] x)
    {
        double weighted = 0, all = 1e-12;
        for (int at = 0; at < x.Length; at += Fine)
        {
            var tones = Spectrum(x, at, Fine);
            for (int i = 1; i < tones.Length; i++)
            {
                weighted += tones[i] * tones[i] * i * Pitch.Rate / Fine;
                all += tones[i] * tones[i];
            }
        }
        return weighted / all;
    }

    /// <summary>How strong each tone is in a piece of the sound, which goes round at the end.</summary>
    static double[] Spectrum(float[] x, int at, int width)
    {
        var z = new System.Numerics.Complex[width];
        for (int i = 0; i < width; i++) z[Reverse(i, width)] = x[(at + i) % x.Length] * (0.5 - 0.5 * Math.Cos(Math.Tau * i / width));
        for (int size = 2; size <= width; size <<= 1)
            for (int k = 0; k < size / 2; k++)
            {
                var turn = System.Numerics.Complex.FromPolarCoordinates(1, -Math.Tau * k / size);
                for (int i = k; i < width; i += size)
                {
                    var (even, odd) = (z[i], z[i + size / 2] * turn);
                    (z[i], z[i + size / 2]) = (even + odd, even - odd);
                }
            }
        return z.Take(width / 2).Select(c => c.Magnitude).ToArray();
    }

    static int Reverse(int i, int width)
    {
        int reversed = 0;
        for (int bit = 1; bit < width; bit <<= 1) { reversed = reversed << 1 | i & 1; i >>= 1; }
        return reversed;
    }
}

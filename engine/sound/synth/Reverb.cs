namespace Toybox;

/// <summary>A small warm room: every sound is first smeared, then runs through four crossed delay lines with damping.</summary>
sealed class Reverb
{
    const double Damping = 0.55, Smear = 0.6;
    readonly double[][] smears = [new double[113], new double[241], new double[419]];
    readonly int[] smeared = new int[3];
    readonly double[][] lines = [new double[1031], new double[1327], new double[1523], new double[1871]];
    readonly int[] places = new int[4];
    readonly double[] warm = new double[4], back;

    /// <param name="seconds">Until it has died away.</param>
    public Reverb(double seconds) => back = Array.ConvertAll(lines, l => Math.Pow(0.001, l.Length / (seconds * Pitch.Rate)));

    public (double Left, double Right) Run(double sample)
    {
        for (int i = 0; i < smears.Length; i++)
        {
            ref double late = ref smears[i][smeared[i]];
            double now = sample + Smear * late;
            (sample, late) = (late - Smear * now, now);
            smeared[i] = (smeared[i] + 1) % smears[i].Length;
        }
        Span<double> heard = stackalloc double[4];
        double sum = 0;
        for (int i = 0; i < 4; i++) sum += heard[i] = lines[i][places[i]];
        for (int i = 0; i < 4; i++)
        {
            warm[i] += Damping * ((heard[i] - sum / 2) * back[i] - warm[i]);
            lines[i][places[i]] = sample + warm[i];
            places[i] = (places[i] + 1) % lines[i].Length;
        }
        return (heard[0] + heard[2], heard[1] + heard[3]);
    }
}

namespace Toybox;

/// <summary>A small warm room: four crossed delay lines with damping.</summary>
sealed class Reverb
{
    const double Damping = 0.55;
    readonly double[][] lines = [new double[1031], new double[1327], new double[1523], new double[1871]];
    readonly int[] places = new int[4];
    readonly double[] warm = new double[4], back;

    /// <param name="seconds">Until it has died away.</param>
    public Reverb(double seconds) => back = Array.ConvertAll(lines, l => Math.Pow(0.001, l.Length / (seconds * Pitch.Rate)));

    public (double Left, double Right) Run(double sample)
    {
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

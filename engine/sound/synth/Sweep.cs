namespace Toybox;

/// <summary>A value that moves through even steps, as in "420>980": pitches and filters by ratio and round the corners, levels in straight lines.</summary>
sealed class Sweep
{
    readonly double[] steps;
    readonly bool byRatio;

    public Sweep(string text, bool byRatio) : this(byRatio, text.Split('>').Select(Pitch.Hertz).ToArray()) { }

    public Sweep(bool byRatio, params double[] steps)
    {
        this.byRatio = byRatio && steps.All(s => s > 0);
        this.steps = this.byRatio ? Array.ConvertAll(steps, Math.Log) : steps;
    }

    /// <summary>The value at a share of the way, from 0 to 1.</summary>
    public double At(double share)
    {
        if (steps.Length == 1) return byRatio ? Math.Exp(steps[0]) : steps[0];
        double place = Math.Clamp(share, 0, 1) * (steps.Length - 1);
        int i = Math.Min((int)place, steps.Length - 2);
        double a = steps[i], b = steps[i + 1], f = place - i;
        return byRatio ? Math.Exp(Curve(i, a, b, f)) : a + (b - a) * f;
    }

    double Curve(int i, double a, double b, double f)
    {
        double before = i > 0 ? (b - steps[i - 1]) / 2 : b - a, after = i + 2 < steps.Length ? (steps[i + 2] - a) / 2 : b - a;
        return a + f * (before + f * (3 * (b - a) - 2 * before - after + f * (before + after - 2 * (b - a))));
    }
}

namespace Toybox;

/// <summary>A value that moves through even steps, as in "420>980": pitches and filters by ratio, levels in a straight line.</summary>
sealed class Sweep
{
    readonly double[] steps;
    readonly bool byRatio;

    public Sweep(string text, bool byRatio) : this(byRatio, text.Split('>').Select(Pitch.Hertz).ToArray()) { }

    public Sweep(bool byRatio, params double[] steps)
    {
        this.steps = steps;
        this.byRatio = byRatio && steps.All(s => s > 0);
    }

    /// <summary>The value at a share of the way, from 0 to 1.</summary>
    public double At(double share)
    {
        if (steps.Length == 1) return steps[0];
        double place = Math.Clamp(share, 0, 1) * (steps.Length - 1);
        int i = Math.Min((int)place, steps.Length - 2);
        double a = steps[i], b = steps[i + 1], f = place - i;
        return byRatio ? a * Math.Pow(b / a, f) : a + (b - a) * f;
    }
}

namespace Toybox;

/// <summary>Splits a sound into what lies below, around and above a frequency, which may move with every sample.</summary>
struct ToneFilter
{
    double first, second, tuned, g;

    public (double Low, double Band, double High) Run(double sample, double hertz, double sharpness)
    {
        if (hertz != tuned) g = Math.Tan(Math.PI * Math.Clamp(tuned = hertz, 10, Pitch.Rate * 0.45) / Pitch.Rate);
        double k = 1 / sharpness;
        double high = (sample - (g + k) * first - second) / (1 + g * (g + k)), band = g * high + first, low = g * band + second;
        first = g * high + band;
        second = g * band + low;
        return (low, band * k, high);
    }
}

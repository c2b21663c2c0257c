using System.Globalization;
namespace Toybox;

/// <summary>Numbers and names of what is heard.</summary>
public static class Pitch
{
    /// <summary>Samples a second of everything the synthesiser makes.</summary>
    public const int Rate = 44100;

    /// <summary>"440", "C5", "F#4" or "Bb3" in hertz.</summary>
    public static double Hertz(string text) => char.IsLetter(text[0]) ? Hertz(Key(text)) : Number(text);

    /// <summary>The frequency of a piano key; 69 is A4.</summary>
    public static double Hertz(int key) => 440 * Ratio(key - 69);

    /// <summary>How much faster something swings that lies some semitones higher.</summary>
    public static double Ratio(double semitones) => Math.Pow(2, semitones / 12);

    /// <summary>"C4" is 60, counted in semitones.</summary>
    public static int Key(string note)
    {
        int i = 1, key = "C D EF G A B".IndexOf(char.ToUpperInvariant(note[0]));
        if (key < 0) throw new FormatException($"\"{note}\" is not a note.");
        while (i < note.Length && note[i] is '#' or 'b') key += note[i++] == '#' ? 1 : -1;
        return key + 12 * (int.Parse(note[i..], CultureInfo.InvariantCulture) + 1);
    }

    public static double Number(string text) => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    public static double ToDecibel(double level) => 20 * Math.Log10(Math.Max(Math.Abs(level), 1e-9));
    public static double FromDecibel(double decibel) => Math.Pow(10, decibel / 20);

    /// <summary>Bends what comes near the top instead of cutting it off.</summary>
    internal static double Soften(double sample, double top, double straight = 0.6)
    {
        double size = Math.Abs(sample) / top;
        return size < straight ? sample : Math.Sign(sample) * top * (straight + (1 - straight) * Math.Tanh((size - straight) / (1 - straight)));
    }
}

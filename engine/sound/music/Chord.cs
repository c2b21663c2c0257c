namespace Toybox;

/// <summary>A chord by its usual name, such as "C", "Dm", "G7" or "Fmaj7".</summary>
sealed class Chord
{
    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["maj7"] = [0, 4, 7, 11], ["m7"] = [0, 3, 7, 10],
        ["6"] = [0, 4, 7, 9], ["sus4"] = [0, 5, 7], ["dim"] = [0, 3, 6], ["add9"] = [0, 4, 7, 14],
    };

    readonly int[] tones;

    public Chord(string name)
    {
        int letters = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        if (!Kinds.TryGetValue(name[letters..], out var steps)) throw new FormatException($"There is no chord \"{name}\".");
        int root = Pitch.Key(name[..letters] + "0") % 12;
        tones = Array.ConvertAll(steps, s => root + s);
    }

    public bool Has(int key) => tones.Any(t => t % 12 == key % 12);

    /// <summary>The key of a step of the chord: 1, 3, 5 and 7, and one octave higher 8, 10 and 12.</summary>
    public int Key(int step, int octave)
    {
        int i = step switch { 1 or 8 => 0, 3 or 10 => 1, 5 or 12 => 2, 7 => 3, _ => throw new FormatException($"A chord has no step {step}.") };
        return 12 * (octave + 1) + (i < tones.Length ? tones[i] : tones[0] + 12) + (step >= 8 ? 12 : 0);
    }

    /// <summary>All its keys within one octave and a bit, so that a strumming hand hardly moves.</summary>
    public List<int> Grip(int octave)
    {
        var grip = tones.Select(t => 12 * (octave + 1) + t % 12).Order().ToList();
        if (grip.Count < 4) grip.Add(grip[0] + 12);
        return grip;
    }
}

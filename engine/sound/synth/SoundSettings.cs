namespace Toybox;

/// <summary>Settings such as "d=0.2 lp=900>3200"; an unknown name is an error at once.</summary>
sealed class SoundSettings
{
    readonly Dictionary<string, string> values = [];

    public SoundSettings(IEnumerable<string> pairs, string[] known)
    {
        foreach (var pair in pairs)
        {
            if (pair.Split('=') is not [var name, { Length: > 0 } value]) throw new FormatException($"\"{pair}\" should read name=value.");
            if (!known.Contains(name)) throw new FormatException($"There is no setting \"{name}\". {Nearest.Hint(name, known)}");
            values[name] = value;
        }
    }

    public bool Has(string name) => values.ContainsKey(name);
    public string Text(string name, string otherwise) => values.GetValueOrDefault(name, otherwise);
    public double Get(string name, double otherwise) => values.TryGetValue(name, out var text) ? Pitch.Number(text) : otherwise;
    public Sweep? Sweep(string name, bool byRatio = true) => values.TryGetValue(name, out var text) ? new Sweep(text, byRatio) : null;

    /// <summary>A swing as "times a second,depth".</summary>
    public (double Rate, double Depth) Swing(string name) =>
        values.TryGetValue(name, out var text) && text.Split(',') is [var rate, var depth] ? (Pitch.Number(rate), Pitch.Number(depth)) : (0, 0);
}

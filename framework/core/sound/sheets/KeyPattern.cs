namespace Purlo.Module;

/// <summary>Writes many keys as one: "{animal}_joy" for a named set of words, "add_{01..03}" for numbers, "{on, off}" for a few.</summary>
sealed class KeyPattern
{
    /// <summary>Semitones of a major scale, which counted keys climb.</summary>
    public static readonly int[] Scale = [0, 2, 4, 5, 7, 9, 11];

    /// <summary>Named sets of words; "tool" is what every tool does.</summary>
    public Dictionary<string, string[]> Sets { get; } = new() { ["tool"] = ["appear", "select", "put", "disappear", "guide"] };

    /// <summary>One key of a pattern, and which word stands for which braces.</summary>
    /// <param name="Step">Its place in a row of numbers at the end of the key, from 0.</param>
    public sealed record Key(string Text, IReadOnlyList<(string Braces, string Word)> Words, int Step)
    {
        /// <summary>Puts the same words into the other side of the line; "{}" is the first.</summary>
        public string Fill(string text)
        {
            foreach (var (braces, word) in Words) text = text.Replace(braces, word);
            return Words.Count > 0 ? text.Replace("{}", Words[0].Word) : text;
        }
    }

    public IEnumerable<Key> Expand(string pattern) => Expand(new Key(pattern, [], 0));

    IEnumerable<Key> Expand(Key key)
    {
        int from = key.Text.IndexOf('{'), to = key.Text.IndexOf('}', from + 1);
        if (from < 0 || to < 0) return [key];
        string braces = key.Text[from..(to + 1)];
        var (words, counted) = Words(braces[1..^1].Trim());
        bool climbs = counted && to == key.Text.Length - 1;
        return words.SelectMany((word, i) => Expand(new Key(key.Text[..from] + word + key.Text[(to + 1)..], [.. key.Words, (braces, word)], climbs ? i : key.Step)));
    }

    (string[] Words, bool Counted) Words(string inside)
    {
        if (Sets.TryGetValue(inside, out var set)) return (set, false);
        if (inside.Split("..") is [var first, var last] && int.TryParse(first, out int a) && int.TryParse(last, out int b) && a <= b)
            return (Enumerable.Range(a, b - a + 1).Select(i => i.ToString().PadLeft(first.Length, '0')).ToArray(), true);
        if (inside.Contains(',')) return (inside.Split(',', StringSplitOptions.TrimEntries), false);
        throw new FormatException($"There is no set of words \"{inside}\". {Nearest.Hint(inside, Sets.Keys)}");
    }
}

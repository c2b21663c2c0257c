namespace Toybox;

/// <summary>What a musician would hear at once in a score.</summary>
public static class ScoreCheck
{
    static readonly int[] Major = [0, 2, 4, 5, 7, 9, 11], Minor = [0, 2, 3, 5, 7, 8, 10, 11];
    static readonly string[] Leading = ["clar", "marimba", "glock", "flute", "horn", "pizz", "accord"];

    public static IEnumerable<string> Faults(Score score)
    {
        var tonal = score.Notes.Where(n => !Instrument.IsDrum(n.Instrument)).OrderBy(n => n.At).ToList();
        return OutOfPlace(score, tonal).Concat(Clashes(tonal)).Concat(Leaps(tonal)).Distinct();
    }

    static IEnumerable<string> OutOfPlace(Score score, List<ScoreNote> notes)
    {
        bool minor = score.Key.EndsWith('m');
        int root = Pitch.Key(score.Key.TrimEnd('m') + "4") % 12;
        foreach (var n in notes)
        {
            double beat = n.At % score.Beats;
            bool inKey = (minor ? Minor : Major).Contains((n.Key - root + 120) % 12), inChord = score.ChordAt(n.Bar, beat).Has(n.Key);
            if (!inKey && !inChord) yield return $"bar {n.Bar + 1} {n.Instrument}: {n.Key} is outside key and chord";
            if (beat < 0.01 && n.Beats >= 1 && !inChord) yield return $"bar {n.Bar + 1} {n.Instrument}: the long first note {n.Key} is not in the chord";
        }
    }

    static IEnumerable<string> Clashes(List<ScoreNote> notes) =>
        from a in notes
        from b in notes
        where string.CompareOrdinal(a.Instrument, b.Instrument) < 0 && Math.Abs(a.Key - b.Key) is 1 or 11 or 13 or 23
            && Math.Min(a.At + a.Beats, b.At + b.Beats) - Math.Max(a.At, b.At) > 0.6
        select $"bar {b.Bar + 1}: {a.Instrument} {a.Key} against {b.Instrument} {b.Key}";

    static IEnumerable<string> Leaps(List<ScoreNote> notes)
    {
        foreach (var part in notes.Where(n => Leading.Contains(n.Instrument)).GroupBy(n => n.Instrument))
        {
            var melody = part.GroupBy(n => Math.Round(4 * n.At)).Select(c => c.MaxBy(n => n.Key)!).ToList();       // a strummed chord is one
            foreach (var (a, b) in melody.Zip(melody.Skip(1)))
                if (Math.Abs(b.Key - a.Key) > 12) yield return $"bar {b.Bar + 1} {part.Key}: a leap of {b.Key - a.Key}";
        }
    }
}

namespace Toybox;

/// <summary>One note of a tune; times are counted in beats.</summary>
sealed record ScoreNote(string Instrument, double At, double Beats, int Key, double Level, double Pan, int Bar);

/// <summary>A tune as text: sections of bars with a line for each instrument. It is played round and round.</summary>
public sealed class Score
{
    static readonly string[] Options = ["tempo", "beats", "key", "form", "loud", "room", "swing"], PartOptions = ["v", "pan", "oct"];

    readonly List<Chord> chords = [];
    readonly Dictionary<string, List<string>> sections = [];
    readonly double beats, swing;

    Score(string name, SoundSettings options)
    {
        Name = name;
        Tempo = options.Get("tempo", 100);
        beats = options.Get("beats", 4);
        swing = options.Get("swing", 0);
        Loud = options.Get("loud", -24);
        Room = options.Get("room", 0.2);
        Key = options.Text("key", "C");
        Form = options.Text("form", "A");
    }

    public string Name { get; }
    public string Key { get; }
    public string Form { get; }

    /// <summary>How many semitones its scale lies above or below the one of C; a minor key has that of a major one.</summary>
    public int FromC => (Pitch.Key(Key.TrimEnd('m') + "4") + (Key.EndsWith('m') ? 3 : 0) + 5) % 12 - 5;

    /// <summary>Beats a minute.</summary>
    public double Tempo { get; }

    /// <summary>How loud it should be on average, in LUFS.</summary>
    public double Loud { get; }

    /// <summary>How much of the room is heard, from 0 to 1.</summary>
    public double Room { get; }

    public int Bars => chords.Count / 2;

    /// <summary>One round in seconds, known before it is made.</summary>
    public double Length => Bars * beats * 60 / Tempo;

    internal double Beats => beats;
    internal List<ScoreNote> Notes { get; } = [];
    internal Chord ChordAt(int bar, double beat) => chords[2 * bar + (beat >= beats / 2 ? 1 : 0)];

    /// <summary>Reads a file with one tune.</summary>
    public static Score Read(string text)
    {
        Score? score = null;
        string section = "";
        foreach (var raw in text.Split('\n'))
        {
            string line = raw.Split("//")[0].Trim();
            if (line == "") continue;
            if (line.StartsWith("tune ", StringComparison.Ordinal))
            {
                var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                score = new(words[1], new SoundSettings(words.Skip(2), Options));
            }
            else if (score is null) throw new FormatException("A tune begins with a line \"tune NAME\".");
            else if (line[0] == '[') section = score.Open(line.Trim('[', ']').Split('=', StringSplitOptions.TrimEntries));
            else if (score.sections.TryGetValue(section, out var lines))
            {
                lines.RemoveAll(l => Part.Name(l) == Part.Name(line));
                lines.Add(line);
            }
            else throw new FormatException($"{score.Name}: \"{line}\" stands before the first section.");
        }
        if (score is null) throw new FormatException("There is no tune.");
        foreach (char name in score.Form) score.AddSection(score.Section(name.ToString()));
        return score;
    }

    /// <summary>Begins a section; "C = A" is A again with other lines for some instruments.</summary>
    string Open(string[] names)
    {
        sections[names[0]] = names.Length > 1 ? [.. Section(names[1])] : [];
        return names[0];
    }

    List<string> Section(string name) => sections.TryGetValue(name, out var lines) ? lines : throw new FormatException($"{Name} has no section \"{name}\".");

    void AddSection(List<string> lines)
    {
        int first = Bars;
        var names = Split(lines.First(l => l.StartsWith("chords", StringComparison.Ordinal)));
        foreach (var bar in names)
        {
            var halves = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            chords.Add(new(halves[0]));
            chords.Add(new(halves[^1]));
        }
        foreach (var line in lines.Where(l => !l.StartsWith("chords", StringComparison.Ordinal)))
        {
            var head = line[..line.IndexOf('|')].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var bars = Split(line);
            if (names.Length % bars.Length != 0) throw new FormatException($"{Name}: {head[0]} has {bars.Length} bars, its section {names.Length}.");
            var part = new Part(this, head[0], new SoundSettings(head.Skip(1), PartOptions));
            for (int i = 0; i < names.Length; i++) part.AddBar(first + i, bars[i % bars.Length].Split(' ', StringSplitOptions.RemoveEmptyEntries));
            if (bars.Length == 1 && Instrument.CanRoll(head[0])) part.LeadOn(Bars - 1, bars[0].Split(' ').Length);
        }
    }

    static string[] Split(string line) => line[(line.IndexOf('|') + 1)..].Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    /// <summary>One instrument's line in a section.</summary>
    sealed class Part(Score score, string instrument, SoundSettings options)
    {
        const double StrumDelay = 0.012;
        readonly double loud = options.Get("v", 0.6), pan = options.Get("pan", 0);
        readonly int octave = (int)options.Get("oct", 4);

        public static string Name(string line) => line.Split(' ')[0];

        /// <summary>A bar is split evenly by its marks: a note or chord steps, a strum, a beat, "." holds, "-" rests.</summary>
        public void AddBar(int bar, string[] marks)
        {
            for (int i = 0; i < marks.Length; i++)
            {
                if (marks[i] is "." or "-") continue;
                int held = 1;
                while (i + held < marks.Length && marks[i + held] == ".") held++;
                double unit = score.beats / marks.Length, at = i * unit, length = held * unit;
                var chord = score.ChordAt(bar, at);
                if (score.swing > 0 && Math.Abs(at % 1 - 0.5) < 0.01) { at += score.swing * 0.5; length -= score.swing * 0.25; }
                double level = loud * (i == 0 ? 1.08 : i * 2 == marks.Length ? 1 : 0.9);
                foreach (var (key, late, share) in Keys(marks[i], chord))
                    score.Notes.Add(new(instrument, bar * score.beats + at + late * score.Tempo / 60, length, key, level * share, pan, bar));
            }
        }

        /// <summary>Who has played the same in every bar rolls softly into the next section, with strokes between its last marks.</summary>
        public void LeadOn(int bar, int marks)
        {
            double unit = score.beats / marks, end = (bar + 1) * score.beats;
            score.Notes.Add(new(instrument, end - 1.5 * unit, unit, 60, loud * 0.5, pan, bar));
            score.Notes.Add(new(instrument, end - 0.5 * unit, unit, 60, loud * 0.6, pan, bar));
        }

        IEnumerable<(int Key, double Late, double Level)> Keys(string mark, Chord chord) => mark switch
        {
            "x" => [(60, 0, 0.75)],
            "X" => [(60, 0, 1.1)],
            "*" => chord.Grip(octave).Select((key, i) => (key, i * StrumDelay, 0.8)),
            "^" => chord.Grip(octave).AsEnumerable().Reverse().Select((key, i) => (key, i * StrumDelay, 0.6)),
            _ => mark.Split('+').Select(m => (char.IsDigit(m[0]) ? chord.Key(int.Parse(m), octave) : Pitch.Key(m), 0.0, 1.0)),
        };
    }
}

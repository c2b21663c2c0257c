namespace Toybox;

/// <summary>One effect as text, "name option=… : layer | layer", and the sound that it makes. The same text always sounds the same.</summary>
public sealed class Recipe
{
    const double EchoSeconds = 0.7, TailFade = 0.1, EndFade = 0.005;
    const double Top = -2, UsualLoudness = -20;
    static readonly string[] Options = ["loud", "loop", "echo", "takes"];

    readonly SoundSettings options;
    readonly List<SoundLayer> layers = [];
    readonly double echo;

    Recipe(string name, IEnumerable<string> options)
    {
        Name = name;
        this.options = new(options, Options);
        echo = this.options.Get("echo", 0);
    }

    public string Name { get; }

    /// <summary>It joins its own beginning without a seam.</summary>
    public bool Loops => options.Has("loop");

    /// <summary>Somebody calls, hums or laughs in it.</summary>
    public bool IsVoice => layers.Exists(l => l.IsVoice);

    /// <summary>It has notes, which are written as if all music were in C.</summary>
    public bool HasNotes => layers.Exists(l => l.HasNotes);

    /// <summary>How many slightly different versions to make, so that steps do not sound like a machine.</summary>
    public int Takes => (int)options.Get("takes", 1);

    /// <summary>In seconds, known before it is made.</summary>
    public double Length => Loops ? options.Get("loop", 1) : layers.Max(l => l.End) + (echo > 0 ? 0.2 + 0.4 * echo : 0);

    /// <summary>How loud it should be, in LUFS.</summary>
    public double Loud => options.Get("loud", UsualLoudness);

    /// <summary>Reads a file of recipes; an indented line goes on with further layers.</summary>
    public static List<Recipe> Read(string text)
    {
        var all = new List<Recipe>();
        foreach (var raw in text.Split('\n'))
        {
            string line = raw.Split("//")[0];
            if (string.IsNullOrWhiteSpace(line)) continue;
            try { ReadLine(line, all); }
            catch (FormatException e) { throw new FormatException($"{line.Split(' ')[0]}: {e.Message}"); }
        }
        return all;
    }

    static void ReadLine(string line, List<Recipe> all)
    {
        if (!char.IsWhiteSpace(line[0]))
        {
            int colon = line.IndexOf(':');
            if (colon < 0) throw new FormatException("there is no ':' after the name.");
            var head = line[..colon].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            all.Add(new Recipe(head[0], head.Skip(1)));
            line = line[(colon + 1)..];
        }
        foreach (var layer in line.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)) all[^1].layers.Add(new(layer));
    }

    public float[] Render(int take = 0)
    {
        var random = new Random(Name.Aggregate(17 + take, (h, c) => h * 31 + c));
        double shift = take == 0 ? 0 : 1.5 * (random.NextDouble() * 2 - 1);
        int count = (int)(Length * Pitch.Rate);
        using var tape = new Tape<double>(count);
        var mix = tape.Samples;
        foreach (var layer in layers) layer.AddTo(mix, Loops, shift, random);
        if (echo > 0) AddEcho(mix);
        Level(mix);
        return Finish(mix);
    }

    void AddEcho(Span<double> mix)
    {
        var room = new Reverb(EchoSeconds);
        if (Loops) foreach (double s in mix) room.Run(s);
        foreach (ref double s in mix)
        {
            var (left, right) = room.Run(s);
            s += echo * 0.35 * (left + right);
        }
    }

    /// <summary>Takes out what a loudspeaker cannot move: anything below 20 Hz.</summary>
    void Level(Span<double> mix)
    {
        double before = 0, now = 0, keep = 1 - Math.Tau * 20 / Pitch.Rate;
        double Next(double s)
        {
            now = s - before + keep * now;
            before = s;
            return now;
        }
        if (Loops) foreach (double s in mix) Next(s);
        foreach (ref double s in mix) s = Next(s);
    }

    float[] Finish(Span<double> mix)
    {
        double peak = 0;
        foreach (double s in mix) peak = Math.Max(peak, Math.Abs(s));
        if (peak == 0) throw new FormatException($"{Name} is silent.");
        if (!Loops) FadeOut(mix, echo > 0 ? TailFade : EndFade);
        var made = new float[mix.Length];
        for (int i = 0; i < made.Length; i++) made[i] = (float)(mix[i] / peak);
        // A short click cannot be made as loud as a long sound.
        double top = Pitch.FromDecibel(Top), gain = Math.Min(Pitch.FromDecibel(Loud - Loudness.Loudest(made)), top * 1.4);
        foreach (ref float s in made.AsSpan()) s = (float)Pitch.Soften(s * gain, top);
        return made;
    }

    static void FadeOut(Span<double> mix, double seconds)
    {
        int count = Math.Min(mix.Length, (int)(seconds * Pitch.Rate));
        for (int i = 0; i < count; i++) mix[^(i + 1)] *= (double)i / count;
    }
}

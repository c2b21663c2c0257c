namespace Toybox;

/// <summary>One sound inside an effect, struck once or many times: a source, its pitch, tone and level.</summary>
sealed class SoundLayer
{
    /// <summary>After so many times the length of its dying away nothing is left to hear.</summary>
    const double Gone = 7;

    static readonly string[] Known = "at d n gap rnd step spread fade notes f v a r k vib trem lp hp bp q drive fm ratio w say size breath".Split(' ');

    readonly string source;
    readonly SoundSettings settings;
    readonly Sweep[] pitches;
    readonly Sweep level;
    readonly Sweep? low, high, band;
    readonly double sharpness, attack, release, dying, drive, at, gap, scatter, length;

    /// <summary>Reads "sine f=420>980 d=0.07".</summary>
    public SoundLayer(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        source = words[0];
        settings = new(words.Skip(1), Known);
        Oscillator.Make(source, settings, new Random(1));
        pitches = settings.Has("notes") ? settings.Text("notes", "").Split(',').Select(n => new Sweep(n, true)).ToArray()
            : Enumerable.Repeat(settings.Sweep("f") ?? new Sweep(true, 440), (int)settings.Get("n", 1)).ToArray();
        level = settings.Sweep("v", false) ?? new Sweep(false, 0.5);
        (low, high, band) = (settings.Sweep("lp"), settings.Sweep("hp"), settings.Sweep("bp"));
        sharpness = settings.Get("q", 0.8);
        (attack, release, dying) = (settings.Get("a", 0.003), settings.Get("r", 0.02), settings.Get("k", 0));
        (drive, at, gap, scatter, length) = (settings.Get("drive", 0), settings.Get("at", 0), settings.Get("gap", 0.1), settings.Get("rnd", 0), settings.Get("d", 0.2));
    }

    public bool IsVoice => source == "voice";
    public bool HasNotes => settings.Has("notes") || char.IsLetter(settings.Text("f", "0")[0]);

    /// <summary>In a loop a single sound without a length goes on for ever.</summary>
    public bool IsEndless => pitches.Length == 1 && !settings.Has("d") && !settings.Has("notes");

    double Heard => dying > 0 ? Math.Min(length, attack + Gone * dying) : length;

    /// <summary>When the last of it is over, in seconds.</summary>
    public double End => at + gap * (pitches.Length - 1 + scatter / 2) + Heard;

    /// <summary>Adds the layer to a mix; what passes the end of a loop goes on at its beginning.</summary>
    public void AddTo(Span<double> mix, bool loops, double semitones, Random random)
    {
        double step = settings.Get("step", 0), spread = settings.Get("spread", 0), fade = settings.Get("fade", 1);
        for (int i = 0; i < pitches.Length; i++)
        {
            double start = at + gap * (i + scatter * (random.NextDouble() - 0.5));
            double higher = semitones + step * i + spread * (random.NextDouble() * 2 - 1);
            double loud = Math.Pow(fade, i) * (1 - Math.Min(scatter, 1) * 0.6 * random.NextDouble());
            bool endless = loops && IsEndless;
            int count = endless ? mix.Length : (int)(Heard * Pitch.Rate), first = (int)(start * Pitch.Rate);
            using var tape = new Tape<double>(count + count / 4);
            var struck = tape.Samples[..count];
            if (endless) Endless(tape.Samples, count, higher, random);
            else Strike(struck, pitches[i], length, higher, random);
            for (int k = 0; k < struck.Length; k++)
            {
                int place = loops ? ((first + k) % mix.Length + mix.Length) % mix.Length : Math.Max(0, first) + k;
                if (place < mix.Length) mix[place] += struck[k] * loud;
            }
        }
    }

    /// <summary>The end runs into the beginning: with equal power for noise, straight for tones, whose cycles fit the loop.</summary>
    void Endless(Span<double> all, int count, double higher, Random random)
    {
        int overlap = count / 4;
        Strike(all[..(count + overlap)], pitches[0], count / (double)Pitch.Rate, higher, random, endless: true);
        bool hisses = source is "noise" or "rumble";
        for (int i = 0; i < overlap; i++)
        {
            double share = (double)i / overlap;
            all[i] = hisses ? all[i] * Math.Sqrt(share) + all[count + i] * Math.Sqrt(1 - share) : all[i] * share + all[count + i] * (1 - share);
        }
    }

    void Strike(Span<double> made, Sweep pitch, double seconds, double higher, Random random, bool endless = false)
    {
        int whole = Math.Max(1, (int)(seconds * Pitch.Rate));
        var swings = Oscillator.Make(source, settings, random);
        var (vibrate, depth) = Fit(settings.Swing("vib"), endless ? seconds : 0);
        var (tremble, strength) = Fit(settings.Swing("trem"), endless ? seconds : 0);
        double Hertz(double share) => pitch.At(share) * Pitch.Ratio(higher + depth * Math.Sin(Math.Tau * vibrate * share * seconds));
        double fit = endless ? WholeCycles(Hertz, whole) : 1, phase = 0;
        ToneFilter around = new(), below = new(), above = new();
        for (int i = 0; i < made.Length; i++)
        {
            double share = (double)(i % whole) / whole, time = (double)i / Pitch.Rate, cycle = Hertz(share) * fit / Pitch.Rate;
            double s = swings.Next(phase, cycle, share, random.NextDouble() * 2 - 1);
            phase += cycle;
            if (band is not null) s = around.Run(s, band.At(share), sharpness).Band;
            if (low is not null) s = below.Run(s, low.At(share), band is null ? sharpness : 0.7).Low;
            if (high is not null) s = above.Run(s, high.At(share), 0.7).High;
            if (drive > 0) s = Math.Tanh(s * (1 + drive)) / Math.Tanh(1 + drive);
            if (!endless) s *= Math.Min(1, time / attack) * Math.Min(1, (seconds - time) / release) * (dying > 0 ? Math.Exp(-time / dying) : 1);
            made[i] = s * level.At(share) * (1 - strength * (0.5 + 0.5 * Math.Cos(Math.Tau * tremble * time)));
        }
    }

    static double WholeCycles(Func<double, double> hertz, int count)
    {
        double cycles = 0;
        for (int i = 0; i < count; i++) cycles += hertz((double)i / count) / Pitch.Rate;
        return Math.Max(1, Math.Round(cycles)) / cycles;
    }

    static (double Rate, double Depth) Fit((double Rate, double Depth) swing, double loop) => loop > 0 ? (Math.Round(swing.Rate * loop) / loop, swing.Depth) : swing;
}

using Note = Toybox.Tape<float>;
namespace Toybox;

/// <summary>How each instrument sounds; a note may ring on after its length.</summary>
static class Instrument
{
    static readonly string[] Names = ["marimba", "glock", "uke", "bass", "clar", "flute", "horn", "pizz", "keys", "accord", "pad", "shaker", "clap", "kick", "wood", "brush"],
        Drums = ["shaker", "clap", "kick", "wood", "brush"], Wide = ["marimba", "glock", "keys", "pad"];

    public static bool IsDrum(string name) => Drums.Contains(name);
    public static bool CanRoll(string name) => name is "shaker" or "wood" or "brush";

    /// <summary>Bars and keys lie from left to right: how far beside its player a note is heard.</summary>
    public static double Beside(string name, int key)
    {
        const int Middle = 62;
        return Wide.Contains(name) ? 0.025 * (key - Middle) : 0;
    }

    /// <param name="take">No two strokes on a drum are quite the same.</param>
    public static Note Play(string name, double hertz, double seconds, int take)
    {
        var tone = new Tone(hertz, seconds, new Random(name.Length * 1000 + (int)hertz + take));
        return name switch
        {
            "marimba" => tone.Marimba(),
            "glock" => tone.Glockenspiel(),
            "uke" => tone.Ukulele(),
            "bass" => tone.Bass(),
            "clar" => tone.Clarinet(),
            "flute" => tone.Flute(),
            "horn" => tone.Horn(),
            "pizz" => tone.Pizzicato(),
            "keys" => tone.Keys(),
            "accord" => tone.Accordion(),
            "pad" => tone.Pad(),
            "shaker" => tone.Shaker(),
            "clap" => tone.Clap(),
            "kick" => tone.Kick(),
            "wood" => tone.Wood(),
            "brush" => tone.Brush(),
            _ => throw new FormatException($"There is no instrument \"{name}\". {Nearest.Hint(name, Names)}"),
        };
    }

    sealed class Tone(double hertz, double seconds, Random random)
    {
        const double HighestTone = 16000, EndFade = 0.02;
        ToneFilter filter;

        Note Make(double length, Func<double, double> at)
        {
            var made = new Note((int)(length * Pitch.Rate));
            var samples = made.Samples;
            for (int i = 0; i < samples.Length; i++) samples[i] = (float)(at((double)i / Pitch.Rate) * Math.Min(1, (samples.Length - i) / (EndFade * Pitch.Rate)));
            return made;
        }

        double Sine(double time, double times) => hertz * times > HighestTone ? 0 : Math.Sin(Math.Tau * hertz * times * time);
        double Noise() => random.NextDouble() * 2 - 1;
        static double Rise(double time, double over) => Math.Min(1, time / over);
        static double Die(double time, double over) => Math.Exp(-time / over);
        double Stop(double time, double after, double over) => Math.Clamp((seconds + after - time) / over, 0, 1);

        /// <summary>Time that runs a little to and fro once the note has settled, as a player's breath does.</summary>
        static double Vibrato(double time, double rate, double depth, double from) =>
            time + depth * Math.Sin(Math.Tau * rate * time) * Math.Clamp((time - from) * 4, 0, 1) / (Math.Tau * rate);

        public Note Marimba()
        {
            double ring = 0.32 * Math.Pow(262 / hertz, 0.75);
            return Make(ring * 6, t => Rise(t, 0.002) * (Sine(t, 1) * Die(t, ring) + 0.35 * Sine(t, 3.93) * Die(t, ring / 3) + 0.15 * Sine(t, 9.2) * Die(t, 0.02)));
        }

        public Note Glockenspiel() => Make(2.8, t => Rise(t, 0.001) * 0.65 * (Sine(t, 1) * Die(t, 0.5) + 0.4 * Sine(t, 2.76) * Die(t, 0.25) + 0.2 * Sine(t, 5.4) * Die(t, 0.12)));

        /// <summary>Its upper tones carry it through small loudspeakers.</summary>
        public Note Bass() => Make(Math.Min(seconds + 0.12, 1.6), t =>
            Rise(t, 0.008) * Die(t, 0.9) * Stop(t, 0.12, 0.12) * 0.55 * (Sine(t, 1) + 0.6 * Sine(t, 2) * Die(t, 0.4) + 0.3 * Sine(t, 3) * Die(t, 0.2) + 0.12 * Sine(t, 4) * Die(t, 0.1)));

        /// <summary>Mostly every second tone; the upper ones join when the reed has caught.</summary>
        public Note Clarinet() => Make(seconds + 0.08, t =>
        {
            double p = Vibrato(t, 5.2, 0.004, 0.25), open = 0.5 + 0.5 * Rise(t, 0.12), breath = filter.Run(Noise(), hertz * 3, 2).Band * (0.08 + 0.3 * Die(t, 0.03));
            return Rise(t, 0.03) * Stop(t, 0.08, 0.1) * 0.5 * (Sine(p, 1) + 0.05 * Sine(p, 2) + open * (0.4 * Sine(p, 3) + open * (0.2 * Sine(p, 5) + 0.08 * Sine(p, 7))) + breath);
        });

        public Note Flute() => Make(seconds + 0.08, t =>
        {
            double p = Vibrato(t, 5, 0.005, 0.2), breath = 0.35 * filter.Run(Noise(), hertz * 2, 3).Band * (0.25 + Die(t, 0.04));
            return Rise(t, 0.06) * Stop(t, 0.08, 0.1) * 0.55 * (Sine(p, 1) + 0.32 * Sine(p, 2) + 0.12 * Sine(p, 3) + 0.04 * Sine(p, 4) + breath);
        });

        /// <summary>Brass opens while it sounds: the higher tones come later and go earlier.</summary>
        public Note Horn() => Make(seconds + 0.1, t =>
        {
            double p = Vibrato(t, 5, 0.004, 0.3), open = Rise(t, 0.07) * (0.65 + 0.35 * Die(t, 0.3)), sum = 0;
            for (int i = 1; i <= 8; i++) sum += Sine(p, i) * Math.Pow(open * 0.72, i - 1);
            return Rise(t, 0.03) * Stop(t, 0.1, 0.12) * 0.42 * sum;
        });

        /// <summary>A plucked violin: the higher a tone, the sooner it is gone.</summary>
        public Note Pizzicato() => Make(0.7, t =>
        {
            double sum = 0;
            for (int i = 1; i <= 7; i++) sum += Sine(t, i) * Die(t, 0.16 / (0.6 + 0.4 * i)) / i;
            return Rise(t, 0.003) * (0.8 * sum + 0.5 * filter.Run(Noise(), 500, 1).Band * Die(t, 0.012));
        });

        /// <summary>An electric piano: soft, with a small bell in every key.</summary>
        public Note Keys() => Make(Math.Min(seconds, 2) + 0.3, t => Rise(t, 0.003) * Stop(t, 0.3, 0.3) * Die(t, 1) * 0.7 *
            (Math.Sin(Math.Tau * hertz * t + (0.25 + 0.9 * Die(t, 0.25)) * Sine(t, 1)) + 0.12 * Sine(t, 7) * Die(t, 0.08)));

        /// <summary>Two reeds, one a little sharp, and a bellows that pushes each note.</summary>
        public Note Accordion() => Make(seconds + 0.06, t =>
        {
            double sum = 0;
            for (int i = 1; i <= 7; i++) sum += (Sine(t, i * 0.9985) + Sine(t, i * 1.0025)) * Reed[i - 1];
            return Rise(t, 0.04) * Stop(t, 0.06, 0.08) * (0.8 + 0.2 * Die(t, 0.25)) * 0.3 * sum;
        });
        static readonly double[] Reed = [1, 0.55, 0.45, 0.25, 0.2, 0.1, 0.07];

        public Note Pad() => Make(seconds + 0.5, t =>
            Rise(t, 0.35) * Stop(t, 0.5, 0.5) * 0.14 * (Sine(t, 0.9985) + Sine(t, 1.0015) + 0.3 * (Sine(t, 1.998) + Sine(t, 2.003)) + 0.1 * Sine(t, 3)));

        /// <summary>A string that a soft finger has pulled aside, in a delay line tuned to the note, with a part of a sample for true pitch.</summary>
        public Note Ukulele()
        {
            const double Finger = 0.2;
            double period = Pitch.Rate / hertz - 0.5, part = period - (int)period, soft = 0, last = 0, loss = Math.Pow(0.001, 1 / (hertz * 1.6));
            var line = new double[(int)period + 1];
            for (int i = 0; i < line.Length; i++) line[i] = soft += 0.6 * ((i < Finger * line.Length ? 1 : 0) + 0.3 * Noise() - soft);
            double mean = line.Average();
            for (int i = 0; i < line.Length; i++) line[i] -= mean;
            int place = 0;
            return Make(1.5, t =>
            {
                int next = (place + 1) % line.Length;
                double now = line[place] * part + line[next] * (1 - part);
                line[place] = loss * 0.5 * (now + last);
                last = now;
                place = next;
                return (now * 1.4 + 0.7 * filter.Run(now, 420, 1.5).Band) * Die(Math.Max(0, t - seconds), 0.12);
            });
        }

        public Note Shaker() => Make(0.12, t => 1.5 * filter.Run(Noise(), 6000, 0.8).Band * Rise(t, 0.018) * Die(t, 0.025));
        public Note Brush() => Make(0.2, t => filter.Run(Noise(), 3500, 0.7).Band * Rise(t, 0.01) * Die(t, 0.05));
        public Note Clap() => Make(0.25, t => 2.6 * filter.Run(Noise(), 1300, 1.4).Band * (t < 0.03 ? Die(t % 0.01, 0.004) : Die(t - 0.03, 0.045)));

        /// <summary>Small loudspeakers only show the felt that hits the skin.</summary>
        public Note Kick() => Make(0.25, t => Math.Sin(Math.Tau * (52 * t + 2.2 * (1 - Die(t, 0.02)))) * Rise(t, 0.002) * Die(t, 0.08) + 0.5 * filter.Run(Noise(), 1500, 0.8).Band * Die(t, 0.007));

        public Note Wood() => Make(0.1, t => 1.2 * (Math.Sin(Math.Tau * 950 * t) + 0.4 * Math.Sin(Math.Tau * 1530 * t)) * Rise(t, 0.001) * Die(t, 0.018));
    }
}

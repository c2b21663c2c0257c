namespace Toybox;

/// <summary>What swings at the root of a layer.</summary>
abstract class Oscillator
{
    /// <param name="phase">Cycles since the start.</param>
    /// <param name="step">Cycles that pass in one sample.</param>
    /// <param name="share">How much of the layer has passed, from 0 to 1.</param>
    /// <param name="noise">A fresh random value from -1 to 1.</param>
    public abstract double Next(double phase, double step, double share, double noise);

    public static readonly string[] Names = ["sine", "tri", "saw", "square", "noise", "rumble", "pluck", "voice"];

    public static Oscillator Make(string name, SoundSettings s, Random random) => name switch
    {
        "sine" => new Sine(s.Sweep("fm", false), s.Get("ratio", 2)),
        "tri" => new Triangle(),
        "saw" => new Saw(),
        "square" => new Square(s.Get("w", 0.5)),
        "noise" => new Noise(),
        "rumble" => new Rumble(),
        "pluck" => new Pluck(random),
        "voice" => new Throat(s.Text("say", "a"), s.Get("size", 1.2), s.Get("breath", 0.05)),
        _ => throw new FormatException($"There is no source \"{name}\". {Nearest.Hint(name, Names)}"),
    };

    /// <summary>A saw without the false tones that its jump would make.</summary>
    protected static double SmoothSaw(double phase, double step)
    {
        double p = phase % 1, s = 2 * p - 1;
        if (p < step) { p /= step; s -= p + p - p * p - 1; }
        else if (p > 1 - step) { p = (p - 1) / step; s -= p * p + p + p + 1; }
        return s;
    }

    /// <summary>A pure tone, or with another tone inside it a bell or metal.</summary>
    sealed class Sine(Sweep? depth, double ratio) : Oscillator
    {
        public override double Next(double phase, double step, double share, double noise) =>
            Math.Sin(Math.Tau * phase + (depth?.At(share) ?? 0) * Math.Sin(Math.Tau * phase * ratio));
    }

    sealed class Triangle : Oscillator
    {
        public override double Next(double phase, double step, double share, double noise) => 1 - 4 * Math.Abs(phase % 1 - 0.5);
    }

    sealed class Saw : Oscillator
    {
        public override double Next(double phase, double step, double share, double noise) => SmoothSaw(phase, step);
    }

    sealed class Square(double width) : Oscillator
    {
        public override double Next(double phase, double step, double share, double noise) => SmoothSaw(phase, step) - SmoothSaw(phase + width, step);
    }

    sealed class Noise : Oscillator
    {
        public override double Next(double phase, double step, double share, double noise) => noise;
    }

    sealed class Rumble : Oscillator
    {
        double deep;
        public override double Next(double phase, double step, double share, double noise) => deep = deep * 0.985 + noise * 0.12;
    }

    /// <summary>A string: a burst of soft noise that runs in a circle.</summary>
    sealed class Pluck(Random random) : Oscillator
    {
        double[]? line;
        double last;
        int place;

        public override double Next(double phase, double step, double share, double noise)
        {
            line ??= Burst((int)(1 / step));
            double now = line[place];
            line[place] = 0.996 * 0.5 * (now + last);
            last = now;
            place = (place + 1) % line.Length;
            return now * 2;
        }

        double[] Burst(int length)
        {
            var burst = new double[Math.Max(4, length)];
            double soft = 0;
            for (int i = 0; i < burst.Length; i++) burst[i] = soft += 0.5 * (random.NextDouble() * 2 - 1 - soft);
            return burst;
        }
    }
}

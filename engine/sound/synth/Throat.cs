namespace Toybox;

/// <summary>A throat that speaks: resonances glide from one letter to the next, with a puff of air where lips and tongue open.</summary>
sealed class Throat(string say, double size, double breath) : Oscillator
{
    /// <summary>How a letter shapes the mouth; a consonant also hisses around a frequency of its own.</summary>
    readonly record struct Mouth(double First, double Second, double Third, double Level, double Hiss = 0, double HissAt = 3000)
    {
        public static Mouth Between(Mouth a, Mouth b, double f) => new(a.First + (b.First - a.First) * f, a.Second + (b.Second - a.Second) * f,
            a.Third + (b.Third - a.Third) * f, a.Level + (b.Level - a.Level) * f, a.Hiss + (b.Hiss - a.Hiss) * f, a.Hiss > b.Hiss ? a.HissAt : b.HissAt);
    }

    const string Vowels = "aeioum", Consonants = "bdgptknls";

    /// <summary>How long a consonant is beside a vowel, and how soon the mouth is open after it.</summary>
    const double Short = 0.3, Opening = 0.12;

    static Mouth Of(char letter) => letter switch
    {
        'a' => new(800, 1250, 2800, 1),
        'e' => new(500, 1900, 2600, 0.9),
        'i' => new(310, 2250, 3000, 0.8),
        'o' => new(470, 850, 2700, 0.9),
        'u' => new(330, 720, 2500, 0.7),
        'm' => new(240, 900, 2200, 0.22),
        'n' => new(260, 1500, 2500, 0.25),
        'l' => new(340, 1050, 2800, 0.45),
        'b' => new(220, 750, 2200, 0.04),
        'd' => new(220, 1750, 2700, 0.04, 0.1, 3300),
        'g' => new(220, 2100, 2500, 0.04, 0.1, 1800),
        'p' => new(250, 750, 2200, 0, 0.16, 1100),
        't' => new(250, 1750, 2700, 0, 0.25, 4200),
        'k' => new(250, 2100, 2500, 0, 0.22, 1900),
        's' => new(300, 1700, 2700, 0, 0.3, 5600),
        _ => throw new FormatException($"A voice cannot say \"{letter}\", only {Vowels}{Consonants}."),
    };

    readonly (double At, Mouth Mouth)[] letters = Spread(say);
    ToneFilter first, second, third, hiss;
    double air;
    int place;

    /// <summary>When the mouth has which shape: vowels glide slowly into one another, consonants are short.</summary>
    static (double, Mouth)[] Spread(string say)
    {
        if (say.Length == 1) say += say;
        if (!say.Any(Consonants.Contains)) return say.Select((c, i) => (i / (say.Length - 1.0), Of(c))).ToArray();
        double whole = say.Sum(Length), at = 0;
        var points = new List<(double, Mouth)>();
        for (int i = 0; i < say.Length; i++)
        {
            double length = Length(say[i]);
            bool isVowel = Vowels.Contains(say[i]), opens = i > 0 && Consonants.Contains(say[i - 1]), closes = i + 1 < say.Length && Consonants.Contains(say[i + 1]);
            if (isVowel && opens) points.Add(((at + Opening) / whole, Of(say[i])));
            if (!isVowel || !opens && !closes) points.Add(((at + length / 2) / whole, Of(say[i])));
            if (isVowel && closes) points.Add(((at + length - Opening) / whole, Of(say[i])));
            at += length;
        }
        return [.. points];
    }

    static double Length(char letter) => Vowels.Contains(letter) ? 1 : Short;

    public override double Next(double phase, double step, double share, double noise)
    {
        if (share < letters[place].At) place = 0;
        while (place + 1 < letters.Length && letters[place + 1].At <= share) place++;
        var (from, mouth) = letters[place];
        if (place + 1 < letters.Length)
        {
            double f = Math.Clamp((share - from) / (letters[place + 1].At - from), 0, 1);
            mouth = Mouth.Between(mouth, letters[place + 1].Mouth, f * f * (3 - 2 * f));
        }
        air += 0.25 * (SmoothSaw(phase, step) + noise * breath * 4 - air);
        double sung = first.Run(air, mouth.First * size, 6).Band + 0.6 * second.Run(air, mouth.Second * size, 9).Band + 0.35 * third.Run(air, mouth.Third * size, 10).Band;
        double puff = mouth.Hiss > 0 ? mouth.Hiss * hiss.Run(noise, mouth.HissAt, 1).Band : 0;
        return (sung + 0.08 * air) * mouth.Level * 2 + puff;
    }
}

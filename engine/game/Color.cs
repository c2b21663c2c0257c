using System.Globalization;
namespace Toybox;

/// <summary>A colour with its solidity, each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Clear = new(1, 1, 1, 0), Black = new(0, 0, 0);

    /// <summary>Reads "#F2606A", with two more digits for its solidity.</summary>
    public static Color FromHex(string hex)
    {
        var digits = hex.AsSpan().TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint v)) return White;
        if (digits.Length == 6) v = v << 8 | 0xFF;
        return new((v >> 24) / 255f, (v >> 16 & 255) / 255f, (v >> 8 & 255) / 255f, (v & 255) / 255f);
    }

    /// <summary>A colour of the palette: "teal", "teal-" one step into shadow, "teal+" one into light.</summary>
    public static Color Named(string name) => FromHex(Palette.Colour(name) ?? throw new ArgumentException($"The palette has no colour \"{name}\"."));

    public Color Fade(float alpha) => this with { A = A * alpha };
    public static Color Mix(Color a, Color b, float t) => new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
}

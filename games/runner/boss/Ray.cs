namespace Lumipa.Runner;

/// <summary>What shines, blows or sprays along a band: its colours from the rim to the middle, and what flies along in it. It opens from where it comes out of somebody.</summary>
public sealed record Ray(Picture Piece, params Color[] Colors)
{
    const int Bends = 8;
    const float Opens = 1.2f, Throat = 0.3f, Apart = 1.1f;

    public float Runs { get; init; } = 9;
    public float Size { get; init; } = 0.42f;
    public float Spin { get; init; } = -300;

    /// <summary>Its pieces never stand on their heads, wherever they fly.</summary>
    public bool IsUpright { get; init; }

    static Color Hex(string code) => Color.FromHex(code);
    public static readonly Ray Rainbow = new("cast/things/fx/star", Paint.Pink.Fade(0.75f), Paint.Orange, Paint.Yellow, Hex("#FFFBE0"));
    public static readonly Ray Stars = new("cast/things/fx/star", Paint.Pink.Fade(0.4f), Paint.Yellow.Fade(0.4f), Hex("#FFFBE0").Fade(0.5f)) { Size = 0.7f };
    public static readonly Ray Song = new("runner/boss/note", Paint.Violet.Fade(0.45f), Hex("#D9C4FF").Fade(0.6f)) { Size = 0.8f, Spin = 0, IsUpright = true };
    public static readonly Ray Flame = new("runner/boss/flame", Paint.Red.Fade(0.4f), Paint.Orange.Fade(0.5f), Paint.Yellow.Fade(0.65f)) { Size = 1, Spin = 0, Runs = 12 };
    public static readonly Ray Frost = new("runner/boss/flake", Paint.Sky.Fade(0.4f), Hex("#E6F8FF").Fade(0.5f)) { Size = 0.8f, Spin = 200 };
    public static readonly Ray Water = new("runner/common/drop", Paint.Blue.Fade(0.7f), Paint.Sky, Hex("#E6F8FF")) { Size = 1.4f, Spin = 0, Runs = 14 };
    public static readonly Ray Gaze = new("cast/ui/heart", Paint.Pink.Fade(0.35f), Hex("#FF9CBE").Fade(0.35f), Hex("#FFE6EF").Fade(0.4f)) { Size = 0.55f, Spin = 0, IsUpright = true };

    /// <summary>Draws itself from here to the right.</summary>
    /// <param name="from">How far beside its middle it comes out.</param>
    /// <param name="upright">The turn that sets a piece upright.</param>
    public void Draw(Painter painter, float length, float wide, float from = 0, float upright = 0)
    {
        for (int i = 0; i < Colors.Length; i++) painter.Polygon(Shape(length, wide * (1 - 0.22f * i) * (1 + 0.05f * MathF.Sin(Clock.Time * 30 + i)), from), Colors[i]);
        int count = Math.Max(1, (int)MathF.Round(wide / 1.2f)) * (int)(length / Apart);
        for (int i = 0; i < count; i++)
        {
            float far = (length * i / count + Clock.Time * Runs) % length, size = Size * Math.Min(1, wide) * (0.75f + 0.5f * Scatter(i, 0.7549f));
            painter.Picture(Piece, new(far, Middle(far, from) + (Scatter(i, 0.618f) - 0.5f) * 0.8f * wide * Open(far)), size, IsUpright ? upright : Spin * Clock.Time);
        }
    }

    /// <summary>Numbers from 0 to 1 that lie evenly, but in no order.</summary>
    static float Scatter(int i, float step) => (i + 1) * step % 1;

    /// <summary>How much of its width it has there, and where its middle is.</summary>
    static float Open(float far) => Throat + (1 - Throat) * OutQuad(Math.Min(1, far / Opens));
    static float Middle(float far, float from) => from * (1 - InOutQuad(Math.Min(1, far / Opens)));

    static Vector2[] Shape(float length, float wide, float from)
    {
        var edge = new Vector2[2 * (Bends + 2)];
        for (int i = 0; i <= Bends + 1; i++)
        {
            float far = i > Bends ? length : Opens * i / Bends, half = wide / 2 * Open(far), middle = Middle(far, from);
            (edge[i], edge[^(i + 1)]) = (new(far, middle + half), new(far, middle - half));
        }
        return edge;
    }
}

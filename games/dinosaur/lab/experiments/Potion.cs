namespace Lumipa.Dinosaur;

/// <summary>
/// Something liquid in a round or a long glass. It stays level when the glass leans and sloshes when it is moved; a new colour swirls in it
/// until all is one.
/// </summary>
/// <param name="width">The inside of the glass: as wide as high it is a ball, otherwise a tube with round ends.</param>
public sealed class Potion(float width, float height, Color color) : Renderer
{
    const float Push = 0.02f, Mixing = 1.6f;
    const int Sides = 14;
    readonly Vector2[] outline = new Vector2[4 * Sides];
    Vector2 before, speed;
    Color from = color;
    readonly Spring slope = new(90, 3.2f) { Most = 0.7f };
    float mixed = 1, level;
    bool isSeen;

    /// <summary>How full it is, 0 to 1.</summary>
    public float Level { get; set; }

    /// <summary>Whether small lights dance in it.</summary>
    public bool Glitters { get; set; }

    public Color Tone { get; private set; } = color;

    public override Rect Area => Rect.Around(Vector2.Zero, new(width, height));

    /// <summary>Another colour comes into it; the first one has nothing to mix with.</summary>
    public void Mix(Color with)
    {
        (from, Tone, mixed) = Level == 0 ? (with, with, 1) : (Now, with, 0);
        Slosh(4);
    }

    public void Slosh(float push) => slope.Pace += push;

    Color Now => Color.Mix(from, Tone, mixed);

    protected override void OnAnimate()
    {
        var place = Node.WorldPosition;
        var pace = isSeen ? (place - before) / Clock.Step : Vector2.Zero;
        slope.Pace -= Push * (pace.X - speed.X) + 0.3f * Push * (pace.Y - speed.Y) * MathF.Sign(slope.At + 0.01f);
        slope.Swing();
        (before, speed, isSeen) = (place, pace, true);
        mixed = Math.Min(1, mixed + Clock.Step / Mixing);
        level += (Level - level) * 0.08f;
    }

    float HalfWidth(float y)
    {
        float r = width / 2, beyond = MathF.Max(0, Math.Abs(y) - (height / 2 - r));
        return MathF.Sqrt(MathF.Max(0, r * r - beyond * beyond));
    }

    protected override void Draw(Painter painter)
    {
        if (level < 0.01f) return;
        float bottom = -height / 2, surface = bottom + level * height, lean = slope.At + MathF.Tan(Math.Clamp(-Node.WorldTurn, -40, 40) * MathF.PI / 180);
        float half = HalfWidth(Math.Clamp(surface, bottom + 0.02f, -bottom - 0.02f));
        for (int i = 0; i < 2 * Sides; i++)
        {
            float x = half * (i / (Sides - 0.5f) - 1);
            float y = Math.Clamp(surface + lean * x + 0.015f * MathF.Sin(9 * x + 5 * Clock.Time), bottom, -bottom);
            outline[i] = new(Math.Clamp(x, -HalfWidth(y), HalfWidth(y)), y);
        }
        for (int i = 0; i < Sides; i++)
        {
            float share = 1 - (i + 1f) / Sides;
            float right = bottom + (outline[2 * Sides - 1].Y - bottom) * share * share, left = bottom + (outline[0].Y - bottom) * share * share;
            outline[2 * Sides + i] = new(HalfWidth(right), right);
            outline[4 * Sides - 1 - i] = new(-HalfWidth(left), left);
        }
        painter.Polygon(outline, Now);
        if (mixed < 1) Swirl(painter, surface);
        painter.Line(outline[..(2 * Sides)], 0.045f, Color.Mix(Now, Color.White, 0.55f));
        if (Glitters) Glitter(painter, surface);
    }

    /// <summary>The new colour turns in the old one.</summary>
    void Swirl(Painter painter, float surface)
    {
        float bottom = -height / 2, deep = (surface - bottom) / 2, wide = 0.62f * Math.Min(deep, width / 2);
        var middle = new Vector2(0, bottom + deep);
        for (int i = 0; i < 3; i++)
            painter.Arc(middle, wide * (0.35f + 0.3f * i), wide * 0.24f, 300 * Clock.Time * (1 - 0.2f * i) + 120 * i, 130, Tone.Fade(1 - mixed));
    }

    void Glitter(Painter painter, float surface)
    {
        float bottom = -height / 2;
        for (int i = 0; i < 9; i++)
        {
            float rise = (0.23f * Clock.Time * (1 + 0.13f * i) + 0.37f * i) % 1, y = bottom + 0.1f + rise * (surface - bottom - 0.15f);
            painter.Circle(new(0.75f * HalfWidth(y) * MathF.Sin(2.4f * i + 1.3f * Clock.Time), y), 0.02f + 0.018f * MathF.Sin(7 * Clock.Time + i), Color.White.Fade(0.9f));
        }
    }
}

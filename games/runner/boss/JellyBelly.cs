/*
 * Simulates and draws a glass of jelly whose surface is a row of 17 columns on springs. OnAnimate
 * drives them from the acceleration of the node and from Heat, while Splash gives them speed from
 * outside. Draw then turns the heights into stacked polygons through Fill, and SurfaceAt tells the
 * sweets how far to rise and tilt. Heights are offsets from Level that add up to about zero, so
 * the jelly sloshes without growing or shrinking.
 */
namespace Lumipa.Runner;

/// <summary>A round glass of jelly. Whatever moves or hits it makes waves, and the sweets in it go up and down with them.</summary>
public sealed class JellyBelly : Renderer
{
    const int Columns = 17;
    const float Radius = 0.93f, Level = 0.26f, Stiff = 46, Spread = 210, Damp = 2.3f, Inertia = 0.34f, Highest = 0.5f, Boils = 5;

    /// <summary>Deep, light and foam for each world: strawberry, lagoon, pumpkin, blueberry, mango, lime.</summary>
    static readonly Color[][] colors =
    [
        [.. Hex("#E0457F", "#FF86B4", "#FFD3E3")], [.. Hex("#1F9FB5", "#5FD8DE", "#D3FAFA")], [.. Hex("#E8782A", "#FFB05A", "#FFE6C4")],
        [.. Hex("#5A6FD8", "#95A8FA", "#DFE6FF")], [.. Hex("#E59A1F", "#FFCF52", "#FFF1C4")], [.. Hex("#5FB03A", "#A8E66A", "#E9FFD3")],
    ];
    static IEnumerable<Color> Hex(params string[] codes) => codes.Select(Color.FromHex);
    static readonly (Picture Picture, float X, float Y, float Size)[] sweets =
    [
        ("runner/common/jelly:yellow", -0.5f, -0.22f, 0.72f), ("runner/common/jelly:blue", 0.02f, -0.5f, 0.76f), ("runner/common/jelly:green", 0.5f, -0.24f, 0.7f),
        ("runner/common/jelly:nuva", -0.2f, -0.08f, 0.6f), ("runner/common/jelly:violet", 0.36f, -0.6f, 0.56f), ("runner/common/jelly:orange", -0.4f, -0.62f, 0.6f), ("runner/common/jelly:big", 0.2f, 0.12f, 0.5f),
    ];

    readonly float[] high = new float[Columns], speed = new float[Columns];
    readonly Vector2[] outline = new Vector2[Columns + 14];
    Vector2 last, way;
    bool begun;

    /// <summary>The world it was taken from.</summary>
    public EMapKind Kind { get; set; } = EMapKind.City;

    /// <summary>How much it boils, 0 to 1.</summary>
    public float Heat { get; set; }

    public override Rect Area => Rect.Around(Vector2.Zero, new(2 * Radius));

    /// <summary>Something has hit it there, in units of the belly.</summary>
    public void Splash(float x, float force)
    {
        // A bell around x: a column right there takes the full force, one 0.28 away only 0.37 of
        // it. Only speed changes here; the surface follows in the next OnAnimate.
        for (int i = 0; i < Columns; i++) speed[i] += force * MathF.Exp(-MathF.Pow((XOf(i) - x) / 0.28f, 2));
    }

    static float XOf(int column) => Radius * (2f * column / (Columns - 1) - 1);

    protected override void OnAnimate()
    {
        var place = Node.WorldPosition;
        var now = begun ? (place - last) / Clock.Step : Vector2.Zero;
        // Only a change of velocity makes waves, so steady flight leaves the jelly calm. The clamp
        // limits what a sudden jump of the node can do.
        var push = Vector2.Clamp((now - way) / Clock.Step, new(-60), new(60));
        (last, way, begun) = (place, now, true);
        float sum = 0;
        for (int i = 0; i < Columns; i++)
        {
            float left = high[Math.Max(0, i - 1)], right = high[Math.Min(Columns - 1, i + 1)], boil = Heat * Boils * MathF.Sin(Clock.Time * 17 + i * 2.1f) * MathF.Sin(Clock.Time * 5 + i);
            // A push to the right lowers the right side and lifts the left: at 60 the last column
            // gets 60 * 0.34 * 0.93, about 19, downwards.
            speed[i] += (-Stiff * high[i] + Spread * (left + right - 2 * high[i]) - Damp * speed[i] - push.X * Inertia * XOf(i) - 0.1f * push.Y * (1 - MathF.Abs(XOf(i))) + boil) * Clock.Step;
        }
        // Heights move only once every speed is known, so no column reacts to a neighbour's new
        // height.
        for (int i = 0; i < Columns; i++) sum += high[i] = Math.Clamp(high[i] + speed[i] * Clock.Step, -Highest, Highest);
        for (int i = 0; i < Columns; i++) high[i] -= sum / Columns;
    }

    float SurfaceAt(float x)
    {
        // Stopping just short of 16 keeps i + 1 inside the array, even at the right wall or beyond
        // it.
        float at = Math.Clamp((x / Radius + 1) / 2 * (Columns - 1), 0, Columns - 1.001f);
        int i = (int)at;
        return Level + high[i] + (high[i + 1] - high[i]) * (at - i);
    }

    protected override void Draw(Painter painter)
    {
        // Kind has to be 1 to 6 as a number, since 1 picks the first row; anything else throws.
        var (deep, light, foam) = (colors[(int)Kind - 1][0], colors[(int)Kind - 1][1], colors[(int)Kind - 1][2]);
        Fill(painter, foam, 0.075f, mirrored: true);
        Fill(painter, deep, 0, mirrored: true);
        Fill(painter, light, -0.05f, mirrored: false);
        foreach (var (i, (picture, x, y, size)) in sweets.Index())
        {
            // Sweets higher up follow the waves more closely: near is 0.89 at y = 0.12, but 0.59
            // at -0.62.
            float lift = SurfaceAt(x) - Level, slope = SurfaceAt(x + 0.15f) - SurfaceAt(x - 0.15f), near = 0.6f + 0.4f * (y + 0.6f);
            var at = new Vector2(x + 0.03f * MathF.Sin(Clock.Time * 1.3f + i), y + near * lift + 0.03f * MathF.Sin(Clock.Time * 1.9f + 2 * i));
            painter.Picture(picture, at, size, 90 * slope + 8 * MathF.Sin(Clock.Time + i));
        }
        var front = painter.Color;
        painter.Color = front.Fade(0.3f);
        Fill(painter, light, -0.12f, mirrored: false);
        painter.Color = front;
    }

    /// <summary>All below the waves, within the glass.</summary>
    void Fill(Painter painter, Color color, float lift, bool mirrored)
    {
        int n = 0;
        float from = 0, to = 0;
        for (int i = 0; i < Columns; i++)
        {
            // At both ends wall is 0, so the waves meet the glass at y = 0 however high they are.
            float x = XOf(i), wall = MathF.Sqrt(Math.Max(0, Radius * Radius - x * x)), y = Math.Clamp(Level + lift + (mirrored ? 0.7f * high[Columns - 1 - i] : high[i]), -wall, wall);
            var point = new Vector2(x, y);
            if (i == 0) from = MathF.Atan2(y, x);
            if (i == Columns - 1) to = MathF.Atan2(y, x);
            outline[n++] = point;
        }
        // Round the bottom of the glass, back to where the waves began.
        if (from > 0) from -= MathF.Tau;
        // The arc runs from 0 down to minus half a turn, through the bottom; a start left at plus
        // half a turn would lead it over the top. k stops at 14 of 15 because the waves have
        // already set both ends: k = 5 lies at -60 degrees.
        for (int k = 1; n < outline.Length; k++)
        {
            var (sin, cos) = MathF.SinCos(to + (from - to) * k / 15);
            outline[n++] = new Vector2(cos, sin) * Radius;
        }
        painter.Polygon(outline, color);
    }

    protected override void Prepare(Rasters rasters)
    {
        foreach (var (picture, _, _, size) in sweets) rasters.Need(picture, size);
    }
}

/*
 * Draws a plum veil over the camera's view, with rounded holes around chosen nodes and a cream
 * glow at their rims. Light sets the nodes, and Draw measures them anew through LightOn, so the
 * holes follow what moves. IsInLight tests the same outline without the closing and breathing that
 * Draw adds.
 */
using SkiaSharp;
namespace PlayKit;

/// <summary>Night over the whole view, with lights that stay with things and breathe.</summary>
sealed class Darkness : Renderer
{
    const float Unknown = 2.8f, Beside = 0.5f, Rim = 0.03f, Closing = 0.35f, Wide = 1.6f, Breath = 0.04f, Pace = 3, Solid = 0.6f;
    static readonly float[] glow = [0.95f, 0.6f, 0.3f, 0.12f];
    Node[] things = [];
    float open;

    /// <summary>How much of the night has fallen, 0 to 1.</summary>
    public float Share { get; set; }

    public IReadOnlyList<Node> Lit => things;

    public void Light(Node[] lit)
    {
        things = lit;
        // The holes shrink from 1.6 times their size to 1; with no nodes there is nothing to
        // close.
        if (lit.Length > 0) Node.Value(Wide, 1, Closing, size => open = size);
    }

    /// <summary>The light on a thing in the scene: as large as its picture and what can be touched of it.</summary>
    public static Rect LightOn(Node thing)
    {
        var shape = thing.Get<Shape>() ?? thing.Find<TouchTarget>()?.touchCollider ?? thing.Find<Shape>();
        var area = (shape?.Bounds ?? Rect.Empty).Join(thing.Get<Sprite>()?.Bounds ?? Rect.Empty);
        return area.IsEmpty ? Rect.Around(thing.WorldPosition, new(Unknown)) : area.Grow(Beside / 2);
    }

    static float Rounding(Rect light) => Math.Min(light.Width, light.Height) / 2;

    public static bool IsInLight(Node thing, Vector2 place)
    {
        var light = LightOn(thing);
        float round = Rounding(light);
        // Distance to the shrunken core rounds the corners: a 4 by 2 light has radius 1 and a core
        // 2 long and 0 high.
        return Vector2.Distance(light.Grow(-round).Clamp(place), place) <= round;
    }

    public override Rect Area => Matrix3x2.Invert(Node.World, out var back) ? Camera.Area.Through(back) : Rect.Empty;

    protected override void Draw(Painter painter)
    {
        if (!Matrix3x2.Invert(Node.World, out var back)) return;
        var canvas = painter.Canvas;
        float size = open * (1 + Breath * (0.5f + 0.5f * MathF.Sin(Clock.Time * Pace)));
        var lights = things.Select(t => LightOn(t)).Select(l => Rect.Around(l.Center, l.Size * size).Through(back)).ToArray();
        canvas.Save();
        // The clips add up, so neither veil nor a neighbour's glow enters any hole until Restore.
        foreach (var light in lights)
        {
            using var hole = new SKRoundRect(new(light.X, light.Y, light.Right, light.Top), Rounding(light));
            canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
        }
        painter.Box(Area, Paint.Plum.Fade(Solid * Share));
        // Four rings lie edge to edge outside the hole, their middles 0.015, 0.045, 0.075 and
        // 0.105 from it.
        foreach (var light in lights)
            foreach (var (i, solid) in glow.Index())
                painter.Frame(light.Grow((i + 0.5f) * Rim), Rim, Paint.Cream.Fade(solid * Share), Rounding(light) + (i + 0.5f) * Rim);
        canvas.Restore();
    }
}

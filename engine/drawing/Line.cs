using System.Numerics;
namespace Toybox;

/// <summary>A line with round ends through points of its node: ropes, tracks, dotted ways.</summary>
public class Line(float width, Color color, params Vector2[] points) : Renderer
{
    Rect? area;

    public IReadOnlyList<Vector2> Points { get; set => (field, area) = (value, null); } = points;
    public float Width { get; set => (field, area) = (value, null); } = width;

    /// <summary>How long its dashes and gaps are; 0 draws it through.</summary>
    public float Dash { get; set; }

    /// <summary>Hangs between two points, lower in its middle by this much.</summary>
    public void Hang(Vector2 from, Vector2 to, float sag) => Points = Curve.Through(from, (from + to) / 2 - new Vector2(0, sag), to).Points;

    public override Rect Area
    {
        get
        {
            if (area is { } known) return known;
            if (Points.Count == 0) return Rect.Empty;
            Vector2 low = Points[0], high = low;
            foreach (var p in Points) (low, high) = (Vector2.Min(low, p), Vector2.Max(high, p));
            return (area = new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y).Grow(Width / 2)).Value;
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (Points.Count > 1) painter.Line(Points, Width, color, Dash);
    }
}

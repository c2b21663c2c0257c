using System.Numerics;
namespace Toybox;

/// <summary>An area on a node that can be touched, hit or found.</summary>
public abstract class Shape : Component
{
    /// <summary>What rests on something touches it.</summary>
    internal const float Skin = 0.03f;
    const float SampleWay = 0.2f;
    const int MostSamples = 32;
    readonly List<(Type Type, Action<object> Call)> calls = [];
    Vector2[] outline = [];

    /// <summary>The middle of the area, seen from its node.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>Another shape begins to overlap this one.</summary>
    public event Action<Shape>? Entered;
    /// <summary>Another shape overlaps this one; each frame.</summary>
    public event Action<Shape>? Stayed;
    /// <summary>Another shape no longer overlaps this one, or has gone.</summary>
    public event Action<Shape>? Left;

    /// <summary>Calls when something with this component comes into the area.</summary>
    public void On<T>(Action<T> found) where T : class => calls.Add((typeof(T), o => found((T)o)));

    /// <summary>The corners, seen from the middle of the area; the radius rounds them off.</summary>
    protected abstract IReadOnlyList<Vector2> Corners { get; }
    protected virtual float Rounding => 0;

    internal bool Listens => Entered is not null || Stayed is not null || Left is not null || calls.Count > 0;
    internal HashSet<Shape> Touching { get; } = [];

    Vector2? lastPlace;

    /// <summary>Where it went since the last frame, and the rectangle around it now; taken once a frame.</summary>
    internal Vector2 Way { get; private set; }
    internal Rect Around { get; private set; }

    /// <summary>Its place among all shapes.</summary>
    internal int Place { get; private set; }

    internal void Remember(int index, bool isNew)
    {
        Place = index;
        var place = Center;
        (Way, lastPlace, Around) = (isNew ? default : place - (lastPlace ?? place), place, Bounds);
    }

    /// <summary>The middle of the area in the scene.</summary>
    public Vector2 Center => Node.ToWorld(Offset);

    /// <summary>The upright rectangle around the area in the scene.</summary>
    public Rect Bounds
    {
        get
        {
            var points = Outline(out float radius);
            Vector2 low = points[0], high = points[0];
            foreach (var p in points) (low, high) = (Vector2.Min(low, p), Vector2.Max(high, p));
            return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y).Grow(radius);
        }
    }

    /// <summary>Whether a point of the scene lies in the area or within reach of it.</summary>
    public bool Contains(Vector2 point, float reach = 0)
    {
        var points = Outline(out float radius);
        return Geometry.Distance(point, points) <= radius + reach;
    }

    /// <summary>How far a point of the scene lies outside the area.</summary>
    public float Distance(Vector2 point)
    {
        var points = Outline(out float radius);
        return Math.Max(0, Geometry.Distance(point, points) - radius);
    }

    public bool Overlaps(Shape other, Vector2 moved = default)
    {
        var mine = Outline(out float a);
        var theirs = other.Outline(out float b);
        return Geometry.Distance(mine, theirs, moved) <= a + b + Skin;
    }

    /// <summary>Whether it overlaps another one now or did so on the way it has just moved.</summary>
    public bool Meets(Shape other, Vector2 way)
    {
        if (Overlaps(other)) return true;
        int samples = Math.Min(MostSamples, (int)(way.Length() / SampleWay));
        for (int i = 1; i <= samples; i++) if (Overlaps(other, -way * i / (samples + 1))) return true;
        return false;
    }

    /// <summary>The corners in the scene.</summary>
    internal ReadOnlySpan<Vector2> Outline(out float radius)
    {
        var corners = Corners;
        if (outline.Length != corners.Count) outline = new Vector2[corners.Count];
        var world = Node.World;
        for (int i = 0; i < outline.Length; i++) outline[i] = Vector2.Transform(corners[i] + Offset, world);
        radius = Rounding == 0 ? 0 : Rounding * MathF.Sqrt(MathF.Abs(world.GetDeterminant()));
        return outline;
    }

    /// <summary>Draws its edge as it lies in the scene, for those who look for a fault.</summary>
    public void DrawEdge(Painter painter, float width, Color color)
    {
        Vector2[] corners = [.. Outline(out float radius)];
        if (corners.Length > 1) painter.Line([.. corners, corners[0]], width, color);
        if (radius > 0) foreach (var corner in corners) painter.Ring(corner, radius, width, color);
    }

    internal void Tell(Contact what, Shape other)
    {
        try
        {
            (what switch { Contact.Enter => Entered, Contact.Stay => Stayed, _ => Left })?.Invoke(other);
            if (what == Contact.Enter) TellTypes(other);
        }
        catch (Exception e) { Game.Current.Report($"{this}, which met {other}", e); }
    }

    void TellTypes(Shape other)
    {
        foreach (var (type, call) in calls)
            for (var node = other.Node; node is not null; node = node.Parent)
                if (node.Components.FirstOrDefault(type.IsInstanceOfType) is { } found) { call(found); break; }
    }

    protected override void OnEnable() => lastPlace = null;
    protected override void OnDisable() => Node.Game?.Contacts.Forget(this);
}

public sealed class Circle(float radius) : Shape
{
    static readonly Vector2[] middle = [Vector2.Zero];
    public float Radius { get; set; } = radius;
    protected override IReadOnlyList<Vector2> Corners => middle;
    protected override float Rounding => Radius;
}

public sealed class Box(float width, float height) : Shape
{
    readonly Vector2[] corners = new Vector2[4];
    public float Width { get; set; } = width;
    public float Height { get; set; } = height;
    protected override IReadOnlyList<Vector2> Corners
    {
        get
        {
            float x = Width / 2, y = Height / 2;
            (corners[0], corners[1], corners[2], corners[3]) = (new(-x, -y), new(x, -y), new(x, y), new(-x, y));
            return corners;
        }
    }
}

/// <summary>A line with round ends, from one point to another.</summary>
public sealed class Capsule(Vector2 from, Vector2 to, float radius) : Shape
{
    readonly Vector2[] ends = [from, to];
    protected override IReadOnlyList<Vector2> Corners => ends;
    protected override float Rounding => radius;
}

/// <summary>Any outline, dents included.</summary>
public sealed class Polygon(params Vector2[] corners) : Shape
{
    protected override IReadOnlyList<Vector2> Corners => corners;
}

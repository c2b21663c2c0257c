using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Common.Decomposition;
using nkast.Aether.Physics2D.Dynamics;
using Physics = nkast.Aether.Physics2D.Dynamics;
using Point = nkast.Aether.Physics2D.Common.Vector2;
using Vector2 = System.Numerics.Vector2;
namespace Toybox;

/// <summary>Makes a node fall, bounce and roll; the shapes beside it are its outline. For the few scenes that need real weight. A hand carries it while this is switched off.</summary>
public sealed class Body : Component
{
    Physics.Body? body;
    Vector2 thrown, size;

    /// <summary>Stays where it is, like a floor.</summary>
    public bool IsStill { get; init; }
    public float Bounce { get; init; } = 0.3f;
    public float Friction { get; init; } = 0.5f;
    /// <summary>How strongly it is pulled down; 0 floats.</summary>
    public float Weight { get; set; } = 1;
    /// <summary>The share of its speed that it loses each second.</summary>
    public float Drag { get; set; }

    /// <summary>How it flies; set before it is shown, it is thrown like this.</summary>
    public Vector2 Velocity
    {
        get => body is null ? thrown : new(body.LinearVelocity.X, body.LinearVelocity.Y);
        set
        {
            if (body is null) thrown = value;
            else body.LinearVelocity = new Point(value.X, value.Y);
        }
    }

    protected override void OnEnable()
    {
        var place = Node.WorldPosition;
        body = Node.Game!.Bodies.World.CreateBody(new Point(place.X, place.Y), Node.WorldTurn * MathF.PI / 180, IsStill ? BodyType.Static : BodyType.Dynamic);
        (Velocity, thrown, size) = (thrown, default, default);
        Node.Game.Bodies.All.Add(this);
    }

    /// <summary>Its outline in the node's present size; what pops in or grows has a new one each frame.</summary>
    void Resize()
    {
        size = Node.WorldScale;
        foreach (var piece in body!.FixtureList.ToArray()) body.Remove(piece);
        foreach (var shape in Node.Components.OfType<Shape>()) AddOutline(shape);
    }

    void AddOutline(Shape shape)
    {
        var corners = shape.Outline(out float radius);
        var outline = new Vertices(corners.ToArray().Select(c => body!.GetLocalPoint(new Point(c.X, c.Y))));
        if (radius > 0) foreach (var end in outline) Add(body!.CreateCircle(radius, 1, end));
        if (outline.Count == 2) outline = Between(outline[0], outline[1], radius);
        if (outline.Count < 3) return;
        // The library knows only pieces without dents.
        foreach (var piece in Triangulate.ConvexPartition(outline, TriangulationAlgorithm.Bayazit)) Add(body!.CreatePolygon(piece, 1));
    }

    void Add(Fixture fixture) => (fixture.Restitution, fixture.Friction) = (Bounce, Friction);

    static Vertices Between(Point a, Point b, float radius)
    {
        var side = b - a;
        side.Normalize();
        var wide = new Point(-side.Y, side.X) * radius;
        return [a - wide, b - wide, b + wide, a + wide];
    }

    protected override void OnDisable()
    {
        if (body is null) return;
        Node.Game?.Bodies.World.Remove(body);
        Node.Game?.Bodies.All.Remove(this);
        body = null;
    }

    /// <summary>Takes the node along; a node that was moved by hand takes the body along.</summary>
    internal void Follow()
    {
        if (IsStill || body is null) return;
        Node.WorldPosition = new(body.Position.X, body.Position.Y);
        Node.Turn += body.Rotation * 180 / MathF.PI - Node.WorldTurn;
    }

    internal void Lead()
    {
        if (body is null) return;
        var place = Node.WorldPosition;
        float turn = Node.WorldTurn * MathF.PI / 180;
        if (MathF.Abs(place.X - body.Position.X) + MathF.Abs(place.Y - body.Position.Y) > 0.0001f) body.Position = new Point(place.X, place.Y);
        if (MathF.Abs(turn - body.Rotation) > 0.0001f) body.Rotation = turn;
        if (Node.WorldScale != size) Resize();
        (body.LinearDamping, body.AngularDamping) = (Drag, Drag);
        if (!IsStill && Weight != 1) body.ApplyForce(new Point(0, -Bodies.Gravity * (1 - Weight) * body.Mass));
    }
}

/// <summary>The small world in which bodies fall.</summary>
sealed class Bodies
{
    public const float Gravity = -12;
    public Physics.World World { get; } = new(new Point(0, Gravity));
    public List<Body> All { get; } = [];

    public void Step()
    {
        if (All.Count == 0) return;
        foreach (var body in All) body.Lead();
        World.Step(Clock.Step);
        foreach (var body in All) body.Follow();
    }
}

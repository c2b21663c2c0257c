/*
 * Joins a dryer's picture, its stream of air and its steam under one node, body, so that all three
 * turn round together. Drying rubs the given area with the air shape, and OnUpdate picks the side
 * from where the dryer stands.
 */
namespace Lumipa.Hospital;

/// <summary>A hair dryer. It always blows towards whom it dries.</summary>
public sealed class Dryer : HospitalTool
{
    readonly RubSpot area;
    readonly Node body = new("body") { new Sprite("hospital/common/tools/dryer") };

    public Dryer(RubSpot area, string noise) : base(stays: true)
    {
        this.area = area;
        // Drawn blowing to the left, as are the particles at 170 to 190 degrees; this suits a
        // dryer on the right.
        Shape air = new Box(3.4f, 1.4f) { Offset = new(-3, 0) };
        var wind = new Node("wind", -1.5f)
        {
            new Particles(Effects.Steam(Paint.Cream.Fade(0.85f), 1.2f) with { Rate = 30, Angle = (170, 190), Speed = (3, 5), Life = (0.5f, 0.9f), Spread = new(0.1f, 0.6f) }),
        };
        body.Add(air);
        body.Add(wind);
        Drying = new() { Tip = air, Spots = [area], WorksWhileStill = true, RunsOn = 0.4f, Noise = noise, Splash = wind };
    }

    public Rub Drying { get; }

    /// <summary>It blows from the right.</summary>
    public bool IsRight => Node.WorldPosition.X > area.Node.WorldPosition.X;

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(Drying, new Circle(1.1f));
        Node.Add(body);
    }

    protected override void OnUpdate()
    {
        // A scale of -1 mirrors picture, air and steam at once. Let go, it keeps its last
        // direction.
        if (IsHeld) body.Scale = new(IsRight ? 1 : -1, 1);
    }
}

namespace Lumipa.Hospital;

/// <summary>A hair dryer. It always blows towards the patient.</summary>
public sealed class Dryer : HospitalTool
{
    readonly Node body = new("body") { new Sprite("hospital/common/tools/dryer") };

    public Dryer() : base(stays: true)
    {
        body.Add(Air);
        body.Add(Wind);
    }

    /// <summary>Whoever is there gets dry.</summary>
    public Shape Air { get; } = new Box(3.4f, 1.4f) { Offset = new(-3, 0) };

    public Node Wind { get; } = new Node("wind", -1.5f)
    {
        new Particles(Effects.Steam(Paint.Cream.Fade(0.85f), 1.2f) with { Rate = 30, Angle = (170, 190), Speed = (3, 5), Life = (0.5f, 0.9f), Spread = new(0.1f, 0.6f) }),
    };

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(body);
    }

    public void Turn(bool isRight) => body.Scale = new(isRight ? 1 : -1, 1);
}

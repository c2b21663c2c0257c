namespace Lumipa.Hospital;

/// <summary>A shower that comes down from above. Let go it swings back to where it hung.</summary>
public sealed class Shower : HospitalTool
{
    /// <summary>From its place to where it comes from.</summary>
    public static Vector2 Above { get; } = new(0, 4);

    public Shower() => ShowsWay = true;

    /// <summary>Whoever is there gets wet.</summary>
    public Shape Rain { get; } = new Box(1, 3) { Offset = new(0, -3.2f) };

    public Node Drops { get; } = new Node("drops", 0, -0.1f) { new Particles(Effects.Drops(size: 1.3f) with { Rate = 90, Spread = new(1.7f, 0.1f), Life = (0.6f, 0.85f) }) };

    /// <summary>Here its hose begins.</summary>
    public Node Handle { get; } = new("handle", 0, 1.5f);

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Sprite("hospital/common/tools/shower"));
        Node.Add(Handle);
    }
}

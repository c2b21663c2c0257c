namespace Lumipa.Hospital;

/// <summary>A razor that trembles in the hand. What it shaves is told by its neighbour.</summary>
/// <param name="hums">What is heard as long as it is held.</param>
public sealed class Razor(string hums) : HospitalTool(stays: true, held: hums)
{
    readonly Node motor = new("motor") { new Sprite("hospital/common/tools/razor") };

    protected override void OnCreate()
    {
        Node.Add(new Box(1.5f, 1.9f) { Offset = new(0.3f, -0.6f) });
        base.OnCreate();
        Node.Add(motor);
    }

    protected override void OnUpdate() => motor.Position.X = IsHeld ? 0.03f * MathF.Sin(Clock.Time * 90) : 0;
}

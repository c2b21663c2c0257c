namespace Lumipa.Hospital;

/// <summary>Hangs from a tool out of the screen, as long as the tool is there.</summary>
/// <param name="handle">Where it begins.</param>
public sealed class Hose(Tool tool, Node handle, Color color) : Component
{
    const float Gulps = 0.5f, Lump = 0.34f;
    readonly Node line = new Node("line").Hidden();
    Cable tube = null!;

    /// <summary>Where it leaves the screen.</summary>
    public Anchor End { get; init; } = new(Edge.BottomRight, 0.6f, 0.4f);

    public float Sag { get; init; } = 0.9f;

    protected override void OnCreate()
    {
        var outside = new Node("outside") { End };
        line.Add(tube = new(0.18f, color, handle, outside) { Sag = Sag });
        Node.Add(outside);
        Node.Add(line);
    }

    /// <summary>Something runs down it and out of the screen.</summary>
    public async Flow Swallow()
    {
        var lump = new Node("lump") { new Drawing(new(-Lump, -Lump, 2 * Lump, 2 * Lump), p => p.Circle(default, Lump, color)) };
        Node.Add(lump);
        await Node.Value(0, 1, Gulps, share => lump.Position = tube.Points[(int)(share * (tube.Points.Count - 1))]).Ease(Linear);
        lump.Destroy();
    }

    protected override void OnUpdate() => line.Active = tool.IsOn;
}

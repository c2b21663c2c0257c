namespace Lumipa.Hospital;

/// <summary>Hangs from a tool out of the screen, as long as the tool is there.</summary>
/// <param name="handle">Where it begins.</param>
public sealed class Hose(Tool tool, Node handle, Color color) : Component
{
    readonly Node line = new Node("line").Hidden();

    /// <summary>Where it leaves the screen.</summary>
    public Anchor End { get; init; } = new(Edge.BottomRight, 0.6f, 0.4f);

    public float Sag { get; init; } = 0.9f;

    protected override void OnCreate()
    {
        var outside = new Node("outside") { End };
        line.Add(new DrawBezier(0.18f, color, handle, outside) { Sag = Sag });
        Node.Add(outside);
        Node.Add(line);
    }

    protected override void OnUpdate() => line.Active = tool.IsOn;
}

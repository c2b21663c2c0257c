namespace PlayKit;

/// <summary>Something that fills: juice in a glass, the column of a thermometer. It is seen only up to its level.</summary>
/// <param name="content">All of it, as it is seen when full.</param>
/// <param name="empty">Where its surface lies when nothing is left, and where when it is full, seen from this node.</param>
public sealed class Filling(Renderer content, float empty, float full) : Component
{
    const float Deep = 12;
    readonly Node surface = new("surface", 0, empty - Deep / 2);
    readonly Mask mask = Mask.Box(Deep, Deep);
    float level;

    /// <summary>How full it is, from 0 to 1, or will be when it has risen.</summary>
    public float Level
    {
        get => level;
        set => surface.Position.Y = HeightAt(level = value) - Deep / 2;
    }

    public float HeightAt(float level) => empty + (full - empty) * level;

    protected override void OnCreate()
    {
        surface.Add(mask);
        Node.Add(surface, new Node("content") { content.ShowIn(mask) });
    }

    /// <summary>Rises or sinks.</summary>
    public Tween RiseTo(float goal, float seconds) => surface.MoveY(HeightAt(level = goal) - Deep / 2, seconds);
}

namespace Lumipa.Farm;

/// <summary>One of the four areas of water around the tongue of land: here the float can be thrown, and here fish swim.</summary>
public sealed class FishingWater(int index) : Component
{
    public const int Count = 4;
    /// <summary>A small finger may come down beside it.</summary>
    const float Beside = 0.9f;
    readonly UserInput input = new() { useClick = true, Interactable = false };

    public event Action<Vector2>? Touched;

    /// <summary>The float may be thrown now.</summary>
    public bool IsReady { set => input.Interactable = value; }

    public Rect Area => AreaOf(index, ResolutionManager.GameRealSize);

    /// <param name="edge">Half the width and height of what is seen.</param>
    public static Rect AreaOf(int index, Vector2 edge)
    {
        var (left, right, top, bottom) = index switch
        {
            0 => (0.5f - edge.X, -1.85f, edge.Y - 1.5f, Math.Max(2 - edge.Y, -1)),
            1 => (1.5f - edge.X, edge.X - 3, edge.Y - 0.5f, 0.1f),
            2 => (edge.X - 3, edge.X - 0.5f, edge.Y - 1.2f, Math.Max(3.7f - edge.Y, -1)),
            _ => (1.7f, edge.X - 2.7f, 2, -1),
        };
        return new(left, bottom, right - left, top - bottom);
    }

    protected override void OnCreate()
    {
        Fill();
        Node.Add(new Box(1, 1));
        Node.Add(input);
        input.onPress += _ => Touched?.Invoke(Vector2.Clamp(Pointer.Position, new(Area.X, Area.Y), new(Area.Right, Area.Top)));
    }

    protected override void OnUpdate() => Fill();

    void Fill() => (Node.Position, Node.Scale) = (Area.Center, Area.Grow(Beside).Size);
}

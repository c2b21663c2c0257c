using System.Numerics;
namespace Toybox;

/// <summary>Places of the visible area.</summary>
public enum Edge { Center, Left, Right, Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight }

public static class Edges
{
    /// <summary>A place of the view, by its distance from an edge or corner.</summary>
    public static Vector2 At(this View view, Edge edge, float x = 0, float y = 0) => new Vector2(
        edge is Edge.Left or Edge.TopLeft or Edge.BottomLeft ? -1 : edge is Edge.Right or Edge.TopRight or Edge.BottomRight ? 1 : 0,
        edge is Edge.Bottom or Edge.BottomLeft or Edge.BottomRight ? -1 : edge is Edge.Top or Edge.TopLeft or Edge.TopRight ? 1 : 0) * view.Size / 2 + new Vector2(x, y);
}

/// <summary>Puts its node at an edge or corner of the visible area and keeps the distance whenever the window changes. What moves by tweens lies in a node below it.</summary>
public sealed class Anchor(Edge edge, float x = 0, float y = 0) : Component
{
    Vector2 corner;

    protected override void OnCreate()
    {
        Node.Position = Node.Game!.View.At(edge, x, y);
        corner = Node.Game.View.At(edge);
        Node.Game.View.Resized += Follow;
    }

    protected override void OnDestroy() => Node.Game!.View.Resized -= Follow;

    void Follow()
    {
        var now = Node.Game!.View.At(edge);
        Node.Position += now - corner;
        corner = now;
    }
}

/// <summary>Keeps its node, and the interface below it, in front of a camera that moves.</summary>
public sealed class FixedToView : Component
{
    protected override void OnCreate()
    {
        Follow();
        Node.Game!.FrameEnded += Follow;
    }

    protected override void OnDestroy() => Node.Game!.FrameEnded -= Follow;

    void Follow()
    {
        var camera = Node.Game!.Camera;
        (Node.Position, Node.Scale, Node.Turn) = (camera.Position, camera.Scale, camera.Turn);
    }
}

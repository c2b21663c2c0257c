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

/// <summary>
/// Puts its node at an edge, a corner or the middle of the visible area and keeps it there, as large as it is, whatever the window
/// and the camera do. What moves by tweens lies in a node below it; the nodes above it stand at the origin, or belong to the camera.
/// </summary>
public sealed class Anchor(Edge edge, float x = 0, float y = 0) : Component
{
    (Vector2 Corner, Vector2 Size, float Turn) last;

    protected override void OnCreate()
    {
        last = (Vector2.Zero, Vector2.One, 0);
        Node.Position = new(x, y);
        Follow();
        Node.Game!.View.Resized += Follow;
        Node.Game.FrameEnded += Follow;
    }

    protected override void OnDestroy()
    {
        Node.Game!.View.Resized -= Follow;
        Node.Game.FrameEnded -= Follow;
    }

    void Follow()
    {
        var now = Look();
        if (now == last) return;
        var distance = (Node.Position - last.Corner) * now.Size / last.Size;
        Node.Position = now.Corner + distance.Turned(now.Turn - last.Turn);
        Node.Scale *= now.Size / last.Size;
        Node.Turn += now.Turn - last.Turn;
        last = now;
    }

    /// <summary>What hangs on the camera goes with it anyway.</summary>
    (Vector2 Corner, Vector2 Size, float Turn) Look()
    {
        var (camera, corner) = (Node.Game!.Camera, Node.Game.View.At(edge));
        return Node.IsWithin(camera) ? (corner, Vector2.One, 0) : (camera.ToWorld(corner), camera.Scale, camera.Turn);
    }
}

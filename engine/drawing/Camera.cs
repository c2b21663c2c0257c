using System.Numerics;
namespace Toybox;

/// <summary>Short words for the game's camera, which is a node: move, turn or size it as any other.</summary>
public static class Camera
{
    public static Node Node => Game.Current.Camera;
    public static ref Vector2 Position => ref Game.Current.Camera.Position;

    /// <summary>The part of the scene that is seen: what comes from outside starts beyond it.</summary>
    public static Rect Area => Game.Current.View.Area.Through(Node.World);

    /// <summary>Lets the world tremble; touches and the interface stay where they are.</summary>
    public static Tween Shake(float reach, float seconds)
    {
        var stage = Game.Current.Service<Stage>();
        return Node.Value(1, 0, seconds, left => stage.Tremble = new Vector2(MathF.Sin(left * 47), MathF.Cos(left * 61)) * (reach * left), stage);
    }
}

using System.Numerics;
namespace Toybox;

/// <summary>Shows whoever watches a play-through where its hand is, and whether it presses.</summary>
sealed class ScriptedHand : Renderer
{
    const float Radius = 0.3f;

    public override Rect Area => Rect.Around(Pointer.InView, new Vector2(3 * Radius));

    protected internal override void Draw(Painter painter)
    {
        painter.Circle(Pointer.InView, Radius, Color.White.Fade(Pointer.IsDown ? 0.7f : 0.3f));
        painter.Ring(Pointer.InView, Radius, 0.05f, Color.Black.Fade(0.4f));
    }
}

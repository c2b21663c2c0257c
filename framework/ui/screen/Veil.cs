namespace Purlo.Module;

/// <summary>
/// One colour over the whole view, whatever its shape and wherever the camera looks: plum, half clear, wherever something else
/// matters now. Clear, it only keeps a place in the order of drawing.
/// </summary>
public sealed class Veil : Renderer
{
    public Veil() => Color = Paint.Plum;

    public override Rect Area => Matrix3x2.Invert(Node.World, out var back) ? Camera.Area.Through(back) : Rect.Empty;
    protected override void Draw(Painter painter) => painter.Box(Area, Color.White);
}

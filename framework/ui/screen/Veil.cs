namespace Purlo.Module;

/// <summary>One colour over the whole view, whatever its shape. Clear, it only keeps a place in the order of drawing.</summary>
public sealed class Veil : Renderer
{
    public override Rect Area => Game.Current.View.Area;
    protected override void Draw(Painter painter) => painter.Box(Area, Color.White);
}

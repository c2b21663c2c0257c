using System.Numerics;
namespace Toybox;

/// <summary>A picture drawn by code in every frame, for what changes all the time; what stays the same is a <see cref="Picture.Of"/>.</summary>
public sealed class Drawing(Rect area, Action<Painter> draw) : Renderer
{
    public Drawing(float width, float height, Action<Painter> draw) : this(Rect.Around(Vector2.Zero, new(width, height)), draw) { }

    public override Rect Area => area;
    protected internal override void Draw(Painter painter) => draw(painter);
}

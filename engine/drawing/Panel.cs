using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>A framed picture cut to any size: its corners keep their shape, only what lies between them is stretched.</summary>
public sealed class Panel(Picture picture, Vector2 corner) : Renderer
{
    Raster? raster;

    /// <summary>In units; never smaller than its corners.</summary>
    public Vector2 Size { get; set => field = Vector2.Max(value, 2 * corner); } = picture.Size;

    public override Rect Area
    {
        get
        {
            var (area, more) = (picture.Area, Size - picture.Size);
            return new(area.X - more.X / 2, area.Y - more.Y / 2, Size.X, Size.Y);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        raster ??= painter.Rasters!.Of(picture);
        var image = raster.At(painter.Scale);
        float scale = raster.Scale;
        int x = (int)(corner.X * scale) + Rasters.Margin, y = (int)(corner.Y * scale) + Rasters.Margin;
        var canvas = painter.Canvas;
        canvas.Translate(Area.X, Area.Top);
        canvas.Scale(1 / scale, -1 / scale);
        canvas.DrawImageNinePatch(image, new SKRectI(x, y, image.Width - x, image.Height - y), new SKRect(-Rasters.Margin, -Rasters.Margin, Size.X * scale + Rasters.Margin, Size.Y * scale + Rasters.Margin), SKFilterMode.Linear, painter.Paint(Color.White));
    }

    protected internal override void Prepare(Rasters rasters) => rasters.Need(picture, Node.World.Growth());
    protected override void OnDisable() => raster = null;
}

using System.Numerics;
namespace Toybox;

/// <summary>Shows a picture.</summary>
public class Sprite(Picture picture) : Renderer
{
    Picture picture = picture;
    Raster? raster;
    Rect? area;

    /// <summary>What it showed before is seen until the new pixels are there.</summary>
    (Raster Raster, Rect Area)? before;

    /// <summary>What it shows; can be changed at any time.</summary>
    public Picture Picture
    {
        get => picture;
        set
        {
            if (picture == value) return;
            if (raster is not null && IsOn) before ??= (raster, Unflipped);
            (picture, raster, area) = (value, null, null);
            Check();
        }
    }

    /// <summary>The point of the picture that lies on the node, from (0, 0) lower left to (1, 1) upper right; without it, the picture's own grip.</summary>
    public Vector2? Pivot { get; set => (field, area) = (value, null); }

    public bool FlipX { get; set => (field, area) = (value, null); }
    public bool FlipY { get; set => (field, area) = (value, null); }

    /// <summary>Its size on the node, in units.</summary>
    public Vector2 Size => Area.Size;

    public override Rect Area => area ??= Mirror(Unflipped);

    Rect Unflipped => Pivot is { } p ? picture.Area with { X = -picture.Area.Width * p.X, Y = -picture.Area.Height * p.Y } : picture.Area;

    Rect Mirror(Rect r) => r with { X = FlipX ? -r.Right : r.X, Y = FlipY ? -r.Top : r.Y };

    protected internal override void Draw(Painter painter)
    {
        raster ??= painter.Rasters!.Of(picture);
        if (before is not null && raster.IsReadyFor(painter.Scale)) before = null;
        bool flips = FlipX || FlipY;
        var (shown, place) = before ?? (raster, flips ? Unflipped : Area);
        if (flips) painter.Image(shown, place, Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1));
        else painter.Image(shown, place);
    }

    protected internal override void Prepare(Rasters rasters) => rasters.Need(picture, Node.World.Growth());
    protected override void OnCreate() => Check();
    protected override void OnDisable() => (raster, before) = (null, null);

    void Check()
    {
        if (HasNode && IsCreated) picture.Report();
    }
}

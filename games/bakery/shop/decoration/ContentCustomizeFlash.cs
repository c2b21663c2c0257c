namespace Lumipa.Bakery;

/// <summary>A soft light that comes and goes on the part being changed.</summary>
public sealed class ContentCustomizeFlash : Piece
{
    readonly Sprite glow = new("cast/things/halo");
    readonly Node light;

    public ContentCustomizeFlash()
    {
        Add(light = new("light") { glow });
        Reset();
    }

    public void OnFalsh(Node part, Picture picture, int order, float brightness = 1)
    {
        light.KillTweens();
        light.MoveInto(part, keepPlace: false);
        (glow.Picture, glow.Order) = (picture, order);
        (light.Active, light.Alpha) = (true, 0);
        light.FadeTo(brightness, 1).Swings();
    }

    public void Reset() => light.Active = false;
}

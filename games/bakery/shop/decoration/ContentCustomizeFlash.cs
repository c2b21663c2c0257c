namespace Lumipa.Bakery;

/// <summary>A soft light that comes and goes on the part being changed.</summary>
public sealed class ContentCustomizeFlash : Component
{
    readonly Sprite glow = new("cast/things/halo");
    readonly Node light = new("light");

    protected override void OnCreate()
    {
        light.Add(glow);
        Node.Add(light.Hidden());
    }

    public void OnFalsh(Node part, Picture picture, float brightness = 1)
    {
        light.KillTweens();
        light.MoveInto(part, keepPlace: false);
        glow.Picture = picture;
        (light.Active, light.Alpha) = (true, 0);
        light.FadeTo(brightness, 1).Swings();
    }

    public void Reset() => light.Active = false;
}

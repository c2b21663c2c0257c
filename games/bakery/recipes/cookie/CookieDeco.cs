namespace Lumipa.Bakery;

/// <summary>The baked cookies get faces, something to hug, and hats.</summary>
public sealed class CookieDeco(CookieCake tray) : DContentStepBase(new CookieDecoFace(tray), new CookieDecoHand(tray), new CookieDecoHat(tray))
{
    public override async Flow Play()
    {
        tray.Node.MoveInto(Node, new(-0.95f, -0.75f), 1.32f);
        await base.Play();
    }
}

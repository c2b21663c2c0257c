namespace Lumipa.Bakery;

/// <summary>The tray of cookies goes into the oven.</summary>
public sealed class OvenCookie(CookieCake tray) : OvenBase(tray.Node, new(6.4f, 3), "cookie_5_dough")
{
    public override void Roast() => tray.Setup(tray.Data);
}

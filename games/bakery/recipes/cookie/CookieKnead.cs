namespace Lumipa.Bakery;

/// <summary>The dough is rolled flat, and three cookies are cut from it.</summary>
public sealed class CookieKnead : DContentStepBase
{
    public CookieKnead(CookieCake tray) : this(new CookieDough(-0.7f, -0.55f), tray) { }

    CookieKnead(CookieDough dough, CookieCake tray) : base(new CookieKneadStick(dough), new CookieKneadCutter(dough, tray))
    {
        Node.Add(dough.Node);
        dough.Node.Index = 0;
    }
}

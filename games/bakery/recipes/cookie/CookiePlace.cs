namespace Lumipa.Bakery;

/// <summary>A place on the dough where one cookie can be cut.</summary>
public sealed class CookiePlace(int index) : Component
{
    const string Art = "bakery/recipes/cookie/cookie:";

    readonly Node hole = new("hole"), cut = new("cut"), cookie = new("cookie"), crumbs = new("crumbs");

    protected override void OnCreate()
    {
        cookie.Add(crumbs);
        Node.Add(hole, cut, cookie);
    }

    public int Index => index;
    public bool IsFree { get; private set; } = true;

    /// <summary>The cookie that was cut here leaves a hole.</summary>
    public Node Take()
    {
        cut.Active = false;
        return cookie;
    }

    /// <summary>The cutter has gone through: the cookie lies in the dough.</summary>
    public void Cut(string shape)
    {
        IsFree = false;
        hole.Wear($"{Art}{shape}_hole");
        cut.Wear($"{Art}{shape}_cut");
        cookie.Wear($"{Art}{shape}_dough");
        crumbs.Wear($"{Art}crumbs_{index}");
        cut.Alpha = cookie.Alpha = 0;
        cut.FadeTo(1, 0.25f);
        cookie.FadeTo(1, 0.25f);
    }
}

namespace Lumipa.Bakery;

/// <summary>A place on the dough where one cookie can be cut.</summary>
public sealed class CookieCutterObject(int index) : Component
{
    const string Art = "bakery/recipes/cookie/cookie:";

    readonly Node guide = new("guide"), hole = new("hole"), cut = new("cut"), cookie = new("cookie"), crumbs = new("crumbs");

    protected override void OnCreate()
    {
        Node.Add(Goal);
        Node.Add(new Box(2.2f, 2.9f));
        cookie.Add(crumbs);
        Node.Add(hole, cut, cookie, guide);
    }

    public int Index => index;
    public DropTarget Goal { get; } = new() { ByFinger = true, HoldsOne = true, Reach = 0.3f };
    public bool IsFree => Goal.Enabled && Goal.Held is null;

    /// <summary>The cookie that was cut here leaves a hole.</summary>
    public Node Take()
    {
        cut.Active = false;
        return cookie;
    }

    /// <summary>Shows where the cutter in the hand fits, if one can still be cut here.</summary>
    public void OnGuideLine(string? shape) => guide.Wear(shape is not null && IsFree ? $"{Art}{shape}_guide" : null);

    /// <summary>The cutter has gone through: the cookie lies in the dough.</summary>
    public void Cut(string shape)
    {
        Goal.Enabled = false;
        hole.Wear($"{Art}{shape}_hole");
        cut.Wear($"{Art}{shape}_cut");
        cookie.Wear($"{Art}{shape}_dough");
        crumbs.Wear($"{Art}crumbs_{index}");
        cut.Alpha = cookie.Alpha = 0;
        cut.FadeTo(1, 0.25f);
        cookie.FadeTo(1, 0.25f);
    }
}

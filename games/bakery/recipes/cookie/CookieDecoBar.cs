namespace Lumipa.Bakery;

/// <summary>A bar of one kind of decoration; each is dragged onto a cookie, and a newer one takes the place of an older.</summary>
public sealed class CookieDecoBar : DLoopScrollBarUser
{
    readonly CookieCake tray;
    readonly string stickSound;

    public CookieDecoBar(CookieCake tray, BAKERY_CONTENT table, string kind, string session, int number, string stickSound)
        : base(table, item => $"bakery/recipes/cookie/{kind}:{item}", "cookie_" + kind, new() { Appear = $"cookie_{number}_bar_appear", Disappear = $"cookie_{number}_bar_disappear" }, isConfirmed: true)
    {
        Session = session;
        (this.tray, this.stickSound) = (tray, $"cookie_{number}_{stickSound}");
    }

    public string Narration { get; init; } = "";
    public required Action<CookieCakeCookieData, int> Put { get; init; }
    public required Func<IEnumerable<CookieCakeCookieData>, bool> IsEnough { get; init; }

    public override async Flow Play()
    {
        Sounds.Play(Narration);
        var places = tray.Cookies.Select(PlaceOn).ToArray();
        await Bar.Choose(Stick, () => IsEnough(tray.Data.CookieDataList));
        foreach (var place in places) place.Destroy();
    }

    static Node PlaceOn(CookieCakeCookie cookie)
    {
        var place = new Node("place") { new DropTarget { ByFinger = true, Reach = 0.3f }, new Box(1.9f, 2.5f) };
        cookie.Node.Parent!.Add(place);
        return place;
    }

    void Stick(Pick pick)
    {
        var cookie = pick.Place.Node.Parent!.Find<CookieCakeCookie>()!;
        Sounds.Play(stickSound);
        cookie.Put(data => Put(data, pick.Item), pick.Thing.WorldPosition);
        pick.Thing.Destroy();
        Note(pick);
    }
}

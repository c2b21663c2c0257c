namespace Lumipa.Bakery;

/// <summary>A bar of one kind of decoration; each is dragged onto a cookie, and a newer one takes the place of an older.</summary>
public sealed class CookieDecoBar : DObjectBase
{
    readonly CookieCake tray;
    readonly BAKERY_CONTENT table;
    readonly string kind, stickSound;
    readonly CheckButton check = new();
    readonly ItemBar bar;

    public CookieDecoBar(CookieCake tray, BAKERY_CONTENT table, string kind, string session, int number, string stickSound)
    {
        Session = session;
        (this.tray, this.table, this.kind, this.stickSound) = (tray, table, kind, $"cookie_{number}_{stickSound}");
        bar = RecipeBar.Of(table, item => $"bakery/recipes/cookie/{kind}:{BakeryDataContainer.GetInGameContentDataName(table, item)}",
            new() { Appear = $"cookie_{number}_bar_appear", Disappear = $"cookie_{number}_bar_disappear" }, check);
        Add(RecipeBar.Place(bar));
        Add(new Node("check at the edge") { new Anchor(Edge.BottomRight, -2.9f, 0.85f), new Node("check") { check } });
    }

    public string Narration { get; init; } = "";
    public required Action<CookieCakeCookieData, int> Put { get; init; }
    public required Func<IEnumerable<CookieCakeCookieData>, bool> IsEnough { get; init; }

    public override async Flow Play()
    {
        Sounds.Play(Narration);
        var places = tray.Cookies.Select(PlaceOn).ToArray();
        await bar.Choose(Stick, () => IsEnough(tray.Data.CookieDataList));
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
        FirebaseManager.Instance.ContentsClick($"cookie_{kind}_coin{BakeryDataContainer.GetInGameContentData(table, pick.Item).cost}");
    }
}

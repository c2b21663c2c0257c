namespace Lumipa.Bakery;

/// <summary>A bar of one kind of decoration; each is dragged onto a cookie, and a newer one takes the place of an older.</summary>
public abstract class CookieDecoBar : DLoopScrollBarUser
{
    readonly CookieCake tray;
    readonly string kind, stickSound;

    protected CookieDecoBar(CookieCake tray, BAKERY_CONTENT table, string kind, string session, int number, string stickSound)
        : base(table, "cookie_" + kind, new() { Appear = $"cookie_{number}_bar_appear", Disappear = $"cookie_{number}_bar_disappear" }, isConfirmed: true)
    {
        Session = session;
        (this.tray, this.kind, this.stickSound) = (tray, kind, $"cookie_{number}_{stickSound}");
    }

    protected virtual string Narration => "";
    protected abstract void Put(CookieCakeCookie cookie, int index);
    protected abstract bool IsEnough(IEnumerable<CookieCakeCookieData> cookies);

    protected override Picture LoopChildIndex(int index) => $"bakery/recipes/cookie/{kind}:{NameOf(index)}";

    public override async Flow Play()
    {
        Sounds.Play(Narration);
        var places = Enumerable.Range(0, CookieCake.Count).Select(i => PlaceOn(tray.GetCookie(i))).ToArray();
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
        Sounds.Play(stickSound);
        Put(pick.Place.Node.Parent!.Find<CookieCakeCookie>()!, pick.Item);
        pick.Thing.Destroy();
        Note(pick);
    }
}

public sealed class CookieDecoFace(CookieCake tray) : CookieDecoBar(tray, BAKERY_CONTENT.COOKIE_DECO_FACE, "face", "_deco_expression", 6, "face_stick")
{
    protected override string Narration => "narr_bakery_52_cookie";
    protected override void Put(CookieCakeCookie cookie, int index) => cookie.SetFace(index);
    protected override bool IsEnough(IEnumerable<CookieCakeCookieData> cookies) => cookies.All(c => c.faceIndex >= 0);
}

/// <summary>What the cookies hold in their hands.</summary>
public sealed class CookieDecoHand(CookieCake tray) : CookieDecoBar(tray, BAKERY_CONTENT.COOKIE_DECO_HAND, "hand", "_deco_nuts", 7, "center_stick")
{
    protected override void Put(CookieCakeCookie cookie, int index) => cookie.SetHand(index);
    protected override bool IsEnough(IEnumerable<CookieCakeCookieData> cookies) => cookies.All(c => c.handIndex >= 0);
}

/// <summary>One hat is enough; the other cookies may go without.</summary>
public sealed class CookieDecoHat(CookieCake tray) : CookieDecoBar(tray, BAKERY_CONTENT.COOKIE_DECO_HAT, "hat", "_deco_hat", 8, "head_stick")
{
    protected override void Put(CookieCakeCookie cookie, int index) => cookie.SetHat(index);
    protected override bool IsEnough(IEnumerable<CookieCakeCookieData> cookies) => cookies.Any(c => c.hatIndex >= 0);
}

namespace Lumipa.Bakery;

/// <summary>Cutters from the bar stamp three cookies out of the dough; then they hop onto the tray.</summary>
public sealed class CookieKneadCutter : DLoopScrollBarUser
{
    readonly CookieDough dough;
    readonly CookieCake tray;

    public CookieKneadCutter(CookieDough dough, CookieCake tray)
        : base(BAKERY_CONTENT.COOKIE_KNEAD_CUTTER, "cookie_cutter", new() { Appear = "cookie_4_bar_appear" })
    {
        Session = "_frame_select";
        (this.dough, this.tray) = (dough, tray);
        Bar.Taken += (item, _) => OnGuideLine(NameOf(item));
        Bar.Dropped += () => OnGuideLine(null);
    }

    protected override Picture LoopChildIndex(int index) => $"bakery/recipes/cookie/cookie:{NameOf(index)}_cutter";

    /// <summary>Every free place shows where the cutter in the hand fits.</summary>
    void OnGuideLine(string? shape) { foreach (var place in dough.Places) place.OnGuideLine(shape); }

    public override async Flow Play()
    {
        Sounds.Play("narr_bakery_56_cookie");
        await Bar.Come();
        Flow? last = null;
        for (int i = 0; i < dough.Places.Count; i++)
        {
            var pick = await Bar.Next();
            Note(pick);
            last = Run(OnCutter(pick, pick.Place.Node.Need<CookieCutterObject>()));
        }
        Run(Bar.Leave());
        await last!;
        await MoveToTray();
    }

    /// <summary>The cutter goes through the dough.</summary>
    async Flow OnCutter(Pick pick, CookieCutterObject place)
    {
        tray.SetCutter(place.Index, pick.Item);
        var cutter = pick.Thing;
        await cutter.ScaleTo(place.Node.Scale * 1.15f, 0.5f);
        await cutter.ScaleTo(place.Node.Scale * 0.97f, 0.3f).Ease(InQuad);
        Sounds.Play("cookie_4_sticker_stick");
        dough.Node.Squash(0.04f);
        Effects.Play(Effects.Burst(Paint.Cream), place.Node.WorldPosition);
        place.Cut(NameOf(pick.Item));
        await cutter.MoveBy(0, 1, 1);
        Sounds.Play("cookie_4_sticker_disappear");
        cutter.SlideOut(new(-10, 0)).OnDone(cutter.Destroy);
    }

    async Flow MoveToTray()
    {
        dough.Node.ScaleTo(0.86f, 0.6f);
        await dough.Node.MoveBy(0, 0.6f, 0.6f);
        tray.Node.MoveInto(Node.Parent!, new Vector2(-0.7f, -2.1f));
        tray.Node.Active = true;
        Sounds.Play("cookie_4_plate_appear");
        await tray.Node.SlideIn(new(0, -5));
        Sounds.Play("cookie_4_cookie_move");
        for (int i = dough.Places.Count - 1; i >= 0; i--)
        {
            var hop = Hop(i);
            if (i > 0) { Run(hop); await Seconds(0.15f); }
            else await hop;
        }
        Effects.Play(Effects.Sparkle(rim: new(5.8f, 2)), tray.Node.WorldPosition);
        await Seconds(1);
    }

    async Flow Hop(int i)
    {
        var cookie = dough.Places[i].Take();
        cookie.MoveInto(tray.Spot(i));
        cookie.ScaleTo(1, 0.5f);
        await cookie.JumpTo(Vector2.Zero, 1.5f, 0.5f);
        cookie.Destroy();
        tray.GetCookie(i).Setup(tray.Data.CookieDataList[i], isBaked: false);
        await tray.GetCookie(i).Node.Squash();
    }
}

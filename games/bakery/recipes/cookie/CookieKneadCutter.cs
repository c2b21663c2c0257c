namespace Lumipa.Bakery;

/// <summary>Cutters from the bar stamp three cookies out of the dough; then they hop onto the tray.</summary>
public sealed class CookieKneadCutter(CookieDough dough, CookieCake tray) : ChoiceStep("_frame_select", "cookie_cutter_coin")
{
    const string Art = "bakery/recipes/cookie/cookie:";

    protected override string Narration => "narr_bakery_56_cookie";

    protected override BarStep Bar { get; } = new FillBar
    {
        Goods = new RecipeGoods(ItemTable.COOKIE_KNEAD_CUTTER, name => $"{Art}{name}_cutter"), Sound = ToolSounds.OfBar("cookie_4") with { Disappear = "" },
        Places = dough.CutterPlaces, Preview = item => new Node("guide") { new Sprite($"{Art}{NameOf(item)}_guide") }, Fill = pick => Stamp(pick, dough, tray),
    };

    static string NameOf(int item) => ItemTables.NameOf(ItemTable.COOKIE_KNEAD_CUTTER, item);

    public override async Flow Play()
    {
        await base.Play();
        await MoveToTray();
    }

    /// <summary>The cutter goes through the dough.</summary>
    static async Flow Stamp(Pick pick, CookieDough dough, CookieCake tray)
    {
        var place = dough.Places[pick.At];
        tray.SetCutter(pick.At, pick.Item);
        var cutter = pick.Thing;
        await cutter.ScaleTo(place.Node.Scale * 1.15f, 0.5f);
        await cutter.ScaleTo(place.Node.Scale * 0.97f, 0.3f).Ease(InQuad);
        Sounds.Play("cookie_4_sticker_stick");
        dough.Node.Squash(0.04f);
        Effects.Play(Effects.Burst(Paint.Cream), place.Node.WorldPosition);
        place.Cut(NameOf(pick.Item));
        await cutter.MoveBy(0, 1, 0.5f);
        Sounds.Play("cookie_4_sticker_disappear");
        cutter.SlideOut(new(-10, 0)).OnDone(cutter.Destroy);
    }

    async Flow MoveToTray()
    {
        dough.Node.ScaleTo(0.86f, 0.6f);
        await dough.Node.MoveBy(0, 0.65f, 0.6f);
        tray.Node.MoveInto(Node.Parent!, new Vector2(-0.7f, -2.1f));
        tray.Node.Active = true;
        Sounds.Play("cookie_4_plate_appear");
        await tray.Node.SlideIn(new(0, -5), 0.7f);
        Sounds.Play("cookie_4_cookie_move");
        for (int i = dough.Places.Count - 1; i >= 0; i--)
        {
            var hop = Hop(i);
            if (i > 0) { Run(hop); await Seconds(0.15f); }
            else await hop;
        }
        Effects.Play(Effects.Sparkle(rim: new(5.8f, 2)), tray.Node.WorldPosition);
        await Seconds(0.4f);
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

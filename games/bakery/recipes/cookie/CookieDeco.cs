namespace Lumipa.Bakery;

/// <summary>The baked cookies get faces, something to hug, and hats.</summary>
public sealed class CookieDeco(CookieCake tray) : RecipeStage(new CookieDecoFace(tray), new CookieDecoHand(tray), new CookieDecoHat(tray))
{
    public override async Flow Play()
    {
        tray.Node.MoveInto(Node, new(-0.95f, -0.75f), 1.32f);
        await base.Play();
    }
}

public sealed class CookieDecoFace(CookieCake tray) : ChoiceStep("_deco_expression", "cookie_face_coin")
{
    protected override string Narration => "narr_bakery_52_cookie";

    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(ItemTable.COOKIE_DECO_FACE, "bakery/recipes/cookie/face"), Sound = ToolSounds.OfBar("cookie_6"), StickSound = "cookie_6_face_stick",
        Places = tray.Places, Put = pick => tray.GetCookie(pick.At).SetFace(pick.Item),
    };
}

/// <summary>What the cookies hold in their hands.</summary>
public sealed class CookieDecoHand(CookieCake tray) : ChoiceStep("_deco_nuts", "cookie_hand_coin")
{
    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(ItemTable.COOKIE_DECO_HAND, "bakery/recipes/cookie/hand"), Sound = ToolSounds.OfBar("cookie_7"), StickSound = "cookie_7_center_stick",
        Places = tray.Places, Put = pick => tray.GetCookie(pick.At).SetHand(pick.Item),
    };
}

/// <summary>One hat is enough; the other cookies may go without.</summary>
public sealed class CookieDecoHat(CookieCake tray) : ChoiceStep("_deco_hat", "cookie_hat_coin")
{
    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(ItemTable.COOKIE_DECO_HAT, "bakery/recipes/cookie/hat"), Sound = ToolSounds.OfBar("cookie_8"), StickSound = "cookie_8_head_stick",
        Places = tray.Places, Put = pick => tray.GetCookie(pick.At).SetHat(pick.Item), Invites = CookieCake.Count, IsEnough = () => true,
    };
}

namespace Lumipa.Bakery;

/// <summary>A child in the bakery, played by script.</summary>
public static class BakeryPlays
{
    /// <summary>From the home to the first sale and the next customer.</summary>
    [PlayThrough("bakery")]
    public static void Bakery(Play play)
    {
        play.Go(GameData.HomeScene);
        UserControl.UserContentData.CanContent.RemoveAll(recipe => recipe != (int)CAKE_CONTENT.COOKIE);     // only cookies will be ordered
        play.Tap(play.The<CustomUIButton>("Bakery"));
        play.UntilOpen(GameData.ContentSelectScene);
        var customer = Waiting(play);
        play.Wait(0.8f);
        play.Picture("bakery_1_order");
        Bake(play, customer.Input, CAKE_CONTENT.COOKIE);
        Cookies(play);
        play.UntilOpen(GameData.ContentSelectScene);
        play.Wait(1);
        play.Picture("bakery_3_present");
        play.Until(() => UserControl.Gold == UserContentData._cake_cost, "they are sold");
        play.Wait(2.5f);
        play.Picture("bakery_4_sold");
        var decorate = play.The<UserInput>("button");                               // the first gold
        play.Until(() => decorate.Interactable, "the shop can be decorated");
        play.Wait(1.6f);
        play.Picture("bakery_5_guide");
        play.Tap(decorate);
        play.Wait(2.5f);
        play.Picture("bakery_6_parts");
        play.Tap(play.The<UserInput>("wall"));
        play.TapOnBar(1);
        play.Until(() => UserControl.UserContentCustomize.GetSelectIndex(RewardData.Wall) == 1, "the wall is new");
        play.Wait(0.6f);
        play.Picture("bakery_7_wall");
        play.Tap(play.The<CustomUIButton>("yes"));
        Waiting(play);
    }

    /// <summary>Waits until a customer has ordered and the child can act.</summary>
    public static ContentSelectCustomer Waiting(Play play)
    {
        play.Until(() => play.Every<ContentSelectCustomer>().FirstOrDefault()?.Input.Interactable == true, "a customer waits");
        return play.The<ContentSelectCustomer>();
    }

    /// <summary>Opens the menu and chooses a recipe.</summary>
    public static void Bake(Play play, UserInput opener, CAKE_CONTENT recipe)
    {
        play.Tap(opener);
        play.Wait(1.5f);
        play.Picture("bakery_2_menu");
        play.Tap(play.The<MenuCard>((int)recipe));
    }

    /// <summary>The cookie recipe from the sprinkles to the finished tray.</summary>
    [PlayThrough("cookies")]
    public static void Cookies(Play play)
    {
        MakeDough(play);
        for (int i = 0; i < 3; i++) play.TakeFromBar(i, play.The<CookieCutterObject>(i));
        play.Picture("cookies_4_cut");
        BakeAndDress(play);
    }

    /// <summary>Mixes and rolls the dough, until cookies can be cut.</summary>
    public static void MakeDough(Play play)
    {
        if (Scenes.Name == "") play.Go(GameData.CookieScene);
        play.UntilOpen(GameData.CookieScene);
        play.Drag(play.The<Tool>("jar"), play.The<MixingBowl>().Inside);
        play.Wait(1);
        play.Picture("cookies_1_sprinkles");
        play.Rub(play.The<Tool>("whisk"), 2);
        play.Picture("cookies_2_whisk");
        play.Rub(play.The<Tool>("whisk"), 3);
        play.Rub(play.The<Tool>("pin"), 2);
        play.Picture("cookies_3_pin");
        play.Rub(play.The<Tool>("pin"), 3);
    }

    static void BakeAndDress(Play play)
    {
        var tray = play.The<Tool>("CookieCake");
        play.Until(() => tray.IsReady, "the tray can be taken");
        play.Picture("cookies_5_tray");
        play.Drag(tray, play.The<Oven>().Shelf);
        var dial = play.The<Dial>();
        play.Press(dial);
        play.Move(dial.Node.WorldPosition + new Vector2(1, -0.2f));
        play.Release();
        play.Wait(3);
        play.Picture("cookies_6_oven");
        for (int kind = 0; kind < 3; kind++)
        {
            for (int i = 0; i < 3; i++) play.TakeFromBar(i, play.The<CookieCakeCookie>(i));
            play.Picture($"cookies_{7 + kind}_bar");
            play.Confirm();
        }
        play.Wait(6);
        play.Picture("cookies_finished");
    }
}

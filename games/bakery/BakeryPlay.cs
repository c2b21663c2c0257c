namespace Lumipa.Bakery;

/// <summary>A child in the bakery, played by script.</summary>
public static class BakeryPlay
{
    /// <summary>From the home to the first sale and the next customer.</summary>
    [PlayThrough("bakery")]
    public static void Bakery(Play play)
    {
        play.Go(GameData.HomeScene);
        play.Tap(play.The<CustomUIButton>("Bakery"));
        play.Until(() => Scenes.Name == GameData.ContentSelectScene, "the shop opens");
        Bake(play, Waiting(play).Input, CAKE_CONTENT.COOKIE);
        Cookies(play);
        play.Until(() => Scenes.Name == GameData.ContentSelectScene, "the cookies come to the shop");
        play.Until(() => UserControl.Gold == UserContentData._cake_cost, "they are sold");
        play.Tap(play.The<UserInput>("button"));                                    // the first gold: decorate
        play.Tap(play.The<UserInput>("wall"));
        play.TapOnBar(1);
        play.Until(() => UserControl.UserContentCustomize.GetSelectIndex(RewardData.Wall) == 1, "the wall is new");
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
        play.Tap(play.Every<MenuCard>().ElementAt((int)recipe));
    }

    /// <summary>The cookie recipe from the sprinkles to the finished tray.</summary>
    [PlayThrough("cookies")]
    public static void Cookies(Play play)
    {
        if (Scenes.Name == "") play.Go(GameData.CookieScene);
        play.Until(() => Scenes.Name == GameData.CookieScene, "the kitchen opens");
        play.Drag(play.The<Tool>("jar"), play.The<MixingBowl>().Inside);
        play.Rub(play.The<Tool>("whisk"), 5);
        play.Rub(play.The<Tool>("pin"), 5);
        for (int i = 0; i < 3; i++) play.TakeFromBar(i, play.Every<CookiePlace>().ElementAt(i).Node.WorldPosition);
        play.Drag(play.The<Tool>("CookieCake"), play.The<Oven>().Shelf);
        var dial = play.The<Dial>();
        play.Press(dial);
        play.Move(dial.Node.WorldPosition + new Vector2(1, -0.2f));
        play.Release();
        for (int kind = 0; kind < 3; kind++)
        {
            for (int i = 0; i < 3; i++) play.TakeFromBar(i, play.Every<CookieCakeCookie>().ElementAt(i).Node.WorldPosition);
            play.Confirm();
        }
    }
}

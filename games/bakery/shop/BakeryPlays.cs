namespace Lumipa.Bakery;

/// <summary>A child in the bakery: it does what the little hand shows.</summary>
public static class BakeryPlays
{
    [PlayThrough("bakery")]
    static void Bakery(Play play) => Work(play);

    /// <summary>From the home to the first sale, the first thing bought with it and the next customer.</summary>
    public static void Work(Play play, float clumsy = 0)
    {
        play.Go(BakeryNames.HomeScene);
        play.Tap(play.The<CustomUIButton>("Bakery"));
        play.UntilOpen(BakeryNames.ShopScene);
        play.CopyTheHand(() => BakeryRecord.Gold > 0, clumsy);
        play.CopyTheHand(() => BakeryRecord.Gold < ShopRecord.CakePrice && IsCustomerWaiting(play), clumsy);
    }

    static bool IsCustomerWaiting(Play play) => play.Every<Customer>().FirstOrDefault()?.Input.Interactable == true;

    /// <summary>Waits until a customer has ordered and the child can act.</summary>
    public static void Waiting(Play play) => play.Until(() => IsCustomerWaiting(play), "a customer waits");

    /// <summary>Opens the menu and chooses a recipe.</summary>
    public static void Bake(Play play, UserInput opener, BakeryRecipe recipe)
    {
        play.Tap(opener);
        play.Wait(1.5f);
        play.Tap(play.The<MenuCard>((int)recipe));
    }
}

namespace Lumipa.Bakery;

/// <summary>The cookie recipe: mix the dough, roll it out, cut three cookies, bake them and dress them up.</summary>
[Scene(BakeryNames.CookieScene)]
public sealed class CookieScene : RecipeScene
{
    readonly CookieCake tray = new();

    protected override BakeryRecipe Recipe => BakeryRecipe.COOKIE;
    protected override string Music => "bgm_cookie_01";
    protected override ISlotObject Result => tray;

    protected override void Build()
    {
        var bowl = new MixingBowl { Holds = ["flour", "egg", "butter"] };
        var dough = new CookieDough();
        Add(new Node("CookieCake") { tray }.Hidden());           // until there is something to lie on it
        AddSteps(
            new Baking(bowl, new BakingSprinkle(bowl), new BakingWhipping(bowl)),
            new RecipeStage(new CookieKneadPin(dough), new CookieKneadCutter(dough, tray)) { IsLarge = true, Table = new Node("dough", -0.7f, -1) { dough } },
            new OvenStep(new OvenCookie(tray)),
            new CookieDeco(tray));
    }
}

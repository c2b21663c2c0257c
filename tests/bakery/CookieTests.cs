using PlayKit;
using Purlo.Module;
namespace Lumipa.Bakery.Tests;

public class CookieTests
{
    [Fact]
    public void Each_place_of_the_dough_is_cut_once()
    {
        using var play = Play.Start();
        play.Go(BakeryNames.CookieScene);
        play.CopyTheHand(() => play.Every<ItemBar>().Any(bar => bar.IsOpen));
        var places = play.Every<CookiePlace>().ToArray();
        for (int i = 0; i < 4; i++)
        {
            play.TakeFromBar(i % 3, places[2].Node.WorldPosition);
            play.Wait(3);
        }
        Assert.Equal([true, true, false], places.Select(p => p.IsFree));
    }

    [Fact]
    public void The_tray_is_kept_as_soon_as_the_child_says_that_it_is_finished()
    {
        using var play = Play.Start();
        play.Go(BakeryNames.CookieScene);
        play.CopyTheHand(() => RecipeScene.IsFinished);
        Assert.True(play.The<ItemBar>().IsOn);
        play.Tap(play.The<CustomUIButton>("back"));
        play.UntilOpen(BakeryNames.ShopScene);
        Assert.Single(BakeryRecord.Shop.Slots);
    }

    [Fact]
    public void A_finger_in_the_bowl_or_on_the_dough_gets_the_tool()
    {
        using var play = Play.Start();
        play.Go(BakeryNames.CookieScene);
        var bowl = play.The<MixingBowl>();
        play.Drag(play.The<Tool>("jar"), bowl.Inside.WorldPosition);
        TakesWith(play.The<Tool>("tool"), bowl.Inside.WorldPosition + new Vector2(1.4f, -0.2f));
        play.Rub(play.The<Tool>("tool"), 5);
        TakesWith(play.The<Tool>("pin"), play.The<CookieDough>().Node.WorldPosition + new Vector2(0, 0.5f));

        void TakesWith(Tool tool, Vector2 place)
        {
            play.Until(() => tool.IsReady, "the tool is there");
            play.Press(place);
            play.Wait(0.1f);
            Assert.True(tool.IsHeld);
            play.Release();
        }
    }
}

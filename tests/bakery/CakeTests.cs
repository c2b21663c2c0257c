using PlayKit;
namespace Lumipa.Bakery.Tests;

public class CakeTests
{
    [Theory, InlineData(0), InlineData(0.5f)]
    public void Who_copies_the_little_hand_bakes_four_layers_in_the_tastes_that_were_poured(float clumsy)
    {
        using var play = Play.Open(GameData.CakeScene);
        int[] tastes = [];
        play.CopyTheHand(() =>
        {
            if (play.Every<CakeKneadBowl>().Select(t => t.Taste).ToArray() is { Length: > 0 } now) tastes = now;
            return Scenes.Name == GameData.ContentSelectScene;
        }, clumsy);
        var slot = Assert.Single(UserControl.UserContentData.ContentSlotData);
        Assert.Equal(CakeKneadBowl.Count, tastes.Length);
        Assert.Equal(tastes, slot.GetData<CakeData>().sheet);
        Assert.True(tastes.Distinct().Count() > 1);
    }

    [Fact]
    public void Eggs_wait_for_each_other_and_ingredients_do_not()
    {
        using var play = Play.Open(GameData.CakeScene);
        var glass = play.The<EggGlass>();
        play.Drag(play.The<Tool>("egg 1"), glass.Mouth);
        play.Wait(0.5f);
        Assert.False(play.The<Tool>("egg 0").IsReady);
        play.CopyTheHand(() => play.Every<Tool>("milk").Any(milk => milk.IsReady));
        var bowl = play.The<MixingBowl>();
        play.Drag(play.The<Tool>("salt"), bowl.Mouth);
        play.Drag(play.The<Tool>("milk"), bowl.Mouth);
        play.Wait(0.1f);
        Assert.True(play.The<Tool>("butter").IsReady);
    }
}

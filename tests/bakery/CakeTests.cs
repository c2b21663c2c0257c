using PlayKit;
namespace Lumipa.Bakery.Tests;

public class CakeTests
{
    [Theory, InlineData(0), InlineData(0.5f)]
    public void Who_copies_the_little_hand_bakes_a_cake_in_the_tastes_that_were_poured(float clumsy)
    {
        using var play = Play.Open(BakeryNames.CakeScene);
        var tastes = BakeUntil(play, () => Scenes.Name == BakeryNames.ShopScene, clumsy);
        var slot = Assert.Single(BakeryRecord.Shop.Slots);
        Assert.Equal(CakeTin.Count, tastes.Length);
        Assert.Equal(tastes.Order(), slot.GetData<CakeData>().sheet.Order());
        Assert.NotEmpty(slot.GetData<CakeData>().subCandleList);
        Assert.True(tastes.Distinct().Count() > 1);
    }

    [Fact]
    public void Eggs_wait_for_each_other_and_ingredients_do_not()
    {
        using var play = Play.Open(BakeryNames.CakeScene);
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

    [Fact]
    public void Layers_lie_as_they_were_stacked_and_the_twelfth_stick_takes_the_place_of_the_first()
    {
        using var play = Play.Open(BakeryNames.CakeScene);
        var tastes = BakeUntil(play, () => play.Every<CakeDecoTray>().Any() && play.Every<Tool>().Count(layer => layer.IsReady) == CakeTin.Count);
        var cake = play.The<Cake>();
        foreach (var layer in play.Every<Tool>().Where(l => l.IsReady).Reverse().ToArray())
        {
            play.Drag(layer, cake.Top.WorldPosition);
            play.Wait(1);
        }
        play.CopyTheHand(() => play.Every<CakeDecoSticks>().Any() && play.Every<ItemBar>().Any(bar => bar.IsOpen));
        for (int i = 0; i <= Cake.Sticks; i++)
        {
            play.TakeFromBar(i % 3, cake.Top.WorldPosition);
            play.Wait(0.7f);
        }
        var (first, all) = (cake.Candles.All.First(), cake.Candles.All.ToArray());
        Assert.Equal((Cake.Sticks, 1, 2), (all.Length, first.Item, all[^1].Item));
        Assert.Equal(Enumerable.Range(0, Cake.Sticks), all.Select(stick => stick.Place).Order());
        play.Confirm();
        play.Until(() => RecipeScene.IsFinished, "the cake is kept");
        Assert.Equal(tastes.Reverse(), BakeryRecord.Shop.Slots[0].GetData<CakeData>().sheet);
    }

    /// <summary>What was poured into the tins.</summary>
    static int[] BakeUntil(Play play, Func<bool> until, float clumsy = 0)
    {
        int[] tastes = [];
        play.CopyTheHand(() =>
        {
            if (play.Every<CakeTin>().Select(t => t.Taste).ToArray() is { Length: > 0 } now) tastes = now;
            return until();
        }, clumsy);
        return tastes;
    }
}

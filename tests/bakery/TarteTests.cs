using PlayKit;
namespace Lumipa.Bakery.Tests;

public class TarteTests
{
    [Theory, InlineData(0), InlineData(0.5f)]
    public void Who_copies_the_little_hand_bakes_a_tart_in_its_frame_with_fruit_and_herbs(float clumsy)
    {
        using var play = Play.Open(BakeryNames.TarteScene);
        TarteCakeData? made = null;
        play.CopyTheHand(() =>
        {
            made = play.Every<TarteCake>().FirstOrDefault()?.Data ?? made;
            return Scenes.Name == BakeryNames.ShopScene;
        }, clumsy);
        var kept = Assert.Single(BakeryRecord.Shop.Slots).GetData<TarteCakeData>();
        Assert.Equal((made!.frameIndex, made.toppingIndex), (kept.frameIndex, kept.toppingIndex));
        Assert.NotEmpty(kept.herbList!);
    }

    [Fact]
    public void Fifty_herbs_are_enough()
    {
        using var play = Play.Open(BakeryNames.TarteScene);
        play.CopyTheHand(() => play.Every<TarteDecoHerb>().Any() && play.Every<ItemBar>().Any(bar => bar.IsOpen));
        var tart = play.The<TarteCake>();
        for (int i = 0; i < 50; i++) play.TakeFromBar(i % 3, tart.Node.WorldPosition + new Vector2(i % 5 * 0.4f - 0.8f, i / 10 * 0.4f - 0.8f));
        play.Until(() => RecipeScene.IsFinished, "it is kept without a word");
        Assert.Equal(50, BakeryRecord.Shop.Slots[0].GetData<TarteCakeData>().herbList!.Count);
    }
}

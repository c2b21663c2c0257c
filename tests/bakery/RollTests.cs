using PlayKit;
namespace Lumipa.Bakery.Tests;

public class RollTests
{
    [Theory, InlineData(0), InlineData(0.5f)]
    public void Who_copies_the_little_hand_gets_a_roll_that_wears_what_was_printed_on_the_sheet(float clumsy)
    {
        using var play = Play.Open(BakeryNames.RollScene);
        RollCakeData? made = null;
        play.CopyTheHand(() =>
        {
            made = play.Every<RollCake>().FirstOrDefault()?.Data ?? made;
            return Scenes.Name == BakeryNames.ShopScene;
        }, clumsy);
        var slot = Assert.Single(BakeryRecord.Shop.Slots);
        var kept = slot.GetData<RollCakeData>();
        Assert.Equal((int)BakeryRecipe.ROLL, slot.CakeContent);
        Assert.Equal(made!.rollList.Select(s => (s.patternIndex, s.fruitIndex, s.decoIndex)), kept.rollList.Select(s => (s.patternIndex, s.fruitIndex, s.decoIndex)));
        Assert.True(kept.rollList.Select(s => s.patternIndex).Distinct().Count() > 1);
        Assert.Contains(kept.rollList, s => s.decoIndex >= 0);
    }

    [Fact]
    public void The_sheet_rolls_back_when_the_finger_does()
    {
        using var play = Play.Open(BakeryNames.RollScene);
        play.CopyTheHand(() => play.Every<RollDecoRoll>().FirstOrDefault() is { Node.Active: true } && play.The<RollSheet>().Rolled == 0);
        var sheet = play.The<RollSheet>();
        play.Wait(0.2f);
        var roll = sheet.Node.ToWorld(sheet.Roll);
        play.Press(roll);
        play.Move(roll + new Vector2(0, 1.5f));
        play.Wait(0.5f);
        Assert.InRange(sheet.Rolled, 0.4f, 0.7f);
        play.Move(roll);
        play.Wait(1);
        Assert.InRange(sheet.Rolled, 0, 0.05f);
        play.Release();
    }
}

using PlayKit;
using Purlo.Module;
namespace Lumipa.Bakery.Tests;

public class PrincessTests
{
    [Theory, InlineData(0), InlineData(0.5f)]
    public void Who_copies_the_little_hand_bakes_a_princess_as_she_was_dressed(float clumsy)
    {
        using var play = Play.Open(BakeryNames.PrincessScene);
        (int Shape, string Hair, string Top) worn = default;
        play.CopyTheHand(() =>
        {
            var shape = play.Every<PrincessMould>().FirstOrDefault()?.Type ?? worn.Shape;
            worn = play.Every<Puppet>().FirstOrDefault(p => p.Has("pop")) is { } doll ? (shape, doll.Slot("hair").Look!, doll.Slot("top").Look!) : worn with { Shape = shape };
            return Scenes.Name == BakeryNames.ShopScene;
        }, clumsy);
        var kept = Assert.Single(BakeryRecord.Shop.Slots).GetData<PrincessCakeData>();
        Assert.Equal(worn, (kept.skirtTypeIndex, ItemTables.NameOf(ItemTable.PRINCESS_HAIR, kept.hairIndex), ItemTables.NameOf(ItemTable.PRINCESS_DRESS, kept.topIndex)));
    }

    [Fact]
    public void She_is_kept_as_soon_as_her_skirt_is_painted()
    {
        using var play = Play.Open(BakeryNames.PrincessScene);
        play.CopyTheHand(() => RecipeScene.IsFinished);
        Assert.True(play.The<PrincessDecoSkirt>().IsOn);
        play.Tap(play.The<CustomUIButton>("back"));
        play.UntilOpen(BakeryNames.ShopScene);
        Assert.Single(BakeryRecord.Shop.Slots);
    }
}

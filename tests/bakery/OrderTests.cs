using PlayKit;
using Purlo.Module;
namespace Lumipa.Bakery.Tests;

/// <summary>Every recipe, from the order to the sale.</summary>
public class OrderTests
{
    const int Rich = 60;

    static Play Open(int gold)
    {
        var play = Play.Start();
        foreach (string key in (string[])["bakery_saleguide", "bakery_initfirst", "key_bakery_customizeFirst", "key_bakery_customizeSecond"]) Saved.Set(key, 1);
        Saved.Set("key_bakery_gold", gold);
        play.Go(BakeryNames.ShopScene);
        BakeryPlays.Waiting(play);
        return play;
    }

    static void Bake(Play play, BakeryRecipe recipe)
    {
        BakeryPlays.Bake(play, play.The<RecipeMenu>().Input, recipe);
        play.UntilOpen(BakeryNames.SceneOf((int)recipe)!);
        play.Until(() => !BakeryRoad.IsBusy, "the loading picture has gone");
    }

    /// <summary>A thing of an open bar that costs something.</summary>
    static BarSlot? ForSale(Play play) => play.Every<ItemBar>().Where(bar => bar.IsOpen).SelectMany(bar => bar.Slots).FirstOrDefault(slot => slot.Tag.Price > 0 && InputManager.Instance.CanTouch(slot.Input));

    public static TheoryData<BakeryRecipe> Recipes => new(Enum.GetValues<BakeryRecipe>());

    [Theory, MemberData(nameof(Recipes))]
    public void Whoever_has_ordered_gets_it_also_with_things_that_were_bought(BakeryRecipe recipe)
    {
        using var play = Open(Rich);
        BakeryRecord.Shop.OrderedRecipe = (int)recipe;
        Bake(play, recipe);
        var offered = new HashSet<RecipeStep>();
        int bought = 0;
        RecipeStep? Step() => play.Every<RecipeStep>().LastOrDefault();
        while (Scenes.Name != BakeryNames.ShopScene)
        {
            play.CopyTheHand(() => Scenes.Name == BakeryNames.ShopScene || ForSale(play) is not null && !offered.Contains(Step()!));
            if (ForSale(play) is not { } slot) continue;
            offered.Add(Step()!);
            int before = BakeryRecord.Gold;
            play.Tap(slot.Input);
            if (BakeryRecord.Gold < before) bought++;
        }
        int left = BakeryRecord.Gold;
        Assert.True(bought > 0);
        BakeryPlays.Waiting(play);
        Assert.Equal(left + ShopRecord.CakePrice, BakeryRecord.Gold);
        Assert.Empty(BakeryRecord.Shop.Slots);
    }

    [Theory, MemberData(nameof(Recipes))]
    public void The_way_back_is_free_in_every_step(BakeryRecipe recipe)
    {
        using var play = Open(Rich);
        Bake(play, recipe);
        var back = play.The<CustomUIButton>("back");
        int pressed = 0;
        back.onPress += () => pressed++;
        var steps = new HashSet<RecipeStep>();
        RecipeStep? New() => play.Every<RecipeStep>().LastOrDefault(step => !steps.Contains(step));
        while (true)
        {
            play.CopyTheHand(() => RecipeScene.IsFinished || New() is not null);
            if (RecipeScene.IsFinished) break;
            steps.Add(New()!);
            play.Press(back);
            play.Move(Vector2.Zero);
            play.Release();
            Assert.Equal(steps.Count, pressed);
        }
        Assert.InRange(steps.Count, 7, 20);
    }

    /// <summary>A child that bakes one of each, whatever is ordered, and then sells all of them.</summary>
    [Fact]
    public void Six_recipes_fill_the_showcase_and_bring_the_sale()
    {
        using var play = Open(ShopRecord.RecipePrice);
        foreach (var recipe in Enum.GetValues<BakeryRecipe>())
        {
            BakeryRecord.Shop.OrderedRecipe = ((int)recipe + 1) % BakeryNames.RecipeCount;
            Bake(play, recipe);
            play.CopyTheHand(() => Scenes.Name == BakeryNames.ShopScene);
            BakeryRecord.Shop.OrderedRecipe = -1;
            BakeryPlays.Waiting(play);
        }
        Assert.Equal(Enumerable.Range(0, BakeryNames.RecipeCount), BakeryRecord.Shop.Slots.Select(slot => slot.CakeContent).Order());
        play.Tap(play.The<Sale>().Input);
        play.Until(() => BakeryRecord.Shop.Slots.Count == 0, "all is sold");
        BakeryPlays.Waiting(play);
        Assert.Equal(ShopRecord.Places * ShopRecord.CakePrice, BakeryRecord.Gold);
    }
}

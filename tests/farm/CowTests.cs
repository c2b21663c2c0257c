namespace Lumipa.Farm.Tests;

public class CowTests
{
    const string Yard = "Haymoor_game04_cow";
    static SaveData Farm => DataMNG.Instance.saveData;

    [Theory]
    [InlineData(1, 0, 0f, 1)]
    [InlineData(1, 0, 0.5f, 1)]
    [InlineData(6, 36, 0f, 10)]
    public void A_child_that_only_copies_the_little_hand_buys_a_cow_cares_for_all_and_milks_them(int cows, int price, float clumsy, int milk)
    {
        using var play = Play.Start();
        for (int i = 0; i < cows - 1; i++) Farm.InitCowState(i);
        play.Go(Yard);
        Farm.money = price;
        play.Tap(play.The<BuyButton>());
        CarePlays.LookAfter(play, CowScene.Cows, clumsy);
        Assert.Equal(milk, Farm.itemCounts[9]);
        Assert.Equal(Enumerable.Repeat(0, cows), Farm.cowState.Where(state => state >= 0));
    }

    /// <summary>The fly keeps her where she is, and no other tool drives it away.</summary>
    [Fact]
    public void A_cow_with_a_fly_stays_until_it_is_swatted()
    {
        using var play = Play.Start();
        Farm.cowState[0] = 0;
        foreach (var (i, need) in new[] { 1, 0, 2, 3 }.Index()) Farm.cowWork[i] = need;
        play.Go(Yard);
        var cow = ((CowScene)Scenes.Current!).Animals[0];
        play.Until(() => cow.Bubble.Need == CowObject.Fly);
        var place = cow.Node.Position;
        play.Press(cow);
        play.Move(new(0, -1));
        play.Release();
        ShelfTool Tool(int index) => play.Every<ShelfTool>().First(t => t.Index == index);
        play.Drag(Tool(0), cow);
        play.Until(() => Tool(0).IsReady, "the brush lies on its board again");
        Assert.Equal((0, place), (Farm.cowState[0], cow.Node.Position));
        play.Drag(Tool(1), cow);
        play.Until(() => Farm.cowState[0] == 1, within: 1);
        play.Until(() => cow.Node.Position != place, "she strolls on", within: 20);
    }
}

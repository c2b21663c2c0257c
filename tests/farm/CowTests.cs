namespace Lumipa.Farm.Tests;

public class CowTests
{
    const string Yard = "Haymoor_game04_cow";
    static FarmRecord Farm => FarmData.Instance.saveData;

    /// <summary>The fly keeps her where she is, and no other tool drives it away.</summary>
    [Fact]
    public void A_cow_with_a_fly_stays_until_it_is_swatted()
    {
        using var play = Play.Start();
        Farm.cowState[0] = 0;
        foreach (var (i, need) in new[] { 1, 0, 2, 3 }.Index()) Farm.cowWork[i] = need;
        play.Go(Yard);
        var cow = ((CowScene)Scenes.Current!).Animals[0];
        play.Until(() => cow.Bubble.Need == Cow.Fly);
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

namespace Lumipa.Farm.Tests;

public class SheepTests
{
    static FarmRecord Farm => FarmData.Instance.saveData;

    [Theory]
    [InlineData(1, 1)]
    [InlineData(4, 5)]
    [InlineData(6, 10)]
    public void The_larger_the_sheep_the_more_yarn(int sheep, int yarn)
    {
        using var play = Play.Start();
        CarePlays.Reap(play, SheepScene.Flock, sheep);
        Assert.Equal(yarn, Farm.itemCounts[FarmItem.Wool]);
        Assert.All(Farm.sheepState.Take(sheep), state => Assert.Equal(0, state));
    }

    [Fact]
    public void A_child_that_only_taps_gets_its_yarn_too()
    {
        using var play = Play.Start();
        Farm.sheepState[0] = AnimalKind.Content;
        play.Game.Scenes.Open("Haymoor_game062_haircut");
        play.Until(() => play.The<HaircutRazor>().IsReady);
        foreach (var patch in play.Every<WoolPatch>().ToArray())
            while (!patch.IsFinished) { play.Tap(patch.Node.WorldPosition); play.Wait(0.3f); }
        play.Until(() => Scenes.Current is CrewelScene, within: 20);
        var crank = play.The<Crank>();
        play.Until(() => crank.IsReady);
        while (crank.IsReady) { play.Tap(crank); play.Wait(1); }
        play.Until(() => Farm.itemCounts[FarmItem.Wool] > 0, within: 5);
    }

    [Theory]
    [InlineData("Haymoor_game062_haircut")]
    [InlineData("Haymoor_game063_crewel")]
    public void Whoever_leaves_in_the_middle_finds_the_sheep_as_they_were(string scene)
    {
        using var play = Play.Start();
        Farm.sheepState[0] = AnimalKind.Content;
        play.Game.Scenes.Open(scene);
        play.Wait(3);
        play.Tap(new Vector2(-5.65f, 2.85f));
        play.Until(() => Scenes.Current is SheepScene);
        Assert.Equal((AnimalKind.Content, 0), (Farm.sheepState[0], Farm.itemCounts[FarmItem.Wool]));
        play.Until(() => Scenes.Current is HaircutScene, "they go to the barber again", within: 30);
    }
}

namespace Lumipa.Farm.Tests;

public class BeeTests
{
    const string Garden = "Haymoor_game050_bee", Room = "Haymoor_game051_honey";
    static FarmRecord Farm => FarmData.Instance.saveData;

    /// <summary>A farm with so many bees, each at this state and with its needs in their usual order.</summary>
    static Play With(int bees, int state)
    {
        var play = Play.Start();
        for (int i = 0; i < bees; i++)
        {
            Farm.beeState[i] = state;
            for (int need = 0; need < 4; need++) Farm.beeWork[4 * i + need] = need;
        }
        return play;
    }

    [Fact]
    public void Germs_and_mites_keep_a_bee_where_she_is()
    {
        using var play = With(bees: 2, state: 2);
        Farm.beeState[1] = 3;
        play.Go(Garden);
        var bees = ((BeeScene)Scenes.Current!).Animals;
        Assert.Equal([2, 3], bees.Select(bee => bee.Bubble.Need));
        foreach (var bee in bees)
        {
            var place = bee.Node.Position;
            play.Press(bee);
            play.Move(new(0, 1));
            play.Release();
            Assert.Equal(place, bee.Node.Position);
        }
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(4, 5)]
    [InlineData(6, 10)]
    public void Each_pull_of_the_lever_empties_what_one_bee_has_brought(int bees, int jars)
    {
        using var play = With(bees, AnimalKind.Content);
        play.Game.Scenes.Open(Room);
        var machine = play.The<HoneyMachine>();
        foreach (var bee in play.Every<HoneyBee>().ToArray()) play.Tap(bee);
        play.Until(() => machine.Units == jars, "all honey is in the machine");
        play.CopyTheHand(until: () => machine.Units == 0);
        Assert.Equal(0, Farm.itemCounts[FarmItem.Honey]);                // whoever leaves now finds the bees as they were
        play.Until(() => Farm.itemCounts[FarmItem.Honey] == jars, "the jars are kept", within: 10);
        Assert.Equal(0, Farm.beeState[bees - 1]);
        play.Until(() => Scenes.Name == Garden, "the bees are at home again", within: 20);
    }

    [Fact]
    public void A_lever_that_is_only_tapped_goes_by_itself()
    {
        using var play = With(bees: 1, AnimalKind.Content);
        play.Game.Scenes.Open(Room);
        play.Tap(play.The<HoneyBee>());
        var lever = play.The<Dial>();
        play.Until(() => lever.IsReady, within: 20);
        for (int i = 0; i < 2; i++) { play.Tap(lever); play.Wait(0.5f); }
        play.Until(() => play.The<HoneyMachine>().Units == 0, "a jar is filled");
    }
}

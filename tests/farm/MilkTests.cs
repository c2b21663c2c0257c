using Purlo.Module;

namespace Lumipa.Farm.Tests;

public class MilkTests
{
    const string Barn = "Haymoor_game04_milk";
    static FarmRecord Farm => FarmData.Instance.saveData;

    static Play Open(int cows)
    {
        var play = Play.Start();
        for (int i = 0; i < cows; i++) Farm.cowState[i] = AnimalKind.Content;
        play.Game.Scenes.Open(Barn);
        return play;
    }

    /// <summary>Forks hay onto all lines.</summary>
    static void GiveHay(Play play)
    {
        var fork = play.The<MilkFork>();
        foreach (var line in play.Every<HayLine>().ToArray())
        {
            play.Until(() => fork.IsReady);
            play.Drag(fork, play.The<HayPile>());
            play.Until(() => fork.IsReady && fork.IsLoaded);
            play.Drag(fork, line);
            play.Until(() => line.IsDone, within: 1);
        }
    }

    static void PutMachine(Play play, MilkCow cow)
    {
        play.Until(() => play.Every<Milking>().Any(m => m.IsReady));
        play.Drag(play.Every<Milking>().First(m => m.IsReady), cow);
    }

    static void Milk(Play play, MilkCow cow, float seconds)
    {
        play.Press(cow);
        play.Wait(seconds);
        play.Release();
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(5, 7)]
    public void The_milk_is_kept_with_the_last_full_bottle_and_not_before(int cows, int milk)
    {
        using var play = Open(cows);
        GiveHay(play);
        for (int i = 0; i < cows; i++) PutMachine(play, play.The<MilkCow>(i));
        play.Until(() => play.Every<MilkCow>().All(cow => cow.IsMilkable));
        foreach (var cow in play.Every<MilkCow>().ToArray())
        {
            Milk(play, cow, 1);
            Assert.False(cow.IsDone);
            Assert.Equal(0, Farm.itemCounts[FarmItem.Milk]);
            Milk(play, cow, 1.5f);          // what was in the bottle stayed there
            Assert.True(cow.IsDone);
        }
        play.Until(() => Farm.itemCounts[FarmItem.Milk] > 0, within: 0.1f);
        Assert.Equal(milk, Farm.itemCounts[FarmItem.Milk]);
        Assert.Contains("\"cowState\":[0,", Saved.Get("HaymoorSaveData"));
        play.Until(() => Scenes.Current is CowScene, "they are on their meadow again", within: 25);
        Assert.Equal(milk, Farm.itemCounts[FarmItem.Milk]);
    }

    [Fact]
    public void A_finger_that_stays_down_takes_the_hay_along()
    {
        using var play = Open(1);
        var fork = play.The<MilkFork>();
        play.Until(() => fork.IsReady);
        play.Press(fork);
        play.Move(Play.PlaceOf(fork) + play.The<HayPile>().Node.WorldPosition - fork.Node.WorldPosition + new Vector2(0, 0.5f), 1);
        play.Until(() => fork.IsLoaded && fork.IsHeld);
        var line = play.The<HayLine>();
        play.Move(Pointer.Position + line.Node.WorldPosition - fork.Node.WorldPosition, 1);
        play.Release();
        play.Until(() => line.IsDone, within: 1);
    }

    [Fact]
    public void Hay_and_machines_stay_with_the_child_until_they_are_where_they_belong()
    {
        using var play = Open(2);
        var fork = play.The<MilkFork>();
        play.Until(() => fork.IsReady);
        play.Drag(fork, play.The<HayPile>());
        play.Until(() => fork.IsReady);
        play.Press(fork);
        play.Move(new(5, 1.5f));
        play.Release();
        Assert.True(fork.IsLoaded);
        GiveHay(play);
        var cow = play.The<MilkCow>();
        PutMachine(play, cow);
        PutMachine(play, cow);              // she has one
        play.Until(() => play.Every<Milking>().Any(m => m.IsReady), "the hand has caught it");
        Assert.Equal(2, play.Every<Milking>().Count());
    }

    [Fact]
    public void A_child_that_only_taps_gets_its_milk_too()
    {
        using var play = Open(2);
        while (Farm.itemCounts[FarmItem.Milk] == 0)
        {
            if (play.Every<UserInput>().LastOrDefault(i => InputManager.Instance.CanTouch(i) && i.Node.Get<MilkCow>() is null or { IsMilkable: true, IsDone: false }) is { } thing) play.Tap(thing);
            play.Wait(0.5f);
        }
    }

    [Fact]
    public void Whoever_leaves_before_the_end_finds_the_cows_content_and_is_shown_the_way_on()
    {
        using var play = Open(1);
        play.The<MilkFork>();
        play.Game.Keys.Press(Key.Escape);
        play.Until(() => Scenes.Current is CowScene);
        Assert.Equal((AnimalKind.Content, 0), (Farm.cowState[0], Farm.itemCounts[FarmItem.Milk]));
        Farm.money = 0;                     // no second cow
        play.CopyTheHand(until: () => Scenes.Current is not CowScene);
        Assert.IsType<TownScene>(Scenes.Current);
    }
}

using Purlo.Module;
namespace Lumipa.Farm.Tests;

public class FieldTests
{
    const string Field = "Haymoor_game01_field", Orchard = "Haymoor_game02_orchard";
    static FarmRecord Farm => FarmData.Instance.saveData;
    static Plot PlotAt(int index) => ((PlotScene)Scenes.Current!).Plots[index];
    static ShelfTool Tool(Play play, int index) => play.Every<ShelfTool>().First(t => t.Index == index);

    static void Sow(int plot, int seed, int state)
    {
        Farm.MakeFarm(plot);
        (Farm.farmSeed[plot], Farm.farmState[plot], Farm.farmDone[plot]) = (seed, state, state == PlotKind.Ripe);
    }

    [Theory]
    [InlineData(Field, 0, 0f)]
    [InlineData(Field, 0, 0.5f)]
    [InlineData(Orchard, 4, 0f)]
    [InlineData(Orchard, 4, 0.5f)]
    public void A_child_that_only_copies_the_little_hand_brings_a_seed_to_its_harvest(string scene, int firstItem, float clumsy)
    {
        using var play = Play.Start();
        PlotPlays.Grow(play, scene, clumsy);
        Assert.Contains(Farm.itemCounts.Skip(firstItem).Take(4), n => n > 0);
    }

    [Theory]
    [InlineData(Field, 0)]
    [InlineData(Orchard, 4)]
    public void Every_kind_of_plant_is_brought_from_its_first_leaves_to_its_fruit(string scene, int firstItem)
    {
        using var play = Play.Start();
        for (int i = 0; i < 4; i++)
        {
            Farm.MakeFarm(i);
            Farm.MakeOrchard(i);
            (Farm.farmSeed[i], Farm.farmState[i], Farm.orchardSeed[i], Farm.orchardState[i]) = (i, 0, i, 0);
        }
        Farm.shopFirstEnter = false;
        play.Go(scene);
        play.CopyTheHand(until: () => Farm.itemCounts.Skip(firstItem).Take(4).All(n => n > 0));
    }

    /// <summary>A tree is ripe and harvested in the same state.</summary>
    [Theory]
    [InlineData(3, false, 3)]
    [InlineData(4, true, null)]
    [InlineData(4, false, 4)]
    public void Each_tree_stands_where_it_was_left(int state, bool isRipe, int? need)
    {
        using var play = Play.Start();
        Farm.MakeOrchard(2);
        (Farm.orchardSeed[2], Farm.orchardState[2], Farm.orchardDone[2]) = (1, state, isRipe);
        play.Go(Orchard);
        play.Wait(1);
        Assert.Equal((need, isRipe), (PlotAt(2).Bubble.Need, PlotAt(2).WaitsForTap));
    }

    [Fact]
    public void A_tree_that_is_being_dug_out_is_gone_also_for_whoever_leaves_meanwhile()
    {
        using var play = Play.Start();
        Farm.MakeOrchard(1);
        (Farm.orchardSeed[1], Farm.orchardState[1]) = (1, PlotKind.Ripe);
        play.Go(Orchard);
        play.Until(() => PlotAt(1).Bubble.Need == PlotKind.Ground);
        play.Drag(Tool(play, PlotKind.Ground), PlotAt(1));
        play.Wait(0.5f);
        play.Go(Orchard);
        play.Until(() => PlotAt(1) is { IsEmpty: true, WaitsForTap: true }, within: 3);
    }

    [Theory]
    [InlineData(0, 0)]      // the first plant asks for water
    [InlineData(3, 3)]      // grasshoppers sit on it
    [InlineData(4, null)]   // it is ripe
    [InlineData(5, 4)]
    [InlineData(6, 4)]      // left while the ground was raked
    public void Each_plot_stands_where_it_was_left(int state, int? need)
    {
        using var play = Play.Start();
        Sow(2, seed: 3, state);
        play.Go(Field);
        play.Wait(1);
        Assert.Equal((need, state == PlotKind.Ripe), (PlotAt(2).Bubble.Need, PlotAt(2).WaitsForTap));
    }

    [Fact]
    public void Who_is_ripe_is_harvested_with_a_tap_and_kept_at_once()
    {
        using var play = Play.Start();
        Sow(0, seed: 1, PlotKind.Ripe);
        play.Go(Field);
        play.Tap(PlotAt(0).Node.WorldPosition + new Vector2(0, 1.9f));       // by its highest ear
        play.Wait(0.2f);
        Assert.Equal((1, 5, false), (Farm.itemCounts[FarmItem.Wheat], Farm.farmState[0], Farm.farmDone[0]));
        Assert.Contains("\"farmState\":[5,-1", Saved.Get("HaymoorSaveData"));
        play.Until(() => PlotAt(0).Bubble.Need == PlotKind.Ground);
        play.Drag(Tool(play, PlotKind.Ground), PlotAt(0));
        play.Until(() => PlotAt(0).IsEmpty, "the ground is clean");
    }

    [Theory]
    [InlineData(0, 2, -1, 0)]       // lettuce costs 2
    [InlineData(3, 2, 2, 1)]
    public void A_seed_is_paid_for(int money, int crop, int sown, int left)
    {
        using var play = Play.Start();
        Sow(0, seed: 0, state: 0);
        Farm.money = money;
        play.Go(Field);
        play.Tap(PlotAt(4));
        play.Wait(0.6f);
        play.Tap(PlotAt(4).Seeds.Seed(crop).Need<UserInput>());
        play.Wait(1);
        Assert.Equal((sown, left, left), (Farm.farmSeed[4], Farm.money, RewardCounter.Instance!.Shown));
    }

    [Fact]
    public void One_bag_is_open_at_a_time()
    {
        using var play = Play.Start();
        play.Go(Field);
        play.Tap(PlotAt(0));
        play.Wait(0.5f);
        play.Tap(PlotAt(5));
        play.Wait(0.5f);
        Assert.Equal((false, true), (PlotAt(0).Seeds.IsOpen, PlotAt(5).Seeds.IsOpen));
    }

    /// <summary>A farm from before this lesson was there.</summary>
    [Theory]
    [InlineData(0, -1)]
    [InlineData(1, 0)]
    [InlineData(1, 4)]      // nothing to teach here any more
    public void The_first_plant_is_taught(int lesson, int state)
    {
        using var play = Play.Start();
        if (state >= 0) Sow(1, seed: 0, state);
        Farm.tutorialField = lesson;
        play.Go(Field);
        play.CopyTheHand(until: () => Farm.tutorialField == 4);
    }

    [Fact]
    public void Who_taps_beside_the_very_first_seed_can_still_take_it()
    {
        using var play = Play.Start();
        Farm.tutorialField = 0;
        play.Go(Field);
        play.CopyTheHand(until: () => PlotAt(1).Seeds.IsOpen);
        play.Wait(1);
        play.Tap(new Vector2(3, -3));
        play.CopyTheHand(until: () => Farm.tutorialField == 4);
        Assert.False(PlotAt(1).IsEmpty);
    }
}

using Purlo.Module;

namespace Lumipa.Farm.Tests;

public class EggTests
{
    const string Eggs = "Haymoor_game03_egg";
    static FarmRecord Farm => FarmData.Instance.saveData;

    static Play Open(int hens)
    {
        var play = Play.Start();
        for (int i = 0; i < hens; i++) Farm.chickenState[i] = AnimalKind.Content;
        play.Game.Scenes.Open(Eggs);
        return play;
    }

    static void Bring<T>(Play play, int which) where T : Tool
    {
        play.Until(() => play.Every<T>().Any(t => t.IsReady));
        play.Drag(play.Every<T>().First(t => t.IsReady), play.Every<NestPosition>().ElementAt(which));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(4, 5)]
    [InlineData(6, 10)]
    public void Each_hen_lays_and_the_eggs_are_kept_before_they_are_seen(int hens, int eggs)
    {
        using var play = Open(hens);
        for (int i = 0; i < hens; i++) Bring<EggNest>(play, i);
        for (int i = hens; i-- > 0;) Bring<EggChicken>(play, i);
        Assert.Equal(0, Farm.itemCounts[FarmItem.Egg]);
        play.CopyTheHand(() => Farm.itemCounts[FarmItem.Egg] > 0);
        Assert.Equal((eggs, 0), (Farm.itemCounts[FarmItem.Egg], play.The<Harvest>().Gifts.Count));
        Assert.Contains("\"chickenState\":[0,", Saved.Get("HaymoorSaveData"));
        play.Until(() => Scenes.Current is ChickenScene, "they are in their yard again", within: 20);
        Assert.Equal(eggs, Farm.itemCounts[FarmItem.Egg]);
    }

    [Fact]
    public void One_nest_for_each_box_and_one_hen_for_each_nest()
    {
        using var play = Open(2);
        Bring<EggNest>(play, 4);
        Bring<EggNest>(play, 4);            // taken
        play.Wait(2);
        Bring<EggNest>(play, 1);
        Bring<EggChicken>(play, 0);         // no nest
        play.Wait(2);
        Bring<EggChicken>(play, 1);
        Bring<EggChicken>(play, 1);         // taken
        play.Wait(2);
        Bring<EggChicken>(play, 4);
        play.Wait(1);
        Assert.Equal([1, 4], play.Every<NestPosition>().Index().Where(p => p.Item.IsChickenSet).Select(p => p.Index));
    }

    [Fact]
    public void A_child_that_only_taps_gets_its_egg_too()
    {
        using var play = Open(1);
        while (Farm.itemCounts[FarmItem.Egg] == 0)
        {
            if (play.Every<UserInput>().LastOrDefault(InputManager.Instance.CanTouch) is { } thing) play.Tap(thing);
            play.Wait(1);
        }
    }

    [Fact]
    public void Without_a_hen_it_leads_back_by_itself()
    {
        using var play = Open(0);
        play.Until(() => Scenes.Current is ChickenScene);
    }
}

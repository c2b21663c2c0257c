namespace Lumipa.Farm;

/// <summary>How a child travels through the town.</summary>
static class TownPlays
{
    static SaveData Farm => DataMNG.Instance.saveData;

    /// <summary>From the home into the town for the first time, with the little hand to the first yard, and back.</summary>
    [PlayThrough("town")]
    internal static void Visit(Play play)
    {
        play.Go("3.Home");
        play.Tap(play.The<CustomUIButton>("Haymoor"));
        play.UntilOpen(FarmScene.Map);
        play.Wait(9);
        play.Picture("town_tall", 1024, 768);
        play.Picture("town_wide", 1560, 720);
        play.CopyTheHand(until: () => Scenes.Name != FarmScene.Map, patience: 12);
        play.Wait(2);
        play.Tap(play.The<CustomUIButton>("back"));
        play.UntilOpen(FarmScene.Map);
        play.Wait(2);
    }

    /// <summary>A farm with closed places: the child buys the hens' yard, and two more places open by themselves.</summary>
    [PlayThrough("town_locks")]
    internal static void Locks(Play play)
    {
        Close(open: [0, 1, 4, 7, 8], money: 40);
        play.Go(FarmScene.Map);
        play.CopyTheHand(until: () => Farm.isOpen[2], patience: 12);
        play.Wait(12);
    }

    internal static void Close(int[] open, int money)
    {
        (Farm.isTutorialClear[0], Farm.money) = (true, money);
        for (int i = 0; i < Farm.isOpen.Count; i++) Farm.isOpen[i] = open.Contains(i);
    }
}

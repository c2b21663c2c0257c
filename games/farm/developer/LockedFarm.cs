using Shell;
namespace Lumipa.Farm;

/// <summary>A farm as it can only come from a record of earlier days: nearly every place is locked and has its price, and all lessons are still to come.</summary>
sealed class LockedFarm : DeveloperHelp
{
    static readonly int[] open = [TownPlace.Shop, TownPlace.Field];

    public override string Title => "Farm with locks and lessons";

    public override void Run()
    {
        FarmData.Instance.BeginAnew(new()
        {
            isOpen = [.. TownPlace.All.Select((_, area) => open.Contains(area))],
            isTutorialClear = [false, false, false], tutorialField = 0, contentsDeliveryTutorialClear = false,
        });
        SceneChange.To(FarmScene.Map);
    }
}

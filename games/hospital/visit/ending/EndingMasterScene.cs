namespace Lumipa.Hospital;

[Scene(GameData.Ending)]
public sealed class EndingMasterScene : SingletonMasterScene<EndingMasterScene>
{
    protected override IReadOnlyList<ActivityBase> activitySceneList => [new EndingActivity()];
}

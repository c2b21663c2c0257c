namespace Lumipa.Hospital;

[Scene(GameData.Reception)]
public sealed class ReceptionMasterScene : SingletonMasterScene<ReceptionMasterScene>
{
    protected override IReadOnlyList<ActivityBase> activitySceneList => [new ReceptionActivity()];
}

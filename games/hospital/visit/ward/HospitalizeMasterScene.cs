namespace Lumipa.Hospital;

[Scene(GameData.Hospitalize)]
public sealed class HospitalizeMasterScene : SingletonMasterScene<HospitalizeMasterScene>
{
    protected override IReadOnlyList<ActivityBase> activitySceneList => [new HospitalizeActivity()];
}

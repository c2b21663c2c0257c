namespace Lumipa.Hospital;

[Scene(GameData.Hospitalize)]
public sealed class HospitalizeMasterScene : SingletonMasterScene<HospitalizeMasterScene>
{
    protected override void Prepare() => PrepareFor(v => v.IsEmergency);

    protected override IReadOnlyList<ActivityBase> activitySceneList => [new HospitalizeActivity()];
}

namespace Lumipa.Hospital;

[Scene(HospitalData.Hospitalize)]
public sealed class WardScene : HospitalScene
{
    protected override IReadOnlyList<ActivityBase> Activities => [new HospitalizeActivity()];
}

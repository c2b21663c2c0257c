namespace Lumipa.Hospital;

[Scene(HospitalData.Reception)]
public sealed class ReceptionScene : HospitalScene
{
    protected override IReadOnlyList<ActivityBase> Activities => [new ReceptionActivity()];
}

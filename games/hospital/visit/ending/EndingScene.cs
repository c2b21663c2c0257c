namespace Lumipa.Hospital;

[Scene(HospitalData.Ending)]
public sealed class EndingScene : HospitalScene
{
    protected override IReadOnlyList<ActivityBase> Activities => [new EndingActivity()];
}

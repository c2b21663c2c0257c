namespace Lumipa.Hospital;

[Scene(HospitalData.Ending)]
public sealed class EndingScene : HospitalScene
{
    protected override string Music => "bgm_end";
    protected override IReadOnlyList<ActivityBase> Activities => [new EndingActivity()];
}

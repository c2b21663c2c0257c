namespace Lumipa.Hospital;

/// <summary>The leg is mended and wants to be trained: the dog runs on a treadmill, as fast as the child taps.</summary>
[Scene(HospitalData.Run)]
public sealed class RunScene : TreatmentScene
{
    protected override string Music => "bgm_rehabilitation";
    protected override IReadOnlyList<ActivityBase> Activities => [new RunActivity()];
}

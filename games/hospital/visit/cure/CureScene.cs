namespace Lumipa.Hospital;

[Scene(HospitalData.Cure)]
public sealed class CureScene : TreatmentScene
{
    protected override string Music => "bgm_contents";
    protected override IReadOnlyList<ActivityBase> Activities => [new CureActivity()];
}

/// <summary>The last part of many treatments: an injection and a plaster.</summary>
public sealed class CureActivity : TreatmentActivity
{
    protected override bool IsIll => false;
    protected override IReadOnlyList<TreatmentStep> Steps => [new InjectionCare()];
}

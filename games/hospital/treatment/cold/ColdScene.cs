namespace Lumipa.Hospital;

[Scene("_cold")]
public sealed class ColdScene : TreatmentScene
{
    protected override string Music => "bgm_cold";
    protected override IReadOnlyList<ActivityBase> Activities => [new ColdCareActivity(), new ColdBacteriaActivity()];
}

/// <summary>A dog that sneezes is measured, listened to, and its nose is made free.</summary>
public sealed class ColdCareActivity : TreatmentActivity
{
    protected override IReadOnlyList<TreatmentStep> Steps => [new ThermometerCare(), new StethoCare(), new MaskCare(), new NoseCare()];
}

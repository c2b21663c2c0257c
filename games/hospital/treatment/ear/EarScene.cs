namespace Lumipa.Hospital;

[Scene("_ear")]
public sealed class EarScene : TreatmentScene
{
    protected override string Music => "bgm_ear";
    protected override IReadOnlyList<ActivityBase> Activities => [new CleanEarActivity(), new EarBacteriaActivity(), new EarEndActivity()];
}

/// <summary>A dog with an itching ear: leaves, tufts, ticks and wax come out of it.</summary>
public sealed class CleanEarActivity : TreatmentActivity
{
    protected override IReadOnlyList<TreatmentStep> Steps => [new EarLeafCare(), new EarFurCare(), new TickCare(), new EarGelCare(), new EarCottonCare(), new OtoscopeCare()];
}

/// <summary>What the otoscope sees: the ear from inside.</summary>
public sealed class EarBacteriaActivity : TreatmentActivity
{
    public override bool CanAds => true;
    public override string Music => "bgm_ear_inside";
    protected override IReadOnlyList<TreatmentStep> Steps => [new EarBacteriaCare()];
}

/// <summary>The ear is well; an injection keeps it so.</summary>
public sealed class EarEndActivity : TreatmentActivity
{
    public override string Music => "bgm_ear";
    protected override IReadOnlyList<TreatmentStep> Steps => [new EarJoy(), new InjectionCare()];
}

namespace Lumipa.Hospital;

[Scene("_eye")]
public sealed class EyeScene : TreatmentScene
{
    protected override string Music => "bgm_eye";
    protected override IReadOnlyList<ActivityBase> Activities => [new EyeCleanPadActivity(), new InScopeActivity(), new EyeCleanActivity()];
}

/// <summary>A cat with sticky eyes: they are wiped, and a microscope looks into one of them.</summary>
public sealed class EyeCleanPadActivity : TreatmentActivity
{
    protected override IReadOnlyList<TreatmentStep> Steps => [new PadCare(), new ScopeCare()];
}

/// <summary>What the microscope sees: one eye, as large as the screen.</summary>
public sealed class InScopeActivity : TreatmentActivity
{
    internal const float Height = 7.2f;

    protected override TreatmentRoom RoomFor(Puppet patient) => new(new(EyeStep.Art + "big_eye") { Skin = patient.Skin, Height = Height })
    {
        Place = EyeStep.Art + "in_scope", Table = null, Seat = new(0, -Height / 2),
    };

    protected override IReadOnlyList<TreatmentStep> Steps => [new FocusCare(), new ForeignCare(), new InfectionCare(), new EyeVirusCare(), new EyeDropCare()];
}

/// <summary>The microscope leaves, pads soak up the tears, and an injection keeps the eyes well.</summary>
public sealed class EyeCleanActivity : TreatmentActivity
{
    public override bool CanAds => true;
    protected override IReadOnlyList<TreatmentStep> Steps => [new ScopeLeaves(), new TearCare(), new InjectionCare()];
}

namespace Lumipa.Hospital;

[Scene("_teeth")]
public sealed class TeethScene : TreatmentScene
{
    protected override string Music => "bgm_tooth";
    protected override bool CanAds => true;
    protected override IReadOnlyList<ActivityBase> Activities => [new TeethActivity()];
}

/// <summary>A cat with bad teeth opens its mouth wide. When all is clean, it laughs.</summary>
public sealed class TeethActivity : TreatmentActivity
{
    protected override TreatmentRoom RoomFor(Puppet patient) => new(patient) { Place = TeethStep.Art + "tooth_clinic", Table = null };

    protected override IReadOnlyList<TreatmentStep> Steps
    {
        get
        {
            var lamp = new ToothLamp();
            return [new OpenWide(lamp), new BreathCare(lamp), new TartarCare(lamp), new InsideCare(lamp), new RinseCare(lamp),
                new GumCare(lamp), new GermCare(lamp), new ToothBrushing(lamp), new BrightSmile(lamp)];
        }
    }
}

namespace Lumipa.Hospital;

[Scene("_skin")]
public sealed class SkinScene : TreatmentScene
{
    protected override string Music => "bgm_skin";
    protected override IReadOnlyList<ActivityBase> Activities => [new SkinActivity()];
}

/// <summary>A cat with dusty fur, a sore face, fleas and a wound is treated from head to paw.</summary>
public sealed class SkinActivity : TreatmentActivity
{
    protected override IReadOnlyList<TreatmentStep> Steps =>
        [new DustCare(), new CreamFace(), new FleaSearch(), new CatchFlea(), new FurCare(), new WoundCare(), new InjectionCare()];
}

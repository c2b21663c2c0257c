/*
 * A treatment scene with a single activity, the hospitalization, and its own music.
 */
namespace Lumipa.Hospital;

[Scene(HospitalData.Hospitalize)]
public sealed class WardScene : TreatmentScene
{
    protected override string Music => "bgm_drug";
    protected override IReadOnlyList<ActivityBase> Activities => [new HospitalizeActivity()];
}

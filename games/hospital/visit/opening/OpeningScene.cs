namespace Lumipa.Hospital;

[Scene(HospitalData.Opening)]
public sealed class OpeningScene : HospitalScene
{
    protected override void Prepare() => PrepareFor(v => !v.IsHotel);

    protected override IReadOnlyList<ActivityBase> Activities => [new OpeningActivity()];
}

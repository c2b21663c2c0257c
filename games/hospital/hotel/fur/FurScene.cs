namespace Lumipa.Hospital;

/// <summary>A rabbit has scratched itself sore. It is bandaged, stays in a quiet room with medicine and toys, and at last the pads come off.</summary>
[Scene("_fur")]
public sealed class FurScene : TreatmentScene
{
    internal const string Art = "hospital/hotel/fur/";

    protected override string Music => "bgm_fur_01";
    protected override IReadOnlyList<ActivityBase> Activities => [new FurActivity(), new FurHotelActivity(), new RemoveFurPadActivity()];
}

/// <summary>A collar against scratching, ointment on six sore places, and a pad on each.</summary>
public sealed class FurActivity : TreatmentActivity
{
    protected override IReadOnlyList<TreatmentStep> Steps
    {
        get
        {
            FurHurtPoint[] wounds = [.. FurHurtPoint.Places.Select(place => new FurHurtPoint(place))];
            return [new CollarCare(), new OintmentCare(wounds), new FurPadCare(wounds)];
        }
    }
}

/// <summary>A stay in a quiet room: furniture, medicine, and something to play with.</summary>
public sealed class FurHotelActivity : TreatmentActivity
{
    public override string Music => "bgm_fur_02";
    public override bool CanAds => true;
    protected override TreatmentRoom RoomFor(Puppet patient) => new GuestRoom(patient, "garden", FurScene.Art + "room");

    protected override IReadOnlyList<TreatmentStep> Steps =>
    [
        new RoomSettingBar("narr_vet_43", ("fur_4_diro_appear", "fur_4_diro_disappear", "fur_4_{0}_curious")),
        new DinnerCare("garden", FurScene.Art + "medicine", new()
        {
            Arrives = "fur_5_rabbit_appear", Thanks = "fur_4_{0}_joy", Welcome = "fur_4_particle", Sticks = "fur_6_pill_stick", Pours = "fur_6_pill_pour",
            Eats = "fur_5_{0}_eat", Full = "fur_7_{0}_joy_02", Stars = "fur_6_particle",
        }),
        new ScratcherCare(), new ToyRopeCare(),
    ];

    public override async Flow Play()
    {
        Node.Find<GuestRoom>()!.Patient.Slot("cone").Look = null;          // it does not scratch any more
        await base.Play();
    }
}

/// <summary>All is healed: the pads come off.</summary>
public sealed class RemoveFurPadActivity : TreatmentActivity
{
    public override string Music => "bgm_fur_03";
    protected override IReadOnlyList<TreatmentStep> Steps => [new PadRemoval()];
}

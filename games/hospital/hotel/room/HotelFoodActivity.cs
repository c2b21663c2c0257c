namespace Lumipa.Hospital;

/// <summary>The child furnishes the guest's room, and fills its bowl.</summary>
public sealed class HotelFoodActivity : TreatmentActivity
{
    static string Style => GuestRoom.StyleOf(Visit.animalKind);

    public override string Music => "bgm_hotel_02";
    protected override bool IsIll => false;
    protected override TreatmentRoom RoomFor(Puppet patient) => new GuestRoom(patient, Style);

    protected override IReadOnlyList<TreatmentStep> Steps =>
    [
        new RoomSettingBar("narr_vet_43_hotel", ("hotel_1_diro_appear", "hotel_1_diro_disappear", "hotel_1_{0}_curious")),
        new DinnerCare(Style, $"{GuestRoom.Art}food:{Style}", new()
        {
            Thanks = "hotel_1_{0}_joy", Welcome = "hotel_1_particle", Line = "narr_vet_45", Sticks = "hotel_2_feed_stick", Pours = "hotel_2_pour",
            Eats = "hotel_2_{0}_feed", Full = "hotel_2_{0}_joy", Stars = "hotel_2_particle",
        }),
    ];
}

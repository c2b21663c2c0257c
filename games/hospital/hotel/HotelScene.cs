namespace Lumipa.Hospital;

/// <summary>A guest who stays for the night: it finds its room furnished and its bowl filled, is bathed from its ears to its claws, and stroked to sleep.</summary>
[Scene(HospitalData.Hoteling)]
public sealed class HotelScene : TreatmentScene
{
    protected override string Music => "bgm_hotel_01";
    protected override IReadOnlyList<ActivityBase> Activities => [new HotelFoodActivity(), new HotelBathActivity(), new HotelCareActivity()];
}

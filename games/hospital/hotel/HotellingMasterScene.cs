namespace Lumipa.Hospital;

/// <summary>A guest who stays for the night: it finds its room furnished and its bowl filled, is bathed from its ears to its claws, and stroked to sleep.</summary>
[Scene(GameData.Hoteling)]
public sealed class HotellingMasterScene : TreatmentScene<HotellingMasterScene>
{
    protected override string Music => "bgm_hotel_01";
    protected override IReadOnlyList<ActivityBase> activitySceneList => [new HotelFoodActivity(), new HotelBathActivity(), new HotelCareActivity()];
}

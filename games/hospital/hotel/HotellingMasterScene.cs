namespace Lumipa.Hospital;

/// <summary>A guest who stays for the night: it is bathed from its ears to its claws, and stroked to sleep.</summary>
[Scene(GameData.Hoteling)]
public sealed class HotellingMasterScene : TreatmentScene<HotellingMasterScene>
{
    protected override string Music => "bgm_hotel_01";
    protected override IReadOnlyList<ActivityBase> activitySceneList => [new HotelBathActivity(), new HotelCareActivity()];
}

namespace Lumipa.Hospital;

public sealed record HospitalGame() : GamePack(1, HospitalData.Id, HospitalData.Intro, "hospital/button", "hospital/cover",
    new(Color.FromHex("#3FBFB5"), "cast/ui/heart"), Dress: "doctor")
{
    public override IReadOnlyList<CoverFriend> Friends =>
    [
        new("friend", "diro:doctor", "idle", -1.7f, -2.9f, 3.3f), new("friend_2", "nuva:doctor", "wave", 2.6f, -2.9f, 3.4f), new("friend_3", "cast/patients/persian:persian_white", "happy", 0.5f, -3.3f, 2.2f),
    ];
}

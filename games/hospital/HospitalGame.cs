namespace Lumipa.Hospital;

public sealed record HospitalGame() : GamePack(1, GameData.Id, GameData.Intro, "hospital/button", "hospital/cover",
    new(Color.FromHex("#3FBFB5"), "cast/ui/heart"), Dress: "doctor");

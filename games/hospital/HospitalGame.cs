namespace Lumipa.Hospital;

public sealed record HospitalGame() : GamePack(1, HospitalData.Id, HospitalData.Intro, "hospital/button",
    new(Color.FromHex("#3FBFB5"), "cast/ui/heart"), Dress: "doctor");

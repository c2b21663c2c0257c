namespace Lumipa.Dinosaur;

public sealed record DinosaurGame() : GamePack(5, "Fossaly", "00.Dinosaur_IntroScene", "dinosaur/button", "dinosaur/cover",
    new(Color.FromHex("#E0A458"), "cast/things/egg"))
{
    public override IReadOnlyList<CoverFriend> Friends =>
    [
        new("dino", "cast/dinosaurs/brachio", "happy", 2.9f, -1.3f, 3.6f),
    ];
}

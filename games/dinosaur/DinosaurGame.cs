namespace Lumipa.Dinosaur;

public sealed record DinosaurGame() : GamePack(5, "Fossaly", "00.Dinosaur_IntroScene", "dinosaur/button",
    new(Color.FromHex("#E0A458"), "cast/things/egg"));

namespace Lumipa.Dinosaur;

public sealed record DinosaurGame() : GamePack(5, "Fossaly", Road.Intro, "dinosaur/button",
    new(Color.FromHex("#E0A458"), "cast/things/egg"));

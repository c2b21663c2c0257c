/*
 * Supplies HeroWorld with a kind, two numbers and three stages: playzone, safari and ghosthouse,
 * in that order. The same six tile types are named anew in each, so what moves as LiveMove is a
 * jackbox, a lioncub or a ghostling. A tile type left out of one stage would have no name there.
 */
namespace Lumipa.Runner;

/// <summary>The third world: the play zone at noon, the safari in golden light, the haunted house at night.</summary>
public sealed record ThemeParkWorld() : HeroWorld(EMapKind.ThemePark, 4.3f, 10,
    new Stage("playzone", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "popcorn", [TileType.ObjectMove] = "bumper", [TileType.LiveMove] = "jackbox", [TileType.Big] = "swingride", [TileType.Top] = "bunting", [TileType.Bottom] = "trampoline",
    }) { Fans = ["pella", "vimmo", "piru"] },
    new Stage("safari", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "tortoise", [TileType.ObjectMove] = "monkeyball", [TileType.LiveMove] = "lioncub", [TileType.Big] = "giraffe", [TileType.Top] = "parrot", [TileType.Bottom] = "trunk",
    }) { Fans = ["zibo", "grib", "zett"] },
    new Stage("ghosthouse", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "pumpkin", [TileType.ObjectMove] = "barrel", [TileType.LiveMove] = "ghostling", [TileType.Big] = "mirror", [TileType.Top] = "lantern", [TileType.Bottom] = "trapdoor",
    }) { Fans = ["hoska", "ivko", "vimmo"] })
{
    // Angle, size and colors are replaced here; the other settings come from Drift.
    public override Emitter Air => Drift("confetti") with { Angle = (230, 280), Size = (0.4f, 0.6f), Colors = [Paint.Pink, Paint.Yellow, Paint.Teal] };
}

/*
 * Gives HeroWorld the data of a world: its kind, two numbers and the stages aisle, lab and cabin
 * in that order. The six tile types are the same in each stage and just their names differ, so a
 * Top tile is an arm, a claw or a helmet.
 */
namespace Lumipa.Runner;

/// <summary>The last world: the aisles of the ship, its laboratory in green light, and the cabins with the stars outside.</summary>
public sealed record SpaceWorld() : HeroWorld(EMapKind.Space, 5f, 20,
    new Stage("aisle", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "crate", [TileType.ObjectMove] = "cleaner", [TileType.LiveMove] = "alien", [TileType.Big] = "locker", [TileType.Top] = "arm", [TileType.Bottom] = "valve",
    }) { Fans = ["vimmo", "zibo", "piru"] },
    new Stage("lab", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "beaker", [TileType.ObjectMove] = "slime", [TileType.LiveMove] = "imp", [TileType.Big] = "tube", [TileType.Top] = "claw", [TileType.Bottom] = "foam",
    }) { Fans = ["zett", "kelvo", "pella"] },
    new Stage("cabin", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "pillow", [TileType.ObjectMove] = "trunkcase", [TileType.LiveMove] = "clockmouse", [TileType.Big] = "bunk", [TileType.Top] = "helmet", [TileType.Bottom] = "springbed",
    }) { Fans = ["hoska", "ivko", "grib"] })
{
    // Replaces the speed range alone; the other settings come from Drift.
    public override Emitter Air => Drift("sparkle") with { Speed = (0.1f, 0.4f) };
}

/*
 * Describes one world as plain data for HeroWorld: a kind, two numbers and three stages in a fixed
 * order. A stage gives six tile types their own names, so the FixJump tile is a heap in the
 * village and a log on the mountain.
 */
namespace Lumipa.Runner;

/// <summary>The fourth world: the village in the morning, the mountain in clear cold, the cave of blue ice.</summary>
public sealed record SnowLandWorld() : HeroWorld(EMapKind.SnowLand, 4.5f, 15,
    new Stage("village", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "heap", [TileType.ObjectMove] = "sledge", [TileType.LiveMove] = "snowman", [TileType.Big] = "fir", [TileType.Top] = "icicles", [TileType.Bottom] = "snowpuff",
    }) { Fans = ["kelvo", "pella", "hoska"] },
    new Stage("mountain", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "log", [TileType.ObjectMove] = "snowball", [TileType.LiveMove] = "goat", [TileType.Big] = "rock", [TileType.Top] = "branch", [TileType.Bottom] = "geyser",
    }) { Fans = ["nokk", "zibo", "ivko"] },
    new Stage("cave", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "icestump", [TileType.ObjectMove] = "penguin", [TileType.LiveMove] = "mole", [TileType.Big] = "icecolumn", [TileType.Top] = "icelamp", [TileType.Bottom] = "stalagmite",
    }) { Fans = ["vimmo", "grib", "zett"] })
{
    // Changes the angle alone; whatever else the emitter needs stays as Drift sets it up.
    public override Emitter Air => Drift("flake") with { Angle = (220, 260) };
}

/*
 * Describes the ocean as data for HeroWorld: three stages, each with a picture name for the same
 * six tile kinds and three fans. The order of the stages is the order in which they are handed to
 * the base.
 */
namespace Lumipa.Runner;

/// <summary>The second world: the resort at noon, the beach at sunset, and the deep sea with its rays of light.</summary>
public sealed record OceanWorld() : HeroWorld(EMapKind.Ocean, 4, 7,
    new Stage("resort", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "bucket", [TileType.ObjectMove] = "crab", [TileType.LiveMove] = "starfish", [TileType.Big] = "parasol", [TileType.Top] = "lamp", [TileType.Bottom] = "shower",
    }) { Fans = ["piru", "hoska", "pella"] },
    new Stage("beach", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "castle", [TileType.ObjectMove] = "beachball", [TileType.LiveMove] = "gull", [TileType.Big] = "boards", [TileType.Top] = "kite", [TileType.Bottom] = "spout",
    }) { Fans = ["grib", "zibo", "vimmo"] },
    new Stage("deepsea", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "shell", [TileType.ObjectMove] = "hermit", [TileType.LiveMove] = "clam", [TileType.Big] = "seaweed", [TileType.Top] = "jellyfish", [TileType.Bottom] = "bubbles",
    }) { Fans = ["kelvo", "vimmo", "grib"] })
{
    // Angles from 80 to 110 degrees let the bubbles rise, leaning a little to the left; the rest
    // stays as Drift sets it.
    public override Emitter Air => Drift("bubble") with { Angle = (80, 110) };
}

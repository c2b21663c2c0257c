/*
 * Describes the desert as data for HeroWorld: three stages, each giving a picture name to the same
 * six tile kinds and naming three fans. A tile kind left out of a stage would have no name there.
 */
namespace Lumipa.Runner;

/// <summary>The fifth world: the plain in white heat, the town in the evening, the ruins by torchlight.</summary>
public sealed record DesertWorld() : HeroWorld(EMapKind.Desert, 4.8f, 17,
    new Stage("plain", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "cactusflower", [TileType.ObjectMove] = "tumbleweed", [TileType.LiveMove] = "meerkat", [TileType.Big] = "tallcactus", [TileType.Top] = "nest", [TileType.Bottom] = "sandfountain",
    }) { Fans = ["zett", "piru", "grib"] },
    new Stage("town", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "jar", [TileType.ObjectMove] = "cart", [TileType.LiveMove] = "snake", [TileType.Big] = "carpets", [TileType.Top] = "cloth", [TileType.Bottom] = "camel",
    }) { Fans = ["nokk", "pella", "zibo"] },
    new Stage("ruins", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "stonehead", [TileType.ObjectMove] = "beetle", [TileType.LiveMove] = "mummyling", [TileType.Big] = "pillar", [TileType.Top] = "oillamp", [TileType.Bottom] = "hatch",
    }) { Fans = ["kelvo", "hoska", "ivko"] })
{
    // Angles around 180 degrees send the sand to the left, as in the boss's storm. What is not
    // named here stays as Drift sets it.
    public override Emitter Air => Drift("puff") with { Angle = (175, 190), Speed = (2, 4), Size = (0.4f, 0.9f), Colors = [Paint.Sand.Fade(0.6f)] };
}

/*
 * Describes the city as data: three stages, each with a name for six tile types and a list of
 * three fans. The order of the stages counts, because the ending takes both its scenery and its
 * cheering fans from Stages[0].
 */
namespace Lumipa.Runner;

/// <summary>The first world: the park in the morning, the market at noon, the centre in the evening.</summary>
public sealed record CityWorld() : HeroWorld(EMapKind.City, 3.8f, 5,
    new Stage("park", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "sprinkler", [TileType.ObjectMove] = "ball", [TileType.LiveMove] = "pigeon", [TileType.Big] = "balloondog", [TileType.Top] = "swing", [TileType.Bottom] = "fountain",
    }) { Fans = ["marro", "qern", "piru"] },
    new Stage("market", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "melon", [TileType.ObjectMove] = "barrel", [TileType.LiveMove] = "monkey", [TileType.Big] = "boxes", [TileType.Top] = "lantern", [TileType.Bottom] = "jackinthebox",
    }) { Fans = ["pella", "tovu", "brunk"] },
    new Stage("center", new Dictionary<TileType, string>
    {
        [TileType.FixJump] = "cone", [TileType.ObjectMove] = "suitcase", [TileType.LiveMove] = "robot", [TileType.Big] = "lamppost", [TileType.Top] = "sign", [TileType.Bottom] = "manhole",
    }) { Fans = ["hoska", "grib", "zibo"] })
{
    // Asks Drift again at each read, so nothing is kept between two reads.
    public override Emitter Air => Drift("leaf");
}

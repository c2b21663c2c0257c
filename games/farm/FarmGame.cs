/*
 * Declares the farm's pack by handing its data to the base record.
 */
namespace Lumipa.Farm;

public sealed record FarmGame() : GamePack(2, "Haymoor", FarmScene.Map, "farm/button",
    new(Color.FromHex("#7CC757"), "cast/things/carrot"));

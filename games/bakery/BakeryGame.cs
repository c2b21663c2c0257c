namespace Lumipa.Bakery;

public sealed record BakeryGame() : GamePack(3, "Bakery", BakeryNames.ShopScene, "bakery/button",
    new(Color.FromHex("#FF8FB0"), "cast/things/donut") { Friend = "cast/ui/loading_cake", FrameRate = 5 }, Dress: "chef");

namespace Lumipa.Bakery;

public sealed record BakeryGame() : GamePack(3, "Bakery", BakeryNames.ShopScene, "bakery/button", "bakery/cover",
    new(Color.FromHex("#FF8FB0"), "cast/things/donut") { Friend = "cast/ui/loading_cake", FrameRate = 5 }, Dress: "chef")
{
    public override IReadOnlyList<CoverFriend> Friends =>
    [
        new("friend", "hoska", "idle_3", -5.6f, -3.2f, 2.5f), new("friend_2", "ivko", "happy", -2.9f, -3.2f, 2.6f), new("friend_3", "vimmo", "jump", 1.6f, -3.2f, 2.7f),
    ];
}

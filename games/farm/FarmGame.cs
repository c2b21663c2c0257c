namespace Lumipa.Farm;

public sealed record FarmGame() : GamePack(2, "Haymoor", FarmScene.Map, "farm/button", "farm/cover",
    new(Color.FromHex("#7CC757"), "cast/things/carrot"))
{
    public override IReadOnlyList<CoverFriend> Friends =>
    [
        new("friend", "cast/farm/cow", "idle", -3.9f, -2.15f, 2), new("friend_2", "wumwum", "wave", -1.95f, -3, 2.3f), new("friend_3", "cast/farm/chicken", "idle", -0.65f, -3.3f, 1.3f),
    ];
}

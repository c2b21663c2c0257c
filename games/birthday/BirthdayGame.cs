namespace Lumipa.Birthday;

public sealed record BirthdayGame() : GamePack(4, "RurivozeViraz", "Birthday_ContentsSelect", "birthday/button", "birthday/cover",
    new(Color.FromHex("#FF9F45"), "cast/things/gift"), IsTimedOnAndOn: true)
{
    public override IReadOnlyList<CoverFriend> Friends =>
    [
        new("friend", "tovu", "clap", -4.5f, -2.7f, 3), new("friend_2", "wumwum", "dance", 3.05f, -2.8f, 3), new("friend_3", "bimo", "laugh", -3.1f, -2.8f, 3.1f),
        new("friend_4", "pella", "wave", 4.5f, -2.7f, 3), new("friend_5", "nuva:party", "happy", -1.65f, -2.6f, 3.2f), new("friend_6", "diro:party", "laugh", 1.6f, -2.6f, 3.1f),
    ];
}

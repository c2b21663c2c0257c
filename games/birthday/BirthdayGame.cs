namespace Lumipa.Birthday;

public sealed record BirthdayGame() : GamePack(4, "RurivozeViraz", "Birthday_ContentsSelect", "birthday/button",
    new(Color.FromHex("#FF9F45"), "cast/things/gift"), IsTimedOnAndOn: true);

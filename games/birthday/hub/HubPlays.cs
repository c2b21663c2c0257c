namespace Lumipa.Birthday;

/// <summary>How a child plays a birthday.</summary>
static class HubPlays
{
    /// <summary>From the home button through all presents and the party to the next birthday, by copying the little hand alone.</summary>
    [PlayThrough("birthday")]
    internal static void Birthday(Play play)
    {
        play.Go("3.Home");
        play.Tap(play.The<CustomUIButton>("RurivozeViraz"));
        play.UntilOpen("Birthday_ContentsSelect");
        UntilNext(play);
    }

    /// <summary>Only the party.</summary>
    [PlayThrough("party")]
    internal static void Party(Play play)
    {
        play.Go(PartyScene.Party);
        UntilNext(play);
    }

    static void UntilNext(Play play)
    {
        int now = PartyData.Instance.saveData.characterBirthday;
        play.CopyTheHand(until: () => PartyData.Instance.saveData.characterBirthday != now);
        play.Wait(4);
    }
}

namespace Lumipa.Birthday;

/// <summary>What developers can do in the party room with a tap: have a present done, or all of them, and choose who has a birthday. A second tap on him invites other friends.</summary>
static class HubHelpers
{
    const int Hearts = 10;

    static PartyData Birthday => PartyData.Instance;
    static PartyRecord Made => Birthday.saveData;

    public static IEnumerable<(Picture Look, Action Act)> All =>
    [
        ("cast/ui/button:back", () => Finish(1)), ("cast/ui/button:next", () => Finish(2)), ("cast/ui/button:yes", FinishAll),
        .. Enumerable.Range(0, Friend.Hosts).Select(host => (new Picture($"cast/people/{Friend.NameOf(host)}#head").Trimmed(), (Action)(() => Choose(host)))),
    ];

    /// <summary>What the friend on this side wishes for.</summary>
    static void Finish(int side)
    {
        if (Birthday.WishOf(side) is not { } present) return;
        Invent(present);
        Birthday.Finish(present, Hearts);
        OpenAnew();
    }

    static void FinishAll()
    {
        foreach (var (i, work) in Made.works.Index())
            if (Made.worksState[i] != 0)
            {
                Invent(Presents.All[work]);
                Made.worksState[i] = 0;
            }
        OpenAnew();
    }

    static void Invent(Present present) => present.Draw().Invent();

    static void Choose(int host)
    {
        int now = Made.characterBirthday;
        Made.characterBirthday = now + (host - now % Friend.Hosts + Friend.Hosts) % Friend.Hosts - 1;
        Birthday.ResetData();
        Birthday.CheckCharacterData();
        OpenAnew();
    }

    static void OpenAnew() => SceneChange.To("Birthday_ContentsSelect");
}

namespace Lumipa.Birthday;

/// <summary>What developers can do in the party room with a tap: have a present done, or all of them, get hearts, see a photo arrive in the album, invite somebody else in the place of a friend, and choose who has a birthday.</summary>
static class PartyHelpers
{
    const int Hearts = 10, ManyHearts = 100;

    static PartyData Birthday => PartyData.Instance;
    static PartyRecord Made => Birthday.saveData;

    public static IEnumerable<(Picture Look, Action Act)> All =>
    [
        ("cast/ui/button:back", () => Finish(1)), ("cast/ui/button:next", () => Finish(2)), ("cast/ui/button:yes", FinishAll),
        ("cast/ui/heart:red", GetHearts), ("cast/ui/button:camera", () => Scenes.Current!.Run(TakePhoto())),
        .. Made.characterFriends.Select((friend, place) => (Head(friend), (Action)(() => InviteOther(place)))),
        .. Enumerable.Range(0, Friend.Hosts).Select(host => (Head(host), (Action)(() => Choose(host)))),
    ];

    static Picture Head(int friend) => new Picture($"cast/people/{Friend.NameOf(friend)}#head").Trimmed();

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

    static void GetHearts()
    {
        Made.heart = Math.Min(PartyRecord.MostHearts, Made.heart + ManyHearts);
        OpenAnew();
    }

    static void InviteOther(int place)
    {
        var friends = Made.characterFriends;
        friends[place] = Enumerable.Range(1, Friend.Count).Select(i => (friends[place] + i) % Friend.Count).FirstOrDefault(friend => Birthday.CanCome(friend, place), friends[place]);
        OpenAnew();
    }

    static async Flow TakePhoto()
    {
        await Photos.Instance.Take(Vector2.Zero, View.BaseHeight);
        Made.newPicture = true;
        SceneChange.To("Birthday_Album");
    }

    static void OpenAnew() => SceneChange.To("Birthday_ContentsSelect");
}

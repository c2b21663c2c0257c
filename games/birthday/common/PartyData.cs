namespace Lumipa.Birthday;

/// <summary>The record of all birthdays, the one that is on now, and what its scenes tell each other while the game runs.</summary>
public sealed class PartyData
{
    const string Key = "BirthdaySaveData";
    const int Guests = 4;

    public static PartyData Instance => Game.Current.Service<PartyData>();

    readonly SavedRecord<PartyRecord> record = new(Key, () => new(), found => found.Mended());

    /// <summary>Kept by itself: whatever a frame does to it is saved at its end.</summary>
    public PartyRecord saveData => record.Value;

    // ---- for as long as the game runs

    /// <summary>The present that has just been finished, and the side of the friend who wished for it; -1 for none.</summary>
    public int CLEAR_STAGE = -1, CLEAR_POSITION = -1;

    /// <summary>The party photo is being decorated: its birthday is not over yet.</summary>
    public bool FROM_DECO;

    /// <summary>The party room has not been opened since the program was started.</summary>
    public bool IS_FIRST_PLAY = true;

    // ---- the birthday that is on

    /// <summary>Who has a birthday.</summary>
    public int Host => saveData.characterBirthday % Friend.Hosts;

    /// <summary>Every present of it is done.</summary>
    public bool IsClear => saveData.worksState.TrueForAll(state => state == 0);

    public bool IsDone(Present present) => saveData.works.IndexOf(present.Number) is >= 0 and var i && saveData.worksState[i] == 0;

    /// <summary>The next birthday begins after a party. One that is not over goes on when the program is started again; whose it is is told once more.</summary>
    public void CheckReset()
    {
        if (!FROM_DECO && (saveData.resetPlayed || saveData.works.Count == 0)) ResetData();
        else if (IS_FIRST_PLAY) saveData.calendarShow = false;
        IS_FIRST_PLAY = false;
        CheckCharacterData();
    }

    /// <summary>The next one has a birthday. What was made stays in the record until it is made again.</summary>
    public void ResetData()
    {
        FROM_DECO = saveData.resetPlayed = saveData.calendarShow = false;
        saveData.characterBirthday = Math.Max(0, saveData.characterBirthday + 1);        // after the last number comes the first
        foreach (var list in (List<int>[])[saveData.characterFriends, saveData.works, saveData.worksState]) list.Clear();
    }

    /// <summary>Invites friends and thinks of presents, unless that has happened already. What belongs on the birthday child comes last.</summary>
    public void CheckCharacterData()
    {
        SetCharacterBirthdayLeft();
        if (saveData.works.Count > 0) return;
        var presents = Presents.For(saveData.characterBirthday).ToList();
        Dice.Shuffle(presents);
        saveData.works = [.. presents.OrderBy(p => p == Presents.Clothes).Select(p => p.Number)];
        saveData.worksState = [.. saveData.works.Select(_ => -1)];
    }

    /// <summary>Invites friends until there are enough.</summary>
    public void SetCharacterBirthdayLeft()
    {
        var friends = saveData.characterFriends;
        if (friends.Count == 0 && saveData.characterBirthday == 0) friends.AddRange([Friend.Diro, Friend.Wumwum]);
        while (friends.Count < Guests)
        {
            int friend = Dice.Roll(friends.Count < 2 ? Friend.Hosts : Friend.Count);
            if (CanCome(friend, friends.Count)) friends.Add(friend);
        }
    }

    /// <summary>Who has the first two places has a birthday himself one day; the last two of all only know nuva and diro.</summary>
    public bool CanCome(int friend, int place) => friend != Host && !saveData.characterFriends.Contains(friend)
        && (place >= 2 || friend < Friend.Hosts) && (friend is not (Friend.Pella or Friend.Vimmo) || Host is Friend.Nuva or Friend.Diro);

    /// <summary>What the friend on this side would like to give: what he has in mind already, else the next that nobody thought of.</summary>
    public Present? WishOf(int side)
    {
        int i = saveData.worksState.IndexOf(side);
        if (i < 0 && (i = saveData.worksState.IndexOf(-1)) >= 0) saveData.worksState[i] = side;
        return i < 0 ? null : Presents.All[saveData.works[i]];
    }

    /// <summary>The friend who wishes for a present; nuva if nobody does.</summary>
    public int FriendWith(Present wish) => saveData.works.IndexOf(wish.Number) is >= 0 and var i && saveData.worksState[i] is > 0 and var side ? saveData.characterFriends[side - 1] : Friend.Nuva;

    /// <summary>A present is done, and worth so many hearts; the party room shows how it arrives.</summary>
    public void Finish(Present present, int hearts = 0)
    {
        saveData.heart = Math.Min(PartyRecord.MostHearts, saveData.heart + hearts);
        CLEAR_STAGE = present.Number;
        if (saveData.works.IndexOf(present.Number) is >= 0 and var i) (CLEAR_POSITION, saveData.worksState[i]) = (saveData.worksState[i], 0);
    }

    /// <summary>A photo has been taken; the album holds no more than its last ones.</summary>
    public void AddNewPictureData()
    {
        saveData.albumDatas.Add(new());
        if (saveData.albumDatas.Count > PartyRecord.MostPhotos) saveData.albumDatas.RemoveAt(0);
    }
}

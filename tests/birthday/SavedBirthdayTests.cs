namespace Lumipa.Birthday.Tests;

public class SavedBirthdayTests
{
    static PartyRecord Read(string text)
    {
        Saved.Set("BirthdaySaveData", text);
        return PartyData.Instance.saveData;
    }

    [Fact]
    public void Five_children_take_turns_and_every_second_time_there_are_other_presents()
    {
        using var play = Play.Start();
        for (int counter = 10; counter < 20; counter++)
        {
            Birthday.ResetData();
            Birthday.CheckCharacterData();
            var (made, host) = (Birthday.saveData, Birthday.Host);
            Assert.Equal((counter, counter % 5), (made.characterBirthday, host));
            Assert.Equal(counter % 2 == 0 ? [0, 1, 2, 4, 6, 8] : [0, 1, 3, 5, 7, 8], Presents.For(counter).Select(p => p.Number).Order());
            Assert.Equal(Presents.Clothes.Number, made.works[^1]);
            Assert.Equal(4, made.characterFriends.Append(host).Distinct().Count() - 1);
            Assert.All(made.characterFriends.Take(2), friend => Assert.True(friend < Friend.Hosts));
            Assert.True(host is 0 or 4 || !made.characterFriends.Any(f => f is Friend.Pella or Friend.Vimmo));
        }
    }

    /// <summary>Otherwise whoever plays a little each day would never see a party, and after one only every second birthday.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(2)]
    [InlineData(0)]
    public void A_birthday_that_has_begun_goes_on_at_the_next_start(int state)
    {
        using var play = Play.Start();
        Birthday.CheckReset();
        Birthday.ResetData();                   // a party, and the next birthday has begun
        Birthday.CheckCharacterData();
        (Birthday.saveData.worksState[0], Birthday.saveData.calendarShow) = (state, true);
        Birthday.IS_FIRST_PLAY = true;
        Birthday.CheckReset();
        Assert.Equal((11, false, state), (Birthday.saveData.characterBirthday, Birthday.saveData.calendarShow, Birthday.saveData.worksState[0]));
    }

    static PartyData Birthday => PartyData.Instance;

    [Theory]
    [InlineData("{\"heart\":12,\"works\":\"oops\"}")]
    [InlineData("{\"heart\":12,\"works\":[0,8],\"worksState\":[5]}")]
    [InlineData("{\"heart\":12,\"contentsSelectBought\":[],\"characterFriends\":[9,9]}")]
    [InlineData("{\"heart\":12,\"pizzaToppingDatas\":[null],\"albumDatas\":[{\"stickerDatas\":[null]}]}")]
    [InlineData("{\"heart\":12,\"works\":[8],\"worksState\":[0]}")]         // no party goes without a cake
    public void Damage_costs_only_what_is_damaged(string text)
    {
        using var play = Play.Start();
        var made = Read(text);
        Assert.Equal((12, 54, 0), (made.heart, made.contentsSelectBought.Count, made.works.Count));
        Assert.Equal(6, made.contentsSelectBought.Count(b => b));
        Assert.DoesNotContain(null, made.pizzaToppingDatas.Concat(made.albumDatas.SelectMany(a => a.stickerDatas)));
    }

    [Fact]
    public void What_is_written_is_read_again_under_its_own_names()
    {
        using var play = Play.Start();
        var made = Birthday.saveData;
        made.hatStickers.Add(new() { index = 3, localPosition = new Vector2(0.5f, 1) });
        string text = SavedJson.Write(made);
        Assert.StartsWith("{\"resetPlayed\":false,\"firstTutorialShow\":false,\"calendarShow\":false,\"characterBirthday\":9,\"characterFriends\":[]", text);
        Assert.Contains("\"hatStickers\":[{\"index\":3,\"localPosition\":{\"x\":0.5,\"y\":1.0,\"z\":0.0}}]", text);
        Assert.Equal(text, SavedJson.Write(SavedJson.Read<PartyRecord>(text)!));
    }
}

namespace Lumipa.Birthday.Tests;

public class PartyTests
{
    static PartyData Birthday => PartyData.Instance;

    [Fact]
    public void A_child_that_only_copies_the_hand_gives_a_whole_birthday_and_meets_the_next_child()
    {
        using var play = Play.Start();
        HubPlays.Birthday(play);
        Assert.Equal((11, 1), (Birthday.saveData.characterBirthday, Birthday.Host));
        Assert.Single(Birthday.saveData.albumDatas);
        Assert.All(Birthday.saveData.worksState, state => Assert.Equal(-1, state));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(13)]
    public void A_clumsy_one_makes_all_presents_and_gets_through_the_party_too(int birthday)
    {
        using var play = Play.Start();
        play.MostMinutes = 60;
        Birthday.saveData.characterBirthday = birthday - 1;
        play.Game.Scenes.Open("Birthday_ContentsSelect");
        play.CopyTheHand(until: () => Birthday.saveData.characterBirthday == birthday + 1, clumsy: 0.4f);
    }

    [Fact]
    public void A_tap_on_a_friend_opens_the_workroom_of_his_idea()
    {
        using var play = Play.Start();
        Birthday.CheckReset();
        Birthday.saveData.firstTutorialShow = Birthday.saveData.calendarShow = true;
        Birthday.saveData.works = [Presents.Letter.Number, Presents.Cake.Number];
        Birthday.saveData.worksState = [-1, -1];
        play.Game.Scenes.Open("Birthday_ContentsSelect");
        play.Until(() => play.Every<Wish>().Count() == 2 && play.Every<Wish>().All(w => w.IsOpen));
        var wishes = play.Every<Wish>().ToArray();
        play.Tap(wishes[0].Friend);
        play.UntilOpen(wishes[0].Present!.Workrooms[0]);
    }

    [Fact]
    public void Whoever_would_rather_decorate_ends_the_quarrel()
    {
        using var play = Play.Start();
        Birthday.CheckReset();
        Birthday.saveData.firstTutorialShow = true;
        play.Game.Scenes.Open("Birthday_ContentsSelect");
        play.Until(() => play.Every<Wish>().Any());
        Node[] friends = [.. play.Every<Wish>().Select(w => w.Friend.Node)];
        Vector2[] Places() => [.. friends.Select(f => f.Position)];
        var homes = Places();
        play.Until(() => play.Every<Wish>().All(w => w.IsOpen) && !Places().Intersect(homes).Any(), "both are in the middle");
        play.Tap(play.The<PartyMenu>().Decorate.WorldPosition);
        play.Wait(1);
        Assert.Equal(homes, Places());
        play.Wait(5);
        Assert.Equal(homes, Places());
    }

    [Fact]
    public void Whatever_developers_do_in_the_party_room_the_birthday_goes_on()
    {
        using var play = Play.Open("Birthday_ContentsSelect", new() { IsDeveloper = true });
        Birthday.saveData.firstTutorialShow = Birthday.saveData.rewardTutorialShow = true;
        for (int i = 0; i < PartyHelpers.All.Count(); i++)
        {
            PartyHelpers.All.ElementAt(i).Act();
            play.Wait(3);
        }
        Assert.Equal(4, Birthday.saveData.characterFriends.Where(friend => friend != Birthday.Host).Distinct().Count());
        play.Until(() => play.Every<Wish>().Any(w => w.IsOpen), "the friends wish for something");
    }

    /// <summary>What every workroom ends with.</summary>
    [Fact]
    public void A_finished_present_arrives_once_and_stands_on_the_table_from_then_on()
    {
        using var play = Play.Start();
        Birthday.CheckReset();
        Birthday.saveData.firstTutorialShow = Birthday.saveData.calendarShow = true;
        var present = Birthday.WishOf(1)!;
        Birthday.Finish(present);
        play.Game.Scenes.Open("Birthday_ContentsSelect");
        play.Until(() => Birthday.CLEAR_STAGE < 0);
        play.Until(() => play.The<Wish>().Present is not null);
        Assert.NotSame(present, play.The<Wish>().Present);
        play.Game.Scenes.Open("Birthday_ContentsSelect");
        play.Wait(1);
        Assert.IsType(present.Draw().GetType(), Assert.Single(play.Every<DoneItem>()));
    }

    [Fact]
    public void A_disc_that_takes_no_photo_costs_the_photo_and_nothing_else()
    {
        string folder = Directory.CreateTempSubdirectory("birthday").FullName;
        try
        {
            File.WriteAllText(Path.Combine(folder, "sketchbook"), "no folder can be made here");
            using var play = Play.Open(PartyScene.Party, new() { DataFolder = folder });
            int now = Birthday.saveData.characterBirthday;
            play.CopyTheHand(until: () => PopupManager.Instance.ActiveCount > 0);
            play.Wait(20);
            Assert.Equal(now, Birthday.saveData.characterBirthday);         // all wait until it has been read
            play.Tap(play.The<WideButton>());
            play.CopyTheHand(until: () => Birthday.saveData.characterBirthday != now);
            Assert.Empty(Birthday.saveData.albumDatas);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    [Fact]
    public void Whoever_goes_home_in_the_middle_of_the_dance_finds_the_party_again()
    {
        using var play = Play.Open(PartyScene.Party);
        int now = Birthday.saveData.characterBirthday;
        play.The<Balloon>();
        play.Tap(play.The<CustomUIButton>("home"));
        play.UntilOpen("3.Home");
        play.Game.Scenes.Open("Birthday_ContentsSelect");
        play.The<Balloon>();
        Assert.Equal(now, Birthday.saveData.characterBirthday);
    }

    /// <summary>The first present brings hearts; the lesson ends with the board, whether something was bought or not.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_has_decorated_finds_the_same_wishes_again(bool buys)
    {
        using var play = Play.Start();
        Birthday.CheckReset();
        var made = Birthday.saveData;
        made.firstTutorialShow = made.calendarShow = true;
        made.heart = 5;
        string[] wishes = [Birthday.WishOf(1)!.Name, Birthday.WishOf(2)!.Name];
        play.Game.Scenes.Open("Birthday_ContentsSelect");
        play.Tap(play.The<CustomUIButton>("paint"));
        if (buys) play.CopyTheHand(until: () => made.heart < 5);
        play.Tap(play.The<CustomUIButton>("yes"));
        play.Until(() => play.Every<Wish>().Count(w => w.IsOpen) == 2, "the friends wish again");
        Assert.Equal(wishes, play.Every<Wish>().Select(w => w.Present!.Name));
        Assert.Equal((buys ? 2 : 5, buys ? 7 : 6), (made.heart, made.contentsSelectBought.Count(b => b)));
    }

    [Fact]
    public void While_the_room_is_decorated_things_that_laugh_at_a_tap_are_chosen_by_it()
    {
        using var play = Play.Start();
        Birthday.CheckReset();
        var made = Birthday.saveData;
        made.firstTutorialShow = made.calendarShow = made.rewardTutorialShow = true;
        play.Game.Scenes.Open("Birthday_ContentsSelect");
        play.Tap(play.The<CustomUIButton>("paint"));
        play.The<CustomUIButton>("yes");
        foreach (var (part, place) in new[] { (3, new Vector2(5.5f, -1.2f)), (4, new Vector2(-5.7f, 0.4f)) })
        {
            play.Tap(place * play.The<PartyRoom>().Node.WorldScale);
            play.Wait(1);
            Assert.Equal(part, play.The<Decorating>().Part);
        }
    }
}

namespace Lumipa.Birthday.Tests;

public class PhotoTests
{
    static PartyRecord Made => PartyData.Instance.saveData;

    [Theory, ClassData(typeof(Hands))]
    public void Whoever_copies_the_hand_misses_or_only_taps_adorns_the_photo_and_the_next_birthday_begins(float clumsy, bool onlyTaps)
    {
        using var play = Play.Open("Birthday_DecoPicture");
        int birthday = Made.characterBirthday;
        play.CopyTheHand(until: () => play.Every<Wish>().Any(), clumsy, onlyTaps: onlyTaps);
        var photo = Made.albumDatas.Single();
        Assert.True(photo.frameIndex >= 0 && photo.tapeIndex >= 0 && photo.stickerDatas.Count > 0);
        Assert.Equal(5, play.The<People>().All.Count);                  // the guests are still there to say goodbye
        play.Until(() => Made.characterBirthday == birthday + 1, "the next birthday");
    }

    [Fact]
    public void Who_leaves_after_the_frame_finds_it_in_the_album()
    {
        using var play = Play.Open("Birthday_DecoPicture");
        play.CopyTheHand(until: () => Made.albumDatas is [{ frameIndex: >= 0 }]);
        int frame = Made.albumDatas[0].frameIndex;
        play.Tap(play.The<CustomUIButton>("back"));
        play.UntilOpen("Birthday_ContentsSelect");
        Assert.Equal((frame, -1), (Made.albumDatas.Single().frameIndex, Made.albumDatas[0].tapeIndex));
    }

    [Fact]
    public void The_fiftieth_sticker_is_the_last()
    {
        using var play = Play.Open("Birthday_DecoPicture");
        play.CopyTheHand(until: () => Made.albumDatas is [{ frameIndex: >= 0 }]);
        var stickers = play.The<PartyPhoto>().Stickers;
        stickers.All = Enumerable.Repeat(new Topping(0, Vector2.Zero), PartyStickers.Most - 1);
        play.CopyTheHand(until: () => Made.albumDatas[0].stickerDatas.Count > 0);
        Assert.Equal(PartyStickers.Most, Made.albumDatas[0].stickerDatas.Count);
    }

    [Fact]
    public void Without_any_photo_it_leads_back_to_the_party()
    {
        using var play = Play.Start();
        Made.firstTutorialShow = true;
        play.Game.Scenes.Open("Birthday_ContentsSelect");
        play.UntilOpen("Birthday_ContentsSelect");
        play.Game.Scenes.Open("Birthday_DecoPicture");
        play.Wait(0.1f);
        play.UntilOpen("Birthday_ContentsSelect");
    }
}

namespace Lumipa.Birthday.Tests;

public class AlbumTests
{
    static List<AlbumData> Entries => PartyData.Instance.saveData.albumDatas;

    /// <summary>An album with so many photos; each entry is marked with the number of its photo.</summary>
    static Play Open(int photos, string? folder = null, Action? before = null, string scene = "Birthday_Album")
    {
        var play = Play.Start(new() { DataFolder = folder });
        Await(play, () => Photos.Instance.Pretend(photos));
        foreach (var (i, entry) in Entries.Index()) entry.frameIndex = i;
        before?.Invoke();
        play.Game.Scenes.Open(scene);
        play.UntilOpen(scene);
        play.Wait(1.5f);
        return play;
    }

    static void Await(Play play, Func<Flow> flow)
    {
        var camera = new Circle(1);
        play.Game.Root.Add(new Node("camera") { camera });
        play.Wait(0.1f);
        var taking = camera.Run(flow());
        play.Until(() => taking.IsEnded);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0)]
    [InlineData(2, 0)]
    [InlineData(3, 1)]
    [InlineData(16, 7)]
    [InlineData(20, 9)]
    public void It_opens_at_the_newest_photos_and_turns_back_to_the_first(int count, int spread)
    {
        using var play = Open(count);
        var book = play.The<Book>();
        Assert.Equal((spread, false), (book.Spread, book.HasNext));
        for (int i = spread; i > 0; i--)
        {
            play.Press(new Vector2(-4, -0.7f));
            play.Move(new(4.5f, -0.7f), 0.3f);
            play.Release();
            play.Wait(0.7f);
        }
        Assert.Equal((0, false, count > 2), (book.Spread, book.HasPrevious, book.HasNext));
    }

    [Fact]
    public void What_was_thrown_away_can_be_taken_out_of_the_bin_until_the_album_is_left_and_then_goes_with_its_entry()
    {
        using var play = Open(5);
        for (int i = 0; i < 3; i++) ThrowAway(play, -2.6f);         // the fifth lies alone, then the third beside the fourth, then the first beside the second
        play.Tap(play.The<CustomUIButton>("birthday/album/bin:full"));
        play.Wait(0.5f);
        Leave(play);
        Assert.Equal([0, 1, 3], Entries.Select(e => e.frameIndex));
    }

    [Fact]
    public void Of_the_four_photos_in_the_plain_book_the_touched_one_is_thrown_away()
    {
        using var play = Open(4, scene: AlbumScene.Plain);
        play.Wait(3);                       // the newest shows itself first
        ThrowAway(play, -2.3f, -1.9f);
        Leave(play);
        Assert.Equal([0, 2, 3], Entries.Select(e => e.frameIndex));
    }

    [Fact]
    public void A_new_photo_comes_out_of_its_page_once_and_goes_back_by_itself()
    {
        using var play = Open(3, before: () => PartyData.Instance.saveData.newPicture = true);
        bool IsOut() => play.The<PhotoView>().Node.Children.Any(c => c.Name == "photo");
        Assert.True(IsOut());
        play.Until(() => !IsOut(), "it goes back");
        Leave(play);
        Assert.False(PartyData.Instance.saveData.newPicture);
    }

    [Fact]
    public void Whoever_holds_the_bin_and_taps_on_it_once_more_can_go_on()
    {
        using var play = Open(3);
        ThrowAway(play, -2.6f);
        play.Press(play.The<CustomUIButton>("birthday/album/bin:full"));
        play.Wait(1.2f);
        play.Release();
        play.Wait(0.1f);
        play.Tap(Pointer.Position);
        play.Wait(1);
        Assert.Empty(play.Every<CustomUIButton>("birthday/album/bin:full"));
        ThrowAway(play, -2.6f);
    }

    [Fact]
    public void A_photo_that_is_taken_out_of_the_bin_is_seen_also_if_a_leaf_is_still_turning()
    {
        using var play = Open(5);
        ThrowAway(play, -2.6f);
        play.Tap(play.The<CustomUIButton>("birthday/album/arrow"));
        play.Tap(play.The<CustomUIButton>("birthday/album/bin:full"));
        play.Wait(2);
        Assert.Equal(2, play.The<Book>().Spread);
    }

    static void ThrowAway(Play play, float x, float y = -0.7f)
    {
        play.Tap(new Vector2(x, y));
        play.Tap(play.The<CustomUIButton>("birthday/album/bin"));
        play.Wait(1.5f);
    }

    static void Leave(Play play)
    {
        play.Tap(play.The<CustomUIButton>("back"));
        play.UntilOpen("Birthday_ContentsSelect");
    }

    [Fact]
    public void A_file_that_is_no_photo_is_passed_over_and_the_others_keep_their_entries()
    {
        string folder = Directory.CreateTempSubdirectory("album").FullName;
        try
        {
            using var play = Open(3, folder, () => File.WriteAllText(Directory.GetFiles(Path.Combine(folder, "sketchbook", "birthday")).Order().ElementAt(1), "not a picture"));
            ThrowAway(play, 2.6f);
            Leave(play);
            Assert.Equal([0, 1], Entries.Select(e => e.frameIndex));
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>A parent has put older pictures there, and the computer has lost the time.</summary>
    [Fact]
    public void A_new_photo_costs_only_the_oldest_and_all_others_keep_what_adorns_them()
    {
        string folder = Directory.CreateTempSubdirectory("album").FullName;
        try
        {
            string album = Path.Combine(folder, "sketchbook", "birthday");
            using (Open(20, folder, () => { foreach (string name in new[] { "a.png", "b.jpg" }) File.Copy(Directory.GetFiles(album)[0], Path.Combine(album, name)); })) { }
            using var play = Play.Start(new() { DataFolder = folder, Began = new(2020, 1, 1) });
            List<Photo> photos = [];
            Await(play, () => Photos.Instance.Pretend(1));
            Await(play, async () => photos = await Photos.Instance.All());
            Assert.Equal([-1, .. Enumerable.Range(0, 20), -1], photos.Select(p => p.Data.frameIndex));
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}

namespace Lumipa.Birthday.Tests;

public class AlbumTests
{
    static List<AlbumData> Entries => PartyData.Instance.saveData.albumDatas;

    /// <summary>An album with so many photos; each entry is marked with the number of its photo.</summary>
    static Play Open(int photos, string? folder = null, Action? before = null)
    {
        var play = Play.Start(new() { DataFolder = folder });
        var camera = new Circle(1);
        play.Game.Root.Add(new Node("camera") { camera });
        play.Wait(0.1f);
        var taking = camera.Run(Photos.Instance.Pretend(photos));
        play.Until(() => taking.IsEnded);
        foreach (var (i, entry) in Entries.Index()) entry.frameIndex = i;
        before?.Invoke();
        play.Game.Scenes.Open("Birthday_Album");
        play.UntilOpen("Birthday_Album");
        play.Wait(1.5f);
        return play;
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
    public void A_photo_that_is_thrown_away_takes_its_own_entry_along()
    {
        using var play = Open(5);
        play.Tap(new Vector2(-2.6f, -0.7f));                        // the fifth lies alone
        play.Tap(play.The<CustomUIButton>("birthday/album/bin"));
        play.Wait(1.5f);
        Assert.Equal([0, 1, 2, 3], Entries.Select(e => e.frameIndex));
        play.Tap(new Vector2(-2.6f, -0.7f));
        play.Tap(play.The<CustomUIButton>("birthday/album/bin"));
        play.Wait(1.5f);
        Assert.Equal([0, 1, 3], Entries.Select(e => e.frameIndex));
    }

    [Fact]
    public void A_file_that_is_no_photo_is_passed_over_and_the_others_keep_their_entries()
    {
        string folder = Directory.CreateTempSubdirectory("album").FullName;
        try
        {
            using var play = Open(3, folder, () => File.WriteAllText(Directory.GetFiles(Path.Combine(folder, "sketchbook", "birthday")).Order().ElementAt(1), "not a picture"));
            play.Tap(new Vector2(2.6f, -0.7f));
            play.Tap(play.The<CustomUIButton>("birthday/album/bin"));
            play.Wait(1.5f);
            Assert.Equal([0, 1], Entries.Select(e => e.frameIndex));
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}

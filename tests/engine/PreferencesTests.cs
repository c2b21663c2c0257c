namespace Toybox.Tests;

public sealed class PreferencesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("toybox").FullName;
    public void Dispose() => Directory.Delete(folder, recursive: true);

    sealed class LastWord : Component { protected override void OnDestroy() => Saved.Set("last", "bye"); }

    [Fact]
    public void Values_outlive_the_game_and_a_damaged_file_keeps_what_can_be_read()
    {
        using (var game = new Game(new() { DataFolder = folder }))
        {
            game.Root.Add(new Node { new LastWord() });
            Saved.Set("coins", 7);
            Saved.Set("share", 0.1f);
            Saved.Set("name", "Mia \"die Große\"\n");
        }
        using (var game = new Game(new() { DataFolder = folder }))
            Assert.Equal((7, 0.1f, "Mia \"die Große\"\n", "bye", 5), (Saved.Get("coins", 0), Saved.Get("share", 0f), Saved.Get("name"), Saved.Get("last"), Saved.Get("none", 5)));

        string file = Path.Combine(folder, "saved.json");
        File.WriteAllText(file, File.ReadAllText(file).Replace("\"share\":", "\"sha"));
        using (var game = new Game(new() { DataFolder = folder }))
            Assert.Equal((7, 1f), (Saved.Get("coins", 0), Saved.Get("share", 1f)));
        Assert.Single(Directory.GetFiles(folder, "*.damaged*"));
    }

    [Theory]
    [InlineData("left empty by a power cut")]
    [InlineData("held by another program")]
    public void When_the_file_cannot_be_read_the_one_before_counts(string why)
    {
        foreach (int coins in new[] { 1, 2, 3 })
            using (var game = new Game(new() { DataFolder = folder })) Saved.Set("coins", coins);
        string file = Path.Combine(folder, "saved.json");
        if (why.StartsWith("left")) File.WriteAllText(file, "");
        using (why.StartsWith("held") ? new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None) : null)
        using (var game = new Game(new() { DataFolder = folder, Write = _ => { } })) Assert.Equal(2, Saved.Get("coins", 0));
        using (var game = new Game(new() { DataFolder = folder })) Assert.Equal(2, Saved.Get("coins", 0));
    }

    [Fact]
    public void A_folder_belongs_to_one_copy_of_the_program()
    {
        using (var mine = new DataFolder(folder))
        {
            Assert.Equal(folder, mine.Path);
            Assert.Throws<FolderTakenException>(() => new DataFolder(folder));
        }
        using (var next = new DataFolder(folder)) Assert.Equal(folder, next.Path);
        File.WriteAllText(Path.Combine(folder, "no folder"), "");
        using var none = new DataFolder(Path.Combine(folder, "no folder", "data"));
        Assert.True(none is { Path: null, Fault: not null });
    }

    [Fact]
    public void Where_nothing_can_be_saved_play_goes_on_and_says_so_once()
    {
        var log = new List<string>();
        string file = Path.Combine(folder, "no folder");
        File.WriteAllText(file, "");
        using var game = new Game(new() { DataFolder = file, Write = log.Add });
        for (int i = 1; i < 4; i++)
        {
            Saved.Set("coins", i);
            game.Step();
        }
        Assert.Equal(3, Saved.Get("coins", 0));
        Assert.Single(log);
    }
}

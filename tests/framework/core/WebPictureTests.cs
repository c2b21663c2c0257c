using SkiaSharp;
namespace Purlo.Module.Tests;

public sealed class WebPictureTests : IDisposable
{
    readonly TestServer server = new();
    readonly string folder = Directory.CreateTempSubdirectory("pictures").FullName;
    public void Dispose() { server.Dispose(); Directory.Delete(folder, true); }

    Picture? Fetch(string path)
    {
        using var play = new Play(new Game(new() { DataFolder = folder, Write = _ => { } }));
        return play.Ask(() => WebTextureCache.Instance.GetSprite(server.Address + path));
    }

    [Fact]
    public void A_picture_is_fetched_once_kept_by_its_whole_address_and_fetched_again_if_its_file_is_damaged()
    {
        using var bitmap = new SKBitmap(30, 20);
        server.Files["/a.png?v=1"] = server.Files["/x/a.png/../../../up"] = server.Files["/up"] = bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        server.Answers["/page.png"] = "<html>";

        Assert.Equal(new Vector2(0.3f, 0.2f), Fetch("/a.png?v=1")!.Size);
        Assert.NotNull(Fetch("/a.png?v=1"));
        Assert.Single(server.Requests);

        Assert.NotNull(Fetch("/x/a.png/../../../up"));
        Assert.Null(Fetch("/page.png"));
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories);
        Assert.Equal(2, files.Length);
        Assert.All(files, f => Assert.Equal(Path.Combine(folder, "pictures"), Path.GetDirectoryName(f)));

        foreach (var file in files) File.WriteAllBytes(file, File.ReadAllBytes(file)[..^25]);        // the end was never written
        Assert.NotNull(Fetch("/a.png?v=1"));
        Assert.Equal(4, server.Requests.Count);
    }
}

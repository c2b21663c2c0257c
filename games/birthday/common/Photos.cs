namespace Lumipa.Birthday;

/// <summary>The party photos: picture files in the data folder, the oldest first by their names.</summary>
public sealed class Photos
{
    const int Width = 498, Height = 272;
    readonly string? folder = Game.Current.Options.DataFolder is { } data ? Path.Combine(data, "sketchbook", "birthday") : null;

    public static Photos Instance => Game.Current.Service<Photos>();

    /// <summary>
    /// Takes what is seen of a place of the scene at this moment, as high as told, and keeps it with an entry of the album. None if the disc does not take it;
    /// where nothing can be kept, it is only shown.
    /// </summary>
    public async Flow<Picture?> Take(Vector2 middle, float height)
    {
        var (photo, taken) = (Look(middle, height), Clock.Now);
        if (folder is not null && await Outside(() => Task.FromResult(Keep(photo, taken))) is { } fault)
        {
            Log.Warn($"the photo was not kept: {fault}");
            return null;
        }
        DataMNG.Instance.AddNewPictureData();
        return Picture.Read(photo);
    }

    static byte[] Look(Vector2 middle, float height)
    {
        var camera = Camera.Node;
        var (place, size) = (camera.Position, camera.Scale);
        var buttons = Scenes.Current!.Node.All<Anchor>().Select(a => (a.Node, a.Node.Alpha)).ToList();
        try
        {
            foreach (var (button, _) in buttons) button.Alpha = 0;
            (camera.Position, camera.Scale) = (middle, new(height / View.BaseHeight));
            return Game.Current.Shot(Width, Height);
        }
        finally
        {
            (camera.Position, camera.Scale) = (place, size);
            foreach (var (button, alpha) in buttons) button.Alpha = alpha;
        }
    }

    /// <summary>Writes beside the others, so that none is ever half there, then lets the oldest go. What the disc does not take whole leaves it again: the room is needed for the saved values.</summary>
    string? Keep(byte[] photo, DateTime taken)
    {
        string begun = Path.Combine(folder!, "begun.png");
        var fault = Try(() =>
        {
            Directory.CreateDirectory(folder!);
            File.WriteAllBytes(begun, photo);
            File.Move(begun, Path.Combine(folder!, $"sketch_{new DateTimeOffset(taken).ToUnixTimeMilliseconds()}.png"), overwrite: true);
            foreach (string old in Directory.GetFiles(folder!, "sketch_*.png").Order(StringComparer.Ordinal).SkipLast(SaveData.MostPhotos)) File.Delete(old);
        });
        if (fault is not null) Try(() => File.Delete(begun));
        return fault;
    }

    static string? Try(Action act)
    {
        try
        {
            act();
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return e.Message; }
    }
}

namespace Lumipa.Birthday;

/// <summary>A photo of the album, with what adorns it.</summary>
public sealed record Photo(string Name, Picture Picture, AlbumData Data)
{
    /// <summary>It is shown as it was taken.</summary>
    public bool IsPlain { get; init; }

    public PartyPhoto Print => new(Picture, IsPlain ? null : Data);
}

/// <summary>The party photos. The last file belongs to the last entry of the album, the one before to that before, and so on.</summary>
public sealed class Photos
{
    const int Width = 498, Height = 272;
    readonly PictureFolder folder = new("sketchbook/birthday", PartyRecord.MostPhotos);

    public static Photos Instance => Game.Current.Service<Photos>();

    /// <summary>One has been taken since somebody looked at them.</summary>
    public bool HasNew { get; set; }

    static List<AlbumData> Entries => PartyData.Instance.saveData.albumDatas;

    /// <summary>Takes what is seen of a place of the scene at this moment, as high as told, and keeps it with an entry of the album. None if the disc does not take it.</summary>
    public async Flow<Picture?> Take(Vector2 middle, float height) => await Keep(Look(middle, height));

    /// <summary>So many of friends and their cakes, for who opens the album alone.</summary>
    internal async Flow Pretend(int count)
    {
        for (int i = 0; i < count; i++)
            await Keep(Shots.Draw(new Vector2(Width, Height) / View.PixelsPerUnit, painter =>
            {
                painter.Box(new(0, 0, 5, 3), Paint.Teal);
                painter.Picture("cast/people/" + Friend.NameOf((i + 1) % Friend.Hosts), new(1.3f, 0.1f), 0.27f);
                painter.Picture("cast/people/" + Friend.NameOf(i % Friend.Hosts), new(3.7f, 0.1f), 0.27f);
                painter.Picture("birthday/common/cake:" + CakeDone.Creams[i % CakeDone.Creams.Length], new(2.5f, 0.2f), 0.4f);
            }));
    }

    async Flow<Picture?> Keep(byte[] photo)
    {
        if (await folder.Keep(photo) is { } fault)
        {
            Log.Warn($"the photo was not kept: {fault}");
            return null;
        }
        PartyData.Instance.AddNewPictureData();
        HasNew = true;
        return Picture.Read(photo);
    }

    /// <summary>All that can be shown, the oldest first. One that cannot be read is passed over, and so is its entry; both stay.</summary>
    public async Flow<List<Photo>> All()
    {
        var files = await folder.Read();
        while (files.Count > Entries.Count) Entries.Insert(0, new());
        int gone = Entries.Count - files.Count;
        List<Photo> photos = [];
        foreach (var (i, (name, bytes)) in files.Index())
            if (bytes is not null && Picture.Read(bytes) is { } picture) photos.Add(new(name, picture, Entries[gone + i]));
            else Log.Warn($"{name} is no photo");
        return photos;
    }

    /// <summary>Throws a photo away, and its entry with it.</summary>
    public async Flow Delete(Photo photo)
    {
        Entries.Remove(photo.Data);
        await folder.Delete(photo.Name);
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
}

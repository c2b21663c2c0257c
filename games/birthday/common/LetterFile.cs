namespace Lumipa.Birthday;

/// <summary>The drawing on the letter, as a picture file of its own: on white, as high as the paper. A new one takes the place of the old.</summary>
public sealed class LetterFile
{
    static readonly Vector2 size = new(4.98f, 2.72f);
    readonly PictureFolder folder = new("letter/birthday", 1);

    public static LetterFile Instance => Game.Current.Service<LetterFile>();

    /// <summary>Where it cannot be kept, the letter goes without a drawing.</summary>
    public async Flow Keep(Surface drawing)
    {
        byte[] file = Shots.Draw(size, painter =>
        {
            painter.Box(new(0, 0, size.X, size.Y), Color.White);
            painter.Draw(drawing, size / 2, size.Y / drawing.Area.Height);
        }, isOpaque: true);
        if (await folder.Keep(file) is { } fault) Log.Warn($"the drawing was not kept: {fault}");
    }

    public async Flow<Picture?> Read()
    {
        var files = await folder.Read();
        return files.Count > 0 && files[^1].Bytes is { } bytes ? Picture.Read(bytes, withoutWhite: true) : null;
    }
}

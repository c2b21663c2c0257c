using System.Globalization;
namespace Lumipa.Birthday;

/// <summary>Picture files that the child has made, the oldest first by their names. Where there is no data folder they live as long as the game runs.</summary>
/// <param name="path">Its place in the data folder.</param>
/// <param name="most">From so many on the oldest makes room for a new one. Where somebody has put more, the others stay.</param>
public sealed class PictureFolder(string path, int most)
{
    const string Begun = "begun.part", LastName = "birthday.sketchbook_last_image_name";
    readonly string? folder = Game.Current.Options.DataFolder is { } data ? Path.Combine([data, .. path.Split('/')]) : null;
    readonly SortedDictionary<string, byte[]> memory = new(StringComparer.Ordinal);

    /// <summary>Keeps a picture, and tells what went wrong if the disc does not take it.</summary>
    public async Flow<string?> Keep(byte[] picture)
    {
        string name = NextName();
        if (folder is null) Remember(picture, name);
        else if (await Outside(() => Write(picture, name)) is { } fault) return fault;
        Saved.Set(LastName, name);
        return null;
    }

    /// <summary>Named by the time, and always after the last one: the clock may have been put back.</summary>
    static string NextName()
    {
        long last = long.TryParse(Saved.Get(LastName).Split('_', '.').ElementAtOrDefault(1), CultureInfo.InvariantCulture, out long time) ? time : 0;
        return $"sketch_{Math.Max(last + 1, UnixTime.Milliseconds)}.png";
    }

    void Remember(byte[] picture, string name)
    {
        memory[name] = picture;
        if (memory.Count > most) memory.Remove(memory.First().Key);
    }

    /// <summary>All of them in their order; one that cannot be read has no bytes.</summary>
    public async Flow<IReadOnlyList<(string Name, byte[]? Bytes)>> Read()
    {
        if (folder is null) return [.. memory.Select(m => (m.Key, (byte[]?)m.Value))];
        return await Outside(() => (IReadOnlyList<(string, byte[]?)>)[.. Files.Select(file => (Path.GetFileName(file), Open(file)))]);
    }

    public async Flow Delete(string name)
    {
        memory.Remove(name);
        if (folder is not null && await Outside(() => Try(() => File.Delete(Path.Combine(folder, name)))) is { } fault) Log.Warn($"the picture stays: {fault}");
    }

    IEnumerable<string> Files => Directory.Exists(folder) ? Directory.GetFiles(folder!).Where(f => f.EndsWith(".png", StringComparison.Ordinal) || f.EndsWith(".jpg", StringComparison.Ordinal)).Order(StringComparer.Ordinal) : [];

    static byte[]? Open(string file)
    {
        byte[]? bytes = null;
        Try(() => bytes = File.ReadAllBytes(file));
        return bytes;
    }

    /// <summary>Writes beside the others, so that none is ever half there, then lets the oldest go. What the disc does not take whole leaves it again: the room is needed for the saved values.</summary>
    string? Write(byte[] picture, string name)
    {
        string begun = Path.Combine(folder!, Begun);
        var fault = Try(() =>
        {
            Directory.CreateDirectory(folder!);
            File.WriteAllBytes(begun, picture);
            File.Move(begun, Path.Combine(folder!, name), overwrite: true);
            if (Files.Count() > most) File.Delete(Files.First());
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

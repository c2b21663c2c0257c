namespace Purlo.Module;

/// <summary>Pictures from the web.</summary>
public sealed class WebTextureCache : IDisposable
{
    readonly WebFiles files = new("pictures");
    readonly Dictionary<string, Picture> known = [];

    public static WebTextureCache Instance => Game.Current.Service<WebTextureCache>();

    /// <summary>The picture at an address, or null if there is none.</summary>
    public async Flow<Picture?> GetSprite(string url)
    {
        if (known.TryGetValue(url, out var picture)) return picture;
        return await files.Get(url, bytes => Picture.Read(bytes)) is { } found ? known[url] = found : null;
    }

    public void Dispose() => files.Dispose();
}

using System.Security.Cryptography;
using System.Text;
namespace Purlo.Module;

/// <summary>Pictures from the web. Each is fetched once and kept as a file, so that it is there offline too.</summary>
public sealed class WebTextureCache : IDisposable
{
    const int LargestFile = 8 << 20;
    readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(15), MaxResponseContentBufferSize = LargestFile };
    readonly Dictionary<string, Picture> known = [];
    readonly string? folder = Game.Current.Options.DataFolder is { } data ? Path.Combine(data, "pictures") : null;

    public static WebTextureCache Instance => Game.Current.Service<WebTextureCache>();

    /// <summary>The picture at an address, or null if there is none.</summary>
    public async Flow<Picture?> GetSprite(string url)
    {
        if (known.TryGetValue(url, out var picture)) return picture;
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https")) return null;
        var (found, wasKept, error) = await Outside(() => Fetch(address));
        if (error is not null) Log.Warn($"{url} : {error}");
        if (found is null) return null;
        if (ServerManager.Instance.ShowLog) Log.Info($"<color=green>{(wasKept ? "Cache" : "Download")} :</color> {url}");
        return known[url] = found;
    }

    async Task<(Picture? Found, bool WasKept, string? Error)> Fetch(Uri address)
    {
        // The address never becomes a part of the path: its hash does.
        string? file = folder is null ? null : Path.Combine(folder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address.AbsoluteUri))));
        try
        {
            if (File.Exists(file) && Picture.Read(await File.ReadAllBytesAsync(file)) is { } kept) return (kept, true, null);
            var bytes = await client.GetByteArrayAsync(address);
            if (Picture.Read(bytes) is not { } picture) return (null, false, "this is no picture");
            return (picture, false, file is null ? null : await Keep(file, bytes));
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException or IOException or UnauthorizedAccessException) { return (null, false, e.Message); }
    }

    static async Task<string?> Keep(string file, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            string beside = $"{file}.{Guid.NewGuid():N}";
            await File.WriteAllBytesAsync(beside, bytes);
            File.Move(beside, file, overwrite: true);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return e.Message; }
    }

    public void Dispose() => client.Dispose();
}

using System.Security.Cryptography;
using System.Text;
namespace Purlo.Module;

/// <summary>Files from the web. Each is fetched once and kept in this folder beside what is saved, so that it is there offline too.</summary>
public sealed class WebFiles(string name) : IDisposable
{
    const int LargestFile = 8 << 20;
    readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(15), MaxResponseContentBufferSize = LargestFile };
    readonly string? folder = Game.Current.Options.DataFolder is { } data ? Path.Combine(data, name) : null;

    /// <summary>What can be read from the file at an address, or null if there is none.</summary>
    public async Flow<T?> Get<T>(string url, Func<byte[], T?> read) where T : class
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https")) return null;
        var (found, wasKept, error) = await Outside(() => Fetch(address, read));
        if (error is not null) Log.Warn($"{url} : {error}");
        if (found is not null && ServerManager.Instance.ShowLog) Log.Info($"<color=green>{(wasKept ? "Cache" : "Download")} :</color> {url}");
        return found;
    }

    async Task<(T? Found, bool WasKept, string? Error)> Fetch<T>(Uri address, Func<byte[], T?> read) where T : class
    {
        // The address never becomes a part of the path: its hash does.
        string? file = folder is null ? null : Path.Combine(folder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address.AbsoluteUri))));
        try
        {
            if (File.Exists(file) && read(await File.ReadAllBytesAsync(file)) is { } kept) return (kept, true, null);
            var bytes = await client.GetByteArrayAsync(address);
            if (read(bytes) is not { } found) return (null, false, "this is something else, or damaged");
            return (found, false, file is null ? null : await Keep(file, bytes));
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

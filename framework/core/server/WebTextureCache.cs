using System.Security.Cryptography;
using System.Text;
using SkiaSharp;
namespace Purlo.Module;

/// <summary>Pictures from the web. Each is fetched once and kept as a file, so that it is there offline too.</summary>
public sealed class WebTextureCache : IDisposable
{
    const int LargestFile = 8 << 20, LongestSide = 4096;
    readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(15), MaxResponseContentBufferSize = LargestFile };
    readonly Dictionary<string, Picture> known = [];
    readonly string? folder = Game.Current.Options.DataFolder is { } data ? Path.Combine(data, "pictures") : null;

    public static WebTextureCache Instance => Game.Current.Service<WebTextureCache>();

    /// <summary>The picture at an address, or null if there is none.</summary>
    public async Flow<Picture?> GetSprite(string url)
    {
        if (known.TryGetValue(url, out var picture)) return picture;
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https")) return null;
        var (image, wasKept, error) = await Outside(() => Fetch(address));
        if (error is not null) Log.Warn($"{url} : {error}");
        if (image is null) return null;
        if (ServerManager.Instance.ShowLog) Log.Info($"<color=green>{(wasKept ? "Cache" : "Download")} :</color> {url}");
        return known[url] = Of(image);
    }

    static Picture Of(SKImage image)
    {
        var size = new Vector2(image.Width, image.Height) / View.PixelsPerUnit;
        return Picture.Of(size, painter =>
        {
            var canvas = painter.Canvas;
            canvas.Scale(1, -1);
            canvas.DrawImage(image, new SKRect(-size.X / 2, -size.Y / 2, size.X / 2, size.Y / 2), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        });
    }

    async Task<(SKImage? Image, bool WasKept, string? Error)> Fetch(Uri address)
    {
        // The address never becomes a part of the path: its hash does.
        string? file = folder is null ? null : Path.Combine(folder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(address.AbsoluteUri))));
        try
        {
            if (File.Exists(file) && Decode(await File.ReadAllBytesAsync(file)) is { } kept) return (kept, true, null);
            var bytes = await client.GetByteArrayAsync(address);
            if (Decode(bytes) is not { } image) return (null, false, "this is no picture");
            return (image, false, file is null ? null : await Keep(file, bytes));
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

    /// <summary>The picture, or null if it is none, too large or not whole.</summary>
    static SKImage? Decode(byte[] bytes)
    {
        using var codec = SKCodec.Create(new MemoryStream(bytes));
        if (codec is null || codec.Info.Width > LongestSide || codec.Info.Height > LongestSide || codec.GetPixels(out _) != SKCodecResult.Success) return null;
        return SKImage.FromEncodedData(bytes);      // small in memory: it becomes pixels only for the size it is shown at
    }

    public void Dispose() => client.Dispose();
}

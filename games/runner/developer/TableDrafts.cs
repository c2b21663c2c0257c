using System.Net;
namespace Lumipa.Runner;

/// <summary>
/// Tables that somebody is working on. The setting "tables" names the folder or the web address where a spreadsheet leaves its exports;
/// what has been read there counts instead of the game's own until the program ends. Where there are none, the game's own are put, to begin with.
/// </summary>
public sealed class TableDrafts : IDisposable
{
    const int LargestFile = 4 << 20;
    readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(15), MaxResponseContentBufferSize = LargestFile };
    readonly Dictionary<string, string> texts = [];

    public static TableDrafts Instance => Game.Current.Service<TableDrafts>();
    public static string? Place => Game.Current.Options.Settings.GetValueOrDefault("tables");

    public string? Text(string file) => texts.GetValueOrDefault(file);

    /// <summary>Reads a table anew.</summary>
    /// <param name="own">The game's own, as an export.</param>
    /// <returns>What went wrong; null if it is there.</returns>
    public async Flow<string?> Load(string file, string own)
    {
        string place = $"{Place}/{file}.json";
        var (text, fault) = await Outside(() => Fetch(place, own));
        if (text is not null) texts[file] = text;
        return fault;
    }

    async Task<(string? Text, string? Fault)> Fetch(string place, string own)
    {
        try
        {
            if (place.StartsWith("http", StringComparison.Ordinal))
            {
                using var answer = await client.GetAsync(new Uri(place));
                if (answer.StatusCode != HttpStatusCode.NotFound) return (await answer.EnsureSuccessStatusCode().Content.ReadAsStringAsync(), null);
                using var sent = await client.PutAsync(new Uri(place), new StringContent(own));
                sent.EnsureSuccessStatusCode();
                return (own, null);
            }
            if (!File.Exists(place)) await File.WriteAllTextAsync(place, own);
            return (await File.ReadAllTextAsync(place), null);
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException or UriFormatException or IOException or UnauthorizedAccessException) { return (null, e.Message); }
    }

    public void Dispose() => client.Dispose();
}

using System.Globalization;
using System.Text.Json.Nodes;
namespace Lumipa.Runner;

/// <summary>
/// Tables made in a spreadsheet and exported as JSON. Where the game ships one, as "tables/Zoomkin_Map.json", it counts instead of the game's own.
/// Columns are known by their order, not by their names.
/// </summary>
public sealed class TableExport(string text)
{
    readonly JsonNode sheets = JsonNode.Parse(text)!["jsonObject"]!;

    /// <summary>What stands in an export; null if there is none, or if it cannot be read.</summary>
    public static T? Load<T>(string file, Func<TableExport, T> read) where T : class
    {
        if (Content.Text($"runner/tables/{file}.json") is not { } text) return null;
        try { return read(new(text)); }
        catch (Exception e) when (e is System.Text.Json.JsonException or FormatException or ArgumentException or InvalidOperationException or NullReferenceException or IndexOutOfRangeException)
        {
            Log.Warn($"the tables {file}: {e.Message}");
            return null;
        }
    }

    /// <summary>The cells of each row, from left to right.</summary>
    public IReadOnlyList<string[]> Rows(string sheet)
    {
        var columns = sheets[sheet]!.AsObject().Select(column => column.Value!.AsArray().Select(cell => cell!.ToString()).ToArray()).ToArray();
        return [.. Enumerable.Range(0, columns[0].Length).Select(row => Array.ConvertAll(columns, column => column[row]))];
    }

    public static int Whole(string cell) => int.Parse(cell, CultureInfo.InvariantCulture);
    public static float Number(string cell) => float.Parse(cell, CultureInfo.InvariantCulture);
}

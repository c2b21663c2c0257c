using System.Globalization;
using System.Text.Json.Nodes;
namespace Lumipa.Runner;

/// <summary>
/// Tables made in a spreadsheet and exported as JSON. Where the game ships one, as "tables/Zoomkin_Map.json", it counts instead of the game's own,
/// and before both what is being worked on (<see cref="TableDrafts"/>). Columns are known by their order, not by their names.
/// </summary>
public sealed class TableExport(string text)
{
    readonly JsonNode sheets = JsonNode.Parse(text)!["jsonObject"]!;

    /// <summary>What stands in an export; null if there is none, or if it cannot be read.</summary>
    public static T? Load<T>(string file, Func<TableExport, T> read) where T : class
    {
        if ((TableDrafts.Instance.Text(file) ?? Content.Text($"runner/tables/{file}.json")) is not { } text) return null;
        try { return read(new(text)); }
        catch (Exception e) when (e is System.Text.Json.JsonException or FormatException or OverflowException or ArgumentException or InvalidOperationException or NullReferenceException or IndexOutOfRangeException)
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

    /// <summary>The same the other way round: each column is headed "name:type".</summary>
    public static string Write(params (string Name, string[] Columns, IEnumerable<string[]> Rows)[] sheets)
    {
        JsonObject all = [];
        foreach (var (name, columns, rows) in sheets)
            all[name] = new JsonObject(columns.Select((column, i) => KeyValuePair.Create<string, JsonNode?>(column, new JsonArray([.. rows.Select(row => (JsonNode)row[i])]))));
        return new JsonObject { ["jsonObject"] = all }.ToJsonString();
    }

    public static int Whole(string cell) => int.Parse(cell, CultureInfo.InvariantCulture);
    public static float Number(string cell) => float.Parse(cell, CultureInfo.InvariantCulture);
}

#!/usr/bin/env dotnet
// Fetches a game's table from a spreadsheet, where it can be balanced, and writes it into the game:
//   dotnet run authoring/tables.cs games/dinosaur/arena/fight/dinosaurs.json ADDRESS 0 A2:H4
//   dotnet run authoring/tables.cs games/dinosaur/arena/fight/dinosaurs.json FILE
// ADDRESS is that of the spreadsheet; then come the number of its sheet and the cells that hold the values, without their headings. FILE holds
// the same cells, parted by tabs. Each line becomes a row, its cells the values in the order that the game's file has now.
#:property ManagePackageVersionsCentrally=false
#:property PublishAot=false
using System.Globalization;
using System.Text.Json;

if (args is not [var table, var source, .. { Length: 0 or 2 } sheet]) return Fail("It wants the game's table, an address with the number of its sheet and its cells, or a file.");
try
{
    using var now = JsonDocument.Parse(File.ReadAllText(table));
    var columns = now.RootElement.EnumerateArray().First().EnumerateObject().Select(column => (column.Name, column.Value.ValueKind)).ToArray();
    var faults = new List<string>();
    string[] rows = [.. Read().Split('\n').Select(line => line.TrimEnd('\r')).Where(line => line != "").Select((line, i) => Row(line.Split('\t'), i + 1))];
    if (rows.Length == 0) faults.Add("there is no row.");
    if (faults.Count > 0) return Fail(string.Join('\n', faults));
    File.WriteAllText(table, $"[\n  {string.Join(",\n  ", rows)}\n]\n");
    Console.WriteLine($"{rows.Length} rows in {table}");
    return 0;

    string Row(string[] cells, int number)
    {
        if (cells.Length > columns.Length) faults.Add($"Row {number} has {cells.Length} cells, but there are {columns.Length} columns.");
        return $"{{ {string.Join(", ", columns.Select((column, i) => $"\"{column.Name}\": {Value(cells.ElementAtOrDefault(i) ?? "", column.ValueKind, $"Row {number}, {column.Name}")}"))} }}";
    }

    string Value(string cell, JsonValueKind kind, string place)
    {
        if (kind == JsonValueKind.String) return JsonSerializer.Serialize(cell);
        if (kind is JsonValueKind.True or JsonValueKind.False && (cell == "" || bool.TryParse(cell, out _))) return cell == "" ? "false" : cell.ToLowerInvariant();
        if (kind == JsonValueKind.Number && (cell == "" || decimal.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out _))) return cell == "" ? "0" : decimal.Parse(cell, NumberStyles.Float, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture);
        faults.Add($"{place}: \"{cell}\" is no {(kind == JsonValueKind.Number ? "number" : "True or False")}.");
        return "0";
    }
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException or HttpRequestException or UriFormatException or JsonException or InvalidOperationException) { return Fail(e.Message); }

string Read()
{
    if (sheet is not [var id, var cells]) return File.ReadAllText(source);
    using var client = new HttpClient();
    using var answer = client.Send(new(HttpMethod.Get, $"{source.TrimEnd('/')}/export?format=tsv&range={cells}&gid={id}")).EnsureSuccessStatusCode();
    return new StreamReader(answer.Content.ReadAsStream()).ReadToEnd();
}

static int Fail(string why)
{
    Console.Error.WriteLine(why);
    return 1;
}

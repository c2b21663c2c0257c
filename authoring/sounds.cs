#!/usr/bin/env dotnet
// Brings the sounds of a scene to a table on the web, where whoever makes them can look them through and change them, and back:
//   dotnet run authoring/sounds.cs send 06.Reception     all that the scene can play goes there
//   dotnet run authoring/sounds.cs get 06.Reception      what was changed there comes into the scene's sounds.txt
// One or two words more name the part of the table that is meant. The variable SHEETS is the address of the script that serves it, as in
// https://example.org/script?sheetId=7: it answers with the rows as JSON, takes them in the same form, and says "{}".
#:project ../app/app.csproj
#:property ManagePackageVersionsCentrally=false
#:property PublishAot=false
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;
using Purlo.Module;
using Toybox;

if (args is not ["get" or "send", var scene, .. { Length: <= 2 } part]) return Fail("It wants \"get\" or \"send\" and the name of a scene.");
if (Environment.GetEnvironmentVariable("SHEETS") is not { Length: > 0 } script) return Fail("The variable SHEETS has to be the address of the table's script.");
string Part(int i) => part.ElementAtOrDefault(i) ?? "";
string url = $"{script}{(script.Contains('?') ? '&' : '?')}sheetName={Uri.EscapeDataString(scene)}&category1={Uri.EscapeDataString(Part(0))}&category2={Uri.EscapeDataString(Part(1))}";

using var game = new Game();
using var client = new HttpClient();
var here = SoundSheets.Has(scene) ? SoundSheets.Load(scene).ToSoundSheet().datas : [];
try
{
    if (args[0] == "send")
    {
        var sheet = new SoundSheet { datas = here.ConvertAll(row => row with { category1 = Part(0), category2 = Part(1) }) };
        JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(Ask(HttpMethod.Post, new StringContent(JsonSerializer.Serialize(sheet), Encoding.UTF8, "application/json")));
        Console.WriteLine($"{here.Count} sounds are there.");
        return 0;
    }
    var there = new SoundSourceData();
    there.Fill(JsonSerializer.Deserialize<SoundSheet>(Ask(HttpMethod.Get)) ?? new());
    var rows = there.ToSoundSheet().datas.ConvertAll(row => row with { category1 = "", category2 = "", ext = "" });
    Put([.. rows.Except(here)]);
    if (here.Select(row => row.key).Except(rows.Select(row => row.key)).ToArray() is { Length: > 0 } gone) Console.WriteLine($"No longer in the table: {string.Join(", ", gone)}");
    return 0;
}
catch (Exception e) when (e is HttpRequestException or JsonException or InvalidOperationException) { return Fail($"{script}: {e.Message}"); }

string Ask(HttpMethod method, HttpContent? content = null)
{
    using var answer = client.Send(new(method, url) { Content = content }).EnsureSuccessStatusCode();
    return new StreamReader(answer.Content.ReadAsStream()).ReadToEnd();
}

// Each row takes the place of its old line, or comes first in its section. A scene without a sheet gets one on the screen.
void Put(SoundSheetRow[] changed)
{
    var texts = changed.ToDictionary(row => row.key, SoundSheets.Write);
    string? file = Directory.EnumerateFiles(Path.Combine(Here(), ".."), "sounds.txt", SearchOption.AllDirectories).FirstOrDefault(f => File.ReadLines(f).Any(IsHeader));
    if (file is null)
    {
        Console.WriteLine($"[{scene}]\n{string.Join('\n', texts.Values)}");
        return;
    }
    var lines = File.ReadAllLines(file).ToList();
    int first = lines.FindIndex(IsHeader) + 1;
    for (int i = first; i < lines.Count && !lines[i].StartsWith('['); i++)
        if (texts.Remove(lines[i].Split('=', '/')[0].Trim(), out var text)) lines[i] = text;
    lines.InsertRange(first, texts.Values);
    if (changed.Length > 0) File.WriteAllLines(file, lines);
    Console.WriteLine($"{changed.Length} sounds are new or changed in {Path.GetFullPath(file)}");
}

bool IsHeader(string line) => line.StartsWith('[') && line.Split('[', ']')[1].Split(',', StringSplitOptions.TrimEntries).Contains(scene, StringComparer.OrdinalIgnoreCase);

static string Here([CallerFilePath] string path = "") => Path.GetDirectoryName(path)!;

static int Fail(string why)
{
    Console.Error.WriteLine(why);
    return 1;
}

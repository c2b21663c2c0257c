#!/usr/bin/env dotnet
// Makes a picture of jelly, for the heroes to run through in their tunnels, out of any other picture:
//   dotnet run authoring/jelly.cs whale.png           shows it as it is written in games/runner/run/maps.txt
//   dotnet run authoring/jelly.cs whale.png beach     puts it there, for the tunnel behind the beach
//   dotnet run authoring/jelly.cs cast/things/egg     any drawing of the games will do
// Pure red becomes large jelly, pure blue that of the middle size, all else small; what is white or clear stays free.
#:project ../app/app.csproj
#:property ManagePackageVersionsCentrally=false
#:property PublishAot=false
using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;
using Toybox;

const int Widest = 13, Highest = 9, Fine = 16;
if (args is not [var name, .. { Length: <= 1 } stage]) return Fail("It wants a picture, and the name of a stage if it should be put there.");

using var game = new Game();
Picture? picture = File.Exists(name) ? Picture.Read(File.ReadAllBytes(name), withoutWhite: true) : Content.Has(name + ".svg") ? new Picture(name) : null;
if (picture is null) return Fail($"{name} is no picture.");

// What is empty around it does not count.
var all = picture.Area;
using var whole = Look(all, all.Width * Fine, all.Height * Fine);
var inked = (from x in Enumerable.Range(0, whole.Width) from y in Enumerable.Range(0, whole.Height) where whole.GetPixel(x, y).Alpha > 128 select new Vector2(x, whole.Height - 1 - y)).ToArray();
if (inked.Length == 0) return Fail($"{name} is empty.");
var (low, high) = (inked.Aggregate(Vector2.Min), inked.Aggregate(Vector2.Max) + Vector2.One);
var area = new Rect(all.X + low.X / Fine, all.Y + low.Y / Fine, (high.X - low.X) / Fine, (high.Y - low.Y) / Fine);

float cells = Math.Min(Widest / area.Width, Highest / area.Height);
int columns = (int)MathF.Round(area.Width * cells), rows = (int)MathF.Round(area.Height * cells);
using var pixels = Look(area, columns * Fine, rows * Fine);
string[] jelly = [.. Enumerable.Range(0, rows).Select(row => string.Concat(Enumerable.Range(0, columns).Select(column => Sign(column * Fine, row * Fine))))];
Console.WriteLine(string.Join('\n', jelly));
return stage is [var place] ? Put(place) : 0;

SKBitmap Look(Rect part, float width, float height)
{
    float size = width / part.Width / View.PixelsPerUnit;
    return SKBitmap.Decode(Shots.Draw(new Vector2(width, height) / View.PixelsPerUnit, painter => painter.Picture(picture, -new Vector2(part.X, part.Y) * size, size)));
}

char Sign(int x, int y)
{
    var spots = from dx in Enumerable.Range(0, Fine) from dy in Enumerable.Range(0, Fine) select pixels.GetPixel(x + dx, y + dy);
    if (spots.Average(spot => spot.Alpha) < 128) return '.';
    return pixels.GetPixel(x + Fine / 2, y + Fine / 2) switch { { Red: > 200, Green: < 60, Blue: < 60 } => '@', { Red: < 60, Green: < 60, Blue: > 200 } => 'O', _ => 'o' };
}

int Put(string place)
{
    string file = Path.Combine(Here(), "..", "games", "runner", "run", "maps.txt");
    var lines = File.ReadAllLines(file).ToList();
    int first = lines.FindIndex(line => line.StartsWith($"[{place}]")) + 1, end = lines.FindIndex(first, line => line == "");
    if (first == 0) return Fail($"maps.txt has no picture [{place}].");
    lines.RemoveRange(first, (end < 0 ? lines.Count : end) - first);
    lines.InsertRange(first, jelly);
    lines[first - 1] = $"[{place}]".PadRight(22) + $"// {Path.GetFileNameWithoutExtension(name)}";
    File.WriteAllLines(file, lines);
    return 0;
}

static int Fail(string why)
{
    Console.Error.WriteLine(why);
    return 1;
}

static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;

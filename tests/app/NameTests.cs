using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
namespace Lumipa.Tests;

public class NameTests
{
    static readonly string[] roots = [.. Content.Names.Select(n => n.Split('/')[0] + "/").Distinct()];

    /// <summary>Every string literal of our assemblies that reads like a picture's name.</summary>
    static IEnumerable<string> Written() => Directory.EnumerateFiles(AppContext.BaseDirectory, "*.dll")
        .Where(f => Path.GetFileName(f) is "Cast.dll" or "Purlo.Module.dll" or "PlayKit.dll" or "Shell.dll" || Path.GetFileName(f).StartsWith("Lumipa."))
        .SelectMany(Literals).Where(t => roots.Any(r => t.StartsWith(r, StringComparison.Ordinal)) && t.All(c => char.IsLetterOrDigit(c) || "/_#:".Contains(c)) && !t.EndsWith('/') && !t.EndsWith(':') && !t.EndsWith('_')).Select(t => t.TrimEnd('#')).Distinct();

    static List<string> Literals(string file)
    {
        using var reader = new PEReader(File.OpenRead(file));
        var data = reader.GetMetadataReader();
        var found = new List<string>();
        for (var h = MetadataTokens.UserStringHandle(1); !h.IsNil; h = data.GetNextHandle(h)) found.Add(data.GetUserString(h));
        return found;
    }

    [Fact]
    public void Every_picture_that_code_names_exists()
    {
        var names = Written().ToArray();
        var drawings = Content.Names.Select(n => n.Replace("/art/", "/")).ToArray();
        var lost = names.Where(n => new Picture(n).Fault is not null && !IsBeginning(n)).Order().ToArray();
        bool IsBeginning(string name) => drawings.Any(d => d.StartsWith(name, StringComparison.Ordinal) && char.IsLetterOrDigit(d[name.Length]));     // the rest is put behind it while the game runs
        Assert.True(lost.Length == 0, string.Join('\n', lost.Select(n => $"\"{n}\": {new Picture(n).Fault}")));
    }
}

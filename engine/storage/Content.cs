using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
namespace Toybox;

/// <summary>
/// Everything the program brings along: pictures, sounds, tables and scenes, from every assembly beside it that is built on this one
/// or holds nothing but files.
/// A file <c>games/farm/shop/art/shelf.svg</c> is called "farm/shop/shelf.svg".
/// </summary>
public static class Content
{
    static readonly Assembly[] assemblies = Find();
    static readonly Dictionary<string, (Assembly From, string Resource)> files = List();

    /// <summary>All types of the program's own assemblies.</summary>
    public static IEnumerable<Type> Types => assemblies.SelectMany(a => a.GetTypes());

    public static IEnumerable<string> Names => files.Keys;
    public static bool Has(string name) => files.ContainsKey(name);

    /// <summary>Opens a file, or returns null. A debug build reads it where it lies, so that a changed drawing is seen without a build.</summary>
    public static Stream? Open(string name) => !files.TryGetValue(name, out var file) ? null
        : SourceOf(file.From) is { } folder && Path.Combine(folder, file.Resource[(file.Resource.IndexOf('/') + 1)..]) is var path && File.Exists(path) ? File.OpenRead(path)
        : file.From.GetManifestResourceStream(file.Resource);

    static string? SourceOf(Assembly assembly) => Note(assembly, "Source");

    /// <summary>What the build has noted in an assembly.</summary>
    static string? Note(Assembly assembly, string key) => assembly.GetCustomAttributes<AssemblyMetadataAttribute>().FirstOrDefault(m => m.Key == key)?.Value;

    /// <summary>A file's text, or null.</summary>
    public static string? Text(string name)
    {
        using var stream = Open(name);
        return stream is null ? null : new StreamReader(stream).ReadToEnd();
    }

    static Assembly[] Find()
    {
        var beside = Directory.EnumerateFiles(AppContext.BaseDirectory, "*.dll").Where(IsOurs).Select(f => Assembly.Load(Path.GetFileNameWithoutExtension(f))).Prepend(typeof(Content).Assembly).Distinct().ToList();
        // A test finds what is too large to be copied to each of them where it was built.
        var elsewhere = beside.Select(a => Note(a, "Beside")).OfType<string>().Where(f => File.Exists(f) && !beside.Exists(a => a.GetName().Name == Path.GetFileNameWithoutExtension(f))).ToList();
        return [.. beside, .. elsewhere.Select(Assembly.LoadFrom)];
    }

    static bool IsOurs(string file)
    {
        if (Path.GetFileName(file).StartsWith("System.", StringComparison.Ordinal)) return false;      // a program that brings its own .NET has more than a hundred of them
        using var reader = new PEReader(File.OpenRead(file));
        if (!reader.HasMetadata) return false;
        var data = reader.GetMetadataReader();
        const int OnlyModule = 1;
        return data.TypeDefinitions.Count == OnlyModule && data.ManifestResources.Count > 0
            || data.AssemblyReferences.Any(r => data.GetString(data.GetAssemblyReference(r).Name) == typeof(Content).Assembly.GetName().Name);
    }

    static Dictionary<string, (Assembly, string)> List()
    {
        var found = new Dictionary<string, (Assembly, string)>(StringComparer.OrdinalIgnoreCase);
        foreach (var a in assemblies)
            foreach (var resource in a.GetManifestResourceNames()) found[resource.Replace("/art/", "/")] = (a, resource);
        return found;
    }
}

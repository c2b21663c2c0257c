using System.Reflection;
namespace Toybox;

/// <summary>Marks a static method <c>(Play play)</c> as a play-through that can be run by name, in a test or in the window.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PlayThroughAttribute(string name) : Attribute
{
    public string Name => name;
}

public static class PlayThroughs
{
    static readonly Dictionary<string, MethodInfo> known = Content.Types
        .SelectMany(t => t.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Select(m => (Method: m, Mark: m.GetCustomAttribute<PlayThroughAttribute>()))
        .Where(m => m.Mark is not null).ToDictionary(m => m.Mark!.Name, m => m.Method, StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<string> Names => known.Keys.Order(StringComparer.OrdinalIgnoreCase);
    public static bool Has(string name) => known.ContainsKey(name);

    /// <summary>Plays a script from its beginning to its end.</summary>
    public static void Run(string name, Play play)
    {
        if (!known.TryGetValue(name, out var method)) throw new ArgumentException($"There is no play \"{name}\". {Nearest.Hint(name, known.Keys)}");
        method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [play], null);
    }
}

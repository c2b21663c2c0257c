using System.Reflection;
namespace Toybox;

/// <summary>Marks a static method <c>(Play play)</c> as a play-through that can be run by name, in a test or in the window.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PlayThroughAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>Plays that can be run by name. A scene's name is one, too: that scene, played until the child has left it.</summary>
public static class PlayThroughs
{
    /// <summary>The play that fits every scene.</summary>
    public const string Anywhere = "child";

    static readonly Dictionary<string, MethodInfo> known = Content.Types
        .SelectMany(t => t.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Select(m => (Method: m, Mark: m.GetCustomAttribute<PlayThroughAttribute>()))
        .Where(m => m.Mark is not null).ToDictionary(m => m.Mark!.Name, m => m.Method, StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<string> Names => known.Keys.Concat(Scenes.Names).Distinct().Order(StringComparer.OrdinalIgnoreCase);
    public static bool Has(string name) => known.ContainsKey(name) || Scenes.Has(name);

    /// <summary>Plays a script from its beginning to its end.</summary>
    public static void Run(string name, Play play)
    {
        if (!Has(name)) throw new ArgumentException($"There is no play \"{name}\". {Nearest.Hint(name, Names)}");
        if (!known.TryGetValue(name, out var method))
        {
            play.Go(name);
            method = known[Anywhere];
        }
        method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [play], null);
    }
}

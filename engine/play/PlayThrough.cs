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
    /// <summary>The plays that fit every scene: "104.Cookie" alone is played by a child that copies the little hand, "taps:104.Cookie" by one that only taps where it begins.</summary>
    public const string Anywhere = "child", Taps = "taps";

    static readonly Dictionary<string, MethodInfo> known = Content.Types
        .SelectMany(t => t.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Select(m => (Method: m, Mark: m.GetCustomAttribute<PlayThroughAttribute>()))
        .Where(m => m.Mark is not null).ToDictionary(m => m.Mark!.Name, m => m.Method, StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<string> Names => known.Keys.Concat(Scenes.Names).Concat(Scenes.Names.Select(s => $"{Taps}:{s}")).Distinct().Order(StringComparer.OrdinalIgnoreCase);
    public static bool Has(string name) => known.ContainsKey(name) || Scenes.Has(SceneOf(name));
    static string SceneOf(string name) => name.StartsWith(Taps + ":", StringComparison.OrdinalIgnoreCase) ? name[(Taps.Length + 1)..] : name;

    /// <summary>Plays a script from its beginning to its end.</summary>
    public static void Run(string name, Play play)
    {
        if (!Has(name)) throw new ArgumentException($"There is no play \"{name}\". {Nearest.Hint(name, Names)}");
        if (!known.TryGetValue(name, out var method))
        {
            play.Go(SceneOf(name));
            method = known[SceneOf(name) == name ? Anywhere : Taps];
        }
        method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [play], null);
    }
}

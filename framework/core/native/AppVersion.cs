using System.Reflection;
namespace Purlo.Module;

/// <summary>The program's version, as its assembly tells it.</summary>
public static class AppVersion
{
    public static Version Number { get; } = Assembly.GetEntryAssembly()?.GetName().Version is { } v ? new(v.Major, v.Minor, Math.Max(0, v.Build)) : new(1, 0, 0);

    /// <summary>Such as "1.4.2".</summary>
    public static string Name => Number.ToString();
}

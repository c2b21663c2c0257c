using System.Reflection;
namespace Purlo.Module;

/// <summary>The program's version, as its assembly tells it.</summary>
public static class AppVersion
{
    static readonly Version version = Assembly.GetEntryAssembly()?.GetName().Version ?? new(1, 0, 0);

    /// <summary>Such as "1.4.2".</summary>
    public static string Name => version.ToString(3);

    /// <summary>One number that rises with every version: 1.4.2 is 10402.</summary>
    public static int Code => version.Major * 10000 + version.Minor * 100 + Math.Max(0, version.Build);
}

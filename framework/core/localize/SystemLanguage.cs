namespace Purlo.Module;

/// <summary>Turns the system's short name of a language, such as "de_DE.UTF-8", into its English name.</summary>
public static class SystemLanguage
{
    static readonly Dictionary<string, string> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["ar"] = "Arabic", ["de"] = "German", ["en"] = "English", ["es"] = "Spanish", ["fr"] = "French", ["id"] = "Indonesian", ["it"] = "Italian", ["ja"] = "Japanese",
        ["ko"] = "Korean", ["nl"] = "Dutch", ["pl"] = "Polish", ["pt"] = "Portuguese", ["ru"] = "Russian", ["sv"] = "Swedish", ["th"] = "Thai", ["tr"] = "Turkish",
        ["uk"] = "Ukrainian", ["vi"] = "Vietnamese", ["zh"] = "ChineseSimplified", ["zh_TW"] = "ChineseTraditional", ["zh_HK"] = "ChineseTraditional",
    };

    public static string FromLocale(string? locale)
    {
        string name = (locale ?? "").Split('.', '@')[0].Replace('-', '_');
        return names.GetValueOrDefault(name) ?? names.GetValueOrDefault(name.Split('_')[0]) ?? "Unknown";
    }
}

namespace Purlo.Module;

/// <summary>Turns the system's short name of a language, such as "de_DE.UTF-8", into its English name.</summary>
public static class SystemLanguage
{
    static readonly Dictionary<string, string> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["ar"] = "Arabic", ["bg"] = "Bulgarian", ["ca"] = "Catalan", ["cs"] = "Czech", ["da"] = "Danish", ["de"] = "German", ["el"] = "Greek", ["en"] = "English",
        ["es"] = "Spanish", ["et"] = "Estonian", ["eu"] = "Basque", ["fi"] = "Finnish", ["fr"] = "French", ["he"] = "Hebrew", ["hr"] = "Croatian", ["hu"] = "Hungarian",
        ["id"] = "Indonesian", ["is"] = "Icelandic", ["it"] = "Italian", ["ja"] = "Japanese", ["ko"] = "Korean", ["lt"] = "Lithuanian", ["lv"] = "Latvian", ["nb"] = "Norwegian",
        ["nl"] = "Dutch", ["nn"] = "Norwegian", ["no"] = "Norwegian", ["pl"] = "Polish", ["pt"] = "Portuguese", ["ro"] = "Romanian", ["ru"] = "Russian", ["sk"] = "Slovak",
        ["sl"] = "Slovenian", ["sr"] = "Serbian", ["sv"] = "Swedish", ["th"] = "Thai", ["tr"] = "Turkish", ["uk"] = "Ukrainian", ["vi"] = "Vietnamese",
        ["zh"] = "ChineseSimplified", ["zh_Hant"] = "ChineseTraditional", ["zh_TW"] = "ChineseTraditional", ["zh_HK"] = "ChineseTraditional", ["zh_MO"] = "ChineseTraditional",
    };

    /// <summary>"Unknown" if it is none of these. Of "zh_Hant_TW" the longest beginning that is known counts.</summary>
    public static string FromLocale(string? locale)
    {
        for (string name = (locale ?? "").Split('.', '@')[0].Replace('-', '_'); name != ""; name = name[..Math.Max(0, name.LastIndexOf('_'))])
            if (names.TryGetValue(name, out var language)) return language;
        return "Unknown";
    }
}

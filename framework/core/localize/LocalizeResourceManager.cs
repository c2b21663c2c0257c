using System.Collections.Concurrent;
namespace Purlo.Module;

/// <summary>What depends on the language: texts by key, pictures by name, and the narration of the game being played. A bundle is a folder beside this file. Whatever a language lacks comes from English.</summary>
public static class LocalizeResourceManager
{
    const string Folder = "framework/core/localize/", English = "english", Table = "lumipa_text", Home = "home";
    static readonly ConcurrentDictionary<string, Dictionary<string, string>> tables = [];

    sealed class Narrated { public string Game = Home; }

    /// <summary>The languages there are texts in: whoever adds a folder with a table adds one.</summary>
    public static IReadOnlyList<string> Bundles { get; } =
        [.. Content.Names.Where(n => n.StartsWith(Folder, StringComparison.Ordinal) && n.EndsWith($"/{Table}.xml", StringComparison.Ordinal)).Select(n => n.Split('/')[^2]).Order(StringComparer.Ordinal)];

    /// <summary>The bundle of the system's language.</summary>
    public static string BundleName => GetAssetBundleNameByLanguage(Game.Current.Options.Language);

    /// <summary>The bundle that serves a language.</summary>
    public static string GetAssetBundleNameByLanguage(string language)
    {
        string name = language.ToLowerInvariant();
        return name == "chinesesimplified" ? "chinese" : Bundles.Contains(name) ? name : English;
    }

    /// <summary>Keeps which bundle the program has last taken from its own files, texts or narration: it tells whoever looks into the saved values what is heard and read.</summary>
    public static void SaveBundleName(string bundleName) => Saved.Set("asset_bundle_key", bundleName);

    /// <summary>The text of a key in the system's language.</summary>
    public static string GetStringByKey(string key) => GetStringByKey(key, BundleName);

    /// <summary>The text of a key in the language of a bundle; what it lacks comes from English.</summary>
    public static string GetStringByKey(string key, string bundleName)
    {
        foreach (string bundle in (string[])[bundleName, English])
            if (tables.GetOrAdd(bundle, Read).TryGetValue(key, out var text)) return text;
        Log.Missing("text", key, $"It belongs into {Folder}{English}/{Table}.xml. {Nearest.Hint(key, tables.GetOrAdd(English, Read).Keys)}");
        return "";
    }

    static Dictionary<string, string> Read(string bundle) => XmlManager.ReadXmlToDicString(Content.Text($"{Folder}{bundle}/{Table}.xml") ?? "");

    /// <summary>A picture that is another one in each language.</summary>
    public static Picture GetSpriteByName(string imgName) => GetSpriteByName(imgName, BundleName);

    /// <summary>A picture from a bundle; what it lacks comes from English.</summary>
    public static Picture GetSpriteByName(string imgName, string bundleName) =>
        Folder + (Content.Has($"{Folder}{bundleName}/{imgName}.svg") ? bundleName : English) + "/" + imgName;

    // ---- narration

    /// <summary>A spoken line from the best pack that has it: the open game's in this language, then in English, then the home's, then any game's.</summary>
    public static SoundClip? GetAudioClipByName(string fileName)
    {
        string game = Game.Current.Service<Narrated>().Game;
        string[] packs = [$"{game}_{BundleName}", $"{game}_{English}", $"{Home}_{BundleName}", $"{Home}_{English}", Narration.PackOf(fileName)];
        return packs.Select(pack => Narration.Open(pack, fileName)).FirstOrDefault(clip => clip is not null);
    }

    /// <summary>Makes a game's narration the one that is heard. If this language does not travel with the program, it is fetched first; where there is none, English is spoken.</summary>
    public static async Flow DownLoadAddressable(string gameName)
    {
        string game = gameName.ToLowerInvariant(), pack = $"{game}_{BundleName}";
        if (!await Narration.Fetch(pack)) SaveBundleName(Narration.Packs.Contains(pack) ? pack : $"{game}_{English}");
        Narrate(game);
    }

    /// <summary>Back to the narration of the home screen.</summary>
    public static void ReleaseNarrationSound() => Narrate(Home);

    static void Narrate(string game)
    {
        Game.Current.Service<Narrated>().Game = game;
        if (SoundManager.Exist) SoundManager.Instance.InstallAgain();
    }
}

namespace Purlo.Module;

/// <summary>Spoken lines. A pack holds one game's lines in one language: <c>bakery_english/narr_bakery_02.ogg</c>.</summary>
public static class Narration
{
    const string Folder = "framework/core/sound/narration/", Ending = ".ogg";

    static readonly Lazy<Dictionary<string, string>> inAnyPack = new(() => Content.Names.Where(n => n.StartsWith(Folder, StringComparison.OrdinalIgnoreCase) && n.EndsWith("_english/" + Path.GetFileName(n), StringComparison.Ordinal) && n.EndsWith(Ending, StringComparison.Ordinal))
        .OrderBy(n => n.StartsWith(Folder + "home_", StringComparison.Ordinal) ? 0 : 1).ThenBy(n => n, StringComparer.Ordinal)
        .GroupBy(n => Path.GetFileNameWithoutExtension(n)).ToDictionary(g => g.Key, g => g.First()));

    sealed class Shelf { public readonly Dictionary<string, SoundClip> Clips = []; }

    /// <summary>A line from the best pack that has it: the open game's in this language, then in English, then any game's.</summary>
    public static SoundClip? Find(string name)
    {
        string? file = Packs.Select(pack => $"{Folder}{pack}/{name}{Ending}").FirstOrDefault(Content.Has) ?? inAnyPack.Value.GetValueOrDefault(name);
        if (file is null) return null;
        var shelf = Game.Current.Service<Shelf>().Clips;
        return shelf.TryGetValue(file, out var known) ? known : shelf[file] = new(name, () => Content.Open(file)!);
    }

    static string[] Packs => LocalizeResourceManager.NarrationPacks;
}

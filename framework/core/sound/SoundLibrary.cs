using System.Globalization;
using System.Text.RegularExpressions;
namespace Purlo.Module;

/// <summary>Every sound that the app can make, by name: effects (<c>*.sfx</c>), tunes (<c>*.tune</c>) and spoken lines (<c>voices/PACK/*.ogg</c>).</summary>
public static partial class SoundLibrary
{
    static readonly Lazy<Dictionary<string, Recipe>> recipes = new(() => Texts(".sfx").SelectMany(Recipe.Read).GroupBy(r => r.Name).ToDictionary(g => g.Key, g => g.First()));
    static readonly Lazy<Dictionary<string, Score>> scores = new(() => Texts(".tune").Select(Score.Read).GroupBy(s => s.Name).ToDictionary(g => g.Key, g => g.First()));

    /// <summary>Further names, as in "cat_hotel = cat_joy+1"; they stand in the section [names].</summary>
    static readonly Lazy<Dictionary<string, string>> names = new(() => SoundSheets.Names("names"));

    /// <summary>The clips that this game has used, so that all its sheets share them.</summary>
    sealed class Shelf { public readonly Dictionary<string, SoundClip[]> Clips = []; }

    public static IReadOnlyDictionary<string, Recipe> Recipes => recipes.Value;
    public static IReadOnlyDictionary<string, Score> Scores => scores.Value;

    static IEnumerable<string> Texts(string ending) => Content.Names.Where(n => n.EndsWith(ending, StringComparison.Ordinal)).Order(StringComparer.Ordinal).Select(n => Content.Text(n)!);

    /// <summary>Whether "whoosh" or "whoosh+3" is an effect.</summary>
    public static bool IsEffect(string name) => Recipes.ContainsKey(Split(name).Plain);
    public static bool IsVoice(string name) => Recipes.TryGetValue(Split(name).Plain, out var recipe) && recipe.IsVoice;
    public static bool HasNotes(string name) => Recipes.TryGetValue(name, out var recipe) && recipe.HasNotes;
    public static bool IsTune(string name) => Scores.ContainsKey(Split(name).Plain);
    public static bool Loops(string name) => Recipes.TryGetValue(Split(name).Plain, out var recipe) && recipe.Loops;

    /// <summary>How many semitones a tune lies above C, or below it.</summary>
    public static double FromC(SoundClip tune) => Scores.TryGetValue(tune.Name, out var score) ? score.FromC + tune.Raised : 0;

    /// <summary>What somebody may have meant by a name that does not exist, or why it is not heard.</summary>
    public static string Hint(string name) => Narration.PackOf(name) is { Length: > 0 } pack ? $"It has words but no clip yet: \"dotnet run authoring/speak.cs {pack}\" speaks it." : Nearest.Hint(name, Recipes.Keys.Concat(Scores.Keys).Concat(names.Value.Keys).Concat(Narration.Keys));

    /// <summary>The name of the same sound some semitones higher.</summary>
    public static string Raise(string name, int semitones)
    {
        var (plain, already) = Split(name);
        return string.Create(CultureInfo.InvariantCulture, $"{plain}{already + semitones:+0.##;-0.##;''}");
    }

    /// <summary>The recipe or tune behind a name, and how much higher it is played.</summary>
    static (string Plain, double Semitones) Split(string name)
    {
        const int Deepest = 9;
        double higher = 0;
        for (int i = 0; i < Deepest; i++)
        {
            if (Raised().Match(name) is { Success: true } m) (name, higher) = (m.Groups[1].Value, higher + double.Parse(m.Groups[2].Value, CultureInfo.InvariantCulture));
            if (Recipes.ContainsKey(name) || !names.Value.TryGetValue(name, out var meant)) return (name, higher);
            name = meant;
        }
        return (name, higher);
    }

    /// <summary>The clips a sheet's file name stands for, in order; what does not exist is left out. A step of those that climb is always the same.</summary>
    public static SoundClip[] Find(ESoundType type, string fileName)
    {
        int versions = fileName.Contains(SoundSource.Climb) ? 1 : int.MaxValue;
        return fileName.Split([',', SoundSource.Climb], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .SelectMany(one => Range().Match(one) is { Success: true } range ? Numbered(type, range) : FindOne(type, one).Take(versions)).ToArray();
    }

    static SoundClip[] FindOne(ESoundType type, string name)
    {
        if (type == ESoundType.Narration) return LocalizeResourceManager.GetAudioClipByName(name) is { } line ? [line] : [];
        var (plain, semitones) = Split(name);
        return Array.ConvertAll(Plain(plain), c => c.Higher(semitones));
    }

    static SoundClip[] Plain(string name)
    {
        var shelf = Game.Current.Service<Shelf>().Clips;
        if (shelf.TryGetValue(name, out var known)) return known;
        return shelf[name] = Recipes.TryGetValue(name, out var recipe) ? [.. Enumerable.Range(0, recipe.Takes).Select(take => new SoundClip(recipe, take))]
            : Scores.TryGetValue(name, out var score) ? [new(score)] : [];
    }

    /// <summary>Gives back the memory of all clips: a game keeps what it has played, its tunes too, until the child leaves it.</summary>
    internal static void Forget()
    {
        Game.Current.Service<Shelf>().Clips.Clear();
        Narration.Forget();
    }

    /// <summary>"clip_08~11" is clip_08 to clip_11. Where there is none with as many digits as written, two are tried.</summary>
    static IEnumerable<SoundClip> Numbered(ESoundType type, Match range)
    {
        var (stem, digits) = (range.Groups[1].Value, range.Groups[2].Value);
        for (int i = int.Parse(digits), last = int.Parse(range.Groups[3].Value); i <= last; i++)
        {
            var found = FindOne(type, stem + i.ToString().PadLeft(digits.Length, '0'));
            foreach (var clip in found.Length > 0 ? found : FindOne(type, $"{stem}{i:00}")) yield return clip;
        }
    }

    [GeneratedRegex(@"^(.*?)(\d{1,4})~(\d{1,4})$")] private static partial Regex Range();
    [GeneratedRegex(@"^(.+?)([+-]\d+(?:\.\d+)?)$")] private static partial Regex Raised();
}

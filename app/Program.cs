using Lumipa;
using Cast;
using Purlo.Module;
using Shell;

const string Title = "Lumipa", FirstScene = "1.Logo", Prefix = "LUMIPA_";

try
{
    var arguments = Arguments.Read(args);
    if (arguments.AsksForHelp) Console.WriteLine(Arguments.Help);
    else if (arguments.ListsScenes) foreach (string name in Scenes.Names) Console.WriteLine(name);
    else if (arguments.Say is { } sound) Listening.To(sound, OptionsFor(arguments));
    else if (arguments.Shot is { } file) LeavePicture(arguments, file);
    else PlayInWindow(arguments);
    return 0;
}
catch (Exception e) when (e is MistakeException or FolderTakenException or NoWindowException or PlayException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(e.Message);
    return e is MistakeException ? 2 : 1;
}

static void PlayInWindow(Arguments arguments)
{
    try { Play(arguments); }
    catch (Exception e) when (!arguments.IsDeveloper)       // nobody reads the console
    {
        string bundle = LocalizeResourceManager.GetAssetBundleNameByLanguage(Language());
        string Text(string key) => LocalizeResourceManager.GetStringByKey(key, bundle);
        GameWindow.Announce(Title, e is FolderTakenException ? Text("already_open") : $"{Text("cannot_start")}\n\n{e.GetBaseException().Message}");
        throw;
    }
}

static void Play(Arguments arguments)
{
    using var place = new DataFolder(arguments.Data ?? UsualFolder());
    if (place.Fault is { } fault) Console.Error.WriteLine($"warning: nothing will be kept: {fault}");
    using var window = new GameWindow(new Game(OptionsFor(arguments) with
    {
        HasWindow = true,
        WindowSize = arguments.Size,
        DataFolder = place.Path,
        Began = DateTime.Now,
        Seed = arguments.Seed ?? Environment.TickCount,
    }), Title) { Icon = "bakery/button:chef", IsFull = !arguments.IsDeveloper && arguments.Size is null };
    if (arguments.IsDeveloper) _ = DeveloperKeys.Instance;
    if (arguments.Play is { } play)
    {
        window.Show(play);
        return;
    }
    Open(window.Game, arguments);
    window.Run();
}

/// <summary>None where the system knows no home.</summary>
static string? UsualFolder() => Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } home ? Path.Combine(home, Title) : null;

static void LeavePicture(Arguments arguments, string file)
{
    if (arguments.Sheet.Length > 0)
    {
        using var game = new Game(OptionsFor(arguments));
        FamilySheet.Leave(file, arguments.Sheet, arguments.Clips, arguments.In);
        return;
    }
    using var play = new Play(new Game(OptionsFor(arguments) with { DataFolder = arguments.Data, Seed = arguments.Seed ?? 1 })) { AllowsMissing = true };
    var (width, height) = arguments.Size ?? (1280, 720);
    play.Game.View.Resize(width, height);
    if (arguments.Play is { } name) PlayThroughs.Run(name, play);
    else
    {
        Open(play.Game, arguments);
        play.Wait(arguments.After);
    }
    play.Game.Shot(file, width, height);
}

static void Open(Game game, Arguments arguments) =>
    game.Scenes.Open(arguments.Scene ?? (Scenes.Has(FirstScene) ? FirstScene : "sandbox"), alone: arguments.Scene is not null);

static GameOptions OptionsFor(Arguments arguments) => new()
{
    IsDeveloper = arguments.IsDeveloper,
    IsSilent = arguments.IsSilent,
    Language = Language(),
    TakesAnyOpenGl = Setting(Prefix + "OPENGL") == "any",
    Settings = Environment.GetEnvironmentVariables().Cast<System.Collections.DictionaryEntry>().Select(v => ((string)v.Key, Value: (string?)v.Value ?? ""))
        .Where(v => v.Item1.StartsWith(Prefix, StringComparison.Ordinal) && v.Value.Length > 0).ToDictionary(v => v.Item1[Prefix.Length..].ToLowerInvariant(), v => v.Value),
};

static string? Setting(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;

static string Language() => SystemLanguage.FromLocale(Setting("LC_ALL") ?? Setting("LANG") ?? SystemLocale.Preferred);

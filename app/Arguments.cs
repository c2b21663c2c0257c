using System.Globalization;
namespace Lumipa;

/// <summary>What the program was asked for on its command line. Whoever opens a scene or a play-through gets the developers' tools, too; a child never does.</summary>
sealed record Arguments
{
    public bool IsDeveloper { get; private set; }
    public bool AsksForHelp { get; private set; }
    public bool ListsScenes { get; private set; }
    public string? Scene { get; private set; }
    public string? Play { get; private set; }
    public string? Shot { get; private set; }
    public string? Say { get; private set; }
    public string[] Sheet { get; private set; } = [];
    public string[] Clips { get; private set; } = [];
    public string[] In { get; private set; } = [];
    public float After { get; private set; } = 1;
    public (int Width, int Height)? Size { get; private set; }
    public int? Seed { get; private set; }
    public bool IsSilent { get; private set; }
    public string? Data { get; private set; }

    public const string Help = """
        Without options it opens the games. For developers:

        --scenes                        names of all scenes
        --scene NAME                    opens one scene alone
        --play NAME                     shows a play-through; with taps:NAME by a child that only taps
        --shot FILE [--after SECONDS]   leaves a picture of the scene, or of the play's end; needs no display
        --size 1024x768                 in a window or a picture of this shape
        --sheet NAMES --shot FILE       lays drawings side by side; --clip NAMES adds movements, --in NAMES places
        --say NAME                      plays a spoken line, an effect or a tune
        --seed N                        repeats what chance brought
        --data FOLDER                   keeps there what is won
        --silent                        plays no sound
        --dev                           adds the developers' page to the home screen

        Developers' keys in the window:

        F1            leaves a picture of what is seen beside the saved values
        F2            pace 1, 3, 5; the space bar hurries while it is held
        F3            shows or hides areas: pink is touched, blue is met, green just now
        F4            plays on until the next step
        F5            opens the scene anew, with its drawings as they are now
        """;

    const int Largest = 8192;
    static readonly string[] known = ["--dev", "--scenes", "--scene", "--play", "--shot", "--sheet", "--clip", "--in", "--say", "--after", "--size", "--seed", "--silent", "--data"];

    /// <summary>Reads the command line; what it does not know is a <see cref="MistakeException"/> that names the nearest.</summary>
    public static Arguments Read(string[] words)
    {
        var a = new Arguments { IsDeveloper = words.Any(w => w is "--dev" or "--scene" or "--play") };
        for (int i = 0; i < words.Length; i++)
        {
            string option = words[i];
            string Value() => ++i < words.Length ? words[i] : throw new MistakeException($"{option} needs a value.");
            T Number<T>() where T : IParsable<T> => T.TryParse(Value(), CultureInfo.InvariantCulture, out var n) ? n : throw new MistakeException($"{option} needs a number, not \"{words[i]}\".");
            switch (option)
            {
                case "--dev": break;
                case "--scenes": a.ListsScenes = true; break;
                case "--scene": a.Scene = Known(Value(), Scenes.Names, "scene"); break;
                case "--play": a.Play = Known(Value(), PlayThroughs.Names, "play"); break;
                case "--shot": a.Shot = Value(); break;
                case "--sheet": a.Sheet = Value().Split(','); break;
                case "--clip": a.Clips = Value().Split(','); break;
                case "--in": a.In = Value().Split(','); break;
                case "--say": a.Say = Value(); break;
                case "--after": a.After = Number<float>(); break;
                case "--size": a.Size = SizeOf(Value()); break;
                case "--seed": a.Seed = Number<int>(); break;
                case "--silent": a.IsSilent = true; break;
                case "--data": a.Data = Value(); break;
                case "--help" or "-h": a.AsksForHelp = true; break;
                default: throw new MistakeException($"There is no option \"{option}\". {Nearest.Hint(option, known)} --help explains them.");
            }
        }
        return a.Sheet.Length > 0 && a.Shot is null ? throw new MistakeException("--sheet needs --shot FILE, too.") : a;
    }

    static (int, int) SizeOf(string text) => text.Split('x') is [var width, var height] && int.TryParse(width, out int w) && int.TryParse(height, out int h) && w is > 0 and <= Largest && h is > 0 and <= Largest
        ? (w, h) : throw new MistakeException($"--size needs a size such as 1024x768, not \"{text}\".");

    static string Known(string name, IEnumerable<string> names, string kind) =>
        names.FirstOrDefault(n => n.Equals(name, StringComparison.OrdinalIgnoreCase)) ?? throw new MistakeException($"There is no {kind} \"{name}\". {Nearest.Hint(name, names)}");
}

/// <summary>The command line asks for something that does not exist.</summary>
sealed class MistakeException(string message) : Exception(message);

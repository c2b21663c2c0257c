using System.Diagnostics;
using Bench;
using Purlo.Module;

// Without arguments: the same crowd drawn by the engine, by its drawing library alone and by a plain peer library, then some scenes
// and the memory of a tour through all games. Each measurement runs in a process of its own, so that none warms another up.
const string Help = """
    NAME …            what these scenes cost
    crowds            many sprites, beside other libraries
    tour [NAME …]     memory from scene to scene
    play NAME         which frames of a play-through are long
    sight [NAME …]    how long the picture stands still when a child first comes to these scenes, or into each game. What is handed out is
                      compiled ahead: "dotnet publish bench -r linux-x64 --self-contained -o FOLDER" makes such a bench, too
    costs NAME [3]    what is dear to draw in a scene after 3 seconds
    sounds            what it takes to make them
    Before it: --soft draws without OpenGL, --opengl with it even where the processor imitates a graphics card, --size 1920x1080 in a larger window.
    """;
const int Rounds = 5;
string[] home = ["1.Logo", "3.Home"], usual = ["sandbox", "3.Home", "104.Cookie", "_teeth"];

var options = new GameOptions { HasWindow = true };
List<string> setting = [];
while (args is ["--soft" or "--opengl" or "--size", ..])
{
    int used = args[0] == "--size" ? 2 : 1;
    options = used == 1 ? options with { IsSoft = args[0] == "--soft", TakesAnyOpenGl = args[0] == "--opengl" } : options with { WindowSize = (int.Parse(args[1].Split('x')[0]), int.Parse(args[1].Split('x')[1])) };
    setting.AddRange(args[..used]);
    args = args[used..];
}

switch (args)
{
    case ["--help"]: Console.WriteLine(Help); break;
    case ["--crowd", var painter, var size]: Console.WriteLine(Crowd.Measure(painter, Crowd.Sizes[size])); break;
    case ["--scene", var name]: SceneReport.Write(name, options); break;
    case ["tour", .. var names]: Tour.Write(names.Length > 0 ? names : [.. home, .. Tour.Games.SelectMany(game => game.Append("3.Home"))], options); break;
    case ["play", var name]: PlayReport.Write(name, options); break;
    case ["--sight", var name]: SightReport.Write(name, options); break;
    case ["sight", .. var names]: SightReport.Write(names.Length > 0 ? names : [.. GamePack.All.Select(game => game.FirstScene)], name => Run("--sight", name)); break;
    case ["costs", var name, .. var after]: CostReport.Write(name, after is [var seconds] ? int.Parse(seconds) : 3, options); break;
    case ["sounds"]: SoundReport.Write(); break;
    case ["crowds"]: Crowds(); break;
    case []:
        Crowds();
        foreach (string scene in usual) Console.WriteLine(Run("--scene", scene));
        Console.WriteLine(Run("tour"));
        break;
    default:
        foreach (string scene in args) Console.WriteLine(Run("--scene", scene));
        break;
}

void Crowds()
{
    foreach (var (name, crowd) in Crowd.Sizes)
    {
        var times = Crowd.Painters.ToDictionary(p => p, _ => new List<double>());
        for (int i = 0; i < Rounds; i++)
            foreach (string painter in Crowd.Painters) times[painter].Add(double.Parse(Run("--crowd", painter, name)));
        double Median(string painter) => times[painter].Order().ElementAt(Rounds / 2);
        double own = Median(Crowd.Painters[0]);
        Console.WriteLine($"{crowd.Count} sprites of {crowd.Pixels} px, {(crowd.IsMixed ? "mixed" : "sorted")}: " + string.Join(", ", Crowd.Painters.Select(p => $"{p} {Median(p):0.00} ms")) +
            $"; the engine takes {string.Join(" and ", Crowd.Painters.Skip(1).Select(p => $"{own / Median(p):0.00} times {p}"))}");
    }
}

string Run(params string[] arguments)
{
    using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [.. setting, .. arguments]) { RedirectStandardOutput = true })!;
    string text = process.StandardOutput.ReadToEnd().TrimEnd();
    process.WaitForExit();
    return process.ExitCode == 0 ? text : throw new InvalidOperationException($"{string.Join(' ', arguments)} failed");
}

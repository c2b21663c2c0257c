#!/usr/bin/env dotnet
// Speaks the lines that are new or have changed, and deletes the clips of lines that are gone:
//   dotnet run authoring/speak.cs                       in all packs
//   dotnet run authoring/speak.cs bakery                in the packs whose names begin so
//   dotnet run authoring/speak.cs bakery_english KEY…   these lines anew
//   dotnet run authoring/speak.cs --sounds bakery_german   only shows how the lines will be read
// A pack's lines.txt holds "key|friend|words"; speech/voices.txt tells how a friend speaks, speech/words.txt how names are said.
// Needs the Debian packages espeak-ng, vorbis-tools, mecab and mecab-naist-jdic, and the speech model Kokoro with its recorded voices:
// it is looked for in shared/sound/voice, beside the project or above it, or in the folder that VOICES names.
#:package Microsoft.ML.OnnxRuntime@1.31.1
#:property ManagePackageVersionsCentrally=false
#:property PublishAot=false
#:project ../engine/engine.csproj
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.RegularExpressions;
using Microsoft.ML.OnnxRuntime;
using Microsoft.ML.OnnxRuntime.Tensors;
using Toybox;
using static Programs;

const string Packs = "../voices";
string root = Path.GetFullPath(Path.Combine(Here(), Packs));
if (args is ["--sounds", var file] && File.Exists(file)) return Compare(file);
bool mute = args is ["--sounds", ..];
string[] names = mute ? args[1..] : args[..Math.Min(args.Length, 1)], keys = mute ? [] : args[names.Length..];

Line[] lines = [.. Directory.GetDirectories(root).Where(folder => File.Exists(Path.Combine(folder, "lines.txt")) && (names.Length == 0 || Path.GetFileName(folder).StartsWith(names[0]))).Order().SelectMany(Read)];
if (lines.Length == 0) return Fail($"No pack in {root} begins with \"{names[0]}\".");
if (keys.Except(lines.Select(l => l.Key)).ToArray() is { Length: > 0 } unknown) return Fail($"No such line: {string.Join(", ", unknown)}");

if (mute)
{
    foreach (Line line in lines) Console.WriteLine($"{line.Name}|{line.Words}|{Speech.Sounds(line.Words, line.Language, Voices.IsBritish(line.Friend))}");
    return 0;
}
if (keys.Length == 0)
    foreach (string clip in lines.Select(l => Path.GetDirectoryName(l.Clip)!).Distinct().SelectMany(folder => Directory.GetFiles(folder, "*.ogg")).Except(lines.Select(l => l.Clip))) File.Delete(clip);

Line[] due = [.. lines.Where(line => keys.Length > 0 ? keys.Contains(line.Key) : Clip.Said(line.Clip) != Voices.Said(line))];
if (due.Length == 0) return 0;
if (Missing() is { } missing) return Fail(missing);
var voices = new Voices();
Parallel.ForEach(due, new ParallelOptions { MaxDegreeOfParallelism = Voices.AtOnce }, line =>
{
    double seconds = Clip.Write(voices.Say(line), line.Clip, Voices.Said(line));
    Console.WriteLine($"{seconds:0.0} s  {line.Name}");
});
return 0;

static IEnumerable<Line> Read(string folder) => File.ReadLines(Path.Combine(folder, "lines.txt"))
    .Where(line => line.Contains('|') && !line.StartsWith("//")).Select(line => line.Split('|'))
    .Select(w => new Line(w[0], w[1], w[2], folder[(folder.LastIndexOf('_') + 1)..], Path.Combine(folder, w[0] + ".ogg")));

static int Fail(string why)
{
    Console.Error.WriteLine(why);
    return 1;
}

// Compares with sounds that are known to be right: "language|friend|words|sounds".
static int Compare(string file)
{
    var wrong = File.ReadLines(file).Select(line => line.Split('|')).Select(w => (Words: w[2], Right: w[3], Now: Speech.Sounds(w[2], w[0], Voices.IsBritish(w[1])))).Where(s => s.Now != s.Right).ToList();
    foreach ((string words, string right, string now) in wrong) Console.WriteLine($"{words}\n  {right}\n  {now}");
    return wrong.Count;
}

static string? Missing()
{
    string[] path = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator);
    string[] programs = [.. new[] { "espeak-ng", "oggenc", "mecab" }.Where(p => !path.Any(folder => File.Exists(Path.Combine(folder, p)) || File.Exists(Path.Combine(folder, p + ".exe"))))];
    return programs.Length > 0 ? $"Not installed: {string.Join(", ", programs)}. Debian has them as packages."
        : !Directory.Exists(Speech.Dictionary) ? "The Japanese dictionary is missing: install the Debian package mecab-naist-jdic."
        : Voices.Model is null ? "The speech model (model.onnx) is neither in shared/sound/voice nor in the folder that VOICES names." : null;
}

record Line(string Key, string Friend, string Words, string Language, string Clip)
{
    public string Name => $"{Path.GetFileName(Path.GetDirectoryName(Clip))}/{Key}";
}

static class Programs
{
    public static string Here([CallerFilePath] string path = "") => Path.GetDirectoryName(path)!;

    /// <summary>The rows of a table beside this file, without its comments.</summary>
    public static IEnumerable<string> Rows(string table) => File.ReadLines(Path.Combine(Here(), "speech", table)).Where(row => row.Length > 0 && !row.StartsWith("//"));

    public static string Run(string program, string[] arguments, string input = "") => Encoding.UTF8.GetString(Run(program, arguments, Encoding.UTF8.GetBytes(input)).Out);

    public static (byte[] Out, string Errors) Run(string program, string[] arguments, byte[] input)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardInput = true, RedirectStandardError = true };
        using Process process = Process.Start(start)!;
        Task<string> errors = process.StandardError.ReadToEndAsync();
        Task writing = Task.Run(() => { using Stream to = process.StandardInput.BaseStream; to.Write(input); });
        var said = new MemoryStream();
        process.StandardOutput.BaseStream.CopyTo(said);
        writing.Wait();
        process.WaitForExit();
        return process.ExitCode == 0 ? (said.ToArray(), errors.Result) : throw new InvalidOperationException($"{program} ended with {process.ExitCode}: {errors.Result}");
    }
}

/// <summary>The speech model, and who speaks with which mixture of its recorded voices.</summary>
class Voices
{
    const int Width = 256;
    public static readonly int AtOnce = Math.Max(Environment.ProcessorCount / 2, 1);
    static readonly Dictionary<string, string[]> table = Rows("voices.txt").Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToDictionary(w => w[0], w => w[1..]);
    static readonly Dictionary<char, long> symbols = Rows("symbols.txt").ToDictionary(row => row[row.IndexOf(' ') + 1], row => long.Parse(row[..row.IndexOf(' ')]));

    readonly InferenceSession model = new(Model!, new SessionOptions { IntraOpNumThreads = 1 });
    readonly ConcurrentDictionary<(string, string), float[]> styles = [];

    /// <summary>Where the model lies, or null.</summary>
    public static readonly string? Model = Folders().Select(folder => Path.Combine(folder, "model.onnx")).FirstOrDefault(File.Exists);

    static IEnumerable<string> Folders()
    {
        if (Environment.GetEnvironmentVariable("VOICES") is { Length: > 0 } set) yield return set;
        for (string? up = Here(); up is not null; up = Path.GetDirectoryName(up)) yield return Path.Combine(up, "shared/sound/voice");
    }

    // The row of a friend: speed, then shares and voices. That of a language: a high and a low voice.
    static string[] Friend(string name) => table.TryGetValue(name, out var row) && row.Length > 2 ? row : throw new InvalidOperationException($"voices.txt has no friend \"{name}\"");
    public static bool IsBritish(string friend) => Friend(friend)[2][0] == 'b';

    /// <summary>What a clip remembers: when the words or the voice change, it is spoken anew.</summary>
    public static string Said(Line line) => string.Join(' ', Friend(line.Friend)) + "|" + Speech.Spelled(line.Words, line.Language);

    public float[] Say(Line line)
    {
        float[] style = styles.GetOrAdd((line.Friend, line.Language), _ => Style(line.Friend, line.Language));
        long[] sounds = [0, .. Speech.Sounds(line.Words, line.Language, IsBritish(line.Friend)).Where(symbols.ContainsKey).Select(c => symbols[c]), 0];
        int row = Math.Min(sounds.Length - 2, style.Length / Width) - 1;    // the model has a manner of speaking for each length
        using var result = model.Run([
            NamedOnnxValue.CreateFromTensor("tokens", new DenseTensor<long>(sounds, [1, sounds.Length])),
            NamedOnnxValue.CreateFromTensor("style", new DenseTensor<float>(style.AsMemory(row * Width, Width), [1, Width])),
            NamedOnnxValue.CreateFromTensor("speed", new DenseTensor<float>(new[] { Number(Friend(line.Friend)[0]) }, [1]))]);
        return [.. result[0].AsEnumerable<float>()];
    }

    // In another language half of the voice is somebody who speaks it.
    static float[] Style(string friend, string language)
    {
        string[] row = Friend(friend);
        float[] own = Mix([.. row.Skip(1).Chunk(2).Select(v => (Number(v[0]), v[1]))]);
        return table.TryGetValue(language, out string[]? natives) ? Mix((0.5f, natives[row[2][1] == 'm' ? 1 : 0])).Zip(own, (a, b) => a + b / 2).ToArray() : own;
    }

    static float[] Mix(params (float Share, string Voice)[] mixture)
    {
        float[] style = [];
        foreach ((float share, string voice) in mixture)
        {
            float[] one = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(Path.Combine(Path.GetDirectoryName(Model)!, "voices", voice + ".bin"))).ToArray();
            style = style.Length == 0 ? [.. one.Select(x => share * x)] : [.. style.Zip(one, (a, b) => a + share * b)];
        }
        return style;
    }

    static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}

/// <summary>Words as sounds, in the letters that the speech model knows. "^" ties two letters to one sound.</summary>
static partial class Speech
{
    public const string Dictionary = "/var/lib/mecab/dic/naist-jdic";
    static readonly string[] languages = ["english", "german", "spanish", "portuguese", "japanese"];
    static readonly (string From, string To)[]
        english = Pairs("ʔˌn̩ tn ʔn̩ tn ʔn tn a^ɪ I a^ʊ W d^ʒ ʤ e^ɪ A t^ʃ ʧ ɔ^ɪ Y ə^l ᵊl ʲo jo ʲə jə ʲ _ ɚɹ əɹ ɚ əɹ e A r ɹ x k ç k ɐ ə ɬ l ̃ _"),
        others = Pairs("a^ɪ I a^ʊ W ɔ^ø Y ɔ^ɪ Y e^ɪ A o^ʊ O ə^ʊ Q d^z ʣ d^ʒ ʤ t^s ʦ t^ʃ ʧ"),
        german = Pairs("?? ʊʁ ʏ y ɑ a r ʁ ɾ ʁ"),
        british = Pairs("A^ə ɛː iə ɪə ə^ʊ Q"),
        american = Pairs("o^ʊ O ɜːɹ ɜɹ ɜː ɜɹ ɪə iə ː _");
    static readonly Dictionary<string, string> kana = Rows("kana.txt").Select(l => l.Split(' ')).SelectMany(w => w.Skip(1).Select(kana => (kana, w[0]))).ToDictionary();
    static readonly string[][] words = [.. Rows("words.txt").Select(row => row.Split('|', StringSplitOptions.TrimEntries))];

    /// <summary>The words with all names as they are spelled for the voice.</summary>
    public static string Spelled(string line, string language)
    {
        int column = Array.IndexOf(languages, language) + 1;
        return words.Where(row => row[column].Length > 0).Aggregate(line, (said, row) => Regex.Replace(said, $@"(?<![a-zà-ÿ]){Regex.Escape(row[0])}(?![a-zà-ÿ])", row[column], RegexOptions.IgnoreCase));
    }

    public static string Sounds(string line, string language, bool british)
    {
        string words = Spelled(line, language);
        if (language == "japanese") return Japanese(words);
        var sounds = new StringBuilder();
        foreach (string part in Clauses().Split(words.Replace("¡", "").Replace("¿", "")))
            if (part.Length > 0) sounds.Append(",.;:!?…—".Contains(part[0]) ? part[0] + " " : Clause(part, language, british));
        return sounds.Replace("^", "").ToString().Trim();
    }

    static string Clause(string words, string language, bool isBritish)
    {
        string voice = language switch { "german" => "de", "spanish" => "es", "portuguese" => "pt-br", _ => isBritish ? "en-gb" : "en-us" };
        string spoken = Foreign().Replace(Run("espeak-ng", ["-q", "--ipa=1", "--tie=^", "-v", voice, words]), "");
        string sounds = string.Join(' ', spoken.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        if (language != "english") return Change(Change(sounds, others), language == "german" ? german : []).Replace("-", "");
        sounds = Syllabic().Replace(Change(sounds, english), "ᵊ$1").Replace("\u0329", "");
        return Change(sounds, isBritish ? british : american).Replace('o', 'ɔ').Replace('ɾ', 'T').Replace('ʔ', 't');
    }

    // The dictionary tells how each word is said, in katakana: the particle は is ワ.
    static string Japanese(string words)
    {
        var sounds = new StringBuilder();
        foreach (string line in Run("mecab", ["-F", "%m %f[0] %f[8]\n", "-U", "%m %f[0] %m\n", "-E", "", "-d", Dictionary], words).Split('\n'))
        {
            if (line.Split(' ') is not [string word, string kind, string said]) continue;
            if (kind == "記号") sounds.Append(word switch { "。" => ". ", "、" => ", ", "！" => "! ", "？" => "? ", _ => " " });
            else if (kind == "助動詞" && said == "ウ") sounds.Append("ː ");    // はしろう: a long o
            else Syllables(said, sounds.Append(sounds.Length > 0 ? " " : ""));
        }
        return Spaces().Replace(sounds.ToString().Replace("ʔ ", "ʔ").Replace(" ː", "ː"), m => m.Groups[1].Value + " ").Trim();
    }

    static void Syllables(string katakana, StringBuilder sounds)
    {
        string spoken = string.Concat(katakana.Select(c => c is >= 'ァ' and <= 'ヶ' ? (char)(c - 96) : c));
        for (int i = 0; i < spoken.Length; i++)
        {
            if (i + 1 < spoken.Length && kana.TryGetValue(spoken.Substring(i, 2), out string? two)) { sounds.Append(two); i++; continue; }
            sounds.Append(spoken[i] switch { 'ー' => "ː", 'っ' => "ʔ", 'ん' => N(spoken, i + 1), char c => kana.GetValueOrDefault(c.ToString(), "") });
        }
    }

    // ん sounds like what follows it.
    static string N(string spoken, int next)
    {
        string sound = next + 1 < spoken.Length && kana.TryGetValue(spoken.Substring(next, 2), out string? two) ? two : next < spoken.Length ? kana.GetValueOrDefault(spoken[next].ToString(), "") : "";
        return sound.FirstOrDefault() switch { 'm' or 'p' or 'b' => "m", 'k' or 'ɡ' => "ŋ", 'ɲ' or 'ʨ' or 'ʥ' => "ɲ", 'n' or 't' or 'd' or 'ɾ' or 'z' => "n", _ => "ɴ" };
    }

    static (string, string)[] Pairs(string table) => [.. table.Split(' ').Chunk(2).Select(p => (p[0], p[1] == "_" ? "" : p[1]))];
    static string Change(string sounds, (string From, string To)[] pairs) => pairs.Aggregate(sounds, (s, p) => s.Replace(p.From, p.To));

    [GeneratedRegex(@"([,.;:!?…—]+(?:\s+|$))")] private static partial Regex Clauses();
    [GeneratedRegex(@"\(\S+?\)")] private static partial Regex Foreign();    // "(en)" before a word that is read in another language
    [GeneratedRegex(@"\s*([,.!?]?)\s+")] private static partial Regex Spaces();
    [GeneratedRegex("(\\S)\u0329")] private static partial Regex Syllabic();
}

/// <summary>From the model's samples to a clip: no pause is longer than 0.32 s, and all are equally loud.</summary>
static class Clip
{
    const int Rate = 24000;
    const double Average = -16;
    const string Tag = "WORDS=";

    /// <summary>What a clip says, as it stands in its file; "" if there is none.</summary>
    public static string Said(string file)
    {
        if (!File.Exists(file)) return "";
        ReadOnlySpan<byte> clip = File.ReadAllBytes(file);
        int at = clip.IndexOf(Encoding.ASCII.GetBytes(Tag));
        return at < 4 ? "" : Encoding.UTF8.GetString(clip.Slice(at, BitConverter.ToInt32(clip[(at - 4)..]))[Tag.Length..]);
    }

    /// <summary>Writes a clip and tells its seconds. The old one stays until the new one is whole.</summary>
    public static double Write(float[] speech, string file, string said)
    {
        float[] kept = Shorten(speech), loud = kept;
        double gain = 0;
        for (int round = 0; round < 3; round++)    // the limiter takes some loudness away again
        {
            gain += Average - Measure(loud);
            loud = Limit(kept, (float)Math.Pow(10, gain / 20));
        }
        short[] samples = [.. loud.Select(v => (short)(v * short.MaxValue))];
        Run("oggenc", ["-Q", "-r", "-R", $"{Rate}", "-C", "1", "-q", "3", "-c", Tag + said, "-o", file + "~", "-"], MemoryMarshal.AsBytes<short>(samples).ToArray());
        File.Move(file + "~", file, overwrite: true);
        return (double)kept.Length / Rate;
    }

    static double Measure(float[] speech) => Loudness.Average([.. Enumerable.Range(0, (int)((long)speech.Length * Pitch.Rate / Rate)).Select(i => speech[(long)i * Rate / Pitch.Rate])]);

    // Goes down 2 ms before what is too loud, and up again within 60 ms.
    static float[] Limit(float[] speech, float gain)
    {
        const float Peak = 0.5f;    // the codec adds to it
        float down = MathF.Exp(-1 / (0.002f * Rate)), up = MathF.Exp(-1 / (0.06f * Rate));
        float[] level = [.. speech.Select(v => Math.Abs(v * gain))];
        for (int i = level.Length - 2; i >= 0; i--) level[i] = Math.Max(level[i], level[i + 1] * down);
        for (int i = 1; i < level.Length; i++) level[i] = Math.Max(level[i], level[i - 1] * up);
        return [.. speech.Select((v, i) => v * gain * Math.Min(1, Peak / level[i]))];
    }

    static float[] Shorten(float[] speech)
    {
        const float Quiet = 0.004f;
        const int Frame = Rate / 100, Pause = 32, Before = 2, After = 12;    // in hundredths of a second
        bool[] heard = [.. speech.Chunk(Frame).Select(f => f.Max(Math.Abs) > Quiet)];
        int first = Math.Max(Array.IndexOf(heard, true) - Before, 0), last = Math.Min(Array.LastIndexOf(heard, true) + After, heard.Length - 1), quiet = 0;
        var kept = new List<float>();
        for (int i = first; i <= last; i++)
        {
            quiet = heard[i] ? 0 : quiet + 1;
            if (quiet <= Pause) kept.AddRange(speech.Skip(i * Frame).Take(Frame));
        }
        return [.. kept];
    }
}

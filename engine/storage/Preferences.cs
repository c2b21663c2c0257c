using System.Globalization;
using System.Text;
using System.Text.Json;
namespace Toybox;

/// <summary>
/// Saved values by key. They reach the disk beside the old file before that is replaced, at most once a frame and always on the way out,
/// and the file before stays as well. The disk may take its time: the game does not wait for it.
/// </summary>
public sealed class Preferences
{
    readonly Dictionary<string, string> values = [];
    readonly string? file;
    Task<Exception?> writing = Task.FromResult<Exception?>(null);
    bool changed, hasFailed;

    string Before => file + ".old";

    public Preferences(string? folder)
    {
        if (folder is null) return;
        file = Path.Combine(folder, "saved.json");
        try
        {
            Directory.CreateDirectory(folder);
            if (File.Exists(file)) Read(File.ReadAllText(file));
            else if (File.Exists(Before)) Fill();
        }
        catch (Exception e) when (IsDenied(e))
        {
            Fail("read", e);
            SetAside();
            Fill();
        }
    }

    public IEnumerable<string> Keys => values.Keys;
    public bool Has(string key) => values.ContainsKey(key);
    public string Get(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);
    public int Get(string key, int otherwise) => int.TryParse(Get(key), CultureInfo.InvariantCulture, out int value) ? value : otherwise;
    public float Get(string key, float otherwise) => float.TryParse(Get(key), CultureInfo.InvariantCulture, out float value) && float.IsFinite(value) ? value : otherwise;

    public void Set(string key, string value)
    {
        if (values.TryGetValue(key, out var old) && old == value) return;
        values[key] = value;
        changed = true;
    }
    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public void Set(string key, float value) => Set(key, value.ToString("R", CultureInfo.InvariantCulture));

    public void Delete(string key) => changed |= values.Remove(key);

    /// <summary>Forgets everything; for developers only.</summary>
    public void Wipe() { changed |= values.Count > 0; values.Clear(); }

    /// <summary>Writes what has changed; while the disk is still busy, with the next frame.</summary>
    public void Save()
    {
        if (!writing.IsCompleted) return;
        if (writing.Result is { } error) Fail("written", error);
        writing = Task.FromResult<Exception?>(null);
        if (!changed) return;
        changed = false;
        if (file is null) return;
        // One value a line: should the file be damaged one day, the other lines can still be read.
        var text = new StringBuilder("{\n").AppendJoin(",\n", values.Select(v => $"{JsonSerializer.Serialize(v.Key)}: {JsonSerializer.Serialize(v.Value)}")).Append("\n}\n");
        writing = Task.Run(() => Write(text.ToString()));
    }

    Exception? Write(string text)
    {
        try
        {
            using (var to = new FileStream(file + ".new", FileMode.Create))
            {
                to.Write(Encoding.UTF8.GetBytes(text));
                to.Flush(flushToDisk: true);
            }
            if (File.Exists(file)) File.Replace(file + ".new", file!, Before);
            else File.Move(file + ".new", file!);
            hasFailed = false;
            return null;
        }
        catch (Exception e) when (IsDenied(e)) { return e; }
    }

    /// <summary>Writes on the way out, also what could not be written before.</summary>
    internal void Close()
    {
        writing.Wait();
        changed |= hasFailed || writing.Result is not null;
        Save();
        writing.Wait();
        Save();
    }

    static bool IsDenied(Exception e) => e is IOException or UnauthorizedAccessException;

    /// <summary>Play goes on; the next change is tried again.</summary>
    void Fail(string what, Exception e)
    {
        if (!hasFailed) Log.Warn($"saved values could not be {what}: {e.Message}");
        hasFailed = true;
    }

    void Read(string text)
    {
        try
        {
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, string>>(text) ?? throw new JsonException()) values[key] = value ?? "";
        }
        catch (JsonException)
        {
            foreach (var line in text.Split('\n')) Rescue(line);
            Fill();
            Log.Warn($"the saved values were damaged; {values.Count} of them could still be read");
            SetAside();
            changed = true;
            Save();
        }
    }

    /// <summary>Keeps a file that cannot be read as it should be: it is never written over.</summary>
    void SetAside()
    {
        int n = 1;
        while (File.Exists($"{file}.damaged{n}")) n++;
        try { if (File.Exists(file)) File.Move(file, $"{file}.damaged{n}"); }
        catch (Exception e) when (IsDenied(e)) { Fail("set aside", e); }
    }

    /// <summary>What is missing comes from the file before.</summary>
    void Fill()
    {
        try { if (File.Exists(Before)) foreach (var line in File.ReadAllLines(Before)) Rescue(line); }
        catch (Exception e) when (IsDenied(e)) { Fail("read", e); }
    }

    void Rescue(string line)
    {
        try
        {
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, string>>($"{{{line.Trim().TrimEnd(',')}}}")!) values.TryAdd(key, value ?? "");
        }
        catch (JsonException) { }
    }
}

/// <summary>Short words for the saved values of the running game.</summary>
public static class Saved
{
    static Preferences All => Game.Current.Preferences;
    public static bool Has(string key) => All.Has(key);
    public static string Get(string key, string otherwise = "") => All.Get(key, otherwise);
    public static int Get(string key, int otherwise) => All.Get(key, otherwise);
    public static float Get(string key, float otherwise) => All.Get(key, otherwise);
    public static void Set(string key, string value) => All.Set(key, value);
    public static void Set(string key, int value) => All.Set(key, value);
    public static void Set(string key, float value) => All.Set(key, value);
    public static void Delete(string key) => All.Delete(key);

    /// <summary>True only the very first time it is asked for a key: for what a child is told once.</summary>
    public static bool Once(string key)
    {
        if (Has(key)) return false;
        Set(key, 1);
        return true;
    }
}

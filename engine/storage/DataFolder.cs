namespace Toybox;

/// <summary>The folder of the saved values, which belongs to one running copy of the program: a second one would write its old values over what a child has won.</summary>
public sealed class DataFolder : IDisposable
{
    const string LockFile = "in use";

    /// <summary>What the system says when somebody else holds a file: Linux, macOS, Windows.</summary>
    static readonly int[] taken = [11, 35, unchecked((int)0x80070020)];

    readonly FileStream? hold;

    /// <summary>Takes a folder, which is made if need be. Where nothing can be written there is none, and the game plays without keeping anything.</summary>
    /// <exception cref="FolderTakenException">Another copy of the program is running.</exception>
    public DataFolder(string? path)
    {
        if (string.IsNullOrEmpty(path)) { Fault = "there is no folder for saved values"; return; }
        try
        {
            Directory.CreateDirectory(path);
            hold = new(System.IO.Path.Combine(path, LockFile), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            Path = path;
        }
        catch (IOException e) when (taken.Contains(e.HResult)) { throw new FolderTakenException(path); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Fault = e.Message; }
    }

    /// <summary>None where nothing can be written.</summary>
    public string? Path { get; }

    /// <summary>Why there is none.</summary>
    public string? Fault { get; }

    public void Dispose() => hold?.Dispose();
}

/// <summary>Another copy of the program keeps its values in this folder at the moment.</summary>
public sealed class FolderTakenException(string path) : Exception($"The program is running already: it uses {path}.");

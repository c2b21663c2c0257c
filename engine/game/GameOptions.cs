namespace Toybox;

/// <summary>How a game runs; everything has a sensible value for play without a window.</summary>
public sealed record GameOptions
{
    public int Seed { get; init; } = 1;

    /// <summary>Where saved values go; none keeps them in memory only.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Developer mode: test helpers and skip buttons exist.</summary>
    public bool IsDeveloper { get; init; }

    /// <summary>Faults end the run instead of switching one component off.</summary>
    public bool IsStrict { get; init; }

    /// <summary>The game paces itself by a window; without one it never waits for the real clock.</summary>
    public bool HasWindow { get; init; }

    /// <summary>The window's size at first; otherwise it suits the display.</summary>
    public (int Width, int Height)? WindowSize { get; init; }

    /// <summary>Draws on the processor, as where there is no OpenGL.</summary>
    public bool IsSoft { get; init; }

    /// <summary>Takes also an OpenGL that only imitates a graphics card, to be measured or tried.</summary>
    public bool TakesAnyOpenGl { get; init; }

    /// <summary>Plays no sound even in a window.</summary>
    public bool IsSilent { get; init; }

    /// <summary>The calendar's time at the start.</summary>
    public DateTime Began { get; init; } = new(2026, 6, 1, 10, 0, 0);

    /// <summary>The system's language, by its English name.</summary>
    public string Language { get; init; } = "English";

    /// <summary>What the owner of the program has set, by name: a server's address, for example.</summary>
    public IReadOnlyDictionary<string, string> Settings { get; init; } = new Dictionary<string, string>();

    public Action<string> Write { get; init; } = Console.Error.WriteLine;
}

namespace Toybox;

/// <summary>The game's diary: short lines for developers, and the list of content that was asked for but is not there.</summary>
public static class Log
{
    public static void Info(string text) => Game.Current.Options.Write(text);
    public static void Warn(string text) => Game.Current.Options.Write("warning: " + text);

    /// <summary>Notes once that a picture, clip, sound or text is missing. Play goes on; a play-through test fails on it.</summary>
    public static void Missing(string kind, string name, string? why = null)
    {
        string what = $"{kind} \"{name}\"{(why is null ? "" : $" ({why})")}";
        if (Game.Current.MissingContent.Add(what)) Warn("missing " + what);
    }
}

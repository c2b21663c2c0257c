using System.Text.Json;
namespace Purlo.Module;

/// <summary>How a timed piece of play ended.</summary>
public enum EPlayState { Win = 0, Lose = 1, Quit = 2 }

/// <summary>
/// Notes which games and activities are opened and for how long. The notes go into the file <c>events.log</c> beside the saved
/// values, one JSON object a line, and only if the setting "analytics" is "on". Times are whole seconds in which the window was in use.
/// A time or an amount of coins stands there by its own name and as "value", by which all events can be added up.
/// </summary>
public sealed class FirebaseManager : IDisposable
{
    readonly bool available = Game.Current.Options.Settings.GetValueOrDefault("analytics") == "on";
    string gameName = "", contentName = "";
    long gameSince = Now, contentSince = Now;

    /// <summary>An activity goes on whose time has not been noted; if it is one that can be won, its end will be noted, too.</summary>
    bool isPlaying, sendPlayTime;

    /// <summary>Whenever its time is noted, it counts among all activities.</summary>
    bool isCounted;

    static long Now => Game.Current.Ticks / Clock.Rate;

    public FirebaseManager() => Game.Current.Left += Interrupt;

    public static FirebaseManager Instance => Game.Current.Service<FirebaseManager>();

    // ---- the game

    /// <summary>A game was chosen; its id comes in lower case.</summary>
    public void GameClick(string name)
    {
        if (name == "") return;
        gameName = name;
        gameSince = Now;
        SendEvent("game_click_all");
        SendEvent("game_click_" + name);
    }

    /// <summary>The child leaves the game.</summary>
    public void GamePlaytime()
    {
        isPlaying = false;
        if (gameName != "") Send("game_playtime_" + gameName, "play_time", Now - gameSince);
    }

    public void GameEntry(string name) => SendEvent("game_entry_" + name);

    /// <summary>Any event under exactly this name.</summary>
    public void SendEvent(string eventName) => Send(eventName, null, 0);
    public void LogEvent(string name) => SendEvent($"{gameName}_{name}");

    // ---- what is played in it

    public void ContentShow(string name) => SendEvent($"{gameName}_contents_show_{name}");
    public void SessionStart(string name) => SendEvent($"{gameName}_session_start_{name}");

    /// <summary>Begins a piece of play; the time goes on.</summary>
    public void SessionNoneCheckTimeStart(string name)
    {
        contentName = name;
        SessionStart(name);
    }

    /// <summary>Begins a piece of play whose end is told by <see cref="ContentsPlaytime(EPlayState, string)"/>.</summary>
    public void SessionCheckTimeStart(string name)
    {
        sendPlayTime = true;
        ContentsStart(name);
        SessionStart(name);
    }

    /// <summary>An activity was chosen: it is the present one, unless it is only a part of another, and its time begins.</summary>
    public void ContentsClick(string name, bool isMain = true)
    {
        SendEvent($"{gameName}_contents_click_all");
        SendEvent($"{gameName}_contents_click_{name}");
        if (isMain) contentName = name;
        Begin();
    }

    /// <summary>As <see cref="ContentsClick"/>; what is only looked at counts for itself and leaves the present activity as it is.</summary>
    public void ContentsClick_Dinosaur(string name, bool ignorePlayTime)
    {
        if (!ignorePlayTime) { ContentsClick(name); return; }
        SendEvent($"{gameName}_contents_click_{name}");
        Begin();
    }

    /// <summary>Chosen, but not timed.</summary>
    public void NoneTimeContentsClick(string name)
    {
        SendEvent($"{gameName}_contents_click_all");
        SendEvent($"{gameName}_contents_click_{name}");
    }

    /// <summary>The time of an activity begins, without a note that it was chosen.</summary>
    /// <param name="isCounted">Whenever its time is noted, it counts among all activities, also if the user only turns to something else.</param>
    public void ContentsStart(string name, bool isCounted = false)
    {
        contentName = name;
        Begin(isCounted);
    }

    void Begin(bool isCounted = false) => (contentSince, isPlaying, this.isCounted) = (Now, true, isCounted);

    /// <summary>How long the present activity has been played.</summary>
    public void ContentsPlaytime()
    {
        SendPlaytime();
        if (GamePack.Current is { IsTimedOnAndOn: true }) Begin();
    }

    public void ContentsPlaytimeEnd()
    {
        SendEvent($"{gameName}_contents_playtime_all");
        SendPlaytime();
    }

    void SendPlaytime()
    {
        isPlaying = false;
        Send($"{gameName}_contents_playtime_{contentName}", "play_time", Now - contentSince);
    }

    /// <summary>How a timed piece of play ended; once for each start. Without a name it is the present one.</summary>
    public void ContentsPlaytime(EPlayState state, string name = "")
    {
        if (!sendPlayTime) return;
        isPlaying = sendPlayTime = false;
        if (name != "") contentName = name;
        Send($"{gameName}_contents_playtime_{contentName}_{state}", "play_time", Now - contentSince);
        Send($"{gameName}_contents_playtime_all", "play_time", Now - contentSince);
    }

    /// <summary>The user turns to something else and may not come back: the time until now is noted, and counts anew from here.</summary>
    void Interrupt()
    {
        if (!isPlaying || sendPlayTime || Now == contentSince) return;
        if (isCounted) ContentsPlaytimeEnd();
        else SendPlaytime();
        Begin(isCounted);
    }

    /// <summary>The program ends, and with it what is being played.</summary>
    public void Dispose()
    {
        if (sendPlayTime) ContentsPlaytime(EPlayState.Quit);
        else Interrupt();
    }

    // ---- what is won and spent

    public void CoinGain(string name, int coin) => Send($"{gameName}_coin_gain_{name}", "coin", coin);
    public void CoinLoss(string name, int coin) => Send($"{gameName}_coin_loss_{name}", "coin", coin);
    public void ShopBuyEvent(string heroName, int num) => SendEvent($"{gameName}_coin_use_{heroName}_{num}");
    public void SkillEvent(string name) => SendEvent($"{gameName}_skill_use_{name}");

    void Send(string name, string? what, long value)
    {
        if (!available) return;
        var line = new Dictionary<string, object> { ["event"] = name, ["time"] = UnixTime.Seconds };
        if (what is not null) line[what] = line["value"] = value;
        string text = JsonSerializer.Serialize(line);
        if (Game.Current.Options.DataFolder is not { } folder) { Log.Info(text); return; }
        try { File.AppendAllText(Path.Combine(folder, "events.log"), text + "\n"); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warn($"the event \"{name}\" could not be noted: {e.Message}"); }
    }
}

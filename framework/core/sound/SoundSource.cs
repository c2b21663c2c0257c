namespace Purlo.Module;

/// <summary>The channel on which a sound plays.</summary>
public enum ESoundType { Bgm = 0, Narration = 1, Effect = 2, UI = 3 }

/// <summary>One row of a sound sheet: what a key sounds like.</summary>
public sealed class SoundSource
{
    public string category1 = "", category2 = "";
    public ESoundType type;

    /// <summary>Spoken: its clips are looked up for the language and the game when the sheet is installed.</summary>
    public bool localize;

    /// <summary>A clip's name; "whoosh+3" is three semitones higher, "a,b" are two to choose from, "a>b" follow each other, "step_1~3" is a numbered range.</summary>
    public string fileName = "";

    public string ext = "";
    public float delay;
    public bool loop;

    /// <summary>The pause between the repeats of a looping effect.</summary>
    public float interval;

    public float volume = 1;

    /// <summary>How many may sound at once; below zero any number.</summary>
    public int overlap = -1;

    public string key = "";
    public SoundClip[] clips = [];

    /// <summary>Its place in the sheet it came from.</summary>
    public int idx;

    public bool HasClip() => clips.Length > 0;

    internal const char Climb = '>';
    const float Rest = 4;
    int next, turn;
    float lastTime;

    /// <summary>The clip for this time: one of them in changing order, never the same twice in a row and without the game's dice, or the next step of those that climb. After a rest they begin anew.</summary>
    internal SoundClip Choose()
    {
        if (clips.Length == 1) return clips[0];
        if (!fileName.Contains(Climb)) return clips[next = (next + 1 + turn++ / clips.Length % (clips.Length - 1)) % clips.Length];
        if (Clock.Time - lastTime > Rest) next = 0;
        lastTime = Clock.Time;
        return clips[next++ % clips.Length];
    }
}

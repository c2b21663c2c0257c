namespace Toybox;

/// <summary>What kind of sound it is: speech is always heard above the others.</summary>
public enum SoundGroup { Music, Speech, Effect, Interface }

/// <summary>A clip that is being played. It ends by the game's clock, with or without loudspeakers. A loop is no reason to wait.</summary>
public sealed class PlayingSound : Wait
{
    public PlayingSound(SoundClip[] turns, SoundGroup group, bool loops, float delay) => (Turns, Group, Loops, Delay) = (turns, group, loops, delay);

    /// <summary>One clip, or several of a loop that take turns: each is played to its end, then the next one begins.</summary>
    public SoundClip[] Turns { get; }

    /// <summary>What is heard now, by the game's clock.</summary>
    public SoundClip Clip
    {
        get
        {
            double all = 0;
            foreach (var clip in Turns) all += clip.Length;
            double left = (frames * Clock.Step - Delay) % all;
            foreach (var clip in Turns) if ((left -= clip.Length) < 0) return clip;
            return Turns[0];
        }
    }

    public SoundGroup Group { get; }
    public bool Loops { get; }

    /// <summary>Seconds until it begins.</summary>
    public float Delay { get; }

    public float Volume { get; set; } = 1;
    public bool IsMuted { get; set; }

    /// <summary>It holds its breath, and its end waits too.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Over, or stopped.</summary>
    public bool IsEnded { get; private set; }

    /// <summary>Called once when it has been played to its end, not when it is stopped.</summary>
    public Action? Ended { get; set; }

    public void Stop() => IsEnded = true;

    int frames;

    /// <summary>One frame passes; tells whether that was the end.</summary>
    internal bool Advance()
    {
        if (IsEnded || IsPaused) return false;
        frames++;
        return IsEnded = WasPlayedOut = !Loops && frames * Clock.Step >= Delay + Clip.Length;      // in this order: the mixer may look in between
    }

    internal bool WasPlayedOut { get; private set; }
    internal bool HasBegun => frames * Clock.Step >= Delay;

    protected internal override bool IsOver(Flow flow) => IsEnded || Loops;
}

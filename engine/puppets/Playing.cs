namespace Toybox;

/// <summary>A clip on its way. A flow that awaits it goes on when it ends, is replaced or its puppet is hidden; a repeated one counts as ended after its first round.</summary>
public sealed class Playing : Wait
{
    readonly Puppet puppet;
    float frames;
    bool begun;

    internal Playing(Puppet puppet, Clip? clip, bool loops) => (this.puppet, Clip, Loops, IsEnded) = (puppet, clip, loops, clip is null);

    internal Clip? Clip { get; }
    internal bool Loops { get; }

    /// <summary>The name of the library's clip, or "" where nothing plays.</summary>
    public string Name => Clip?.Name ?? "";
    public bool IsEnded { get; internal set; }

    /// <summary>A repeated clip has just begun anew.</summary>
    internal bool IsRoundOver { get; private set; }

    /// <summary>Stands still at a moment that somebody else sets.</summary>
    internal bool IsHeld { get; set; }

    public float Time => Clip is null ? 0 : Math.Min(frames / Clock.Rate, Clip.Length);
    float Last => Clip!.Length * Clock.Rate;

    protected internal override bool IsOver(Flow flow) => IsEnded || !puppet.IsOn && flow.Waited > 0;

    /// <summary>One frame later; false once a clip that is not repeated has come to its end.</summary>
    internal bool Advance(float speed)
    {
        if (Clip is null) return false;
        if (IsHeld) return true;
        float before = begun ? frames : -0.001f;
        if (begun) frames += speed;
        begun = true;
        IsRoundOver = Loops && frames >= Last;
        if (IsRoundOver)
        {
            IsEnded = true;
            Pass(before, Last);
            (before, frames) = (-0.001f, frames % Last);
        }
        Pass(before, frames);
        return Loops || frames < Last;
    }

    /// <summary>Sets the moment; events on the way there happen, also backwards.</summary>
    internal void MoveTo(float time)
    {
        float before = begun ? frames : -0.001f;
        begun = true;
        frames = Math.Clamp(time, 0, Clip!.Length) * Clock.Rate;
        Pass(Math.Min(before, frames), Math.Max(before, frames));
    }

    /// <summary>Begins somewhere in the middle, so that friends do not breathe in step.</summary>
    internal void Shift(float time) => (frames, begun) = (time * Clock.Rate, true);

    /// <summary>The same clip is asked for again while it is repeated: it goes on where it is.</summary>
    internal bool GoesOnAs(Playing next)
    {
        if (!Loops || !next.Loops || IsHeld || Clip != next.Clip) return false;
        IsEnded = true;
        next.Shift(Time);
        return true;
    }

    void Pass(float from, float to)
    {
        foreach (var mark in Clip!.Marks)
            if (mark.Time * Clock.Rate is var at && at > from && at <= to) puppet.Raise(mark);
    }
}

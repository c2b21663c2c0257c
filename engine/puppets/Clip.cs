namespace Toybox;

/// <summary>Writes a pose for a moment of a clip: the same second always gives the same pose.</summary>
public delegate void Movement(Pose pose, float time);

/// <summary>A movement with its length and what happens on the way.</summary>
public sealed class Clip(string name, float length, bool loops, Movement act)
{
    internal readonly record struct Mark(float Time, string Event, string? Sound);
    readonly List<Mark> marks = [];

    public string Name => name;
    public float Length => length;

    /// <summary>Made to be repeated: its end meets its beginning.</summary>
    public bool Loops => loops;

    /// <summary>How far its steps lead in a second, in heights of whoever walks; 0 for all that stays in its place.</summary>
    public float Way { get; private set; }

    internal Movement Act => act;
    internal IReadOnlyList<Mark> Marks => marks;

    /// <summary>Something that happens at this second: others may wait for it, and it may be heard, by the key of its sound.</summary>
    public Clip Event(string what, float at, string? sound = null)
    {
        marks.Add(new(at, what, sound));
        return this;
    }

    /// <summary>It walks: its steps keep to the ground however fast its puppet is moved.</summary>
    public Clip Covers(float heights)
    {
        Way = heights;
        return this;
    }

    /// <summary>A sound alone, by its key.</summary>
    public Clip Sound(string key, float at) => Event("", at, key);
}

/// <summary>A book of clips for all puppets of some plans ("front", "side", "quad"), or for one drawing by its name. Every book is found by itself.</summary>
public abstract class Moves(params string[] plans)
{
    readonly List<Clip> clips = [];

    internal string[] Plans => plans;
    internal IReadOnlyList<Clip> Clips => clips;

    /// <summary>A clip that is repeated.</summary>
    protected Clip Loop(string name, float seconds, Movement act) => Add(new(name, seconds, true, act));

    /// <summary>A clip that is played once.</summary>
    protected Clip Once(string name, float seconds, Movement act) => Add(new(name, seconds, false, act));

    Clip Add(Clip clip)
    {
        clips.Add(clip);
        return clip;
    }
}

namespace Toybox;

/// <summary>One layer of movement: what plays now, what comes next, and the pose it grows out of.</summary>
sealed class ClipLayer(Puppet puppet, int number)
{
    static readonly float mixing = Puppet.MixTime * Clock.Rate;
    readonly List<Playing> next = [];
    Pose? pose, before;
    float mixed = mixing;

    public int Number => number;
    public Playing? Now { get; private set; }
    bool IsMixing => mixed < mixing;

    /// <summary>How far the new movement has taken over.</summary>
    float Share => IsMixing ? mixed / mixing is var k ? k * k * (3 - 2 * k) : 1 : 1;

    public void Start(Playing? playing)
    {
        foreach (var waiting in next) waiting.IsEnded = true;
        next.Clear();
        if (playing is not null && Now is not null && Now.GoesOnAs(playing)) Now = playing;
        else Change(playing);
    }

    /// <summary>Plays this when the present clip, or the present round of it, has ended.</summary>
    public void Queue(Playing playing)
    {
        if (Now is null) Change(playing);
        else next.Add(playing);
    }

    void Change(Playing? playing)
    {
        if (Write() is { } last) (before ??= new(puppet.Rig)).Take(last);
        else before = null;
        if (Now is not null) Now.IsEnded = true;
        Now = playing is { Clip: null } ? null : playing;
        mixed = number == 0 && before is null ? mixing : 0;      // the first movement of all has nothing to grow out of
    }

    /// <summary>One frame later; true when it has nothing more to do.</summary>
    public bool Advance(float speed)
    {
        mixed = Math.Min(mixed + 1, mixing);
        if (Now is not { } playing) return true;
        bool goesOn = playing.Advance(speed);
        if (Now != playing) return Now is null;      // an event on the way has started something else
        if (next.Count > 0 && (playing.IsRoundOver || !goesOn))
        {
            var following = next[0];
            next.RemoveAt(0);
            Change(following);
            return Now is null || !Now.Advance(speed);
        }
        if (!goesOn) playing.IsEnded = true;
        return !goesOn;
    }

    /// <summary>The pose of this moment, grown out of the one before; null when this layer is silent.</summary>
    Pose? Write()
    {
        if (Now?.Clip is not { } clip) return null;
        pose ??= new(puppet.Rig);
        pose.Clear();
        clip.Act(pose, Now.Time);
        if (before is not null && IsMixing) pose.Keep(before, 1 - Share);
        return pose;
    }

    /// <summary>Lays this layer over those below it.</summary>
    public void AddTo(Pose whole)
    {
        if (Write() is { } own) whole.Cover(own, before is null ? Share : 1);
        else if (before is not null && IsMixing) whole.Cover(before, 1 - Share);
    }

    /// <summary>Whether something that plays or waits will come to this event.</summary>
    public bool Expects(string what) => Now is { IsEnded: false } or { Loops: true } && Has(Now, what) || next.Exists(n => Has(n, what));
    static bool Has(Playing playing, string what) => playing.Clip?.Marks.Any(m => m.Event == what) == true;

    /// <summary>The puppet has another drawing now.</summary>
    public void Forget() => (pose, before) = (null, null);
}

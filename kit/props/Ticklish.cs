namespace PlayKit;

/// <summary>Whoever stands beside the play answers a tap, too. The shape on this node is where he can be touched; to a child that waits for help he is nothing to do.</summary>
public sealed class Ticklish(string sound) : Component
{
    /// <summary>He laughs and goes on with what he did, or only hops if he is busy.</summary>
    public Ticklish(Puppet puppet, string sound, string clip = "laugh") : this(sound) => Tickled += () =>
    {
        string before = puppet.Clip;
        if (before != Pastime && !puppet.IsResting) return;
        puppet.Play(clip);
        puppet.Queue(before == "" ? Pastime : before, loop: true);
    };

    /// <summary>What he does when he has time, unless he rests.</summary>
    public string Pastime { get; set; } = "idle";

    public event Action? Tickled;

    protected override void OnCreate()
    {
        var touch = new UserInput { useClick = true };
        touch.onPress += _ =>
        {
            Sounds.Play(sound);
            Node.Squash(0.08f);
            Tickled?.Invoke();
        };
        Node.Add(touch);
    }
}

namespace PlayKit;

/// <summary>Whoever stands beside the play answers a tap, too: he laughs and goes on with what he did, or only hops if he is busy. The shape on his node is where he can be touched.</summary>
public sealed class Ticklish(Puppet puppet, string sound, string clip = "laugh") : Component
{
    /// <summary>What he does when he has time.</summary>
    public string Pastime { get; init; } = "idle";

    protected override void OnCreate()
    {
        var touch = new UserInput { useClick = true };
        touch.onPress += _ => Answer();
        Node.Add(touch);
    }

    void Answer()
    {
        Sounds.Play(sound);
        Node.Squash(0.08f);
        if (puppet.Clip != "" && puppet.Clip != Pastime) return;
        puppet.Play(clip);
        puppet.Queue(Pastime, loop: true);
    }
}

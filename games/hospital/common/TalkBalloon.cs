namespace Lumipa.Hospital;

/// <summary>A balloon beside the patient, in which a friend says what comes next.</summary>
public sealed class TalkBalloon(string appears, string friend = "diro") : Component
{
    static readonly Vector2 window = new(1.18f, 1.2f);
    readonly Puppet speaker = new(friend) { Skin = "doctor" };
    readonly Mask paper = Mask.Oval(2.5f, 1.9f);

    protected override void OnCreate()
    {
        Node.Add(new Node("paper") { new Sprite("cast/ui/balloon") });
        Node.Add(new Node("window", window.X, window.Y) { paper }, new Node("speaker", window.X, -0.95f) { speaker.ShowIn(paper) }.Sized(0.42f));
    }

    /// <summary>Pops up and is heard to its end; over while it goes.</summary>
    public async Flow Explain(string line)
    {
        Node.Active = true;
        Node.PopIn(1, 0.5f);
        await Sounds.Play(appears);         // it is his own voice
        await speaker.Say(line);
        Node.PopAway(0.3f);
    }
}

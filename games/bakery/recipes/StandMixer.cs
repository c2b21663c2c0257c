namespace Lumipa.Bakery;

/// <summary>The mixer on the kitchen's table: it looks on, is glad with the child, and works itself where a recipe needs it.</summary>
public sealed class StandMixer : Component
{
    const float Way = 0.8f;
    static readonly Vector2 behind = new(-0.85f, -0.2f), aside = new(-4.75f, -0.1f);

    /// <summary>It moves by itself; recipes may lead it.</summary>
    public Puppet Body { get; } = new("bakery/recipes/mixer");

    protected override void OnCreate()
    {
        Node.Position = behind;
        Node.Add(Body, new Box(2.9f, 1.5f) { Offset = new(0, 2.5f) }, new Ticklish(Body, "kitchen_mixer_laugh"));
    }

    /// <summary>Is glad about what was done.</summary>
    public void Cheer() { if (Body.Clip is "" or "idle") Body.Play("laugh"); }

    /// <summary>What is tall would hide it: it looks on from the left.</summary>
    public void StepAside()
    {
        Node.ScaleTo(0.74f, Way).Ease(InOutQuad);
        Node.MoveTo(aside, Way).Ease(InOutQuad);
    }
}

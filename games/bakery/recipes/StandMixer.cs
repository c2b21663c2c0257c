namespace Lumipa.Bakery;

/// <summary>The mixer on the kitchen's table: it looks on, is glad with the child, and works itself where a recipe needs it.</summary>
public sealed class StandMixer : Component
{
    const float Way = 0.8f, Near = 1.5f, Far = 0.78f;
    static readonly Vector2 home = new(-3.75f, -0.02f), aside = new(-4.75f, -0.1f), atWork = new(-1, -3.4f);

    /// <summary>It moves by itself; recipes may lead it.</summary>
    public Puppet Body { get; } = new("bakery/recipes/mixer");

    protected override void OnCreate()
    {
        (Node.Position, Node.Scale) = (home, new(Far));
        Node.Add(Body, new Box(2.9f, 1.5f) { Offset = new(0, 2.5f) }, new Ticklish(Body, "kitchen_mixer_laugh"));
    }

    /// <summary>Is glad about what was done.</summary>
    public void Cheer() { if (Body.IsResting) Body.Play("laugh"); }

    /// <summary>What is tall would hide it: it looks on from farther left.</summary>
    public void StepAside()
    {
        Node.ScaleTo(0.74f, Way).Ease(InOutQuad);
        Node.MoveTo(aside, Way).Ease(InOutQuad);
    }

    /// <summary>It comes to the child, with its head up and without its own bowl.</summary>
    public async Flow ComeNear()
    {
        Node.Get<UserInput>()!.Interactable = false;
        Body.Slot("bowl").Look = Body.Slot("bowl_back").Look = "none";
        Body.Play("open", loop: true);
        Node.ScaleTo(Near, Way).Ease(InOutQuad);
        await Node.MoveTo(atWork, Way).Ease(InOutQuad);
    }

    /// <summary>Back to its place behind the table.</summary>
    public async Flow GoBack()
    {
        Body.Stop();
        Body.Order = 0;
        Node.ScaleTo(Far, Way).Ease(InOutQuad);
        await Node.MoveTo(home, Way).Ease(InOutQuad);
        Body.Slot("bowl").Look = Body.Slot("bowl_back").Look = "own";
        Node.Get<UserInput>()!.Interactable = true;
    }

    /// <summary>Where a bowl stands in it, and its button.</summary>
    public Vector2 Seat => Node.ToWorld(new(-0.62f, 0.32f));
    public Vector2 Button => Node.ToWorld(new(0.76f, 0.66f));
}

namespace Lumipa.Runner;

/// <summary>Where a world says thank you: its own sky and houses, and before them a round place with flags.</summary>
public sealed class Square : Component
{
    const int Strips = 2;

    public required HeroWorld World { get; init; }

    protected override void OnCreate()
    {
        var stage = World.Stages[0];
        Node.Add(new Node("scenery") { new Scenery { World = World, Stage = stage with { Fans = [] }, Strips = Strips, Way = () => 0, Height = () => 0 } });
        Node.Add(new Node("square") { new Backdrop(World.Square().Name) });
    }
}

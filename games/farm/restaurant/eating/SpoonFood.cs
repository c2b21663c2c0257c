namespace Lumipa.Farm;

/// <summary>A dish that the spoon empties, one portion after another.</summary>
public sealed class SpoonFood : Component
{
    readonly Node next = new("next");

    public required Queue<Node> Portions { get; init; }

    /// <summary>Where the next portion lies.</summary>
    public DropTarget Place { get; private set; } = null!;

    protected override void OnCreate()
    {
        Place = new() { Wants = tool => tool is EatingSpoon { IsFood: false } && Portions.Count > 0 };
        next.Add(new Circle(0.45f));
        next.Add(Place);
        Node.Add(next);
        next.Position = Portions.Peek().Position;
    }

    public bool Reaches(Shape spoon) => Portions.Count > 0 && spoon.Overlaps(next.Need<Shape>());

    /// <summary>It lies on the spoon now.</summary>
    public Node SetSpoon()
    {
        var portion = Portions.Dequeue();
        if (Portions.Count > 0) next.Position = Portions.Peek().Position;
        return portion;
    }
}

namespace PlayKit;

/// <summary>
/// Something that things lie in: its back is drawn behind them, its front before them. They lie below <see cref="Inside"/>, or come after
/// it in the tree, as a beak that dips into a bowl.
/// </summary>
/// <param name="back">All of it, or only its back.</param>
/// <param name="front">By itself the part of the same drawing that is called "front".</param>
public sealed class Vessel(Picture back, Picture? front = null) : Component
{
    /// <summary>The order of its back and of what lies in it; its front is one above.</summary>
    public int Order { get; init; }

    public Node Inside { get; } = new("inside");

    protected override void OnCreate()
    {
        Node.Add(new Node("back") { new Sprite(back) { Order = Order } });
        Node.Add(Inside);
        Node.Add(new Node("front") { new Sprite(front ?? back.Name + "#front") { Order = Order + 1 } });
    }

    /// <summary>Puts a thing into it where it is, or at a place in it.</summary>
    public void Hold(Node thing, Vector2? place = null)
    {
        thing.MoveInto(Inside);
        if (place is { } there) thing.Position = there;
    }
}

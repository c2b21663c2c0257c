namespace PlayKit;

/// <summary>
/// Something to do with the things of a bar at the right edge. It is told what there is, what that sounds like and where it goes; how it ends
/// tell <see cref="DecoBar"/>, <see cref="FillBar"/>, <see cref="PaintBar"/> and <see cref="Shaker"/>.
/// </summary>
public abstract class BarStep : Step
{
    public required BarGoods Goods { get; init; }
    public ToolSounds Sound { get; init; } = ToolSounds.OfBar();
    public Picture Frame { get; init; } = "cast/ui/bar:pink";

    /// <summary>Each thing is there for one use: then it leaves the bar, and the others close up.</summary>
    public bool IsUsedUp { get; init; }

    /// <summary>Something was chosen, by its number.</summary>
    public event Action<int>? Picked;

    /// <summary>The last thing that was chosen; -1 before the first.</summary>
    public int Last { get; private set; } = -1;

    /// <summary>The child has done its part; only the bar or the tool has to leave.</summary>
    public event Action? Chosen;

    /// <summary>What was taken out, until it is put down or back.</summary>
    public Node? Thing => Bar.Thing;

    protected ItemBar Bar { get; private set; } = null!;

    private protected virtual ItemBar Make() => new() { Goods = Goods, Sound = Sound, Frame = Frame, IsUsedUp = IsUsedUp };

    protected override void OnCreate()
    {
        Bar = Make();
        Add(new Node("bar at the edge") { new Anchor(Edge.Right, -1.1f), new Node("bar") { Bar }.Hidden() });       // until it slides in
    }

    /// <summary>The button that asks whether it is enough comes up beside the bar.</summary>
    private protected void Ask(CheckBox check) => Add(new Node("check at the edge") { new Anchor(Edge.BottomRight, -2.9f, 0.85f), new Node("check") { check } });

    protected void Tell(int item)
    {
        Last = item;
        Picked?.Invoke(item);
    }

    protected void Decide() => Chosen?.Invoke();
}

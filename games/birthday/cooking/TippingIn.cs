namespace Lumipa.Birthday;

/// <summary>A dish or a bottle comes and is emptied into a pot. To touch the pot with it is enough.</summary>
/// <param name="thing">With its <see cref="Pouring"/>.</param>
/// <param name="area">Where a hand can take it.</param>
/// <param name="mouth">The middle of its opening, on the pot itself.</param>
public sealed class TippingIn(Node thing, Box area, Node mouth) : Step
{
    static readonly Vector2 aside = new(7, 0), waits = new(4.35f, -1.65f);
    readonly DropTarget goal = new() { Reach = 0.8f, TakesAnyPart = true, Snaps = false, TakesHeldAfter = 0 };
    Tool tool = null!;

    public required ToolSounds Sound { get; init; }

    /// <summary>Let go beside the pot it waits there.</summary>
    public bool StaysWhereDropped { get; init; }

    /// <summary>How far below the opening it ends.</summary>
    public float Depth { get; init; }

    protected override void OnCreate()
    {
        tool = new() { Sound = Sound, ShowsWay = true, StaysWhereDropped = StaysWhereDropped };
        thing.Position = waits;
        thing.Add(new SortGroup { Order = Shelf.Held }, tool, area);
        Add(thing.Hidden());
    }

    public override async Flow Play()
    {
        mouth.Add(new Node("goal", 0, -1.3f) { goal, new Box(3.2f, 3.8f) });
        await tool.Come(aside);
        await tool.UntilLanded();
        goal.Enabled = false;
        await thing.Get<Pouring>()!.Into(mouth.Parent!, mouth.WorldPosition - new Vector2(0, Depth));
        await tool.Leave(aside);
    }
}

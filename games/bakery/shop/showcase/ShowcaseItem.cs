namespace Lumipa.Bakery;

/// <summary>A finished item in the showcase, just as the child made it. It can be carried to the customer.</summary>
public sealed class ShowcaseItem : Component
{
    /// <summary>A place on a shelf.</summary>
    const float Widest = 1.75f, Highest = 1.1f;
    readonly ISlotObject thing;
    readonly float size;

    public ShowcaseItem(SlotData data)
    {
        (SlotData, thing) = (data, ISlotObject.Of(data));
        size = Math.Min(Widest / thing.Area.Width, Highest / thing.Area.Height);
        Tool = new()
        {
            Sound = new() { Select = "contents_bread_select", Put = "contents_bread_put_01" },
            ComesToFront = true, Hint = node => IsWanted ? node.PulseTwice(1.1f) : node.Animate().Wait(1),
        };
    }

    protected override void OnCreate()
    {
        Node.Add(Order, Tool, new Box(1.5f, Math.Max(0.95f, Height)) { Offset = new(0, Math.Max(0.4f, Height / 2)) });
        Node.Add(new Node("view", -size * thing.Area.Center.X, -size * thing.Area.Y) { (Component)thing }.Sized(size));
    }

    public SlotData SlotData { get; }
    public SortGroup Order { get; } = new();
    public Tool Tool { get; }

    /// <summary>How high it stands: the next one can be put on top.</summary>
    public float Height => size * thing.Area.Height;

    /// <summary>Somebody waits for just this.</summary>
    public bool IsWanted => BakeryRecord.Shop.IsOrdered(SlotData.CakeContent);

    /// <summary>Somebody carries it, or it flies by itself.</summary>
    public bool IsOnItsWay => Tool.IsHeld || Node.Position != Tool.returnPos;

    /// <summary>Wobbles and goes back to its place.</summary>
    public async Flow Refuse()
    {
        Sounds.Play("contents_bread_put_02");
        await Node.Animate().TurnTo(30, 0.1f).TurnTo(-30, 0.1f).Loop(4);
        await Node.TurnTo(0, 0.1f);
        await Tool.ReturnToPosition();
    }
}

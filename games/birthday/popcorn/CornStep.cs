/*
 * Brings a dish of corn to the pot and pours it in. OnCreate lays the pot's own grains in the
 * dish, so the pot gets back the very nodes it counts; Play hangs a drop target in the pot, then
 * awaits the dish's coming, landing, pouring and leaving in turn.
 */
namespace Lumipa.Birthday;

/// <summary>A dish of corn is tipped into the pot.</summary>
public sealed class CornStep(Pot pot) : Step
{
    const int InRow = 9;
    static readonly Vector2 aside = new(7, 0);
    readonly Tool tool = new() { Sound = ToolSounds.Of("popcorn_1_corn") with { Appear = "popcorn_1_bowl_appear", Disappear = "popcorn_1_bowl_disappear" }, ShowsWay = true };
    readonly DropTarget mouth = new() { Reach = 0.8f, TakesAnyPart = true, Snaps = false, TakesHeldAfter = 0 };
    readonly Node dish = new("dish", 4.35f, -1.7f);

    protected override void OnCreate()
    {
        var heap = new Node("corn");
        foreach (var (i, grain) in pot.Grains.Index())
        {
            // Each row of nine shifts right by 0.1 and up by 0.14: grain 41 is in row 4, column 5,
            // at (0.55, 0.81).
            int row = i / InRow;
            (grain.Position, grain.Turn) = (new(-0.9f + 0.1f * row + 0.21f * (i % InRow), 0.25f + 0.14f * row), 67 * i);
            heap.Add(grain);
        }
        dish.Add(new SortGroup { Order = Shelf.Held }, tool, new Box(2.6f, 1.9f), new Pouring { Lip = new(-1.15f, 0.4f), Tilt = 125, Height = 0.9f, Lasts = 2.2f, Things = [.. pot.Grains.Reverse()], Below = pot.Inside, Sound = "popcorn_1_corn_pour" });
        dish.Add(new Node("back") { new Sprite("birthday/cooking/dish#back:teal") }, heap, new Node("front") { new Sprite("birthday/cooking/dish#front:teal") });
        Add(dish.Hidden());
    }

    public override async Flow Play()
    {
        pot.Middle.Add(new Node("goal", 0, 0.6f) { mouth, new Box(3.4f, 4) });
        await tool.Come(aside);
        await tool.UntilLanded();
        // The landing is over, so the target is shut before the pour starts.
        mouth.Enabled = false;
        await dish.Get<Pouring>()!.Into(pot.Node, pot.Mouth.WorldPosition);
        await tool.Leave(aside);
    }
}

/*
 * Fills a dish with the bowl's own chocolate pieces and has it carried to a target over the bowl,
 * where it is tipped. OnCreate builds the dish and leaves it hidden. Play hangs the target into
 * the bowl, waits until the tool has landed, and hands over to the dish's Pouring before the tool
 * leaves.
 */
namespace Lumipa.Birthday;

/// <summary>A dish of chocolate is tipped into the warm bowl.</summary>
public sealed class ChocolateStep(WarmBowl bowl) : Step
{
    static readonly Vector2 aside = new(7, 0);
    readonly Tool tool = new() { Sound = ToolSounds.Of("jelly_1_choco"), ShowsWay = true };
    readonly DropTarget mouth = new() { Reach = 0.9f, TakesAnyPart = true, Snaps = false, TakesHeldAfter = 0 };
    readonly Node dish = new("dish", 4.3f, -1.6f);

    protected override void OnCreate()
    {
        var inside = new Node("chocolate");
        foreach (var (i, piece) in bowl.Pieces.Index())
        {
            // Five pieces to a row: piece 7 has column 2 and row 1, so it lies at (0, 0.6).
            piece.Position = new(-0.78f + 0.39f * (i % 5), 0.3f + 0.3f * (i / 5));
            piece.Turn = 37 * i;
            inside.Add(piece);
        }
        // The pieces are reversed, so the list begins with the top row of the heap.
        dish.Add(new SortGroup { Order = Shelf.Held }, tool, new Box(2.6f, 1.9f), new Pouring { Lip = new(-1.15f, 0.4f), Tilt = 120, Height = 2.1f, Lasts = 1.8f, Things = [.. bowl.Pieces.Reverse()], Below = bowl.Inside, Sound = "jelly_1_choco_pour" });
        dish.Add(new Node("back") { new Sprite("birthday/cooking/dish#back") }, inside, new Node("front") { new Sprite("birthday/cooking/dish#front") });
        Add(dish.Hidden());
    }

    public override async Flow Play()
    {
        bowl.Middle.Add(new Node("mouth", 0, 0.8f) { mouth, new Box(2.6f, 2) });
        await tool.Come(aside);
        await tool.UntilLanded();
        mouth.Enabled = false;
        await dish.Get<Pouring>()!.Into(bowl.Node, bowl.Middle.WorldPosition);
        await tool.Leave(aside);
    }
}

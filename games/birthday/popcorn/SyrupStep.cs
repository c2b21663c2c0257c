/*
 * Brings a bottle to the pot and pours syrup over the popcorn. OnCreate builds the hidden bottle;
 * Play sets a drop target in the pot, then awaits the bottle's coming, landing, pouring and
 * leaving in turn.
 */
namespace Lumipa.Birthday;

/// <summary>A bottle of syrup is emptied over the popcorn. Let go beside the pot, it waits there.</summary>
public sealed class SyrupStep(Pot pot) : Step
{
    /// <summary>
    /// Colours both the bottle's picture and the stream, so that the two match.
    /// </summary>
    public const string Taste = "#FF86AE";
    static readonly Vector2 aside = new(7, 0);
    readonly Tool tool = new() { Sound = ToolSounds.Of("popcorn_2_syrup"), ShowsWay = true, StaysWhereDropped = true };
    readonly DropTarget mouth = new() { Reach = 0.8f, TakesAnyPart = true, Snaps = false, TakesHeldAfter = 0 };
    readonly Node bottle = new("syrup", 4.35f, -1.6f);

    protected override void OnCreate()
    {
        bottle.Add(new SortGroup { Order = Shelf.Held }, tool, new Box(1.5f, 2.6f), new Sprite(new Picture("cast/kitchen/bottle").With("taste", Taste)), new Pouring { Lip = new(0, 1.1f), Tilt = 140, Height = 0.8f, Lasts = 1.8f, Color = Color.FromHex(Taste), Width = 0.3f, Sound = "popcorn_2_syrup" });
        Add(bottle.Hidden());
    }

    public override async Flow Play()
    {
        pot.Middle.Add(new Node("goal", 0, 0.6f) { mouth, new Box(3.4f, 4) });
        await tool.Come(aside);
        await tool.UntilLanded();
        mouth.Enabled = false;
        // Aims 0.6 below the brim in world units, so the pot's own scale does not change that
        // distance.
        await bottle.Get<Pouring>()!.Into(pot.Node, pot.Mouth.WorldPosition - new Vector2(0, 0.6f));
        await tool.Leave(aside);
    }
}

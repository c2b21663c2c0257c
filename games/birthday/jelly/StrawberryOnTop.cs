/*
 * Brings a strawberry on a plate, waits until it is dropped on the target at the top of the jelly,
 * and then swaps it for the jelly's own. Three strawberries take turns: the one in the hand, the
 * faint ghost on the tower, and the one that GetStrawberry brings out. Play creates the first two
 * and destroys them again, while OnUpdate shows the ghost only as long as the tool is held.
 */
namespace Lumipa.Birthday;

/// <summary>The strawberry comes on its plate and is dropped on top of the jellies. As long as it is in the hand, it is seen there half clear.</summary>
public sealed class StrawberryOnTop(JellyDone jelly, Node body) : Step
{
    const float Size = JellyDone.BerrySize, Clear = 0.45f, Hop = 1.2f, HopSeconds = 0.5f;
    static readonly Vector2 aside = new(7, 0);
    readonly Node plate = new("plate", 4.3f, -1.9f) { new Node("dish", 0, -0.75f) { new Sprite("birthday/jelly/saucer") } };
    readonly Tool tool = new() { Sound = ToolSounds.Of("jelly_7_strawberry"), ShowsWay = true };
    readonly DropTarget top = new() { ByFinger = true, Reach = 0.6f, Snaps = false };
    Node ghost = null!;

    protected override void OnCreate() => Add(plate.Hidden());

    public override async Flow Play()
    {
        // Made here and not in OnCreate, so the sprinkles are read from the save data when the
        // step begins.
        var berry = new Node("strawberry") { tool, new Box(2.6f, 2.9f), new SortGroup { Order = Shelf.Held }, Berry() }.Sized(Size);
        plate.Add(berry);
        body.Add(ghost = Ghost());
        body.Add(new Node("top", JellyDone.Top.X, JellyDone.Top.Y) { top, new Box(2.6f, 3) });
        plate.Active = true;
        Sounds.Play("jelly_7_strawberry_appear");
        await plate.SlideIn(aside);
        // Only now can it be taken, when the plate has stopped sliding.
        tool.IsReady = true;
        await tool.UntilLanded();
        // Target and ghost go before the hop, so the strawberry flies to an empty place.
        top.Enabled = false;
        ghost.Destroy();
        await berry.JumpToWorld(body.ToWorld(JellyDone.Top), Hop, HopSeconds);
        // The carried strawberry goes just before the jelly shows its own; with a wait in between,
        // the top would be bare.
        berry.Destroy();
        Sounds.Play("jelly_7_strawberry_stick");
        jelly.GetStrawberry();
        jelly.Stack.Squash(0.12f);
        Effects.Play(Effects.Sparkle(size: 1.3f), body.ToWorld(JellyDone.Top));
        Sounds.Play("jelly_7_strawberry_disappear");
        await plate.SlideOut(aside);
        plate.Active = false;
    }

    static Node Ghost() => new Node("ghost", JellyDone.Top.X, JellyDone.Top.Y) { Berry() }.Sized(Size).Faded(Clear).Hidden();

    /// <summary>As the child has made it.</summary>
    static Strawberry Berry() => new() { Dips = 3, Kept = PartyData.Instance.saveData.strawberryToppingDatas };

    /// <summary>
    /// Updates may come before Play has made the ghost and after it is destroyed; the pattern
    /// covers both.
    /// </summary>
    protected override void OnUpdate() { if (ghost is { IsDestroyed: false }) ghost.Active = tool.IsHeld; }
}

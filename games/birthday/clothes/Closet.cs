/*
 * Keeps four hangers filled with randomly picked outfits. Each outfit carries a Tool, and when it
 * lands or slips to the floor, Replace hangs another kind in its place. The list shown holds the
 * kinds on the hangers, and Next draws only from the others. Open and Close swing the doors and
 * set IsOpen, which tells the outfits whether they are ready.
 */
namespace Lumipa.Birthday;

/// <summary>The wardrobe: four of the six outfits hang in it, in the birthday child's size. Whatever leaves its hanger is followed by one that hung nowhere.</summary>
public sealed class Closet : Component
{
    const int Hangers = 4, Hanging = Shelf.Scene + 2, Doors = Shelf.Scene + 4;
    const float Rail = 1.46f, Apart = 1.38f, Middle = 2.84f, Widest = 1.26f, Shut = 1, EdgeOn = 0.1f, Floor = -2.8f;

    /// <summary>How wide and tall clothes are on the five who have birthdays, and how large they are drawn.</summary>
    static readonly Vector2[] sizes = [new(1), new(1), new(1.15f, 0.9f), new(1.41f, 1.1f), new(1.18f, 1.02f)];
    const float Drawn = 3.1f, Tall = 7.8f;

    readonly List<int> shown = [];
    readonly Node left = new("left door", -0.32f, 0.18f), right = new("right door", 6, 0.18f);

    /// <summary>How tall the birthday child is here.</summary>
    public required float ChildHeight { get; init; }

    public bool IsOpen
    {
        get;
        private set
        {
            field = value;
            // This reaches only the outfits that exist now; Replace hands the value to those that
            // come later.
            foreach (var outfit in Node.All<Tool>()) outfit.IsReady = value;
        }
    }

    /// <summary>A hand shows what an outfit is for, until the first is worn.</summary>
    public bool ShowsWay
    {
        // The starting value is set without running the setter, so Outfit reads this property for
        // each tool it makes.
        get;
        set
        {
            field = value;
            foreach (var outfit in Node.All<Tool>()) outfit.ShowsWay = value;
        }
    } = true;

    protected override void OnCreate()
    {
        foreach (var door in new[] { left, right }) door.Add(new Sprite("birthday/clothes/door") { Order = Doors });
        right.Scale.X = -1;
        for (int i = 0; i < Hangers; i++)
        {
            // The row is centred on Middle: the four hang at 0.77, 2.15, 3.53 and 4.91.
            var hanger = new Node("hanger", Middle + Apart * (i - (Hangers - 1) / 2f), Rail);
            Node.Add(hanger);
            hanger.Add(Outfit(Next()));
        }
        // The doors are added after the hangers, because OnStart takes the first four children to
        // be hangers.
        Node.Add(left, right);
    }

    protected override void OnStart()
    {
        foreach (var (i, hanger) in Node.Children.Take(Hangers).Index()) hanger.Animate().Wait(0.3f * i).TurnTo(2.5f, 1.1f).Ease(InOutSine).TurnTo(-2.5f, 1.1f).Ease(InOutSine).Loop();
    }

    /// <summary>One that hangs nowhere.</summary>
    int Next()
    {
        // There must be more kinds than hangers, or nothing is left to pick when Replace asks with
        // all four still listed.
        shown.Add(Dice.Pick([.. Enumerable.Range(0, Friend.Outfits.Length).Except(shown)]));
        return shown[^1];
    }

    Node Outfit(int kind)
    {
        var worn = sizes[PartyData.Instance.Host] * ChildHeight / Tall;
        // Clothes too wide for their hanger shrink, but small ones are not enlarged. With worn.X
        // at 0.5 the width is 1.55, so hung is 1.26 / 1.55 = 0.81, and HeldSize is the inverse,
        // 1.23.
        float hung = Math.Min(1, Widest / (Drawn * worn.X));
        var group = new SortGroup { Order = Hanging };
        var node = new Node(Friend.Outfits[kind]) { Scale = worn * hung };
        // Declared before it is made, because its own WayHome refers to it.
        Tool tool = null!;
        tool = new() { Sound = new() { Select = "cloth_3_cloth_select", Guide = "common_object_guide" }, HeldSize = 1 / hung, ShowsWay = ShowsWay, WayHome = () => SlipDown(tool) };
        tool.Taken += () => group.Order = Shelf.Held;
        tool.Landed += _ =>
        {
            Replace(tool, kind);
            node.FadeTo(0, 0.12f).OnDone(node.Destroy);
        };
        node.Add(group, tool, new Sprite("birthday/clothes/outfit:" + Friend.Outfits[kind]), new Box(2.4f, 3.4f) { Offset = new(0, -1.7f) });
        return node;
    }

    /// <summary>Nobody put it on: it slips to the floor. Whoever only touched it sees it dangle.</summary>
    async Flow SlipDown(Tool outfit)
    {
        const float Near = 0.5f;
        var node = outfit.Node;
        // The position counts from the hanger: (0.3, 0.3) is 0.42 away and hops back, (0.4, 0.4)
        // is 0.57 away and falls.
        if (node.Position.Length() < Near)
        {
            await node.HopBack(outfit.returnPos);
            node.Need<SortGroup>().Order = Hanging;
            return;
        }
        Sounds.Play("cloth_3_cloth_select");
        node.TurnBy(Dice.Between(-25, 25f), 0.5f);
        await node.MoveToWorld(new(node.WorldPosition.X, Floor), 0.5f).Ease(OutBounce);
        node.FadeTo(0, 0.4f);
        await Seconds(0.4f);
        // The kind is found by the node's name, which must therefore stay an entry of
        // Friend.Outfits. Replace also needs the node's parent, so it comes before Destroy.
        Replace(outfit, Array.IndexOf(Friend.Outfits, node.Name));
        node.Destroy();
    }

    void Replace(Tool gone, int kind)
    {
        var hanger = gone.Node.Parent!;
        // Next runs while the old kind is still listed, so the same outfit cannot come straight
        // back: if 0, 1, 2 and 3 hang and 2 leaves, 4 or 5 follows.
        var next = Outfit(Next());
        shown.Remove(kind);
        var size = next.Scale;
        hanger.Add(next);
        next.Scale = Vector2.Zero;
        next.ScaleTo(size, 0.5f).Ease(OutBack);
        Sounds.Play("cloth_3_cloth_appear");
        next.Need<Tool>().IsReady = IsOpen;
    }

    public async Flow Open()
    {
        Sounds.Play("cloth_3_closet_open");
        await Swing(EdgeOn, 0.8f);
        // Outfits become ready only after the doors have swung open; Close stops them before its
        // swing begins.
        IsOpen = true;
    }

    public async Flow Close()
    {
        IsOpen = false;
        Sounds.Play("cloth_3_closet_close");
        await Swing(Shut, 0.7f);
    }

    async Flow Swing(float width, float seconds)
    {
        // Both doors take equally long, so awaiting the right one is enough. Its width is negative
        // because it is mirrored.
        left.Animate().ScaleX(width, seconds).Ease(width == Shut ? OutBounce : OutBack);
        await right.Animate().ScaleX(-width, seconds).Ease(width == Shut ? OutBounce : OutBack);
    }
}

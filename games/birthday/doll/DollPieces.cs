/*
 * Lets the player put the doll together from loose pieces of cloth over a pale outline. OnCreate
 * hangs the outline and a set of hidden parts with their drop targets on the stand, and lays the
 * loose pieces on the step's own node. Play pops the pieces in and waits for the batch, which runs
 * Join for each piece that lands: the loose piece vanishes and the hidden part at that place
 * appears. At the end outline and parts are destroyed, so the caller must show the real doll
 * itself.
 */
namespace Lumipa.Birthday;

/// <summary>Six pieces of cloth lie around the outline of the doll. Each comes alive as it snaps in.</summary>
/// <param name="stand">Where the doll will stand.</param>
public sealed class DollPieces(Node stand) : Step
{
    const float HeldFor = 0.4f, Wiggle = 14;

    /// <summary>Where each piece waits: none next to its own place.</summary>
    static readonly Dictionary<string, Vector2> waiting = new()
    {
        ["leg_l"] = new(2.35f, -2.45f), ["leg_r"] = new(-2.75f, -2.5f), ["trunk"] = new(4.5f, -1.9f), ["head"] = new(-4.75f, -2), ["arm_l"] = new(2.3f, -0.75f), ["arm_r"] = new(-2.75f, -0.75f),
    };

    readonly Node outline = new("outline"), whole = new("pieces");
    readonly List<Tool> pieces = [];
    Batch batch = null!;

    protected override void OnCreate()
    {
        outline.Add(Shade("root", Paint.Pink), Shade("eyes", Paint.White), Shade("mouth", Paint.White));
        foreach (string name in DollDone.Pieces)
        {
            var look = DollDone.Piece(name);
            var middle = look.Area.Center * DollDone.Drawn;
            var place = Place(look, middle).Hidden();
            // Children of whole come in pairs, the hidden part first and its target right after
            // it. Join counts on this order, so add nothing else to whole.
            whole.Add(place);
            whole.Add(new Node(name, middle.X, middle.Y) { new DropTarget { HoldsOne = true, Wants = tool => KindOf(tool.Node.Name) == KindOf(name), TakesHeldAfter = HeldFor }, new Circle(0.5f) });
            Add(Piece(name));
        }
        outline.Alpha = 0.5f;
        stand.Add(outline, whole);
        Add(batch = new() { Tools = pieces, Use = Join });
    }

    /// <summary>
    /// The pivot is the middle of the picture, so squashing and turning happen about the part's own
    /// centre.
    /// </summary>
    static Node Place(Picture look, Vector2 middle) => new Node("piece", middle.X, middle.Y) { new Sprite(look) { Pivot = new(0.5f) } }.Sized(DollDone.Drawn);

    /// <summary>It is seen where the doll will be: it has a face already.</summary>
    static Node Shade(string name, Color color)
    {
        var look = DollDone.Piece(name);
        return Place(look.Silhouette(color), look.Area.Center * DollDone.Drawn);
    }

    /// <summary>Arms look alike, and so do legs: they may change sides.</summary>
    static string KindOf(string name) => name.Split('_')[0];

    Node Piece(string name)
    {
        var tool = new Tool { Sound = ToolSounds.Of("doll_1_piece") with { Refused = "doll_1_piece_put_02" }, HeldSize = 1.1f, ShowsWay = true };
        pieces.Add(tool);
        var look = DollDone.Piece(name, hasEars: false);
        var (size, cloth) = (look.Area.Size, new Node("cloth"));
        if (name == "head")
            foreach (string side in new[] { "l", "r" })
            {
                // The ears are separate nodes inside the cloth, so that they wriggle on their own.
                // Their place is the distance between both pictures' centres, as the head is drawn
                // about its middle.
                var ear = DollDone.Ear(side);
                cloth.Add(Wriggling(new Node("ear", ear.Area.Center.X - look.Area.Center.X, ear.Area.Center.Y - look.Area.Center.Y) { new Sprite(ear) { Pivot = new(0.5f) } }, 12, 0.35f));
            }
        cloth.Add(new Node("piece") { new Sprite(look) { Pivot = new(0.5f) } });
        // The node must bear the piece's name, for the target's Wants reads it. A name without an
        // entry in waiting throws here. The piece is already in the list, so the first one
        // wriggles with 0.5 + 0.07 = 0.57 seconds and each later one more slowly, which keeps them
        // out of step.
        var piece = new Node(name, waiting[name].X, waiting[name].Y) { new SortGroup { Order = Shelf.Scene + 8 }, tool, Wriggling(cloth, name is "head" or "trunk" ? 3 : 11, 0.5f + 0.07f * pieces.Count), new Box(Math.Max(size.X, 1.6f), Math.Max(size.Y, 1.6f)) };
        // Loose pieces are not children of the stand, so they take over its scale here; the stand
        // must have its size before this step is created.
        return piece.Sized(DollDone.Drawn * stand.Scale.X).Turned(name.EndsWith("_l", StringComparison.Ordinal) ? 24 : -16);
    }

    /// <summary>It dreams of being whole.</summary>
    static Node Wriggling(Node node, float by, float seconds)
    {
        // One round takes four times the given seconds and ends at 0, where the next begins, so
        // the loop has no jump.
        node.Animate().TurnTo(by, seconds).Ease(InOutSine).TurnTo(-by, 2 * seconds).Ease(InOutSine).TurnTo(0, seconds).Ease(InOutSine).Loop();
        return node;
    }

    public override async Flow Play()
    {
        foreach (var (i, piece) in pieces.Index()) piece.Node.PopIn(piece.Node.Scale.X, 0.3f + 0.07f * i);
        await batch.UntilAllAreUsed();
        await Seconds(0.5f);
        outline.Destroy();
        whole.Destroy();
    }

    /// <summary>A hand waves, a foot wiggles.</summary>
    async Flow Join(Tool piece, DropTarget place)
    {
        piece.Node.Active = false;
        // The first target has index 1 and its part 0, the second 3 and 2. The part is chosen by
        // the target, not by the piece: a left arm dropped at the right shows the right arm.
        var part = whole.Children[place.Node.Index - 1];
        part.Active = true;
        Sounds.Play("doll_1_piece_stick");
        part.Squash(0.12f);
        part.PunchTurn(Wiggle, 0.8f, 4);
        Effects.Play(Effects.Sparkle(size: 1), part.WorldPosition);
        await Seconds(0.4f);
    }
}

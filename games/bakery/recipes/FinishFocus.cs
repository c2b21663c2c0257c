namespace Lumipa.Bakery;

/// <summary>The end of every recipe: the scene darkens, the finished item leaps into the light, and whoever has wished for it comes, tastes it and cheers.</summary>
public sealed class FinishFocus : Component
{
    const float Largest = 1.08f, Widest = 6.2f, Highest = 6.2f, CheerSeconds = 2, BiteSize = 0.45f, PieceSize = 0.8f;
    static readonly Vector2 place = new(-1.85f, -0.2f), beside = new(3.1f, -3.25f);

    readonly Dusk dusk = new() { Order = Shelf.Guide };
    readonly Halo halo = new() { Order = Shelf.Guide + 1 };
    readonly Node pivot = new("pivot") { new SortGroup { Order = Shelf.Guide + 2 } };
    readonly Puppet guest = new(Kitchen.Guest) { Height = 5, Rest = "glad" };
    readonly Node visitor = new("guest", beside.X, beside.Y) { new SortGroup { Order = Shelf.Guide + 3 } };

    protected override void OnCreate()
    {
        visitor.Add(guest);
        Node.Add(new Node("dusk") { dusk }, new Node("halo") { halo }, pivot, visitor.Hidden());
    }

    /// <summary>Shows what was made; over when it has been admired.</summary>
    public async Flow Admire(ISlotObject item)
    {
        Node.Active = true;
        await Seconds(0.5f);
        Sounds.Play("common_complete_particle");
        Effects.Play(Effects.FlyUp(size: 2), item.Node.WorldPosition);
        await Seconds(0.7f);
        item.Node.MoveInto(pivot);
        Sounds.Play("common_complete");
        float size = Math.Min(Largest, Math.Min(Widest / item.Area.Width, Highest / item.Area.Height));
        pivot.ScaleTo(size, 1);
        dusk.Fall(1);
        visitor.Active = true;
        visitor.SlideIn(new(5, 0));
        await item.Node.JumpTo(place / size - item.Area.Center, 1, 1);
        halo.Come(place, 1.7f);
        item.Rejoice();
        var line = Sounds.Play("narr_bakery_90");
        await item.Greet(guest);
        await Taste(item.TakePiece());
        guest.Play("cheer", loop: true);
        Effects.Play(Effects.Confetti(), Game.Current.View.At(Edge.Top, 0, 0.5f), Shelf.Guide + 1);
        Effects.Play(Effects.Hearts(), guest.Bone("hat").WorldPosition);
        await All(line, Seconds(CheerSeconds));
    }

    /// <summary>A piece leaps into the guest's hand and loses its feet.</summary>
    async Flow Taste(Node piece)
    {
        var hand = guest.Bone("prop_r");
        await Seconds(0.3f);                    // until it rests
        piece.MoveInto(visitor);
        await piece.JumpToWorld(hand.WorldPosition, 0.1f, 0.5f);            // below his face
        piece.MoveInto(hand);
        piece.ScaleTo(PieceSize, 0.2f);
        piece.TurnTo(-90, 0.2f);
        await piece.MoveTo(Vector2.Zero, 0.2f);
        var bite = Mask.Circle(BiteSize);
        piece.Add(new Node("bite", 0, -1) { bite });
        var meal = guest.Play("eat");
        await guest.Event("mouth");
        foreach (var part in piece.All<Renderer>()) part.ShowOutside(bite);
        Sounds.Play("kitchen_bite");
        Effects.Play(Effects.Crumbs(size: 1.5f), guest.Bone("mouth").WorldPosition);
        await meal;
    }
}

namespace Lumipa.Birthday;

/// <summary>A photo up close, with a way back into the album and a bin.</summary>
sealed class PhotoView : Component
{
    const float Growing = 0.3f, Tiny = 0.08f, Large = 1.27f, Thrown = 0.5f, Shown = 2;
    static readonly Vector2 middle = new(0, 0.1f);

    /// <summary>Where the bin is, from the middle of the right edge.</summary>
    public static readonly Vector2 Bin = new(-0.7f, -1.6f);

    /// <summary>How large it lies in the album.</summary>
    public required float Small { get; init; }

    readonly Dusk dusk = new() { Order = Shelf.Guide, Depth = 0.6f };
    readonly Node close, bin;
    bool isClosed, isThrownAway;

    public PhotoView()
    {
        close = Buttons.Round("close", Edge.Right, Bin.X, -Bin.Y, () => isClosed = true, answersBackKey: true);
        bin = Buttons.Make("birthday/album/bin", new Circle(0.52f), () => isThrownAway = true);
        bin.Add(new Anchor(Edge.Right, Bin.X, Bin.Y));
        close.Add(new IdleHint { TapsAt = Vector2.Zero });
    }

    protected override void OnCreate() => Node.Add(new Node("dusk") { dusk }, close.Hidden(), bin.Hidden());

    /// <summary>Grows out of its page. True if the child has thrown it away.</summary>
    /// <param name="isNew">It only shows itself, and goes back after a moment.</param>
    public async Flow<bool> Show(Photo photo, Vector2 from, bool isNew)
    {
        (isClosed, isThrownAway) = (false, false);
        var print = Print(photo, from, Small);
        Sounds.Play("album_1_photo_zoom");
        dusk.Fall(Growing);
        print.MoveTo(middle, Growing);
        await print.ScaleTo(Large, Growing).Ease(OutBack);
        if (isNew) await Seconds(Shown);
        else await Decide();
        dusk.Lift(Growing);
        if (isThrownAway) await Crumple(print);
        else
        {
            Sounds.Play("album_1_photo_out");
            print.MoveTo(from, Growing);
            await print.ScaleTo(Small, Growing);
        }
        print.Destroy();
        return isThrownAway;
    }

    /// <summary>Back into the album, or into the bin?</summary>
    async Flow Decide()
    {
        foreach (var button in new[] { close, bin }) button.PopIn(1, Growing);
        await Until(() => isClosed || isThrownAway);
        Sounds.Play("album_1_photo_button");
        foreach (var button in new[] { close, bin }) button.PopAway(Growing);
    }

    /// <summary>It becomes smaller and smaller on its way into the bin.</summary>
    async Flow Crumple(Node print)
    {
        Sounds.Play("album_1_photo_reset");
        print.TurnBy(200, Thrown);
        print.ScaleTo(Tiny, Thrown).Ease(InQuad);
        await print.ArcTo(bin.WorldPosition, 0.8f, Thrown);
        Effects.Play(Effects.Puff(size: 0.8f), print.Position, Shelf.Guide + 2);
    }

    /// <summary>Out of the bin again, into its place.</summary>
    public async Flow Return(Photo photo, Vector2 to)
    {
        Sounds.Play("album_1_photo_out");
        var print = Print(photo, bin.WorldPosition, Tiny);
        print.ScaleTo(Small, Thrown).Ease(OutQuad);
        await print.ArcTo(to, 0.8f, Thrown);
        print.Destroy();
    }

    Node Print(Photo photo, Vector2 place, float size)
    {
        var print = new Node("photo", place.X, place.Y) { new SortGroup { Order = Shelf.Guide + 1 }, photo.Print }.Sized(size);
        Node.Add(print);
        return print;
    }
}

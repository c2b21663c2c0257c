namespace Lumipa.Birthday;

/// <summary>All come together and smile. The child takes the photo, looks at it, and puts it into the album.</summary>
public sealed class BirthdayCamera : Component
{
    const float Height = 6, Flash = 0.2f;
    static readonly Vector2 middle = new(0, -0.2f), shown = new(0, 0.25f);

    readonly Node frame = new("frame", middle.X, middle.Y) { new SortGroup { Order = Shelf.Menu }, new Sprite("birthday/hub/viewfinder") };
    readonly Node shutter = new("shutter", 0, -2.75f), keep = new("keep", 0, -2.75f);
    readonly Node album = new("album") { new Anchor(Edge.TopRight, 1.2f, -0.85f) };
    readonly Halo halo = new() { Order = Shelf.Guide + 1 };
    readonly Dusk dusk = new() { Order = Shelf.Guide, Depth = 0.4f };
    bool isPressed;

    protected override void OnCreate()
    {
        Node.Add(new Node("dusk") { dusk });
        Node.Add(new Node("halo") { halo });
        Node.Add(frame.Hidden(), Button(shutter, "camera"), Button(keep, "book"));
        album.Add(new Node("icon") { new Sprite("cast/ui/button:book") { Group = Layers.Interface } });
        Node.Add(album);
    }

    /// <summary>A large button that a hand taps on after a while.</summary>
    Node Button(Node place, string sign)
    {
        var touch = new UserInput { useClick = true };
        touch.onPress += _ =>
        {
            Sounds.Play("contents_2_album_select");
            place.Squash(0.14f);
            isPressed = true;
        };
        place.Add(new SortGroup { Order = Shelf.Guide + 4 }, new Sprite("cast/ui/button:" + sign), touch, new Circle(0.75f), new IdleHint { Every = 3, Show = () => place.PulseTwice(1.12f), TapsAt = Vector2.Zero });
        return place.Hidden();
    }

    async Flow Press(Node button)
    {
        isPressed = false;
        await button.PopIn(1.25f, 0.4f);
        await Until(() => isPressed);
        await button.PopOut(0.25f);
        button.Active = false;
    }

    public async Flow Play(People people)
    {
        people.LookAt(null);
        people.Play("photo");
        frame.Active = true;
        frame.Scale = new(1.12f);
        frame.ScaleTo(1, 0.5f).Ease(OutBack);
        await Any(Sounds.Play("narr_birthday_37"), Seconds(2.5f));
        await Press(shutter);
        frame.Active = false;
        var photo = await Photos.Instance.Take(middle, Height);
        Sounds.Play("contents_2_shutter");
        Dusk.Flash(2 * Flash);
        await Seconds(Flash);
        if (photo is null) await TellFull();
        else await Show(photo, people);
    }

    /// <summary>The next birthday waits until it has been read.</summary>
    static async Flow TellFull()
    {
        var popup = PopupManager.Instance.Extension.CreateNoMemory(LocalizeResourceManager.GetStringByKey("album_error"), LocalizeResourceManager.GetStringByKey("confirm"), PopupManager.Instance.Close);
        await Until(() => popup.Node.IsDestroyed);
    }

    async Flow Show(Picture photo, People people)
    {
        var print = new Node("print", shown.X, shown.Y) { new SortGroup { Order = Shelf.Guide + 2 }, new PartyPhoto(photo) }.Turned(9);
        Node.Add(print);
        dusk.Fall(0.4f);
        people.LookAt(() => shown);
        people.Play("glad");
        Sounds.Play("contents_2_particle_03");
        print.TurnTo(-3, 0.6f).Ease(OutBack);
        await print.PopIn(1.06f, 0.6f);
        halo.Come(shown, 1.5f);
        Effects.Play(Effects.Sparkle(size: 3.4f, rim: new(2.4f, 0)), shown, Shelf.Guide + 3);
        await Seconds(0.8f);
        await Press(keep);
        halo.Run(halo.Leave());
        dusk.Lift(0.8f);
        await PutAway(print);
    }

    /// <summary>The album looks in at the corner, and the photo flies into it.</summary>
    async Flow PutAway(Node print)
    {
        var icon = album.Children[0];
        icon.MoveX(-2.1f, 0.5f).Ease(OutBack);
        await Seconds(0.3f);
        Sounds.Play("contents_2_photo_put");
        print.TurnBy(-14, 0.8f);
        print.ScaleTo(0.14f, 0.8f).Ease(InQuad);
        await print.ArcTo(album.WorldPosition - new Vector2(2.1f, 0), 0.9f, 0.8f);
        print.Destroy();
        Effects.Play(Effects.Sparkle(size: 1), album.WorldPosition - new Vector2(2.1f, 0), group: Layers.Interface);
        icon.Squash(0.2f);
        await Seconds(0.6f);
        await icon.MoveX(0, 0.4f).Ease(InBack);
    }
}

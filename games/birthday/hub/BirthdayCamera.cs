/*
 * Runs the taking of a group photo, from the pose to the album. Play shows the viewfinder, waits
 * for the shutter and asks Photos for the picture; without one it shows a popup, otherwise Show
 * presents the print and offers two buttons. The buttons share the field pressed: their touch
 * handlers write it, and Press clears it, waits for it and returns it. Keeping the photo ends in
 * the album corner, adorning it leaves for another scene.
 */
namespace Lumipa.Birthday;

/// <summary>All come together and smile. The child takes the photo, looks at it, and puts it into the album.</summary>
public sealed class BirthdayCamera : Component
{
    /// <summary>All of the room comes into the picture, as the child has decorated it.</summary>
    const float Height = 6.9f;
    const float Finder = 1.1f, Flash = 0.2f;
    static readonly Vector2 middle = new(0, 0.08f), shown = new(0, 0.25f);

    readonly Node frame = new("frame", middle.X, middle.Y) { new SortGroup { Order = Shelf.Menu }, new Sprite("birthday/hub/viewfinder") };
    readonly Node shutter = new("shutter", 0, -2.75f), keep = new("keep", -0.95f, -2.75f), adorn = new("adorn", 0.95f, -2.75f);
    readonly AlbumCorner album = new();
    readonly Halo halo = new() { Order = Shelf.Guide + 1 };
    readonly Dusk dusk = new() { Order = Shelf.Guide, Depth = 0.4f };
    /// <summary>
    /// Null while Press is waiting; a touch handler puts its own button here.
    /// </summary>
    Node? pressed;

    protected override void OnCreate()
    {
        Node.Add(new Node("dusk") { dusk });
        Node.Add(new Node("halo") { halo });
        Node.Add(frame.Hidden(), Button(shutter, "camera"), Button(keep, "book"), Button(adorn, "paint"));
        Node.Add(new Node("album") { album });
    }

    /// <summary>A large button that a hand taps on after a while.</summary>
    Node Button(Node place, string sign)
    {
        var touch = new UserInput { useClick = true };
        touch.onPress += _ =>
        {
            Sounds.Play("contents_2_album_select");
            place.Squash(0.14f);
            pressed = place;
        };
        place.Add(new SortGroup { Order = Shelf.Guide + 4 }, new Sprite("cast/ui/button:" + sign), touch, new Circle(0.75f), new IdleHint { Every = 3, Show = () => place.PulseTwice(1.12f), TapsAt = Vector2.Zero });
        return place.Hidden();
    }

    /// <summary>Which of them the child touched.</summary>
    async Flow<Node> Press(params Node[] buttons)
    {
        // Cleared before the wait, or the earlier touch on the shutter would answer the question
        // about keep and adorn at once.
        pressed = null;
        foreach (var button in buttons) button.PopIn(1.25f, 0.4f);
        await Until(() => pressed is not null);
        foreach (var button in buttons) button.PopAway(0.25f);
        await Seconds(0.25f);
        return pressed!;
    }

    public async Flow Play(People people)
    {
        FirebaseManager.Instance.ContentShow("DecoPicture");
        people.LookAt(null);
        people.Pose();
        frame.Active = true;
        frame.Scale = new(1.12f * Finder);
        frame.ScaleTo(Finder, 0.5f).Ease(OutBack);
        // Whichever ends first lets the shutter appear, so a long narration holds the child up for
        // 2.5 seconds at most.
        await Any(Sounds.Play("narr_birthday_37"), Seconds(2.5f));
        await Press(shutter);
        // The viewfinder has to go before the picture is taken, or it would be in it. The shutter
        // button has already had its 0.25 seconds to pop away in Press.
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

    /// <summary>Another scene is for that; it brings the photo into the album itself.</summary>
    static async Flow Adorn()
    {
        FirebaseManager.Instance.ContentsPlaytime();
        FirebaseManager.Instance.ContentsClick("DecoPicture");
        SceneChange.To("Birthday_DecoPicture");
        // Never true: it holds the flow until the scene changes, so that Show does not go on and
        // put the print into the album as well.
        await Until(() => false);
    }

    async Flow Show(Picture photo, People people)
    {
        var print = new Node("print", shown.X, shown.Y) { new SortGroup { Order = Shelf.Guide + 2 }, new PartyPhoto(photo) }.Turned(9);
        Node.Add(print);
        dusk.Fall(0.4f);
        people.LookAt(() => shown);
        people.Play("glad");
        Sounds.Play("contents_2_particle_03");
        // Turning and popping in both last 0.6 seconds, so the print swings from 9 to -3 degrees
        // while it grows.
        print.TurnTo(-3, 0.6f).Ease(OutBack);
        await print.PopIn(1.06f, 0.6f);
        halo.Come(shown, 1.5f);
        Effects.Play(Effects.Sparkle(size: 3.4f, rim: new(2.4f, 0)), shown, Shelf.Guide + 3);
        await Seconds(0.8f);
        // Decides which button the hand taps on. One album entry with a frameIndex of 0 or more is
        // enough to point at keep; with an empty album, or entries of -1 only, it points at adorn.
        bool isKnown = PartyData.Instance.saveData.albumDatas.Any(d => d.frameIndex >= 0);
        (keep.Need<IdleHint>().Enabled, adorn.Need<IdleHint>().Enabled) = (isKnown, !isKnown);
        if (await Press(keep, adorn) == adorn) await Adorn();
        // Reached only with keep, since Adorn does not return.
        halo.Run(halo.Leave());
        dusk.Lift(0.8f);
        await album.Take(print, "contents_2_photo_put");
    }
}

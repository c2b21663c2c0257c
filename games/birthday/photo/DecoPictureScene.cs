/*
 * Lets the newest photo be decorated and puts it into the album. Play fetches the photo, wraps it
 * in a PartyPhoto on the node print, and runs three bars one after another: frame, stickers, tape.
 * Each bar changes the visible picture at every pick and writes its result into the photo's own
 * AlbumData when it has ended. Keep then shows the finished print and hands it to the album, after
 * which the scene leaves.
 */
namespace Lumipa.Birthday;

/// <summary>The newest photo gets a frame, stickers and a tape. The birthday child looks at itself over the table, and laughs.</summary>
[Scene("Birthday_DecoPicture")]
public sealed class DecoPictureScene : PlayScene
{
    /// <summary>
    /// Large is the scale of the print while it is worked on, and also goes to the sticker goods;
    /// Admired is the smaller scale it takes before the album gets it.
    /// </summary>
    const float Large = 1.16f, Admired = 0.9f, FriendHeight = 2.5f;
    static readonly Vector2 place = new(-0.75f, -0.6f), middle = new(0, -0.3f), behind = new(0.9f, 0.44f);
    static readonly Color cards = Color.FromHex("#DCE8F2");

    readonly Node print = new("print", place.X, place.Y) { new SortGroup { Order = Shelf.Scene + 5 } };
    readonly AlbumCorner album = new();
    readonly Halo halo = new() { Order = Shelf.Scene + 4 };
    readonly Node steps = new("steps");
    /// <summary>
    /// Empty until Build creates it, so Prepare must not touch it.
    /// </summary>
    Onlooker onlooker = null!;
    /// <summary>
    /// Set only by Prepare; it makes Play ask for a pretended photo before it looks for the newest
    /// one.
    /// </summary>
    bool isAlone;

    static PartyData Birthday => PartyData.Instance;

    protected override string Music => "bgm_photo";

    protected override void Leave() => WayBack.Take();

    /// <summary>Opened alone: a party is over, and there is a photo of it.</summary>
    protected override void Prepare()
    {
        Birthday.CheckReset();
        // One chained assignment sets both saved flags and isAlone to true.
        Birthday.saveData.resetPlayed = Birthday.saveData.firstTutorialShow = isAlone = true;
    }

    protected override void Build()
    {
        Birthday.FROM_DECO = true;
        onlooker = new(Birthday.Host, Workroom.BehindTable.Order, FriendHeight);
        Add(new Node("place") { new Workroom("birthday/album/desk") });
        Add(new Node("friend", behind.X, behind.Y) { onlooker });
        Add(new Node("halo") { halo });
        Add(new Node("tapes", -5.3f, -3.15f) { new Sprite("birthday/photo/tapes") }.Sized(0.85f));
        Add(CameraOnDesk());
        Add(print);
        Add(steps);
        Add(new Node("album") { album });
    }

    /// <summary>The camera of the party lies there, and would like to take another one.</summary>
    Node CameraOnDesk()
    {
        var touch = new Ticklish("album_1_camera");
        touch.Tickled += () => DoNow(TakeAnother());
        // The face watches the pointer while it is held down, and the print at all other times.
        return new Node("camera", -5.35f, -1.65f) { new Sprite("birthday/photo/camera#body"), new ThingFace("birthday/photo/camera#face") { Watches = () => Pointer.IsDown ? Pointer.Position : place }, touch, new Box(2, 1.7f) { Offset = new(0, 0.8f) } }.Sized(0.85f);
    }

    async Flow TakeAnother()
    {
        onlooker.Friend.Do("pose");
        // The flash waits for the moment in the pose that is marked "photo", so the animation must
        // carry an event of that name.
        await onlooker.Friend.Body.Event("photo");
        Dusk.Flash(0.3f);
    }

    protected override async Flow Play()
    {
        FirebaseManager.Instance.ContentsStart("DecoPicture");
        onlooker.Friend.PutOn(Birthday.saveData.clothIndex);
        onlooker.Friend.Wear(new HatDone());
        if (isAlone) await Photos.Instance.Pretend(1);
        // The last entry counts as the newest. With no photo at all the scene leaves here, before
        // the narration and before any bar is built.
        if ((await Photos.Instance.All()).LastOrDefault() is not { } photo)
        {
            Leave();
            return;
        }
        var picture = new PartyPhoto(photo.Picture, photo.Data);
        print.Add(new Node("photo") { picture });
        print.PopIn(Large, 0.6f);
        onlooker.LooksAt = () => place;
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Sounds.Play("narr_birthday_38");
        // A frame may be dropped anywhere on the print, whereas the tape below only goes into a
        // box of 3 by 1.8 around PartyPhoto.Edge.
        var all = new Box(PartyPhoto.Print.Width, PartyPhoto.Print.Height) { Offset = PartyPhoto.Print.Center };
        await Choose(PartyPhoto.Frames, "photo_frame", all, picture.GetFrame, kind => photo.Data.frameIndex = kind);
        await Stick(picture, photo.Data);
        await Choose(PartyPhoto.Tapes, "photo_tape", new Box(3, 1.8f) { Offset = PartyPhoto.Edge }, picture.GetTape, kind => photo.Data.tapeIndex = kind);
        await Keep();
        Leave();
    }

    // ---- the three bars; each yes is kept at once

    async Flow Choose(string[] kinds, string art, Shape area, Action<int> show, Action<int> keep)
    {
        Node Look(int kind) => new Node(kinds[kind]) { new Sprite(new Picture($"birthday/common/{art}:{kinds[kind]}").Trimmed()) { Pivot = new(0.5f) } };
        var bar = new DecoBar
        {
            Goods = new() { Count = kinds.Length, Look = Look, Cards = cards }, Sound = ToolSounds.OfBar("album_1", "album_1_sticker"), StickSound = "album_1_sticker",
            Places = () => [new(print, area)], Preview = kind => new Node("ghost", area.Offset.X, area.Offset.Y) { Look(kind) }.Faded(0.5f),
            Put = pick =>
            {
                show(pick.Item);
                onlooker.Friend.Do("clap");
                print.Wobble(0.03f, 0.03f);
                Effects.Play(Effects.Sparkle(size: 2, rim: new(1.5f, 0.6f)), print.ToWorld(area.Offset));
            },
        };
        await Play(bar);
        keep(bar.Last);
    }

    /// <summary>
    /// Stickers are laid straight on the picture and turned into saved data only after the bar has
    /// ended. None need be laid, since IsEnough is true from the start, and PartyStickers.Most is
    /// the upper limit.
    /// </summary>
    async Flow Stick(PartyPhoto picture, AlbumData data)
    {
        await Play(new DecoBar
        {
            Goods = PartyStickers.For(picture.Stickers, PartyStickers.Count, Large, cards), Sound = ToolSounds.OfBar("album_1", "album_1_sticker"), StickSound = "album_1_sticker",
            Places = () => PartyStickers.Places(picture.Stickers, PartyPhoto.Free, PartyPhoto.Face),
            Put = pick =>
            {
                picture.Stickers.Lay(pick);
                print.Wobble(0.01f, 0.012f);
                // Here a joke gets its laugh wherever on the photo it lies.
                if (PartyStickers.IsJoke(pick.Item)) onlooker.Answer("laugh", "joy_02");
            },
            Invites = 3, IsEnough = () => true, IsFull = () => picture.Stickers.Count >= PartyStickers.Most,
        });
        data.stickerDatas = PizzaToppingData.Of(picture.Stickers);
    }

    async Flow Play(Step step)
    {
        // The step is hung into the scene before it is played. The sort group lifts it as a whole
        // to the order of the menu.
        steps.Add(new Node("step") { new SortGroup { Order = Shelf.Menu }, step });
        await step.Play();
    }

    // ---- into the album

    async Flow Keep()
    {
        Sounds.Play("album_1_particle_01");
        Effects.Play(Effects.Sparkle(size: 3, rim: new(2.6f, 1)), place);
        onlooker.Cheer();
        await Seconds(2);
        // Not awaited, so that the shrinking from 1.16 to 0.9 runs along with the move, which
        // takes the same 0.8 seconds.
        print.ScaleTo(Admired, 0.8f).Ease(InOutSine);
        await print.MoveTo(middle, 0.8f).Ease(InOutSine);
        Sounds.Play("album_1_particle_02");
        halo.Come(middle, 1.7f);
        Effects.Play(Effects.Sparkle(size: 2.4f, rim: new(2, 0.6f)), middle);
        await Seconds(1.6f);
        // Started without waiting: the halo goes while the friend waves and the album already
        // takes the print.
        halo.Run(halo.Leave());
        onlooker.Answer("wave", "joy_01");
        // Awaited to the end, because Play leaves the scene right after Keep returns.
        await album.Take(print, "album_1_complete");
    }
}

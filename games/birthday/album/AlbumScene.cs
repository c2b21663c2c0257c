namespace Lumipa.Birthday;

/// <summary>The album with the photos of all parties. Somebody looks over its edge.</summary>
[Scene("Birthday_Album")]
[Scene(Plain)]
public sealed class AlbumScene : PlayScene
{
    /// <summary>For developers: all photos as they were taken, two on each page.</summary>
    internal const string Plain = "birthday photos";
    const float FriendHeight = 2.9f;
    const int Examples = 5;
    const string Seen = "birthday.sketchbook_game_tutorial_intro";
    static readonly Vector2 place = new(0, -0.75f);
    static readonly string[] memories = ["laugh", "point", "clap"];

    /// <summary>There are photos, and nobody has ever looked at them.</summary>
    public static bool IsNew => Made.albumDatas.Count > 0 && !Saved.Has(Seen);

    static PartyRecord Made => PartyData.Instance.saveData;

    bool IsPlain => Name == Plain;

    /// <summary>The last photo has not been seen in here yet: it comes out of its page by itself.</summary>
    bool HasNew => photos.Count > 0 && (IsPlain ? Photos.Instance.HasNew : Made.newPicture);

    Book book = null!;
    PhotoView view = null!;
    readonly Friend friend = new(PartyData.Instance.Host, FriendHeight) { LooksAt = () => place, IsBehindTable = true };
    readonly Node next, previous, bin;
    readonly IdleHint look = new() { TapsAt = Vector2.Zero, Enabled = false }, leave = new() { TapsAt = Vector2.Zero, Enabled = false };
    readonly Stack<Photo> thrownAway = [];
    List<Photo> photos = [];
    (Photo Photo, Vector2 From)? chosen;
    bool isAlone, isLooking, hasLooked, wantsBack;
    int remembered;

    public AlbumScene()
    {
        next = Arrow(1);
        previous = Arrow(-1);
        bin = Buttons.Make("birthday/album/bin:full", new Circle(0.52f), () => wantsBack = true);
        bin.Add(new Anchor(Edge.Right, PhotoView.Bin.X, PhotoView.Bin.Y));
    }

    /// <summary>A ribbon at the edge of the album; the one at the left points to the left.</summary>
    Node Arrow(int way)
    {
        var ribbon = Buttons.Make("birthday/album/arrow", new Circle(0.55f), () => book.Run(book.Turn(way)));
        ribbon.Scale.X = way;
        var place = new Node("arrow", way * 5.55f, -2.75f) { ribbon };
        return place.Hidden();
    }

    protected override string Music => "bgm_album";

    /// <summary>Only now what lies in the bin is gone for good.</summary>
    protected override void Leave()
    {
        foreach (var photo in thrownAway) Run(Photos.Instance.Delete(photo));
        FirebaseManager.Instance.ContentsPlaytime();
        SceneChange.To("Birthday_ContentsSelect");
    }

    protected override void Prepare() => isAlone = true;

    protected override void Build()
    {
        int perPage = IsPlain ? 2 : 1;
        (book, view) = (new(perPage), new() { Small = Page.SizeFor(perPage) });
        Add(new Node("place") { new Backdrop("birthday/album/desk") });
        Add(new Node("friend", 2.6f, 0.6f) { friend });
        Add(new Node("book", place.X, place.Y) { new SortGroup { Order = Shelf.Scene + 5 }, book });
        Add(next);
        Add(previous);
        Add(bin.Hidden());
        Add(new Node("photo up close") { view });
        Add(new Node("a photo", -2.6f, -0.7f) { look });
        book.Chosen += (photo, from) => chosen = (photo, from);
        book.Turned += Remember;
    }

    protected override async Flow Play()
    {
        FirebaseManager.Instance.ContentsStart("Album");
        Saved.Set(Seen, 1);
        Exit.Add(leave);
        photos = await Photos.Instance.All();
        if (isAlone && photos.Count == 0)
        {
            await Photos.Instance.Pretend(Examples);
            photos = await Photos.Instance.All();
        }
        if (IsPlain) photos = [.. photos.Select(p => p with { IsPlain = true })];
        book.Show(photos, book.SpreadOf(photos.Count - 1));
        await ScreenEffectManager.Instance.Extension.FadeOut();
        if (photos.Count > 0) Remember();
        if (HasNew) await LookAt(photos[^1], book.PlaceOf(photos[^1]), isNew: true);
        Photos.Instance.HasNew = Made.newPicture = false;
        while (true)
        {
            (look.Enabled, leave.Enabled) = (!hasLooked && photos.Count > 0, hasLooked || photos.Count == 0);
            await Until(() => chosen is not null || wantsBack);
            if (wantsBack) await TakeBack();
            else await LookAt(chosen!.Value.Photo, chosen.Value.From);
            (chosen, wantsBack) = (null, false);
            Remember();
        }
    }

    async Flow LookAt(Photo photo, Vector2 from, bool isNew = false)
    {
        look.Enabled = leave.Enabled = book.IsOpen = false;
        isLooking = true;
        Exit.PopAway(0.2f);
        bin.PopAway(0.2f);
        book.TakeOut(photo);
        if (await view.Show(photo, from, isNew))
        {
            thrownAway.Push(photo);
            photos.Remove(photo);
            book.Show(photos, book.Spread);
        }
        book.TakeOut(null);
        Exit.PopIn(1, 0.3f);
        if (thrownAway.Count > 0) bin.PopIn(1, 0.3f);
        isLooking = false;
        book.IsOpen = hasLooked = true;
    }

    /// <summary>The last photo that was thrown away looks out of the bin. At a tap it lies in its place again.</summary>
    async Flow TakeBack()
    {
        await Until(() => !book.IsTurning);
        var photo = thrownAway.Pop();
        photos.Add(photo);
        photos.Sort((one, other) => string.CompareOrdinal(one.Name, other.Name));
        book.Show(photos, book.SpreadOf(photos.IndexOf(photo)));
        book.TakeOut(photo);
        if (thrownAway.Count == 0) bin.PopAway(0.3f);
        await view.Return(photo, book.PlaceOf(photo));
        book.TakeOut(null);
    }

    /// <summary>The friend sees himself in the photos, and is glad again.</summary>
    void Remember()
    {
        if (!friend.IsIdle) return;
        if (Dice.Chance(0.5f)) Sounds.Play($"contents_2_{friend.Name}_joy_02");
        friend.Do(memories[remembered++ % memories.Length]);
    }

    /// <summary>The arrows show while there is something to turn to.</summary>
    protected override void OnUpdate()
    {
        Show(next, book.HasNext && !isLooking);
        Show(previous, book.HasPrevious && !isLooking);
    }

    static void Show(Node arrow, bool isWanted)
    {
        if (arrow.Active == isWanted) return;
        if (isWanted) Sounds.Play("album_1_arrow_appear");
        arrow.Active = isWanted;
        if (isWanted) arrow.PopIn(1, 0.3f);
    }
}

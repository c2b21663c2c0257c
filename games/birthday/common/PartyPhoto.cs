namespace Lumipa.Birthday;

/// <summary>A party photo in its white print, with all that adorns it. The photo's middle lies on the node, and stickers are kept in its units.</summary>
public sealed class PartyPhoto(Picture photo, AlbumData? data = null) : Component
{
    const string Art = "birthday/common/";

    /// <summary>The hole of its print. A party photo fills it, a picture from elsewhere as far as its shape allows.</summary>
    static readonly Vector2 hole = new(5.204f, 2.842f);

    public static readonly string[] Frames = ["wood", "shells", "flowers", "clouds", "film", "hearts"], Tapes = ["dots", "stripes", "checks", "peg", "hearts", "stars"];

    /// <summary>The print around the photo, and where it is taped on.</summary>
    public static readonly Rect Print = new(-2.98f, -2.18f, 5.96f, 4.08f);
    public static readonly Vector2 Edge = new(0, 1.72f);

    /// <summary>Here the birthday child looks out of it, and here nobody does.</summary>
    public static readonly Vector2 Face = new(0, 0.26f);
    public static readonly Vector2[] Free = [new(0.92f, 0.75f), new(-0.85f, 0.85f), new(2.2f, 1), new(-2.2f, -1.1f), new(2.1f, -1.15f)];

    readonly Node frame = new("frame"), tape = new("tape", Edge.X, Edge.Y);

    /// <summary>What is stuck on it, anywhere.</summary>
    public Toppings Stickers { get; } = PartyStickers.On(new Box(Print.Width, Print.Height) { Offset = Print.Center }, () => 0.54f);

    protected override void OnCreate()
    {
        Node.Add(new Node("print") { new Sprite(Art + "print") }, new Node("photo") { new Sprite(photo) }.Sized(Math.Min(hole.X / photo.Size.X, hole.Y / photo.Size.Y)), frame, new Node("stickers") { Stickers }, tape);
        if (data is null) return;
        GetFrame(data.frameIndex);
        GetTape(data.tapeIndex);
        Stickers.All = data.stickerDatas.Select(s => new Topping(s.index, s.localPosition));
    }

    /// <summary>-1 is the plain white print.</summary>
    public void GetFrame(int kind) => Change(frame, kind, Art + "photo_frame:", Frames);

    /// <summary>It lies over everything; -1 is none.</summary>
    public void GetTape(int kind) => Change(tape, kind, Art + "photo_tape:", Tapes);

    static void Change(Node place, int kind, string picture, string[] kinds)
    {
        place.Clear();
        if (kind >= 0) place.Add(new Node("look") { new Sprite(picture + kinds[kind < kinds.Length ? kind : 0]) });
    }
}

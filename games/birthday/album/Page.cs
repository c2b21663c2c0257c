namespace Lumipa.Birthday;

/// <summary>One side of a leaf. Its binding lies on the node; the side tells where it extends to.</summary>
/// <param name="side">1 is right, -1 is left.</param>
/// <param name="most">So many photos have room on it: one, or two below each other.</param>
sealed class Page(int side, int most) : Component
{
    static readonly Vector2 middle = new(2.56f, 0.08f), apart = new(0.5f, -1.12f);
    readonly Sprite paper = new("birthday/album/leaf");
    readonly Node prints = new("photos", side * middle.X, middle.Y);

    /// <summary>How large photos lie on a page with so many.</summary>
    public static float SizeFor(int most) => most == 1 ? 0.72f : 0.5f;

    public IReadOnlyList<Photo> Photos
    {
        get;
        set
        {
            field = value;
            paper.Picture = "birthday/album/leaf:" + (value.Count == 0 ? "empty" : "full");
            prints.Clear();
            foreach (var (i, photo) in value.Index())
            {
                var place = apart * (i - (most - 1) / 2f);
                prints.Add(new Node("print", place.X, place.Y) { photo.Print }.Sized(SizeFor(most)).Turned(photo.Name.Sum(letter => letter) % 3 - 1));
            }
        }
    } = [];

    /// <summary>The photo that lies nearest to a point of the scene; none on an empty page.</summary>
    public Photo? Nearest(Vector2 point) => Photos.MinBy(photo => Vector2.Distance(PlaceOf(photo), point));

    /// <summary>Where one of its photos lies in the scene.</summary>
    public Vector2 PlaceOf(Photo photo) => prints.Children[Photos.Index().First(p => p.Item == photo).Index].WorldPosition;

    /// <summary>While somebody looks at a photo, it is not here.</summary>
    public void TakeOut(Photo? taken) { foreach (var (i, photo) in Photos.Index()) prints.Children[i].Active = photo != taken; }

    protected override void OnCreate()
    {
        var sheet = new Node("paper") { paper };
        sheet.Scale.X = side;
        Node.Add(sheet, prints);
    }
}

/*
 * Lays out the ten places on the left page and one shared picture on the right. A touched place
 * raises Chosen, Open marks it as the only chosen one and hands its species to the picture. Play
 * meanwhile watches both and sets PointsOut when the child has seen enough.
 */
namespace Lumipa.Dinosaur;

/// <summary>A book about the ten dinosaurs. Whoever has grown up stands in it before its landscape, and a button brings the picture to life.</summary>
[Scene(Road.Book)]
public sealed class BookScene : ContentScene
{
    const float Apart = 1.6f, Line = 1.32f, LooksAround = 20;
    static readonly Vector2 left = new(-2.66f, -0.02f), right = new(2.66f, 0);
    /// <summary>
    /// Places in each row, ten together, filled in the order of Species, so that an index in Places
    /// is also the number of its species.
    /// </summary>
    static readonly int[] lines = [2, 3, 3, 2];

    readonly BookPicture picture = new();
    readonly List<BookPlace> places = [];

    public override float AloneFor => float.PositiveInfinity;        // here one only looks
    protected override string Music => "bgm_book";
    protected override void Leave() => SceneChange.To(Road.Map);

    public IReadOnlyList<BookPlace> Places => places;
    public BookPicture Picture => picture;

    /// <summary>One of them is new, one has been opened before, the others are still unknown.</summary>
    protected override void Prepare()
    {
        var herd = Herd.Instance;
        if (herd.All.Exists(d => !d.IsBaby)) return;
        foreach (var kind in new[] { Species.carno, Species.brachio, Species.ptera })
        {
            herd.Hatch(kind);
            herd.Grow(herd.All[^1]);
        }
        herd.OpenInBook(Species.carno);
    }

    protected override void Build()
    {
        Add(new Node("table") { new Backdrop("dinosaur/map/table") });
        Add(new Node("book") { new Sprite("dinosaur/book/book") });
        int next = 0;
        foreach (var (line, count) in lines.Index())
            for (int i = 0; i < count; i++)
            {
                var place = new BookPlace((Species)next++);
                place.Chosen += Open;
                places.Add(place);
                // Each row is centred on the page: three places stand at x -4.26, -2.66 and -1.06,
                // two at -3.46 and -1.86.
                Add(new Node(place.Dinosaur.ToString(), left.X + (i - (count - 1) / 2f) * Apart, left.Y + (1.5f - line) * Line) { place });
            }
        Add(new Node("picture", right.X, right.Y) { picture });
    }

    protected override async Flow Play()
    {
        // New species are waited for without a limit, but the listening after that for 20 seconds
        // at most.
        await Until(() => places.TrueForAll(p => !p.IsWaiting));
        await Any(Until(() => picture.IsKnown), Seconds(LooksAround));
        PointsOut = true;
    }

    void Open(BookPlace chosen)
    {
        // A second touch on the open place would otherwise freeze its picture and build it anew.
        if (chosen.IsChosen) return;
        Sounds.Play("book_select_dino");
        foreach (var place in places) place.IsChosen = place == chosen;
        picture.Show(chosen.Dinosaur);
    }
}

namespace Lumipa.Birthday;

/// <summary>The album: two pages lie open. A leaf follows the finger from edge to edge and falls to the nearer side; an arrow turns it as well.</summary>
/// <param name="perPage">So many photos lie on a page.</param>
public sealed class Book(int perPage) : Component
{
    const float Width = 5.1f, Height = 4.9f, Falling = 0.5f, Turning = 0.7f, Touched = 0.3f, Rise = 5, Far = 0.35f;

    readonly Page left = new(-1, perPage), right = new(1, perPage), front = new(1, perPage), back = new(-1, perPage);
    readonly Node leaf = new("leaf"), fronts = new("front"), backs = new("back"), shade = new("shade") { Dark() }, below = new Node("shadow") { Dark() }.Hidden();
    readonly UserInput touch = new() { useClick = true };
    List<Photo> photos = [];
    float takenAt;
    int way;

    static Sprite Dark() => new(new Picture("birthday/album/leaf").Silhouette(Paint.Plum));

    /// <summary>The pair that lies open, counted from 0.</summary>
    public int Spread { get; private set; }

    /// <summary>The pair on which a photo lies, by its number.</summary>
    public int SpreadOf(int photo) => Math.Max(0, photo / (2 * perPage));

    public bool IsTurning => way != 0;
    int Last => SpreadOf(photos.Count - 1);
    public bool HasNext => Spread < Last;
    public bool HasPrevious => Spread > 0;

    /// <summary>Photos and leaves answer.</summary>
    public bool IsOpen { set => touch.Interactable = value; }

    /// <summary>A photo was touched, and where it lies.</summary>
    public event Action<Photo, Vector2>? Chosen;

    /// <summary>Other photos lie open.</summary>
    public event Action? Turned;

    IReadOnlyList<Photo> At(int page) => page < 0 ? [] : [.. photos.Skip(page * perPage).Take(perPage)];

    protected override void OnCreate()
    {
        fronts.Add(front);
        backs.Add(back);
        leaf.Add(new SortGroup { Order = 2 });
        leaf.Add(fronts, backs, shade);
        leaf.Active = false;
        touch.onPress += _ => takenAt = Finger;
        touch.onDrag += _ => Follow();
        touch.Ended += _ => LetGo();
        Node.Add(new Node("cover") { new Sprite("birthday/album/book") }, new Node("left") { left }, new Node("right") { right }, below, leaf);
        Node.Add(new Box(2 * Width, Height), touch);
    }

    float Finger => Node.ToLocal(Pointer.Position).X;

    /// <summary>Lies open at a pair.</summary>
    public void Show(List<Photo> all, int spread)
    {
        photos = all;
        Spread = Math.Clamp(spread, 0, Last);
        (left.Photos, right.Photos) = (At(2 * Spread), At(2 * Spread + 1));
    }

    /// <summary>Somebody looks at this photo meanwhile.</summary>
    public void TakeOut(Photo? photo) { foreach (var page in new[] { left, right }) page.TakeOut(photo); }

    /// <summary>Where a photo that lies open is seen.</summary>
    public Vector2 PlaceOf(Photo photo) => (left.Photos.Contains(photo) ? left : right).PlaceOf(photo);

    // ---- turning

    /// <summary>From 0, right, to 1, left. Its free edge rises, and its shadow wanders over the page below.</summary>
    float Lean
    {
        get;
        set
        {
            field = value;
            var (up, flat) = MathF.SinCos(value * MathF.PI);
            (fronts.Active, backs.Active) = (flat > 0, flat <= 0);
            leaf.Scale = new(Math.Max(0.02f, MathF.Abs(flat)), 1 + 0.1f * up);
            leaf.Turn = Rise * MathF.Sin(2 * MathF.PI * value);
            shade.Scale.X = MathF.Sign(flat);
            shade.Alpha = 0.16f * up;
            below.Scale.X = flat + Far * up;
            below.Alpha = 0.18f * up;
        }
    }

    /// <summary>Lifts the leaf that is next this way: on both its sides are photos, and two more below it.</summary>
    void Lift(int to)
    {
        Sounds.Play("album_1_turn_page");
        way = to;
        int first = 2 * Spread + (to > 0 ? 1 : -1);
        (front.Photos, back.Photos) = (At(first), At(first + 1));
        if (to > 0) right.Photos = At(first + 2);
        else left.Photos = At(first - 1);
        leaf.Active = below.Active = true;
        Lean = to > 0 ? 0 : 1;
    }

    void Follow()
    {
        float moved = Finger - takenAt;
        if (way == 0 && MathF.Abs(moved) > Touched && (moved < 0 ? HasNext : HasPrevious)) Lift(moved < 0 ? 1 : -1);
        if (way == 0) return;
        // The edge of the leaf comes along, and arrives with the finger.
        float share = Math.Clamp(-way * moved / Math.Max(Width, Width + way * takenAt), 0, 1);
        Lean = MathF.Acos(way * (1 - 2 * share)) / MathF.PI;
    }

    void LetGo()
    {
        if (way != 0) Run(Fall(Lean > 0.5f ? 1 : 0, Falling));
        else if ((takenAt < 0 ? left : right).Nearest(Pointer.Position) is { } photo) Chosen?.Invoke(photo, PlaceOf(photo));
    }

    /// <summary>Turns one leaf by itself.</summary>
    public async Flow Turn(int to)
    {
        if (way != 0 || !(to > 0 ? HasNext : HasPrevious)) return;
        Lift(to);
        await Fall(to > 0 ? 1 : 0, Turning);
    }

    async Flow Fall(float side, float seconds)
    {
        touch.Interactable = false;
        await Node.Value(Lean, side, seconds, lean => Lean = lean, this).Ease(InOutSine);
        bool isTurned = side == (way > 0 ? 1 : 0);
        Show(photos, Spread + (isTurned ? way : 0));
        (way, leaf.Active, below.Active, touch.Interactable) = (0, false, false, true);
        if (isTurned) Turned?.Invoke();
    }
}

namespace PlayKit;

/// <summary>A small thing that lies on another one.</summary>
public readonly record struct Topping(int Item, Vector2 Place);

/// <summary>
/// Small things that a child lays wherever it likes, such as candies, herbs and stickers; later ones lie on top. They are drawn at once, so there
/// may be many. Without a node it only draws what was kept: <c>Picture.Of(size, p => p.Draw(toppings, default))</c>.
/// </summary>
/// <param name="look">What each kind looks like.</param>
public sealed class Toppings(Func<int, Picture> look) : Renderer
{
    const float Settling = 0.35f, Bounce = 0.4f;
    readonly List<(Topping Thing, float Since)> things = [];
    Rect? area;

    /// <summary>Where they may lie. What was let go beside it is pulled to its rim.</summary>
    public Shape? Inside { get; init; }

    /// <summary>How large each kind is here, if not as it is drawn.</summary>
    public Func<int, float> Size { get; init; } = _ => 1;

    public int Count => things.Count;

    /// <summary>Where a bar brings them.</summary>
    public BarPlace Place => new(Node, Inside!) { Snaps = false };

    /// <summary>All of them, as they are kept: from the first to the last.</summary>
    public IEnumerable<Topping> All
    {
        get => things.Select(t => t.Thing);
        set
        {
            things.Clear();
            things.AddRange(value.Select(t => (t, float.NegativeInfinity)));
            area = null;
        }
    }

    /// <summary>Puts down what a bar has brought: <c>Put = herbs.Lay</c>.</summary>
    public void Lay(Pick pick)
    {
        things.Add((new(pick.Item, Node.ToLocal(PullIn(pick.Thing.WorldPosition))), Clock.Time));
        area = null;
    }

    /// <summary>One of them, by its number, springs as if it had just been laid down.</summary>
    public void Spring(int number) => things[number] = (things[number].Thing, Clock.Time);

    /// <summary>The nearest point inside, also of a ring or a star.</summary>
    Vector2 PullIn(Vector2 place)
    {
        const float Step = 0.05f, Deep = 0.1f;
        const int Sides = 24;
        if (Inside is null || Inside.Contains(place)) return place;
        for (float way = Step; way < Camera.Area.Width; way += Step)
            for (int i = 0; i < Sides; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
                if (Inside.Contains(place + way * new Vector2(cos, sin))) return place + (way + Deep) * new Vector2(cos, sin);
            }
        return Inside.Center;
    }

    protected override void OnCreate() { if (Inside is { HasNode: false }) Node.Add(Inside); }

    public override Rect Area => area ??= things.Aggregate(Rect.Empty, (all, t) =>
    {
        var one = look(t.Thing.Item).Area.Through(Matrix3x2.CreateScale(Size(t.Thing.Item))).Grow(Bounce);
        return all.Join(one with { X = one.X + t.Thing.Place.X, Y = one.Y + t.Thing.Place.Y });
    });

    protected override void Draw(Painter painter)
    {
        foreach (var (thing, since) in things) painter.Picture(look(thing.Item), thing.Place, Size(thing.Item) * SizeNow(since));
    }

    /// <summary>The newest are still springing.</summary>
    static float SizeNow(float since)
    {
        if (since < 0 || Clock.Time - since is var age && age > Settling) return 1;
        return 1 + Bounce * (1 - age / Settling) * MathF.Cos(age / Settling * 1.5f * MathF.Tau);
    }
}

namespace PlayKit;

/// <summary>A grain of a kind at one of the places of that kind. Each kind has several looks.</summary>
public readonly record struct Grain(int Kind, int Place, int Look, float Turn);

/// <summary>What was shaken over a thing: each grain has a place of its own. They are drawn at once, so there may be many.</summary>
/// <param name="look">What a kind looks like, each in several ways.</param>
public sealed class Sprinkles(Func<int, int, Picture> look) : Renderer
{
    const float Rest = 1, FallSeconds = 0.25f, Golden = 137.5f;
    static readonly Vector2 above = new(0.2f, 0.1f);
    readonly List<(Grain Grain, float Since)> grains = [];

    /// <summary>The places of each kind.</summary>
    public required Func<int, IReadOnlyList<Vector2>> Places { get; set; }

    /// <summary>How many looks each kind has.</summary>
    public int Looks { get; init; } = 4;

    /// <summary>A place has always the same grain, however it came there; otherwise its look and turn are chance.</summary>
    public bool LooksFollowPlaces { get; init; }

    /// <summary>So far beside the mouth of a bottle they still fall.</summary>
    public float Reach { get; init; } = 0.3f;

    /// <summary>What they lie on.</summary>
    public required Rect On { get; init; }
    public override Rect Area => On;

    /// <summary>All grains, from the first to the last.</summary>
    public IEnumerable<Grain> All
    {
        get => grains.Select(g => g.Grain);
        set
        {
            grains.Clear();
            grains.AddRange(value.Select(g => (g, float.NegativeInfinity)));
        }
    }

    /// <summary>A grain whose look nobody has kept: always the same for its place.</summary>
    public Grain At(int kind, int place) => new(kind, place, place % Looks, place * Golden % 360);

    /// <summary>Places spread evenly over something, the same ones each time.</summary>
    public static IReadOnlyList<Vector2> Spread(int count, Rect over, Func<Vector2, bool> isInside, int start = 0)
    {
        var places = new List<Vector2>(count);
        // Each step goes on by the same irrational share of the area, so that no two places come near each other.
        for (int i = start + 1, tries = 0; places.Count < count && tries < 100 * count; i++, tries++)
        {
            var place = new Vector2(over.X + over.Width * (i * 0.7548777f % 1), over.Y + over.Height * (i * 0.5698403f % 1));
            if (isInside(place)) places.Add(place);
        }
        return places;
    }

    /// <summary>A place where there is nothing of this kind yet.</summary>
    internal Vector2? Free(int kind)
    {
        var places = Places(kind);
        for (int i = 0; i < places.Count; i++) if (!grains.Exists(g => g.Grain.Kind == kind && g.Grain.Place == i)) return Node.ToWorld(places[i]);
        return null;
    }

    /// <summary>The mouth of a bottle went along here: each place that it met gets a grain, or after a while another one.</summary>
    internal bool Meet(int kind, Vector2 from, Vector2 to)
    {
        var (start, way) = (Node.ToLocal(from), Node.ToLocal(to) - Node.ToLocal(from));
        bool isMet = false;
        foreach (var (i, place) in Places(kind).Index())
        {
            float along = way == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(place - start, way) / way.LengthSquared(), 0, 1);
            if (Vector2.Distance(place, start + way * along) > Reach) continue;
            int old = grains.FindIndex(g => g.Grain.Kind == kind && g.Grain.Place == i);
            if (old >= 0 && Clock.Time - grains[old].Since < Rest) continue;
            if (old >= 0) grains.RemoveAt(old);
            grains.Add((LooksFollowPlaces ? At(kind, i) : new(kind, i, Dice.Roll(Looks), Dice.Roll(360)), Clock.Time));
            isMet = true;
        }
        return isMet;
    }

    /// <summary>Grains of a kind that fall out of a bottle.</summary>
    internal Emitter Falling(int kind) => new()
    {
        Pictures = [.. Enumerable.Range(0, Looks).Select(i => look(kind, i))], Rate = 26, Life = (0.25f, 0.35f), Angle = (250, 290), Speed = (1, 2.2f), Pull = new(0, -9), Spin = (-300, 300), Growth = (1, 1, 0.8f), StaysBehind = true,
    };

    protected override void Draw(Painter painter)
    {
        foreach (var (grain, since) in grains)
        {
            float left = Math.Max(0, 1 - (Clock.Time - since) / FallSeconds);
            painter.Picture(look(grain.Kind, grain.Look), Places(grain.Kind)[grain.Place] + above * left, 1 + 0.5f * left, grain.Turn);
        }
    }
}

namespace PlayKit;

/// <summary>
/// A bowl in which things come together and are mixed to a dough. They are named as their drawings in <c>cast/kitchen/inside</c>: flour, egg,
/// butter … Tools that work in it are drawn between its back and its front.
/// </summary>
public sealed class MixingBowl : Component
{
    const float Turns = 3.5f, Width = 4, Depth = 0.7f, Lowest = 0.55f;
    static readonly Vector2 middle = new(0, 2.42f), fromTheSide = new(0.92f, 0.29f);

    readonly Node batter = new("batter", middle.X, middle.Y), flat = new("swirl seen from the side", middle.X, middle.Y), things = new("things", middle.X, middle.Y);
    readonly Node swirl = new("swirl"), dip = new("dip"), stirred = new("stirred", middle.X, middle.Y - 0.1f);
    float turned;
    bool hasSprinkles;

    /// <summary>The colour of its dough: a name of the palette or "#FFE6B4".</summary>
    public string Dough
    {
        get;
        set
        {
            field = value;
            Dye();
        }
    } = "#FFE6B4";

    /// <summary>The same colour, for what splashes and streams.</summary>
    public Color Tone => Dough.StartsWith('#') ? Color.FromHex(Dough) : Color.Named(Dough);

    /// <summary>What lies in it from the start, the lowest first.</summary>
    public IReadOnlyList<string> Holds { get; init; } = [];

    /// <summary>All of it is dough.</summary>
    public bool IsMixed { get; init; }

    /// <summary>How full it still is while it is emptied, 0 to 1.</summary>
    public float Level
    {
        set
        {
            float size = Lowest + (1 - Lowest) * value;
            (batter.Scale, flat.Scale) = (new(size), fromTheSide * size);
        }
    }

    /// <summary>The middle of what it holds: tools work there.</summary>
    public Node Inside { get; } = new("inside", middle.X, middle.Y);

    /// <summary>Where an egg is knocked.</summary>
    public Vector2 Edge => Node.ToWorld(new(1.95f, 2.6f));

    /// <summary>Takes ingredients, which are emptied from above.</summary>
    public DropTarget Mouth { get; } = new() { Reach = 1, Spot = new(0.3f, 2.1f), TakesHeldAfter = 0.3f };

    protected override void OnCreate()
    {
        Node.Add(new Sprite("cast/kitchen/bowl_back"));
        Node.Add(new Sprite("cast/kitchen/bowl_front") { Order = Shelf.Near });
        flat.Add(swirl);
        Node.Add(batter, flat, things, dip.Faded(0), Inside, stirred);
        Node.Add(new Node("opening", middle.X, middle.Y) { Mouth, new Box(4, 3.4f) { Offset = new(0, 1) } });
        Dye();
        foreach (string thing in Holds) Put(thing, 0);
        (flat.Scale, batter.Alpha, swirl.Alpha) = (fromTheSide, IsMixed ? 1 : 0, IsMixed ? 1 : 0);
    }

    void Dye()
    {
        Picture Dyed(string name) => new Picture("cast/kitchen/" + name).With("dough", Dough);
        batter.Wear(Dyed("batter"));
        swirl.Wear(hasSprinkles ? Dyed("swirl").With("bits", "sprinkles") : Dyed("swirl"));
        dip.Wear(Dyed("dip"), Shelf.Near - 2);
    }

    /// <summary>Something more lies in it; it comes softly.</summary>
    /// <param name="taste">The colour of what has none of its own, as syrup.</param>
    public Node Put(string thing, float seconds = 0.8f, string? taste = null)
    {
        var picture = new Picture("cast/kitchen/inside/" + thing);
        var piece = new Node(thing) { new Sprite(taste is null ? picture : picture.With("taste", taste)) };
        things.Add(piece);
        if (thing == "sprinkles")
        {
            hasSprinkles = true;
            Dye();
        }
        if (seconds == 0) return piece;
        piece.Alpha = 0;
        piece.FadeTo(1, seconds);
        return piece;
    }

    /// <summary>Something is poured in: it lies there as soon as the first of it arrives, and grows.</summary>
    public Action<float> Comes(string thing, string? taste = null)
    {
        Node? lying = null;
        return share => (lying ??= Put(thing, 0, taste)).Scale = new(0.5f + 0.5f * share, share);
    }

    /// <summary>Something that takes so long to do here.</summary>
    public RubSpot Work(float seconds = 4)
    {
        var spot = new RubSpot { Seconds = seconds };
        stirred.Add(new Node("dough") { spot, new Box(3.2f, 0.9f) });
        return spot;
    }

    /// <summary>Something to be stirred; each tool that mixes asks for its own. It turns all that lies here by then into dough, or mixes it into the dough that is there.</summary>
    public RubSpot Mix(float seconds = 4)
    {
        var spot = Work(seconds);
        float before = 0;
        spot.Progressed += share =>
        {
            Stir(share, share - before);
            before = share;
        };
        spot.Finished += Settle;
        return spot;
    }

    void Stir(float share, float more)
    {
        swirl.Turn = -360 * Turns * (turned += more);
        things.Alpha = Math.Clamp(1 - share * 2.4f, 0, 1);
        batter.Alpha = Math.Max(batter.Alpha, Math.Clamp(share * 25, 0, 1));          // there at once, or the bowl would show through the flour
        swirl.Alpha = Math.Max(swirl.Alpha, Math.Clamp(share * 2.5f - 0.3f, 0, 1));
    }

    /// <summary>All of it is dough now; what comes next lies on it.</summary>
    void Settle()
    {
        things.Clear();
        things.Alpha = 1;
    }

    /// <summary>The dough closes round the lower end of a tool that works in it.</summary>
    public void Dip(Vector2 tip)
    {
        dip.WorldPosition = tip;
        var place = dip.Position - middle;
        float isSeen = things.Children.Count == 0 ? batter.Alpha : batter.Alpha * (1 - things.Alpha);
        dip.Alpha = Math.Abs(place.X) < Width / 2 ? isSeen * Math.Clamp((Depth - place.Y) * 5, 0, 1) : 0;
    }
}

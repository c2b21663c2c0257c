/*
 * Moves an endless belt on a caterpillar's back and plays its moods and its sneeze. OnUpdate eases
 * Speed towards speedValue, or towards zero while a hold is open, and drives belt and feet by the
 * same distance. The puppet is shared: Treadmill picks its clips, while CaterpillarHead puts it
 * into the scene and makes the Tickle that Feel and Sneeze read, so the head must be created
 * before either is called. CaterpillarMoves draws the clips they name.
 */
using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>A caterpillar as long as the room. The belt runs over its back, its many feet run along below, and its head looks on from the right edge.</summary>
public sealed class Treadmill : Component
{
    const float Wide = 2, Soft = 0.07f, Below = -0.72f, FeetBelow = -1.34f, Flat = 0.62f, Stride = 1.6f, Lifts = 0.16f, Steps = 0.22f;
    const int Pieces = 10;
    readonly Node belt = new("belt"), feet = new("feet", 0, FeetBelow);
    readonly Puppet caterpillar = new(RunActivity.Art + "head") { Height = 2.4f };
    int holds;
    float travelled;

    /// <summary>
    /// The head is handed out and not added to this node, so whoever builds the scene has to place
    /// it.
    /// </summary>
    public Treadmill() => Head = new(caterpillar);

    /// <summary>Drawn in front of everything that rides by.</summary>
    public CaterpillarHead Head { get; }

    /// <summary>Units a second to the right, at this moment.</summary>
    public float Speed { get; private set; }

    /// <summary>What it speeds up to, or slows down.</summary>
    public float speedValue { get; set; } = 3;

    /// <summary>It stands still until this is disposed.</summary>
    public IDisposable Hold()
    {
        // Holds are counted, so with two open the belt stays still until both are released.
        holds++;
        return new Release(() => holds--);
    }

    sealed class Release(Action release) : IDisposable { public void Dispose() => release(); }

    /// <summary>The quicker, the gladder.</summary>
    public void Feel(int level)
    {
        Head.Tickle.Pastime = $"feel_{level}";
        // During a sneeze just the pastime changes; Sneeze plays it when it is over.
        if (caterpillar.Clip != "sneeze") caterpillar.Play(Head.Tickle.Pastime, loop: true);
    }

    /// <summary>It draws breath, and everything on its back hops.</summary>
    public async Flow Sneeze(string sound, Action hop)
    {
        caterpillar.Play("sneeze");
        await caterpillar.Event("achoo");
        Sounds.Play(sound);
        Camera.Shake(0.1f, 0.3f);
        Node.Animate().MoveBy(0, 0.16f, 0.08f).MoveBy(0, -0.16f, 0.2f);
        hop();
        // The achoo comes 0.97 seconds into a clip of 1.9, so one second more lets it run out.
        await Seconds(1);
        caterpillar.Play(Head.Tickle.Pastime, loop: true);
    }

    protected override void OnCreate()
    {
        for (int i = 0; i < Pieces; i++)
        {
            // Centres the row on zero: pieces 0 to 9 lie at -9, -7 and so on up to 9.
            float x = (i - (Pieces - 1) / 2f) * Wide;
            belt.Add(new Node("piece", x) { new Sprite(RunActivity.Art + "belt") });
            foreach (float side in (float[])[-0.5f, 0.5f]) feet.Add(new Node("foot", x + side) { new Sprite($"{RunActivity.Art}foot:{(side < 0 ? "red" : "blue")}") }.Sized(0.62f));
        }
        Node.Add(feet);
        var body = new Node("body", 0, Below);
        body.Scale = new(1, Flat);
        for (int i = Pieces - 1; i >= 0; i--) body.Add(new Node("segment", (i - (Pieces - 1) / 2f) * Wide) { new Sprite($"{RunActivity.Art}body:{(i % 2 == 0 ? "light" : "deep")}") });
        Node.Add(body);
        Node.Add(belt);
    }

    protected override void OnUpdate()
    {
        // Each update closes 7 percent of the gap: from rest towards 3 the speed is 0.21, then
        // about 0.41.
        Speed += ((holds > 0 ? 0 : speedValue) - Speed) * Soft;
        float way = Speed * Clock.Step;
        travelled += way;
        foreach (var (i, foot) in feet.Children.Index())
        {
            // Counted from distance and not from time, so the feet slow down and stop with the
            // belt. Each foot is 0.37 of a step behind its neighbour, which sends a wave along the
            // row.
            float step = travelled / Stride - i * 0.37f;
            foot.Position.Y = Lifts * MathF.Max(0, Sin(step, 1));
            foot.Turn = 14 * Sin(step, 1, Steps);
        }
        foreach (var piece in belt.Children)
        {
            piece.Position.X += way;
            // Takes off the full 20 units instead of setting the left end, so the overshoot is
            // kept and no gap opens: 10.05 becomes -9.95.
            if (piece.Position.X > Pieces * Wide / 2) piece.Position.X -= Pieces * Wide;
        }
    }
}

/// <summary>At the right edge of any window.</summary>
public sealed class CaterpillarHead(Puppet caterpillar) : Component
{
    internal Ticklish Tickle { get; private set; } = null!;

    protected override void OnCreate()
    {
        var place = new Node("place", 0, -2.05f) { caterpillar };
        Node.Add(new Node("edge") { new Anchor(Edge.Right, -1.05f), place });
        Tickle = Aids.Tickle(caterpillar, "caterpillar");
    }
}

/// <summary>What the caterpillar does while somebody runs on its back.</summary>
sealed class CaterpillarMoves : Moves
{
    public CaterpillarMoves() : base("caterpillar")
    {
        Loop("idle", 4, (p, t) => Look(p, t, 4, 1).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open"));
        Loop("feel_1", 4, (p, t) => Look(p, t, 2, 1).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open").Look("mouth", "smile"));
        Loop("feel_2", 1.2f, (p, t) => Look(p, t, 0.6f, 2).Look("mouth", "laugh"));
        Loop("feel_3", 0.8f, (p, t) => Look(p, t, 0.4f, 3.4f).Look("eyes", "happy").Look("mouth", "laugh"));
        Once("laugh", 0.8f, (p, t) => Look(p, t, 0.4f, 3).Look("eyes", "happy").Look("mouth", "laugh"));
        Once("sneeze", 1.9f, (p, t) =>
        {
            // Breath is drawn until 0.9 and let go from 0.95 to 1.02, just as the outburst starts;
            // the event at 0.97 falls into that change.
            float draws = Rise(0, 0.9f, t) * (1 - Rise(0.95f, 1.02f, t)), out_ = Hump(0.95f, 1.5f, t);
            Look(p, t, 4, 0.5f).Size("head", 1 + 0.12f * draws - 0.1f * out_, 1 + 0.12f * draws - 0.1f * out_).Turn("head", 12 * draws - 16 * out_)
                .Both("feeler", -26 * draws + 40 * out_)
                .Look("eyes", t < 0.5f ? "wide" : t < 1.6f ? "ouch" : "happy").Look("mouth", t < 0.95f ? "oh" : t < 1.5f ? "wail" : "laugh");
        }).Event("achoo", 0.97f);
    }

    static Pose Look(Pose p, float t, float length, float wide) =>
        p.Move("head", 0, -0.9f * wide * Hop(t, length)).Turn("head", wide * Sin(t, length)).Both("feeler", 5 * wide * Sin(t, length, -0.2f))
            .Move("face", -1.4f, 0.4f * wide * Hop(t, length));
}

using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>A caterpillar as long as the room. The belt runs over its back, and its many feet turn with it; its head looks on from the right edge.</summary>
public sealed class Treadmill : Component
{
    const float Wide = 2, Soft = 0.07f, Below = -0.78f, Round = 0.58f;
    const int Pieces = 10;
    readonly Node belt = new("belt"), feet = new("feet", 0, Below - 0.86f);
    readonly Puppet caterpillar = new(RunActivity.Art + "head") { Height = 2.4f };
    int holds;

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
        holds++;
        return new Release(() => holds--);
    }

    sealed class Release(Action release) : IDisposable { public void Dispose() => release(); }

    /// <summary>The quicker, the gladder.</summary>
    public void Feel(int level) => caterpillar.Play($"feel_{level}", loop: true);

    protected override void OnCreate()
    {
        for (int i = 0; i < Pieces; i++)
        {
            float x = (i - (Pieces - 1) / 2f) * Wide;
            belt.Add(new Node("piece", x) { new Sprite(RunActivity.Art + "belt") });
            feet.Add(new Node("foot", x) { new Sprite(RunActivity.Art + "foot") }.Sized(0.9f));
            Node.Add(new Node("segment", x, Below) { new Sprite(RunActivity.Art + "body") });
        }
        Node.Add(feet, belt);
    }

    protected override void OnUpdate()
    {
        Speed += ((holds > 0 ? 0 : speedValue) - Speed) * Soft;
        float way = Speed * Clock.Step;
        foreach (var foot in feet.Children) foot.Turn -= way / Round * 180 / MathF.PI;
        foreach (var piece in belt.Children)
        {
            piece.Position.X += way;
            if (piece.Position.X > Pieces * Wide / 2) piece.Position.X -= Pieces * Wide;
        }
    }
}

/// <summary>At the right edge of any window.</summary>
public sealed class CaterpillarHead(Puppet caterpillar) : Component
{
    protected override void OnCreate()
    {
        var place = new Node("place", 0, -2.05f) { caterpillar };
        Node.Add(new Node("edge") { new Anchor(Edge.Right, -1.05f), place });
        Aids.Tickle(caterpillar, "caterpillar");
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
    }

    static Pose Look(Pose p, float t, float length, float wide) =>
        p.Move("head", 0, -0.9f * wide * Hop(t, length)).Turn("head", wide * Sin(t, length)).Both("feeler", 5 * wide * Sin(t, length, -0.2f)).Move("face", -1.4f, 0.4f * wide * Hop(t, length));
}

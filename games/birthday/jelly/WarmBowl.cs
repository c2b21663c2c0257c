namespace Lumipa.Birthday;

/// <summary>A bowl of glass on a warmer. Pieces of chocolate clatter into it, go round with the spoon and melt, and the strawberry dives into what is left.</summary>
public sealed class WarmBowl : Component
{
    const string Art = "birthday/jelly/";
    const int Count = 12;
    const float Bottom = 0.7f, Deepest = 1.3f, Brim = 1.92f, Belly = 0.2f, Reach = 1.25f, Turns = 2.5f, Thick = 0.6f;

    /// <summary>The colour of what it is full of.</summary>
    public const string Taste = "#8A4B2B";

    /// <summary>Its inner side, seen from its foot.</summary>
    static readonly Vector2[] wall = [new(-2.6f, 5.6f), new(-1.92f, 2.56f), new(-1.76f, 1.84f), new(-1.36f, 1.22f), new(-0.7f, 0.84f), new(0, 0.76f),
        new(0.7f, 0.84f), new(1.36f, 1.22f), new(1.76f, 1.84f), new(1.92f, 2.56f), new(2.6f, 5.6f)];

    readonly Node surface = new("surface") { new Sprite(Art + "surface") }, pool = new("pool", 0, Bottom) { new Sprite(Art + "pool") }, still = new("wall");
    readonly Particles steam = new(Effects.Steam(size: 1.3f)) { IsOpen = false };
    (Node Piece, float Phase, float Height)[] orbits = [];

    /// <summary>What lies in it, between its back and the chocolate.</summary>
    public Node Inside { get; } = new("inside");

    public IReadOnlyList<Node> Pieces { get; } = [.. Enumerable.Range(0, Count).Select(Piece)];

    /// <summary>The middle of its opening.</summary>
    public Node Mouth { get; } = new("mouth", 0, 2.56f);

    /// <summary>Where the spoon works, and what it does.</summary>
    public Node Middle { get; } = new("middle", 0, 1.85f);
    public RubSpot Stirring { get; } = new() { Seconds = 4 };

    /// <summary>How high the chocolate stands when all of it is smooth.</summary>
    public static float Full => Bottom + Deepest;

    static Node Piece(int number) => new Node("chocolate") { new Sprite($"{Art}choco:{(number % 4 == 3 ? "white" : number % 2 == 0 ? "dark" : "milk")}"), new Box(0.54f, 0.54f), new Body { Bounce = 0.35f, Enabled = false } }.Sized(0.92f);

    protected override void OnCreate()
    {
        Middle.Add(Stirring, new Box(3, 1.1f));
        Node.Add(new Node("back") { new Sprite(Art + "warm_bowl#back") }, surface, Inside, pool, Middle, Mouth, still, new Node("steam", 0, 2.4f) { steam });
        Node.Add(new Sprite(Art + "warm_bowl#front") { Order = Shelf.Near });
        Node.Add(new InPot(Pieces, new(-1.8f, Bottom, 3.6f, 1.9f)));
        for (int i = 1; i < wall.Length; i++) still.Add(Wall(wall[i - 1], wall[i]));
        Stirring.Progressed += Melt;
        Level = 0;
    }

    /// <summary>A piece of its side, thick enough that nothing gets through.</summary>
    static Node Wall(Vector2 a, Vector2 b)
    {
        var side = Vector2.Normalize(new Vector2(b.Y - a.Y, a.X - b.X)) * Thick;
        return new Node("side") { new Polygon(a, b, b + side, a + side), new Body { IsStill = true, Bounce = 0.2f } };
    }

    /// <summary>How full it is, 0 to 1.</summary>
    float Level
    {
        set
        {
            surface.Active = pool.Active = value > 0;
            if (value == 0) return;
            float height = Deepest * value, width = MathF.Pow(height / Brim, Belly);
            (pool.Scale, surface.Scale) = (new(width, height / Brim), new(width, width));
            surface.Position.Y = Bottom + height;
        }
    }

    /// <summary>The spoon comes: from now on they go round with it.</summary>
    public void GetWarm()
    {
        steam.IsOpen = true;
        foreach (var piece in Pieces) piece.Get<Body>()!.Enabled = false;
        foreach (var side in still.Children) side.Get<Body>()!.Enabled = false;
        orbits = [.. Pieces.Select(p => (p, MathF.Acos(Math.Clamp(p.Position.X / Reach, -1, 1)) * (p.Turn % 2 < 1 ? 1 : -1), p.Position.Y))];
    }

    void Melt(float share)
    {
        Level = 0.15f + 0.85f * share;
        foreach (var (piece, phase, height) in orbits)
        {
            var (sin, cos) = MathF.SinCos(phase + Turns * MathF.Tau * share);
            piece.Position = Vector2.Lerp(piece.Position, new(cos * Reach, Math.Max(height, surface.Position.Y) + 0.14f * sin), 0.12f);
            piece.Turn += 2;
            piece.Scale = new(0.92f * (1 - share));
            piece.Active = share < 1;
        }
    }

    /// <summary>Something dives into it.</summary>
    public void Splash(float by)
    {
        surface.Squash(0.05f);
        Node.Squash(0.04f);
        Effects.Play(Effects.Splash(Color.FromHex(Taste), by) with { Rate = 0, Burst = 12 }, surface.WorldPosition, Shelf.Near - 1);
    }
}

namespace Lumipa.Birthday;

/// <summary>A pot of glass full of corn. Its sides and its lid hold whatever leaps in it.</summary>
public sealed class Pot : Component
{
    const string Art = "birthday/popcorn/";
    const int Count = 42;
    const float Half = 1.8f, Floor = 0.5f, Brim = 3.68f, Thick = 1, Outside = 9, Aside = 5;
    readonly Node lid = new Node("lid", 0, Brim) { new Sprite(Art + "lid") { Order = Shelf.Near + 1 } }.Hidden(), cover = Wall(0, Brim + Thick / 2, 2 * Half + 2 * Thick, Thick).Hidden();
    readonly InPot contents;
    float rattling;

    public Pot()
    {
        Grains = [.. Corn.Select(c => new Node("corn") { c }.Sized(Birthday.Corn.Small))];
        contents = new(Grains, new(-Half, Floor, 2 * Half, Brim - Floor));
    }

    /// <summary>No grain is missing.</summary>
    public bool HasAll => contents.HasAll;

    public IReadOnlyList<Corn> Corn { get; } = [.. Enumerable.Range(0, Count).Select(i => new Corn(i))];
    public IReadOnlyList<Node> Grains { get; }

    /// <summary>What lies in it.</summary>
    public Node Inside { get; } = new("inside");

    /// <summary>The middle of its opening, and of its inside.</summary>
    public Node Mouth { get; } = new("mouth", 0, Brim);
    public Node Middle { get; } = new("middle", 0, 1.7f);

    /// <summary>The spoon stirs here.</summary>
    public RubSpot Stirring { get; } = new() { Seconds = 6 };

    static Node Wall(float x, float y, float width, float height) => new("wall", x, y) { new Box(width, height), new Body { IsStill = true, Bounce = 0.4f, Friction = 0.2f } };

    protected override void OnCreate()
    {
        Middle.Add(Stirring, new Box(3, 2.4f));
        Node.Add(new Node("back") { new Sprite(Art + "pot#back") }, Inside, Middle, Mouth);
        Node.Add(new Sprite(Art + "pot#front") { Order = Shelf.Near });
        Node.Add(Wall(0, Floor - Thick / 2, 2 * Half + 2 * Thick, Thick), Wall(-Half - Thick / 2, 3.4f, Thick, 7), Wall(Half + Thick / 2, 3.4f, Thick, 7), cover, lid);
        Node.Add(contents);
    }

    /// <summary>From now on nothing gets out.</summary>
    public async Flow Close()
    {
        await Until(() => HasAll);
        lid.Active = true;
        lid.Position.Y = Outside;
        Sounds.Play("popcorn_1_cover_appear");
        await lid.MoveY(Brim, 0.6f).Ease(InQuad);
        cover.Active = true;
        Node.Squash(0.05f);
    }

    /// <summary>The last pop throws the lid off.</summary>
    public async Flow Burst()
    {
        const float Seconds = 0.9f;
        Sounds.Play("popcorn_1_cover_disappear");
        cover.Active = false;
        Node.Squash(0.06f);
        lid.MoveX(Aside, Seconds).Ease(Linear);
        lid.TurnTo(-200, Seconds).Ease(Linear);
        await lid.MoveY(Outside, Seconds).Ease(OutQuad);
        lid.Active = false;
    }

    /// <summary>A few jolts, and it falls into the gaps.</summary>
    public async Flow Settle()
    {
        const float Between = 0.3f;
        for (int jolt = 3; jolt > 0; jolt--)
        {
            Node.Squash(0.015f * jolt);
            foreach (var corn in Corn) corn.Settle();
            await Seconds(Between);
        }
    }

    /// <summary>Something has hit the lid from below.</summary>
    public void Rattle() => rattling = 1;

    protected override void OnUpdate()
    {
        rattling = Math.Max(0, rattling - 4 * Clock.Step);
        if (rattling > 0) lid.Turn = 4 * rattling * MathF.Sin(Clock.Time * 47);
    }
}

namespace Lumipa.Birthday;

/// <summary>A pan for one layer of the cake: empty, with batter, risen.</summary>
public sealed class CakePan(int number) : Component, ITin
{
    public const int Count = 3;
    const string Art = "birthday/cake/pan";
    public static readonly string[] Colours = ["pink", "teal", "yellow"];
    static readonly Vector2 brim = new(0, 0.94f);
    readonly Node batter = new Node("batter", 0, -0.3f).Hidden(), risen = new Node("risen").Hidden();

    /// <summary>The first is for the lowest layer, and the widest.</summary>
    public float Size => 1.22f - 0.14f * number;

    public Vector2 Inside => Node.ToWorld(brim);

    Sprite Part(string name) => new($"{Art}#{name}:{Colours[number]}");

    protected override void OnCreate()
    {
        Node.Add(new SortGroup());
        Node.Add(new Node("back") { Part("back") }, batter, new Node("front") { Part("front") }, risen);
        batter.Add(Part("batter"));
        risen.Add(Part("risen"));
    }

    public void Fill(float share)
    {
        batter.Active = true;
        (batter.Position.Y, batter.Scale) = (-0.35f * (1 - share), new(0.86f + 0.14f * share));
    }

    /// <summary>Comes up over its rim, and is alive.</summary>
    public async Flow Rise()
    {
        (risen.Active, risen.Scale) = (true, new(0.9f, 0.1f));
        await risen.ScaleTo(1, 0.8f).Ease(OutBack);
        Node.Wobble(0.06f, 0.06f);
    }
}

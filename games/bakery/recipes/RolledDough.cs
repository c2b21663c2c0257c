namespace Lumipa.Bakery;

/// <summary>Dough on its board: a lump that becomes a sheet, exactly as flat as the child has rolled it.</summary>
/// <param name="bits">What is in it: "sprinkles" or "none".</param>
public class RolledDough(string bits = "none") : Component
{
    const float Smallest = 0.33f;

    readonly Node sheet = new("sheet") { new Sprite(new Picture("bakery/recipes/rolled").With("bits", bits)) };
    readonly Node lump = new("lump") { new Sprite(new Picture("bakery/recipes/lump").With("bits", bits)) };

    protected override void OnCreate()
    {
        Node.Add(new Sprite("bakery/recipes/board"));
        Node.Add(Dough, new Node("all of it") { Rolling, new Box(7, 3.4f) });
        Dough.Add(sheet, lump);
        Rolling.Progressed += Flatten;
        Flatten(0);
    }

    public RubSpot Rolling { get; } = new();

    /// <summary>What lies on the board.</summary>
    public Node Dough { get; } = new("dough");

    void Flatten(float share)
    {
        sheet.Scale = new(Smallest + (1 - Smallest) * share);           // at first it hides under the lump
        lump.Alpha = Math.Clamp(1.4f - share * 2.2f, 0, 1);
        lump.Scale = new(1 + share * 0.5f, 1 - share * 0.4f);
    }
}

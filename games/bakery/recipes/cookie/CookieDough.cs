namespace Lumipa.Bakery;

/// <summary>The dough on its board: a lump that becomes a sheet, exactly as flat as the child has rolled it.</summary>
public sealed class CookieDough : Piece
{
    const float Smallest = 0.33f;
    static readonly float[] places = [-2.45f, 0, 2.45f];

    readonly Node sheet = new("sheet") { new Sprite("bakery/recipes/cookie/sheet") { Order = 1 } };
    readonly Node lump = new("lump") { new Sprite("bakery/recipes/cookie/lump") { Order = 2 } };

    public CookieDough(float x, float y) : base(x, y)
    {
        Node.Add(new Sprite("bakery/recipes/cookie/board"));
        Add(sheet);
        Add(lump);
        Add(new Node("all of it") { Rolling, new Box(7, 3.4f) });
        Places = places.Select((place, i) => new CookieCutterObject(i, place)).ToArray();
        foreach (var place in Places) Add(place.Node);
        Rolling.Progressed += Flatten;
        Flatten(0);
    }

    public RubSpot Rolling { get; } = new();
    public IReadOnlyList<CookieCutterObject> Places { get; }

    void Flatten(float share)
    {
        sheet.Scale = new(Smallest + (1 - Smallest) * share);           // at first it hides under the lump
        lump.Alpha = Math.Clamp(1.4f - share * 2.2f, 0, 1);
        lump.Scale = new(1 + share * 0.5f, 1 - share * 0.4f);
    }
}

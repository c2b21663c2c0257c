namespace Lumipa.Bakery;

/// <summary>The dough on its board: a lump that becomes a sheet, exactly as flat as the child has rolled it.</summary>
public sealed class CookieDough : Component
{
    const float Smallest = 0.33f, PlaceSize = 1.12f;
    static readonly float[] places = [-2.45f, 0, 2.45f];

    readonly Node sheet = new("sheet") { new Sprite("bakery/recipes/cookie/sheet") };
    readonly Node lump = new("lump") { new Sprite("bakery/recipes/cookie/lump") };

    protected override void OnCreate()
    {
        Node.Add(new Sprite("bakery/recipes/board"));
        Node.Add(sheet, lump, new Node("all of it") { Rolling, new Box(7, 3.4f) });
        foreach (var place in Places) Node.Add(new Node("place", places[place.Index], 0) { place }.Sized(PlaceSize));
        Rolling.Progressed += Flatten;
        Flatten(0);
    }

    public RubSpot Rolling { get; } = new();
    public IReadOnlyList<CookieCutterObject> Places { get; } = [.. places.Select((_, i) => new CookieCutterObject(i))];

    public IEnumerable<BarPlace> CutterPlaces() => Places.Select(p => new BarPlace(p.Node, new Box(2.2f, 2.9f)));

    void Flatten(float share)
    {
        sheet.Scale = new(Smallest + (1 - Smallest) * share);           // at first it hides under the lump
        lump.Alpha = Math.Clamp(1.4f - share * 2.2f, 0, 1);
        lump.Scale = new(1 + share * 0.5f, 1 - share * 0.4f);
    }
}

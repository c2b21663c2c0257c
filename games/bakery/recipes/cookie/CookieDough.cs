namespace Lumipa.Bakery;

/// <summary>Dough with places for three cookies.</summary>
public sealed class CookieDough() : RolledDough("sprinkles")
{
    const float PlaceSize = 1.12f;
    static readonly float[] places = [-2.45f, 0, 2.45f];

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var place in Places) Node.Add(new Node("place", places[place.Index], 0) { place }.Sized(PlaceSize));
    }

    public IReadOnlyList<CookiePlace> Places { get; } = [.. places.Select((_, i) => new CookiePlace(i))];

    public IEnumerable<BarPlace> CutterPlaces() => Places.Select(p => new BarPlace(p.Node, new Box(2.2f, 2.9f)));
}

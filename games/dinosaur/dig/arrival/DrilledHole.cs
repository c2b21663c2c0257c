namespace Lumipa.Dinosaur;

/// <summary>Where the car drills itself into the ground. What goes down here is seen down to the front edge, and no further.</summary>
sealed class DrilledHole : Component
{
    const float Wide = 3.5f, High = 0.84f, Far = 30;
    const int Sides = 16;
    readonly Mask above = Mask.Polygon([new(-Far, Far), new(Far, Far), new(Far, 0), .. Rim(0, -180), new(-Far, 0)]);
    readonly Node look = new("look");

    /// <summary>Along its edge, from one angle to another.</summary>
    static IEnumerable<Vector2> Rim(float from, float to) => Enumerable.Range(0, Sides + 1).Select(i =>
    {
        var (sin, cos) = MathF.SinCos((from + (to - from) * i / Sides) * MathF.PI / 180);
        return new Vector2(cos * Wide, sin * High) / 2;
    });

    protected override void OnCreate()
    {
        Node.Add(above);
        Node.Add(look.Hidden());
    }

    public void Swallow(Node thing) { foreach (var part in thing.All<Renderer>()) part.ShowIn(above); }

    public async Flow Open(Site site)
    {
        look.Add(new Drawing(Wide + 1, High + 1, painter =>
        {
            foreach (var at in Rim(0, 360)) painter.Circle(at * new Vector2(1.02f, 1.1f), 0.2f, site.Earth[1]);
            painter.Polygon([.. Rim(0, 360)], site.Ground.Shade.Fade(1));
        }) { Order = -1 });
        look.Add(new Drawing(Wide + 1, High + 1, painter =>
        {
            foreach (var (i, at) in Rim(-8, -172).Index()) painter.Circle(at * new Vector2(1.02f, 1.25f), 0.15f + 0.04f * (i % 3), site.Earth[i % 2]);
        }) { Order = 11 });
        await look.PopIn(1, 0.3f);
    }
}

namespace Lumipa.Bakery;

/// <summary>How far glaze goes on each shape of donut, and where sprinkles lie on it: always at the same places.</summary>
sealed class DonutShapes
{
    public const int Grains = 20;
    /// <summary>The places of one kind are over long before those of the next one begin: nothing lies hidden below another kind.</summary>
    const int Apart = 250;
    const float Hole = 0.4f, Rim = 0.08f, Inwards = 0.06f;
    static readonly Rect area = Rect.Around(Vector2.Zero, new(2));
    readonly Dictionary<int, Vector2[]> outlines = [];
    readonly Dictionary<(int, int), IReadOnlyList<Vector2>> places = [];

    public static DonutShapes All => Game.Current.Service<DonutShapes>();

    /// <summary>Round it, and back round its hole.</summary>
    /// <param name="frame">DONUT_KNEAD_FRAME</param>
    public Vector2[] Outline(int frame)
    {
        if (!outlines.TryGetValue(frame, out var known)) outlines[frame] = known = Ring(frame, 0);
        return known;
    }

    /// <param name="inwards">So far within the glaze.</param>
    static Vector2[] Ring(int frame, float inwards) =>
    [
        .. Donut.Part("glaze", frame).Around(-Rim - inwards),
        .. Enumerable.Range(0, 17).Select(i => (Hole + inwards) * new Vector2(MathF.Cos(i * MathF.Tau / 16), -MathF.Sin(i * MathF.Tau / 16))),
    ];

    /// <param name="kind">DONUT_DECO_BOTTLE</param>
    public IReadOnlyList<Vector2> Places(int frame, int kind)
    {
        if (places.TryGetValue((frame, kind), out var known)) return known;
        var ring = Ring(frame, Inwards);
        return places[(frame, kind)] = Sprinkles.Spread(Grains, area, p => Geometry.IsInside(p, ring), kind * Apart);
    }
}

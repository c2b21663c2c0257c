namespace Lumipa.Birthday;

/// <summary>What is strewn over the strawberry: stars, hearts, pearls and flakes, each kind with places of its own.</summary>
public sealed class Sprinkles : Renderer
{
    public const int PerKind = 15, Looks = 4;
    const float GrainSize = 0.5f, Settling = 0.35f, Spring = 0.6f;
    public static readonly string[] Kinds = ["stars", "hearts", "pearls", "flakes"];
    static readonly Picture[] pictures = [.. Kinds.SelectMany(kind => Enumerable.Range(0, Looks).Select(look => new Picture($"birthday/common/sprinkle:{kind}_{look}")))];

    /// <summary>Where they lie on its drawing, seen from its middle.</summary>
    public static readonly Vector2[] Places = Spread();

    readonly (int Look, float Turn, float Since)[] grains = [.. Places.Select(_ => (-1, 0f, 0f))];

    /// <summary>Evenly over all that lies below its face, and each fifteen of them evenly, too.</summary>
    static Vector2[] Spread()
    {
        const float Width = 0.92f, Height = 1.16f;
        var places = new List<Vector2>();
        for (int i = 1; places.Count < Kinds.Length * PerKind; i++)
        {
            float x = 2 * Spaced(i, 2) - 1, down = Spaced(i, 3);
            if (Math.Abs(x) < 1 - MathF.Pow(down, 2.2f)) places.Add(new(x * Width, -0.1f - down * Height));
        }
        return [.. places];
    }

    /// <summary>The digits of a number mirrored at the point: whoever follows them fills a line evenly.</summary>
    static float Spaced(int number, int digits)
    {
        float result = 0, share = 1;
        for (; number > 0; number /= digits) result += (share /= digits) * (number % digits);
        return result;
    }

    public bool IsEmpty => grains.All(g => g.Look < 0);

    /// <summary>A grain falls on a place, or another one instead of it.</summary>
    public void Strew(int place) => grains[place] = (Dice.Roll(Looks), Dice.Roll(360), Clock.Time);

    /// <summary>All of them as they are kept, place by place; a look that is unknown is the first one.</summary>
    public List<StrawberryToppingData> Kept
    {
        get => [.. grains.Select((g, i) => new StrawberryToppingData { positionIndex = i, toppingIndex = g.Look, rotationZ = g.Turn })];
        set
        {
            for (int i = 0; i < grains.Length; i++)
                grains[i] = i < value.Count && value[i] is { toppingIndex: >= 0 } kept ? (kept.toppingIndex < Looks ? kept.toppingIndex : 0, kept.rotationZ, float.NegativeInfinity) : (-1, 0, 0);
        }
    }

    public override Rect Area => new(-1.3f, -1.6f, 2.6f, 2);

    protected override void Draw(Painter painter)
    {
        for (int i = 0; i < grains.Length; i++)
        {
            var (look, turn, since) = grains[i];
            if (look < 0) continue;
            float age = (Clock.Time - since) / Settling;
            painter.Picture(pictures[i / PerKind * Looks + look], Places[i], GrainSize * (age < 1 ? 1 + Spring * (1 - age) : 1), turn);
        }
    }
}

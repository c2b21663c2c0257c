namespace Lumipa.Birthday;

/// <summary>What can be stuck on letters and photos, in the order of their numbers. A hat takes the first six.</summary>
static class PartyStickers
{
    public const int Most = 50, OnHats = 6;
    const float Badge = 0.7f;
    static readonly string[] names = ["star", "heart", "flower", "smile", "paw", "rainbow", "crown", "glasses", "moustache", "kiss", "cloud", "lightning"];

    public static int Count => names.Length;

    /// <summary>An unknown one is a star.</summary>
    public static Picture Look(int kind) => "birthday/common/sticker:" + names[kind >= 0 && kind < names.Length ? kind : 0];

    /// <summary>It is funny on somebody's face.</summary>
    public static bool IsJoke(int kind) => kind is 7 or 8 or 9;

    /// <summary>So many of them, as a bar offers them: as large as they will be there.</summary>
    public static BarGoods For(Toppings there, int count, float size, Color cards) => new() { Count = count, Look = kind => new Node("sticker") { new Sprite(Look(kind)) }.Sized(there.Size(kind) * size), Cards = cards };

    /// <summary>What somebody can wear, and where it sits, seen from his eyes and in its own size: a crown, glasses, a moustache, a kiss.</summary>
    static readonly Dictionary<int, Vector2> worn = new() { [6] = new(0, 0.6f), [7] = default, [8] = new(0, -0.3f), [9] = new(0, -0.42f) };

    /// <summary>They may lie anywhere. The hand, and whoever only taps, brings one after the other to these free places, but what somebody can wear to his face.</summary>
    public static IEnumerable<BarPlace> Places(Toppings there, Vector2[] free, Vector2 eyes = default) =>
    [
        .. worn.Select(w => there.Place with { Spot = eyes + there.Size(w.Key) * w.Value, Wants = kind => kind == w.Key }),
        .. free.Select(spot => there.Place with { Spot = spot, Wants = kind => !worn.ContainsKey(kind) }),
    ];

    /// <param name="costume">How large crowns and glasses are that fit somebody there.</param>
    public static Toppings On(Shape area, Func<float>? costume = null) => new(Look) { Size = kind => kind < OnHats ? Badge : costume?.Invoke() ?? Badge, Inside = area };
}

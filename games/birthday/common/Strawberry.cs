namespace Lumipa.Birthday;

/// <summary>The strawberry that dives into chocolate and gets sprinkles. It has a face, and stands on the middle of its body.</summary>
public sealed class Strawberry : Component
{
    const string Art = "birthday/common/";
    const int PerKind = 15, Looks = 4;
    public static readonly string[] Kinds = ["stars", "hearts", "pearls", "flakes"];
    static readonly string[] coats = ["none", "one", "two", "three"];
    static readonly Picture[] grains = [.. Kinds.SelectMany(kind => Enumerable.Range(0, Looks).Select(look => new Picture($"{Art}sprinkle:{kind}_{look}")))];

    /// <summary>All that lies below its face.</summary>
    static readonly Rect chocolate = new(-0.92f, -1.24f, 1.84f, 1.16f);
    static readonly IReadOnlyList<Vector2>[] places = [.. Kinds.Select((_, kind) => Sprinkles.Spread(PerKind, chocolate, IsOnIt, 40 * kind))];

    readonly Sprite body = new(Art + "strawberry");

    /// <summary>How often it has been dipped; each time the chocolate reaches higher.</summary>
    public int Dips { get; set { field = value; Dress(); } }

    /// <summary>What it looks like at this moment.</summary>
    public (string Eyes, string Mouth) Mood { get; set { field = value; Dress(); } } = ("open", "smile");

    /// <summary>It has big cheeks.</summary>
    public bool HoldsBreath { get; set { field = value; Dress(); } }

    public Sprinkles Sprinkles { get; } = new(Grain) { On = chocolate, Looks = Looks, Places = kind => places[kind] };

    /// <summary>Its sprinkles as they are kept: one entry for each place, the places of a kind together; -1 is none. A look that is unknown is the first one.</summary>
    public List<StrawberryToppingData> Kept
    {
        get
        {
            var kept = Enumerable.Range(0, Kinds.Length * PerKind).Select(i => new StrawberryToppingData { positionIndex = i, toppingIndex = -1 }).ToList();
            foreach (var grain in Sprinkles.All) (kept[grain.Kind * PerKind + grain.Place].toppingIndex, kept[grain.Kind * PerKind + grain.Place].rotationZ) = (grain.Look, grain.Turn);
            return kept;
        }
        set => Sprinkles.All = value.Take(Kinds.Length * PerKind).Index().Where(t => t.Item.toppingIndex >= 0)
            .Select(t => new PlayKit.Grain(t.Index / PerKind, t.Index % PerKind, t.Item.toppingIndex < Looks ? t.Item.toppingIndex : 0, t.Item.rotationZ));
    }

    /// <summary>What a grain looks like.</summary>
    public static Picture Grain(int kind, int look) => grains[kind * Looks + look];

    static bool IsOnIt(Vector2 place) => Math.Abs(place.X) < chocolate.Width / 2 * (1 - MathF.Pow((chocolate.Top - place.Y) / chocolate.Height, 2.2f));

    protected override void OnCreate()
    {
        Node.Add(body);
        Node.Add(new Node("sprinkles") { Sprinkles });
    }

    void Dress() => body.Picture = new Picture(Art + "strawberry").With("coat", coats[Dips]).With("eyes", Mood.Eyes).With("mouth", Mood.Mouth).With("cheeks", HoldsBreath ? "full" : "calm");
}

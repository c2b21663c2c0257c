namespace Lumipa.Bakery;

/// <summary>One donut with its glaze, its sprinkles and its candies, as its record tells.</summary>
public sealed class Donut : Component
{
    public const string Art = "bakery/recipes/donut/";
    const float Wide = 2.8f;
    readonly Node dough = new("dough"), glaze = new("glaze"), face = new("face"), grains = new("sprinkles"), sweets = new("candies"), laid = new("kept");

    /// <summary>Full of dough, and glad of it.</summary>
    public static Picture Bag => new Picture("bakery/recipes/bag").With("bag", "sky").With("sign", "smile");

    public DonutData Data { get; private set; } = new();
    public Sprinkles Sprinkles { get; }
    public Toppings Candies { get; private set; } = null!;

    public Donut()
    {
        Sprinkles = new(Grain) { On = Rect.Around(Vector2.Zero, new(2)), Places = kind => DonutShapes.All.Places(Data.FrameIndex, kind), LooksFollowPlaces = true, Reach = 0.62f };
        grains.Add(Sprinkles);
    }

    protected override void OnCreate() => Node.Add(dough, glaze, grains, sweets, laid, face);

    static string Name(ItemTable table, int item) => ItemTables.NameOf(table, item);
    static Picture Grain(int kind, int look) => $"{Art}sprinkle:{Name(ItemTable.DONUT_DECO_BOTTLE, kind)}_{look}";
    public static Picture Candy(int item) => $"{Art}candy:{Name(ItemTable.DONUT_DECO_DECO, item)}";

    /// <summary>The mould, dough, raw, fried or glaze of a shape.</summary>
    public static Picture Part(string part, int frame) => $"{Art}donut#{part}:{Name(ItemTable.DONUT_KNEAD_FRAME, frame)}";

    /// <summary>Draws a donut from its record. What nobody has put on it is not there; all that lies on it is one picture.</summary>
    public void Setup(DonutData data)
    {
        SetShape(data);
        Glaze(data.ChocoIndex, 1);
        Sprinkles.All = (data.sprinkles ?? []).SelectMany(kind => (kind.Value ?? []).Where(place => place >= 0 && place < Sprinkles.Places(kind.Key).Count).Distinct().Select(place => Sprinkles.At(kind.Key, place)));
        Candies.All = (data.decoList ?? []).Select(candy => new Topping(candy.index, new(candy.x, candy.y)));
        grains.Active = sweets.Active = false;
        laid.Add(new Sprite(Picture.Of(new(Wide), painter =>
        {
            painter.Draw(Sprinkles, default);
            painter.Draw(Candies, default);
        })));
    }

    /// <summary>Fried, and still bare.</summary>
    public void SetShape(DonutData data)
    {
        Data = data;
        dough.Wear(Part("fried", data.FrameIndex).Name);
        if (Candies is { } old) old.Node.Destroy();
        Candies = new(Candy) { Inside = new Polygon(DonutShapes.All.Outline(data.FrameIndex)) };
        sweets.Add(new Node("lying") { Candies });
    }

    /// <summary>So much of the glaze has run over it.</summary>
    public void Glaze(int item, float share)
    {
        Data.ChocoIndex = item;
        if (glaze.Get<Sprite>() is null) glaze.Add(new Sprite(Part("glaze", Data.FrameIndex).With("glaze", Flavours.Of(ItemTable.DONUT_DECO_CHOCOBOWL, item))));
        glaze.Scale = new(0.35f + 0.65f * share);
        glaze.Alpha = Math.Min(1, share * 4);
    }

    /// <summary>What lies on it becomes its record.</summary>
    public void Keep()
    {
        Data.sprinkles = Sprinkles.All.Any() ? Sprinkles.All.GroupBy(g => g.Kind).ToDictionary(g => g.Key, g => g.Select(grain => grain.Place).ToList()) : null;
        Data.decoList = Candies.Count > 0 ? [.. Candies.All.Select(candy => KeyValueTransformData.At(candy.Item, candy.Place))] : null;
    }

    /// <summary>How much there is on it.</summary>
    public int Riches => 3 * Candies.Count + Sprinkles.All.Count();

    /// <summary>It has a face as long as it is glad: its hole is its mouth.</summary>
    public void Laugh()
    {
        face.Wear(Art + "donut#face");
        face.Get<Sprite>()!.Picture = new Picture(Art + "donut#face").With("eyes", "happy");
    }
}

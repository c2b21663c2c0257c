namespace Lumipa.Bakery;

/// <summary>A cake of layers on its stand, with a painting and candles on top, as its record tells.</summary>
public sealed class Cake : Component, ISlotObject<CakeData>
{
    /// <summary>Places for sticks, in a ring.</summary>
    public const int Sticks = 11;
    public const string Art = "bakery/recipes/cake/";
    const float Ground = 1.54f, Step = 0.66f;
    static readonly Vector2 ring = new(1.98f, 0.81f);

    readonly List<Node> layers = [];
    readonly Node cake = new("layers"), top = new("top", 0, Ground), painting = new("painting"), candle = new("candle", 0, 0.06f);
    readonly Node[] sticks = [.. Enumerable.Range(0, Sticks).Select(Place)];

    public CakeData Data { get; private set; } = new();
    public Rect Area => new(-2.9f, 0, 5.8f, Ground + 4 * Step + 1.5f);

    /// <summary>The middle of its upper side.</summary>
    public Node Top => top;

    static Node Place(int number)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * number / Sticks + MathF.PI / 2);
        return new($"stick {number}", ring.X * cos, ring.Y * sin);
    }

    protected override void OnCreate()
    {
        Node.Add(new SortGroup(), new Sprite(Art + "stand"));
        Node.Add(cake, top);
        top.Add(painting);
        foreach (var thing in sticks.Append(candle).OrderByDescending(t => t.Position.Y)) top.Add(thing);        // what is farther back lies behind
    }

    public void Setup(CakeData data)
    {
        foreach (var layer in layers) layer.Destroy();
        layers.Clear();
        Data = new();
        foreach (int taste in data.sheet) Stack(taste);
        SelectPaint(data.paintIndex);
        SelectMainCandle(data.candleMainIndex);
        foreach (var stick in data.subCandleList) SetSubCandleIndex(stick.key, stick.value);
    }

    static string Name(BAKERY_CONTENT table, int item) => BakeryDataContainer.GetInGameContentDataName(table, item);

    /// <summary>A layer with its cream, which is hidden until it gets some.</summary>
    public static Node Layer(int taste)
    {
        var sponge = new Picture(Art + "layer#sponge").With("taste", Flavours.Of(BAKERY_CONTENT.CAKE_SYRUP, taste));
        return new Node("layer") { new Node("sponge") { new Sprite(sponge) }, new Node("cream") { new Sprite(Art + "layer#cream") } };
    }

    /// <summary>One more layer lies on top.</summary>
    public Node Stack(int taste)
    {
        var layer = Layer(taste);
        layer.Position.Y = top.Position.Y;
        top.Position.Y += Step;
        cake.Add(layer);
        layers.Add(layer);
        Data.sheet.Add(taste);
        return layer;
    }

    public static Picture Painting(int item) => $"{Art}painting:{Name(BAKERY_CONTENT.CAKE_PAINT, item)}";

    /// <summary>A painting that is still to come to light.</summary>
    public IReadOnlyList<Surface> Hide(int item)
    {
        Data.paintIndex = item;
        var sheet = new Surface(Painting(item), hidden: true);
        painting.Add(new Node("sheet") { sheet });
        return [sheet];
    }

    public void SelectPaint(int item)
    {
        Data.paintIndex = item;
        foreach (var sheet in painting.Children.ToArray()) sheet.Destroy();
        painting.Add(new Node("painting") { new Sprite(Painting(item)) });
    }

    public void SelectMainCandle(int item)
    {
        Data.candleMainIndex = item;
        candle.Wear($"{Art}candle:{Name(BAKERY_CONTENT.CAKE_CANDLE_MAIN, item)}");
        candle.Squash(0.15f);
    }

    /// <summary>A stick stands at a place; an older one there makes room.</summary>
    public void SetSubCandleIndex(int place, int item)
    {
        if (place is < 0 or >= Sticks) return;
        Data.subCandleList.RemoveAll(stick => stick.key == place);
        Data.subCandleList.Add(new() { key = place, value = item });
        sticks[place].Wear($"{Art}stick:{Name(BAKERY_CONTENT.CAKE_CANDLE_SUB, item)}");
    }

    /// <summary>What lies below gives way a little later, and a little less.</summary>
    public void Give()
    {
        for (int i = layers.Count - 1, late = 0; i >= 0; i--, late++) layers[i].Animate().Wait(late * 0.05f).ScaleTo(new Vector2(1 + 0.06f / (late + 1), 1 - 0.1f / (late + 1)), 0.08f).ScaleTo(Vector2.One, 0.18f);
    }

    public void Rejoice() => Run(Sway());

    async Flow Sway()
    {
        while (true)
        {
            Sounds.Play("cake_hop");
            Give();
            await Node.JumpTo(Node.Position, 0.25f, 0.35f);
            await Seconds(0.25f);
        }
    }

    public string GetJSON() => SavedJson.Write(Data);
}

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

    public CakeData Data { get; private set; } = new();
    public Rect Area => new(-2.9f, 0, 5.8f, Ground + 4 * Step + 1.5f);

    /// <summary>The middle of its upper side.</summary>
    public Node Top => top;

    /// <summary>They stand round the painting, the first one behind the large candle.</summary>
    public FreePlaces Candles { get; } = new(item => new Node("stick") { new Sprite($"{Art}stick:{Name(ItemTable.CAKE_CANDLE_SUB, item)}") }, [.. Enumerable.Range(0, Sticks).Select(PlaceOf)])
    {
        IsByChance = true, LandSound = "cake_13_sticker_stick", Inside = new Box(5, 3.6f) { Offset = new(0, 0.4f) },
    };

    static Vector2 PlaceOf(int number)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * number / Sticks + MathF.PI / 2);
        return ring * new Vector2(cos, sin);
    }

    protected override void OnCreate()
    {
        Node.Add(new SortGroup(), new Sprite(Art + "stand"));
        Node.Add(cake, top);
        top.Add(painting, new Node("candles") { Candles });
        Candles.Node.Add(candle);
        candle.Index = Candles.Node.Children.Count(stick => stick.Position.Y > candle.Position.Y);      // what is farther back lies behind
    }

    public void Setup(CakeData data)
    {
        foreach (var layer in layers) layer.Destroy();
        layers.Clear();
        Data = new();
        for (int i = 0; i < CakeTin.Count; i++) Stack(data.sheet.ElementAtOrDefault(i));
        SelectPaint(data.paintIndex);
        SelectMainCandle(data.candleMainIndex);
        Candles.All = data.subCandleList.Where(stick => stick.key is >= 0 and < Sticks).DistinctBy(stick => stick.key).Select(stick => new Placed(stick.value, stick.key));
    }

    static string Name(ItemTable table, int item) => ItemTables.NameOf(table, item);

    /// <summary>A layer with its cream, which is hidden until it gets some.</summary>
    public static Node Layer(int taste)
    {
        Sprite Part(string name) => new(new Picture(name).With("taste", Flavours.Of(ItemTable.CAKE_SYRUP, taste)));
        return new Node("layer") { new Node("sponge") { Part(Art + "layer#sponge") }, new Node("cream") { Part(Art + "layer#cream") } };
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

    public static Picture Painting(int item) => $"{Art}painting:{Name(ItemTable.CAKE_PAINT, item)}";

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
        painting.Clear();
        painting.Add(new Node("painting") { new Sprite(Painting(item)) });
    }

    public void SelectMainCandle(int item)
    {
        Data.candleMainIndex = item;
        candle.Wear($"{Art}candle:{Name(ItemTable.CAKE_CANDLE_MAIN, item)}");
        candle.Squash(0.15f);
    }

    /// <summary>What lies below gives way a little later, and a little less.</summary>
    public void Give()
    {
        for (int i = layers.Count - 1, late = 0; i >= 0; i--, late++) layers[i].Animate().Wait(late * 0.05f).ScaleTo(new Vector2(1 + 0.06f / (late + 1), 1 - 0.1f / (late + 1)), 0.08f).ScaleTo(Vector2.One, 0.18f);
    }

    public void Rejoice() => Run(Node.HopAlone("cake_hop"));

    /// <summary>All candles are blown out.</summary>
    public async Flow Greet(Puppet guest)
    {
        var breath = guest.Play("blow");
        await guest.Event("blow");
        foreach (var burning in Candles.Node.All<Sprite>())
        {
            burning.Picture = burning.Picture.With("flame", "none");
            Effects.Play(Effects.Steam(size: 0.5f) with { Duration = 0.5f }, burning.Node.ToWorld(new(0, burning.Picture.Area.Top)));
        }
        await breath;
    }

    /// <summary>A slice comes out of its front, where no stick stands.</summary>
    public Node TakePiece()
    {
        string[] layers = ["one", "two", "three", "four"];
        var picture = layers.Zip(Data.sheet).Aggregate(new Picture(Art + "slice"), (slice, layer) => slice.With(layer.First, Flavours.Of(ItemTable.CAKE_SYRUP, layer.Second)));
        cake.Add(new Node("cut", 0, Ground) { new CakeCut(Data.sheet, Step) });
        var piece = new Node("piece", 0, Ground + 1) { new SortGroup(), new Node("slice", 0, -0.3f) { new Sprite(picture) { FlipY = true } }.Turned(90).Sized(0.64f) }.Turned(90);        // held at its end, its point goes into the mouth
        Node.Add(piece);
        return piece;
    }

    public string GetJSON()
    {
        Data.subCandleList = [.. Candles.All.Select(stick => new KeyValueData { key = stick.Place, value = stick.Item })];
        return SavedJson.Write(Data);
    }
}

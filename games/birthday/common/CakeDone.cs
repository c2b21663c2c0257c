namespace Lumipa.Birthday;

/// <summary>The cake: three layers on a plate, a border of small things on each, candles that can burn.</summary>
public sealed class CakeDone : DoneItem
{
    public const int Layers = 3;
    const int Standing = 5;
    const float CandleSize = 0.85f, MotifSize = 0.66f, Apart = 0.06f;
    const string Art = "birthday/common/";

    public static readonly string[] Plates = ["lace", "star", "heart", "wood", "shell", "glass"], Creams = ["vanilla", "strawberry", "chocolate", "mint", "blueberry", "lemon"];
    public static readonly string[] Motifs = ["strawberry", "heart", "car", "icecream", "choco", "rainbow"], CandleKinds = ["green", "red", "gift", "jelly", "clam", "cake"];

    /// <summary>Half of a layer's width, the height of its lower edge, how round that is, and how many things its border has.</summary>
    static readonly (float Reach, float Foot, float Round, int Count)[] borders = [(1.5f, 0.2f, 0.26f, 7), (1, 0.98f, 0.2f, 5), (0.52f, 1.68f, 0.13f, 3)];

    /// <summary>Five candles stand behind, the first and tallest in the middle, four in front.</summary>
    static readonly Vector2[] places = [new(0, 2.34f), new(-0.94f, 1.72f), new(0.94f, 1.72f), new(-1.46f, 1.02f), new(1.46f, 1.02f), new(-0.5f, 1.6f), new(0.5f, 1.6f), new(-1.06f, 0.84f), new(1.06f, 0.84f)];

    readonly Node plate = new("plate"), sponge = new("layers"), cake = new("cake");
    readonly Node[] garlands = [.. Enumerable.Range(0, Layers).Select(_ => new Node("garland"))];

    /// <summary>Each candle hops to the next place.</summary>
    public FreePlaces Candles { get; } = new(kind => new Node("candle") { new Candle { Kind = Of(CandleKinds, kind) } }.Sized(CandleSize), places) { Inside = new Box(4.4f, 3.6f) { Offset = new(0, 1.6f) }, LandSound = "cake_10_candle_stick" };

    public override float TableSize => 0.43f;
    public override Vector2 Heart => new(0, 1.4f);

    public static Picture Plate(int kind) => Art + "cake_plate:" + Of(Plates, kind);
    public static Picture Cream(int kind) => Art + "cake:" + Of(Creams, kind);

    /// <summary>Where a layer stands, from below.</summary>
    public static Vector2 FootOf(int layer) => new(0, layer switch { 0 => -0.08f, 1 => 0.78f, _ => 1.55f });

    /// <summary>The part of a layer that its border lies on.</summary>
    public static Box SideOf(int layer) => new(2.3f * borders[layer].Reach, 0.8f) { Offset = new(0, borders[layer].Foot + 0.1f) };

    /// <summary>A layer as it comes out of its pan, its foot on the node.</summary>
    public static Node Layer(int number) => new("layer") { new Node("sponge", 0, -FootOf(number).Y) { new Sprite($"{Art}cake#sponge_{number + 1}") } };

    protected override void Build()
    {
        Lay([plate, sponge, cake, .. garlands, new Node("candles") { Candles }]);
        if (IsBeingMade) return;
        GetPlate(Made.cakePlateIndex);
        GetCream(Made.cakeCreamIndex);
        for (int layer = 0; layer < Layers; layer++) GetGarland(layer, At(Made.cakeDecoIndexes, layer, 0));
        Candles.All = places.Select((_, i) => new Placed(At(Made.cakeCandleIndexes, i), i)).Where(c => c.Item >= 0);
    }

    public Node GetPlate(int kind) => Change(plate, Plate(kind));

    /// <summary>It lies on the others, which give way; the lower one is, the later and the less.</summary>
    public void GetLayer(int number)
    {
        const float Later = 0.07f, Most = 0.14f, Less = 0.05f;
        sponge.Add(Layer(number).Moved(0, FootOf(number).Y));
        for (int i = number; i >= 0; i--)
        {
            var (layer, below) = (sponge.Children[i], number - i);
            After(below * Later, () => layer.Squash(Most - below * Less));
        }
        Node.Squash(0.04f);
    }

    /// <summary>It covers all of the layers.</summary>
    public Node GetCream(int kind)
    {
        sponge.Active = false;
        return Change(cake, Cream(kind));
    }

    /// <summary>A row of small things along the rim of a layer, from left to right.</summary>
    public static Node Garland(int layer, int kind)
    {
        var garland = new Node("garland");
        var (reach, foot, round, count) = borders[layer];
        for (int i = 0; i < count; i++)
        {
            float x = (2 * i + 1f) / count - 1;
            Put(garland, Art + "cake_motif:" + Of(Motifs, kind), new(x * reach, foot - round * MathF.Sqrt(1 - x * x)), MotifSize, 8 * x);
        }
        return garland;
    }

    public Node GetGarland(int layer, int kind)
    {
        garlands[layer].Clear();
        var garland = Garland(layer, kind);
        garlands[layer].Add(garland);
        return garland;
    }

    public override void Invent()
    {
        (Made.cakePlateIndex, Made.cakeCreamIndex) = (Dice.Roll(Plates.Length), Dice.Roll(Creams.Length));
        Made.cakeDecoIndexes = Any(Layers, Motifs.Length);
        Made.cakeCandleIndexes = [.. places.Select((_, i) => i < Standing ? Dice.Roll(CandleKinds.Length) : -1)];
    }

    // ---- at the party

    IEnumerable<Candle> Burning => Candles.Node.All<Candle>().OrderBy(c => MathF.Abs(c.Node.WorldPosition.X - Node.WorldPosition.X));

    /// <summary>A birthday without candles is none: whoever made it without gets five from the guests.</summary>
    public void GetCandles()
    {
        if (Candles.Count > 0) return;
        Candles.All = Enumerable.Range(0, Standing).Select(i => new Placed(i, i));
        foreach (var candle in Burning) candle.Node.PopIn(CandleSize, 0.4f);
    }

    public async Flow Light()
    {
        foreach (var candle in Burning.OrderBy(c => c.Node.WorldPosition.X).ToList())
        {
            Sounds.Play("contents_2_candle_on");
            candle.IsLit = true;
            await Seconds(2 * Apart);
        }
    }

    /// <summary>The flames bend before a breath, 0 to 1.</summary>
    public float Breath { set { foreach (var candle in Candles.Node.All<Candle>()) candle.Breath = value; } }

    /// <summary>From the middle outwards, one after the other, each with a curl of smoke.</summary>
    public async Flow PutOut()
    {
        foreach (var candle in Burning.ToList())
        {
            candle.IsLit = false;
            await Seconds(Apart);
        }
    }
}

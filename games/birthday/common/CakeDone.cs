namespace Lumipa.Birthday;

/// <summary>The cake: three layers on a plate, a border of small things on each, candles that can burn.</summary>
public sealed class CakeDone : DoneItem
{
    const int Layers = 3;
    const float CandleSize = 0.85f, Apart = 0.06f;
    const string Art = "birthday/common/";

    public static readonly string[] Plates = ["lace", "star", "heart", "wood", "shell", "glass"], Creams = ["vanilla", "strawberry", "chocolate", "mint", "blueberry", "lemon"];
    public static readonly string[] Motifs = ["strawberry", "heart", "car", "icecream", "choco", "rainbow"], CandleKinds = ["green", "red", "gift", "jelly", "clam", "cake"];

    /// <summary>Half of a layer's width, the height of its lower edge, how round that is, and how many things its border has.</summary>
    static readonly (float Reach, float Foot, float Round, int Count)[] borders = [(1.5f, 0.2f, 0.26f, 7), (1, 0.98f, 0.2f, 5), (0.52f, 1.68f, 0.13f, 3)];

    /// <summary>Five candles stand behind, the tallest in the middle, four in front.</summary>
    static readonly Vector2[] places = [new(-1.46f, 1.02f), new(-0.94f, 1.72f), new(0, 2.34f), new(0.94f, 1.72f), new(1.46f, 1.02f), new(-1.06f, 0.84f), new(-0.5f, 1.6f), new(0.5f, 1.6f), new(1.06f, 0.84f)];

    readonly Node plate = new("plate"), cake = new("cake"), wicks = new("candles");
    readonly Node[] garlands = [.. Enumerable.Range(0, Layers).Select(_ => new Node("garland"))];
    readonly List<Candle> candles = [];

    public override float TableSize => 0.43f;
    public override Vector2 Heart => new(0, 1.4f);
    public override Picture[] Scraps => [.. Motifs.Select(m => new Picture(Art + "cake_motif:" + m)), Art + "candle:red", Art + "candle:green"];

    protected override void Build()
    {
        Lay([plate, cake, .. garlands, wicks]);
        if (IsBeingMade) return;
        GetPlate(Made.cakePlateIndex);
        GetCream(Made.cakeCreamIndex);
        for (int layer = 0; layer < Layers; layer++) GetGarland(layer, At(Made.cakeDecoIndexes, layer, 0));
        for (int i = 0; i < places.Length; i++) if (At(Made.cakeCandleIndexes, i) is >= 0 and var kind) GetCandle(i, kind);
    }

    public void GetPlate(int kind) => Change(plate, Art + "cake_plate:" + Of(Plates, kind));
    public void GetCream(int kind) => Change(cake, Art + "cake:" + Of(Creams, kind));

    /// <summary>A row of small things along the rim of a layer, the lowest first.</summary>
    public void GetGarland(int layer, int kind)
    {
        foreach (var part in garlands[layer].Children.ToList()) part.Destroy();
        var (reach, foot, round, count) = borders[layer];
        for (int i = 0; i < count; i++)
        {
            float x = (2 * i + 1f) / count - 1;
            Put(garlands[layer], Art + "cake_motif:" + Of(Motifs, kind), new(x * reach, foot - round * MathF.Sqrt(1 - x * x)), 0.66f, 8 * x);
        }
    }

    public Candle GetCandle(int place, int kind)
    {
        var candle = new Candle { Kind = Of(CandleKinds, kind) };
        candles.Add(candle);
        wicks.Add(new Node("candle", places[place].X, places[place].Y) { candle }.Sized(CandleSize));
        return candle;
    }

    public override void Invent()
    {
        (Made.cakePlateIndex, Made.cakeCreamIndex) = (Dice.Roll(Plates.Length), Dice.Roll(Creams.Length));
        Made.cakeDecoIndexes = Any(Layers, Motifs.Length);
        Made.cakeCandleIndexes = [.. places.Select((_, i) => i < 5 ? Dice.Roll(CandleKinds.Length) : -1)];
    }

    /// <summary>A birthday without candles is none: whoever made it without gets five from the guests.</summary>
    public void GetCandles()
    {
        if (candles.Count > 0) return;
        for (int i = 0; i < 5; i++) GetCandle(i, i).Node.PopIn(CandleSize, 0.4f);
    }

    public async Flow Light()
    {
        foreach (var candle in candles)
        {
            Sounds.Play("contents_2_candle_on");
            candle.IsLit = true;
            await Seconds(2 * Apart);
        }
    }

    /// <summary>The flames bend before a breath, 0 to 1.</summary>
    public float Breath { set { foreach (var candle in candles) candle.Breath = value; } }

    /// <summary>From the middle outwards, one after the other, each with a curl of smoke.</summary>
    public async Flow PutOut()
    {
        foreach (var candle in candles.OrderBy(c => MathF.Abs(c.Node.Position.X)))
        {
            candle.IsLit = false;
            await Seconds(Apart);
        }
    }
}

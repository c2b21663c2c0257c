namespace Lumipa.Birthday;

/// <summary>The cake: three layers on a plate, a border of small things on each, candles that can burn.</summary>
public sealed class CakeDone : DoneItem
{
    const int Layers = 3;
    const float CandleSize = 0.85f, Apart = 0.06f;
    static readonly string[] plates = ["lace", "star", "heart", "wood", "shell", "glass"], creams = ["vanilla", "strawberry", "chocolate", "mint", "blueberry", "lemon"];
    static readonly string[] motifs = ["strawberry", "heart", "car", "icecream", "choco", "rainbow"], kinds = ["green", "red", "gift", "jelly", "clam", "cake"];

    /// <summary>Half of a layer's width, the height of its lower edge, how round that is, and how many things its border has.</summary>
    static readonly (float Reach, float Foot, float Round, int Count)[] borders = [(1.5f, 0.2f, 0.26f, 7), (1, 0.98f, 0.2f, 5), (0.52f, 1.68f, 0.13f, 3)];

    /// <summary>Five candles stand behind, the tallest in the middle, four in front.</summary>
    static readonly Vector2[] places = [new(-1.46f, 1.02f), new(-0.94f, 1.72f), new(0, 2.34f), new(0.94f, 1.72f), new(1.46f, 1.02f), new(-1.06f, 0.84f), new(-0.5f, 1.6f), new(0.5f, 1.6f), new(1.06f, 0.84f)];

    readonly List<Candle> candles = [];

    public override float TableSize => 0.43f;
    public override Vector2 Heart => new(0, 1.4f);
    public override Picture[] Scraps => [.. motifs.Select(m => new Picture("birthday/common/cake_motif:" + m)), "birthday/common/candle:red", "birthday/common/candle:green"];

    protected override void Build()
    {
        Put("birthday/common/cake_plate:" + Of(plates, Made.cakePlateIndex));
        Put("birthday/common/cake:" + Of(creams, Made.cakeCreamIndex));
        for (int layer = 0; layer < Layers; layer++)
        {
            Picture motif = "birthday/common/cake_motif:" + Of(motifs, At(Made.cakeDecoIndexes, layer, 0));
            var (reach, foot, round, count) = borders[layer];
            for (int i = 0; i < count; i++)
            {
                float x = (2 * i + 1f) / count - 1;
                Put(motif, x * reach, foot - round * MathF.Sqrt(1 - x * x), 0.66f, 8 * x);
            }
        }
        for (int i = 0; i < places.Length; i++) if (At(Made.cakeCandleIndexes, i) is >= 0 and var kind) Stand(i, kind);
    }

    void Stand(int place, int kind)
    {
        var candle = new Candle { Kind = Of(kinds, kind) };
        candles.Add(candle);
        Node.Add(new Node("candle", places[place].X, places[place].Y) { candle }.Sized(CandleSize));
    }

    public override void Invent()
    {
        (Made.cakePlateIndex, Made.cakeCreamIndex) = (Dice.Roll(plates.Length), Dice.Roll(creams.Length));
        Made.cakeDecoIndexes = Any(Layers, motifs.Length);
        Made.cakeCandleIndexes = [.. places.Select((_, i) => i < 5 ? Dice.Roll(kinds.Length) : -1)];
    }

    /// <summary>A birthday without candles is none: whoever made it without gets five from the guests.</summary>
    public void GetCandles()
    {
        if (candles.Count > 0) return;
        for (int i = 0; i < 5; i++)
        {
            Stand(i, i);
            candles[i].Node.PopIn(CandleSize, 0.4f);
        }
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

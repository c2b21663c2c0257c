namespace Lumipa.Bakery;

/// <summary>A cake of layers on its stand, as its record tells.</summary>
public sealed class Cake : Component, ISlotObject
{
    const float Ground = 1.1f, Step = 0.86f;
    readonly List<Node> layers = [];

    public CakeData Data { get; private set; } = new();
    public Rect Area => new(-2.7f, 0, 5.4f, Ground + 4 * Step + 0.6f);

    protected override void OnCreate() => Node.Add(new SortGroup(), new Sprite("bakery/recipes/cake/stand"));

    public void Setup(CakeData data)
    {
        foreach (var layer in layers) layer.Destroy();
        layers.Clear();
        Data = new() { paintIndex = data.paintIndex, candleMainIndex = data.candleMainIndex, subCandleList = data.subCandleList };
        foreach (int taste in data.sheet) Stack(taste);
    }

    /// <summary>One more layer lies on top, with cream below it.</summary>
    public Node Stack(int taste)
    {
        var layer = new Node($"layer {layers.Count}", 0, Ground + layers.Count * Step) { new Sprite(new Picture("bakery/recipes/cake/layer").With("taste", Flavours.Of(BAKERY_CONTENT.CAKE_SYRUP, taste))) };
        layer.Add(new Node("cream", 0, 0.98f) { new Sprite("bakery/recipes/cake/cream") });
        Node.Add(layer);
        layers.Add(layer);
        Data.sheet.Add(taste);
        return layer;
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

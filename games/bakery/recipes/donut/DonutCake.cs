namespace Lumipa.Bakery;

/// <summary>A tray with three donuts.</summary>
public sealed class DonutCake : Component, ISlotObject<DonutCakeData>
{
    public const int Count = 3;
    const float Spacing = 2.14f, DonutSize = 0.94f, WideSpacing = 3, LargeSize = 1.2f;
    readonly Donut[] donuts = [.. Enumerable.Range(0, Count).Select(_ => new Donut())];
    readonly Node[] spots = [.. Enumerable.Range(0, Count).Select(i => new Node($"donut {i}", (i - (Count - 1) / 2f) * Spacing, 0.06f).Sized(DonutSize))];

    protected override void OnCreate()
    {
        Node.Add(new SortGroup(), new Sprite("bakery/recipes/tray:donut"));
        foreach (var (i, spot) in spots.Index())
        {
            spot.Add(new SortGroup());
            spot.Add(new Node("donut") { donuts[i] });
            Node.Add(spot);
        }
    }

    public DonutCakeData Data { get; private set; } = new() { DonutDataList = [.. Enumerable.Range(0, Count).Select(_ => new DonutData())] };
    public Rect Area => Rect.Around(Vector2.Zero, new(7, 3.4f));
    public IReadOnlyList<Donut> Donuts => donuts;

    /// <summary>Where a donut lies on the tray.</summary>
    public Node Spot(int donut) => spots[donut];

    public IEnumerable<BarPlace> Places() => spots.Select(spot => new BarPlace(spot, new Box(2.1f, 2.2f)) { Snaps = false });

    public void Setup(DonutCakeData data)
    {
        Data = data;
        data.DonutDataList = [.. donuts.Select((_, i) => data.DonutDataList.ElementAtOrDefault(i) ?? new())];
        foreach (var (i, donut) in donuts.Index()) donut.Setup(data.DonutDataList[i]);
    }

    /// <summary>They hop, one after another.</summary>
    public void Rejoice()
    {
        foreach (var donut in donuts) donut.Laugh();
        Run(Joys.HopInTurn("donut_hop", [.. donuts.Select(donut => donut.Node)]));
    }

    /// <summary>The one with the most on it leaves the tray; the others grow into its room.</summary>
    public Node TakePiece()
    {
        var best = donuts.MaxBy(donut => donut.Riches)!;
        var spot = best.Node.Parent!;
        best.Node.Active = false;
        foreach (var (i, other) in spots.Where(other => other != spot).Index())
        {
            other.MoveX((i - 0.5f) * WideSpacing, 0.5f);
            other.ScaleTo(LargeSize, 0.5f).Ease(OutBack);
        }
        var piece = new Donut();
        var node = new Node("piece") { new SortGroup(), new Node("donut") { piece } };
        spot.Add(node);
        piece.Setup(best.Data);
        return node;
    }

    public string GetJSON()
    {
        foreach (var donut in donuts) donut.Keep();
        return SavedJson.Write(Data);
    }
}

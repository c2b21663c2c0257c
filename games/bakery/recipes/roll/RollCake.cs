namespace Lumipa.Bakery;

/// <summary>A tray with the five slices of a roll.</summary>
public sealed class RollCake : Component, ISlotObject<RollCakeData>
{
    const float SliceSize = 0.86f;
    static readonly Vector2[] places = [new(-1.9f, -0.42f), new(-0.95f, 0.72f), new(0.17f, -0.42f), new(1.15f, 0.72f), new(2.24f, -0.42f)];
    static readonly int[] fromBack = [3, 1, 4, 2, 0];

    readonly Node[] spots = [.. places.Select((p, i) => new Node($"slice {i}", p.X, p.Y).Sized(SliceSize))];

    protected override void OnCreate()
    {
        Node.Add(new SortGroup(), new Sprite("bakery/recipes/tray:roll"));
        foreach (int i in fromBack) Node.Add(spots[i]);
    }

    public RollCakeData Data { get; private set; } = new();
    public RollSlice[] Slices { get; } = [.. places.Select(_ => new RollSlice())];

    public Rect Area => Rect.Around(Vector2.Zero, new(7, 3.4f));
    public string Taste => Flavours.Of(ItemTable.ROLL_BAKING_SYRUP, Data.sheetIndex);

    /// <summary>Where a slice lies on the tray.</summary>
    public Node Spot(int slice) => spots[slice];

    /// <summary>Lays five slices on the tray, as their record tells.</summary>
    public void Setup(RollCakeData data)
    {
        Data = data;
        data.rollList = [.. places.Select((_, i) => data.rollList.ElementAtOrDefault(i) ?? new())];
        foreach (var (i, slice) in Slices.Index())
        {
            spots[i].Add(new Node("slice") { slice });
            slice.Turned = 1;
        }
        Refresh();
    }

    /// <summary>Draws each slice anew.</summary>
    public void Refresh() { foreach (var (i, slice) in Slices.Index()) slice.Setup(Data, i); }

    /// <summary>The child has put something on a slice.</summary>
    public void SetDeco(int slice, int item)
    {
        Data.rollList[slice].decoIndex = item;
        Slices[slice].Setup(Data, slice);
        Slices[slice].Celebrate();
    }

    /// <summary>Where slices can be decorated.</summary>
    public IEnumerable<BarPlace> Places() => spots.Select(spot => new BarPlace(spot, new Circle(0.95f)));

    /// <summary>The slices hop, one after another.</summary>
    public void Rejoice() => Run(Joys.HopInTurn("roll_hop", [.. Slices.Select(slice => slice.Node)]));

    /// <summary>The last slice is for whoever has ordered.</summary>
    public Node TakePiece()
    {
        var slice = new RollSlice { Turned = 1 };
        slice.Setup(Data, Slices.Length - 1);
        Slices[^1].Node.Active = false;
        var piece = new Node("piece") { new SortGroup(), slice };
        spots[^1].Add(piece);
        return piece;
    }

    public string GetJSON() => SavedJson.Write(Data);
}

namespace Lumipa.Bakery;

/// <summary>Each place of the plate gets a mould, and the moulds are filled from the bag.</summary>
public sealed class DonutKnead(DonutPlate plate, DonutCake tray) : RecipeStage(new DonutKneadMould(plate, tray), new DonutKneadBag(plate, tray));

/// <summary>A plate with three places: for moulds, for the dough in them, for raw donuts.</summary>
public sealed class DonutPlate : Component
{
    const float Apart = 2.5f;
    readonly Node[] spots = [.. Enumerable.Range(0, DonutCake.Count).Select(i => new Node($"place {i}", (i - (DonutCake.Count - 1) / 2f) * Apart, 0.02f))];

    protected override void OnCreate()
    {
        Node.Add(new SortGroup(), new Sprite(Donut.Art + "plate"));
        foreach (var spot in spots)
        {
            spot.Add(new Node("free") { new Drawing(2.2f, 2.2f, p => p.Ring(Vector2.Zero, 0.95f, 0.06f, Paint.Orange.Fade(0.5f))) });
            Node.Add(spot);
        }
    }

    public IReadOnlyList<Node> Spots => spots;

    /// <summary>Only this lies at a place.</summary>
    public void Lay(int place, Node thing)
    {
        foreach (var old in spots[place].Children.Where(old => old != thing).ToArray()) old.Destroy();
        if (thing.Parent != spots[place]) spots[place].Add(thing);
    }
}

public sealed class DonutKneadMould(DonutPlate plate, DonutCake tray) : ChoiceStep("_frame_select", "donut_frame_coin")
{
    protected override string Narration => "narr_bakery_56_donut";

    protected override BarStep Bar { get; } = new FillBar
    {
        Goods = new RecipeGoods(ItemTable.DONUT_KNEAD_FRAME, "") { Look = Mould }, Sound = ToolSounds.OfBar("donut_3"), StickSound = "donut_3_frame_stick",
        Places = () => plate.Spots.Select(spot => new BarPlace(spot, new Box(2.4f, 2.6f))), Preview = item => new Node("here") { new Sprite(Donut.Part("mould", item).Silhouette(Paint.Orange)) }.Faded(0.25f), Fill = pick => Put(pick, plate, tray),
    };

    static Node Mould(int item) => new("mould") { new Sprite(Donut.Part("mould", item)) };

    static async Flow Put(Pick pick, DonutPlate plate, DonutCake tray)
    {
        tray.Data.DonutDataList[pick.At].FrameIndex = pick.Item;
        pick.Thing.Destroy();
        var mould = Mould(pick.Item);
        plate.Lay(pick.At, mould);
        Effects.Play(Effects.Burst(), mould.WorldPosition);
        await mould.Squash(0.12f);
    }
}

/// <summary>Dough runs out of the bag as long as it is over the moulds.</summary>
public sealed class DonutKneadBag(DonutPlate plate, DonutCake tray) : RecipeStep("_frame_dough")
{
    static readonly Vector2 aside = new(10, 0);
    readonly Tool bag = new() { Sound = ToolSounds.Of("donut_4_piping_bag") with { Disappear = "donut_4_piping_bag_disaapear" }, ShowsWay = true, StaysWhereDropped = true, HeldSize = 1.06f };
    readonly Node body = new Node("bag", 4.3f, -1.2f).Hidden();

    protected override void OnCreate()
    {
        body.Add(bag, new Box(2, 3.2f) { Offset = new(0, 1.5f) }, new SortGroup { Order = Shelf.Held }, new Sprite(Donut.Bag));
        Add(body);
    }

    public override async Flow Play()
    {
        Surface[] doughs = [.. tray.Data.DonutDataList.Select(donut => new Surface(Donut.Part("dough", donut.FrameIndex), hidden: true))];
        foreach (var (i, spot) in plate.Spots.Index()) spot.Add(new Node("dough") { doughs[i] });
        var piping = new Painting { Sheets = doughs, Width = 1.25f, Noise = "donut_4_piping_bag" };
        piping.onPaintComplete += dough => Effects.Play(Effects.Sparkle(), dough.Node.WorldPosition);
        body.Add(piping);
        await bag.Come(aside);
        await piping.UntilFinished();
        Sounds.Play("donut_3_particle");
        await bag.Leave(aside);
    }
}

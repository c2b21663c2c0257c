namespace Lumipa.Bakery;

/// <summary>A tart from its frame to the last herb, as its record tells.</summary>
public sealed class TarteCake : Component, ISlotObject<TarteCakeData>
{
    public const string Art = "bakery/recipes/tarte/";
    const float FruitSize = 0.86f, DotSize = 0.86f, DotsAt = 0.74f, Wedge = 0.42f;

    /// <summary>It lies on the table, seen aslant; what stands on it is upright.</summary>
    static readonly Vector2 flat = new(1, 0.78f);
    const float Rim = 0.26f;
    /// <summary>Where dots of meringue lie for each frame, in degrees; on the heart none in its notch.</summary>
    static readonly float[][] dotAngles = [Even(7), [25, 65, 115, 155, 270], Even(7), Even(5), Even(6), Even(6)];
    static float[] Even(int count) => [.. Enumerable.Range(0, count).Select(i => (90 + i * 360f / count) % 360)];

    readonly Node lying = new("lying") { Scale = flat }, doily = new("doily"), side = new("side", 0, -Rim), tin = new("tin"), dough = new("dough"), custard = new("custard"), meringue = new("meringue"), fruit = new("fruit"), green = new("herbs") { Scale = flat };

    public TarteCakeData Data { get; private set; } = new();
    public Rect Area => Rect.Around(new(0, -0.05f), new(5.2f, 5.2f * flat.Y));
    public Toppings Herbs { get; private set; } = null!;

    /// <summary>Where meringue is wanted, and then lies.</summary>
    public IReadOnlyList<Node> Dots { get; private set; } = [];

    protected override void OnCreate()
    {
        Node.Add(new SortGroup());
        lying.Add(doily, side, tin, dough, custard);
        Node.Add(lying, meringue, fruit, green);
    }

    static string Name(ItemTable table, int item) => ItemTables.NameOf(table, item);

    /// <summary>The frame, the dough in it or the custard, in the shape of a frame.</summary>
    public static Picture Part(string part, int frame) => $"{Art}tarte#{part}:{Name(ItemTable.TARTE_KNEAD_FRAME, frame)}";
    public static Picture Fruit(int item) => $"{Art}fruit:{Name(ItemTable.TARTE_DECO_FRUIT, item)}";
    public static Picture Herb(int item) => $"{Art}herb:{Name(ItemTable.TARTE_DECO_DECO, item)}";

    /// <summary>A tart that is finished.</summary>
    public void Setup(TarteCakeData data)
    {
        Data = data;
        LeaveTin();
        Pour(1);
        for (int i = 0; i < Dots.Count; i++)
        {
            Dot(i);
            Brown(i, 0);
        }
        SetTopping(data.toppingIndex);
        Herbs.All = (data.herbList ?? []).Select(herb => new Topping(herb.index, new(herb.x, herb.y)));
    }

    // ---- the dough

    public bool IsFramed { get; private set; }

    public void SetFrame(int item)
    {
        (Data.frameIndex, IsFramed) = (item, true);
        tin.Wear(Part("frame", item).Name);
        tin.Squash();
        Effects.Play(Effects.Sparkle(rim: new(4, 4)), Node.WorldPosition);
    }

    /// <summary>The rolled sheet falls onto its frame.</summary>
    public async Flow DropDough()
    {
        await dough.SlideIn(new(0, 8), 0.8f);
        await dough.Squash(0.06f);
    }

    /// <summary>It lies over the frame, is half pressed into it, pressed, baked.</summary>
    public void Show(string state) => dough.Wear(Part(state, Data.frameIndex).Name);

    /// <summary>Baked, it comes out of its tin and can be filled.</summary>
    public void LeaveTin()
    {
        tin.Active = false;
        doily.Wear(Art + "doily");
        Show("baked");
        side.Add(new Node("crust") { new Sprite(Part("baked", Data.frameIndex).Silhouette(Color.FromHex("#A8622C"))) });
        var outline = Part("custard", Data.frameIndex).Around(-0.1f);
        var angles = dotAngles.ElementAtOrDefault(Data.frameIndex) ?? dotAngles[0];
        Dots = [.. angles.Select(angle => DotsAt * flat * outline[(int)(angle / 360 * (outline.Length - 1))]).Select(place => new Node("dot", place.X, place.Y).Sized(DotSize))];
        foreach (var dot in Dots.OrderByDescending(dot => dot.Position.Y)) meringue.Add(dot);
        Herbs = new(Herb) { Inside = new Polygon(outline) };
        green.Add(Herbs);
    }

    // ---- what lies on it

    /// <summary>So much of the custard has run into it.</summary>
    public void Pour(float share)
    {
        custard.Wear(Part("custard", Data.frameIndex).Name);
        custard.Scale = new(MathF.Sqrt(share));
    }

    /// <summary>A dot of meringue, white and soft.</summary>
    public void Dot(int i) => Dots[i].Add(new Node("white") { new Sprite(Art + "dot#white") });

    /// <summary>The flame has met it.</summary>
    public void Brown(int i, float seconds)
    {
        var brown = new Node("brown") { new Sprite(Art + "dot#brown") };
        Dots[i].Add(brown);
        if (seconds == 0) return;
        brown.Alpha = 0;
        brown.FadeTo(1, seconds);
    }

    public void SetTopping(int item)
    {
        Data.toppingIndex = item;
        fruit.Wear(Fruit(item).Name);
        fruit.Scale = new(FruitSize);
    }

    /// <summary>A fruit that grows as if by magic.</summary>
    public async Flow GrowTopping(int item)
    {
        Effects.Play(Effects.Ring(Paint.Yellow, 1.6f), Node.WorldPosition);
        await fruit.PopOut(0.2f);
        SetTopping(item);
        Effects.Play(Effects.Sparkle(rim: new(2, 2)), Node.WorldPosition);
        await fruit.PopIn(FruitSize, 0.5f);
    }

    // ---- its end

    public void Rejoice() => Run(Node.HopAlone("tarte_hop", () => { foreach (var dot in Dots) dot.Squash(0.12f); }));

    /// <summary>A slice with the same fruit.</summary>
    public Node TakePiece()
    {
        const float Far = 3, Middle = 1.1f;
        var gap = Mask.Polygon(Vector2.Zero, new(-Far * MathF.Sin(Wedge), Far * MathF.Cos(Wedge)), new(Far * MathF.Sin(Wedge), Far * MathF.Cos(Wedge)));
        Node.Add(new Node("gap") { gap });
        foreach (var part in Node.All<Renderer>().Where(part => part.Node != doily)) part.ShowOutside(gap);
        var piece = new Node("piece", 0, Middle) { new SortGroup(), new Node("slice") { new Sprite($"{Art}slice:{Name(ItemTable.TARTE_DECO_FRUIT, Data.toppingIndex)}") } };
        Node.Add(piece);
        return piece;
    }

    public string GetJSON()
    {
        Data.herbList = Herbs.Count > 0 ? [.. Herbs.All.Select(herb => KeyValueTransformData.At(herb.Item, herb.Place))] : null;
        return SavedJson.Write(Data);
    }
}

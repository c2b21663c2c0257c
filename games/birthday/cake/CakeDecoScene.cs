/*
 * Lets the player dress a cake in five steps that Play awaits one after the other: plate, layers,
 * cream, garlands, candles. The constructor builds the steps around one CakeDone, which supplies
 * the finished parts, and the body node that holds it. The steps' callbacks put the chosen parts
 * on that cake and write their indexes into Made. Cream and garlands pass through the fields cream
 * and piped first, because the kind is known before the step reports its choice.
 */
namespace Lumipa.Birthday;

/// <summary>The cake is put together and decorated: a plate, three layers, cream, garlands that draw themselves, and candles that hop into place.</summary>
[Scene("Birthday_CakeDecoration")]
public sealed class CakeDecoScene : KitchenScene
{
    /// <summary>
    /// LayerStep reads this scale back from the body, so a change here also resizes the layers in
    /// their pans.
    /// </summary>
    const float Size = 1.25f, Ground = -2.45f;
    /// <summary>
    /// The nozzle offset is added to the world position of a garland's piece, so the bag stays 1.3
    /// above the spot it is piping.
    /// </summary>
    static readonly Vector2 nozzle = new(0, 1.3f), blade = new(-0.66f, 0.67f), away = new(-12, -4);

    /// <summary>What flies off the knife, cream by cream.</summary>
    static readonly string[] drops = ["#FFF3CF", "#FFA9BE", "#9A5B3C", "#A9E5CB", "#B7A2EC", "#FFE16B"];

    readonly CakeDone cake = new() { IsBeingMade = true };
    readonly Node body, heart;
    readonly DecoBar plates, candles;
    readonly LayerStep layers;
    readonly PaintBar creams;
    readonly FillBar garlands;
    /// <summary>
    /// The garland kind on each layer, with the layer as index. Pipe fills it and the garlands'
    /// Chosen stores it.
    /// </summary>
    readonly int[] piped = new int[CakeDone.Layers];
    /// <summary>
    /// The sheet under the knife, made by Spread and removed by Cover; null until Spread has run.
    /// </summary>
    Node? spread;
    int cream;

    public CakeDecoScene() : base("cake")
    {
        // Heart and body must exist before the steps are made below, since Plates, Creams and
        // LayerStep take the nodes themselves.
        heart = new("heart", cake.Heart.X, cake.Heart.Y - 0.4f);
        body = new Node("cake", -0.1f, Ground) { cake, heart }.Sized(Size);
        (plates, layers, creams, garlands, candles) = (Plates(), new(cake, body), Creams(), Garlands(), Candles());
        // Picked only notes the kind, because Chosen brings no argument and Cover still has to
        // know it.
        creams.Picked += kind => cream = kind;
        creams.Chosen += Cover;
        // A new collection is stored, so a later write to piped does not reach the record.
        garlands.Chosen += () => Made.cakeDecoIndexes = [.. piped];
        candles.Chosen += () => Made.cakeCandleIndexes = [.. cake.Candles.Items];
    }

    /// <summary>From the side all plates are alike, so the bar shows them from above.</summary>
    DecoBar Plates() => Offer(new()
    {
        Count = CakeDone.Plates.Length, Look = kind => new Node("plate") { new Sprite(CakeDone.Plate(kind)) }.Sized(Size), OnCard = kind => Thing("plate", CakeDone.Plates[kind]),
        Present = body, Area = new Box(5, 2.6f) { Offset = new(0, 0.6f) }, Show = cake.GetPlate, Keep = kind => Made.cakePlateIndex = kind,
        Sound = ToolSounds.OfBar("cake_6", "cake_6_stand"), StickSound = "cake_6_stand_stick",
    });

    /// <summary>
    /// The preview is shifted by minus the heart's position, which leads from the heart back to the
    /// body's origin. A kind indexes both CakeDone.Creams and drops, so a further cream needs a
    /// colour there too.
    /// </summary>
    PaintBar Creams() => new()
    {
        Goods = Tools("knife", CakeDone.Creams), Over = heart, Sheets = Spread, CanBePutBack = true, Tip = blade, Width = 1.7f,
        Preview = kind => Pale(new("cream") { new Sprite(CakeDone.Cream(kind)) { Order = Shelf.Scene + 1 } }, -heart.Position),
        Sound = ToolSounds.OfBar("cake_8", "cake_8_knife"), InHand = ToolSounds.Of("cake_8_knife"), Noise = "cake_8_knife_paint",
        Splash = kind => Effects.Splash(Color.FromHex(drops[kind]), 0.5f) with { Rate = 12, Burst = 0 },
    };

    /// <summary>
    /// Places yields one place for each layer, from 0 upwards, and Pipe takes the place's number,
    /// pick.At, as the layer.
    /// </summary>
    FillBar Garlands() => new()
    {
        Goods = Tools("bag", CakeDone.Motifs), Fill = Pipe, Sound = ToolSounds.OfBar("cake_9", "cake_9_cream"),
        Places = () => Enumerable.Range(0, CakeDone.Layers).Select(i => new BarPlace(body, CakeDone.SideOf(i)) { Snaps = false, Preview = kind => Pale(CakeDone.Garland(i, kind)) }),
    };

    DecoBar Candles() => new()
    {
        Goods = new() { Count = CakeDone.CandleKinds.Length, Look = kind => new Node("candle") { new Sprite("birthday/common/candle:" + CakeDone.CandleKinds[kind]) }, Cards = Cards },
        Sound = ToolSounds.OfBar("cake_10", "cake_10_candle"), Places = () => [cake.Candles.Area], Put = cake.Candles.Put, Preview = cake.Candles.Preview, Invites = 3,
    };

    static Node Thing(string name, string skin) => new(name) { new Sprite($"birthday/cake/{name}:{skin}") };
    static BarGoods Tools(string thing, string[] kinds) => new() { Count = kinds.Length, Look = kind => Thing(thing, kinds[kind]), Cards = Cards };

    protected override string Music => "bgm_cake";
    protected override Vector2 Heart => heart.WorldPosition;

    protected override void Build()
    {
        base.Build();
        Add(body);
        AddSteps(plates, layers, creams, garlands, candles);
        layers.Landed += () => Onlooker.Start();
    }

    /// <summary>The cream of a knife, which comes to light below it.</summary>
    Surface[] Spread(int kind)
    {
        // The sheet starts hidden and gets a node of its own in the body, so that Cover can take
        // it away whole.
        var sheet = new Surface(CakeDone.Cream(kind), hidden: true);
        body.Add(spread = new("cream") { sheet });
        return [sheet];
    }

    void Cover()
    {
        // The painted sheet makes room for the cake's own cream, or both would lie there. Spread
        // must have run before, as it sets this field.
        spread!.Destroy();
        Admire(cake.GetCream(Made.cakeCreamIndex = cream));
    }

    /// <summary>It crackles as long as cream comes off the knife.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        Sounds.Loop("cake_8_knife_particle", creams.IsPainting);
    }

    /// <summary>The bag goes along the rim, and squeezes out one thing after the other.</summary>
    async Flow Pipe(Pick pick)
    {
        // The pop below lasts 0.3 seconds, so a piece is still growing while the bag moves on. Ten
        // pieces take about 10 * 0.2 = 2 seconds, after 0.4 for the approach.
        const float Each = 0.2f;
        var (bag, layer) = (pick.Thing, pick.At);
        piped[layer] = pick.Item;
        var garland = cake.GetGarland(layer, pick.Item);
        // The garland arrives complete, so its pieces are hidden first and appear one by one as
        // the bag passes. It needs at least one piece, because the bag starts at Children[0].
        foreach (var thing in garland.Children) thing.Active = false;
        await bag.MoveToWorld(garland.Children[0].WorldPosition + nozzle, 0.4f).Ease(InOutQuad);
        Sounds.Play($"cake_9_cream_squeeze_0{layer + 1}");
        foreach (var thing in garland.Children)
        {
            await bag.MoveToWorld(thing.WorldPosition + nozzle, Each);
            bag.Wobble(0.06f, 0.06f, Each);
            // The piece's own scale is the target, so pieces of different sizes keep theirs.
            thing.PopIn(thing.Scale.X, 0.3f);
        }
        Effects.Play(Effects.Sparkle(size: 1, rim: new(CakeDone.SideOf(layer).Width, 0)), garland.Children[garland.Children.Count / 2].WorldPosition);
        Sounds.Play("cake_9_cream_disappear");
        // This is not awaited: the flow ends while the bag is still leaving, and the bag is
        // destroyed once it is out.
        bag.SlideOut(away).OnDone(bag.Destroy);
    }

    protected override async Flow Play()
    {
        await Begin("narr_birthday_43_cake", () => Heart);
        await Do(plates);
        await Seconds(0.5f);
        await Do(layers);
        Sounds.Play("narr_birthday_44");
        await Do(creams);
        await Do(garlands);
        await Seconds(0.5f);
        await Do(candles);
        await Finish("narr_birthday_45", () => Show(body));
    }
}

namespace Lumipa.Birthday;

/// <summary>The cake is put together and decorated: a plate, three layers, cream, garlands that draw themselves, and candles that hop into place.</summary>
[Scene("Birthday_CakeDecoration")]
public sealed class CakeDecoScene : KitchenScene
{
    const float Size = 1.25f, Ground = -2.45f;
    static readonly Vector2 nozzle = new(0, 1.3f), blade = new(-0.95f, 0.95f), away = new(-12, 0);

    readonly CakeDone cake = new() { IsBeingMade = true };
    readonly Node body, heart;
    readonly DecoBar plates, candles;
    readonly LayerStep layers;
    readonly PaintBar creams;
    readonly FillBar garlands;
    readonly int[] piped = new int[CakeDone.Layers];
    Node? spread;

    public CakeDecoScene() : base("cake")
    {
        heart = new("heart", cake.Heart.X, cake.Heart.Y - 0.4f);
        body = new Node("cake", -0.1f, Ground) { cake, heart }.Sized(Size);
        plates = Choice(CakeDone.Plates, kind => new Node("plate") { new Sprite(CakeDone.Plate(kind)) }.Sized(Size), body, Vector2.Zero, new Box(5, 2.6f) { Offset = new(0, 0.6f) }, cake.GetPlate, kind => Made.cakePlateIndex = kind, ToolSounds.OfBar("cake_6", "cake_6_stand"), "cake_6_stand_stick");
        layers = new(cake, body);
        creams = new()
        {
            Goods = Things(CakeDone.Creams, "knife"), Over = heart, Sheets = Spread, CanBePutBack = true, Tip = blade, Width = 1.5f, Sound = ToolSounds.OfBar("cake_8", "cake_8_knife"), InHand = ToolSounds.Of("cake_8_knife"), Noise = "cake_8_knife_paint",
        };
        garlands = new()
        {
            Goods = Things(CakeDone.Motifs, "bag"), Fill = Pipe, Sound = ToolSounds.OfBar("cake_9", "cake_9_cream"),
            Places = () => Enumerable.Range(0, CakeDone.Layers).Select(i => new BarPlace(body, CakeDone.SideOf(i)) { Snaps = false, Preview = kind => Pale(CakeDone.Garland(i, kind)) }),
        };
        candles = new()
        {
            Goods = new() { Count = CakeDone.CandleKinds.Length, Look = kind => new Node("candle") { new Candle { Kind = CakeDone.CandleKinds[kind] } }, Cards = Cards }, Sound = ToolSounds.OfBar("cake_10", "cake_10_candle"),
            Places = () => [cake.Candles.Area], Put = cake.Candles.Put, Preview = cake.Candles.Preview,
        };
        creams.Picked += kind => Made.cakeCreamIndex = kind;
        creams.Chosen += Cover;
        garlands.Chosen += () => Made.cakeDecoIndexes = [.. piped];
        candles.Chosen += () => Made.cakeCandleIndexes = [.. cake.Candles.Items];
    }

    protected override string Music => "bgm_cake";
    protected override Vector2 Heart => heart.WorldPosition;

    static BarGoods Things(string[] kinds, string thing) => new() { Count = kinds.Length, Look = kind => new Node(thing) { new Sprite($"birthday/cake/{thing}:{kinds[kind]}") }, Cards = Cards };

    protected override void Build()
    {
        base.Build();
        Add(body);
        foreach (var step in new Step[] { plates, layers, creams, garlands, candles }) Add(new Node("step") { step });
        layers.Landed += () => Onlooker.Start();
    }

    /// <summary>The cream of a knife, which comes to light below it.</summary>
    Surface[] Spread(int kind)
    {
        var sheet = new Surface(CakeDone.Cream(kind), hidden: true);
        body.Add(spread = new("cream") { sheet });
        return [sheet];
    }

    void Cover()
    {
        spread!.Destroy();
        Sounds.Play("cake_8_knife_particle");
        Admire(cake.GetCream(Made.cakeCreamIndex));
    }

    /// <summary>The bag goes along the rim, and squeezes out one thing after the other.</summary>
    async Flow Pipe(Pick pick)
    {
        const float Each = 0.2f;
        var (bag, layer) = (pick.Thing, pick.At);
        piped[layer] = pick.Item;
        var garland = cake.GetGarland(layer, pick.Item);
        foreach (var thing in garland.Children) thing.Active = false;
        await bag.MoveToWorld(garland.Children[0].WorldPosition + nozzle, 0.4f).Ease(InOutQuad);
        Sounds.Play($"cake_9_cream_squeeze_0{layer + 1}");
        foreach (var thing in garland.Children)
        {
            await bag.MoveToWorld(thing.WorldPosition + nozzle, Each);
            bag.Wobble(0.06f, 0.06f, Each);
            thing.PopIn(thing.Scale.X, 0.3f);
        }
        Effects.Play(Effects.Sparkle(size: 1, rim: new(CakeDone.SideOf(layer).Width, 0)), garland.Children[garland.Children.Count / 2].WorldPosition);
        Sounds.Play("cake_9_cream_disappear");
        bag.SlideOut(away).OnDone(bag.Destroy);
    }

    protected override async Flow Play()
    {
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Onlooker.LooksAt = () => Heart;
        Sounds.Play("narr_birthday_43_cake");
        await Do(plates);
        await Seconds(0.5f);
        await Do(layers);
        Sounds.Play("narr_birthday_44");
        await Do(creams);
        await Do(garlands);
        await Seconds(0.5f);
        await Do(candles);
        await Show(body, "narr_birthday_45");
    }
}

namespace Lumipa.Bakery;

/// <summary>The baked layers get cream, become a cake, and the cake becomes a beauty.</summary>
public sealed class CakeDeco(CakeTin[] tins, Cake cake, StandMixer mixer)
    : RecipeStage(new CakeDecoCream(tins), new CakeDecoTray(tins, cake), new CakeDecoPainting(cake), new CakeDecoCandle(cake), new CakeDecoSticks(cake))
{
    public override async Flow Play()
    {
        mixer.StepAside();
        await base.Play();
    }
}

/// <summary>A tap on the machine, and a layer gets its cream.</summary>
public sealed class CakeDecoCream(CakeTin[] tins) : RecipeStep("_cream_add")
{
    const float Fall = 0.2f, Runs = 0.9f;
    static readonly Vector2 above = new(0, 7), nozzle = new(-0.7f, -0.3f), below = new(-0.7f, -2.4f);
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly IdleHint hint = new() { Sound = "cake_10_cream_guide", TapsAt = new(0, 1.6f), Enabled = false };
    readonly Sprite picture = new(Look("waits"));
    readonly Node machine = new("machine", nozzle.X, nozzle.Y), layers = new("layers");
    bool isPressed;

    static Picture Look(string mood) => $"{Cake.Art}machine:{mood}";

    protected override void OnCreate()
    {
        machine.Add(input, hint, new Box(3, 3.6f) { Offset = new(0, 1.9f) });
        machine.Add(new Node("cow") { picture });
        Add(layers);
        Add(machine);
        input.onPress += _ => isPressed = true;
    }

    bool IsReady { set => input.Interactable = hint.Enabled = value; }

    public override async Flow Play()
    {
        Sounds.Play("narr_bakery_51");
        Sounds.Play("cake_10_cream_appear");
        machine.SlideIn(above);
        foreach (var tin in tins)
        {
            var layer = Cake.Layer(tin.Taste);
            layer.Position = below;
            layer.Find("cream")!.Active = false;
            layers.Add(layer);
            Sounds.Play("cake_10_sheet_appear");
            await layer.SlideIn(new(10, 0), 0.6f);
            (isPressed, IsReady) = (false, true);
            await Until(() => isPressed);
            IsReady = false;
            await GiveCream(layer);
            Sounds.Play("cake_10_sheet_disappear");
            layer.SlideOut(new(-10, 0), 0.6f).OnDone(layer.Destroy);
        }
        Sounds.Play("cake_10_cream_disappear");
        await machine.SlideOut(above, 0.6f);
    }

    async Flow GiveCream(Node layer)
    {
        Sounds.Play("cake_10_cream_select");
        Sounds.Play("cake_10_cream");
        picture.Picture = Look("works");
        var cream = layer.Find("cream")!;
        var stream = new PlayKit.Stream(Paint.White, 0.4f) { From = machine.WorldPosition, To = layer.WorldPosition + new Vector2(0, 0.66f) };
        var falling = new Node("stream") { stream };
        Add(falling);
        using (machine.Animate().ScaleTo(new Vector2(1.04f, 0.96f), 0.1f).ScaleTo(new Vector2(0.98f, 1.02f), 0.1f).Loop())
        {
            await falling.Value(0, 1, Fall, way => stream.Head = way).Ease(InQuad);
            cream.Active = true;
            await falling.Value(0, 1, Runs, share =>
            {
                cream.Scale = new(0.15f + 0.85f * share);
                cream.Position.Y = 0.66f * (1 - cream.Scale.Y);          // it runs out from the middle of the upper side
            }).Ease(InOutQuad);
        }
        machine.ScaleTo(1, 0.1f);
        falling.Value(0, 1, Fall, way => stream.Tail = way).Ease(InQuad).OnDone(falling.Destroy);
        picture.Picture = Look("waits");
        layer.Squash(0.07f);
        Sounds.Play("cake_10_eff_particle_01");
        Effects.Play(Effects.Sparkle(rim: new(4.4f, 1.6f)), stream.To);
        await Seconds(0.3f);
    }
}

/// <summary>The layers lie on a tray; the child puts one on the other in any order.</summary>
public sealed class CakeDecoTray : RecipeStep
{
    const float Size = 0.4f;
    static readonly Vector2 stand = new(-1.35f, -3.45f), above = new(0, 8), hold = new(3.95f, -1.7f), traySize = new(0.68f, 0.92f);
    readonly CakeTin[] tins;
    readonly Cake cake;
    readonly Node tray = new("tray", hold.X, hold.Y);
    readonly Batch batch;

    public CakeDecoTray(CakeTin[] tins, Cake cake)
    {
        (this.tins, this.cake) = (tins, cake);
        batch = new() { Tools = [.. tins.Select(_ => new Tool { Sound = ToolSounds.Of("cake_11_sheet"), ShowsWay = true, HeldSize = 1.5f })], Use = (layer, _) => PutOn(layer) };
    }

    protected override void OnCreate()
    {
        var metal = new Node("metal") { new Sprite("bakery/recipes/tray:cake") };
        metal.Scale = traySize;
        tray.Add(metal);
        Add(tray);
        Add(batch);
    }

    public override async Flow Play()
    {
        cake.Node.MoveInto(Node.Parent!, stand, 1);
        Node.ToFront();                     // a layer is carried over the stand, not behind it
        cake.Node.Active = true;
        cake.Node.SlideIn(new(-10, 0));
        foreach (var (i, tin) in tins.Index())
        {
            var layer = Cake.Layer(tin.Taste).Sized(Size);
            layer.Position = new((i % 2 - 0.5f) * 2, i < 2 ? 0.26f : -0.62f);
            layer.Add(batch.Tools[i], new Box(4.6f, 2.2f) { Offset = new(0, 0.3f) }, new SortGroup());
            tray.Add(layer);
        }
        var place = new DropTarget { Reach = 0.6f, Snaps = false, TakesAnyPart = true, TakesHeldAfter = 0.3f };
        cake.Top.Add(new Node("place", 0, 0.6f) { place, new Box(4.6f, 3) });
        Sounds.Play("cake_11_bar_appear");
        await tray.SlideIn(above, 0.7f);
        await batch.UntilAllAreUsed();
        place.Node.Destroy();
        Sounds.Play("cake_11_particle");
        Effects.Play(Effects.Sparkle(rim: new(4.6f, 2.4f)), cake.Top.WorldPosition);
        Sounds.Play("cake_11_bar_disappear");
        await tray.SlideOut(above, 0.6f);
    }

    async Flow PutOn(Tool tool)
    {
        var from = tool.Node;
        var layer = cake.Stack(tins[batch.Tools.Index().First(t => t.Item == tool).Index].Taste);
        var place = layer.Position;
        (layer.WorldPosition, layer.Scale) = (from.WorldPosition, from.WorldScale);
        from.Active = false;
        Sounds.Play("cake_11_sheet_stick");
        layer.ScaleTo(1, 0.5f);
        await layer.JumpTo(place, 1, 0.5f);
        Effects.Play(Effects.Puff() with { Ring = 0.4f, Spread = new(3.8f, 1) }, layer.WorldPosition);
        cake.Give();
    }
}

/// <summary>A piping bag paints the upper side.</summary>
public sealed class CakeDecoPainting(Cake cake) : ChoiceStep("_deco_sheet", "cake_bag_coin")
{
    static readonly string[] colors = ["red", "yellow", "pink", "violet", "orange", "sky"];

    protected override string Narration => "narr_bakery_52_cake";

    protected override BarStep Bar { get; } = new PaintBar
    {
        Goods = new RecipeGoods(ItemTable.CAKE_PAINT, "") { Look = Bag }, Sound = ToolSounds.OfBar("cake_12"), InHand = ToolSounds.Of("cake_12_piping_bag"), Noise = "cake_12_piping_bag",
        Over = cake.Top, Sheets = cake.Hide, Tip = new(0, -1.5f), Width = 1.4f,
    };

    /// <summary>It shows what it paints.</summary>
    static Node Bag(int item)
    {
        var sign = new Node("sign", 0, 0.2f) { new Sprite(Cake.Painting(item)) };
        sign.Scale = new(0.22f, 0.54f);
        return new Node("bag") { new Node("cloth", 0, -1.5f) { new Sprite(new Picture("bakery/recipes/bag").With("bag", colors[item]).With("sign", "none")) }, sign };
    }

    public override async Flow Play()
    {
        await base.Play();
        cake.SelectPaint(cake.Data.paintIndex);
        Effects.Play(Effects.Sparkle(rim: new(4.6f, 2)), cake.Top.WorldPosition);
    }
}

/// <summary>One large candle stands in the middle.</summary>
public sealed class CakeDecoCandle(Cake cake) : ChoiceStep("_deco_candle", "cake_candle_coin", tellsLast: true)
{
    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(ItemTable.CAKE_CANDLE_MAIN, Cake.Art + "candle"), Sound = ToolSounds.OfBar("cake_13"), StickSound = "cake_13_sticker_stick",
        Places = () => [new BarPlace(cake.Top, new Box(4.8f, 3.4f) { Offset = new(0, 0.4f) })], Put = pick => cake.SelectMainCandle(pick.Item),
    };
}

/// <summary>Sticks find their own places round it.</summary>
public sealed class CakeDecoSticks(Cake cake) : ChoiceStep("_deco_stick", "cake_stick_coin")
{
    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(ItemTable.CAKE_CANDLE_SUB, Cake.Art + "stick"), Sound = ToolSounds.OfBar("cake_13"),
        Places = () => [cake.Candles.Area], Put = cake.Candles.Put, Preview = cake.Candles.Preview, Invites = 3, IsEnough = () => true,
    };
}

namespace Lumipa.Bakery;

/// <summary>The dough goes into four tins, each gets a taste and is stirred.</summary>
public sealed class CakeKnead : RecipeStage
{
    const float Left = -4.7f, Apart = 2.45f, Ground = -2.75f;

    public CakeKnead(CakeTin[] tins) : base(new CakeKneadDough(tins), new CakeKneadTaste(tins), new CakeKneadSpoon(tins))
    {
        Table = new("tins");
        foreach (var (i, tin) in tins.Index()) Table.Add(new Node($"tin {i}", Left + i * Apart, Ground) { tin });
    }
}

/// <summary>The bowl is carried over each tin and fills it.</summary>
public sealed class CakeKneadDough(CakeTin[] tins) : KitStep("_dough_add")
{
    protected override Step Piece { get; } = new DoughBowl(tins, "cake_6_dough");
}

/// <summary>One taste for each tin.</summary>
public sealed class CakeKneadTaste(CakeTin[] tins) : ChoiceStep("_flavor_select", "cake_syrup_coin")
{
    protected override string Narration => "narr_bakery_49_cake";

    protected override BarStep Bar { get; } = new FillBar
    {
        Goods = new RecipeGoods(ItemTable.CAKE_SYRUP, name => new Picture("cast/kitchen/bottle").With("taste", Flavours.Of(name))), Sound = ToolSounds.OfBar("cake_7") with { Disappear = "" },
        Places = () => tins.Select(tin => new BarPlace(tin.Node, new Box(2.2f, 2.4f) { Offset = new(0, 0.9f) }) { Snaps = false, TakesHeldAfter = 0.35f }), Fill = pick => Pour(pick, tins[pick.At]),
    };

    static async Flow Pour(Pick pick, CakeTin tin)
    {
        var bottle = pick.Thing;
        var pouring = new Pouring { Lip = new(0, 1.1f), Tilt = 140, Height = 0.9f, Color = Color.FromHex(Flavours.Of(ItemTable.CAKE_SYRUP, pick.Item)), Sound = "cake_7_syrup" };
        bottle.Add(pouring);
        await pouring.Into(tin.Node, tin.Inside, share => tin.Flavour(pick.Item, share));
        Sounds.Play("cake_7_syrup_disappear");
        bottle.SlideOut(new(-12, 0)).OnDone(bottle.Destroy);
    }
}

/// <summary>The spoon stirs the taste into each dough.</summary>
public sealed class CakeKneadSpoon(CakeTin[] tins) : RecipeStep("_flavor_mix")
{
    static readonly Vector2 aside = new(12, 0);
    readonly Tool spoon = new() { Sound = ToolSounds.Of("cake_8_spoon"), StaysWhereDropped = true, ShowsWay = true };
    readonly Rub rub = new() { Spots = [.. tins.Select(t => t.Stirring)], Noise = "cake_8_spoon_mix", Tip = new Circle(0.45f) { Offset = new(0, -1.7f) }, Splash = new Node("splash", 0, -1.5f) { new Particles(Effects.Splash(Paint.Cream, 0.6f)) } };

    protected override void OnCreate()
    {
        Add(new Node("spoon", 0.5f, 0.7f) { spoon, rub, new Capsule(new(0, 1), new(0, -1.7f), 0.5f), new SortGroup { Order = Shelf.Held }, new Sprite("cast/kitchen/spoon") }.Hidden());
        foreach (var tin in tins) tin.Stirring.Finished += () =>
        {
            Sounds.Play("cake_8_particle");
            Effects.Play(Effects.Sparkle(size: 0.9f), tin.Inside);
            tin.Node.Squash();
        };
    }

    public override async Flow Play()
    {
        await spoon.Come(aside);
        await rub.UntilFinished();
        await Seconds(0.3f);
        await spoon.Leave(aside);
    }

    protected override void OnUpdate() => Sounds.Loop("cake_8_particle_02", rub.Working is not null);
    protected override void OnDisable() => Sounds.Loop("cake_8_particle_02", false);
}

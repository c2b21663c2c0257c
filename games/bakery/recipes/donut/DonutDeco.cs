namespace Lumipa.Bakery;

/// <summary>The donuts get chocolate, sprinkles and candies.</summary>
public sealed class DonutDeco(DonutCake tray) : RecipeStage(new DonutDecoChocolate(tray), new DonutDecoSprinkle(tray), new DonutDecoCandy(tray))
{
    internal const float TraySize = 1.32f;

    public override async Flow Play()
    {
        tray.Node.MoveInto(Node, new(-0.95f, -0.85f), TraySize);
        await base.Play();
    }
}

/// <summary>A cup of chocolate for each donut.</summary>
public sealed class DonutDecoChocolate(DonutCake tray) : ChoiceStep("_deco_syrup", "donut_chocobowl_coin")
{
    protected override string Narration => "narr_bakery_79";

    protected override BarStep Bar { get; } = new FillBar
    {
        Goods = new RecipeGoods(ItemTable.DONUT_DECO_CHOCOBOWL, name => new Picture(Donut.Art + "chocobowl").With("taste", Flavours.Of(name))), Sound = ToolSounds.OfBar("donut_7") with { Disappear = "" },
        Places = () => tray.Places().Select(place => place with { TakesHeldAfter = 0.35f }), Fill = pick => Pour(pick, tray),
    };

    static async Flow Pour(Pick pick, DonutCake tray)
    {
        var (cup, donut) = (pick.Thing, tray.Donuts[pick.At]);
        var pouring = new Pouring { Lip = new(-1.05f, 0.42f), Tilt = 55, Height = 1.3f, Width = 0.4f, Color = Color.FromHex(Flavours.Of(ItemTable.DONUT_DECO_CHOCOBOWL, pick.Item)), Sound = "donut_7_choco" };
        cup.Add(pouring);
        await pouring.Into(donut.Node, donut.Node.WorldPosition + new Vector2(0, 0.5f), share => donut.Glaze(pick.Item, share));
        Effects.Play(Effects.Sparkle(rim: new(2, 2)), donut.Node.WorldPosition);
        donut.Node.HopForJoy();
        Sounds.Play("donut_7_choco_disappear");
        cup.SlideOut(new(-12, 0)).OnDone(cup.Destroy);
    }
}

/// <summary>Bottles are shaken over them, until it is enough.</summary>
public sealed class DonutDecoSprinkle(DonutCake tray) : ChoiceStep("_deco_sprinkles", "donut_sprinkle_coin")
{
    protected override string Narration => "narr_bakery_52_donut";

    protected override BarStep Bar { get; } = new Shaker
    {
        Goods = new RecipeGoods(ItemTable.DONUT_DECO_BOTTLE, Donut.Art + "bottle"), Sound = ToolSounds.OfBar("donut_8"), Noise = "donut_8_sprinkle",
        On = [.. tray.Donuts.Select(donut => donut.Sprinkles)], Mouth = new(0, 1.35f),
    };
}

/// <summary>Candies anywhere on them, fifty at most.</summary>
public sealed class DonutDecoCandy(DonutCake tray) : ChoiceStep("_deco_marshmallow", "donut_deco_coin")
{
    const int Most = 50;

    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(ItemTable.DONUT_DECO_DECO, "") { Look = Candy }, Sound = ToolSounds.OfBar("donut_9"), StickSound = "donut_9_candy",
        Places = tray.Places, Put = pick => Lay(tray.Donuts[pick.At], pick), Invites = 3, IsEnough = () => true, IsFull = () => tray.Donuts.Sum(donut => donut.Candies.Count) == Most,
    };

    static Node Candy(int item) => new Node("candy") { new Sprite(Donut.Candy(item)) }.Sized(DonutDeco.TraySize);

    static void Lay(Donut donut, Pick pick)
    {
        donut.Candies.Lay(pick);
        donut.Node.Squash(0.04f);
    }
}

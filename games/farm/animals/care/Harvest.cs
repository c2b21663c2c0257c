namespace Lumipa.Farm;

/// <summary>
/// The sign of a product at the edge. What somebody gives pops out, lies in its own light for all to see, and flies to the sign, which answers.
/// It only shows what has been kept already.
/// </summary>
public sealed class Harvest : Component
{
    const int Order = Shelf.Menu + 1;
    const float Coming = 0.5f, Apart = 0.46f, LightSize = 0.34f, Flight = 1, Between = 0.3f, Small = 0.3f, SignSize = 0.5f;
    readonly Node sign = new("sign");
    readonly List<Node> gifts = [];

    public required Picture Product { get; init; }

    /// <summary>Heard when one arrives.</summary>
    public required string Sound { get; init; }

    /// <summary>All that lies there, one node for each giver: it can be moved with its light.</summary>
    public IReadOnlyList<Node> Gifts => gifts;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Order });
        sign.Add(new Sprite("farm/animals/care/sign"));
        sign.Add(new Node("product") { new Sprite(Product) { Order = 1 } }.Sized(SignSize * 1.5f));
        Node.Add(sign.Sized(0));
    }

    /// <summary>The first gift is near.</summary>
    public Tween Come() => sign.PopIn(1, Coming);

    /// <summary>One or more products come out of somebody and gather in one light.</summary>
    public async Flow Give(Vector2 from, Vector2 place, params Picture[] products)
    {
        var halo = new Halo();
        var gift = new Node("gift", place.X, place.Y) { new SortGroup { Order = Order + 1 }, halo };
        Scenes.Current!.Node.Add(gift);
        gifts.Add(gift);
        foreach (var (i, picture) in products.Index())
        {
            var product = new Node("product") { new Sprite(picture) { Order = 1 } }.Sized(0);
            gift.Add(product);
            product.WorldPosition = from;
            Effects.Play(Effects.Burst(Paint.Cream, 0.5f), from, Order + 1);
            product.ScaleTo(1, Coming).Ease(OutBack);
            product.Animate().Wait(0.25f).JumpTo(new((i - (products.Length - 1) / 2f) * Apart, 0), 0.5f, Coming).OnDone(() => product.Squash(0.2f));
            await Seconds(0.25f);
        }
        await Seconds(Coming);
        await halo.Come(size: LightSize);
    }

    /// <summary>Something that stands there already comes along.</summary>
    public void Take(Node gift) => gifts.Add(gift);

    /// <summary>All that lies there flies to the sign, one giver's after the other's.</summary>
    public async Flow Fetch()
    {
        foreach (var gift in gifts)
        {
            Run(Fly(gift));
            await Seconds(Between);
        }
        gifts.Clear();
        await Seconds(Flight);
    }

    async Flow Fly(Node gift)
    {
        var goal = Node.WorldPosition;
        gift.ScaleTo(Small, Flight);
        gift.MoveX(goal.X, Flight).Ease(OutQuad);
        await gift.MoveY(goal.Y, Flight).Ease(InQuad);
        Sounds.Play(Sound);
        sign.PunchScale(0.2f, 0.3f, 1);
        Effects.Play(Effects.Sparkle(Paint.Yellow, 0.8f), goal, Order + 2);
        gift.Destroy();
    }
}

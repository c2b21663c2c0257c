namespace Shell;

/// <summary>An egg gets a colour, two gems and as many hearts as one likes: the three kinds of choices from a bar.</summary>
public sealed class DecorateCorner : Corner
{
    static readonly string[] gems = ["red", "green", "blue", "violet"];
    static readonly Color[] colors = [Paint.Red, Paint.Green, Paint.Blue, Paint.Violet];
    readonly Node egg = new("egg", -1.6f, -0.5f) { new Sprite("cast/things/egg") };
    readonly Node[] sockets = [new("left", -0.35f, 0.1f), new("right", 0.35f, 0.1f)];
    readonly Toppings hearts = new(_ => "cast/ui/heart:pink") { Inside = new Circle(0.6f) { Offset = new(0, -0.1f) } };
    readonly PaintBar cans;
    readonly FillBar stones;
    readonly DecoBar stickers;

    public DecorateCorner()
    {
        cans = new()
        {
            Goods = new() { Count = 4, Look = i => new Node("can") { new Sprite(new Picture("cast/things/can").Silhouette(colors[i])) } },
            Over = egg, Sheets = i => [Coat(colors[i])], CanBePutBack = true, Brush = "cast/brushes/swirls", Width = 1.1f,
        };
        stones = new()
        {
            Goods = new() { Count = 4, Look = i => new Node("gem") { new Sprite("cast/ui/gem:" + gems[i]) } },
            Places = () => sockets.Select(s => new BarPlace(s, new Circle(0.4f))), Fill = Set,
        };
        stickers = new() { Goods = new() { Count = 1, Look = _ => new Node("heart") { new Sprite("cast/ui/heart:pink") } }, Places = () => [hearts.Place], Put = hearts.Lay, IsFull = () => hearts.Count == 50 };
    }

    public override string Title => "PaintBar, FillBar, DecoBar, Toppings";
    public override string Task => "Paint the egg, give it two gems, then as many hearts as you like";

    Surface Coat(Color color)
    {
        var coat = new Surface(new Picture("cast/things/egg").Silhouette(color), hidden: true);
        egg.Add(new Node("coat") { coat });
        return coat;
    }

    static async Flow Set(Pick gem)
    {
        gem.Thing.MoveInto(gem.Place.Node.Parent!);
        await gem.Thing.ScaleTo(0.5f, 0.3f).Ease(OutBack);
    }

    protected internal override void Build()
    {
        egg.Add(sockets);
        egg.Add(new Node("hearts") { hearts });
        Add(egg.Sized(1.8f));
        Add(new Node("bars") { cans, stones, stickers });
    }

    protected override void OnStart() => Run(Decorate());

    async Flow Decorate()
    {
        await cans.Play();
        await stones.Play();
        await stickers.Play();
        Effects.Play(Effects.Rays(), egg.WorldPosition);
    }

    public override void Try(Play play)
    {
        play.PullFromBar(1);
        for (float reach = 1.6f; reach > 0; reach -= 0.5f) play.RubOn(1, egg.WorldPosition, reach);
        play.Release();
        play.Picture("sandbox_painted");
        play.TakeFromBar(2, sockets[0].WorldPosition);
        play.TakeFromBar(0, sockets[1].WorldPosition);
        play.TakeFromBar(0, egg.WorldPosition + new Vector2(1.25f, 0));
        play.Picture("sandbox_decorated");
        play.Confirm();
        Check(hearts.Count == 1, "the heart lies on the egg");
    }
}

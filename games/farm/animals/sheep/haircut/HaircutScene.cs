namespace Lumipa.Farm;

/// <summary>The barber's shed: the sheep come in, are shorn in any order and admire themselves, and their wool jumps into the basket.</summary>
[Scene("Haymoor_game062_haircut")]
public sealed class HaircutScene : WoolScene
{
    internal const string Art = "farm/animals/sheep/haircut/";
    const string Crewel = "Haymoor_game063_crewel";
    static readonly Vector2 basketPlace = new(4.55f, -2.3f);

    /// <summary>Where the sheep stand, by their number, and how tall they are then: half of a flock stands on the stage.</summary>
    static readonly (float Tall, Vector2[] Places)[] flocks =
    [
        (4.3f, [new(-0.9f, -2.6f)]),
        (3.7f, [new(-3, -2.6f), new(0.8f, -2.6f)]),
        (3.1f, [new(-4, -2.5f), new(-1.2f, -2.5f), new(1.6f, -2.5f)]),
        (2.7f, [new(-2.2f, -0.1f), new(-3.6f, -2.7f), new(1.6f, -0.1f), new(0.4f, -2.7f)]),
        (2.6f, [new(-3.4f, -0.1f), new(2.4f, -0.1f), new(-3, -2.7f), new(-0.5f, -0.1f), new(0.9f, -2.7f)]),
        (2.5f, [new(-3.6f, -0.1f), new(1.6f, -2.7f), new(-4.2f, -2.7f), new(-0.7f, -0.1f), new(-1.3f, -2.7f), new(2.1f, -0.1f)]),
    ];

    readonly List<HaircutSheep> sheep = [];
    readonly HaircutRazor razor = new();
    readonly BarberMirror mirror = new();
    readonly WoolBasket basket = new();

    protected override void Build()
    {
        base.Build();
        Add(new Node("place") { new Backdrop(Art + "shed") });
        Add(new Node("mirror", 5.15f, -1.35f) { mirror }.Sized(0.94f));
        for (int i = 0; i < Owned.Length; i++)
        {
            var (tall, places) = flocks[Owned.Length - 1];
            sheep.Add(new(i, tall));
            Add(new Node($"sheep {i}", places[i].X, places[i].Y) { sheep[i] });
        }
        Add(new Node("basket", basketPlace.X, basketPlace.Y) { new SortGroup { Order = 2 }, basket }.Hidden());
        Add(new Node("razor") { new SortGroup { Order = Shelf.Held }, razor, razor.Cuts(sheep.SelectMany(s => s.Patches)), new Circle(0.75f) { Offset = new(0.3f, -0.3f) } }.Sized(0.8f).Hidden());
    }

    protected override async Flow Reap()
    {
        foreach (var one in sheep) Run(Shear(one));
        await Seconds(2);
        await Offer(razor);
        mirror.IsReady = true;
        await Until(() => sheep.All(s => s.IsShorn));
        await Seconds(1);
        mirror.IsReady = false;
        await razor.Leave(new(6, 0));
        await GatherWool();
        Sounds.Play("sheep_2_particle");
        Effects.Celebrate();
        foreach (var one in sheep) one.PlayDone();
        mirror.BeGlad();
        await Seconds(2.5f);
    }

    protected override bool HasAdvert => false;
    protected override void GoOn() => Go(Crewel, from: -1, click: "contents_click_crewel", hasAdvert: HasAdvert);

    async Flow Shear(HaircutSheep one)
    {
        await one.BeShorn();
        Run(mirror.Show(one.Face));
        await one.LookAtItself();
    }

    /// <summary>Each heap becomes balls, and they jump into the basket.</summary>
    async Flow GatherWool()
    {
        foreach (var one in sheep) one.SetCottonBall();
        Sounds.Play("sheep_2_boom");
        await Seconds(0.8f);
        basket.Node.Active = true;
        Sounds.Play("sheep_2_basket_appear");
        await basket.Node.SlideIn(new(5, 0));
        foreach (var one in sheep)
        {
            foreach (var ball in one.CottonBalls) Run(basket.Catch(ball));
            await Seconds(0.3f);
        }
        await Seconds(0.7f);
    }
}

/*
 * Lets the child spin the wool of the owned sheep into yarn, one turn of the wheel for each sheep.
 * Reap goes through the turns: Spin ties the angle of the crank to the wool, the coil and the
 * spider's scarf, then MakeYarn swaps the coil for balls on the shelf. The count of balls made
 * runs on through all turns and picks both colour and place. When the turns are over, the spider
 * gives its scarf to the cold sheep.
 */
namespace Lumipa.Farm;

/// <summary>The spinning room: each turn of the wheel spins the wool of one sheep, while a spider knits a scarf for the one that is cold.</summary>
[Scene("Haymoor_game063_crewel")]
public sealed class CrewelScene : WoolScene
{
    internal const string Art = "farm/animals/sheep/crewel/";
    const float Turn = 360, YarnSize = 0.7f;
    /// <summary>The colours of the yarn, in the order in which it is made.</summary>
    const string Colours = "gpggpgppgp";
    /// <summary>
    /// The spool comes to (1.45, -0.9) and the stick to (1.45, 0.7), so the thread between them
    /// hangs straight down.
    /// </summary>
    static readonly Vector2 wheel = new(-1.3f, -0.45f), spool = wheel + new Vector2(2.75f, -0.45f), stick = wheel + new Vector2(2.75f, 1.15f);
    static readonly Vector2[] shelf =
    [
        new(3.61f, -1.61f), new(4.3f, -1.61f), new(5, -1.61f),
        new(3.26f, -1), new(3.95f, -1), new(4.65f, -1), new(5.33f, -1),
        new(3.61f, -0.377f), new(4.3f, -0.377f), new(5, -0.377f),
    ];

    readonly Crank crank = new() { HeldSize = 1.03f, SelectSound = "sheep_3_sewing_select", HintSound = "sheep_3_sewing_guide", Noise = "sheep_3_sewing" };
    readonly WoolBasket basket = new();
    readonly ColdSheep sheep = new();
    readonly KnittingSpider spider = new();
    readonly Node wool = new("wool", stick.X, stick.Y), thread = new Node("thread") { new Line(0.05f, Paint.Cream, stick, spool) }.Faded(0);
    readonly Sprite coil = new(Art + "coil");
    /// <summary>The balls that each turn takes: those of one sheep, the largest first.</summary>
    int[] turns = [];
    /// <summary>
    /// Balls of yarn made so far in all turns. It indexes Colours and shelf, which hold ten each,
    /// as does the basket, so the turns together may not yield more than ten.
    /// </summary>
    int made;

    protected override void Build()
    {
        base.Build();
        turns = [.. Owned.Reverse().Select(AnimalKind.YieldOf)];
        Add(new Node("place") { new Backdrop(Art + "room") });
        Add(new Node("sheep", -4.7f, -2.8f) { sheep });
        Add(new Node("spider", -3.95f, 1.7f) { spider }.Sized(1.3f));
        Add(new Node("stand", wheel.X, wheel.Y) { new Sprite(Art + "stand") });
        Add(wool);
        Add(thread);
        Add(new Node("spool", spool.X, spool.Y) { new Node("coil") { coil }.Sized(0) });
        Add(new Node("wheel", wheel.X, wheel.Y) { crank, new Circle(1.7f), new Sprite(Art + "wheel") });
        Add(new Node("basket", 1.5f, -2.5f) { basket }.Sized(0.85f));
        basket.Fill(turns.Sum());
    }

    protected override async Flow Reap()
    {
        Sounds.Play("narr_farm_21");
        foreach (int balls in turns)
        {
            await Spin(balls);
            await MakeYarn(balls);
        }
        Keep();
        Sounds.Play("narr_farm_22");
        Harvest.Come();
        await spider.Give(sheep);
        Sounds.Play("sheep_3_thread_coin");
        await Harvest.Fetch();
        Sounds.Play("sheep_3_particle");
        Effects.Celebrate();
        await sheep.Thank();
    }

    /// <summary>The wheel takes the wool of one sheep with its first move, and has spun it all when it has gone round once.</summary>
    async Flow Spin(int balls)
    {
        // The crank counts on from turn to turn, so each turn is measured from where it began.
        float begun = crank.Turned;
        bool isTaken = false;
        // The coil has the colour of the first ball of this turn, though the balls that follow may
        // be mixed.
        coil.Picture = Art + (Colours[made] == 'p' ? "coil:purple" : "coil");
        void Follow(float degrees)
        {
            // Example: the second of two turns begins at 360, and at 450 the share is 0.25. The
            // wool is then at 0.8, the coil at 0.25, and the scarf at (360 + 90) / 720 = 0.625.
            // The cap keeps a wheel that overshoots from spinning more than there is.
            float share = Math.Min(1, (degrees - begun) / Turn);
            // The basket stays full until the wheel first moves. Take removes balls for good, so
            // it must happen just once a turn.
            if (!isTaken) PutOnStick(basket.Take(balls));
            isTaken = true;
            (wool.Scale, coil.Node.Scale, thread.Alpha) = (new(1 - 0.8f * share), new(share), 1);
            spider.Knit((begun + Turn * share) / (Turn * turns.Length));
        }
        crank.Moved += Follow;
        await crank.UntilTurned(Turn);
        // Without this the old handler would go on with its own start and pull at the wool and
        // coil during the next turn.
        crank.Moved -= Follow;
    }

    void PutOnStick(IReadOnlyList<Node> balls)
    {
        Sounds.Play("sheep_2_fur_move");
        wool.Scale = Vector2.One;
        foreach (var (i, ball) in balls.Index())
        {
            ball.MoveInto(wool);
            // Spread evenly about the middle of the stick: three balls sit at -0.42, 0 and 0.42,
            // two at -0.21 and 0.21.
            ball.JumpTo(new(0, 0.42f * (i - (balls.Count - 1) / 2f)), 0.8f, 0.5f);
        }
    }

    /// <summary>The coil becomes balls of yarn, and they hop onto the shelf.</summary>
    async Flow MakeYarn(int balls)
    {
        Sounds.Play("sheep_3_sewing_particle");
        Effects.Play(Effects.Sparkle(size: 1.2f), spool);
        foreach (var rest in wool.Children) rest.Destroy();
        (coil.Node.Scale, thread.Alpha) = (Vector2.Zero, 0);
        for (int i = 0; i < balls; i++, made++)
        {
            var yarn = new Node("ball", spool.X, spool.Y) { new SortGroup { Order = Shelf.Menu + 2 }, FarmItem.All[Kind.Product].Show(YarnSize, count: Colours[made] == 'p' ? 2 : 1) };
            Add(yarn);
            Harvest.Take(yarn);
            // Not awaited, so a new ball pops up every 0.3 seconds while others still fly. One
            // takes about a second to land, which the pause after the loop leaves time for.
            Run(PutOnShelf(yarn, shelf[made]));
            await Seconds(0.3f);
        }
        await Seconds(1);
    }

    static async Flow PutOnShelf(Node yarn, Vector2 place)
    {
        await yarn.PopIn(1.3f, 0.4f);
        yarn.ScaleTo(1, 0.6f);
        await yarn.JumpTo(place, 0.8f, 0.6f);
        Sounds.Play("sheep_3_thread_stick");
        yarn.Squash(0.2f);
    }
}

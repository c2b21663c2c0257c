namespace Lumipa.Birthday;

/// <summary>Ten sticks of potato hop into a basket. Shaken in hot oil they slide, knock against each other and turn golden.</summary>
public sealed class FryingStep : Step
{
    const float FrySeconds = 6, HalfWidth = 2.05f, HalfHeight = 1.15f, Thick = 0.8f, Push = 1 / 0.3f, Calm = 1.5f;
    static readonly Vector2 fryer = new(-0.5f, -1.35f), dishPlace = new(4.5f, -1.2f), above = new(2.3f, 2.1f);

    /// <summary>Where each stick lands in the basket, and how it lies.</summary>
    static readonly (float X, float Y, float Turn)[] spots =
        [(-1.4f, 0.5f, 40), (-1.35f, -0.3f, -15), (-0.9f, 0.2f, -40), (-0.6f, -0.45f, 25), (-0.15f, 0.45f, 80), (0, -0.2f, -20), (0.5f, 0.3f, 20), (0.75f, -0.4f, -55), (1.1f, 0.35f, 25), (1.4f, -0.15f, -55)];

    readonly Tool tool = new() { HeldSize = 1, StaysWhereDropped = true, ShowsWay = true, Room = new Box(1.2f, 0.4f) { Offset = new(0.9f, 0) } }, carried = new() { Sound = ToolSounds.Of("steak_5_potato"), ShowsWay = true };
    readonly RubSpot oil = new() { Seconds = FrySeconds };
    readonly DropTarget goal = new() { Reach = 0.6f, TakesAnyPart = true, Snaps = false, TakesHeldAfter = 0 };
    readonly Node basket = new("basket"), dish = new("dish", dishPlace.X, dishPlace.Y), inDish = new("sticks");
    readonly Particles[] foam = [Simmer.Foam(new(5, 2.5f)), Simmer.Foam(new(3.8f, 2))];
    readonly Stick[] sticks;
    readonly Gauge gauge;
    Vector2 last;

    /// <param name="Share">How much of the basket's way pushes it.</param>
    sealed record Stick(Node Node, Body Body, Node Golden, float Share);

    public FryingStep(Func<float, Gauge> gauge)
    {
        this.gauge = gauge(1);
        sticks = [.. spots.Select((_, i) =>
        {
            Body body = new() { Weight = 0, Drag = Calm, Bounce = 0.5f, Enabled = false };
            var golden = new Node("golden") { new Sprite("birthday/common/fry:golden") }.Faded(0);
            return new Stick(new Node("stick") { new Sprite("birthday/common/fry:raw"), golden, body, new Box(0.34f, 1.35f) }, body, golden, 0.6f + 0.02f * i);
        })];
    }

    protected override void OnCreate()
    {
        Fill();
        Close();
        Add(new Node("fryer", fryer.X, fryer.Y)
        {
            new Node("pan") { new Sprite("birthday/steak/fryer") }.Sized(0.84f), new Node("foam") { foam[0] }, new Node("oil") { oil, tool.Room!, new Box(6, 4) }, basket, new Node("goal") { goal, new Box(4, 3) },
        });
        Add(dish.Hidden());
        Add(gauge.AtEdge());
        oil.Progressed += share =>
        {
            gauge.FillTimeGauge(share - gauge.gaugeCount);
            foreach (var stick in sticks) stick.Golden.Alpha = share;
        };
    }

    /// <summary>The sticks lie in their dish.</summary>
    void Fill()
    {
        foreach (var (i, stick) in sticks.Index())
        {
            (stick.Node.Position, stick.Node.Turn, stick.Node.Scale) = (new(-0.7f + 0.15f * i, 0.42f + 0.06f * (i % 3)), -60 + 13 * i, new(0.8f));
            inDish.Add(stick.Node);
        }
        dish.Add(new SortGroup { Order = Shelf.Held }, carried, new Box(2.6f, 1.9f));
        dish.Add(Dish.With(inDish, "teal"));
    }

    /// <summary>The basket has four walls that go with it.</summary>
    void Close()
    {
        static Node Wall(float x, float y, float width, float height) => new("wall", x, y) { new Box(width, height), new Body { IsStill = true, Bounce = 0.5f } };
        basket.Add(tool, new Rub { Spots = [oil], Noise = "steak_5_potato_fry" }, new Box(7, 3) { Offset = new(0.9f, 0) });
        basket.Add(new Node("back") { new Sprite("birthday/steak/basket#back") }, new Node("foam") { foam[1] }, new Node("front") { new Sprite("birthday/steak/basket#front") { Order = 1 } });
        foreach (int side in (int[])[-1, 1]) basket.Add(Wall(0, side * (HalfHeight + Thick / 2), 6, Thick), Wall(side * (HalfWidth + Thick / 2), 0, Thick, 4));
    }

    public override async Flow Play()
    {
        Sounds.Play("steak_4_bowl_appear");
        dish.Active = true;
        await dish.SlideIn(new(7, 0));
        carried.returnPos = dish.Position;
        carried.IsReady = true;
        await carried.UntilLanded();
        goal.Enabled = false;
        await Spill();
        foreach (var some in foam) some.IsOpen = true;
        using (Run(Simmer.With("steak_5_oil_fry"))) await Fry();
        foreach (var some in foam) some.IsOpen = false;
        await Lift();
    }

    /// <summary>They hop out one after the other.</summary>
    async Flow Spill()
    {
        await dish.MoveTo(above, 0.5f);
        Sounds.Play("steak_5_potato_move");
        dish.TurnTo(50, 0.8f);
        await All(sticks.Select((stick, i) => Hop(stick.Node, i)));
        await dish.TurnTo(0, 0.3f);
        Run(carried.Leave(new(8, 0)));
    }

    async Flow Hop(Node stick, int number)
    {
        var (x, y, turn) = spots[number];
        await Seconds(0.1f * number);
        stick.MoveInto(basket);
        stick.ScaleTo(1, 0.4f);
        stick.TurnTo(turn, 0.8f);
        await stick.ArcTo(new(x, y), 1.6f, 0.8f);
        await stick.Wobble(0.1f, 0.1f);
    }

    async Flow Fry()
    {
        Sounds.Play("steak_5_gauge_appear");
        Run(gauge.Come());
        foreach (var stick in sticks) stick.Body.Enabled = true;
        last = basket.Position;
        tool.IsReady = true;
        await Until(() => oil.IsFinished);
        tool.IsReady = false;
        await Until(() => sticks.All(s => s.Body.Velocity.Length() < 0.15f));
        foreach (var stick in sticks) stick.Body.Enabled = false;
        Sounds.Play("steak_5_gauge_disappear");
        Run(gauge.Leave());
    }

    protected override void OnUpdate()
    {
        var way = basket.Position - last;
        last = basket.Position;
        if (way != Vector2.Zero) foreach (var stick in sticks) if (stick.Body.Enabled) stick.Body.Velocity += way * stick.Share * Push;
    }

    async Flow Lift()
    {
        basket.ScaleTo(1.08f, 0.8f);
        await basket.MoveBy(0, 0.5f, 0.8f).Ease(OutBack);
        foreach (var (i, stick) in sticks.Index()) After(0.05f * i, () => stick.Node.JumpTo(stick.Node.Position, 0.45f, 0.35f));
        Sounds.Play("steak_5_particle");
        Effects.Play(Effects.Sparkle(size: 1.3f, rim: new(3, 1.2f)), basket.WorldPosition);
        await Seconds(1.5f);
    }

    /// <summary>None has got out of the basket.</summary>
    public bool HasAll => sticks.All(s => Math.Abs(s.Node.Position.X) < HalfWidth && Math.Abs(s.Node.Position.Y) < HalfHeight);
}

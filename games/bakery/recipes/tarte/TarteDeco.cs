/*
 * Finishes a baked tart in five steps that share one TarteCake: custard, meringue, browning, a
 * fruit, herbs. The stage takes the tart out of its tin first, which creates the dots and the herb
 * layer that the later steps work on. As the steps are built before that, they read tart.Dots and
 * tart.Herbs only once they play, or through lambdas. The first three steps wait for a dragged
 * tool and call back into the tart to change its look; the last two let the player choose from a
 * bar.
 */
namespace Lumipa.Bakery;

/// <summary>The baked tart gets custard, meringue that is browned, a fruit and herbs.</summary>
public sealed class TarteDeco(TarteCake tart, TarteDragon dragon) : RecipeStage(new TarteDecoCustard(tart), new TarteDecoMeringue(tart), new TarteDecoTorch(tart, dragon), new TarteDecoTopping(tart), new TarteDecoHerb(tart))
{
    internal const float Size = 1.04f;
    static readonly Vector2 place = new(-1.35f, -0.95f);

    public override async Flow Play()
    {
        tart.Node.MoveInto(Node, place, Size);
        // Must come before base.Play: until then Dots is empty and Herbs is null. It must also run
        // only once for a tart, since each call adds another crust and another set of dots.
        tart.LeaveTin();
        await base.Play();
    }
}

/// <summary>The ladle goes into the pot and over the tart, twice.</summary>
public sealed class TarteDecoCustard(TarteCake tart) : RecipeStep("_cream_put")
{
    const int Times = 2;
    const string Art = TarteCake.Art;
    static readonly Vector2 aside = new(10, 0), surface = new(0, 2.05f);
    readonly Node pot = new Node("pot", 4.1f, -3.4f).Sized(0.86f).Hidden(), custard = new("custard"), body = new Node("ladle", 3.6f, 0.6f).Hidden();
    readonly Sprite picture = new(Art + "ladle:empty");
    readonly Tool ladle = new() { Sound = ToolSounds.Of("tarte_8_ladle"), ShowsWay = true, StaysWhereDropped = true, HeldSize = 1.06f };
    readonly Pouring pouring = new() { Lip = new(-0.78f, 0.28f), Tilt = 70, Height = 0.9f, Width = 0.5f, Color = Color.FromHex("#FFE07A"), Sound = "tarte_8_ladle_cream_pour" };

    protected override void OnCreate()
    {
        custard.Add(new Sprite(Art + "pot#custard"));
        // The custard goes between the back and the front of the pot, so that it can sink behind
        // the front wall.
        pot.Add(new Node("back") { new Sprite(Art + "pot#back") }, custard, new Node("front") { new Sprite(Art + "pot#front") });
        body.Add(ladle, pouring, new Capsule(new(0.5f, 2.3f), new(0, 0), 0.8f), new SortGroup { Order = Shelf.Held }, picture);
        Add(pot);
        Add(body);
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_bakery_88");
        pot.Active = true;
        pot.SlideIn(aside);
        await ladle.Come(aside);
        // Each round is a drag to the pot, a dip that runs by itself, a drag to the tart and a
        // pouring. The order matters, as Dip fills the ladle's picture and the end of the pouring
        // empties it.
        for (int i = 0; i < Times; i++)
        {
            await Bring(pot, new Box(3.6f, 2.6f) { Offset = new(0, 1.8f) }, patience: 0.15f);
            await Dip(i);
            ladle.IsReady = true;
            // A finger that is still down after the dip takes the ladle again at once, without
            // having to let go first.
            if (Pointer.IsDown) ladle.TakeHere(body.WorldPosition - ladle.Input.touchCollider!.Center);
            await Bring(tart.Node, new Circle(1.9f), patience: 0.3f);
            // The first ladle brings the share from 0 to 0.5, the second from 0.5 to 1. The tart
            // scales its custard by the root of it, so half the custard shows at about 0.71 of the
            // full width and covers half the area.
            await pouring.Into(tart.Node, tart.Node.WorldPosition, share => tart.Pour((i + share) / Times));
            picture.Picture = Art + "ladle:empty";
            // After the last pouring it does not go back to its place, because it leaves the table
            // below.
            if (i < Times - 1) await ladle.ReturnToPosition();
        }
        pot.SlideOut(aside, 0.6f);
        Effects.Play(Effects.Sparkle(rim: new(4, 4)), tart.Node.WorldPosition);
        await ladle.Leave(aside);
    }

    /// <summary>Waits until it is held over something.</summary>
    async Flow Bring(Node where, Shape area, float patience)
    {
        // The target lives only for this one wait. It is destroyed after the landing, so the pot
        // no longer catches the ladle when it is to go to the tart. With TakesHeldAfter, holding
        // the ladle there for the given patience is enough.
        var target = new Node("target") { new DropTarget { Reach = 0.3f, Snaps = false, TakesHeldAfter = patience, Spot = area.Offset }, area };
        where.Add(target);
        await ladle.UntilLanded();
        target.Destroy();
    }

    /// <summary>
    /// The ladle goes to a point above the surface, 0.5 down into the custard and 1.2 up, so it
    /// ends 0.7 higher than where it arrived. Each dip lowers the custard by 0.12, and the last one
    /// also fades it to show that the pot is nearly used up.
    /// </summary>
    async Flow Dip(int time)
    {
        await body.MoveToWorld(pot.ToWorld(surface + new Vector2(0, 0.5f)), 0.25f);
        Sounds.Play("tarte_8_ladle_cream");
        await body.MoveBy(0, -0.5f, 0.2f);
        picture.Picture = Art + "ladle:full";
        custard.MoveBy(0, -0.12f, 0.3f);
        if (time == Times - 1) custard.FadeTo(0.4f, 0.3f);
        pot.Squash(0.05f);
        await body.MoveBy(0, 1.2f, 0.3f).Ease(OutBack);
    }
}

/// <summary>A dot of meringue on each spot.</summary>
public sealed class TarteDecoMeringue(TarteCake tart) : RecipeStep("_meringue")
{
    const float Ghost = 0.4f;
    static readonly Vector2 aside = new(10, 0);
    readonly Tool bag = new() { Sound = ToolSounds.Of("tarte_9_piping_bag"), ShowsWay = true, HeldSize = 1.06f };
    readonly Node body = new Node("bag", 3.9f, -1.8f).Hidden();
    Node[] ghosts = [];

    protected override void OnCreate()
    {
        body.Add(bag, new Box(2, 3.2f) { Offset = new(0, 1.5f) }, new SortGroup { Order = Shelf.Held }, new Sprite("bakery/recipes/bag"));
        Add(body);
    }

    public override async Flow Play()
    {
        // One ghost for each dot, in the same order, so that index i means the same spot in
        // ghosts, in tart.Dots and in Pipe. This waits for Play because the dots do not exist when
        // the step is built.
        ghosts = [.. tart.Dots.Select(_ => new Node("ghost") { new Sprite(TarteCake.Art + "dot#white") }.Faded(0))];
        foreach (var (dot, ghost) in tart.Dots.Zip(ghosts)) dot.Add(ghost);
        var piping = new SpotTool { Spots = tart.Dots, Do = Pipe, Reach = 0.7f };
        body.Add(piping);
        await bag.Come(aside);
        await piping.UntilFinished();
        await bag.Leave(aside);
    }

    /// <summary>As long as the bag is in the hand, it is seen where meringue is wanted.</summary>
    protected override void OnUpdate() { foreach (var ghost in ghosts) if (!ghost.IsDestroyed) ghost.Alpha += ((bag.IsHeld ? Ghost : 0) - ghost.Alpha) * 0.15f; }

    async Flow Pipe(int i)
    {
        Sounds.Play("tarte_9_piping_bag");
        // The ghost makes way for the real dot, which is added to the same node. That node then
        // pops in to the scale it already had, so its size stays as the tart set it.
        ghosts[i].Destroy();
        tart.Dot(i);
        tart.Dots[i].PopIn(tart.Dots[i].Scale.X, 0.3f);
        body.Squash(0.05f);
        await body.MoveBy(0, 0.45f, 0.3f);
    }
}

/// <summary>The dragon wakes, browns each dot with his breath, and gets one himself.</summary>
public sealed class TarteDecoTorch(TarteCake tart, TarteDragon dragon) : RecipeStep
{
    const float CatchesFire = 0.35f, BrownSeconds = 1;
    static readonly Vector2 maw = new(0, 0.1f), shoulder = new(1.64f, 1.48f);
    readonly Tool torch = new() { Sound = ToolSounds.Of("tarte_10_torch") with { Held = "tarte_10_torch_fire" }, ShowsWay = true, StaysWhereDropped = true, HeldSize = 1.06f };
    readonly Node body = new Node("dragon", 3.2f, -0.6f).Hidden(), fire = new Node("fire", 0, -0.05f).Hidden(), tip = new("tip", -0.5f, -0.95f);
    /// <summary>
    /// The node sits at the shoulder and its picture is shifted back by the same amount. At rest
    /// the two cancel out, and when the node turns, the wing swings about the shoulder and not
    /// about the picture's middle.
    /// </summary>
    readonly Node wing = new("wing", shoulder.X, shoulder.Y) { new Node("picture", -shoulder.X, -shoulder.Y) { new Sprite(TarteCake.Art + "torch#wing") } };
    readonly Sprite picture = new(TarteCake.Art + "torch#body:waits");
    float held;
    bool isFed;

    protected override void OnCreate()
    {
        fire.Add(new Sprite(TarteCake.Art + "fire"));
        // The tip is a child of the fire, so what it reaches depends on the flame being there.
        fire.Add(tip);
        body.Add(torch, new Capsule(new(2, 1.6f), new(0.2f, 0.2f), 0.9f), new SortGroup { Order = Shelf.Held });
        body.Add(fire, new Node("body") { picture }, wing);
        Add(body);
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_bakery_89");
        DabSpot[] spots = [.. tart.Dots.Select(_ => new DabSpot())];
        foreach (var (i, spot) in spots.Index())
        {
            tart.Dots[i].Add(spot, new Circle(0.5f));
            // Each pass of the loop has its own i, so every spot browns its own dot.
            spot.Touched += _ => Brown(i);
        }
        var reach = new Circle(0.45f);
        tip.Add(reach);
        var browning = new Dab { Tip = reach, Spots = spots, WorksWhileStill = true };
        body.Add(browning);
        Sounds.Play("tarte_10_torch_appear");
        await dragon.Wake(body);
        // Wake brings the dragon in, so his place is known only now. It becomes the place to
        // return to before he may be dragged.
        torch.returnPos = body.Position;
        torch.IsReady = true;
        await browning.UntilFinished();
        // He can no longer be picked up, so he stays put while the meringue jumps to his mouth.
        torch.IsReady = false;
        await Seconds(0.3f);
        await Reward();
        Sounds.Play("tarte_10_torch_disappear");
        await dragon.GoBack(body);
    }

    /// <summary>A meringue for his work.</summary>
    async Flow Reward()
    {
        // Keeps his mouth open in OnUpdate although the torch is not at work, until the meringue
        // has arrived.
        isFed = true;
        var sweet = new Node("meringue") { new SortGroup { Order = Shelf.Held + 1 }, new Sprite(TarteCake.Art + "dot#white") };
        Add(sweet);
        sweet.WorldPosition = tart.Node.WorldPosition + new Vector2(0, 1);
        await sweet.PopIn(0.9f, 0.3f);
        await sweet.JumpToWorld(body.ToWorld(maw), 1, 0.6f);
        sweet.Destroy();
        isFed = false;
        Sounds.Play("kitchen_bite");
        Effects.Play(Effects.Hearts(), body.WorldPosition + new Vector2(0.6f, 1.4f));
        await body.Squash(0.12f);
    }

    void Brown(int i)
    {
        Sounds.Play("tarte_10_torch_cream");
        Effects.Play(Effects.Steam(size: 0.6f) with { Duration = 0.6f }, tart.Dots[i].WorldPosition);
        // The brown picture fades in over the white one within a second; a finished tart passes 0
        // instead and shows it at once.
        tart.Brown(i, BrownSeconds);
    }

    /// <summary>It takes a breath before there is fire.</summary>
    protected override void OnUpdate()
    {
        // Time at work adds up, and any break sets it back to 0. Fire comes only after more than
        // 0.35 of unbroken work, so each new start needs a new breath.
        held = torch.IsAtWork ? held + Clock.Step : 0;
        fire.Active = held > CatchesFire;
        picture.Picture = TarteCake.Art + "torch#body:" + (torch.IsAtWork || isFed ? "breathes" : "waits");
        wing.Turn = 16 * MathF.Sin(Clock.Time * (torch.IsAtWork ? 22 : 9));
        // Width and height flicker at different speeds, by up to 6 and 10 percent, so the flame
        // does not simply grow and shrink.
        if (fire.Active) fire.Scale = new(1 + 0.06f * MathF.Sin(Clock.Time * 31), 1 + 0.1f * MathF.Sin(Clock.Time * 23));
    }
}

/// <summary>A fruit, which grows as if by magic.</summary>
public sealed class TarteDecoTopping(TarteCake tart) : ChoiceStep("_deco_fruit", "tart_fruit_coin", tellsLast: true)
{
    protected override string Narration => "narr_bakery_52_tarte";

    /// <summary>
    /// The growing runs on the tart, not on this step. The old fruit pops out before the new one is
    /// recorded and shown, so another pick replaces the fruit.
    /// </summary>
    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(ItemTable.TARTE_DECO_FRUIT, TarteCake.Art + "fruit"), Sound = ToolSounds.OfBar("tarte_11"), StickSound = "tarte_11_sprinkle",
        Places = () => [new BarPlace(tart.Node, new Circle(2))], Put = pick => tart.Run(tart.GrowTopping(pick.Item)),
    };
}

/// <summary>Herbs anywhere on it, fifty at most.</summary>
public sealed class TarteDecoHerb(TarteCake tart) : ChoiceStep("_deco_herb", "tart_herb_coin")
{
    const int Most = 50;

    /// <summary>The hand, and whoever only taps, brings one after the other here, round the fruit.</summary>
    static readonly Vector2[] beside = [new(1.05f, 0.6f), new(-1.1f, 0.4f), new(0.1f, -1.2f)];

    /// <summary>
    /// The lambdas look up tart.Herbs at the moment they are called, since it is still null when
    /// this step is built. IsEnough is always true, so the player may go on without any herb, and
    /// the tart then saves no herb list. At 50 herbs IsFull turns true.
    /// </summary>
    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(ItemTable.TARTE_DECO_DECO, TarteCake.Art + "herb"), Sound = ToolSounds.OfBar("tarte_12"), StickSound = "tarte_12_sprinkle",
        Places = () => beside.Select(spot => tart.Herbs.Place with { Spot = spot }), Put = pick => tart.Herbs.Lay(pick), Invites = beside.Length, IsEnough = () => true, IsFull = () => tart.Herbs.Count == Most,
    };
}

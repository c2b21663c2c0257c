namespace Lumipa.Bakery;

/// <summary>The donuts are fried: they fall into the oil, sink, come up again and turn golden.</summary>
public sealed class DonutOven(DonutPlate plate, DonutCake tray, DonutFryer fryer) : RecipeStage(new DonutOvenFry(plate, tray, fryer), new DonutOvenSpatula(tray, fryer))
{
    public override async Flow Play()
    {
        foreach (var (i, donut) in tray.Data.DonutDataList.Index()) plate.Lay(i, new Node("raw") { new Sprite(Donut.Part("raw", donut.FrameIndex)) });
        await base.Play();
    }

    protected override void OnUpdate() => Sounds.Loop("donut_5_frying", true);
    protected override void OnDisable() => Sounds.Loop("donut_5_frying", false);
}

/// <summary>A pot of hot oil, which is glad about every guest.</summary>
public sealed class DonutFryer : Component
{
    const string Art = Donut.Art + "fryer";
    const float Oil = 3.12f, Apart = 2.35f, Flat = 0.62f, Deep = -0.3f;
    readonly Sprite front = new(Art + "#front:waits") { Order = 1 };
    readonly Node[] donuts = new Node[DonutCake.Count];
    readonly Node oil = new("in the oil", 0, Oil);

    protected override void OnCreate()
    {
        Node.Add(new SortGroup());
        Node.Add(new Node("back") { new Sprite(Art + "#back") }, new Node("oil") { new Sprite(Art + "#oil") }, oil, new Node("front") { front });
    }

    public Vector2 Middle => oil.WorldPosition;
    public IReadOnlyList<Node> Donuts => donuts;

    /// <summary>A raw donut jumps into the oil, sinks, and comes up golden.</summary>
    public async Flow Fry(Node raw, int place, int frame)
    {
        var donut = donuts[place] = new Node($"frying {place}", (place - (DonutCake.Count - 1) / 2f) * Apart, place == 1 ? -0.12f : 0.08f);
        oil.Add(donut);
        var home = donut.Position;
        raw.MoveInto(donut);
        raw.ScaleTo(new Vector2(1, Flat), 0.6f);
        await raw.JumpTo(Vector2.Zero, 1.5f, 0.6f);
        front.Picture = Art + "#front:fries";
        Effects.Play(Effects.Splash(Paint.Yellow, 1.1f), donut.WorldPosition);
        Node.Squash(0.03f);
        var bubbles = new Node("bubbles") { new Particles(Effects.Bubbles(Paint.Cream, 0.7f) with { Spread = new(2, 0.5f), Rate = 14 }) };
        donut.Add(bubbles);
        donut.FadeTo(0.55f, 0.5f);
        await donut.MoveY(home.Y + Deep, 1.2f).Ease(InOutQuad);
        var golden = new Node("golden") { new Sprite(Donut.Part("fried", frame)) }.Faded(0);
        golden.Scale = new(1, Flat);
        donut.Add(golden);
        golden.FadeTo(1, 1);
        donut.FadeTo(1, 0.8f);
        await donut.MoveY(home.Y + 0.05f, 1).Ease(OutBack);
        raw.Destroy();
        golden.Add(new Node("face") { new Sprite(Donut.Art + "donut#face") });
        Effects.Play(Effects.Burst(Paint.Yellow), donut.WorldPosition);
        donut.Bob(0.05f, 0.9f + 0.2f * place);
    }

    /// <summary>Nobody is left in it.</summary>
    public void Rest() => front.Picture = Art + "#front:waits";
}

/// <summary>The plate is carried over the pot and tips.</summary>
public sealed class DonutOvenFry(DonutPlate plate, DonutCake tray, DonutFryer fryer) : RecipeStep
{
    const float Size = 0.47f;
    static readonly Vector2 waiting = new(4.1f, -1.9f), aside = new(10, 0);
    readonly Tool tool = new() { Sound = ToolSounds.Of("donut_5_plate"), ShowsWay = true, HeldSize = 1.06f };

    public override async Flow Play()
    {
        Sounds.Play("narr_bakery_78");
        plate.Node.MoveInto(Node, waiting, Size);
        plate.Node.Add(new Box(8.2f, 3.4f), tool);
        var over = new Node("over the oil") { new DropTarget { ByFinger = true, Reach = 0.4f, Snaps = false, TakesHeldAfter = 0.5f }, new Box(7, 3.4f) };
        Add(over);
        over.WorldPosition = fryer.Middle + new Vector2(0, 0.6f);
        await tool.Come(aside);
        await tool.UntilLanded();
        over.Destroy();
        await plate.Node.MoveToWorld(fryer.Middle + new Vector2(1.3f, 2.1f), 0.5f).Ease(InOutQuad);
        await plate.Node.TurnTo(24, 0.3f);
        Sounds.Play("donut_5_fry");
        Flow[] frying = [.. tray.Data.DonutDataList.Select((donut, i) => Run(Drop(i, donut.FrameIndex)))];
        await Seconds(0.5f);
        plate.Node.TurnTo(0, 0.3f);
        Run(tool.Leave(aside));
        await All(frying);
        await Seconds(0.3f);
    }

    async Flow Drop(int i, int frame)
    {
        await Seconds(0.15f * i);
        await fryer.Fry(plate.Spots[i].Children[0], i, frame);
    }
}

/// <summary>The spatula lifts them out, in any order; so they lie on the tray.</summary>
public sealed class DonutOvenSpatula(DonutCake tray, DonutFryer fryer) : RecipeStep("_frying")
{
    const float TraySize = 0.56f;
    static readonly Vector2 aside = new(10, 0), place = new(4.25f, -2.4f), onBlade = new(0, 0.2f);
    readonly Tool spatula = new() { Sound = ToolSounds.Of("donut_6_spatula"), ShowsWay = true, HeldSize = 1.06f };
    readonly Node body = new Node("spatula", 4.4f, 0.2f).Hidden();
    readonly List<DonutData> lifted = [];
    int landed;

    protected override void OnCreate()
    {
        body.Add(spatula, new Capsule(new(0.7f, 2.8f), new(-0.1f, 0), 0.9f), new SortGroup { Order = Shelf.Held }, new Sprite(Donut.Art + "spatula"));
        Add(body);
    }

    public override async Flow Play()
    {
        tray.Node.MoveInto(Node.Parent!, place, TraySize);
        tray.Node.Active = true;
        tray.Node.SlideIn(aside);
        var lifting = new SpotTool { Spots = fryer.Donuts, Do = Lift, Reach = 0.9f };
        body.Add(lifting);
        await spatula.Come(aside);
        await lifting.UntilFinished();
        Run(spatula.Leave(aside));
        await Until(() => landed == DonutCake.Count);
        fryer.Rest();
        tray.Data.DonutDataList = [.. lifted];
        Sounds.Play("donut_6_particle");
        Effects.Play(Effects.Sparkle(rim: new(4, 2)), tray.Node.WorldPosition);
        await Seconds(0.8f);
    }

    async Flow Lift(int i)
    {
        var donut = fryer.Donuts[i];
        Sounds.Play("donut_6_spatula");
        lifted.Add(tray.Data.DonutDataList[i]);
        donut.KillTweens();
        donut.MoveInto(body);
        donut.MoveTo(onBlade, 0.2f);
        await body.MoveBy(0, 0.9f, 0.35f).Ease(OutBack);
        Run(Jump(donut, lifted.Count - 1));
    }

    async Flow Jump(Node donut, int to)
    {
        donut.MoveInto(tray.Spot(to));
        donut.ScaleTo(1, 0.6f);
        foreach (var part in donut.Children) part.ScaleTo(1, 0.6f);
        await donut.JumpTo(Vector2.Zero, 1.5f, 0.7f);
        donut.Destroy();
        tray.Donuts[to].SetShape(lifted[to]);
        tray.Donuts[to].Node.HopForJoy();
        landed++;
    }
}

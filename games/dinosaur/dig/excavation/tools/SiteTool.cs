namespace Lumipa.Dinosaur;

/// <summary>With what the stones of a place are made ready for the pickaxe.</summary>
public abstract class SiteTool : Component
{
    static readonly Vector2 away = new(9, 0), waits = new(4.3f, -2.7f);

    public required Excavation Dig { get; init; }

    /// <summary>Over when it has done its work and left.</summary>
    public abstract Flow Use();

    /// <summary>Puts it into the picture, works with it until all is done, and takes it away.</summary>
    /// <param name="held">What is seen of it, around the hand.</param>
    protected async Flow Work(string line, string sounds, Work work, Node held)
    {
        var tool = new Tool { Sound = ToolSounds.Of(sounds), StaysWhereDropped = true, ShowsWay = true };
        var node = new Node("tool", waits.X, waits.Y) { tool, work, new Circle(0.9f) };
        node.Add(held);
        Node.Add(node.Hidden());
        Sounds.Play(line);
        await tool.Come(away);
        await work.UntilFinished();
        Run(Dig.Crew.Feel("clap", "joy_2"));
        await tool.Leave(away);
    }

    /// <summary>Air out of a blower, over each of these places until it has had enough.</summary>
    protected static Rub Blow(IReadOnlyList<RubSpot> spots, string noise, Emitter air) => new()
    {
        Spots = spots, WorksWhileStill = true, ComesAnywhere = true, Tip = new Circle(1.15f) { Offset = new(-0.95f, 0.75f) }, Noise = noise,
        Splash = new Node("wind", -0.85f, 0.62f) { new Particles(air with { Rate = 34, Angle = (118, 158), Speed = (3, 5), Life = (0.3f, 0.55f), Size = (0.25f, 0.6f), Spin = (-90, 90), Spread = new(0.3f) }) },
    };

    protected static Node Blower(string skin) => new("blower") { new Sprite("dinosaur/dig/excavation/blower:" + skin) { Order = Shelf.Held } };
}

/// <summary>Cold air for stones that glow.</summary>
public sealed class ColdBlower : SiteTool
{
    public override async Flow Use() =>
        await Work("narr_dion_13", "volcano_3_cooler", Blow([.. Dig.Stones.Select(s => s.Heat!)], "volcano_3_cooler", new() { Pictures = ["cast/things/fx/puff", "cast/things/fx/flake"], Colors = [Paint.White.Fade(0.85f), Paint.Sky] }), Blower("cold"));
}

/// <summary>Warm air for the snow on ten stones. Frost lies on the pane at first.</summary>
public sealed class Heater : SiteTool
{
    const int Heaps = 10;
    const float Frosty = 2;
    readonly Node frost = new("frost") { new Sprite("dinosaur/dig/excavation/frost") { Group = Layers.Interface, Order = -2 } };
    readonly List<SnowHeap> heaps = [];

    protected override void OnCreate()
    {
        var stones = Dig.Stones.ToArray();
        Dice.Shuffle(stones);
        foreach (var stone in stones.Take(Heaps))
        {
            var heap = new SnowHeap(stone.Place.IsWide);
            heaps.Add(heap);
            stone.Node.Add(new Node("snow", 0, 0.3f) { heap });
        }
        Node.Add(frost);
    }

    public override async Flow Use()
    {
        frost.Animate().Wait(Frosty).FadeTo(0, 1).OnDone(frost.Destroy);
        await Work("narr_dino_17", "glacier_3_cooler", Blow([.. heaps], "glacier_3_heater", new() { Pictures = ["cast/things/fx/puff"], Colors = [Paint.Yellow.Fade(0.6f), Paint.Orange.Fade(0.6f), Paint.White.Fade(0.7f)] }), Blower("warm"));
    }
}

/// <summary>Sinks and shrinks under warm air.</summary>
public sealed class SnowHeap : RubSpot
{
    readonly Node heap = new("heap");

    public SnowHeap(bool isWide)
    {
        Seconds = 0.7f;
        heap.Add(new Sprite(new Picture("dinosaur/dig/excavation/snow#" + (isWide ? "wide" : Dice.Pick("a", "b"))).Trimmed()) { Order = 2 });
        Progressed += Melt;
        Finished += Vanish;
    }

    protected override void OnCreate()
    {
        Node.Add(heap);
        Node.Add(new Box(1, 0.9f));
    }

    void Melt(float share)
    {
        Sounds.Play("glacier_3_snow_melt");
        heap.Scale = new(1 + 0.08f * share, 1 - 0.6f * share);
        heap.Position.Y = -0.12f * share;
    }

    void Vanish()
    {
        Effects.Play(Effects.Splash(Paint.Sky, 0.8f) with { Rate = 0, Burst = 10 }, Node.WorldPosition);
        Effects.Play(Effects.Steam(size: 0.7f) with { Burst = 3, Rate = 0 }, Node.WorldPosition);
        heap.ScaleTo(new Vector2(1.2f, 0), 0.2f).OnDone(() => heap.Active = false);
    }
}

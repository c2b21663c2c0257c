namespace Lumipa.Hospital;

/// <summary>Germs look out from behind the lips. A star of light pops them, one after the other, until the glass is full.</summary>
public sealed class GermCare(ToothLamp lamp) : TeethStep(lamp)
{
    const int Enough = 15, AtOnce = 6, Endless = int.MaxValue;

    /// <summary>Where they hold on to the lips, once round the mouth.</summary>
    static readonly Vector2[] holes = [new(-3.9f, 0.3f), new(-1.9f, 0.9f), new(-0.6f, 1.1f), new(0.6f, 1.1f), new(1.9f, 0.9f), new(3.9f, 0.3f),
        new(-3.7f, -1.95f), new(-1.8f, -2.85f), new(-0.6f, -3.05f), new(0.6f, -3.05f), new(1.8f, -2.85f), new(3.7f, -1.95f)];

    readonly List<DabSpot> exposed = [];
    readonly LaserGun laser = new();
    readonly Gauge virusGauge = new() { gaugeMax = Enough, Marker = "hospital/common/germ:green" };
    PopUps virusSpawner = null!;

    protected override void OnCreate()
    {
        virusSpawner = new() { Places = holes, Make = SpawnVirus, AtOnce = AtOnce, InAll = Endless };
        Mouth.Bone("root").Add(new Node("germs") { virusSpawner });
        Node.Add(new Node("gauge", -5.3f, -0.4f) { virusGauge }.Sized(0.8f).Hidden());
        Node.Add(new Node("laser") { laser, new Dab { Tip = new Circle(0.3f), Spots = exposed } }.Hidden());
    }

    Node SpawnVirus(int number)
    {
        var virus = new Virus { Home = virusSpawner, Waits = number < AtOnce ? 0.1f * number : 0 };
        virus.Hit.Touched += _ => AddVirusGauge();
        exposed.Add(virus.Hit);
        return new Node($"germ {number}") { virus };
    }

    void AddVirusGauge()
    {
        if (virusGauge.IsFull) return;
        virusGauge.FillGauge(1);
        Mouth.Do("tickle");
        if (virusGauge.gaugeCount % 5 == 0) Giggle();
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_55");
        Mouth.Mood("nervous");
        Lamp.Live("worry");
        Sounds.Play("tooth_7_virus_appear");
        virusSpawner.Begin();
        await Seconds(1);
        Run(virusGauge.Come());
        using (Run(Murmur("tooth_7_virus")))
        {
            await supportHand.In(laser);
            await Until(() => virusGauge.IsFull);
        }
        Lamp.Live("idle");
        await All(virusSpawner.End(node => node.Need<Virus>().Vanish()), laser.Leave(Away), virusGauge.Leave());
    }
}

/// <summary>Comes out from behind a lip, laughs at everybody, and hides again when nobody has caught it.</summary>
public sealed class Virus : Component
{
    const float Exposed = 1.5f, Hidden = -1.5f;
    static readonly float[] speeds = [2, 3, 5];
    static readonly Vector2 middle = new(0, -0.95f);
    readonly Germ germ = new();
    readonly Node body = new Node("body", 0, Hidden), target;

    public Virus()
    {
        target = new Node("target", Germ.Middle.X, Germ.Middle.Y) { Hit, new Circle(0.5f) }.Hidden();
        Hit.Touched += _ => { StopFlows(); Run(Die()); };
    }

    public required PopUps Home { get; init; }

    /// <summary>Seconds before it shows itself.</summary>
    public float Waits { get; init; }

    /// <summary>It can only be hit while it is out.</summary>
    public DabSpot Hit { get; } = new();

    protected override void OnCreate()
    {
        body.Add(germ);
        body.Add(target);
        Node.Add(body);
    }

    protected override void OnStart()
    {
        var inward = middle - Position;
        Node.Turn = MathF.Atan2(-inward.X, inward.Y) * 180 / MathF.PI;
        Run(Live());
    }

    async Flow Live()
    {
        await Seconds(Waits);
        await body.MoveY(0, -Hidden / Dice.Pick(speeds)).Ease(OutBack);
        target.Active = true;
        await Seconds(Exposed);
        target.Active = false;
        Sounds.Play(Dice.Pick("tooth_7_virus_hide_01", "tooth_7_virus_hide_02"));
        await body.MoveY(Hidden, -Hidden / Dice.Pick(speeds)).Ease(InBack);
        Home.Leave(Node);
        Node.Destroy();
    }

    async Flow Die()
    {
        Home.Leave(Node);
        target.Active = false;
        await germ.Pop("tooth_7_virus_die");
        Node.Destroy();
    }

    /// <summary>The glass is full: the others go with it, without a sound of their own.</summary>
    public async Flow Vanish()
    {
        StopFlows();
        target.Active = false;
        await germ.Pop();
        Node.Destroy();
    }
}

public sealed class LaserGun() : TeethTool("laser", "tooth_7_laser");

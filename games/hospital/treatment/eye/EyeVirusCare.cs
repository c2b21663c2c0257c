namespace Lumipa.Hospital;

/// <summary>Germs stroll about on the eye. A ring of light at the end of a beam catches them, until the glass is full.</summary>
public sealed class EyeVirusCare : EyeStep
{
    const int Enough = 15;
    static readonly Vector2[] spawnPoints = [new(-3.4f, -0.2f), new(-2.4f, 1), new(-2.3f, -1.3f), new(-1.1f, 0.2f), new(-0.9f, 1.8f), new(-0.6f, -2), new(0.9f, 1.7f), new(1.1f, -0.2f), new(1.5f, -1.7f), new(2.6f, 0.9f), new(3.4f, -0.3f)];
    readonly EyeLaserPointer laserPointer = new();
    readonly Gauge virusGauge = new() { gaugeMax = Enough, Marker = "hospital/common/germ:green" };
    readonly List<DabSpot> exposed = [];
    readonly PopUps virusSpawner;

    public EyeVirusCare() => virusSpawner = new() { Places = spawnPoints, Make = SpawnVirus, AtOnce = 5, InAll = int.MaxValue };

    protected override void OnCreate()
    {
        Patient.Bone("eye").Add(new Node("germs") { virusSpawner });
        Node.Add(new Node("gauge", -5.5f, -0.4f) { virusGauge }.Sized(0.8f).Hidden());
        Node.Add(new Node("pointer") { laserPointer, new Circle(0.9f), new Dab { Tip = new Circle(0.3f), Spots = exposed }, new Sprite(Art + "aim") }.Hidden());
        Node.Add(new Node("laser") { new EyeLaser(laserPointer) });
    }

    Node SpawnVirus(int number)
    {
        var virus = new EyeVirus { Home = virusSpawner, Waits = number < virusSpawner.AtOnce ? 0.1f * number : 0 };
        virus.Hit.Touched += _ => { if (!virusGauge.IsFull) virusGauge.FillGauge(1); Look("tickle", layer: 1); };
        exposed.Add(virus.Hit);
        return new Node($"germ {number}") { virus };
    }

    public override async Flow Play()
    {
        Look("wide");
        Sounds.Play("eye_6_virus_appear");
        virusSpawner.Begin();
        await Seconds(1);
        Sounds.Play("narr_vet_55_eye");
        Run(virusGauge.Come());
        using (Run(Murmur("eye_6_virus_laugh")))
        {
            await supportHand.In(laserPointer);
            await Until(() => virusGauge.IsFull);
        }
        Aids.Praise("eye_6_particle", Vector2.Zero);
        Meow("eye_6_{0}_relax");
        Look("happy", loop: true);
        await All(virusSpawner.End(node => node.Need<EyeVirus>().Vanish()), laserPointer.Leave(new(0, -8)), virusGauge.Leave());
    }
}

/// <summary>Rests for a second, then strolls on to a free place; it looks round at whoever hunts it.</summary>
public sealed class EyeVirus : Component
{
    const float Speed = 3, Size = 0.85f;
    readonly Germ germ = new();

    public EyeVirus() => Hit.Touched += _ => { StopFlows(); Run(Die()); };

    public required PopUps Home { get; init; }
    public float Waits { get; init; }
    public DabSpot Hit { get; } = new();

    protected override void OnCreate()
    {
        Node.Scale = Vector2.Zero;
        Node.Add(germ);
        Node.Add(new Node("target", Germ.Middle.X, Germ.Middle.Y) { Hit, new Circle(0.4f) });
    }

    protected override void OnStart() => Run(Live());

    async Flow Live()
    {
        await Seconds(Waits);
        await Node.PopIn(Size, 0.3f);
        while (true)
        {
            await Seconds(1);
            var next = Home.Change(Node);
            await Node.MoveTo(next, Math.Max(0.2f, Vector2.Distance(Position, next) / Speed)).Ease(InOutQuad);
        }
    }

    async Flow Die()
    {
        Node.KillTweens();
        Home.Leave(Node);
        await germ.Pop("eye_6_virus_die");
        Node.Destroy();
    }

    /// <summary>The glass is full: it goes, too.</summary>
    public async Flow Vanish()
    {
        StopFlows();
        Node.KillTweens();
        await germ.Pop();
    }
}

/// <summary>The ring that the child holds.</summary>
public sealed class EyeLaserPointer : GrabObjectBase
{
    public EyeLaserPointer() : base(stays: true, held: "eye_6_target_drag") => Sound = Sound with { Guide = "eye_5_medicine_guide" };
}

/// <summary>A beam from above the screen to the ring, wherever that is.</summary>
public sealed class EyeLaser(EyeLaserPointer laserPointer) : Component
{
    readonly Node source = new Node("source") { new Anchor(Edge.Top, 0, 0.3f) }, beam = new Node("beam").Hidden();

    protected override void OnCreate()
    {
        Node.Add(source);
        beam.Add(new DrawBezier(0.3f, Paint.Yellow.Fade(0.35f), source, laserPointer.Node) { Sag = 0 });
        beam.Add(new DrawBezier(0.1f, Paint.White.Fade(0.9f), source, laserPointer.Node) { Sag = 0 });
        Node.Add(beam);
    }

    protected override void OnUpdate() => beam.Active = laserPointer.IsOn && laserPointer.IsHeld;
}

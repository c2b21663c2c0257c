namespace Lumipa.Hospital;

/// <summary>Germs stroll about on the eye. A ring of light at the end of a beam catches them, until the glass is full.</summary>
public sealed class EyeVirusCare : EyeStep
{
    static readonly Vector2[] spawnPoints =
    [
        new(-3.4f, -0.2f), new(-2.4f, 1), new(-2.3f, -1.3f), new(-1.1f, 0.2f), new(-0.9f, 1.8f), new(-0.6f, -2), new(0.9f, 1.7f), new(1.1f, -0.2f),
        new(1.5f, -1.7f), new(2.6f, 0.9f), new(3.4f, -0.3f),
    ];
    readonly EyeLaserPointer laserPointer = new();
    readonly List<DabSpot> exposed = [];
    readonly GermHunt hunt;

    public EyeVirusCare()
    {
        hunt = new(enough: 15, spawnPoints, SpawnVirus, atOnce: 5) { Murmur = "eye_6_virus_laugh" };
        hunt.Caught += _ => Look("tickle", layer: 1);
    }

    protected override void OnCreate()
    {
        Patient.Bone("eye").Add(new Node("germs") { hunt.Germs });
        Node.Add(hunt);
        Node.Add(new Node("pointer") { laserPointer, new Circle(0.9f), new Dab { Tip = new Circle(0.3f), Spots = exposed }, new Sprite(Art + "aim") }.Hidden());
        Node.Add(new Node("laser") { new EyeLaser(laserPointer) });
    }

    EyeVirus SpawnVirus()
    {
        var virus = new EyeVirus();
        exposed.Add(virus.Hit);
        return virus;
    }

    public override async Flow Play()
    {
        Look("wide");
        Sounds.Play("eye_6_virus_appear");
        hunt.Germs.Begin();
        await Seconds(1);
        Sounds.Play("narr_vet_55_eye");
        Run(supportHand.In(laserPointer));
        await hunt.UntilFull();
        Aids.Praise("eye_6_particle", Vector2.Zero);
        Voice("eye_6_{0}_relax");
        Look("happy", loop: true);
        await All(hunt.End(), laserPointer.Leave(new(0, -8)));
    }
}

/// <summary>Rests for a second, then strolls on to a free place; it looks round at whoever hunts it.</summary>
public sealed class EyeVirus : HuntedGerm
{
    const float Speed = 3, Size = 0.85f;

    public EyeVirus() : base("eye_6_virus_die") => Hit.Touched += _ => BeCaught();

    public DabSpot Hit { get; } = new();

    protected override void OnCreate()
    {
        Node.Scale = Vector2.Zero;
        Node.Add(Germ);
        Node.Add(new Node("target", Germ.Middle.X, Germ.Middle.Y) { Hit, new Circle(0.4f) });
    }

    protected override async Flow Live()
    {
        await Node.PopIn(Size, 0.3f);
        while (true)
        {
            await Seconds(1);
            var next = Home.Change(Node);
            await Node.MoveTo(next, Math.Max(0.2f, Vector2.Distance(Position, next) / Speed)).Ease(InOutQuad);
        }
    }
}

/// <summary>The ring that the child holds.</summary>
public sealed class EyeLaserPointer : HospitalTool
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
        beam.Add(new Cable(0.3f, Paint.Yellow.Fade(0.35f), source, laserPointer.Node) { Sag = 0 });
        beam.Add(new Cable(0.1f, Paint.White.Fade(0.9f), source, laserPointer.Node) { Sag = 0 });
        Node.Add(beam);
    }

    protected override void OnUpdate() => beam.Active = laserPointer.IsOn && laserPointer.IsAtWork;
}

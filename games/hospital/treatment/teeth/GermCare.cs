namespace Lumipa.Hospital;

/// <summary>Germs look out from behind the lips. A star of light pops them, one after the other, until the glass is full.</summary>
public sealed class GermCare : TeethStep
{
    /// <summary>Where they hold on to the lips, once round the mouth.</summary>
    static readonly Vector2[] holes = [new(-3.9f, 0.3f), new(-1.9f, 0.9f), new(-0.6f, 1.1f), new(0.6f, 1.1f), new(1.9f, 0.9f), new(3.9f, 0.3f),
        new(-3.7f, -1.95f), new(-1.8f, -2.85f), new(-0.6f, -3.05f), new(0.6f, -3.05f), new(1.8f, -2.85f), new(3.7f, -1.95f)];

    readonly List<DabSpot> exposed = [];
    readonly LaserGun laser = new();
    readonly GermHunt hunt;

    public GermCare(ToothLamp lamp) : base(lamp)
    {
        hunt = new(enough: 10, holes, SpawnVirus, atOnce: 6) { Murmur = "tooth_7_virus" };
        hunt.Caught += Tickle;
    }

    protected override void OnCreate()
    {
        Mouth.Bone("root").Add(new Node("germs") { hunt.Germs });
        Node.Add(hunt);
        Node.Add(new Node("laser") { laser, new Dab { Tip = new Circle(0.3f), Spots = exposed } }.Hidden());
    }

    Virus SpawnVirus()
    {
        var virus = new Virus();
        exposed.Add(virus.Hit);
        return virus;
    }

    void Tickle(int caught)
    {
        Mouth.Do("tickle");
        if (caught % 5 == 0) Giggle();
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_55");
        Mouth.Mood("nervous");
        Lamp.Live("worry");
        Sounds.Play("tooth_7_virus_appear");
        hunt.Germs.Begin();
        await Seconds(1);
        Run(supportHand.In(laser));
        await hunt.UntilFull();
        Lamp.Live("idle");
        await All(hunt.End(), laser.Leave(Away));
    }
}

/// <summary>Comes out from behind a lip, laughs at everybody, and hides again when nobody has caught it.</summary>
public sealed class Virus : HuntedGerm
{
    const float Exposed = 1.5f, Hidden = -1.5f;
    static readonly float[] speeds = [2, 3, 5];
    static readonly Vector2 middle = new(0, -0.95f);
    readonly Node body = new Node("body", 0, Hidden), target;

    public Virus() : base("tooth_7_virus_die")
    {
        target = new Node("target", Germ.Middle.X, Germ.Middle.Y) { Hit, new Circle(0.5f) }.Hidden();
        Hit.Touched += _ => BeCaught();
    }

    /// <summary>It can only be hit while it is out.</summary>
    public DabSpot Hit { get; } = new();

    protected override void OnCreate()
    {
        body.Add(Germ);
        body.Add(target);
        Node.Add(body);
        var inward = middle - Position;
        Node.Turn = inward.Angle() - 90;      // hidden behind its lip from the beginning
    }

    protected override async Flow Live()
    {
        await body.MoveY(0, -Hidden / Dice.Pick(speeds)).Ease(OutBack);
        target.Active = true;
        await Seconds(Exposed);
        target.Active = false;
        Sounds.Play(Dice.Pick("tooth_7_virus_hide_01", "tooth_7_virus_hide_02"));
        await body.MoveY(Hidden, -Hidden / Dice.Pick(speeds)).Ease(InBack);
        Go();
    }
}

public sealed class LaserGun() : TeethTool("laser", "tooth_7_laser");

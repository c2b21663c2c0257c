namespace Lumipa.Hospital;

/// <summary>Two places on the gums are sore. Up close each is dabbed with gel until it is well.</summary>
public sealed class GumCare(ToothLamp lamp) : TeethStep(lamp)
{
    const int Sores = 2;
    static readonly Vector2 inBottle = new(0.2f, 1);
    readonly InfectionSwab swab = new();
    readonly InfectionBottle bottle = new();
    readonly Infection[] infections = [.. Enumerable.Range(1, Sores).Select(i => new Infection(i))];
    readonly List<DabSpot> spots = [];

    protected override void OnCreate()
    {
        foreach (var infection in infections)
        {
            Mouth.Bone($"sore_{infection.Number}").Add(infection.Mark);
            Node.Add(new Node($"infection {infection.Number}") { infection });
        }
        Node.Add(new Node("bottle", 0, -0.5f) { bottle }.Hidden());
        Node.Add(new Node("swab", inBottle.X, inBottle.Y)
        {
            swab, new Dab { Tip = new Circle(0.35f), Spots = spots, WorksWhileStill = true }, new Box(1.6f, 1.6f) { Offset = new(-0.5f, -0.5f) },
            new Sprite("hospital/common/tools/swab"),
        }.Hidden());
    }

    public override async Flow Play()
    {
        Mouth.SetSores();
        Mouth.Mood("nervous");
        Lamp.Live("worry");
        foreach (var infection in infections)
        {
            await infection.Open();
            spots.Clear();
            spots.AddRange(infection.Gels);
            swab.returnPos = inBottle;
            await supportHand.In(swab, bottle);
            await Until(() => infection.Gels.All(g => g.IsFinished));
            Aids.Praise("tooth_6_particle", Vector2.Zero);
            Mouth.Heal(infection.Number);
            await Seconds(0.6f);
            await All(swab.Leave(Away), infection.Close());
            Giggle();
        }
        Mouth.Mood("enjoy");
        Lamp.Live("idle");
    }
}

/// <summary>A sore place: it throbs, and opens up close.</summary>
public sealed class Infection(int number) : Component
{
    static readonly (Vector2 Place, float Size)[] above = [(new(-2.1f, 0.6f), 2), (new(0.2f, 1.1f), 1.7f), (new(2.3f, 0.55f), 2)],
        below = [(new(-1.2f, -1.1f), 2.1f), (new(1.1f, -0.6f), 2.1f), (new(2.9f, -1.2f), 1.5f)];
    readonly CloseUp infectionPopup = Aids.CloseUpOf("hospital/treatment/teeth/gum:" + (number == 1 ? "upper" : "lower"), HospitalData.Instance.Visit);

    public int Number => number;
    public Node Mark { get; } = new Node("mark") { new Sprite("hospital/common/tools/sore") }.Sized(1.3f).Hidden();
    public IReadOnlyList<HurtGel> Gels { get; } = [.. above.Select(_ => new HurtGel("tooth_6_swap_wound_01", "tooth_6_swap_wound_02"))];

    protected override void OnCreate()
    {
        foreach (var (gel, (place, size)) in Gels.Zip(number == 1 ? above : below))
        {
            infectionPopup.Inside.Add(new Node("sore", place.X, place.Y) { gel }.Sized(size));
            gel.Touched += _ => Sounds.Play("tooth_6_swap");
        }
        Node.Add(new Node("popup") { infectionPopup });
    }

    /// <summary>It throbs where it hurts; then the place is seen up close.</summary>
    public async Flow Open()
    {
        Mark.Active = true;
        Sounds.Play("tooth_6_mark");
        await Mark.PulseTwice();
        await Seconds(0.6f);
        Mark.Active = false;
        await infectionPopup.Come();
    }

    public async Flow Close() => await infectionPopup.Leave();
}

public sealed class InfectionSwab() : HospitalTool(stays: true);

public sealed class InfectionBottle : GelBottle;

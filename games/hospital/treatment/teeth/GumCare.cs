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
        Node.Add(new Node("swab", inBottle.X, inBottle.Y) { swab, new Dab { Tip = new Circle(0.35f), Spots = spots }, new Box(1.6f, 1.6f) { Offset = new(-0.5f, -0.5f) }, new Sprite("hospital/common/swab") }.Hidden());
    }

    public override async Flow Play()
    {
        Mouth.SetSores(true);
        Mouth.Mood("nervous");
        Lamp.Live("worry");
        foreach (var infection in infections)
        {
            await infection.CStartInfection();
            spots.Clear();
            spots.AddRange(infection.Gels);
            swab.returnPos = inBottle;
            await supportHand.In(swab, bottle);
            await Until(() => infection.Gels.All(g => g.IsFinished));
            Aids.Praise("tooth_6_particle", Vector2.Zero);
            await swab.ObjectOut(Away);
            Mouth.Heal(infection.Number);
            await infection.EndInfection();
            Giggle();
        }
        Mouth.Mood("enjoy");
        Lamp.Live("idle");
    }
}

/// <summary>A sore place: a mark warns of it, and it opens up close.</summary>
public sealed class Infection(int number) : Component
{
    static readonly Vector2[] places = [new(-2.1f, 0.55f), new(0.1f, 0.95f), new(2.2f, 0.5f)];
    readonly IngamePopUp infectionPopup = Aids.CloseUp("hospital/treatment/teeth/gum");

    public int Number => number;
    public Node Mark { get; } = new Node("mark", 0, 0.5f) { new Sprite("cast/things/exclamation") }.Hidden();
    public IReadOnlyList<HurtGel> Gels { get; } = [.. places.Select(_ => new HurtGel("tooth_6_swap_wound_01", "tooth_6_swap_wound_02"))];

    protected override void OnCreate()
    {
        foreach (var (i, gel) in Gels.Index()) infectionPopup.Inside.Add(new Node($"sore {i}", places[i].X, places[i].Y) { gel }.Sized(1.5f));
        Node.Add(new Node("popup") { infectionPopup });
    }

    /// <summary>The mark shows where it hurts; then the place is seen up close.</summary>
    public async Flow CStartInfection()
    {
        Mark.Active = true;
        Sounds.Play("tooth_6_mark");
        await Mark.PulseTwice();
        await Seconds(0.6f);
        Mark.Active = false;
        await infectionPopup.PopUp();
    }

    public async Flow EndInfection() => await infectionPopup.PopOut();
}

public sealed class InfectionBottle : LinkObjectBase
{
    protected override void OnCreate() => Node.Add(new Sprite("hospital/common/gel_bottle"));
}

public sealed class InfectionSwab : GrabObjectBase
{
    public InfectionSwab() => (Sound, StaysWhereDropped) = (ToolSounds.Of("tool"), true);
}

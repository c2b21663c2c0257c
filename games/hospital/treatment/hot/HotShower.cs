namespace Lumipa.Hospital;

/// <summary>A shower fills the tub, and the lizard is delighted with it.</summary>
public sealed class HotShower(ThermoGauge thermoGauge, HotBath bath) : HotStep
{
    const float Cooler = 0.585f, Base = -2.36f;
    static readonly Vector2 above = new(0, 4), rests = new(4, 1.7f);
    readonly ShowerHead shower = new();
    readonly Node head = new Node("shower", rests.X, rests.Y), hose = new Node("hose").Hidden(), outside = new Node("outside") { new Anchor(Edge.TopRight, -1.4f, 0.6f) };
    Rub showering = null!;

    protected override void OnCreate()
    {
        Room.Node.Position = -BesideGauge;
        Room.Node.Add(new Node("bath", 0, Base) { bath });
        showering = new() { Tip = new Box(1, 3) { Offset = new(0, -3.2f) }, Spots = [bath.Filling], WorksWhileStill = true, RunsOn = 0.5f, Noise = "hot_4_shower", Splash = new Node("spray", 0, -0.1f) { new Particles(Effects.Drops(size: 1.3f) with { Rate = 90, Spread = new(1.7f, 0.1f), Life = (0.6f, 0.85f) }) } };
        var end = new Node("end", 0, 1.5f);
        foreach (var part in new Component[] { shower, showering, new Box(2.2f, 1.9f) { Offset = new(0, 0.7f) }, new Sprite(Art + "shower") }) head.Add(part);
        head.Add(end);
        hose.Add(new DrawBezier(0.2f, Paint.Steel, end, outside) { Sag = -0.3f });
        Node.Add(outside);
        Node.Add(hose);
        Node.Add(head.Hidden());
    }

    public override async Flow Play()
    {
        bath.Seat(Patient.Node);
        Patient.Play("hot", loop: true);
        Sounds.Play("hot_4_lizard_hot");
        await Seconds(1);
        Sounds.Play("narr_vet_40");
        Sounds.Play("hot_4_shower_appear");
        hose.Active = true;
        await shower.Come(above);
        using (Run(Bathe())) await showering.UntilFinished();
        Sounds.Play("hot_4_temperature_down");
        bath.Invite();
        Patient.Slot("ill").Look = "none";
        Patient.Play("happy", loop: true);
        await All(thermoGauge.GaugeTo(Cooler, 1), shower.Leave(above));
        hose.Active = false;
        await Seconds(1);
    }

    /// <summary>It stretches out its arms for the water, and fans itself again when that goes away.</summary>
    async Flow Bathe()
    {
        while (true)
        {
            await Until(() => showering.Working is not null);
            Sounds.Play("hot_4_lizard_shower");
            Patient.Play("happy", loop: true);
            await Until(() => showering.Working is null);
            Patient.Play("hot", loop: true);
        }
    }
}

public sealed class ShowerHead : GrabObjectBase
{
    public ShowerHead() => ShowsWay = true;
}

namespace Lumipa.Hospital;

/// <summary>A shower fills the tub, and the lizard is delighted with it.</summary>
public sealed class HotShower(ThermoGauge thermoGauge, HotBath bath) : HotStep
{
    const float Cooler = 0.585f, Base = -2.36f, Wider = 1.08f;
    readonly Shower shower = new();
    Rub showering = null!;

    protected override void OnCreate()
    {
        Room.Node.Scale = new(Wider);
        Room.Node.Position = -BesideGauge * Wider;
        Room.Node.Add(new Node("bath", 0, Base) { bath });
        showering = new() { Tip = shower.Rain, Spots = [bath.Filling], WorksWhileStill = true, RunsOn = 0.5f, Noise = "hot_4_shower", Splash = shower.Drops };
        Node.Add(new Node("hose") { new Hose(shower, shower.Handle, Paint.Steel) { End = new(Edge.TopRight, -1.4f, 0.6f), Sag = -0.3f } });
        Node.Add(new Node("shower", 4, 1.7f) { shower, showering, new Box(2.2f, 1.9f) { Offset = new(0, 0.7f) } }.Hidden());
    }

    public override async Flow Play()
    {
        bath.Seat(Patient.Node);
        Patient.Play("hot", loop: true);
        Sounds.Play("hot_4_lizard_hot");
        await Seconds(1);
        Sounds.Play("narr_vet_40");
        Sounds.Play("hot_4_shower_appear");
        await shower.Come(Shower.Above);
        using (Run(Bathe())) await showering.UntilFinished();
        Sounds.Play("hot_4_temperature_down");
        bath.Invite();
        Patient.Slot("ill").Look = "none";
        Patient.Play("happy", loop: true);
        await All(thermoGauge.GaugeTo(Cooler, 1), shower.Leave(Shower.Above));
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

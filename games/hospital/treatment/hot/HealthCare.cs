namespace Lumipa.Hospital;

/// <summary>Is the fever gone? The same thermometer says so, and everybody cheers.</summary>
public sealed class HealthCare(ThermoGauge thermoGauge) : HotStep
{
    const float Before = 0.26f, Healthy = 0.42f;
    readonly Puppet nuva = new("nuva") { Skin = "doctor", Height = 4 };
    readonly Node friend = new Node("nuva", 3.5f, -3.2f).Hidden();
    TemperatureTaking taking = null!;

    protected override void OnCreate()
    {
        taking = new(Room, thermoGauge) { GuideSound = "hot_1_temperature_guide", MeasureSound = "hot_1_temperature" };
        friend.Add(nuva);
        Node.Add(friend);
        Node.Add(new Node("temperature") { taking });
    }

    public override async Flow Play()
    {
        Patient.Play("breathe", loop: true);
        Room.Zoom(Near, Head);
        Run(thermoGauge.GaugeTo(Before, 0));
        Run(thermoGauge.Come());
        Sounds.Play("narr_vet_56_hot_02");
        await taking.Measure(Healthy, isHealthy: true);
        Sounds.Play("hot_7_nuva_praise");
        Run(thermoGauge.Leave());
        await Room.Zoom(1);
        friend.Active = true;
        nuva.Play("clap", loop: true);
        friend.SlideIn(new(5, 0), 0.6f);
        Sounds.Play("hot_7_particle");
        Sounds.Play("hot_7_lizard_joy");
        Patient.Play("happy", loop: true);
        Effects.Celebrate();
        await Seconds(2);
    }
}

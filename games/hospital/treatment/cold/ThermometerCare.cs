namespace Lumipa.Hospital;

/// <summary>How hot is the dog? The large thermometer shows what the small one feels.</summary>
public sealed class ThermometerCare : ColdStep
{
    readonly ThermoGauge thermoGauge = new();
    TemperatureTaking taking = null!;

    protected override void OnCreate()
    {
        taking = new(Room, thermoGauge) { GuideSound = "cold_1_temperature_guide_02", MeasureSound = "cold_1_temperature" };
        Node.Add(new Node("gauge", -5, -0.65f) { thermoGauge }.Sized(0.87f).Hidden());
        Node.Add(new Node("temperature") { taking });
    }

    public override async Flow Play()
    {
        Voice("cold_1_{0}_breathe");
        Patient.Play("sick", loop: true);
        await Seconds(0.5f);
        Room.Zoom(Near, Head - new Vector2(0.5f, 0));        // beside the large thermometer
        Run(thermoGauge.Come());
        Sounds.Play("narr_vet_56");
        await taking.Measure(1, isHealthy: false);
        Patient.Play("sick", loop: true);
        Run(thermoGauge.Leave());
    }
}

namespace Lumipa.Hospital;

/// <summary>The lizard glows and fans itself. Its fever climbs to the very top of the large thermometer, and steam shoots out of its ears.</summary>
public sealed class FeverCare(ThermoGauge thermoGauge, Node steam) : HotStep
{
    TemperatureTaking taking = null!;

    protected override void OnCreate()
    {
        Patient.Bone("head").Add(steam);
        taking = new(Room, thermoGauge) { GuideSound = "hot_1_temperature_guide", MeasureSound = "hot_1_temperature" };
        Node.Add(new Node("temperature") { taking });
    }

    public override async Flow Play()
    {
        Patient.Play("hot", loop: true);
        Sounds.Play("hot_1_lizard_hot");
        await Seconds(0.5f);
        Room.Zoom(Near, Head);
        Run(thermoGauge.Come());
        Sounds.Play("narr_vet_56_hot");
        await taking.Measure(1, isHealthy: false);
        await LetOffSteam();
        thermoGauge.HideTag();
        Patient.Play("hot", loop: true);
    }

    /// <summary>As a kettle does.</summary>
    async Flow LetOffSteam()
    {
        Sounds.Play("hot_1_steam");
        Patient.Play("surprise");
        Blow("ear_l", 160, 200);
        Blow("ear_r", -20, 20);
        await Patient.Node.Rattle(0.06f, 0.2f).Loop(3);
    }

    void Blow(string ear, float from, float to) =>
        Effects.Play(Effects.Puff(size: 1.1f) with { Burst = 0, Rate = 40, Duration = 0.7f, Angle = (from, to), Speed = (3, 5), Spread = new(0.1f) }, Patient.Bone(ear).WorldPosition);
}

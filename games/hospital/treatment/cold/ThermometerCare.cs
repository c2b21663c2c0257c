namespace Lumipa.Hospital;

/// <summary>How hot is the dog? The large thermometer shows what the small one feels.</summary>
public sealed class ThermometerCare : ColdStep
{
    const float UnderArm = 24;
    readonly ThermoGauge thermoGauge = new();
    readonly Thermometer thermometer = new();
    readonly DabSpot touchPoint = new();
    readonly Node point = new Node("touch point", 0.1f, -0.1f) { new Circle(0.6f), new Sprite("cast/things/touch_spot") }.Hidden();

    protected override void OnCreate()
    {
        point.Add(touchPoint);
        Patient.Bone("mouth").Add(point);
        Node.Add(new Node("gauge", -4.9f, -0.1f) { thermoGauge }.Hidden());
        Node.Add(new Node("thermometer") { thermometer, new Dab { Tip = new Circle(0.35f) { Offset = new(-0.3f, -0.5f) }, Spots = [touchPoint] }, new Circle(0.9f), new Sprite("cast/things/thermometer") }.Hidden());
    }

    public override async Flow Play()
    {
        Bark("cold_1_{0}_breathe");
        Patient.Play("sick_2", loop: true);
        await Seconds(1);
        await Room.Zoom(Near, Head);
        Run(thermoGauge.Come());
        Sounds.Play("narr_vet_56");
        point.Active = true;
        using (point.Pulse().Loop())
        {
            await supportHand.In(thermometer);
            Sounds.Play("cold_1_temperature_guide_02");
            await Until(() => touchPoint.IsFinished);
        }
        await Measure();
        await All(thermoGauge.Leave(), thermometer.Leave(Away));
    }

    /// <summary>It closes its mouth over the tip and keeps quite still.</summary>
    async Flow Measure()
    {
        thermometer.IsReady = false;
        Sounds.Play("cold_1_temperature");
        Mood("closed", "oh");
        Patient.Play("breathe", loop: true);
        var tip = new Vector2(-0.3f, -0.5f);
        thermometer.Node.TurnTo(UnderArm, 0.3f);
        await thermometer.Node.MoveToWorld(point.WorldPosition - tip, 0.3f);
        point.Active = false;
        using (thermometer.Node.Rattle(0.03f).Loop()) await thermoGauge.GaugeTo(1);
        await thermoGauge.ShowTag(isHealthy: false);
        Aids.Praise("", point.WorldPosition, 1);
        Mood("wide", "oh");
        await Seconds(1);
        Mood();
        Patient.Play("sick_2", loop: true);
    }
}

/// <summary>Stays where it is dropped until it has found the mouth.</summary>
public sealed class Thermometer : GrabObjectBase
{
    public Thermometer() => (Sound, StaysWhereDropped) = (ToolSounds.Of("tool"), true);
}

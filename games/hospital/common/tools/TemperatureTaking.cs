namespace Lumipa.Hospital;

/// <summary>A small thermometer feels in the patient's mouth how hot it is; the large one shows it to the child.</summary>
public sealed class TemperatureTaking(TreatmentRoom room, ThermoGauge gauge) : Component
{
    const float Aside = -42;
    static readonly Vector2 tip = new(-0.3f, -0.5f), tipAside = tip.Turned(Aside), away = new(12, 2);
    readonly Thermometer thermometer = new();
    readonly DabSpot touchPoint = new();
    readonly Node point = new Node("touch point", 0.1f, -0.1f) { new Circle(0.6f), new Node("ring", 0.2f, -0.15f) { new Sprite("cast/things/touch_spot") }.Sized(0.5f) }.Hidden();

    public required string GuideSound { get; init; }
    public required string MeasureSound { get; init; }

    Puppet Patient => room.Patient;

    protected override void OnCreate()
    {
        point.Add(touchPoint);
        Patient.Bone("mouth").Add(point);
        Node.Add(new Node("thermometer") { thermometer, new Dab { Tip = new Circle(0.35f) { Offset = tip }, Spots = [touchPoint] }, new Circle(0.9f),
            new Sprite("cast/things/thermometer") }.Hidden());
    }

    /// <summary>The child brings it to the mouth; the column goes to a height, and a tag says what that means.</summary>
    public async Flow Measure(float level, bool isHealthy)
    {
        point.Active = true;
        using (point.Pulse().Loop())
        {
            await room.supportHand.In(thermometer);
            Sounds.Play(GuideSound);
            await Until(() => touchPoint.IsFinished);
        }
        await KeepStill(level);
        await gauge.ShowTag(isHealthy);
        Aids.Praise("", point.WorldPosition, 1);
        Patient.Mood(isHealthy ? "happy" : "wide", isHealthy ? "laugh" : "oh");
        Run(thermometer.Leave(away));
        await Seconds(0.7f);
        Patient.Mood();
    }

    /// <summary>The patient closes its mouth over the tip and its eyes, and waits. The thermometer looks out at the side, so that its face is seen.</summary>
    async Flow KeepStill(float level)
    {
        thermometer.IsReady = false;
        Sounds.Play(MeasureSound);
        Patient.Mood("closed", "oh");
        Patient.Play("breathe", loop: true);
        thermometer.Node.TurnTo(Aside, 0.3f);
        await thermometer.Node.MoveToWorld(point.WorldPosition - tipAside, 0.3f);
        point.Active = false;
        using (thermometer.Node.Rattle(0.03f).Loop()) await gauge.GaugeTo(level);
    }
}

/// <summary>Stays where it is dropped until it has found the mouth.</summary>
public sealed class Thermometer() : HospitalTool(stays: true);

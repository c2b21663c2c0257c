namespace Lumipa.Hospital;

/// <summary>Every operation begins in the dusk: nuva asks for light, the child presses a button, two lamps wake up, and the view comes closer.</summary>
public sealed class SurgeryLightActivity : TreatmentActivity
{
    protected override TreatmentRoom RoomFor(Puppet patient) => new OperatingRoom(patient, isLit: false);
    protected override IReadOnlyList<TreatmentStep> Steps => [new LightCare()];
}

public sealed class LightCare : OperationStep
{
    readonly PowerButton lightButton = new() { Look = OperatingRoom.Art + "light_button", Sound = ToolSounds.Of("light") };

    protected override void OnCreate() => Node.Add(new Node("button", 2.55f, -2.45f) { lightButton }.Hidden());

    public override async Flow Play()
    {
        Patient.Play("nervous", loop: true);
        await Seconds(0.6f);
        Run(Room.Say("narr_vet_28"));
        await lightButton.Come();
        await lightButton.UntilOn();
        After(0.5f, () => Run(lightButton.Leave()));
        await Room.LightOn("light_on");
        Patient.Play("surprise");
        Patient.Queue("glad", loop: true);
        await Seconds(1.4f);
        Room.Zoom(Near, Face, 1.3f);
        await Seconds(0.5f);
    }
}

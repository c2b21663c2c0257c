namespace Lumipa.Hospital;

/// <summary>Every operation begins in the dusk: nuva asks for light, the child presses a button, two lamps wake up, and the view comes closer.</summary>
public sealed class SurgeryLightActivity : TreatmentActivity
{
    protected override TreatmentRoom RoomFor(Puppet patient) => new OperatingRoom(patient, isLit: false);
    protected override IReadOnlyList<TreatmentStep> Steps => [new LightCare()];
}

public sealed class LightCare : OperationStep
{
    readonly LightingButton lightButton = new();

    protected override void OnCreate() => Node.Add(new Node("button", 2.55f, -2.45f) { lightButton }.Hidden());

    public override async Flow Play()
    {
        Patient.Play("nervous", loop: true);
        await Seconds(0.6f);
        await Room.Say("narr_vet_28");
        await lightButton.UntilPressed();
        Run(lightButton.Leave());
        await Room.LightOn("light_on");
        Patient.Play("surprise");
        Patient.Queue("glad", loop: true);
        await Seconds(1.4f);
        Room.Zoom(Near, Face, 1.3f);
        await Seconds(0.5f);
    }
}

/// <summary>A large button that slides in and can be pressed once.</summary>
public sealed class LightingButton : Component
{
    const float Down = -0.09f;
    static readonly Vector2 outside = new(8, 0);
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly IdleHint hint = new() { TapsAt = Vector2.Zero, First = 2.5f, Sound = "light_guide", Enabled = false };
    readonly Node knob = new Node("knob") { new Sprite(OperatingRoom.Art + "light_button#knob") };
    bool isPressed;

    protected override void OnCreate()
    {
        Node.Add(new Circle(1), input, hint);
        Node.Add(new Node("plate") { new Sprite(OperatingRoom.Art + "light_button#plate") }, knob);
        input.onPress += _ => Press();
    }

    void Press()
    {
        isPressed = true;
        hint.Enabled = input.Interactable = false;
        Sounds.Play("light_select");
        knob.Position.Y = Down;
        knob.Scale = new(0.94f);
        knob.Animate().Wait(0.15f).MoveY(0, 0.25f).Ease(OutBack);
        knob.ScaleTo(1, 0.4f);
        Node.Squash(0.06f);
    }

    public async Flow UntilPressed()
    {
        Node.Active = true;
        Sounds.Play("light_appear");
        await Node.SlideIn(outside, 0.6f);
        hint.Enabled = input.Interactable = true;
        await Until(() => isPressed);
    }

    public async Flow Leave()
    {
        await Seconds(0.5f);
        Sounds.Play("light_disappear");
        await Node.SlideOut(outside, 0.6f);
        Node.Active = false;
    }
}

/*
 * Lets the child fill the oxygen machine bar by bar. Play brings the close-up in, opens the button
 * and loops until the machine is full, while presses and releases reach that loop through Push and
 * the shared isWanted. OnCreate has to come before Play, since it fills the close-up and connects
 * the input.
 */
namespace Lumipa.Hospital;

/// <summary>While the child holds the button, the machine fills with fresh air. A bar that has begun is finished, so tapping does it, too.</summary>
public sealed class OxygenFilling : Component
{
    const float SecondsABar = 0.5f, HintSeconds = 2.5f;
    readonly CloseUp popup = Aids.CloseUp(HospitalizeActivity.Art + "room", HospitalData.Instance.Visit, aside: 1.4f);
    readonly OxygenMachine machine = new();
    readonly Sprite cap = new(HospitalizeActivity.Art + "button:up");
    readonly Node button, finger = new("finger") { new HandsGuideHold() };
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly IdleHint hint;
    /// <summary>
    /// Keeps a press until the loop takes it, so a short tap during one bar still earns the next.
    /// </summary>
    bool isWanted;

    public OxygenFilling()
    {
        hint = new() { Every = 2, Sound = "oxygen_1_button_guide", Show = () => button!.Animate().Wait(HintSeconds), Guide = finger, Enabled = false };
        button = new("button", 0, -0.75f) { input, hint, cap, new Circle(0.9f), finger.Hidden() };
    }

    protected override void OnCreate()
    {
        popup.Inside.Add(Aids.Table(popup, "night"));
        popup.Inside.Add(new Node("oxygen", -0.3f, 0.15f) { new Node("machine") { machine }, button }.Sized(1.1f));
        Node.Add(new Node("popup") { popup });
        input.onPress += _ => Push(true);
        input.Ended += _ => Push(false);
    }

    void Push(bool on)
    {
        isWanted |= on;
        // A release after the last bar must not bring the hint back.
        hint.Enabled = !on && !machine.IsFull;
        cap.Picture = HospitalizeActivity.Art + (on ? "button:down" : "button:up");
        if (on) Sounds.Play("oxygen_1_button_select");
    }

    public async Flow Play()
    {
        await popup.Come();
        input.Interactable = hint.Enabled = true;
        while (!machine.IsFull)
        {
            await Until(() => isWanted || input.IsClicked);
            isWanted = false;
            Sounds.Play("oxygen_1_oxygen_add_01");
            await Seconds(SecondsABar);
            Sounds.Play("oxygen_1_oxygen_add_03");
            // AddBar raises the count that IsFull reads, so this argument also ends the loop at
            // the seventh bar.
            Effects.Play(Effects.Sparkle(size: 0.6f), machine.AddBar().WorldPosition);
        }
        input.Interactable = hint.Enabled = false;
        await Seconds(1);
        await popup.Leave();
    }
}

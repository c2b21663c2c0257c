/*
 * Lets the child rub gel on the tummy with a probe while a monitor's picture grows clear.
 * UltrasoundCare owns the tool, the gel and the cable, and passes the progress of the rubbing to
 * UltrasoundMonitor. That one comes in dark, is switched on by the first grip of the probe, and
 * fades its snow by the share it is given. SonarMoves holds the clips for an octopus, among them
 * the "look" and "glad" that the monitor plays.
 */
namespace Lumipa.Hospital;

/// <summary>A dolphin that hears through everything rubs the gel on the parrot's tummy, and in an octopus' window three eggs grow clear.</summary>
public sealed class UltrasoundCare : OperationStep
{
    const float Nearer = 1.25f;
    static readonly Vector2 belly = new(-0.95f, -0.8f), onBody = new(0, 1.02f), beside = new(2.2f, -2.5f);
    readonly HospitalTool probe = new(stays: true) { ShowsWay = true };
    readonly UltrasoundMonitor monitor = new();
    readonly Surface gelSheet = new(LayEggActivity.Art + "gel");
    readonly Node gel = new Node("gel", onBody.X, onBody.Y).Hidden(), tail = new("tail", 1.3f, 1.2f), cable = new Node("cable").Hidden();
    /// <summary>
    /// Made in OnCreate, since a field initialiser may not refer to another instance field such as
    /// gelSheet.
    /// </summary>
    Scratch scanning = null!;

    protected override void OnCreate()
    {
        gel.Add(gelSheet);
        Patient.Bone("body").Add(gel);
        scanning = new()
        {
            Sheets = [gelSheet], Width = 0.7f, eraseCompleteProgress = 0.7f, Brush = "cast/brushes/swirls", Noise = "birth_3_ultrasonic_liquid",
            Splash = new Node("drops") { new Particles(Effects.Bubbles(Paint.Sky, 0.7f)) },
        };
        // Runs from the tail on the probe's node to the socket on the monitor's, so it spans two
        // nodes that move on their own. It stays hidden until the monitor has slid in.
        cable.Add(new Cable(0.14f, Paint.Navy, tail, monitor.Socket) { Sag = 0.7f });
        Node.Add(cable);
        Node.Add(new Node("monitor", 4.45f, -3.05f) { monitor }.Hidden());
        Node.Add(new Node("probe", beside.X, beside.Y) { probe, scanning, new Circle(1) { Offset = new(0.5f, 0.5f) }, tail,
            new Node("dolphin") { new Sprite(LayEggActivity.Art + "probe") } }.Sized(0.85f).Hidden());
        // Taken comes with every grip, so SwitchOn has to bear being called again.
        probe.Taken += () => { monitor.SwitchOn(); Sounds.Loop("birth_3_ultrasonic", true); };
        probe.Dropped += () => Sounds.Loop("birth_3_ultrasonic", false);
    }

    public override async Flow Play()
    {
        await Room.Zoom(Nearer, belly);
        Sounds.Play("narr_vet_36");
        gel.Active = true;
        gel.PopIn(0.76f, 0.4f);
        await monitor.Come();
        cable.Active = true;
        await probe.Come(new(5, 0));
        await scanning.UntilFinished();
        // The probe may still be in the hand when the gel is done, so the loop is stopped here
        // without waiting for it to be dropped.
        Sounds.Loop("birth_3_ultrasonic", false);
        gel.Active = false;
        monitor.Clear(1);
        cable.Active = false;
        Run(probe.Leave(Away));
        Aids.Praise("birth_3_particle", monitor.Screen.WorldPosition, 2.6f);
        monitor.BeGlad();
        await Seconds(2);
        Run(monitor.Leave());
    }

    /// <summary>
    /// Measured against the goal and not the whole sheet: with 0.35 of the gel done and a goal of
    /// 0.7, the share is 0.5 and half the snow remains. At 0.7 the picture is clear, just when the
    /// rubbing counts as finished.
    /// </summary>
    protected override void OnUpdate() { if (probe.IsHeld) monitor.Clear(gelSheet.Done / scanning.eraseCompleteProgress); }
}

/// <summary>An octopus that holds a window into the tummy. Snow lies over the picture until somebody listens closely.</summary>
public sealed class UltrasoundMonitor : Component
{
    const float Flickers = 0.12f, Way = 0.8f;
    static readonly Vector2 outside = new(7, 0);
    readonly Puppet octopus = new(LayEggActivity.Art + "monitor") { Height = 4.7f };
    readonly Node picture = new Node("picture") { new Sprite(LayEggActivity.Art + "inside") }.Faded(0), snow = new Node("snow") { new Sprite(LayEggActivity.Art + "noise") }.Faded(0);
    bool isOn;

    /// <summary>Where the probe's cable begins.</summary>
    public Node Socket { get; } = new("socket", -0.9f, 0.5f);

    public Node Screen { get; } = new Node("screen").Sized(0.92f);

    /// <summary>
    /// The window hangs on the octopus' screen bone and so moves with its clips. Snow is added
    /// after the picture, which it has to cover.
    /// </summary>
    protected override void OnCreate()
    {
        Node.Add(Socket, new Node("octopus") { octopus });
        Screen.Add(picture, snow);
        octopus.Bone("screen").Add(Screen);
    }

    public async Flow Come()
    {
        // The node was added hidden, so it has to be active before it can be seen sliding in.
        Node.Active = true;
        Sounds.Play("birth_3_monitor_appear");
        await Node.SlideIn(outside, Way);
    }

    public async Flow Leave()
    {
        Sounds.Play("birth_3_monitor_disappear");
        await Node.SlideOut(outside, Way);
        Node.Active = false;
    }

    /// <summary>The first touch of the probe wakes its window.</summary>
    public void SwitchOn()
    {
        // A second call would start another Flicker beside the first and bring the snow back over
        // a picture already cleared.
        if (isOn) return;
        isOn = true;
        Sounds.Play("birth_3_monitor_on");
        picture.Alpha = 1;
        snow.FadeTo(1, 0.3f);
        octopus.Play("look", loop: true);
        Run(Flicker());
    }

    async Flow Flicker()
    {
        while (true)
        {
            // As 137 and 360 share no factor, an angle comes back only after 360 turns, about 43
            // seconds, and the noise shows no pattern.
            snow.Turn += 137;
            await Seconds(Flickers);
        }
    }

    /// <summary>So much of the picture can be seen, from 0 to 1.</summary>
    public void Clear(float share) { if (isOn) snow.FadeTo(1 - MathF.Min(1, share), 0.2f); }

    public void BeGlad() => octopus.Play("glad", loop: true);
}

sealed class SonarMoves : Moves
{
    public SonarMoves() : base("sonar_octopus")
    {
        Loop("idle", 4, (p, t) => Sway(p, t, 4, 1).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open"));
        Loop("look", 2, (p, t) => Sway(p, t, 2, 1).Move("face", 0, 2).Look("eyes", t is > 1.2f and < 1.34f ? "closed" : "open").Look("mouth", "oh"));
        Loop("glad", 0.8f, (p, t) => Sway(p, t, 0.8f, 2.4f).Move("root", 0, -2 * Cast.Timing.Hop(t, 0.4f)).Look("eyes", "happy").Look("mouth", "laugh"));
    }

    /// <summary>
    /// The wide factor scales all swings together: 2.4 turns the head by up to 3.84 degrees and the
    /// arms by 9.6. The right arm gets an extra 0.3, which keeps it from mirroring the left in
    /// step. Callers pass their loop's own length, so that the sway closes with it.
    /// </summary>
    static Pose Sway(Pose p, float t, float length, float wide) =>
        p.Turn("head", 1.6f * wide * Cast.Timing.Sin(t, length)).Turn("arm_l", 4 * wide * Cast.Timing.Sin(t, length))
            .Turn("arm_r", 4 * wide * Cast.Timing.Sin(t, length, 0.3f)).Both("hold", 2 * wide * Cast.Timing.Sin(t, length));
}

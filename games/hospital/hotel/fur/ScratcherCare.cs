/*
 * Runs a tapping game that is over once fifteen taps have counted. Turn takes a tap, adds to the
 * gauge and to stack, the taps in a row, and picks sounds, faces and the rabbit's speed by it.
 * OnUpdate makes the wheel follow that speed and clears stack after a pause, while the gauge keeps
 * what it has. Play opens the input when the rabbit has arrived and closes it when the gauge is
 * full.
 */
namespace Lumipa.Hospital;

/// <summary>A wheel of soft brushes turns at each tap. The more taps in a row, the faster, and the more the rabbit drums with its feet.</summary>
public sealed class ScratcherCare : TreatmentStep
{
    const int Enough = 15, Quick = 5, Quickest = 10;
    const float Pause = 0.9f, Gap = 0.2f, Turns = 260, Near = 1.1f, Beside = -1.75f, Soft = 0.06f;
    static readonly Vector2 middle = new(-0.3f, -0.3f), below = new(0, -5);
    readonly Gauge gauge = new() { gaugeMax = Enough, Marker = "cast/things/fx/star", AppearSound = "fur_7_gauge_appear", DisappearSound = "fur_7_gauge_disappear" };
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly IdleHint hint = new() { TapsAt = Vector2.Zero, First = 1, Sound = "fur_6_pill_guide", Enabled = false };
    readonly Puppet face = new(FurScene.Art + "scratcher_face");
    readonly Node scratcher = new Node("scratcher", 1.15f, -0.75f).Sized(1.05f).Hidden(), wheel = new Node("wheel") { new Sprite(FurScene.Art + "scratcher#wheel") };
    /// <summary>
    /// Begins one Gap in the past, so that a tap at time 0 counts.
    /// </summary>
    float speed, lastTap = -Gap;
    int stack;

    /// <summary>As fast as the taps follow each other.</summary>
    float Speed => stack == 0 ? 0 : stack < Quick ? 1 : stack < Quickest ? 1.5f : 2;

    protected override void OnCreate()
    {
        scratcher.Add(new Node("stand") { new Sprite(FurScene.Art + "scratcher#stand") }, wheel,
            new Node("hub") { new Sprite(FurScene.Art + "scratcher#hub"), new Node("face", 0, -0.5f) { face } });
        scratcher.Add(new Circle(1.6f));
        scratcher.Add(input);
        scratcher.Add(hint);
        Room.Node.Add(scratcher);
        Node.Add(new Node("glass", -5.6f, -0.9f) { gauge }.Sized(0.72f).Hidden());
        input.onPress += _ => Turn();
    }

    public override async Flow Play()
    {
        Room.Zoom(Near, middle, 1);
        Sounds.Play("fur_7_scratcer_appear");
        scratcher.Active = true;
        scratcher.SlideIn(below);
        await Patient.WalkTo(Beside, 1);
        Patient.Play("curious", loop: true);
        Sounds.Play("fur_7_rabbit_curious");
        Sounds.Play("narr_vet_44");
        Run(gauge.Come());
        input.Interactable = hint.Enabled = true;
        await Until(() => gauge.IsFull);
        input.Interactable = hint.Enabled = false;
        // Lets the wheel run down while it leaves, and keeps OnUpdate from replacing "happy" with
        // "curious" when the pause is over.
        stack = 0;
        Run(gauge.Leave());
        Aids.Praise("fur_7_particle_02", Patient.Bone("face").WorldPosition, 2.2f);
        Sounds.Play("fur_7_rabbit_joy_02");
        Patient.Speed = 1;
        Patient.Play("happy", loop: true);
        await Seconds(1.6f);
        Sounds.Play("fur_7_scratcer_disappear");
        await scratcher.SlideOut(below);
        scratcher.Active = false;
    }

    /// <summary>Very quick taps count as one.</summary>
    void Turn()
    {
        // Measured from the last tap that counted, so drumming on the screen gives five a second
        // at most.
        if (Clock.Time - lastTap < Gap || gauge.IsFull) return;
        lastTap = Clock.Time;
        stack++;
        gauge.FillGauge(1);
        Sounds.Play("fur_7_particle_01");
        Sounds.Play($"fur_7_scratcer_0{(stack < Quick ? 1 : stack < Quickest ? 2 : 3)}");
        // Cheers when a stage begins, at taps 1, 5 and 10, not at those between.
        if (stack is 1 or Quick or Quickest) Sounds.Play("fur_7_rabbit_joy_01");
        if (stack == Quickest) Hearts();
        Effects.Play(Effects.Sparkle(size: 0.8f), Pointer.Position);
        Attention.Instance.Acknowledge();
        Patient.Play("scrubbed", loop: true);
        // 1 for taps 1 to 4, 1.5 for 5 to 9, 2 from the tenth on.
        Patient.Speed = Speed;
        face.Play(stack < Quickest ? "turned" : "dizzy", loop: true);
    }

    protected override void OnUpdate()
    {
        if (!scratcher.Active) return;
        // Goes 6 percent of the way in an update, so the wheel gathers and loses speed softly:
        // from rest towards 1 it has 0.06, then 0.1164. At speed 1 it turns 260 degrees a second.
        speed += (Speed - speed) * Soft;
        wheel.Turn -= speed * Turns * Clock.Step;
        // With stack at 0 the row has ended already; returning here keeps the calm animations from
        // starting over in each update.
        if (stack == 0 || Clock.Time - lastTap < Pause) return;
        stack = 0;
        Patient.Speed = 1;
        Patient.Play("curious", loop: true);
        face.Play("idle", loop: true);
    }
}

/// <summary>
/// Movements for the scratcher's face, under the names that ScratcherCare plays. Each sine is given
/// the length of its loop, so that the end meets the beginning; the head swings by 2, 8 or 16
/// degrees.
/// </summary>
sealed class ScratcherMoves : Moves
{
    public ScratcherMoves() : base("scratcher_face")
    {
        Loop("idle", 4, (p, t) => p.Turn("head", 2 * Cast.Timing.Sin(t, 4)).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open"));
        Loop("turned", 0.8f, (p, t) => p.Turn("head", 8 * Cast.Timing.Sin(t, 0.8f)).Look("eyes", "happy").Look("mouth", "laugh"));
        Loop("dizzy", 0.6f, (p, t) => p.Turn("head", 16 * Cast.Timing.Sin(t, 0.6f)).Look("eyes", "ouch").Look("mouth", "laugh"));
    }
}

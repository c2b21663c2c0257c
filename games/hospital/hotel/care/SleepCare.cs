/*
 * Lets the child stroke the guest to sleep. OnCreate builds a hidden touch area, Play shows it and
 * waits for the gauge, and OnUpdate turns pointer movement into strokes that fill it. The flag
 * isStroked joins them: it picks the animation, lets the face follow the pointer, and tells a
 * stroke from a mere tap. Once the gauge is full, Play closes the touch area before the guest lies
 * down and night falls.
 */
namespace Lumipa.Hospital;

/// <summary>The sleepy guest leans against the hand that strokes it; its breath grows slower, and it is asleep.</summary>
public sealed class SleepCare : TreatmentStep
{
    const float Enough = 4, Gap = 0.12f, Calm = 0.45f, Heavy = 0.6f, HeartsEvery = 1.2f, Pat = 0.5f;
    readonly Gauge sleepGauge = new() { gaugeMax = Enough, Marker = "cast/ui/star:gold", AppearSound = "hotel_8_gauge_appear", DisappearSound = "hotel_8_gauge_disappear" };
    readonly UserInput input = new() { useClick = true };
    readonly Node left = new("left", -1.1f, 0.9f), right = new("right", 1.1f, 0.9f), hand = new Node("hand").Hidden(), body = new Node("body", 0, 0.1f).Hidden();
    float last, still = Gap, loved;
    bool isGaugeThere, isStroked;

    /// <summary>Who is sleepy.</summary>
    static int Line => Visit.animalKind switch
    {
        EAnimalKind.Labrador or EAnimalKind.Poodle => 48,
        EAnimalKind.Persian or EAnimalKind.Shorthair => 49,
        EAnimalKind.Lizard => 50,
        EAnimalKind.Parrot => 51,
        _ => 52,
    };

    protected override void OnCreate()
    {
        hand.Add(new HandsGuideDragTwoSide { startSpot = left, endSpot = right, startDelay = 0 });
        body.Add(left, right, hand);
        body.Add(input, new Box(3.4f, 4.4f), new IdleHint { First = 1, Show = () => body.Animate().Wait(3), Guide = hand });
        Node.Add(body);
        Node.Add(new Node("glass", -5.4f, -0.4f) { sleepGauge }.Sized(0.8f).Hidden());
        Patient.Bone("face").Add(new Node("nuzzles") { new Gaze(Patient) { Movement = "nuzzle", Layer = 1, At = () => isStroked ? Pointer.Position : null } });
        input.onPress += _ =>
        {
            // The pointer may have jumped here from elsewhere; without this the jump would count
            // as a stroke.
            last = Pointer.Position.X;
            if (isGaugeThere) return;
            isGaugeThere = true;
            Run(sleepGauge.Come());
        };
        // A tap that did not turn into stroking still gives 0.5 of the 4 needed.
        input.onRelease += _ => { if (!isStroked) sleepGauge.FillTimeGauge(Pat); };
    }

    public override async Flow Play()
    {
        Voice("hotel_8_{0}_comfort");
        Patient.Play("yawn");
        Patient.Queue("sleepy", loop: true);
        await Seconds(1.5f);
        Sounds.Play($"narr_vet_{Line}");
        body.Active = true;
        await Until(() => sleepGauge.IsFull);
        // Clearing isStroked frees the face from the pointer, and the inactive body keeps OnUpdate
        // from putting "sleepy" over the animations that follow.
        body.Active = isStroked = false;
        Run(sleepGauge.Leave());
        await FallAsleep();
    }

    /// <summary>Only a hand that moves strokes.</summary>
    protected override void OnUpdate()
    {
        float x = Pointer.Position.X;
        // Time since the last sideways movement of more than 0.005. A hand may rest for less than
        // 0.12 seconds, as at the turn of a stroke, and still strokes.
        still = input.IsClicked && MathF.Abs(x - last) > 0.005f ? 0 : still + Clock.Step;
        last = x;
        bool strokes = input.IsClicked && still < Gap;
        if (strokes) sleepGauge.FillTimeGauge(Clock.Step);
        if (strokes) Love();
        if (strokes == isStroked || !body.Active) return;
        isStroked = strokes;
        Patient.Play(strokes ? "stroked" : "sleepy", loop: true);
    }

    void Love()
    {
        // The fuller, the slower: at half 1 - 0.45 * 0.5 = 0.775, at the end 0.55.
        Patient.Speed = 1 - Calm * sleepGauge.GaugePercent;
        if (sleepGauge.GaugePercent > Heavy) Patient.Mood("closed", "smile");
        // Runs down during strokes and starts at 0, so the first stroke brings hearts at once, and
        // more follow after 1.2 seconds of stroking.
        if ((loved -= Clock.Step) > 0) return;
        loved = HeartsEvery;
        Voice("hotel_8_{0}_relax");
        Sounds.Play("hotel_8_particle_01");
        Effects.Play(Effects.Hearts(size: 0.7f) with { Burst = 3, Duration = 0.3f }, Patient.Bone("face").WorldPosition + new Vector2(0, 1.2f));
    }

    async Flow FallAsleep()
    {
        Patient.Mood("closed", "smile");
        await Seconds(1);
        Patient.Mood();
        Patient.Speed = 0.8f;
        Patient.Play("lie_asleep", loop: true);
        Voice("hotel_8_{0}_sleep");
        Sounds.Play("hotel_8_particle_02");
        // The cast needs the room that HotelCareActivity makes. The fade takes 1.6 seconds and the
        // nine stars 0.16 each, about 3 in all.
        await ((HotelRoom)Room).NightFalls();
        Sounds.Play("narr_vet_53");
        await Seconds(2.4f);
    }
}

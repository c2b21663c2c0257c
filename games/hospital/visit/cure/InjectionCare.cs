namespace Lumipa.Hospital;

/// <summary>Fill the syringe, give the injection, put a plaster on it. It ends the visit's treatment, in a scene of its own or in that of the treatment.</summary>
public sealed class InjectionCare : TreatmentStep
{
    const float Zoomed = 1.2f;

    readonly TalkBalloon balloon = new("cure_diro_balloon");
    readonly SyringeReady filling = new();
    readonly SyringeBody full = new(isFull: true, pusher: "cure_pusher", noise: "cure_inject");
    readonly Syringe syringe = new() { returnPos = new(0, -1.2f) };
    readonly Plaster plaster = new();
    readonly WoundPoint woundPoint = new();

    protected override void OnCreate()
    {
        Patient.Bone("band").Add(new Node("wound") { woundPoint });
        Node.Add(new Node("balloon", 2.5f, 0.3f) { balloon }.Hidden());
        Node.Add(new Node("filling") { filling });
        Node.Add(new Node("syringe") { syringe, full, new Box(2, 4.6f) { Offset = new(0, 2.2f) } }.Sized(0.58f).Hidden());
        Node.Add(new Node("plaster") { plaster, new Sprite("hospital/common/tools/plaster"), new Circle(0.8f) }.Hidden());
    }

    public override async Flow Play()
    {
        Patient.Play("breathe", loop: true);      // keeps its paws still
        await balloon.Explain("cure_diro_balloon_talk");
        await filling.Play();
        await Inject();
        await PutPlasterOn();
        await Celebrate();
    }

    async Flow Inject()
    {
        Room.Zoom(Zoomed);
        woundPoint.IsMarked = true;
        syringe.Taken += Wonder;
        await supportHand.In(syringe);
        await syringe.UntilLanded();
        woundPoint.IsMarked = false;

        await woundPoint.TakeNeedle(syringe);
        Wince();
        await full.Plunger.Node.Beckon(new(0, -0.1f), 0.6f);
        Patient.Mood("closed", "half");
        full.Plunger.Enabled = true;
        await Until(() => full.Plunger.IsReached);

        BeGlad();
        await woundPoint.LetNeedleGo(syringe);
        await syringe.Leave(Away);
    }

    /// <summary>It asks itself only once what that is.</summary>
    void Wonder()
    {
        syringe.Taken -= Wonder;
        Say("curious");
        Patient.Mood("wide", "oh");
    }

    void Wince()
    {
        Say("scream");
        Patient.Mood("ouch", "wail");
    }

    void BeGlad()
    {
        Say("joy");
        Patient.Mood("happy", "laugh");
    }

    async Flow PutPlasterOn()
    {
        woundPoint.IsMarked = true;
        await supportHand.In(plaster);
        await plaster.UntilLanded();
        woundPoint.IsMarked = false;
        Sounds.Play("cure_band_stick");
        plaster.Node.Active = false;
        Patient.Slot("band").Look = "band";
        woundPoint.Cover();
    }

    async Flow Celebrate()
    {
        await Room.Zoom(1);
        Sounds.Play("cure_lumipa_finish");
        Sounds.Play("cure_particle");
        Say("end");
        Patient.Slot("ill").Look = "none";
        Patient.Mood();
        Patient.Play("happy", loop: true);
        Effects.Celebrate();
        await Seconds(2);
    }

    static void Say(string what) => Sounds.Play($"{Visit.Animal}_{what}");
}

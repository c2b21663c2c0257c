namespace Lumipa.Hospital;

/// <summary>A runny nose: it is sucked out, left and right in turn, and sprayed until the air goes through again.</summary>
public sealed class NoseCare : ColdStep
{
    const int Sucks = 4;
    readonly CloseUp noseCleanPopUp = Aids.CloseUp();
    readonly NoseBundle nose;
    readonly NoseSuction suction = new();
    readonly NoseTube tube = new();
    readonly Gauge cleansingGauge;
    Rub spraying = null!;

    public NoseCare()
    {
        nose = new(noseCleanPopUp);
        cleansingGauge = new() { gaugeMax = nose.Inside.Seconds, Marker = Art + "booger" };
    }

    protected override void OnCreate()
    {
        noseCleanPopUp.Inside.Add(new Node("nose") { nose });
        noseCleanPopUp.Inside.Add(new Node("gauge", -3.7f) { cleansingGauge }.Sized(0.8f).Hidden());
        spraying = new()
        {
            Tip = new Circle(0.4f), Spots = [nose.Inside], WorksWhileStill = true, RunsOn = 0.6f, Noise = "cold_4_snot_out",
            Splash = new Node("spray") { new Particles(Effects.Drops(Paint.Sky)) },
        };
        Node.Add(new Node("popup") { noseCleanPopUp });
        Node.Add(new Node("suction") { suction, new Dab { Tip = new Circle(0.45f), Spots = nose.Nostrils }, new Box(1.4f, 2.2f) { Offset = new(0, -1) } }.Hidden());
        Node.Add(new Node("tube") { tube, spraying, new Box(1.4f, 2.2f) { Offset = new(0.4f, -0.8f) }, new Sprite(Art + "nose_tube") }.Hidden());
        float sprayed = 0;
        nose.Inside.Progressed += _ => { cleansingGauge.FillTimeGauge(nose.Inside.Done - sprayed); sprayed = nose.Inside.Done; };
    }

    public override async Flow Play()
    {
        await noseCleanPopUp.Come();
        await nose.Run(0);
        await supportHand.In(suction);
        for (int i = 0; i < Sucks; i++) await Suck(i % 2, isLast: i == Sucks - 1);
        await suction.Leave(Away);
        await nose.PeepOut();
        Sounds.Play("narr_vet_26");
        Run(cleansingGauge.Come());
        await supportHand.In(tube);
        await spraying.UntilFinished();
        Aids.Praise("cold_4_particle", nose.Node.WorldPosition);
        await All(nose.BlowOut(), tube.Leave(Away));
        await noseCleanPopUp.Leave();
        Room.Zoom(1);
        Voice("cold_4_{0}_joy");
        await Cheer("cold_4_particle_02", "happy");
    }

    /// <summary>The bulb holds on to the nostril and pulls; then the other one begins to run.</summary>
    async Flow Suck(int nostril, bool isLast)
    {
        int before = nose.Nostrils[nostril].Count;
        await Until(() => nose.Nostrils[nostril].Count > before);
        suction.IsReady = false;
        Sounds.Play("cold_3_inhaler");
        await suction.Node.MoveToWorld(nose.NodeOf(nostril).WorldPosition, 0.2f);
        Voice("cold_3_{0}_urgent");
        await All(nose.PullUp(nostril, 1), suction.Inhale(1));
        if (isLast) return;
        await All(suction.Node.MoveBy(nostril == 0 ? -1.7f : 1.7f, -0.5f, 0.4f), nose.Run(1 - nostril));
        suction.IsReady = true;
    }

    protected override void OnUpdate() { if (spraying.Working is null && !nose.Inside.IsFinished && nose.Inside.Done > 0) nose.Rest(); }
}

/// <summary>A rubber bulb. It grows fat and green with what it has sucked up.</summary>
public sealed class NoseSuction : HospitalTool
{
    const float Lean = 14;
    readonly Node bulb = new("bulb") { new Sprite(ColdStep.Art + "bulb") };

    public NoseSuction() : base(stays: true) => Slant = () => Pointer.Position.X > 0 ? Lean : -Lean;

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(bulb);
    }

    public async Flow Inhale(float seconds)
    {
        await bulb.ScaleTo(new Vector2(0.8f, 1.05f), seconds * 0.3f);
        await bulb.ScaleTo(new Vector2(1.2f, 1.05f), seconds * 0.7f).Ease(OutBack);
        bulb.ScaleTo(1, 0.3f);
    }
}

/// <summary>It comes from the side of the nostril that it sprays.</summary>
public sealed class NoseTube : HospitalTool
{
    const float FromLeft = -50;

    public NoseTube() : base(stays: true, held: "cold_4_water_gun") => Slant = () => Pointer.Position.X > 0 ? 0 : FromLeft;
}

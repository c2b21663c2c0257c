namespace Lumipa.Hospital;

/// <summary>Smelly clouds come out of the mouth; a spray makes them fresh.</summary>
public sealed class BreathCare(ToothLamp lamp) : TeethStep(lamp)
{
    static readonly Vector2[] places = [new(3.5f, 0.5f), new(1.5f, -0.9f), new(-1.25f, -1.3f), new(-3.5f, 0.3f)];
    readonly BreathCloud[] clouds = [.. places.Select(place => new BreathCloud(place))];
    readonly SmellSpray spray = new();
    Rub spraying = null!;

    protected override void OnCreate()
    {
        var mist = new Node("mist", -0.6f, 0.1f) { new Particles(Effects.Steam(Paint.White, 0.9f) with { Rate = 16, Angle = (165, 195), Speed = (1, 2) }) };
        spraying = new() { Tip = new Circle(0.5f) { Offset = new(-0.9f, 0.1f) }, Spots = clouds, WorksWhileStill = true, Sprays = true, RunsOn = 0.6f, Splash = mist };
        foreach (var cloud in clouds) Node.Add(new Node("cloud", 0, -0.4f) { cloud }.Hidden());
        Node.Add(new Node("spray") { spray, spraying }.Hidden());
    }

    public override async Flow Play()
    {
        Mouth.Mood("nervous");
        Lamp.Live("sniff");
        Sounds.Play("tooth_1_stink");
        foreach (var (i, cloud) in clouds.Index()) After(0.25f * i, cloud.Come);
        Sounds.Play("narr_vet_19");
        await supportHand.In(spray);
        await Finish(spraying);
        await spray.Leave(Away);
        Lamp.Live("idle");
        await Gleam("tooth_1_particle");
        Mouth.Mood("idle");
    }
}

/// <summary>A cloud of bad breath, cheeky and green. Sprayed long enough it is clean, laughs and floats away.</summary>
public sealed class BreathCloud : RubSpot
{
    static readonly Color smelly = Color.Mix(Paint.Lime, Paint.Yellow, 0.25f);
    readonly Sprite puff = new(TeethStep.Art + "breath_cloud") { Color = smelly };
    readonly Puppet face = new(TeethStep.Art + "breath_face");
    readonly Node body;
    readonly Vector2 place;
    float sprayed;

    public BreathCloud(Vector2 place)
    {
        this.place = place;
        body = new("body") { puff, face };
        Seconds = 2;
        Progressed += share => (puff.Color, sprayed) = (Color.Mix(smelly, Color.White, share), Clock.Time);
        Finished += () => Run(Leave());
    }

    protected override void OnCreate()
    {
        Node.Add(body);
        Node.Add(new Circle(0.9f));
    }

    /// <summary>Drifts to its place, and never rests there.</summary>
    public void Come()
    {
        (Node.Active, Node.Scale, Node.Alpha) = (true, new(0.3f), 0);
        Node.FadeTo(1, 1).Ease(OutExpo);
        Node.ScaleTo(1, 1).Ease(OutBack);
        Node.MoveTo(place, 1).OnDone(() => Node.Bob(0.3f, 3));
        body.ScaleTo(new Vector2(1.08f, 0.93f), Dice.Between(0.9f, 1.2f)).Ease(InOutQuad).Swings();
    }

    /// <summary>Shakes and screws up its face as long as it is sprayed.</summary>
    protected override void OnUpdate()
    {
        if (IsFinished) return;
        bool isHit = sprayed > 0 && Clock.Time - sprayed < 0.1f;
        body.Position.X = isHit ? 0.08f * MathF.Sin(Clock.Time * 50) : 0;
        string mood = isHit ? "sprayed" : "idle";
        if (face.Clip != mood) face.Play(mood, loop: true);
    }

    async Flow Leave()
    {
        face.Play("fresh", loop: true);
        Node.KillTweens();
        await Node.Squash(0.2f);
        Sounds.Play("tooth_1_stink_remove");
        Effects.Play(Effects.Puff(size: 1.2f), Node.WorldPosition);
        Effects.Play(Effects.Sparkle(Paint.Lime, 0.8f), Node.WorldPosition);
        await Node.PopOut(0.2f);
        Node.Active = false;
    }
}

public sealed class SmellSpray() : TeethTool("breath_spray", "tooth_1_spary");

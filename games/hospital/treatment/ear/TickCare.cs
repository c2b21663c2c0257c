namespace Lumipa.Hospital;

/// <summary>Eight ticks come out of their hiding places. Sprayed for a second each tumbles away.</summary>
public sealed class TickCare : EarStep
{
    static readonly Vector2[] spawnPoints = [new(-4.3f, 1), new(-2.9f, 0.1f), new(-4.4f, -0.6f), new(-2.9f, 1.8f), new(-3.9f, -2), new(-1.3f, 1), new(-2.5f, -1.5f), new(-1.1f, -0.8f)];
    readonly TickKiller tickKiller = new();
    readonly EarTick[] ticks = [.. spawnPoints.Select(_ => new EarTick())];
    Rub spraying = null!;

    protected override void OnCreate()
    {
        foreach (var (tick, place) in ticks.Zip(spawnPoints)) Ear.Node.Add(new Node("tick", place.X, place.Y) { tick }.Hidden());
        spraying = new()
        {
            Tip = new Circle(0.6f) { Offset = new(-0.4f, 0) }, Spots = ticks, WorksWhileStill = true, RunsOn = 0.5f,
            Splash = new Node("mist", -0.4f) { new Particles(Effects.Steam(Paint.Lime, 0.8f)) },
        };
        Node.Add(new Node("spray") { tickKiller, spraying, new Box(1.4f, 2) { Offset = new(0.4f, -0.7f) }, new Sprite("hospital/common/tools/flea_spray") }.Hidden());
    }

    public override async Flow Play()
    {
        Run(Tell());
        Sounds.Play("ear_3_bugs_appear");
        Ear.Flinch();
        foreach (var tick in ticks)
        {
            tick.Node.Active = true;
            tick.Node.PopIn(1, 0.5f);
            await Seconds(0.1f);
        }
        using (Run(Aids.Murmur("ear_3_bugs_idle")))
        {
            await supportHand.In(tickKiller);
            await spraying.UntilFinished();
        }
        Ear.Enjoy();
        await tickKiller.Leave(Away);
    }

    static async Flow Tell()
    {
        await Sounds.Play("narr_vet_16_ear");
        await Seconds(0.5f);
        Sounds.Play("narr_vet_17_ear");
    }
}

/// <summary>Wriggles when it is sprayed.</summary>
public sealed class EarTick : RubSpot
{
    readonly Node body = new("body") { new Sprite(EarStep.Art + "tick") };
    float sprayed;

    public EarTick()
    {
        Seconds = 1;
        Progressed += _ => BeHit();
        Finished += () => Run(Die());
    }

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.4f));
        Node.Add(body);
    }

    bool IsHit => sprayed > 0 && Clock.Time - sprayed < 0.1f;

    void BeHit()
    {
        if (!IsHit) Sounds.Play("ear_3_bugs_hurt");
        sprayed = Clock.Time;
    }

    protected override void OnUpdate()
    {
        if (!IsFinished) body.Turn = (IsHit ? 24 : 8) * MathF.Sin(Clock.Time * (IsHit ? 50 : 4) + Position.X);
    }

    async Flow Die()
    {
        Sounds.Play("ear_3_bugs_die");
        Effects.Play(Effects.Puff(Paint.Lime, 0.7f), Node.WorldPosition);
        Node.TurnBy(-540, 1).Ease(Linear);
        await Node.MoveBy(0, -8, 1).Ease(InQuad);
        Node.Active = false;
    }
}

public sealed class TickKiller() : HospitalTool(stays: true, held: "ear_3_spray");

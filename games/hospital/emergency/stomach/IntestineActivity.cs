namespace Lumipa.Hospital;

/// <summary>The gut is a long way full of dirt and cheeky worms. The child pulls the pill along: it scrubs where it goes, and punches every worm it meets.</summary>
public sealed class IntestineActivity : ActivityBase
{
    const int MostSmall = 3;
    const float Above = 3.4f;

    /// <summary>The way as it is drawn.</summary>
    static readonly Curve way = Curve.Through(new(5.05f, 2.2f), new(3, 2.3f), new(0, 2.1f), new(-3.1f, 2.25f), new(-4.7f, 1.2f), new(-3.3f, 0.05f), new(0, 0.2f), new(3.2f, -0.02f), new(4.75f, -1.12f), new(3.3f, -2.25f), new(0, -2.1f), new(-3.3f, -2.28f), new(-5, -2.35f));

    /// <summary>Two ways in which the worms can sit.</summary>
    static readonly float[][] patterns = [[0.1f, 0.2f, 0.33f, 0.45f, 0.55f, 0.66f, 0.78f, 0.9f], [0.13f, 0.25f, 0.37f, 0.48f, 0.6f, 0.71f, 0.83f, 0.93f]];

    readonly Surface dirt = new(StomachCureActivity.Art + "gut_dirt");
    readonly PillController pill;
    readonly Node worms = new("worms");

    public IntestineActivity() => pill = new(way, dirt);

    public override string Music => "bgm_stomach_02";

    protected override void OnCreate()
    {
        Add(new Node("place") { new Backdrop(StomachCureActivity.Art + "gut") });
        Add(new Node("dirt") { dirt });
        int small = 0;
        foreach (float share in Dice.Pick(patterns))
        {
            bool isSmall = small < MostSmall && Dice.Chance(0.5f);
            if (isSmall) small++;
            var place = way.At(share);
            worms.Add(new Node("worm", place.X, place.Y - 0.4f) { new IntestineWorm(isSmall), new Circle(0.45f) { Offset = new(0, 0.4f) } });
        }
        Add(worms);
        var start = way.At(0);
        Add(new Node("pill", start.X + 0.4f, start.Y + Above) { pill });
    }

    public override async Flow Play()
    {
        await Seconds(0.6f);
        Sounds.Play("narr_vet_35");
        using (Run(Aids.Murmur("stomach_4_virus"))) await pill.Play();
        dirt.Finish(visible: false);
        Sounds.Play("stomach_4_particle");
        foreach (float share in (float[])[0.15f, 0.4f, 0.6f, 0.85f]) Effects.Play(Effects.Sparkle(size: 1.6f), way.At(share));
        await pill.Leave();
        await Seconds(1);
    }
}

/// <summary>A worm who makes himself at home, until a glove comes.</summary>
public sealed class IntestineWorm(bool isSmall) : Component
{
    static readonly string[] skins = ["blue", "green", "purple"];
    readonly Puppet worm = new(StomachCureActivity.Art + "worm") { Skin = Dice.Pick(skins), Height = isSmall ? 0.82f : 1 };
    bool isHit;

    protected override void OnCreate() => Node.Add(worm);
    protected override void OnStart() => Run(Live());

    async Flow Live()
    {
        worm.Play("idle", loop: true);
        while (true)
        {
            await Seconds(Dice.Between(2, 4f));
            await worm.Play("tease");
            worm.Play("idle", loop: true);
        }
    }

    /// <summary>He flies off, head over heels; false if he has been hit already.</summary>
    public bool BeHit()
    {
        if (isHit) return false;
        isHit = true;
        StopFlows();
        Run(Fly());
        return true;
    }

    async Flow Fly()
    {
        Sounds.Play("stomach_4_virus_die");
        Effects.Play(Effects.Burst(Paint.Yellow, 0.8f), Node.WorldPosition + new Vector2(0, 0.4f));
        worm.Play("dizzy", loop: true);
        Node.TurnBy(Dice.Pick(-720, 720), 1.1f);
        Node.ScaleTo(1.7f, 1.1f);
        Node.Animate().Wait(0.6f).FadeTo(0, 0.5f);
        await Node.JumpTo(Node.Position + new Vector2(Dice.Between(-2.5f, 2.5f), -1), 2.4f, 1.1f);
        Node.Active = false;
    }
}

sealed class WormMoves : Moves
{
    public WormMoves() : base("gut_worm")
    {
        Loop("idle", 1.6f, (p, t) => Crawl(p, t, 0.8f, 1).Look("eyes", t is > 1 and < 1.14f ? "closed" : "open"));
        Once("tease", 1.4f, (p, t) => Crawl(p, t, 0.35f, 1.6f).Turn("head", 12 * Cast.Timing.Sin(t, 0.7f)).Look("eyes", "happy").Look("mouth", "laugh"));
        Loop("dizzy", 0.6f, (p, t) => Crawl(p, t, 0.3f, 2).Look("eyes", "ouch").Look("mouth", "wail"));
    }

    static Pose Crawl(Pose p, float t, float length, float wide) => p.Move("head", 0, -2.4f * wide * Cast.Timing.Hop(t, length)).Move("part_1", 0, -3 * wide * Cast.Timing.Hop(t, length, 0.2f)).Move("part_2", 0, -3 * wide * Cast.Timing.Hop(t, length, 0.4f)).Move("part_3", 0, -3 * wide * Cast.Timing.Hop(t, length, 0.6f));
}

/*
 * Runs the pill's trip through the gut. One Curve and one dirt Surface are shared: places on the
 * way are shares from 0 to 1, the worms stroll along it, and GuidedPill follows it and erases the
 * dirt. Play waits until the pill is at the end, finishes the dirt and sends the pill off, while
 * Giggle runs beside it. When the pill's fist meets a worm it calls BeHit, which ends the
 * strolling and starts the flight.
 */
namespace Lumipa.Hospital;

/// <summary>The gut is a long way full of dirt and cheeky worms. The child pulls the pill along: it scrubs where it goes, and punches every worm it meets.</summary>
public sealed class IntestineActivity : ActivityBase
{
    const int MostSmall = 3;
    const float Above = 3.4f;

    /// <summary>The way as it is drawn.</summary>
    static readonly Curve way = Curve.Through(new(5.05f, 2.2f), new(3, 2.3f), new(0, 2.1f), new(-3.1f, 2.25f), new(-4.7f, 1.2f), new(-3.3f, 0.05f), new(0, 0.2f),
        new(3.2f, -0.02f), new(4.75f, -1.12f), new(3.3f, -2.25f), new(0, -2.1f), new(-3.3f, -2.28f), new(-5, -2.35f));

    /// <summary>Two ways in which the worms can sit.</summary>
    static readonly float[][] patterns = [[0.1f, 0.2f, 0.33f, 0.45f, 0.55f, 0.66f, 0.78f, 0.9f], [0.13f, 0.25f, 0.37f, 0.48f, 0.6f, 0.71f, 0.83f, 0.93f]];

    readonly Surface dirt = new(StomachCureActivity.Art + "gut_dirt");
    readonly GuidedPill pill;
    readonly List<IntestineWorm> worms = [];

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
            worms.Add(new(way, share, isSmall));
            // The circle's offset of 0.4 undoes the 0.4 by which the worm sits below the way, so
            // the pill's fist meets it on the line itself.
            Add(new Node("worm") { worms[^1], new Circle(0.45f) { Offset = new(0, 0.4f) } });
        }
        var start = way.At(0);
        Add(new Node("pill", start.X + 0.4f, start.Y + Above) { pill });
    }

    public override async Flow Play()
    {
        await Seconds(0.6f);
        Sounds.Play("narr_vet_35");
        Run(Giggle());
        await pill.Play();
        dirt.Finish(visible: false);
        Sounds.Play("stomach_4_particle");
        foreach (float share in (float[])[0.15f, 0.4f, 0.6f, 0.85f]) Effects.Play(Effects.Sparkle(size: 1.6f), way.At(share));
        await pill.Leave();
    }

    /// <summary>The last one has nobody left to giggle with.</summary>
    async Flow Giggle()
    {
        // Counts the worms still unhit: with eight, the murmur ends at the seventh hit.
        using (Run(Aids.Murmur("stomach_4_virus"))) await Until(() => worms.Count(w => !w.IsHit) < 2);
    }
}

/// <summary>A worm who makes himself at home and strolls about on the way, until a glove comes.</summary>
public sealed class IntestineWorm(Curve way, float begins, bool isSmall) : Component
{
    const float Strolls = 0.5f, Pace = 0.35f;
    static readonly Vector2 low = new(0, -0.4f);
    static readonly string[] skins = ["blue", "green", "purple"];
    readonly Puppet worm = new(StomachCureActivity.Art + "worm") { Skin = Dice.Pick(skins), Height = isSmall ? 0.82f : 1 };
    /// <summary>
    /// Strolls are measured from this fixed spot and not from share, so he cannot drift away along
    /// the gut.
    /// </summary>
    readonly float home = begins;
    float share = begins;

    public bool IsHit { get; private set; }

    protected override void OnCreate()
    {
        Node.Add(worm);
        Node.Position = way.At(home) + low;
    }

    protected override void OnStart() => Run(Live());

    async Flow Live()
    {
        // The sides alternate: the first stroll is half a unit from home, each later one about a
        // whole unit across it, some 2.9 seconds at 0.35 units a second.
        for (float side = Dice.Pick(-1f, 1f); ; side = -side)
        {
            worm.Play("idle", loop: true);
            await Seconds(Dice.Between(1, 3f));
            await worm.Play("tease");
            worm.Play("idle", loop: true);
            await Stroll(home + side * Strolls / way.Length);
        }
    }

    /// <summary>Head first.</summary>
    async Flow Stroll(float goal)
    {
        worm.Speed = 2;
        // Changes the sign of the scale and keeps its size. The goal's x decides, because the way
        // runs left in one bend and right in the next.
        worm.Node.Scale.X = MathF.CopySign(worm.Node.Scale.X, way.At(goal).X - way.At(share).X);
        // Dividing by the length turns units into a share. He stops within one step of the goal,
        // or he would step over it and back for ever.
        for (float step = Pace * Clock.Step / way.Length; MathF.Abs(goal - share) > step; await NextFrame)
        {
            share += MathF.CopySign(step, goal - share);
            Node.Position = way.At(share) + low;
        }
        worm.Speed = 1;
    }

    /// <summary>He flies off, head over heels; false if he has been hit already.</summary>
    public bool BeHit()
    {
        if (IsHit) return false;
        IsHit = true;
        // Comes before Fly is run: it ends Live, which would otherwise go on setting the position
        // during the flight.
        StopFlows();
        Run(Fly());
        return true;
    }

    async Flow Fly()
    {
        Sounds.Play("stomach_4_virus_die");
        Effects.Play(Effects.Burst(Paint.Yellow, 0.8f), Node.WorldPosition + new Vector2(0, 0.4f));
        worm.Play("dizzy", loop: true);
        // Turn, growth and fade (0.6 and 0.5) take the same 1.1 seconds as the jump, so awaiting
        // the jump is enough before the node is switched off.
        Node.TurnBy(Dice.Pick(-720, 720), 1.1f);
        Node.ScaleTo(Node.Scale * 1.7f, 1.1f);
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

    /// <summary>
    /// The parts make the same kind of hop, each with a larger offset than the one before, so the
    /// hump travels through the body.
    /// </summary>
    static Pose Crawl(Pose p, float t, float length, float wide) =>
        p.Move("head", 0, -2.4f * wide * Cast.Timing.Hop(t, length)).Move("part_1", 0, -3 * wide * Cast.Timing.Hop(t, length, 0.2f))
        .Move("part_2", 0, -3 * wide * Cast.Timing.Hop(t, length, 0.4f)).Move("part_3", 0, -3 * wide * Cast.Timing.Hop(t, length, 0.6f));
}

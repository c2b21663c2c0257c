namespace Lumipa.Runner;

/// <summary>
/// How all of them are made: a figure with a belly of glass, full of the jelly of its world. It is soft: what hits it makes it swing, and its eyes
/// follow whoever flies there. At the end it has had too much.
/// </summary>
public abstract class JellyBoss : BossBase
{
    const float Raised = 132, Returns = 7;

    /// <summary>So far beyond an edge it is out of sight; and so small it is whenever it comes in from one.</summary>
    protected const float Outside = 2.6f, Small = 0.62f;

    readonly Node tackle = new Node("tackle") { new Harm(), new Circle(0.9f) }.Hidden();

    readonly JellyBelly jelly = new() { Order = 1 };
    readonly Sprite glass = new("runner/boss/glass") { Order = 2 };
    readonly Node soft = new("soft");
    readonly Particles steam = new(Effects.Steam(size: 1.2f) with { Rate = 9, Spread = new(2, 0.1f), Angle = (60, 120), Speed = (1.2f, 2.2f) }) { Order = 3, IsOpen = false };
    readonly string drawing;
    readonly Spring aside = new(300, 13), up = new(300, 13);

    protected JellyBoss(EMapKind world)
    {
        drawing = $"runner/worlds/{world.ToString().ToLowerInvariant()}/boss/boss";
        Figure = new(drawing) { Height = 4.15f };
        Head = new Picture(drawing + "#head").Trimmed();
        jelly.Kind = world;
        Figure.Bone("belly").Add(jelly, glass);
        soft.Add(Figure);
        Body.Add(new SortGroup { Order = Order });
        Body.Add(soft);
    }

    public override Puppet Figure { get; }
    public override Picture Head { get; }
    protected override Shape Outline => new Capsule(new(0, -0.7f), new(0, 1.5f), 1.05f);

    protected override void OnCreate()
    {
        base.OnCreate();
        // What it will look like later is made ready with the rest.
        Body.Add(new Node("later") { new Puppet(drawing) { Height = Figure.Height, Skin = "angry" }, new Sprite("runner/boss/glass:burst") }.Hidden());
        Body.Add(new Node("steam", 0, 2) { steam }, tackle);
    }

    public override void Bump(Vector2 place, float force = 1)
    {
        var at = Body.ToLocal(place);
        jelly.Splash(Math.Clamp(at.X, -0.6f, 0.6f), 2.6f * force);
        Knock(at.X < 0 ? 1.5f * force : -1.5f * force, 0.38f * force);
    }

    void Knock(float x, float y) => (aside.Pace, up.Pace) = (aside.Pace + x, up.Pace + y);

    protected override void OnAnimate()
    {
        soft.Position = new(aside.Swing(), up.Swing());
        soft.Turn = -50 * aside.At;
        Figure.Pose("look", Math.Clamp((Watched().Y - Body.Position.Y) / 4 + 0.5f, 0, 1), layer: 2);
        jelly.Heat = IsBeaten ? 1 : 1 - HpPer;
    }

    // ---- how it gets about

    /// <summary>Off to the right, with a secret; unless it has gone already.</summary>
    protected async Flow Leave()
    {
        if (MathF.Abs(Body.Position.X) > Camera.Area.Right) return;
        Figure.Play("laugh", loop: true);
        PlaySound("joy_01");
        await Seconds(0.7f);
        Figure.Play("move", loop: true);
        await Body.MoveX(Camera.Area.Right + Outside, 0.8f).Ease(InBack);
    }

    /// <summary>It is still away, and comes home from the right when it is wanted.</summary>
    protected void WaitOutside() => (Body.Position, Body.Scale, Body.Turn) = (new(Camera.Area.Right + Outside, Home.Y), Vector2.One, 0);

    /// <summary>From the right, as if it had never been anywhere else.</summary>
    protected async Flow ComeHome()
    {
        WaitOutside();
        await BossBackToPos(Returns);
    }

    /// <summary>Small, beyond the edge that a band comes from, and looking along it.</summary>
    protected void StandBehind(Band band) => (Body.Position, Body.Scale) = (band.Inside(-Outside), new Vector2(band.From == Side.Left ? -Small : Small, Small));

    /// <summary>While this is going on it is no soft toy.</summary>
    protected async Flow Hurt(Flow meanwhile)
    {
        (tackle.Active, IsSoft) = (true, false);
        try { await meanwhile; }
        finally { (tackle.Active, IsSoft) = (false, true); }
    }

    /// <summary>It comes itself, all along a band whose warning is over; out of the sky head first.</summary>
    protected async Flow Charge(Band band, float speed, string clip)
    {
        StandBehind(band);
        Body.Turn = band.From == Side.Up ? 180 : 0;
        Figure.Play(clip, loop: true);
        await Hurt(Pass(band, speed));
        (Body.Scale, Body.Turn) = (Vector2.One, 0);             // whoever meets somebody on the way turns round on his way home
    }

    async Flow Pass(Band band, float speed) => await Body.MoveAtSpeed(band.Beyond(Outside), speed);

    protected void Send(Strike strike) => Strikes.Add(new Node("strike") { strike });

    /// <summary>Sends all of these, and waits until the last one is gone.</summary>
    protected async Flow SendAll(IEnumerable<Strike> strikes)
    {
        var sent = strikes.ToList();
        foreach (var strike in sent) Send(strike);
        await Until(() => sent.TrueForAll(strike => strike.Node.IsDestroyed));
    }

    /// <summary>Bands side by side, never over each other.</summary>
    protected IEnumerable<Band> Pick(Side side, int count) => Grid.Pick(1, Enumerable.Repeat(side, count));

    protected override void Redden() => steam.IsOpen = true;

    /// <summary>It is too much: the belly swells, and swells.</summary>
    public override async Flow Burst(Action<Vector2> burst)
    {
        var belly = Figure.Bone("belly");
        PlaySound("scream_02");
        Figure.Play("swell");
        Body.ScaleTo(1.14f, 1.1f).Ease(InQuad);
        for (float size = 1.1f; size < 1.4f; size += 0.08f)
        {
            Sounds.Play("boss_belly_swells");
            Bump(belly.WorldPosition + new Vector2(size > 1.2f ? 0.5f : -0.5f, 0), 3);
            await belly.ScaleTo(size, 0.27f).Ease(OutBack);
        }
        Body.ScaleTo(1, 0.2f);
        steam.IsOpen = false;
        (jelly.Enabled, glass.Picture, belly.Scale) = (false, "runner/boss/glass:burst", Vector2.One);
        Figure.Skin = "plain";
        Figure.Play("hit", loop: true);
        Knock(4, 2);
        burst(belly.WorldPosition);
        await Seconds(1.1f);
        Figure.Bone("hand_l").Add(new Node("hanky", 0, -0.32f) { new Sprite("runner/boss/hanky") { Order = 3, FlipX = true } }.Turned(Raised));
    }
}

namespace Lumipa.Runner;

/// <summary>
/// The robot that has swallowed all the sweets of the city. It throws bombs, sends its fists, lets long hands shine in from the edges, and at last
/// comes along itself.
/// </summary>
public sealed class CityBoss : BossBase
{
    const float Height = 4.15f, Climbs = 5, Hurries = 10, Small = 0.62f, Outside = 2.6f, SocketHigh = 0.5f, Lowest = -1.4f, Highest = 0.5f, Raised = 132;

    readonly Puppet figure = new("runner/worlds/city/boss/boss") { Height = Height };
    readonly JellyBelly jelly = new() { Order = 1 };
    readonly Sprite glass = new("runner/worlds/city/boss/glass") { Order = 2 };
    readonly Node soft = new("soft"), tackle = new Node("tackle") { new Harm(), new Circle(0.9f) }.Hidden();
    readonly Particles smoke = new(Effects.Puff(size: 0.9f) with { Burst = 0, Rate = 24, Speed = (0.1f, 0.6f), StaysBehind = true }) { Order = -1, IsOpen = false };
    readonly Particles steam = new(Effects.Steam(size: 1.2f) with { Rate = 9, Spread = new(2, 0.1f), Angle = (60, 120), Speed = (1.2f, 2.2f) }) { Order = 3, IsOpen = false };
    Vector2 knock, swing;

    protected override BossTable Table { get; } = new(100, new(1, 2, 4.5f), new(1, 2, 6), new(2, 2, 0), new(1, 0.6f, 8));
    protected override Vector2 Home => new(3.84f, -0.05f);
    protected override Shape Outline => new Capsule(new(0, -0.7f), new(0, 1.5f), 1.05f);

    public override Puppet Figure => figure;
    public override Picture Head { get; } = new Picture("runner/worlds/city/boss/boss#head").Trimmed();

    public CityBoss()
    {
        figure.Bone("belly").Add(jelly, glass);
        soft.Add(figure);
        Body.Add(new SortGroup { Order = Order });
        Body.Add(soft);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // What it will look like later is made ready with the rest.
        Body.Add(new Node("later") { new Puppet("runner/worlds/city/boss/boss") { Height = Height, Skin = "angry" }, new Sprite("runner/worlds/city/boss/glass:burst") }.Hidden());
        Body.Add(tackle, new Node("steam", 0, 2) { steam }, new Node("smoke", 0.8f, -1) { smoke });
    }

    public override void Bump(Vector2 place, float force = 1)
    {
        var at = Body.ToLocal(place);
        jelly.Splash(Math.Clamp(at.X, -0.6f, 0.6f), 2.6f * force);
        swing += new Vector2(at.X < 0 ? 1 : -1, 0.25f) * (1.5f * force);
    }

    protected override void OnAnimate()
    {
        swing += (-300 * knock - 13 * swing) * Clock.Step;
        knock += swing * Clock.Step;
        soft.Position = knock;
        soft.Turn = -50 * knock.X;
        figure.Pose("look", Math.Clamp((Watched().Y - Body.Position.Y) / 4 + 0.5f, 0, 1), layer: 2);
        jelly.Heat = IsBeaten ? 1 : 1 - HpPer;
    }

    /// <summary>It has always room for one more.</summary>
    protected override async Flow Greet()
    {
        var sweet = new Node("sweet") { new Sprite("runner/common/jelly:green") { Order = 4 } };
        var show = figure.Play("gulp");
        await figure.Event("throw");
        Body.Add(sweet);
        sweet.WorldPosition = figure.Bone("hand_l").WorldPosition;
        sweet.JumpTo(new(-0.1f, 1.25f), 1.1f, 0.42f);
        sweet.TurnBy(360, 0.42f);
        await figure.Event("catch");
        sweet.Destroy();
        PlaySound("munch");
        await figure.Event("gulp");
        PlaySound("gulp");
        Bump(Body.Position, 3);
        await show;
        await base.Greet();
    }

    protected override void Redden() => steam.IsOpen = true;

    protected override Flow Attack(BossPattern pattern, int kind, int run) => kind switch
    {
        0 => ThrowBombs(pattern),
        1 => Punch(pattern),
        2 => ShineHands(pattern, run),
        _ => Dash(pattern, run),
    };

    /// <summary>Up or down, so that its fist is near a row. The whole of it stays in sight.</summary>
    Tween Climb(Band row, float speed) => Body.MoveAtSpeed(new(Home.X, Math.Clamp(row.Middle - SocketHigh, Lowest, Highest)), speed);

    public override bool Teaches => true;

    public override async Flow Teach(PlayerBossController hero, Func<bool> waits)
    {
        Sounds.Play("boss_robot_attack");
        figure.Play("bomb");
        figure.Queue("laugh", loop: true);
        await figure.Event("throw");
        Throw(new() { Band = new(Side.Right, 2), Grid = Grid, Speed = Table.Patterns[0].Speed, Waits = waits, Ready = hero.Node.Position.X + 2.4f });
    }

    /// <summary>It is too much: the belly swells, and swells.</summary>
    public override async Flow Burst(Action<Vector2> burst)
    {
        var belly = figure.Bone("belly");
        PlaySound("scream_02");
        figure.Play("swell");
        Body.ScaleTo(1.14f, 1.1f).Ease(InQuad);
        for (float size = 1.1f; size < 1.4f; size += 0.08f)
        {
            PlaySound("swell");
            Bump(belly.WorldPosition + new Vector2(size > 1.2f ? 0.5f : -0.5f, 0), 3);
            await belly.ScaleTo(size, 0.27f).Ease(OutBack);
        }
        Body.ScaleTo(1, 0.2f);
        steam.IsOpen = false;
        (jelly.Enabled, glass.Picture, belly.Scale) = (false, "runner/worlds/city/boss/glass:burst", Vector2.One);
        figure.Skin = "plain";
        figure.Play("hit", loop: true);
        swing += new Vector2(4, 2);
        burst(belly.WorldPosition);
        await Seconds(1.1f);
        figure.Bone("hand_l").Add(new Node("hanky", 0, -0.32f) { new Sprite("runner/worlds/city/boss/hanky") { Order = 3, FlipX = true } }.Turned(Raised));
    }

    // ---- 0: bombs

    async Flow ThrowBombs(BossPattern pattern)
    {
        Sounds.Play("boss_robot_attack");
        figure.Play("bomb");
        figure.Queue("idle", loop: true);
        await figure.Event("throw");
        foreach (var row in Grid.Pick(1, Enumerable.Repeat(Side.Right, pattern.Count))) Throw(new() { Band = row, Grid = Grid, Speed = Speed(pattern) });
    }

    void Throw(Bomb bomb)
    {
        bomb.Missed += () => figure.Play("pout", layer: 1);
        var from = figure.Bone("hand_l").WorldPosition;
        Strikes.Add(new Node("bomb", from.X, from.Y) { bomb });
    }

    // ---- 1: the fist flies along one row and comes back on another

    async Flow Punch(BossPattern pattern)
    {
        RocketPunch? fist = null;
        try
        {
            var row = Grid.Pick(Side.Right);
            await Climb(row, Climbs);
            Sounds.Play("boss_robot_missile_energy");
            figure.Play("ready", loop: true);
            await Seconds(0.8f);
            await Grid.Warn(row);

            Sounds.Play("boss_robot_missile_launch");
            var hand = figure.Bone("hand_l");
            fist = new RocketPunch { IsAngry = IsAngry };
            Strikes.Add(new Node("fist", hand.WorldPosition.X, hand.WorldPosition.Y) { fist });
            fist.Node.MoveY(row.Middle, RocketPunch.ToRow);
            figure.Slot("fist_l").Look = "off";
            figure.Play("wait", loop: true);
            Bump(hand.WorldPosition, 1.5f);
            await fist.Node.MoveX(row.Beyond(1.6f).X, (hand.WorldPosition.X - row.Beyond(1.6f).X) / Speed(pattern)).Ease(Linear);

            var back = Grid.Pick(Side.Left);
            await Climb(back, Hurries);
            if (GameManager.CanPlayBossNarr(World)) Sounds.Play("narr_brisko_90");
            await Grid.Warn(back);
            fist.TurnBack(back.Middle);
            Sounds.Play("boss_robot_missile_launch");
            await fist.Node.MoveAtSpeed(new(hand.WorldPosition.X, back.Middle), Speed(pattern));
            Sounds.Play("boss_robot_missile_back");
            Bump(fist.Node.Position, 4);
        }
        finally
        {
            figure.Slot("fist_l").Look = null;
            fist?.Node.Destroy();
        }
        await figure.Play("link");
        figure.Play("idle", loop: true);
    }

    // ---- 2: long hands with a light at their ends

    async Flow ShineHands(BossPattern pattern, int run)
    {
        await Leave();
        var sides = Enumerable.Range(0, pattern.Count).Select(_ => Dice.Pick(Side.Left, Side.Right, Side.Up, Side.Down));
        var hands = Grid.Pick(1, sides).Select(band => new LaserHand { Band = band, Grid = Grid, IsAngry = IsAngry }).ToList();
        foreach (var hand in hands) Strikes.Add(new Node("hand") { hand });
        await Until(() => hands.TrueForAll(h => h.Node.IsDestroyed));
        if (run == 2) await BossBackToPos(Climbs);
    }

    /// <summary>Off to the right, with a secret; unless it has gone already.</summary>
    async Flow Leave()
    {
        if (MathF.Abs(Body.Position.X) > Camera.Area.Right) return;
        figure.Play("laugh", loop: true);
        PlaySound("joy_01");
        await Seconds(0.7f);
        figure.Play("move", loop: true);
        await Body.MoveX(Camera.Area.Right + Outside, 0.8f).Ease(InBack);
    }

    // ---- 3: it comes itself

    async Flow Dash(BossPattern pattern, int run)
    {
        await Leave();
        try
        {
            var band = Grid.Pick(Dice.Pick(Side.Left, Side.Right), wide: 2);
            await Grid.Warn(band, 1.2f);
            Body.Position = band.Inside(-Outside);
            Body.Scale = new Vector2(band.From == Side.Left ? -1 : 1, 1) * Small;
            figure.Play("side", loop: true);
            (tackle.Active, smoke.IsOpen, IsSoft) = (true, true, false);
            Sounds.Play("boss_robot_attack");
            Sounds.Play("boss_robot_zet");
            await Body.MoveAtSpeed(band.Beyond(Outside), Speed(pattern));
        }
        finally
        {
            (tackle.Active, smoke.IsOpen, IsSoft) = (false, false, true);
            Body.Scale = Vector2.One;
        }
        if (run == 2) Body.Position = new(Camera.Area.Right + Outside, Home.Y);
    }
}

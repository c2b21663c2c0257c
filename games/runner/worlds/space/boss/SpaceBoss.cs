/*
 * Drives a boss that fights with tools, one attack flow for each kind. Stars, water and the final
 * blast work inside With, which puts the tool into the hand and hides it afterwards; the hammer is
 * a strike of its own, SqueakyHammer, and needs no hand. Stars and blast begin with BossBackToPos,
 * while hammer and water leave first and come home at the end. The harder mode adds cannons,
 * cushions and a large ball.
 */
namespace Lumipa.Runner;

/// <summary>A tinkerer from far away: a cannon that shoots confetti, a hammer that squeaks, a water pistol, and a vacuum cleaner for stars.</summary>
public sealed class SpaceBoss() : JellyBoss(EMapKind.Space)
{
    const string Art = "runner/worlds/space/boss/";
    /// <summary>
    /// Jets is both the width of the warned area and the number of water jets, so the two stay
    /// equal.
    /// </summary>
    const int Jets = 6, Volleys = 2;
    /// <summary>
    /// Spray reads sweeps by run, so run must lie between 0 and 2 there.
    /// </summary>
    static readonly Side[] sweeps = [Side.Left, Side.Right, Side.Left], all = [Side.Left, Side.Right, Side.Up, Side.Down];

    readonly Sprite weapon = new(Art + "weapon:cannon") { Order = 3 };

    /// <summary>
    /// Speed differs in meaning: the stars fly at 5, but for hammer and water it divides times, by
    /// 1 here and by 1.2 in the harder mode.
    /// </summary>
    protected override BossTable Easy { get; } = new(105, new(2, 2, 5), new(0, 2, 1), new(0, 2, 1), new(4, 2, 6));
    protected override BossTable Hard { get; } = new(210, new(3, 1.5f, 9), new(2, 1.5f, 1.2f), new(1, 1.5f, 1.2f), new(8, 1.5f, 8));
    protected override Vector2 Home => new(4.15f, -0.1f);

    protected override void OnCreate()
    {
        base.OnCreate();
        // Hung on the hand's bone, the tool follows the arm through the clips.
        Figure.Bone("hand_l").Add(new Node("weapon", 0, -0.3f) { weapon }.Hidden());
    }

    protected override Flow Attack(BossPattern pattern, int kind, int run) => kind switch
    {
        0 => ShootStars(pattern),
        1 => Hammer(pattern),
        2 => Spray(pattern, run),
        _ => Blast(pattern),
    };

    /// <summary>It always has the right thing with it. What it does with it ends with putting it away.</summary>
    async Flow With(string what, Func<Flow> work)
    {
        weapon.Picture = Art + "weapon:" + what;
        Sounds.Play("boss_space_attack_ready");
        Sounds.Play("boss_space_weapon_appear");
        Figure.Play("draw");
        Figure.Queue("aim", loop: true);
        weapon.Node.PopIn(1, 0.4f);
        // The finally hides the tool even if the work throws. The half second covers the pop of
        // 0.4, which is not awaited, so the work starts with the tool fully out.
        try
        {
            await Seconds(0.5f);
            await work();
        }
        finally { weapon.Node.Active = false; }
    }

    // ---- 0: confetti stars along the rows, and then two more out of the sky

    async Flow ShootStars(BossPattern pattern)
    {
        await BossBackToPos(5);
        await With("cannon", () => Salvo(pattern));
    }

    async Flow Salvo(BossPattern pattern)
    {
        // The second salvo waits for the first to be over: 2 stars from the right and then 4 from
        // above, or 3 and 5 in the harder mode.
        foreach (var (side, count) in new[] { (Side.Right, pattern.Count), (Side.Up, pattern.Count + 2) })
        {
            Figure.Play(side == Side.Right ? "fire_side" : "fire_up");
            Figure.Queue("aim", loop: true);
            Sounds.Play("boss_space_bazooka_shot");
            Effects.Play(Effects.Confetti(0.8f) with { Burst = 16, Rate = 0, Angle = (60, 200), Speed = (2, 6) }, Figure.Bone("hand_l").WorldPosition, Order + 2);
            await SendAll(Pick(side, count).Select(band => new Flyer { Band = band, Grid = Grid, Look = Art + "star", Speed = pattern.Speed, Spin = 360, Bursts = Pop }));
        }
    }

    static void Pop(Vector2 place) => Effects.Play(Effects.Confetti(0.6f) with { Burst = 18, Rate = 0, Angle = (0, 360), Speed = (1.5f, 4), Drag = 2, Life = (0.6f, 1.1f) }, place);

    // ---- 1: here, there, and there: the hammer

    async Flow Hammer(BossPattern pattern)
    {
        await Leave();
        Side[] sides = [Dice.Pick(Side.Left, Side.Right), Side.Down, Side.Up];
        // One of left and right, plus below and above: three different edges in a random order.
        Dice.Shuffle(sides);
        foreach (var side in sides)
        {
            var band = Grid.Pick(side, 2);
            Sounds.Play("boss_space_teleport_axe");
            // Cannons shoot across the hammer's way: from above when it comes from a side,
            // otherwise from left and right by turns. A Count of 2 gives one at either side; in
            // the easier mode the range is empty and the hammer comes alone.
            Side[] edges = side is Side.Left or Side.Right ? [Side.Up] : [Side.Left, Side.Right];
            var cannons = Grid.Pick(1, Enumerable.Range(0, IsHard ? pattern.Count : 0).Select(i => edges[i % edges.Length])).Select(b => new ShootingCannon { Band = b, Grid = Grid, Look = Art + "star", Speed = 8, Spin = 360, Bursts = Pop });
            await SendAll([new SqueakyHammer { Band = band, Grid = Grid, Haste = pattern.Speed }, .. cannons]);
        }
        await ComeHome();
    }

    // ---- 2: water over six columns, one after the other; in the harder mode cushions close the last but one

    async Flow Spray(BossPattern pattern, int run)
    {
        await Leave();
        var side = sweeps[run];
        var row = new Band(side, 1);
        // Columns 0 to 5 from the left, 2 to 7 from the right. The 2 agrees with the column that
        // Sweep works out just as long as Band.Columns is 8.
        var area = new Band(Side.Up, side == Side.Left ? 0 : 2, Jets);
        StandBehind(row);
        await With("gun", () => Sweep(pattern, row, area));
        await Body.MoveX(row.Inside(-Outside).X, 0.6f).Ease(InBack);
        await ComeHome();
    }

    async Flow Sweep(BossPattern pattern, Band row, Band area)
    {
        // The cushions ask for this through Goes and hold their column until it is true, so the
        // finally below must set it however the sweep ends.
        bool isOver = false;
        // They close the outermost column at the far end. Of the two that the water spares, the
        // one beside it stays open.
        if (IsHard) Send(new CushionWall { Band = new(Side.Up, row.From == Side.Left ? Band.Columns - 1 : 0), Grid = Grid, Goes = () => isOver });
        if (row.From == Side.Left) TellOfSurprise();
        // Runs beside the sweep until the last jet has had its turn: 1.7 + 6 * 0.28 = 3.38 seconds
        // at speed 1, and 3.1 at 1.2. It is disposed of when the method ends.
        using var red = Run(Grid.Warn(area, 1.7f + Jets * 0.28f / pattern.Speed));
        try
        {
            await All(Seconds(1.7f), Body.MoveX(row.Inside(0.9f).X, 0.9f).Ease(OutQuad));
            Figure.Play("spray", loop: true);
            for (int i = 0; i < Jets; i++)
            {
                // From the right it counts down, 7 to 2 with 8 columns.
                int column = row.From == Side.Left ? i : Band.Columns - 1 - i;
                // A jet lasts 0.3 and the next follows after 0.28, so there is no pause between
                // them.
                Send(new Field { Band = new(Side.Down, column), Grid = Grid, Ray = Ray.Water, Warns = 0, Lasts = 0.3f / pattern.Speed, Sound = "boss_space_gun_repeatedly" });
                await Seconds(0.28f / pattern.Speed);
            }
            await Seconds(0.4f);
        }
        finally { isOver = true; }
    }

    // ---- 3: everything it has sucked in comes out again

    async Flow Blast(BossPattern pattern)
    {
        await BossBackToPos(5);
        await With("cleaner", () => Release(pattern));
    }

    static async Flow Suck()
    {
        await Sounds.Play("boss_space_black_hole_01");
        Sounds.Play("boss_space_black_hole_02");
    }

    /// <summary>In the harder mode one of them is larger.</summary>
    IEnumerable<Flyer> Balls(BossPattern pattern, int count) => Grid.Pick(1, Enumerable.Range(0, count).Select(_ => Dice.Pick(all))).Select((band, i) => new Flyer
    {
        Band = band, Grid = Grid, Look = Art + "ball", Speed = pattern.Speed, Size = IsHard && i == 0 ? 1.3f : 1, Spin = 200, Sound = "boss_space_black_hole_shot", Bursts = Pop,
    });

    /// <summary>Two volleys, and then all that is left at once. In the harder mode the largest ball comes before, between or after them.</summary>
    async Flow Release(BossPattern pattern)
    {
        Figure.Play("energy", loop: true);
        // Not awaited, so its two sounds follow each other while the balls already come.
        Run(Suck());
        // -1 matches no volley. 0 stands in the draw twice, which favours the start; 2 is met in
        // the last pass, which sends no balls of its own.
        int swells = IsHard ? Dice.Pick(0, 0, 1, Volleys) : -1;
        for (int volley = 0; volley <= Volleys; volley++)
        {
            if (volley == swells) await SendAll([new LargeBall { Band = Grid.Pick(Side.Up, 4), Grid = Grid }]);
            // The second volley has one ball more: 2 and 3 from a Count of 4, 4 and 5 from 8.
            if (volley < Volleys) await SendAll(Balls(pattern, pattern.Count / 2 + volley));
        }
        // Six columns from 1 on, so column 0 stays free, and so does the last of 8.
        var middle = new Band(Side.Up, 1, 6);
        Sounds.Play("boss_space_attack_blast");
        await Grid.Warn(middle, 2);
        Figure.Play("ultimate", loop: true);
        await SendAll([new Field { Band = middle, Grid = Grid, Ray = Ray.Stars, Warns = 0, Lasts = 0.9f, Shakes = true, Sound = "boss_space_black_hole_blast" }]);
        Figure.Play("idle", loop: true);
    }
}

/// <summary>It swings in from an edge and hits half of its band. It says squeak.</summary>
public sealed class SqueakyHammer : Strike
{
    const float Long = 5.4f;
    readonly Node arm = new("arm");

    public required float Haste { get; init; }

    protected override float Notice => 1.3f;
    protected override Shape Reach => new Box(Long, Band.Harm) { Offset = new(Long / 2, 0) };

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Position = Band.Inside(-0.3f);
        // The node looks along the band from its edge, so an arm turned to 0 lies in the band, and
        // the reach runs from the pivot to 5.4.
        Node.Turn = Band.Way.Angle();
        arm.Add(new Sprite("runner/worlds/space/boss/hammer") { Order = Order });
        // 80 is raised, 62 peeps in, 0 is the blow, and 90 takes it away again.
        arm.Turn = 80;
        Node.Add(arm);
    }

    protected override async Flow Wait() => await arm.TurnTo(62, 0.4f).Ease(OutBack);

    protected override async Flow Cross()
    {
        // Haste divides the time, so it must be above zero: 0.22 seconds at 1, about 0.18 at 1.2.
        await arm.TurnTo(0, 0.22f / Haste).Ease(InQuad);
        Sounds.Play("boss_space_hammer");
        Camera.Shake(0.12f, 0.25f);
        arm.Squash(0.2f);
        Effects.Play(Effects.Burst(Paint.Yellow, 1.2f), Node.ToWorld(new(Long - 0.8f, 0)));
        await Seconds(0.45f);
    }

    protected override async Flow Leave() => await arm.TurnTo(90, 0.4f).Ease(InQuad);
}

/*
 * Runs the fight of one jelly boss: Attack turns a kind into an attack flow, and the last kind
 * alternates between two of them. The breath, the blizzard and the slam warn of a band themselves
 * and then send a Field into it with Warns at 0. Flows that begin with Leave end with ComeHome;
 * the others start or finish with BossBackToPos. The slam event of the clip sets the beat for
 * Stamp and Slam.
 */
namespace Lumipa.Runner;

/// <summary>A snow monster with ear muffs. It blows, curls up and rolls, lets it snow lumps, and shakes the whole mountain.</summary>
public sealed class SnowLandBoss() : JellyBoss(EMapKind.SnowLand)
{
    const string Art = "runner/worlds/snowland/boss/";
    /// <summary>
    /// The body stands Mouth below the middle of a band, so that the breath comes out level with
    /// it; Sweeps is how far it drifts meanwhile in the harder mode.
    /// </summary>
    const float Mouth = 1.15f, Sweeps = 1;
    /// <summary>
    /// Stamp takes these by i % 3, and its tests for i % 3 == 2 mean the rabbit, which does not
    /// spin and has its own sound. A new order or length needs new tests there.
    /// </summary>
    static readonly string[] lumps = ["lump", "lump", "rabbit"];

    readonly Particles snow = new(new()
    {
        Pictures = ["cast/things/fx/flake"], Rate = 30, Life = (2, 3), Spread = new(18, 0.4f), Angle = (255, 275), Speed = (3, 5), Size = (0.2f, 0.5f), Spin = (-60, 60), Growth = (1, 1, 1),
    }) { Order = Strike.Order - 1, IsOpen = false };

    /// <summary>
    /// The patterns follow the kinds in Attack. The first number is read as Count and the last as
    /// Speed: 4 lumps at speed 6 for Stamp, while Blow takes its Count as seconds.
    /// </summary>
    protected override BossTable Easy { get; } = new(80, new(3, 2, 0), new(0, 2, 9), new(4, 2, 6), new(0, 2, 0));
    protected override BossTable Hard { get; } = new(170, new(3, 1.5f, 0), new(0, 1.5f, 12), new(6, 1.5f, 8), new(0, 1.5f, 0));
    protected override Vector2 Home => new(4.13f, -0.3f);

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Node("snow", 0, Camera.Area.Top + 0.5f) { snow });
    }

    protected override Flow Attack(BossPattern pattern, int kind, int run) => kind switch
    {
        0 => Blow(pattern),
        1 => Roll(pattern),
        2 => Stamp(pattern),
        _ => run % 2 == 0 ? Storm() : Slam(),
    };

    static void Roar()
    {
        Sounds.Play("boss_snowland_attack");
        Sounds.Play("boss_snowmonster_attack");
    }

    // ---- 0: a long cold breath

    async Flow Blow(BossPattern pattern)
    {
        var band = Grid.Pick(Side.Right, IsHard ? 3 : 2);
        Figure.Play("move", loop: true);
        // The clamp holds the body back when the band lies far up or down: a middle of 1 gives
        // -0.15, but a middle of 2.5 would give 1.35 and stops at 0.6.
        await Body.MoveTo(new(Home.X, Math.Clamp(band.Middle - Mouth, -1.5f, 0.6f)), 0.6f).Ease(InOutQuad);
        Sounds.Play("boss_snowmonster_attack_beem");
        Sounds.Play("boss_snowland_beem");
        Figure.Play("energy", loop: true);
        await Grid.Warn(band, 1.2f);
        Figure.Play("shot", loop: true);
        // Not awaited, so the body drifts while the breath is out. It moves one unit towards
        // Home's height: from 0.6 down to -0.4, from -1.5 up to -0.5.
        if (IsHard) Body.MoveY(Body.Position.Y + (Body.Position.Y > Home.Y ? -Sweeps : Sweeps), pattern.Count).Ease(InOutQuad);
        // A Count of 3 makes the breath last 2 seconds.
        await SendAll([new Field { Band = band, Grid = Grid, Ray = Ray.Frost, Mouth = Figure.Bone("mouth"), Warns = 0, Lasts = pattern.Count - 1, Sound = "boss_snowland_attack_beem" }]);
        await BossBackToPos(5);
    }

    // ---- 1: across, back on another way, and a snowball after it

    async Flow Roll(BossPattern pattern)
    {
        await Leave();
        // The second charge takes the opposite side in either mode, so exactly one of the two
        // comes from the left and gets the extra notice.
        var side = IsHard ? Dice.Pick(Side.Left, Side.Right) : Side.Right;
        foreach (var from in new[] { side, side == Side.Left ? Side.Right : Side.Left })
        {
            var band = Grid.Pick(from, 2);
            if (from == Side.Left) TellOfSurprise();
            await Grid.Warn(band, 1.2f);
            Sounds.Play("boss_snowland_rush_hard");
            await Charge(band, pattern.Speed, "roll_01");
        }
        Roar();
        Sounds.Play("boss_snowmonster_attack_ball");
        Sounds.Play("boss_snowland_rush_ball");
        // The ball comes from the side of the first charge at double speed, 18 against 9 in the
        // easier mode.
        await SendAll([new Flyer { Band = Grid.Pick(side), Grid = Grid, Look = Art + "ball", Speed = 2 * pattern.Speed, Spin = 400, Sound = "boss_snowland_attack_ball" }]);
        await ComeHome();
    }

    // ---- 2: three stamps, and down it comes

    async Flow Stamp(BossPattern pattern)
    {
        await BossBackToPos(5);
        for (int i = 0; i < 3; i++)
        {
            Figure.Play("slam");
            // The clip reports the impact, so thud and shake stay in time with the picture.
            await Figure.Event("slam");
            Sounds.Play("boss_snowland_smash");
            Camera.Shake(0.1f, 0.25f);
            await Seconds(0.25f);
        }
        Figure.Play("laugh", loop: true);
        Roar();
        Sounds.Play("boss_snowland_gun");
        snow.IsOpen = true;
        // The finally stops the snowfall even if this block ends with an exception; otherwise the
        // flakes would go on into the next attack.
        try
        {
            var strikes = new List<Strike>();
            foreach (var (i, band) in Pick(Side.Up, pattern.Count).Index())
            {
                strikes.Add(new Flyer { Band = band, Grid = Grid, Look = Art + lumps[i % lumps.Length], Speed = pattern.Speed, Spin = i % 3 == 2 ? 0 : 90, Sound = i % 3 == 2 ? "boss_snowland_rush_rabbit" : "boss_snowland_rush_drop" });
                Send(strikes[^1]);
                await Seconds(0.45f);
            }
            // The lumps were sent without waiting for them, so this keeps the snow falling until
            // the last one is gone. With no strikes it passes at once.
            await Until(() => strikes.TrueForAll(strike => strike.Node.IsDestroyed));
        }
        finally { snow.IsOpen = false; }
        Figure.Play("idle", loop: true);
    }

    // ---- 3: a blizzard from a corner, or a slam that is felt by everybody

    async Flow Storm()
    {
        await Leave();
        bool isLeft = Dice.Chance(0.5f);
        // Six columns, from 0 or from 2, on the side where the monster will hang; the columns at
        // the far side stay free.
        var band = new Band(Side.Up, isLeft ? 0 : 2, 6);
        (Body.Position, Body.Scale) = (new(isLeft ? -4.6f : 4.6f, Camera.Area.Top + 2), new(isLeft ? -Small : Small, Small));
        Figure.Play("blizzard", loop: true);
        Sounds.Play("boss_snowmonster_attack_blizzard");
        // The warning outlasts the 0.6 seconds of the drop, so the monster is in place before the
        // field opens.
        await All(Grid.Warn(band, 2.1f), Body.MoveY(1.2f, 0.6f).Ease(OutBack));
        Sounds.Play("boss_snowland_blizzard");
        await SendAll([new Field { Band = band, Grid = Grid, Ray = Ray.Frost, Mouth = Figure.Bone("mouth"), Warns = 0, Lasts = 1.6f, Sound = "boss_snowland_attack_blizzard" }]);
        await Body.MoveY(Camera.Area.Top + 2, 0.5f).Ease(InBack);
        await ComeHome();
    }

    async Flow Slam()
    {
        await BossBackToPos(5);
        // The easier mode keeps to columns 2 to 7, so 0 and 1 stay free there; the harder mode may
        // cover 0 to 5 instead.
        bool isLeft = IsHard && Dice.Chance(0.5f);
        var band = new Band(Side.Up, isLeft ? 0 : 2, 6);
        Roar();
        Figure.Play("energy", loop: true);
        // One warning serves both hits, since they strike the same band.
        await Grid.Warn(band, 2.1f);
        for (int i = 0; i < 2; i++)
        {
            Figure.Play("slam");
            await Figure.Event("slam");
            await SendAll([new Field { Band = band, Grid = Grid, Ray = Ray.Frost, Warns = 0, Lasts = 0.25f, Shakes = true, Sound = "boss_snowland_smash" }]);
        }
        Figure.Play("idle", loop: true);
    }
}

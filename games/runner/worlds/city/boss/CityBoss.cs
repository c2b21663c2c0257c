/*
 * Gives the city's boss its greeting, its lesson and its attacks on top of JellyBoss. Attack turns
 * the kind of a pattern into a flow: 0 throws bombs, 1 sends fists, 2 brings hands, and any other
 * number is the dash. Each flow picks its bands from Grid; bombs, fists and hands are put into
 * Strikes, while in the dash the robot itself charges. The hands and the dash first call Leave,
 * and after run 2 the hands bring the body back, whereas the dash calls WaitOutside.
 */
namespace Lumipa.Runner;

/// <summary>
/// The robot that has swallowed all the sweets of the city. It throws bombs, sends its fists, lets long hands shine in from the edges, and at last
/// comes along itself.
/// </summary>
public sealed class CityBoss() : JellyBoss(EMapKind.City)
{
    const float Climbs = 5, Hurries = 10, SocketHigh = 0.5f, Lowest = -1.4f, Highest = 0.5f;

    static readonly Picture hand = "runner/worlds/city/boss/hand";

    /// <summary>
    /// Closed at first; Dash opens it for the length of its charge.
    /// </summary>
    readonly Particles smoke = new(Effects.Puff(size: 0.9f) with { Burst = 0, Rate = 24, Speed = (0.1f, 0.6f), StaysBehind = true }) { Order = -1, IsOpen = false };

    protected override BossTable Easy { get; } = new(100, new(1, 2, 4.5f), new(1, 2, 6), new(2, 2, 0), new(1, 0.6f, 8));
    protected override BossTable Hard { get; } = new(150, new(3, 1.5f, 8), new(1, 1.5f, 12), new(5, 1.5f, 0), new(2, 0.5f, 16));
    protected override Vector2 Home => new(3.84f, -0.05f);
    protected override void OnCreate()
    {
        base.OnCreate();
        Body.Add(new Node("smoke", 0.8f, -1) { smoke });
    }

    /// <summary>It has always room for one more.</summary>
    protected override async Flow Greet()
    {
        var sweet = new Node("sweet") { new Sprite("runner/common/jelly:green") { Order = 4 } };
        // Kept without awaiting it, so that the steps below can follow its events throw, catch and
        // gulp; it is awaited at the end to let it play out.
        var show = Figure.Play("gulp");
        await Figure.Event("throw");
        // Added before its world position is set, because that position is reached through the
        // parent.
        Body.Add(sweet);
        sweet.WorldPosition = Figure.Bone("hand_l").WorldPosition;
        sweet.JumpTo(new(-0.1f, 1.25f), 1.1f, 0.42f);
        sweet.TurnBy(360, 0.42f);
        await Figure.Event("catch");
        sweet.Destroy();
        PlaySound("munch");
        await Figure.Event("gulp");
        PlaySound("gulp");
        Bump(Body.Position, 3);
        await show;
        await base.Greet();
    }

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

    public override async Flow Teach(FlyingPlayer hero, Func<bool> waits)
    {
        Sounds.Play("boss_robot_attack");
        Figure.Play("bomb");
        Figure.Queue("laugh", loop: true);
        await Figure.Event("throw");
        // The lesson has a fixed band and the first pattern's speed. Ready goes by the hero: at X
        // -3 he gets the bomb at -0.6 instead of the default 1.9.
        Throw(new() { Band = new(Side.Right, 2), Grid = Grid, Speed = Table.Patterns[0].Speed, Waits = waits, Ready = hero.Node.Position.X + 2.4f });
    }

    // ---- 0: bombs

    async Flow ThrowBombs(BossPattern pattern)
    {
        Sounds.Play("boss_robot_attack");
        Figure.Play("bomb");
        Figure.Queue("idle", loop: true);
        // Waits for the moment of the throw, so that the bombs appear at the hand when the arm
        // swings.
        await Figure.Event("throw");
        foreach (var row in Grid.Pick(1, Enumerable.Repeat(Side.Right, pattern.Count))) Throw(new() { Band = row, Grid = Grid, Speed = Speed(pattern) });
    }

    void Throw(Bomb bomb)
    {
        // Plays on layer 1, so the idle or laugh queued before is not replaced.
        bomb.Missed += () => Figure.Play("pout", layer: 1);
        var from = Figure.Bone("hand_l").WorldPosition;
        Strikes.Add(new Node("bomb", from.X, from.Y) { bomb });
    }

    // ---- 1: the fist flies along one row and comes back on another; in the harder mode both do

    async Flow Punch(BossPattern pattern)
    {
        string[] arms = IsHard ? ["l", "r"] : ["l"];
        var fists = new List<RocketPunch>();
        try
        {
            // One row for each arm. Arms, rows, fists and the rows of the way back are matched by
            // their index, so their order must stay the same; the climb goes by the first.
            var rows = Grid.Pick(1, arms.Select(_ => Side.Right));
            await Climb(rows[0], Climbs);
            Sounds.Play("boss_robot_missile_energy");
            Figure.Play("ready", loop: true);
            await Seconds(0.8f);
            await All([.. rows.Select(row => Grid.Warn(row))]);

            Sounds.Play("boss_robot_missile_launch");
            foreach (string arm in arms) Figure.Slot("fist_" + arm).Look = "off";
            Figure.Play("wait", loop: true);
            foreach (var (arm, row) in arms.Zip(rows)) fists.Add(Launch(Figure.Bone("hand_" + arm).WorldPosition, row));
            float beyond = rows[0].Beyond(1.6f).X;
            // Way divided by speed gives the time: from X 3 to -7 at speed 8 takes 1.25 seconds.
            // The fist must start to the right of beyond, or the time would be negative.
            await All([.. fists.Select(fist => fist.Node.MoveX(beyond, (fist.Node.Position.X - beyond) / Speed(pattern)).Ease(Linear))]);

            var back = Grid.Pick(1, arms.Select(_ => Side.Left));
            await Climb(back[0], Hurries);
            TellOfSurprise();
            await All([.. back.Select(row => Grid.Warn(row))]);
            foreach (var (fist, row) in fists.Zip(back)) fist.TurnBack(row.Middle);
            Sounds.Play("boss_robot_missile_launch");
            // Aims at the X of the hand but keeps the fist's own Y, so that it flies back level.
            await All([.. fists.Zip(arms, (fist, arm) => fist.Node.MoveAtSpeed(new(Figure.Bone("hand_" + arm).WorldPosition.X, fist.Node.Position.Y), Speed(pattern)))]);
            Sounds.Play("boss_robot_missile_back");
            Bump(fists[0].Node.Position, 4);
        }
        finally
        {
            // Runs however the try is left, so that no hand stays without its fist and no flying
            // fist remains in the scene.
            foreach (string arm in arms) Figure.Slot("fist_" + arm).Look = null;
            foreach (var fist in fists) fist.Node.Destroy();
        }
        await Figure.Play("link");
        Figure.Play("idle", loop: true);
    }

    RocketPunch Launch(Vector2 from, Band row)
    {
        var fist = new RocketPunch { IsAngry = IsAngry };
        Strikes.Add(new Node("fist", from.X, from.Y) { fist });
        // Not awaited, so the fist finds its row while Punch already sends it across.
        fist.Node.MoveY(row.Middle, RocketPunch.ToRow);
        Bump(from, 1.5f);
        return fist;
    }

    // ---- 2: long hands with a light at their ends

    async Flow ShineHands(BossPattern pattern, int run)
    {
        await Leave();
        var sides = Enumerable.Range(0, pattern.Count).Select(_ => Dice.Pick(Side.Left, Side.Right, Side.Up, Side.Down));
        var hands = Grid.Pick(1, sides).Select(band => Hand(band)).ToList();
        foreach (var hand in hands) Strikes.Add(new Node("hand") { hand });
        // A hand is over when its node is destroyed, so the attack lasts as long as the slowest of
        // them.
        await Until(() => hands.TrueForAll(h => h.Node.IsDestroyed));
        if (run == 2) await BossBackToPos(Climbs);
    }

    /// <summary>
    /// Anger changes the picture and the harder mode the sound; both are read once, when the hand
    /// is made.
    /// </summary>
    Beamer Hand(Band band) => new()
    {
        Band = band, Grid = Grid, Look = IsAngry ? hand.Dressed("angry") : hand, Ray = Ray.Rainbow, ComesSound = IsHard ? "boss_robot_missile_energy_hard" : "boss_robot_missile_energy", BeginsSound = "boss_robot_missile_launch",
    };

    // ---- 3: it comes itself

    async Flow Dash(BossPattern pattern, int run)
    {
        await Leave();
        // A count above 1 opens all four sides to the dash; otherwise it comes only from the left
        // or right.
        var band = Grid.Pick(pattern.Count > 1 ? Dice.Pick(Side.Left, Side.Right, Side.Up, Side.Down) : Dice.Pick(Side.Left, Side.Right), wide: 2);
        await Grid.Warn(band, 1.2f);
        Sounds.Play("boss_robot_attack");
        Sounds.Play("boss_robot_zet");
        // Opened only after the warning, and closed in the finally, so the smoke also ends if the
        // charge breaks off with an exception.
        smoke.IsOpen = true;
        try { await Charge(band, Speed(pattern), band.IsRow ? "side" : "up"); }
        finally { smoke.IsOpen = false; }
        if (run == 2) WaitOutside();
    }
}

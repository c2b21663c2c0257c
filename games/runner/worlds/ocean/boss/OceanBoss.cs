/*
 * Runs the kraken's four attacks, chosen by kind in Attack. Ink, the jump and the legs begin with
 * Leave, so the body is out of sight before it is placed anew; the wave is called from a place in
 * view. Strikes are sent off and mostly run by themselves, while the flow keeps time with pauses
 * or waits until their nodes are destroyed. The legs stay in their bands until this class sets
 * Goes on them.
 */
namespace Lumipa.Runner;

/// <summary>A kraken who would like to be a sailor. It squirts ink, calls waves, jumps in from all sides, and has more legs than it can count.</summary>
public sealed class OceanBoss() : JellyBoss(EMapKind.Ocean)
{
    const float Each = 0.5f, LegWait = 0.8f;
    /// <summary>
    /// jumps is read by run in the easier mode, so it needs an entry for each run; all serves the
    /// random choices.
    /// </summary>
    static readonly Side[] jumps = [Side.Down, Side.Left, Side.Up], all = [Side.Left, Side.Right, Side.Up, Side.Down];

    protected override BossTable Easy { get; } = new(105, new(3, 2, 6), new(0, 2, 6), new(0, 2, 1), new(3, 2, 0.9f));
    protected override BossTable Hard { get; } = new(155, new(4, 1.5f, 8), new(2, 1.5f, 8), new(0, 1.5f, 0.8f), new(5, 1.5f, 0.45f));
    protected override Vector2 Home => new(3.84f, -0.3f);

    protected override Flow Attack(BossPattern pattern, int kind, int run) => kind switch
    {
        0 => SquirtInk(pattern),
        1 => CallWave(pattern),
        2 => JumpIn(pattern, run),
        _ => SendLegs(pattern),
    };

    // ---- 0: ink, along the row at which it peeps in; in the harder mode it sweeps over three

    async Flow SquirtInk(BossPattern pattern)
    {
        await Leave();
        var band = Grid.Pick(Dice.Pick(Side.Left, Side.Right), wide: IsHard ? 3 : 1);
        StandBehind(band);
        Figure.Play("move", loop: true);
        // With three rows, a third of the size up and down gives the middles of the top and the
        // bottom row. In the easier mode both are the same, and it stays at its height.
        float from = IsHard ? band.Middle + band.Size / 3 : band.Middle, to = IsHard ? band.Middle - band.Size / 3 : from;
        Body.Position.Y = from;
        await All(Grid.Warn(band), Body.MoveX(band.Inside(0.9f).X, 0.9f).Ease(OutQuad));
        Sounds.Play("boss_kraken_attack");
        // Not awaited on purpose: the body sinks while the loop below squirts.
        Body.MoveY(to, pattern.Count).Ease(InOutQuad);
        // Count is a time in seconds here: 3 / 0.5 gives six squirts, 4 / 0.5 gives eight.
        for (float time = 0; time < pattern.Count; time += Each)
        {
            Figure.Play("ink");
            await Figure.Event("ink");
            // The row is read from the height at this moment, so the ink follows the sweep.
            Squirt(band with { Index = Band.RowAt(Body.Position.Y), Wide = 1 }, Speed(pattern));
            // The event has already taken about 0.2 s of each half second.
            await Seconds(Each - 0.2f);
        }
        await Body.MoveX(band.Inside(-Outside).X, 0.6f).Ease(InBack);
        await ComeHome();
    }

    void Squirt(Band row, float speed)
    {
        var ink = new Flyer
        {
            Band = row, Grid = Grid, Look = "runner/worlds/ocean/boss/ink", Speed = speed, Sound = "boss_kraken_shot_01", IsExpected = true, Turns = true, From = new(Body.Position.X + row.Way.X, Body.Position.Y),
            Far = Camera.Area.Width - 0.9f, Bursts = place =>
            {
                Sounds.Play("boss_kraken_shot_02");
                Effects.Play(Effects.Splash(Paint.Violet, 1.2f) with { Burst = 14, Rate = 0 }, place);
            },
        };
        // Ink on the pane hangs on the scene, not on the flyer, so it does not depend on the
        // flyer's node.
        ink.Met += () => Scenes.Current!.Node.Add(new Node("ink") { new ScreenInk() });
        Strikes.Add(new Node("ink") { ink });
    }

    // ---- 1: a wave rolls over two or three rows; later fish leap through columns, too

    async Flow CallWave(BossPattern pattern)
    {
        await BossBackToPos(5);
        Sounds.Play("boss_kraken_attack_02");
        Figure.Play("wave", loop: true);
        await Seconds(0.8f);
        int wide = Dice.Between(2, 4);
        var side = Dice.Pick(Side.Left, Side.Right);
        if (side == Side.Left) TellOfSurprise();
        // The picture fits three rows: two rows give a size of 0.67. The f matters, as whole
        // numbers would give 0.
        Send(new Wave { Band = Grid.Pick(side, wide), Grid = Grid, Look = "runner/worlds/ocean/boss/wave", Speed = Speed(pattern), Size = wide / 3f, Sound = "boss_kraken_wave" });
        // Fish come in the harder mode only, two of them by its table.
        for (int i = 0; IsHard && i < pattern.Count; i++)
            Send(new Flyer { Band = Grid.Pick(Dice.Pick(Side.Up, Side.Down), 2), Grid = Grid, Look = "runner/worlds/ocean/boss/fish", Speed = Speed(pattern), Turns = true, Sound = "boss_kraken_piranha" });
        await Seconds(3);
        Figure.Play("idle", loop: true);
    }

    // ---- 2: splat! And then it wiggles its legs

    async Flow JumpIn(BossPattern pattern, int run)
    {
        await Leave();
        var side = IsHard ? Dice.Pick(all) : jumps[run];
        // The warned band is the strip along the edge it comes from: for the left the columns 0
        // and 1, for above the rows 2 and 3.
        var band = side switch { Side.Left => new Band(Side.Up, 0, 2), Side.Right => new Band(Side.Up, 6, 2), Side.Up => new Band(Side.Left, 2, 2), _ => new Band(Side.Left, 0, 2) };
        // The turn points its underside at that edge, so that it seems to stand on it: -90 on the
        // left, 180 above.
        var (landing, outside, turn) = side switch
        {
            Side.Left => (new Vector2(-5.2f, -0.2f), new Vector2(Camera.Area.X - 3, -0.2f), -90f), Side.Right => (new(5.2f, -0.2f), new(Camera.Area.Right + 3, -0.2f), 90f),
            Side.Up => (new(0, 1.5f), new(0, Camera.Area.Top + 3), 180f), _ => (new(0, -2), new(0, Camera.Area.Y - 3), 0f),
        };
        (Body.Position, Body.Scale, Body.Turn) = (outside, new(Small), turn);
        await Grid.Warn(band);
        Sounds.Play("boss_kraken_jump");
        Figure.Play("joy", loop: true);
        // Speed stretches the time here, so the harder mode's 0.8 gives a quicker jump of 0.4 s.
        await Body.MoveTo(landing, 0.5f * pattern.Speed).Ease(OutBack);
        Camera.Shake(0.12f, 0.3f);
        await Figure.Play("press");
        Figure.Play("wiggle", loop: true);
        await Hurt(Wiggle());
        await Body.MoveTo(outside, 0.5f).Ease(InBack);
        WaitOutside();
        await BossBackToPos();
    }

    static async Flow Wiggle() => await Seconds(1);

    // ---- 3: one leg after another, right across; then one whips half the sky

    async Flow SendLegs(BossPattern pattern)
    {
        await Leave();
        float time = pattern.Speed * (IsAngry ? 0.8f : 1);
        // Kept so that the finally can release them: a leg waits for Goes without end, and would
        // block its band if the attack were broken off.
        var legs = new List<KrakenLeg>();
        try
        {
            int rows = 0;
            for (int i = 0; i < pattern.Count; i++)
            {
                // After two rows only columns follow, so that legs never bar more than two rows.
                var band = Grid.PickFairly(rows < 2 ? all : [Side.Up, Side.Down], Watched());
                if (band.IsRow) rows++;
                legs.Add(new() { Band = band, Grid = Grid, Time = time, IsAngry = IsAngry });
                Send(legs[^1]);
                // The next leg comes after 0.8 + 0.45 = 1.25 s in the easier mode, sooner when it
                // is angry.
                await Seconds(LegWait + 0.5f * time);
            }
            await Seconds(1 + 1.5f * time);
        }
        finally { foreach (var leg in legs) leg.Goes = true; }
        await Until(() => legs.TrueForAll(leg => leg.Node.IsDestroyed));
        Side[] sides = IsHard ? [Side.Left, Side.Right] : [Dice.Pick(Side.Left, Side.Right)];
        // One whip takes four columns; two take three each, 0 to 2 and 5 to 7, and leave 3 and 4
        // free. ToList matters: without it each pass would make new legs, and the wait below would
        // watch others than those sent.
        var whips = sides.Select(side => new WhipLeg { Band = side == Side.Left ? new(Side.Up, 0, IsHard ? 3 : 4) : new(Side.Up, IsHard ? 5 : 4, IsHard ? 3 : 4), From = side, Grid = Grid, IsAngry = IsAngry }).ToList();
        foreach (var whip in whips) Send(whip);
        await Until(() => whips.TrueForAll(whip => whip.Node.IsDestroyed));
        await BossBackToPos(5);
    }
}

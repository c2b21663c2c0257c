/*
 * Runs the witch's fight: Attack chooses by kind between spiders, a bat, pumpkins and a dragon.
 * The first three start with Conjure, then send their strikes and end when these are over. For the
 * dragon the witch vanishes first, and in the harder mode she stays away between runs until run 2
 * brings her back. Spider is the strike that LowerSpiders sends.
 */
namespace Lumipa.Runner;

/// <summary>A little witch who cannot stop giggling. Her spiders wear boots, her bat sings, her pumpkins laugh, and her dragon is made of paper lanterns.</summary>
public sealed class ThemeParkBoss() : JellyBoss(EMapKind.ThemePark)
{
    const string Art = "runner/worlds/themepark/boss/";

    /// <summary>
    /// The last pattern's third number serves as a time, since CallDragon makes the length of the
    /// flames from it.
    /// </summary>
    protected override BossTable Easy { get; } = new(110, new(3, 2, 0), new(1, 2, 0), new(2, 2, 4), new(0, 2, 2.2f));
    protected override BossTable Hard { get; } = new(165, new(5, 1.5f, 0), new(3, 1.5f, 8), new(5, 1.5f, 5), new(0, 1.5f, 1.6f));
    protected override Vector2 Home => new(4, -0.2f);

    protected override Flow Attack(BossPattern pattern, int kind, int run) => kind switch
    {
        0 => LowerSpiders(pattern),
        1 => LetBatSing(pattern),
        2 => GrowPumpkins(pattern),
        _ => CallDragon(pattern, run),
    };

    async Flow Conjure(string clip, string sound = "boss_witch_attack")
    {
        Sounds.Play(sound);
        Figure.Play(clip);
        Figure.Queue("idle", loop: true);
        // The hand's place is read when the clip reports the cast, so the sparkle appears where
        // the hand is at that moment.
        await Figure.Event("cast");
        Effects.Play(Effects.Sparkle(Paint.Lime, 1), Figure.Bone("hand_l").WorldPosition, Order + 2);
    }

    // ---- 0: spiders drop on threads, shake a leg, and go up again

    async Flow LowerSpiders(BossPattern pattern)
    {
        await Conjure("cast_01");
        Sounds.Play("boss_witch_shot_01");
        await SendAll(Pick(Side.Up, pattern.Count).Select(band => new Spider { Band = band, Grid = Grid }));
    }

    // ---- 1: a bat and its song; later swarms cross columns, too

    async Flow LetBatSing(BossPattern pattern)
    {
        await Conjure("cast_02");
        var bat = new Beamer { Band = Grid.Pick(Dice.Pick(Side.Left, Side.Right), 2), Grid = Grid, Look = Art + "bat", Ray = Ray.Song, ComesSound = "boss_bat_fly", BeginsSound = "boss_bat_attack" };
        // Count includes the bat, so 3 means two swarms beside it. Math.Max is there because
        // Enumerable.Range throws on a negative count.
        var swarms = IsHard ? Grid.Pick(2, Enumerable.Range(1, Math.Max(0, pattern.Count - 1)).Select(_ => Dice.Pick(Side.Up, Side.Down))).Select(band => new Flyer { Band = band, Grid = Grid, Look = Art + "swarm", Size = 1.5f, Speed = Speed(pattern), Sound = "boss_bat_fly" }) : [];
        await SendAll([bat, .. swarms]);
    }

    // ---- 2: pumpkins rise laughing, and burst near the top

    async Flow GrowPumpkins(BossPattern pattern)
    {
        await Conjure("cast_03", "boss_witch_attack_02");
        Sounds.Play("boss_pumpkin_laugh");
        // Far ends the flight 1.4 short of the view's height, so the burst can still be seen.
        await SendAll(Pick(Side.Down, pattern.Count).Select(band => new Flyer
        {
            Band = band, Grid = Grid, Look = Art + "pumpkin", Speed = Speed(pattern), Size = 1.1f, Spin = 60, Sound = "boss_pumpkin_up", Far = Camera.Area.Height - 1.4f, Bursts = place =>
            {
                Sounds.Play("boss_pumpkin_boom");
                Effects.Play(Effects.Burst(Paint.Orange, 1.2f), place);
                Effects.Play(Effects.Crumbs(Paint.Cream, 1.4f) with { Burst = 14, Rate = 0 }, place);
            },
        }));
    }

    // ---- 3: gone in smoke! A lantern dragon breathes one way, and then the other

    async Flow CallDragon(BossPattern pattern, int run)
    {
        // After an earlier run in the harder mode the witch may still be outside; then there is
        // nobody to vanish and the dragon comes at once.
        if (MathF.Abs(Body.Position.X) < Camera.Area.Right)
        {
            Figure.Play("magic");
            PlaySound("joy_02");
            await Figure.Event("cast");
            Sounds.Play("boss_witch_teleport");
            Effects.Play(Effects.Puff(Paint.Violet, 2.6f), Body.Position, Order + 3);
            WaitOutside();
        }
        var from = Dice.Pick(Side.Left, Side.Right);
        Sounds.Play("boss_dragon_roar");
        // Awaited, so the whole dragon has passed before the first head breathes.
        if (IsHard) await SendAll([new Flyer { Band = Grid.Pick(Dice.Pick(Side.Up, Side.Down), 3), Grid = Grid, Look = Art + "dragon:whole", Speed = 9, Turns = true, Sound = "boss_dragon_fly" }]);
        // Starts at row 0 or 1, and the second breath takes the other: rows 0 to 2 and then 1 to
        // 3, or the reverse. The outer row that was spared first burns next.
        int lowest = Dice.Roll(2);
        foreach (var side in new[] { from, from == Side.Left ? Side.Right : Side.Left })
        {
            if (side == Side.Left) TellOfSurprise();
            await SendAll([new Beamer { Band = new(side, lowest, 3), Grid = Grid, Look = Art + "dragon:head", Ray = Ray.Flame, Lasts = Speed(pattern) - 0.8f, Warns = 1.2f, ComesSound = "boss_dragon_fly_02", BeginsSound = "boss_dragon_attack" }]);
            lowest = 1 - lowest;
        }
        // Runs 0 and 1 of the harder mode end with the witch outside, which the test at the top
        // allows for.
        if (IsHard && run < 2) return;
        Effects.Play(Effects.Puff(Paint.Violet, 2.6f), Home, Order + 3);
        Sounds.Play("boss_witch_teleport");
        // Set at once, without a tween; the puff covers the jump.
        Body.Position = Home;
        Figure.Play("joy", loop: true);
        await Seconds(0.8f);
        Figure.Play("idle", loop: true);
    }
}

/// <summary>It comes down on its thread, shows its boots, and is pulled up again.</summary>
public sealed class Spider : Peeper
{
    const float Deep = 4.3f;

    protected override float In => Deep;
    protected override float Notice => 1.2f;
    /// <summary>
    /// The box reaches up along the thread: its middle lies 1.75 above the node, so it spans from
    /// 0.4 below to 3.9 above.
    /// </summary>
    protected override Shape Reach => new Box(0.7f, Deep) { Offset = new(0, Deep / 2 - 0.4f) };

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Node("spider") { new Sprite("runner/worlds/themepark/boss/spider") { Order = Order } });
    }

    /// <summary>Only its boots are seen until the band has gone out.</summary>
    protected override async Flow Wait() => await Node.MoveTo(Band.Inside(0.5f), 0.4f).Ease(OutBack);

    protected override async Flow Act()
    {
        await Node.MoveTo(Band.Inside(Deep), 0.4f).Ease(OutBack);
        // 14 degrees in 0.24 seconds is the same pace as 7 in 0.12, so the swing stays even and
        // ends upright after 0.72.
        await Node.Animate().TurnTo(7, 0.12f).TurnTo(-7, 0.24f).TurnTo(7, 0.24f).TurnTo(0, 0.12f);
    }
}

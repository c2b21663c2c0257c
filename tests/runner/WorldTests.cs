/*
 * Plays run, fight and stickers in the worlds of HeroWorld.All, mostly in both modes, with hands
 * that follow the jelly, copy the little hand, flee from red or tap without a plan.
 * WorldPlays.Begin sets up world and mode and has to come before the scene is entered or
 * RunPlays.Follow is called. Many tests repeat themselves over several seeds with a new Play for
 * each, and put the seed into the message of a failure. The remaining tests look after what
 * outlasts a fight: stickers, the harder mode and a boss at rest.
 */
namespace Lumipa.Runner.Tests;

/// <summary>The same children as in the city, in every world that there is.</summary>
public class WorldTests
{
    /// <summary>So late a hand that follows the jelly may answer in each world, and in the harder mode.</summary>
    static readonly float[] late = [0.7f, 0.7f, 0.5f, 0.5f, 0.5f, 0.4f];
    const float LateWhenHard = 0.3f;

    /// <summary>So long after several bands were seen at once, something may still fly along one of them.</summary>
    const float Volley = 3;

    /// <summary>
    /// Chosen by seed % 3, so seed 1 plays in 1024 by 768, seed 2 in 1300 by 600 and seed 3 in 1280
    /// by 720.
    /// </summary>
    static readonly (int Width, int Height)[] windows = [(1280, 720), (1024, 768), (1300, 600)];

    /// <summary>
    /// Gives each world twice, easy and hard, to the theories below. A world added to HeroWorld.All
    /// is tested by them without further work, except that it needs its own entry in late.
    /// </summary>
    public static TheoryData<EMapKind, bool> All
    {
        get
        {
            var all = new TheoryData<EMapKind, bool>();
            foreach (var world in HeroWorld.All)
            {
                all.Add(world.Kind, false);
                all.Add(world.Kind, true);
            }
            return all;
        }
    }

    /// <summary>
    /// Two worlds that share a picture make the number of distinct ones smaller than the number of
    /// worlds.
    /// </summary>
    [Fact]
    public void Each_world_has_its_own_loading_picture() => Assert.Equal(HeroWorld.All.Count, HeroWorld.All.Select(HeroChange.Road).Distinct().Count());

    [Theory]
    [MemberData(nameof(All))]
    public void Who_follows_the_jelly_is_not_hit(EMapKind world, bool isHard)
    {
        for (int seed = 1; seed <= 3; seed++)
        {
            using var play = Play.Start(new() { Seed = seed });
            play.MostMinutes = 20;
            WorldPlays.Begin(play, world, isHard);
            string culprit = "";
            // The kinds count from 1 and the array from 0, hence the - 1. Each hit adds the thing,
            // the row and the stage to the text, so a failure tells where to look; a hit without a
            // culprit is put down as a hole.
            int hits = RunPlays.Follow(play, isHard ? LateWhenHard : late[(int)world - 1], hurt: scene => culprit += $"{scene.Powers.Culprit?.Node.Name ?? "a hole"} on {scene.Hero.Row} of {scene.Stage.Name}; ");
            Assert.True(hits == 0, $"{seed}: {culprit}");
        }
    }

    [Theory]
    [MemberData(nameof(All))]
    public void Who_only_copies_the_little_hand_gets_to_the_end_of_the_way(EMapKind world, bool isHard)
    {
        for (int seed = 1; seed <= 3; seed++)
        {
            using var play = Play.Start(new() { Seed = seed });
            play.MostMinutes = 20;
            WorldPlays.Begin(play, world, isHard);
            play.Go("ZoomkinMap");
            var scene = (MapScene)Scenes.Current!;
            // Both ends stop the copying, and only the check below tells the end of the way from a
            // hero who is out.
            play.CopyTheHand(until: () => scene.IsOver || scene.Powers.IsOut);
            Assert.True(scene.IsOver, $"{seed}: out in {scene.Stage.Name}");
        }
    }

    [Theory]
    [MemberData(nameof(All))]
    public void Who_flies_away_from_red_sees_all_attacks_and_is_hit_by_none_that_comes_alone(EMapKind world, bool isHard)
    {
        for (int seed = 1; seed <= 24; seed++)
        {
            using var play = Play.Start(new() { Seed = seed });
            var (width, height) = windows[seed % windows.Length];
            play.Game.View.Resize(width, height);
            WorldPlays.Begin(play, world, isHard);
            play.Go("ZoomkinBoss");
            var scene = (BossScene)Scenes.Current!;
            play.Until(() => scene.Hero.CanReact, "the fight begins");
            // The hero must not shoot, or the boss might be beaten before the 110 seconds are over
            // and its later attacks would go unseen.
            scene.Hero.HoldsFire = true;
            float end = Clock.Time + 110, volley = 0;
            var hits = new List<string>();
            scene.Hero.Hurt += harm =>
            {
                // In the easy mode a hit counts only if more than 3 seconds have passed since
                // several bands were last seen: with bands at 40.0 a hit at 42.5 is passed over
                // and one at 43.5 is noted. In the harder mode all hits are noted, and up to 5 are
                // allowed below.
                if (isHard || Clock.Time - volley > Volley) hits.Add($"{Clock.Time:0.0} s, {harm.Node.Parent!.All<Strike>().FirstOrDefault()?.GetType().Name ?? harm.Node.Parent.Name} at {harm.Node.WorldPosition}, hero at {scene.Hero.Node.Position}");
            };
            BossPlays.Flee(play, scene, late: isHard ? 0.3f : 0.8f, until: () =>
            {
                // The condition for stopping also serves as the watch over the grid. It renews the
                // time for as long as more than one band is shown, so the 3 seconds run from the
                // last such moment.
                if (scene.Boss.Grid.Shown.Count > 1) volley = Clock.Time;
                return Clock.Time > end;
            });
            Assert.True(hits.Count <= (isHard ? 5 : 0), $"{seed}: {string.Join("; ", hits)}");
        }
    }

    [Fact]
    public void Who_flies_away_from_red_wins_against_each_boss()
    {
        foreach (var world in HeroWorld.All)
            for (int seed = 1; seed <= 8; seed++)
            {
                using var play = Play.Start(new() { Seed = seed });
                WorldPlays.Begin(play, world.Kind, isHard: false);
                play.Go("ZoomkinBoss");
                var scene = (BossScene)Scenes.Current!;
                // Here the hero does shoot, so fleeing alone has to be enough to beat the boss.
                BossPlays.Flee(play, scene, late: 0.8f, until: () => scene.Boss.IsBeaten);
                Assert.True(scene.Boss.IsBeaten, $"{world.Kind}, {seed}");
            }
    }

    [Theory]
    [MemberData(nameof(All))]
    public void A_hand_without_a_plan_breaks_no_run_and_no_fight(EMapKind world, bool isHard)
    {
        foreach (string scene in new[] { "ZoomkinMap", "ZoomkinBoss" })
        {
            using var play = Play.Start(new() { IsStrict = true });
            WorldPlays.Begin(play, world, isHard);
            play.Go(scene);
            // The world's number is the seed, so each world gets a different row of touches that
            // is the same whenever the test is run.
            play.Rage(40, seed: (int)world);
        }
    }

    [Theory]
    [MemberData(nameof(All))]
    public void Who_only_copies_the_little_hand_comes_to_the_end_of_the_fight(EMapKind world, bool isHard)
    {
        using var play = Play.Start();
        WorldPlays.Begin(play, world, isHard);
        play.Go("ZoomkinBoss");
        // A won fight and a lost one both leave the scene, and either is accepted.
        play.CopyTheHand(until: () => Scenes.Name != "ZoomkinBoss");
    }

    [Fact]
    public void Whatever_is_won_and_lost_there_are_forty_stickers_none_comes_twice_and_the_last_has_its_feast()
    {
        using var play = Play.Start();
        play.Wait(0);
        HeroStickers.GiveFreeStickers();
        var won = new List<int>();
        // The count is looked at only after a full round of worlds. Any call made after the 36th
        // sticker must therefore give null, or the list would grow longer than the range it is
        // compared with.
        while (won.Count < 36)
            foreach (var world in HeroWorld.All)
                if (HeroStickers.Win(world.Kind, Dice.Roll(2) == 0) is { } sticker) won.Add(sticker);
        // The numbers 4 to 39 are won, each once. Together with the free 0 to 3 that makes forty.
        Assert.Equal(Enumerable.Range(4, 36), won.Order());
        play.Go("ZoomkinStickerMap06");
        play.Until(() => Saved.Has("Zoomkin_sticker_all_acq_effect_show_key"), "the feast");
    }

    [Fact]
    public void The_harder_mode_begins_with_the_next_run_not_with_the_rescue()
    {
        using var play = Play.Start();
        WorldPlays.Begin(play, EMapKind.Space, isHard: false);
        var game = GameManager.Instance;
        game.HeroReordering(GameManager.Heroes);
        game.ResetGame();
        game.KeepWin();
        // The win in the last easy world is kept, but the mode must not change yet, because Wumwum
        // is still waiting to be freed. Only entering the hub turns to the harder mode and clears
        // the prisoner, and then all worlds call again.
        Assert.Equal((false, EHeroKind.Wumwum), (game.IsHard, game.Prisoner));
        play.Go("ZoomkinContentSelect");
        Assert.Equal((true, null), (game.IsHard, game.Prisoner));
        Assert.All(HeroWorld.All, world => Assert.True(GameManager.IsCalling(world)));
    }

    [Theory]
    [MemberData(nameof(All))]
    public void Hits_skills_and_the_tantrum_in_any_order_leave_nothing_behind(EMapKind world, bool isHard)
    {
        for (int seed = 1; seed <= 3; seed++)
        {
            using var play = Play.Start(new() { Seed = seed });
            WorldPlays.Begin(play, world, isHard);
            play.Go("ZoomkinBoss");
            var scene = (BossScene)Scenes.Current!;
            var (boss, hero) = (scene.Boss, scene.Hero);
            play.Until(() => hero.CanReact, "the fight begins");
            hero.HoldsFire = true;
            for (int i = 0; i < 8; i++)
            {
                play.Wait(Dice.Between(0.2f, 9f));
                // Three fresh hearts in each round keep the hits from ending the fight, and the
                // fixed place gives harm and pickup the same spot to meet the hero.
                hero.Hearts.InitHp(3);
                hero.Node.Position = new(-4, 1.4f);
                // Odd rounds bring a skill and even ones a hit. The skill is spawned by the boss's
                // items wherever they put it, so it is moved onto the hero after the next step.
                if (i % 2 == 1) boss.Items.SpawnItem(EItemType.Skill);
                else hero.Node.Add(new Node("harm") { new Harm(), new Circle(0.1f) });
                play.Wait(0);
                if (i % 2 == 1) play.Every<Pickup>().Last().Node.WorldPosition = hero.Node.Position;
                play.Wait(0.1f);
                // The harm may already be gone after its hit. If not, it is taken away here so
                // that it cannot strike again in a later round.
                hero.Node.Find("harm")?.Destroy();
            }
            play.Until(() =>
            {
                hero.Hearts.InitHp(3);
                // At rest means all of this at once: a quiet clip, full size, no warning and no
                // strike. Abs is used because a mirrored body has a scale of -1 and still counts
                // as full size.
                return boss.Figure.Clip is "idle" or "joy" && Vector2.Abs(boss.Body.Scale) == Vector2.One && boss.Grid.Shown.Count == 0 && !play.Every<Strike>().Any();
            }, "it rests again");
            Assert.Equal(1, boss.Body.Alpha);
            Assert.Empty(play.Every<Harm>());
        }
    }
}

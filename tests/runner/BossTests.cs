namespace Lumipa.Runner.Tests;

public class BossTests
{
    static BossScene Open(Play play)
    {
        play.Wait(0);
        Saved.Set("Zoomkin_bossgame_tuto", 1);
        play.Go("ZoomkinBoss");
        var scene = (BossScene)Scenes.Current!;
        play.Until(() => scene.Hero.CanReact, "the fight begins");
        return scene;
    }

    [Fact]
    public void Who_flies_away_from_red_is_never_hit_and_wins()
    {
        for (int seed = 1; seed <= 8; seed++)
        {
            using var play = Play.Start(new() { Seed = seed });
            Assert.Equal((seed, 0), (seed, BossPlays.Flee(play, late: 0.8f)));
            Assert.Equal((1000, 15, 1), (GameManager.Instance.jellyPoint, Saved.Get("Zoomkin_coinQuantity", 0), Saved.Get("Zoomkin_clearMap", 0)));
        }
    }

    [Fact]
    public void With_the_glove_shots_are_twice_as_strong_for_a_moment()
    {
        using var play = Play.Start();
        var scene = Open(play);
        scene.Boss.Items.SpawnItem(EItemType.Power);
        play.Wait(0.5f);
        play.Picture("glove");
        play.Every<Pickup>().Last().Node.WorldPosition = scene.Hero.Node.Position;
        play.Wait(1);
        play.Picture("glove_shots");
        Assert.Contains(play.Every<Bullet>(), shot => shot.bulletDmg == 2);
        play.Wait(4);
        Assert.DoesNotContain(play.Every<Bullet>(), shot => shot.bulletDmg > 1);
    }

    [Fact]
    public void Who_never_fires_sees_all_four_attacks_and_can_flee_from_each()
    {
        for (int seed = 1; seed <= 8; seed++)
        {
            using var play = Play.Start(new() { Seed = seed });
            var scene = Open(play);
            scene.Hero.HoldsFire = true;
            BossPlays.Flee(play, scene, late: 0.8f, until: () => Clock.Time > 80);
            Assert.Equal((seed, 0), (seed, scene.Hero.Hits));
        }
    }

    [Fact]
    public void Wherever_one_is_on_a_band_there_is_time_to_think_and_to_fly_out_of_it()
    {
        using var play = Play.Start();
        var scene = Open(play);
        var (hero, sky) = (scene.Hero, FlyingPlayer.Sky);
        scene.Boss.Win();                                       // it stays where it is, in the way, and does nothing more
        play.Wait(2);
        foreach (var side in new[] { Side.Left, Side.Up })
            for (int wide = 1; wide <= Band.Most(side) * 3 / 4; wide++)
                for (int index = 0; index + wide <= Band.Most(side); index++)
                    for (float share = 0; share <= 1; share += 0.125f)
                    {
                        var band = new Band(side, index, wide);
                        float across = band.Middle + (share - 0.5f) * band.Size;
                        hero.Node.Position = sky.Clamp(band.IsRow ? new(-3, across) : new(across, 0.1f));
                        var strike = new Node("strike") { new Field { Band = band, Grid = scene.Boss.Grid, Ray = Ray.Frost, Warns = 0.1f } };
                        scene.Boss.Node.Find("strikes")!.Add(strike);
                        BossPlays.Flee(play, scene, late: 0.8f, until: () => strike.IsDestroyed);
                        Assert.True(hero.Hits == 0, $"{side} {index}, {wide} wide, from {across}");
                    }
    }

    [Fact]
    public void A_child_that_only_copies_the_little_hand_gets_to_the_end()
    {
        using var play = Play.Start();
        PlayThroughs.Run("ZoomkinBoss", play);
    }

    [Fact]
    public void Hits_skills_and_the_tantrum_in_any_order_leave_one_act_and_nothing_behind()
    {
        for (int seed = 1; seed <= 10; seed++)
        {
            using var play = Play.Start(new() { Seed = seed });
            var scene = Open(play);
            var (boss, hero) = (scene.Boss, scene.Hero);
            hero.HoldsFire = true;
            for (int i = 0; i < 5; i++)
            {
                play.Wait(Dice.Between(0.2f, 14f));
                hero.Hearts.InitHp(3);
                hero.Node.Position = new(-4, 1.4f);             // above all that drifts by
                if (i % 2 == 1) boss.Items.SpawnItem(EItemType.Skill);
                else hero.Node.Add(new Node("harm") { new Harm(), new Circle(0.1f) });
                play.Wait(0);
                if (i % 2 == 1) play.Every<Pickup>().Last().Node.WorldPosition = hero.Node.Position;
                play.Wait(0.1f);
                hero.Node.Find("harm")?.Destroy();
            }
            for (int i = 0; i < 30 * Clock.Rate; i++)
            {
                play.Wait(0);
                hero.Hearts.InitHp(3);
                if (hero.CanMove) hero.Node.Position = new(-4, 1.4f);
                Assert.True(boss.Grid.Shown.Count <= 2, $"{seed}: two acts at once");
            }
            play.Until(() => boss.Figure.Clip == "idle", "it rests again");
            Assert.Equal((Vector2.One, 1f, null), (boss.Body.Scale, boss.Body.Alpha, boss.Figure.Slot("fist_l").Look));
        }
    }

    [Fact]
    public void Sweets_that_still_fall_are_waited_for()
    {
        const int Many = 20;
        int came = 0;
        var rain = new JellyRain { Goal = () => Vector2.Zero };
        rain.Came += () => came++;
        using var play = Play.With(new Node("rain") { rain });
        rain.Run(rain.Rain(Many, 1));
        rain.Run(rain.Collect(0.5f));
        play.Until(() => came == Many, "all have arrived");
    }

    [Fact]
    public void The_last_heart_ends_the_fight_in_a_bubble_and_the_next_one_begins()
    {
        using var play = Play.Start();
        var scene = Open(play);
        scene.Hero.HoldsFire = true;
        while (!scene.Hero.IsOut)
        {
            var harm = new Node("harm") { new Harm(), new Circle(0.2f) };
            scene.Hero.Node.Add(harm);
            play.Wait(0.1f);
            harm.Destroy();
            play.Wait(1);
        }
        play.Until(() => Scenes.Current != scene, "the next fight begins");
    }
}

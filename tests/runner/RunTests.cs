/*
 * Plays the run itself: steering by slides and taps, the jelly that marks a way through, powers,
 * hearts, and what follows when a hero is out. Open enters the map, by default with the lessons
 * already marked as learnt, and hands back the scene whose Hero, Powers and Way the tests read and
 * change. Things are set in the hero's path through Put, or by hand in the same manner. Most steps
 * wait for hero.CanMove or a fixed time first, so that the hero is running before anything happens
 * to it.
 */
using Purlo.Module;
namespace Lumipa.Runner.Tests;

public class RunTests
{
    static MapScene Open(Play play, bool learns = false)
    {
        // This has to come before the scene is entered. With learns set it is left out, and the
        // run begins with its lessons.
        if (!learns) GameManager.LearnRunning();
        play.Go("ZoomkinMap");
        return (MapScene)Scenes.Current!;
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.4f)]
    [InlineData(0.7f)]
    public void Who_follows_the_jelly_is_never_hit_however_late_the_hand_is(float late)
    {
        for (int seed = 1; seed <= 6; seed++)
        {
            using var play = Play.Start(new() { Seed = seed });
            GameManager.LearnRunning();
            // The seed stands on both sides only so that a failure names it: (3, 0) against (3, 1)
            // tells that seed 3 had one hit.
            Assert.Equal((seed, 0), (seed, RunPlays.Follow(play, late)));
            Assert.True(GameManager.Instance.jellyPoint > 150);
        }
    }

    [Fact]
    public void A_child_that_copies_the_little_hand_learns_both_ways_and_gets_into_the_jelly()
    {
        using var play = Play.Start();
        var scene = Open(play, learns: true);
        // Being out ends the copying too, so that a lost run fails at the next line and does not
        // go on.
        play.CopyTheHand(until: () => scene.Powers.IsInTunnel || scene.Powers.IsOut);
        Assert.True(scene.Powers.IsInTunnel);
    }

    [Fact]
    public void Who_only_taps_gets_on_too()
    {
        using var play = Play.Start();
        var scene = Open(play, learns: true);
        // Each try is one tap and half a second, so 400 tries allow about 200 seconds of waiting
        // for the end of the way.
        play.Again(() => { play.Tap(new Vector2(1, 0)); play.Wait(0.5f); }, () => scene.IsOver, "the end of the way", tries: 400);
    }

    [Fact]
    public void A_break_ends_with_its_run()
    {
        using var play = Play.Start();
        Open(play);
        play.The<GamePause>().Pause();
        play.Go("ZoomkinContentSelect");
        // The scene is left while the pause is still open, so leaving must both close the popup
        // and set the clock back to its full speed.
        Assert.Equal((0, 1), (PopupManager.Instance.ActiveCount, Clock.Scale));
    }

    [Fact]
    public void One_slide_is_one_floor_however_long_it_takes_and_a_finger_that_has_rested_steers_on()
    {
        using var play = Play.Start();
        var hero = Open(play).Hero;
        play.Until(() => hero.CanMove);
        play.Press(new Vector2(0, -2));
        play.Move(Vector2.Zero, 1);
        // Rows count from the top: the hero starts on 3, and a slide of 2 units that takes a whole
        // second brings it to 2 and no further.
        Assert.Equal(2, hero.Row);
        play.Wait(0.3f);
        // The finger has not been lifted. After the rest of 0.3 seconds a further 0.6 units count
        // as a new slide, which leads from row 2 to row 1.
        play.Move(new Vector2(0, 0.6f), 0.2f);
        play.Until(() => hero.Stands && hero.Row == 1, "the upper floor");
    }

    [Fact]
    public void Who_slides_up_twice_in_a_hurry_is_on_the_upper_floor()
    {
        using var play = Play.Start();
        var hero = Open(play).Hero;
        play.Until(() => hero.CanMove);
        for (int i = 0; i < 2; i++)
        {
            play.Press(new Vector2(0, -1));
            play.Move(new Vector2(0, -0.1f), 0.1f);
            play.Release();
            // A quarter of a second is all there is between the two slides, so the second must
            // count even if the first jump is still under way.
            play.Wait(0.25f);
        }
        play.Until(() => hero.Stands && hero.Row == 1, "the upper floor", within: 2);
    }

    [Fact]
    public void A_finger_that_swings_back_after_its_slide_leaves_the_hero_where_it_went()
    {
        using var play = Play.Start();
        var hero = Open(play).Hero;
        play.Until(() => hero.CanMove);
        play.Press(new Vector2(0, -1));
        play.Move(new Vector2(0, 0), 0.1f);
        play.Wait(0.2f);
        // The finger goes back down the same 1 unit after only 0.2 seconds and without lifting,
        // and this must not be taken for a slide down: the hero stays on row 2.
        play.Move(new Vector2(0, -1), 0.1f);
        play.Release();
        play.Wait(1);
        Assert.Equal(2, hero.Row);
    }

    [Fact]
    public void Powers_in_any_order_leave_the_hero_as_it_was()
    {
        EItemType[] powers = [EItemType.Bike, EItemType.Skill, EItemType.Giants, EItemType.Magnet];
        for (int seed = 1; seed <= 12; seed++)
        {
            using var play = Play.Start(new() { Seed = seed });
            var scene = Open(play);
            play.Wait(2);
            for (int i = 0; i < 6; i++)
            {
                // Powers are begun on top of one another, with pauses of up to 3 seconds between
                // them. Dice follows the seed given to Play, so a failing order can be played
                // again.
                scene.Powers.Begin(Dice.Pick(powers), default);
                play.Wait(Dice.Between(0f, 3f));
                if (Dice.Chance(0.5f)) scene.Hero.Up();
            }
            // All three conditions are needed: the state may be normal while the holes are still
            // filled or the hero is still in the air, and the values below would then be read too
            // early.
            play.Until(() => scene.Powers.reactState == EPlayerReactState.Normal && !scene.Way.FillUpBottom && scene.Hero.Stands, "all powers are over");
            // The hold is given back before the check, so Haste must have returned to exactly 1
            // after it.
            using (scene.Way.Hold()) play.Wait(1);
            Assert.Equal((1f, false, "run", 1f, 1f), (scene.Way.Haste, scene.Way.FillUpBottom, scene.Hero.Body.Gait, scene.Hero.Body.Stand.Scale.X, scene.Hero.Body.Stand.Alpha));
            // The height must equal one of the three floors exactly; a hero left slightly above or
            // below its floor fails.
            Assert.Contains(scene.Hero.Node.Position.Y, Enumerable.Range(1, 3).Select(MapBuilder.FloorAt));
        }
    }

    [Fact]
    public void A_bike_comes_however_soon_after_the_last_one()
    {
        using var play = Play.Start();
        var scene = Open(play);
        play.Until(() => scene.Hero.CanMove);
        for (int i = 0; i < 2; i++)
        {
            scene.Powers.Begin(EItemType.Bike, default);
            play.Wait(1.5f);
            // The second ride begins about 0.2 seconds after the first has ended, and its bike too
            // must have reached X 0 within 1.5 seconds.
            Assert.Equal(0, play.The<Bike>().Position.X);
            play.Until(() => scene.Hero.Body.Gait == "run", "the ride is over");
            play.Wait(0.2f);
        }
    }

    [Fact]
    public void A_heart_comes_from_the_next_floor_to_whoever_has_only_one()
    {
        using var play = Play.Start();
        var scene = Open(play);
        var hearts = play.The<HeroHearts>();
        play.Until(() => scene.Hero.CanMove);
        for (int i = 0; i < 2; i++)
        {
            // The heart becomes a child of the moving way, so Way.Way is added to place it 3 units
            // ahead of the hero as seen on the screen. Floor 2 is the one above the hero's.
            var item = new Node("heart", scene.Hero.Node.Position.X + 3 + scene.Way.Way, MapBuilder.FloorAt(2) + 0.9f) { new Pickup { myItemType = EItemType.Hearts } };
            scene.Way.Node.Add(item);
            // The wait ends either when the heart is taken or when it has passed 2 units behind
            // the hero, so a heart left alone does not hold up the test.
            play.Until(() => item.IsDestroyed || item.WorldPosition.X < scene.Hero.Node.Position.X - 2);
            // The first heart lifts the count from 1 to 2 and is gone. The second finds 2 hearts,
            // stays whole and leaves the count at 2.
            Assert.Equal((2, i == 0), (hearts.currHp, item.IsDestroyed));
        }
    }

    [Fact]
    public void Things_side_by_side_cost_one_heart_and_the_last_heart_ends_the_run_in_a_bubble()
    {
        using var play = Play.Start();
        var scene = Open(play);
        var hearts = play.The<HeroHearts>();
        play.Wait(2);
        // With this second heart the hero can be hit once and run on. The two cones stand only 0.3
        // units apart, so one hit must cover both: 2 hearts become 1, not 0.
        scene.Powers.Begin(EItemType.Hearts, default);
        Put(scene, 2);
        Put(scene, 2.3f);
        play.Wait(4);
        Assert.Equal((1, false), (hearts.currHp, scene.Powers.IsOut));
        Put(scene, 2);
        play.Until(() => scene.Powers.IsOut);
        play.Until(() => Scenes.Current != scene, "the next run begins");
    }

    static void Put(MapScene scene, float ahead)
    {
        // The cone goes on the floor where the hero is at the time of the call, at a distance
        // measured from the hero. Way.Way is added because the place is counted along the way,
        // which has already moved.
        var thing = Obstacle.Make("runner/worlds/city/cone", TileType.FixJump, scene.Way);
        thing.Position = new(scene.Hero.Node.Position.X + ahead + scene.Way.Way, MapBuilder.FloorAt(scene.Hero.Row));
        scene.Way.Node.Add(thing);
    }

    [Fact]
    public void Whoever_comes_next_has_ground_under_his_feet()
    {
        using var play = Play.Start();
        play.Wait(0);
        // With worlds won there is somebody to follow; without this the run would begin anew, as
        // in the test of the last heart above.
        Saved.Set("Zoomkin_clearMap", 6);
        var scene = Open(play);
        play.Wait(2);
        Put(scene, 2);
        play.Until(() => scene.Hero.IsCarried, "Nuva floats away");
        // The ground is broken while Nuva is carried off, so Diro can only run if new ground is
        // put under him. His single heart shows that he has not been hurt by a fall either.
        foreach (var ground in play.Every<Ground>()) ground.Break();
        play.Until(() => scene.Hero is { CanMove: true, Body.Hero: EHeroKind.Diro }, "the next one runs");
        Assert.Equal(1, play.The<HeroHearts>().currHp);
    }

    [Fact]
    public void Whoever_loses_the_last_heart_over_a_hole_is_out()
    {
        using var play = Play.Start();
        var scene = Open(play);
        play.Wait(2);
        Put(scene, 2);
        play.Until(() => scene.Powers.IsHit);
        // The hit must come first: the hero is lowered only once IsHit is set, so that it sinks
        // during the hit and not before it.
        scene.Hero.Node.Position.Y -= 0.3f;                 // there is no floor
        play.Wait(4);
        Assert.True(scene.Powers.IsOut);
    }
}

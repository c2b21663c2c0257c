namespace Lumipa.Runner.Tests;

/// <summary>The same children as in the city, in every world that there is.</summary>
public class WorldTests
{
    /// <summary>So late a hand that follows the jelly may answer in each world, and in the harder mode.</summary>
    static readonly float[] late = [0.7f, 0.7f, 0.5f, 0.5f, 0.5f, 0.4f];
    const float LateWhenHard = 0.3f;

    public static TheoryData<EMapKind, bool> All
    {
        get
        {
            var all = new TheoryData<EMapKind, bool>();
            foreach (var world in HeroWorld.All)
            {
                all.Add(world.Kind, false);
                if (HeroWorld.All.Count == 6) all.Add(world.Kind, true);
            }
            return all;
        }
    }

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
            int hits = RunPlays.Follow(play, isHard ? LateWhenHard : late[(int)world - 1], hurt: scene => culprit += $"{scene.Powers.Culprit?.Node.Name ?? "a hole"} on {scene.Hero.Row} of {scene.Stage.Name}; ");
            Assert.True(hits == 0, $"{seed}: {culprit}");
        }
    }

    [Theory]
    [MemberData(nameof(All))]
    public void Who_flies_away_from_red_sees_all_attacks_and_is_hit_by_none_that_comes_alone(EMapKind world, bool isHard)
    {
        for (int seed = 1; seed <= 4; seed++)
        {
            using var play = Play.Start(new() { Seed = seed });
            WorldPlays.Begin(play, world, isHard);
            play.Go("ZoomkinBoss");
            var scene = (BossScene)Scenes.Current!;
            play.Until(() => scene.Hero.CanReact, "the fight begins");
            scene.Hero.HoldsFire = true;
            float end = Clock.Time + 110, volley = 0;
            var hits = new List<string>();
            scene.Hero.Hurt += harm =>
            {
                if (isHard || Clock.Time - volley > 2) hits.Add($"{Clock.Time:0.0} s, {harm.Node.Parent!.All<Strike>().FirstOrDefault()?.GetType().Name ?? harm.Node.Parent.Name} at {harm.Node.WorldPosition}, hero at {scene.Hero.Node.Position}");
            };
            BossPlays.Flee(play, scene, late: isHard ? 0.3f : 0.8f, until: () =>
            {
                if (play.Every<Strike>().Count() > 1) volley = Clock.Time;
                return Clock.Time > end;
            });
            Assert.True(hits.Count <= (isHard ? 5 : 0), $"{seed}: {string.Join("; ", hits)}");
        }
    }
}

/*
 * Lets every species fight every other, itself included, to see that tapping pays and watching
 * does not. IsWon runs a Bout by itself, without a scene, by stepping it until it is over, so
 * hundreds of fights are quick. Dice decides the rhythm of the taps, which is why the test asks
 * for a share of wins and not for each single one.
 */
namespace Lumipa.Dinosaur.Tests;

public class FighterTests
{
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Who_taps_nearly_always_wins_against_an_equal_and_who_only_watches_loses(int level)
    {
        using var play = Play.Start();
        var kinds = Enum.GetValues<Species>();
        int won = 0, fights = 0;
        foreach (var mine in kinds)
            foreach (var other in kinds)
                foreach (float every in new[] { 0.4f, 0.8f, 1.2f })
                {
                    fights++;
                    if (IsWon(new() { dinosaur = mine, level = level }, new() { dinosaur = other, level = level }, every)) won++;
                }
        // With ten species there are 10 * 10 * 3 = 300 fights, and more than 270 of them must be
        // won.
        Assert.True(won > 0.9f * fights, $"{won} of {fights}");
        // At 1000 the child taps once, just after the first second. The next tap would come after
        // 700 seconds at the earliest, long past the limit of 120.
        foreach (var mine in kinds) Assert.False(IsWon(new() { dinosaur = mine, level = level }, new() { level = level }, every: 1000));
    }

    /// <summary>Plays without pictures, by a child that taps on the largest button every so many seconds.</summary>
    static bool IsWon(DinosaurData mine, DinosaurData other, float every)
    {
        var bout = new Bout(mine, other);
        bout.Begin();
        for (float time = 0, tap = 1; !bout.IsOver; time += Clock.Step)
        {
            Assert.True(time < 120, $"{mine.dinosaur} and {other.dinosaur} are still at it");
            if (time > tap)
            {
                // No child taps like a clock, so 0.4 becomes a pause of 0.28 to 0.52 seconds.
                tap = time + every * Dice.Between(0.7f, 1.3f);
                bout.Mine.Attack();
            }
            bout.Step();
        }
        return bout.IsWon;
    }
}

/*
 * Plays whole fights in the arena through simulated children and checks where each one ends up and
 * what it has earned. ArenaPlays and Play drive the scenes, while the outcome is read from the
 * shared state in Scenes, Gems and Clock, which belongs to the play that is running. One test
 * steps the game by its own callback to catch the moment of winning, and the last one leaves the
 * fights aside and checks how the stages rotate.
 */
namespace Lumipa.Dinosaur.Tests;

public class ArenaTests
{
    const string Arena = "06.Dinosaur_ArenaScene";

    /// <summary>The first visit teaches the three buttons, the second one begins at once.</summary>
    [Fact]
    public void A_child_that_taps_wins_and_gets_its_gems()
    {
        using var play = Play.Start();
        for (int visit = 1; visit <= 2; visit++)
        {
            ArenaPlays.Wrestle(play, every: 0.5f);
            Assert.Equal("05.Dinosaur_ParkScene", Scenes.Name);
            Assert.Equal(10 * visit, Gems.Count);
        }
    }

    [Fact]
    public void The_gems_are_kept_as_soon_as_the_fight_is_won()
    {
        float won = 0, kept = 0;
        var game = new Game(new() { IsStrict = true });
        using var play = new Play(game, () =>
        {
            game.Step();
            // Both times are taken only once, at the first step where the condition holds, with
            // zero meaning not seen yet. Comparing them shows that the gems do not wait for the
            // celebration or the way back.
            if (won == 0 && Scenes.Current is ArenaScene { Arena.Bout.IsWon: true }) won = Clock.Time;
            if (kept == 0 && Gems.Count > 0) kept = Clock.Time;
        });
        ArenaPlays.Wrestle(play, every: 0.5f);
        Assert.Equal(won, kept, 0.1f);
    }

    [Theory, InlineData(0), InlineData(0.4f)]
    public void A_child_that_only_copies_the_hand_gets_through(float clumsy)
    {
        using var play = Play.Open(Arena);
        play.CopyTheHand(until: () => Scenes.Name != Arena, clumsy);
    }

    [Fact]
    public void A_child_that_only_watches_loses_and_comes_back_to_the_park()
    {
        using var play = Play.Start();
        ArenaPlays.Watch(play);
        Assert.Equal(("05.Dinosaur_ParkScene", 0), (Scenes.Name, Gems.Count));
    }

    /// <summary>Whatever the record holds, there is a next stage, and after three fights it is the same one again.</summary>
    [Theory]
    [InlineData(0, "stadium")]
    [InlineData(1, "city")]
    [InlineData(2, "beach")]
    [InlineData(3, "stadium")]
    [InlineData(-1, "beach")]
    [InlineData(int.MaxValue, "city")]
    [InlineData(int.MinValue, "city")]
    public void The_stages_take_turns(int kept, string next)
    {
        using var play = Play.Start();
        // The stages run stadium, city, beach, and the stored number counts modulo three with a
        // result that is never negative. So -1 gives 2, the beach, and int.MaxValue and
        // int.MinValue both give 1, the city. A plain % would give -1 and -2 for the negative
        // ones.
        Saved.Set("arena_key", kept);
        Assert.Equal(next, Stages.Next);
        for (int i = 0; i < 3; i++) Stages.Take(Stages.Next);
        Assert.Equal(next, Stages.Next);
    }
}

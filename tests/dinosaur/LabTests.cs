/*
 * Plays the laboratory, where bones are put together, a potion is mixed and an egg hatches.
 * LabPlays and the little hand do the work, and the tests read the result from Herd.Instance,
 * Journey.Instance and Saved. Two of them look at what must survive an interruption: the bones
 * already laid, and the baby, which has to be in the herd while the egg is still on the screen.
 */
using PlayKit;
using Purlo.Module;
namespace Lumipa.Dinosaur.Tests;

public class LabTests
{
    /// <summary>The first visit mixes the potion with the valves, the second one with the test tubes.</summary>
    [Theory, InlineData(0), InlineData(0.4f)]
    public void A_child_that_copies_the_hand_puts_bones_together_and_hatches_a_baby_twice(float clumsy)
    {
        using var play = Play.Start();
        for (int visit = 1; visit <= 2; visit++)
        {
            LabPlays.Hatch(play, clumsy);
            Assert.Equal(visit, Herd.Instance.All.Count);
            // The key is missing before the first visit, which reads as -1. The first visit leaves
            // 0 and the second one 1.
            Assert.Equal(visit - 1, Saved.Get("sciencepopup", -1));
        }
    }

    [Fact]
    public void All_ten_hatch()
    {
        using var play = Play.Start();
        LabPlays.HatchAll(play);
    }

    [Fact]
    public void A_child_that_only_taps_hatches_a_baby_too()
    {
        using var play = Play.Open("04.Dinosaur_ScienceScene");
        // Gives up after 600 rounds of 0.4 seconds, about four minutes of play, so that a dead end
        // fails the test and does not hang it.
        for (int i = 0; i < 600 && Herd.Instance.All.Count == 0; i++)
        {
            // Takes the first thing that accepts a touch at the moment. Ticklish things are left
            // out, because they can be poked again and again without leading on.
            if (play.Every<UserInput>().FirstOrDefault(t => t.Node.Get<Ticklish>() is null && InputManager.Instance.CanTouch(t)) is { } thing) play.Tap(thing);
            play.Wait(0.4f);
        }
        Assert.Single(Herd.Instance.All);
    }

    [Fact]
    public void Bones_that_were_laid_stay_laid_until_the_baby_has_hatched()
    {
        using var play = Play.Open(Road.Laboratory);
        var laid = Journey.Instance.Laid;
        int all = Journey.Instance.Dinosaur.Bones().Count();
        // Leaves for the map and returns twice, once with the skeleton begun and once with it
        // complete.
        foreach (int bones in new[] { 2, all })
        {
            play.CopyTheHand(until: () => laid.Count == bones);
            play.Go(Road.Map);
            play.Go(Road.Laboratory);
        }
        // With every bone in place there is nothing left to lay, so the next step must open by
        // itself within two seconds.
        play.Until(() => Saved.Has("sciencepopup"), "the potion can be mixed at once", within: 2);
        play.CopyTheHand(until: () => Herd.Instance.All.Count > 0);
        // This is the list fetched at the beginning, so it has to be emptied itself and not
        // replaced by a new one.
        Assert.Empty(laid);
    }

    [Fact]
    public void The_baby_is_kept_before_the_egg_bursts()
    {
        using var play = Play.Open("_hatching");
        // Stops at the first step in which the herd has somebody. That the scene is still the
        // hatching one shows that the baby was stored before the way led on.
        play.CopyTheHand(until: () => Herd.Instance.All.Count > 0);
        Assert.Equal(Journey.Instance.Dinosaur, Herd.Instance.All[0].dinosaur);
        Assert.Equal("_hatching", Scenes.Name);
    }
}

/*
 * Checks the room where the heroes wait between runs: who greets, which world calls, and how a tap
 * on a window starts the run. Open saves the count of won worlds and the way of coming before it
 * enters the room, because the tests expect the room to show both.
 */
namespace Lumipa.Runner.Tests;

public class HubTests
{
    const string Hub = "ZoomkinContentSelect", Running = "ZoomkinMap";

    static HeroRoomScene Open(Play play, Coming comes, int won)
    {
        play.Wait(0);
        Saved.Set("Zoomkin_clearMap", won);
        GameManager.Instance.Comes = comes;
        play.Go(Hub);
        return (HeroRoomScene)Scenes.Current!;
    }

    [Theory]
    [InlineData(Coming.FromHome, 0, 1)]
    [InlineData(Coming.Back, 2, 2)]
    [InlineData(Coming.Lost, 4, 3)]
    [InlineData(Coming.Won, 6, 4)]
    public void However_the_child_comes_the_heroes_greet_it_and_the_little_hand_leads_to_the_run(Coming comes, int won, int heroes)
    {
        using var play = Play.Start();
        Open(play, comes, won);
        Assert.Equal(heroes, play.Every<ArrivingHero>().Count());
        play.CopyTheHand(until: () => Scenes.Name == Running);
        // The remainder wraps the count around the list of worlds: with 2 won the world at index 2
        // calls, and a count equal to the number of worlds leads back to index 0.
        var calls = HeroWorld.All[won % HeroWorld.All.Count];
        Assert.Equal((calls.Kind, Coming.Back), (GameManager.Instance.World.Kind, GameManager.Instance.Comes));
    }

    [Fact]
    public void Run_and_fight_lead_back_to_the_heroes()
    {
        using var play = Play.Start();
        Open(play, Coming.FromHome, 0);
        foreach (string next in new[] { Running, "ZoomkinBoss", Hub }) play.CopyTheHand(until: () => Scenes.Name == next);
        Assert.Equal(1, GameManager.GetClearMapIndex());
    }

    [Fact]
    public void A_window_sends_the_heroes_only_when_somebody_calls_and_the_finger_lifts_over_it()
    {
        using var play = Play.Start();
        var scene = Open(play, Coming.Back, 0);
        var city = play.Every<MapButton>().First(m => m.IsWanted).Node.Position;
        bool isSent = false;
        play.Every<MapButton>().First(m => m.IsWanted).Chosen += () => isSent = true;
        play.Tap(city);
        play.Wait(9);
        play.Press(city);
        play.Move(city - new Vector2(0, 3), 0.3f);
        play.Release();
        play.Wait(1.2f);
        // This covers both tries so far: the tap right after the room opened, and the press that
        // slid 3 units below the window before it was lifted.
        Assert.False(isSent);
        play.Tap(city);
        Assert.True(isSent);
        play.Until(() => Scenes.Current != scene, "the run begins");
    }
}

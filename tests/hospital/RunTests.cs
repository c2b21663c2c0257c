using Purlo.Module;
using PlayKit;
namespace Lumipa.Hospital.Tests;

public class RunTests
{
    static void Tap(Play play, int times)
    {
        for (int i = 0; i < times; i++)
        {
            Footprint? Next() => play.Every<Footprint>().Where(f => f.Node.Position.X is > -5 and < 3 && f.Node.Need<UserInput>().Interactable).MaxBy(f => f.Node.Position.X);
            play.Until(() => Next() is not null, "a footprint rides by");
            play.Tap(Next()!.Node.WorldPosition);
        }
    }

    [Fact]
    public void A_series_of_taps_makes_the_treadmill_faster_and_a_pause_slower()
    {
        using var play = Play.Start();
        HospitalData.Instance.LearnRunning();
        play.Go(HospitalData.Run);
        var feet = play.The<Footprints>();
        Tap(play, 4);
        play.Wait(2.2f);
        Tap(play, 1);
        Assert.Equal(1, feet.Level);
        Tap(play, 4);
        Assert.Equal(2, feet.Level);
        Tap(play, 5);
        Assert.Equal(3, feet.Level);
        play.Wait(2.2f);
        Assert.Equal(1, feet.Level);
    }

    [Fact]
    public void Three_footprints_in_a_row_are_never_close_together()
    {
        using var play = Play.Start();
        HospitalData.Instance.LearnRunning();
        play.Go(HospitalData.Run);
        int most = 0;
        for (int second = 0; second < 200; second++)
        {
            play.Wait(1);
            float[] places = [.. play.Every<Footprint>().Select(f => f.Node.Position.X).Order()];
            for (int i = 0, close = 0; i + 1 < places.Length; i++)
            {
                close = places[i + 1] - places[i] < 2 ? close + 1 : 0;
                most = Math.Max(most, close);
            }
        }
        Assert.Equal(2, most);
    }

    [Fact]
    public void The_belt_waits_for_the_first_tap_only_once_ever()
    {
        using var play = Play.Start();
        play.Go(HospitalData.Run);
        play.Until(() => play.Every<Tutorial>().Any(t => t.IsShown), "a lesson");
        play.Go(HospitalData.Run);
        play.Wait(6);
        Assert.DoesNotContain(play.Every<Tutorial>(), t => t.IsShown);
        Assert.True(play.Every<Footprint>().Count() > 1);
    }
}

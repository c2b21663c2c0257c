using PlayKit;
namespace Lumipa.Hospital.Tests;

public class HotelTests
{
    [Fact]
    public void Foam_stays_until_water_runs_over_it()
    {
        using var play = Play.Open(HospitalData.Hoteling);
        play.CopyTheHand(() => play.Every<Shower>().Any(s => s.IsReady));
        var bather = play.The<Bather>();
        play.Wait(2);
        Assert.All(bather.Foams, foam => Assert.True(foam.IsThere));
        var place = bather.Foams[0].Node.WorldPosition;
        play.Press(play.The<Shower>());
        play.Move(place + new Vector2(0, 3));
        play.Wait(1);
        play.Release();
        Assert.False(bather.Foams[0].IsThere);
        Assert.Contains(bather.Foams, foam => foam.IsThere);
    }

    [Fact]
    public void A_guest_bites_only_what_is_held_to_its_mouth()
    {
        using var play = Play.Open(HospitalData.Hoteling);
        play.CopyTheHand(() => play.Every<HotelSnack>().Any(s => s.IsReady));
        var (snack, mouth) = (play.The<HotelSnack>(), play.The<DabSpot>("bites"));
        var place = mouth.Node.WorldPosition;
        play.Press(snack);
        play.Move(place);
        play.Until(() => mouth.Count == 1);
        play.Move(place + new Vector2(3, -1), 0.2f);
        play.Move(place, 0.2f);
        play.Release();
        play.Wait(3);
        Assert.Equal(1, mouth.Count);
    }
}

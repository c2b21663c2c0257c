using PlayKit;
namespace Lumipa.Bakery.Tests;

public class CookieTests
{
    [Fact]
    public void Each_place_of_the_dough_is_cut_once()
    {
        using var play = Play.Start();
        BakeryPlay.MakeDough(play);
        var places = play.Every<CookieCutterObject>().ToArray();
        for (int i = 0; i < 4; i++)
        {
            play.TakeFromBar(i % 3, places[2].Node.WorldPosition);
            play.Wait(3);
        }
        Assert.Equal([true, true, false], places.Select(p => p.IsFree));
    }
}

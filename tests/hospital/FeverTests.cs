using PlayKit;
namespace Lumipa.Hospital.Tests;

public class FeverTests
{
    [Fact]
    public void The_tongs_keep_the_ice_until_they_are_let_go_over_the_bath_where_it_floats()
    {
        using var play = Play.Open("_hot");
        play.CopyTheHand(() => play.Every<IcePincette>().Any(t => t.IsReady) && play.Every<DabSpot>().Any());
        var tongs = play.The<IcePincette>();
        var beside = tongs.Node.WorldPosition + new Vector2(-1.5f, 2);
        play.Drag(tongs, play.Every<DabSpot>().Single());
        var ice = tongs.Held;
        Assert.NotNull(ice);
        play.Drag(tongs, beside);
        Assert.Same(ice, tongs.Held);
        var bath = play.The<HotBath>();
        play.Drag(tongs, Play.PlaceOf(bath.IcePlace) - new Vector2(1.5f, 0));
        Assert.Null(tongs.Held);
        play.Until(() => tongs.IsReady, "the tongs can fetch the next cube");
        Assert.Same(bath, ice.Above<HotBath>());
        Assert.True(ice.WorldPosition.X < bath.Node.WorldPosition.X, "the cube floats where it was let go");
    }
}

using PlayKit;
namespace Lumipa.Hospital.Tests;

public class FeverTests
{
    [Fact]
    public void The_tongs_keep_the_ice_until_they_are_let_go_over_the_bath()
    {
        using var play = Play.Open("_hot");
        play.CopyTheHand(() => play.Every<IcePincette>().Any(t => t.IsReady));
        var tongs = play.The<IcePincette>();
        var beside = tongs.Node.WorldPosition + new Vector2(-1.5f, 2);
        play.Drag(tongs, play.Every<DabSpot>().Single());
        var ice = tongs.Ice;
        Assert.NotNull(ice);
        play.Drag(tongs, beside);
        Assert.Same(ice, tongs.Ice);
        play.Drag(tongs, play.The<HotBath>().IcePlace);
        Assert.Null(tongs.Ice);
        play.Until(() => tongs.IsReady, "the tongs can fetch the next cube");
        Assert.NotNull(ice.Above<HotBath>());
    }
}
